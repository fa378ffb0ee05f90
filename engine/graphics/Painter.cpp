/*
 * Turns what the cameras see into graphics calls, once a frame in the Render phase. DrawFrame
 * sorts the cameras; for each one DrawCamera collects items from the world, draws the shadow map
 * if a light casts one, then the picture, then the post effects over it. Brush holds the calls,
 * the buffers and a record of the graphics card's state, so that Apply writes only what changes.
 * Forget must follow each change of target, or that record no longer holds. Neighbouring items
 * that agree in mesh, part, material, lights and mirroring go out as one instanced draw call.
 */
#include "engine/graphics/Painter.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <array>
#include <span>
#include <tuple>

#include "engine/core/Time.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/GpuCalls.h"
#include "engine/graphics/Light.h"
#include "engine/graphics/Programs.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/ShadowMap.h"
#include "engine/graphics/VertexLayout.h"
#include "engine/graphics/View.h"

namespace engine {

namespace {

// SetFrames takes lights in the order of the list, so those past the third in a set are left out
// of its block.
constexpr size_t MostLights = 3;

/// What all shaders know; laid out like the uniform block Frame.
struct FrameBlock {
    Mat4 viewProjection{1};
    Vec4 eye{0};
    Vec4 ambient{1};
    std::array<Vec4, MostLights> lightPlace{};
    std::array<Vec4, MostLights> lightColour{};
    Mat4 shadowPlace{1};
    Vec4 shadow{0};
    // Fills the block up to 512 bytes: 272 of data and 15 * 16 = 240 here. A fourth light would
    // take 32 bytes more, so this would have to shrink to 13.
    std::array<Vec4, 15> unused{};
};
static_assert(sizeof(FrameBlock) % 256 == 0, "drivers want each to start there");

Vec4 Parts(Colour colour) {
    return {colour.r, colour.g, colour.b, colour.a};
}

// The w of lightPlace tells the kinds apart: 0 goes with a direction towards the light, anything
// above with a position, where it is one over the range. The lower limit of 0.01 keeps a range of
// 0 from dividing by zero.
void AddLight(const Light& light, FrameBlock& block, size_t place) {
    block.lightColour[place] = Parts(light.colour) * light.intensity;
    block.lightPlace[place] =
        light.kind == LightKind::Directional
            ? Vec4(-light.Owner().Forward(), 0)
            : Vec4(light.Owner().Position(), 1 / std::max(light.range, 0.01f));
}

/// Some camera draws on what the last frame left in its target.
bool ShowsLastFrame(std::span<Camera* const> cameras) {
    // Looks for a colour clear of the same target by this camera or one before it, so the cameras
    // must already be in drawing order. A clear of depth alone doesn't count.
    for (size_t i = 0; i < cameras.size(); ++i) {
        if (std::ranges::none_of(cameras.first(i + 1), [&target = cameras[i]->target](Camera* c) {
                return c->clear == Clear::Colour && c->target == target;
            })) {
            return true;
        }
    }
    return false;
}

/// For what casts shadows: only depths count.
const DefineShader s_shadow{{.name = "Shadow", .bothSides = true, .code = "return vec4(1.0);"}};

Material& ShadowMaterial() {
    // A reference to a heap object that is never deleted: no destructor runs at exit, when the
    // graphics context may be gone.
    static auto& material = *new Ref<Material>;
    if (!material) material = Resources::Keep(std::make_unique<Material>("Shadow", "Shadow"));
    return *material;
}

/// A plane over the whole picture, for effects on a finished one.
Mesh& ScreenPlane() {
    static auto& plane = *new std::unique_ptr<Mesh>;
    if (!plane) {
        plane = std::make_unique<Mesh>();
        // The corners are already in clip space, so Pass draws them with an identity matrix. They
        // run clockwise, which Forget sets as the front.
        plane->SetVertices({{-1, -1, 0}, {-1, 1, 0}, {1, 1, 0}, {1, -1, 0}});
        plane->SetUvs({{0, 0}, {0, 1}, {1, 1}, {1, 0}});
        plane->SetTriangles({0, 1, 2, 0, 2, 3});
    }
    return *plane;
}

}  // namespace

/// Writes down what the graphics card must do, and only what differs from the draw call before.
struct Painter::Brush {
    GpuCalls calls;
    GpuObject instanceBuffer{GpuObject::Buffer};
    GpuObject frameBuffer{GpuObject::Buffer};
    std::vector<VertexLayout::Instance> instances;
    std::vector<FrameBlock> frames;                        // one for each set of lights
    // Numbers into frames. Layers that see the same lights share a number; a layer must lie in 0
    // to 31.
    std::array<size_t, 32> frameOf{};                      // by layer
    std::vector<std::unique_ptr<RenderTexture>> sketches;  // for post effects
    ShadowMap shadowMap;
    // What views fill, kept from frame to frame: steady drawing takes no memory.
    std::vector<View::Item> items;
    std::vector<View::Key> keys;
    std::vector<View::Item> shadowItems;
    std::vector<View::Key> shadowKeys;
    std::vector<Camera*> cameras;
    // Switched-off cameras with a target. They draw again only when the graphics context has
    // changed.
    std::vector<Ref<Camera>> resting;  // what they drew last still shows
    int context = 0;                   // of the last frame
    Statistics statistics;

