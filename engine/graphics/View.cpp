/*
 * Collects what one camera shows as items, each with a 64-bit key by which they can be put in
 * drawing order. Callers may first ask Sees, which tests a box against six planes taken from the
 * camera's matrices; Draw itself doesn't test. Both Draw functions drop what would show nothing
 * and pass the rest to Add, which packs the key. Items hold plain pointers, so meshes, quads and
 * materials must outlive the view's use of them.
 */
#include "engine/graphics/View.h"

#include <algorithm>

#include "engine/graphics/Painter.h"

namespace engine {

View::View(const Camera& camera) : View(camera, camera.ViewMatrix(), camera.ProjectionMatrix()) {}

View::View(const Camera& camera, const Mat4& view, const Mat4& projection)
    : m_camera(camera), m_view(view), m_projection(projection) {
    // GLM stores columns; transposed, rows[i] is a row. A point is inside where -w <= x <= w,
    // which gives the planes w + x >= 0 and w - x >= 0, and likewise for y and z.
    const Mat4 rows = glm::transpose(m_projection * m_view);
    for (int i = 0; i < 3; ++i) {
        m_sides[static_cast<size_t>(2 * i)] = rows[3] + rows[i];
        m_sides[static_cast<size_t>(2 * i + 1)] = rows[3] - rows[i];
    }
}

// Tests the corner that lies farthest along each plane's normal: if even that one is behind, the
// whole box is. A box outside near an edge of the view may still pass, but none that is in view is
// refused.
bool View::Sees(const Bounds& box) const {
    if (box.Empty()) return false;
    return std::ranges::all_of(m_sides, [&box](const Vec4& side) {
        const Vec3 farthest(side.x > 0 ? box.high.x : box.low.x,
                            side.y > 0 ? box.high.y : box.low.y,
                            side.z > 0 ? box.high.z : box.low.z);
        return glm::dot(Vec3(side), farthest) + side.w >= 0;
    });
}

void View::Draw(Mesh& mesh, int part, const Ref<Material>& material, const Mat4& place,
                const Look& look) {
    if (!material || part >= mesh.PartCount() || mesh.Triangles(part).empty()) return;
    const Vec3 centre = place * Vec4(mesh.LocalBounds().Centre(), 1);
    Add({&mesh, nullptr, part, material.Get(), look.layer, PackColour(look.tint), place},
        material->RenderQueue(), look.sortingOrder, (m_view * Vec4(centre, 1)).z);
}

void View::Draw(Quads& quads, const Mat4& place) {
    if (quads.alpha <= 0) return;
    const uint32_t tint = PackColour(Colour::White.WithAlpha(quads.alpha));
    // Without a centre the distance is 0, which sorts as nearest: after the others of the same
    // sorting order and queue.
    const float distance = quads.centre ? (m_view * (place * Vec4(*quads.centre, 1))).z : 0;
    for (int i = 0; i < quads.DrawCalls(); ++i) {
        const Quads::Batch& batch = quads.m_batches[static_cast<size_t>(i)];
        Material* material = batch.material.Get();
        if (!material || !batch.Shown()) continue;
        const int queue = material->HasOwnQueue() ? material->RenderQueue() : quads.queue;
        Add({nullptr, &quads, i, material, 0, tint, place}, queue, quads.sortingOrder, distance);
    }
}

/// Opaque: by queue, material and mesh, so that the graphics card changes little. Blended: by
/// sorting order, then queue, then the farthest first.
void View::Add(const Item& item, int queue, int sortingOrder, float distance) {
    // Clamps, so that a value too large for its bits can't spill into the field above it.
    const auto bits = [](int64_t value, int count) {
        return static_cast<uint64_t>(std::clamp<int64_t>(value, 0, (int64_t(1) << count) - 1));
    };
    uint64_t order = 0;
    if (queue <= Queue::LastOpaque) {
        const auto material = static_cast<uint64_t>(item.material->Id()) & 0xFFFFFF;
        const auto mesh = item.mesh ? static_cast<uint64_t>(item.mesh->Id()) & 0xFFFFFF : 0;
        order = bits(queue, 13) << 48 | material << 24 | mesh;
    } else {
        const double nearness = 1 - distance / m_camera.farClip;
        // The top bit puts blended items after opaque ones. Sorting order -1 becomes 32767 and 0
        // becomes 32768, so negative ones come first. A distance of farClip gives 0 and the eye
        // gives the largest value, hence the farthest first.
        order = uint64_t(1) << 63 | bits(sortingOrder + 32768, 16) << 45 | bits(queue, 13) << 32 |
                bits(static_cast<int64_t>(nearness * 4294967295.0), 32);
    }
    m_keys.push_back({order, static_cast<uint32_t>(m_items.size())});
    m_items.push_back(item);
}

}  // namespace engine