    // What the graphics card has at the moment.
    const Program* program = nullptr;
    const Shader* shader = nullptr;
    const Material* material = nullptr;
    const Texture* texture = nullptr;
    bool leavesTexture = false;
    const Quads* clipped = nullptr;
    size_t frame = 0;
    bool mirrored = false;

    // Makes the next Apply set everything anew. The front face is set here too, because mirrored =
    // false stands for clockwise. leavesTexture needs no reset: a null material is enough to bring
    // on SetMaterial.
    void Forget() {
        program = nullptr;
        shader = nullptr;
        material = nullptr;
        texture = nullptr;
        clipped = nullptr;
        // No block is bound; Apply then binds one even for a program that reads no lights.
        frame = ~size_t(0);
        mirrored = false;
        calls(glFrontFace, GL_CW);
        calls(glEnable, GL_DEPTH_TEST);
        calls(glDepthFunc, GL_LEQUAL);
    }

    void Clear(const Camera& camera) {
        if (camera.clear == engine::Clear::Nothing) return;
        GLbitfield what = GL_DEPTH_BUFFER_BIT;
        if (camera.clear == engine::Clear::Colour) what |= GL_COLOR_BUFFER_BIT;
        const Colour colour = camera.background;
        calls(glClearColor, colour.r, colour.g, colour.b, colour.a);
        // glClear leaves depths alone while the depth mask is off, and the shader used last may
        // have switched it off.
        calls(glDepthMask, true);
        calls(glClear, what);
    }

    /// One block for each set of lights that some layer sees.
    void SetFrames(const View& view, const std::vector<Light*>& lights, Colour ambient,
                   const Light* caster) {
        std::array<uint32_t, 32> lit{};  // by layer: a bit for each light
        std::array<uint32_t, 32> sets;
        auto end = sets.begin();
        // If light 0 shines on all layers and light 1 only on layer 5, layer 5 gets the bits 3 and
        // all others 1. That makes two blocks: number 0 for the others, number 1 for layer 5.
        for (size_t layer = 0; layer < lit.size(); ++layer) {
            // The bits of a set have room for 32 lights; later ones are passed over.
            for (size_t i = 0; i < std::min<size_t>(lights.size(), 32); ++i) {
                if (lights[i]->layers >> layer & 1) lit[layer] |= 1u << i;
            }
            const auto known = std::find(sets.begin(), end, lit[layer]);
            // For a set not met before, this is already the place where the next line puts it.
            // There can't be more sets than layers, so the array is long enough.
            frameOf[layer] = static_cast<size_t>(known - sets.begin());
            if (known == end) *end++ = lit[layer];
        }
        frames.clear();
        for (const uint32_t set : std::span(sets.begin(), end)) {
            FrameBlock block;
            block.viewProjection = view.m_projection * view.m_view;
            block.eye = Vec4(view.m_camera.Owner().Position(), 1);
            block.ambient = Parts(ambient);
            size_t place = 0;
            // A caster that comes after three other lights of its set gets no place, and the block
            // then keeps a shadow of 0.
            for (size_t i = 0; i < lights.size() && place < MostLights; ++i) {
                if (!(set >> i & 1)) continue;
                AddLight(*lights[i], block, place++);
                if (lights[i] != caster) continue;
                const bool soft = Light::shadowQuality == ShadowQuality::Soft;
                block.shadowPlace = shadowMap.Place();
                // place has been raised by now, so x counts from 1: a caster in slot 0 gives 1,
                // and 0 is left to mean that no light here casts.
                block.shadow =
                    Vec4(place, soft ? 1.5f * ShadowMap::Texel() : 0, shadowMap.Slack(), 0);
            }
            frames.push_back(block);
        }
        SendFrames();
    }

    void SendFrames() { Send(GL_UNIFORM_BUFFER, frameBuffer, frames); }
    void SendInstances() { Send(GL_ARRAY_BUFFER, instanceBuffer, instances); }

    template <class T>
    void Send(GLenum target, GpuObject& buffer, const std::vector<T>& list) {
        buffer.Make();
        calls(glBindBuffer, target, buffer);
        // New storage each time: draws issued earlier keep their data, though shadows, picture and
        // effects all reuse the same two buffers in one frame.
        calls(glBufferData, target, list.size() * sizeof(T), list, GL_STREAM_DRAW);
    }

    /// Everything that stands in the light's way.
    void DrawShadows(const Light& light, const Camera& camera) {
        // Comes first, since the view below is made from the matrices this sets.
        shadowMap.Aim(light, camera);
        View view(camera, shadowMap.ViewMatrix(), shadowMap.ProjectionMatrix());
        view.m_items.swap(shadowItems);
        view.m_keys.swap(shadowKeys);
        World::Draw(view);
        // Only keys are erased. The items stay where they are, because keys refer to them by
        // number. Out go layers the light doesn't reach, quads, and whatever is unlit or writes no
        // depth.
        std::erase_if(view.m_keys, [&view, &light](const View::Key& key) {
            const View::Item& item = view.m_items[key.item];
            if (!(light.layers >> item.layer & 1)) return true;
            const Ref<Shader> shader = item.material->GetShader();
            return !item.mesh || !shader || !shader->Code().lit || !shader->Code().depth;
        });
        // After the filter, which needs each item's own shader. With one material for all,
        // neighbours that differed only in that can be drawn together.
        for (View::Item& item : view.m_items) item.material = &ShadowMaterial();
        shadowMap.BindAsTarget(calls);
        Forget();
        // A single block for all layers, seen from the light, so that differing lights don't split
        // draw calls. This overwrites frames and frameOf, so SetFrames must run after the shadows.
        frames.assign(1, {});
        frames.front().viewProjection = shadowMap.ProjectionMatrix() * shadowMap.ViewMatrix();
        frameOf.fill(0);
        SendFrames();
        calls(glEnable, GL_POLYGON_OFFSET_FILL);
        // Pushes depths away from the light, more so on steep surfaces; otherwise lit faces would
        // cast specks of shadow on themselves.
        calls(glPolygonOffset, 2, 4);
        Draw(view);
        calls(glDisable, GL_POLYGON_OFFSET_FILL);
        shadowMap.BindTexture(calls, Programs::ShadowUnit);
        // Emptied before the swap: the lists go back with their memory but without pointers to
        // this frame's things.
        view.m_items.clear();
        view.m_keys.clear();
        view.m_items.swap(shadowItems);
        view.m_keys.swap(shadowKeys);
    }

    void SetInstances(const View& view) {
        // Instance i belongs to key i, so this must run after the sort: DrawItems gets a position
        // among the keys as its first instance.
        instances.resize(view.m_keys.size());
        for (size_t i = 0; i < view.m_keys.size(); ++i) {
            const View::Item& item = view.m_items[view.m_keys[i].item];
            for (int row = 0; row < 3; ++row) {
                for (int column = 0; column < 4; ++column) {
                    // Matrices are indexed column first, so the indexes change places: the shift
                    // along x, place[3][0], lands in rows[0][3]. The fourth row is left out, as it
                    // is 0, 0, 0, 1 for such a place.
                    instances[i].rows[row][column] = item.place[column][row];
                }
            }
            instances[i].tint = item.tint;
        }
        SendInstances();
    }

    void Draw(View& view) {
        if (view.m_keys.empty()) return;
        std::sort(view.m_keys.begin(), view.m_keys.end());
        SetInstances(view);
        size_t next = 0;
        while (next < view.m_keys.size()) {
            const View::Item& item = view.m_items[view.m_keys[next].item];
            size_t end = next + 1;
            // Only neighbours are joined, which keeps the sorted order: items a, a, b, a make
            // three draw calls, not two.
            while (end < view.m_keys.size() &&
                   Together(item, view.m_items[view.m_keys[end].item])) {
                ++end;
            }
            DrawItems(item, next, end - next);
            next = end;
        }
        calls(glBindVertexArray, 0);
    }

    // Quads have no mesh here, so they are never joined. Layers may differ as long as they share a
    // block of lights, but mirroring may not: the front face holds for a whole draw call.
    bool Together(const View::Item& a, const View::Item& b) const {
        return a.mesh && a.mesh == b.mesh && a.part == b.part && a.material == b.material &&
               frameOf[static_cast<size_t>(a.layer)] == frameOf[static_cast<size_t>(b.layer)] &&
               Mirrors(a.place) == Mirrors(b.place);
    }

    // True for an odd number of mirrored axes: a scale of (-1, 1, 1) turns the winding round, (-1,
    // -1, 1) doesn't.
    static bool Mirrors(const Mat4& place) { return glm::determinant(glm::mat3(place)) < 0; }

    void DrawItems(const View::Item& item, size_t firstInstance, size_t count) {
        const Quads::Batch* batch =
            item.quads ? &item.quads->m_batches[static_cast<size_t>(item.part)] : nullptr;
        if (!Apply(item, batch ? batch->Shown() : item.material->mainTexture.Get())) return;
        size_t first = 0, indices = 0;
        if (batch) {
            item.quads->Bind(calls);
            // Each quad has 4 corners and 6 indices: a batch that starts at corner 8 with 12
            // corners starts at index 12 and has 18.
            first = batch->first / 4 * 6;
            indices = batch->corners.size() / 4 * 6;
        } else {
            item.mesh->Bind(calls);
            first = static_cast<size_t>(item.mesh->FirstIndex(item.part));
            indices = item.mesh->Triangles(item.part).size();
        }
        // Attribute pointers refer to the buffer bound at that moment, so this must come before
        // DescribeInstances.
        calls(glBindBuffer, GL_ARRAY_BUFFER, instanceBuffer);
        // Draw calls in OpenGL ES 3 can't start at a later instance, so the attributes are made to
        // start there instead.
        calls(VertexLayout::DescribeInstances, firstInstance);
        calls(glDrawElementsInstanced, GL_TRIANGLES, indices, GL_UNSIGNED_INT,
              reinterpret_cast<const void*>(first * sizeof(GLuint)), count);
        ++statistics.drawCalls;
    }

    /// False when the shader doesn't work here.
    bool Apply(const View::Item& item, Texture* shown) {
        // The program comes first, because the uniforms set further down go to the one in use.
        const Ref<Shader> wanted = item.material->GetShader();
        if (!wanted) return false;
        const std::vector<ClipWindow>* clips = item.quads ? &item.quads->clips : nullptr;
        const int clipCount =
            clips ? std::min(static_cast<int>(clips->size()), Quads::MostClips) : 0;
        const bool clipPicture = clipCount > 0 && clips->front().picture;
        const Program& next = Programs::Get(*wanted, clipCount, clipPicture);
        if (!next.works) return false;

        bool changed = false;
        if (&next != program) {
            calls(glUseProgram, next.object);
            if (next.time >= 0) calls(glUniform4f, next.time, Time::Now(), Time::Delta(), 0, 0);
            // One shader has several programs, by number of clips and clip picture. They share
            // blending, culling and depth writing, so a switch among them leaves those alone.
            if (shader != wanted.Get()) SetMode(wanted->Code());
            program = &next;
            shader = wanted.Get();
            material = nullptr;  // uniforms belong to the program
            clipped = nullptr;
            changed = true;
        }
        if (!shown) shown = Texture::White().Get();
        const bool leaves = LeavesTexture(item);
        // leaves is handed to Bind, so a change of it binds the texture again even if material and
        // texture are the same.
        if (material != item.material || texture != shown || leavesTexture != leaves) {
            SetMaterial(*item.material, *shown, leaves);
            changed = true;
        }
        if (clipCount > 0 && clipped != item.quads) {
            SetClips(*clips, clipCount);
            clipped = item.quads;
            changed = true;
        }
        const size_t wantedFrame = frameOf[static_cast<size_t>(item.layer)];
        // The blocks of one pass differ only in lights and shadow, so a program that doesn't read
        // those can keep whichever is bound.
        if (frame == ~size_t(0) || (program->readsLights && frame != wantedFrame)) {
            calls(glBindBufferRange, GL_UNIFORM_BUFFER, 0, frameBuffer,
                  wantedFrame * sizeof(FrameBlock), sizeof(FrameBlock));
            frame = wantedFrame;
            changed = true;
        }
        if (const bool mirrors = Mirrors(item.place); mirrors != mirrored) {
            // A mirrored place reverses the winding; without this, culling would remove the front
            // faces.
            calls(glFrontFace, mirrors ? GL_CCW : GL_CW);
            mirrored = mirrors;
        }
        // Adds at most one for each draw call, however many things changed.
        statistics.stateChanges += changed;
        return true;
    }

    void SetMode(const Shader::Source& source) {
        auto set = [this](GLenum what, bool on) { calls(on ? glEnable : glDisable, what); };
        set(GL_CULL_FACE, !source.bothSides);
        set(GL_BLEND, source.blend != Blend::None);
        // Alpha builds up the same way in both modes, as coverage: 0.5 drawn over 0.5 gives 0.5 +
        // 0.5 * 0.5 = 0.75.
        calls(glBlendFuncSeparate, GL_SRC_ALPHA,
              source.blend == Blend::Add ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA, GL_ONE,
              GL_ONE_MINUS_SRC_ALPHA);
        calls(glDepthMask, source.depth);
    }

    /// Whether uv coordinates leave 0 to 1, by more than rounding.
    static bool LeavesTexture(const View::Item& item) {
        constexpr float Slack = 1e-3f;
        const Quads::Batch* batch =
            item.quads ? &item.quads->m_batches[static_cast<size_t>(item.part)] : nullptr;
        const Vec2 scale = item.material->mainTextureScale;
        const Vec2 offset = item.material->mainTextureOffset;
        // A negative scale swaps low and high, hence min and max below: scale -1 with offset 1
        // maps 0 to 1 onto 1 to 0, which stays inside. Scale 2 reaches 2 and leaves.
        const Vec2 a = (batch ? batch->uvLow : item.mesh->LowestUv()) * scale + offset;
        const Vec2 b = (batch ? batch->uvHigh : item.mesh->HighestUv()) * scale + offset;
        return glm::any(glm::lessThan(glm::min(a, b), Vec2(-Slack))) ||
               glm::any(glm::greaterThan(glm::max(a, b), Vec2(1 + Slack)));
    }

    void SetMaterial(const Material& next, Texture& shown, bool leaves) {
        // Property textures and the clip picture leave another unit active, so the unit is chosen
        // anew here.
        calls(glActiveTexture, GL_TEXTURE0 + Programs::MainTextureUnit);
        shown.Bind(calls, leaves);
        leavesTexture = leaves;
        const Vec4 flip = shown.UvTransform();
        // Joins two steps in one, the material's and then the texture's. For a texture transform
        // of (1, -1, 0, 1), scale 1 and offset 0.25 in y become -1 and 0.75.
        const Vec2 scale = next.mainTextureScale * Vec2(flip.x, flip.y);
        const Vec2 offset = next.mainTextureOffset * Vec2(flip.x, flip.y) + Vec2(flip.z, flip.w);
        calls(glUniform4f, program->mainTextureUv, scale.x, scale.y, offset.x, offset.y);
        const Colour colour = next.colour;
        calls(glUniform4f, program->colour, colour.r, colour.g, colour.b, colour.a);
        for (const Program::Uniform& uniform : program->properties) SetProperty(next, uniform);
        material = &next;
        texture = &shown;
    }

    /// Also those that the material doesn't set: another one may have before.
    void SetProperty(const Material& from, const Program::Uniform& uniform) {
        // Numbers and vectors that aren't set go out as 0, textures as white.
        const Material::Property* set = from.Find(uniform.name);
        const Vec4 value = set ? set->value : Vec4(0);
        switch (uniform.kind) {
            case Program::Uniform::Number:
                return calls(glUniform1f, uniform.place, value.x);
            case Program::Uniform::Vector2:
                return calls(glUniform2f, uniform.place, value.x, value.y);
            case Program::Uniform::Vector3:
                return calls(glUniform3f, uniform.place, value.x, value.y, value.z);
            case Program::Uniform::Vector4:
                return calls(glUniform4f, uniform.place, value.x, value.y, value.z, value.w);
            case Program::Uniform::Matrix:
                return calls(glUniformMatrix4fv, uniform.place, 1, false,
                             std::array{from.GetMatrix(uniform.name)});
            case Program::Uniform::Texture:
                calls(glActiveTexture, GL_TEXTURE0 + uniform.textureUnit);
                (set && set->texture ? set->texture : Texture::White())->Bind(calls, true);
        }
    }

    /// The picture, if any, belongs to the first.
    void SetClips(const std::vector<ClipWindow>& clips, int count) {
        std::array<Vec4, 2 * Quads::MostClips> rows;
        std::array<Vec2, Quads::MostClips> sharpness;
        for (int i = 0; i < count; ++i) {
            const ClipWindow& clip = clips[static_cast<size_t>(i)];
            // A region without width or height would otherwise divide by zero below.
            const Vec2 half = glm::max(clip.size * 0.5f, Vec2(1e-6f));
            // Transposed, so that inside[axis] is a row of the inverse: its dot product with a
            // position (w = 1) gives the coordinate in the region's own space.
            const Mat4 inside = glm::transpose(glm::inverse(clip.place));
            for (int axis = 0; axis < 2; ++axis) {  // the region goes from -1 to 1
                Vec4 row = inside[axis];
                // With centre 3 and size 4, a local x of 5 becomes (5 - 3) / 2 = 1, just on the
                // edge.
                row.w -= clip.centre[axis];
                rows[static_cast<size_t>(2 * i + axis)] = row / half[axis];
            }
            // Half the size over the width of the soft edge: 50 with a softness of 10 gives 5. A
            // softness of 0 counts as a ten-thousandth of the half, so the result ends at 10000,
            // almost a hard edge.
            sharpness[static_cast<size_t>(i)] = half / glm::max(clip.softness, half * 1e-4f);
        }
        // Only the rows filled above are sent; the rest of the array was never given values.
        calls(glUniform4fv, program->clipRows, 2 * count, std::span(rows).first(2 * size_t(count)));
        calls(glUniform2fv, program->clipSharpness, count,
              std::span(sharpness).first(size_t(count)));
        // The same test by which Apply chose the program, so the two must stay alike.
        if (const auto& picture = clips.front().picture) {
            calls(glActiveTexture, GL_TEXTURE0 + Programs::ClipPictureUnit);
            picture->Bind(calls);
            const Vec4 flip = picture->UvTransform();
            calls(glUniform4f, program->clipPictureUv, flip.x, flip.y, flip.z, flip.w);
        }
    }

    /// Draws a finished picture through a material.
    void Pass(Material& through, RenderTexture& from, RenderTexture& to) {
        // from must be finished before it is read, and must not be the same as to: a texture can't
        // be read while it is drawn into.
        from.Finish(calls);
        to.BindAsTarget(calls, RenderTexture::Edges::Plain);
        Forget();
        // After Forget, which switches the depth test on. The next Forget does so again for
        // whatever is drawn later.
        calls(glDisable, GL_DEPTH_TEST);
        frames.assign(1, {});
        frameOf.fill(0);
        SendFrames();
        // DrawItems shows the material's main texture, so this is how the finished picture reaches
        // the shader. It is taken out again below, since a sketch may be remade in another size.
        through.mainTexture = &from;
        const View::Item item{&ScreenPlane(), nullptr, 0, &through, 0, ~0u, Mat4(1)};
        instances.assign(1, {{{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}}, ~0u});
        SendInstances();
        DrawItems(item, 0, 1);
        through.mainTexture = nullptr;
        calls(glBindVertexArray, 0);
    }

    /// A picture in between, of that size, for the number-th step.
    RenderTexture& Sketch(size_t number, const RenderTexture& like) {
        // Growing the list moves only pointers, so a sketch handed out before stays where it is
        // while the next one is made.
        if (sketches.size() <= number) sketches.resize(number + 1);
        auto& sketch = sketches[number];
        if (!sketch || sketch->Width() != like.Width() || sketch->Height() != like.Height()) {
            sketch = std::make_unique<RenderTexture>(like.Width(), like.Height(), like.Samples());
        }
        return *sketch;
    }
};

Painter::Painter() : m_brush(std::make_unique<Brush>()) {
    World::At(Phase::Render, [this] { DrawFrame(); });
}

// Placed after the definition of Brush, which must be complete for unique_ptr to delete it.
Painter::~Painter() = default;

void Painter::Add(Camera& camera) {
    m_cameras.push_back(&camera);
    std::erase(m_brush->resting, &camera);
}

void Painter::Remove(Camera& camera) {
    std::erase(m_cameras, &camera);
    std::erase(m_brush->resting, nullptr);
    // Without a target there is nothing left to renew later: only pictures in a target of their
    // own outlast the camera's last drawing.
    if (camera.target) m_brush->resting.emplace_back(&camera);
}

void Painter::Add(Light& light) {
    m_lights.push_back(&light);
}

void Painter::Remove(Light& light) {
    std::erase(m_lights, &light);
}

void Painter::DrawFrame() {
    if (!Display::Current() || !Display::Current()->IsSeen() || Gpu::Context() == 0) return;
    m_brush->statistics = {};
    m_brush->cameras = m_cameras;  // hooks may switch some on or off
    // exchange gives back the context of the last frame. If it was another one, pictures drawn in
    // it are lost, so resting cameras draw once more to restore their targets.
    if (std::exchange(m_brush->context, Gpu::Context()) != Gpu::Context()) {
        for (const auto& camera : m_brush->resting) {
            if (camera && camera->target) m_brush->cameras.push_back(camera.Get());
        }
    }
    // Cameras with a target go first, as false sorts before true, so that those for the display
    // can show the results in the same frame. Equal orders fall back on the id, which keeps the
    // sequence steady.
    std::ranges::sort(m_brush->cameras, [](const Camera* a, const Camera* b) {
        return std::tuple(!a->target, a->order, a->Id()) <
               std::tuple(!b->target, b->order, b->Id());
    });
    m_brush->calls.BeginFrame(ShowsLastFrame(m_brush->cameras));
    for (Camera* camera : m_brush->cameras) {
        DrawCamera(*camera);
        m_brush->calls.MakeChanged();
    }
    Display::Current()->Target().Finish(m_brush->calls);
    m_brush->statistics.isNew = m_brush->calls.EndFrame();
    if (m_brush->statistics.isNew) Display::Current()->Expose();
    m_statistics = m_brush->statistics;
}

// The first fitting light in the order they were added, so at most one casts for each camera. With
// null, SetFrames leaves the shadow of each block at 0.
const Light* Painter::ShadowCaster(const Camera& camera) const {
    if (Light::shadowQuality == ShadowQuality::Off || camera.orthographic) return nullptr;
    const auto found = std::ranges::find_if(m_lights, [](const Light* light) {
        return light->castsShadow && light->kind == LightKind::Directional && light->intensity > 0;
    });
    return found == m_lights.end() ? nullptr : *found;
}

void Painter::DrawCamera(Camera& camera) {
    View view(camera);
    view.m_items.swap(m_brush->items);
    view.m_keys.swap(m_brush->keys);
    World::Draw(view);

    std::vector<Ref<Material>> effects;
    for (const auto& effect : camera.Owner().GetAll<PostEffect>()) {
        const Ref<Material> material = effect->Running() ? effect->Effect() : nullptr;
        if (material) effects.push_back(material);
    }
    const Light* caster = ShadowCaster(camera);
    // Before the target is bound, because the shadow map binds a target of its own, and before
    // SetFrames, because both fill frames.
    if (caster) m_brush->DrawShadows(*caster, camera);
    RenderTexture& target = camera.target ? *camera.target : Display::Current()->Target();
    RenderTexture* drawn = effects.empty() ? &target : &m_brush->Sketch(0, target);
    // Without a colour clear the target's present picture stays in use, so edges are smooth only
    // if it has them already.
    const bool smooth =
        !camera.orthographic && (camera.clear == Clear::Colour || drawn->HasSmoothEdges());
    drawn->BindAsTarget(m_brush->calls,
                        smooth ? RenderTexture::Edges::Smooth : RenderTexture::Edges::Plain);
    m_brush->Forget();
    m_brush->Clear(camera);
    m_brush->SetFrames(view, m_lights, ambient, caster);
    m_brush->Draw(view);
    // Two sketches take turns, so that no effect reads what it writes. Three effects go from
    // sketch 0 to 1, back to 0, then to the target; a single one goes straight from 0 to the
    // target.
    for (size_t i = 0; i < effects.size(); ++i) {
        RenderTexture& next =
            i + 1 == effects.size() ? target : m_brush->Sketch((i + 1) % 2, target);
        m_brush->Pass(*effects[i], *drawn, next);
        drawn = &next;
    }
    // The display's target is finished in DrawFrame instead, once all cameras have drawn to it.
    if (camera.target) target.Finish(m_brush->calls);
    view.m_items.clear();
    view.m_keys.clear();
    view.m_items.swap(m_brush->items);
    view.m_keys.swap(m_brush->keys);
}

}  // namespace engine
