/*
 * Turns descriptions of simple solids into meshes, in two ways. ReadModel joins all forms of a
 * model file into one mesh with their colours in its vertices, while a Shape shows a single form,
 * whose mesh it shares with equal ones and tints when drawing. Both pass through Form::Add, which
 * translates a form into calls of the MeshBuilder.
 */
#include "engine/graphics/Shape.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/core/ClassInfo.h"
#include "engine/core/SceneFile.h"
#include "engine/graphics/View.h"

namespace engine {

COMPONENT(Shape)

namespace {

/// What a model file holds.
struct Model {
    std::vector<PlacedForm> forms;
    bool baked = false;  // light and shade are painted on, for materials that take no light

    FIELDS(forms, baked)
};

/// Sunshine from high up on the right, and a brighter sky than ground.
void Bake(Mesh& mesh) {
    const Vec3 sun = glm::normalize(Vec3(0.35f, 0.8f, -0.45f));
    std::vector<Colour> colours = mesh.Colours();
    for (size_t i = 0; i < colours.size(); ++i) {
        const Vec3 normal = mesh.Normals()[i];
        // A face that looks straight up gets 0.66 + 0.08 + 0.34 * 0.81, about 1.02; one that looks
        // down gets 0.58. Faces towards the sun may thus go slightly above 1. Alpha stays as it
        // was.
        const float light =
            0.66f + 0.08f * normal.y + 0.34f * std::max(glm::dot(normal, sun), 0.0f);
        Colour& colour = colours[i];
        colour = {colour.r * light, colour.g * light, colour.b * light, colour.a};
    }
    mesh.SetColours(colours);
}

std::unique_ptr<Asset> ReadModel(const std::filesystem::path& file) {
    Model model;
    SceneFile::ReadRecord(file, "Model", FieldsOf<Model>(), &model);
    MeshBuilder builder;
    for (const PlacedForm& form : model.forms) {
        builder.part = form.part;
        builder.place = form.Place();
        form.Add(builder);
        if (!form.twin) continue;
        // The mirror stands on the left, so it works on the form as already placed: one at x = 0.3
        // gets its twin at -0.3, with its rotation mirrored too.
        builder.place = glm::scale(Mat4(1), Vec3(-1, 1, 1)) * builder.place;
        form.Add(builder);
    }
    auto mesh = builder.Build();
    // Only after building, since it needs the normals of the finished mesh.
    if (model.baked) Bake(*mesh);
    return mesh;
}

const AssetLoader<Mesh> s_loader{{".xml"}, ReadModel};
// The comma runs the registration while statics are set up; the bool is just there to carry it.
const bool s_checked = (RegisterDataAsset("Model", typeid(Mesh)), true);

/// Equal for forms that share a mesh.
std::string KeyOf(const Form& form) {
    // Colour is left out on purpose: MeshOf builds in white, so forms that differ only in colour
    // share one mesh. Any new field that changes the geometry must be added here, or different
    // forms would get the same mesh.
    std::string key =
        fmt::format("{} {} {} {} {} {} {} {}", ToText(form.solid), form.size.x, form.size.y,
                    form.size.z, form.round, form.taper, form.turn, form.sides);
    for (const Vec2 point : form.points) key += fmt::format(" {} {}", point.x, point.y);
    return key;
}

Ref<Mesh> MeshOf(Form form) {
    static auto& meshes = *new std::map<std::string, Ref<Mesh>>;
    // A new key creates an empty entry, which is filled through this reference.
    Ref<Mesh>& mesh = meshes[KeyOf(form)];
    if (!mesh) {
        form.colour = Colour::White;  // each node tints it
        MeshBuilder builder;
        form.Add(builder);
        mesh = Resources::Keep(builder.Build());
        mesh->SetName(ToText(form.solid));
    }
    return mesh;
}

Ref<Material> StandardMaterial(std::string_view shader) {
    static auto& materials = *new std::map<std::string, Ref<Material>, std::less<>>;
    // One for each shader name, shared by the shapes that use it: changing it changes them all.
    Ref<Material>& material = materials[std::string(shader)];
    if (!material) material = Resources::Keep(std::make_unique<Material>(shader, "Shape"));
    return material;
}

}  // namespace

void Form::Add(MeshBuilder& builder) const {
    // Callers set the builder's part and place beforehand; colour and sides come from the form and
    // stay set afterwards.
    builder.colour = colour;
    builder.sides = sides;
    switch (solid) {
        case Solid::Box:
            return builder.Box(size, round);
        case Solid::Ellipsoid:
            return builder.Ellipsoid(size);
        case Solid::Capsule:
            return builder.Capsule(size, taper);
        case Solid::Cylinder:
            return builder.Cylinder(size, taper, round);
        case Solid::Cone:
            // A cone is a cylinder with no width at the top; the form's own taper doesn't count.
            return builder.Cylinder(size, 0, round);
        case Solid::Disc:
            return builder.Disc(size, false);
        case Solid::SoftDisc:
            return builder.Disc(size, true);
        case Solid::Lathe:
        case Solid::Prism:
            break;
        case Solid::Baseball:
            return builder.Baseball(size.x);
    }
    const Mat4 place = builder.place;
    // Points are given in parts of the size, so the scale goes on the right and works before the
    // placement. The old place is put back below, because the builder belongs to the caller.
    builder.place = glm::scale(place, size);
    if (solid == Solid::Lathe)
        builder.Lathe(points, turn);
    else
        builder.Prism(points, 1);
    builder.place = place;
}

Mat4 PlacedForm::Place() const {
    // Turns the form about its own origin, then moves it; the other way round, the position would
    // be turned as well.
    return glm::translate(Mat4(1), position) * glm::mat4_cast(FromEuler(rotation));
}

void Shape::OnWake() {
    if (!materials.empty()) return;
    // Soft discs come first, whatever their alpha. Of the others, a colour with alpha 0.5 takes
    // the transparent shader and an opaque one the plain.
    const bool soft = form.solid == Solid::SoftDisc;
    materials = {StandardMaterial(soft                ? "Unlit/Transparent"
                                  : form.colour.a < 1 ? "Transparent/Diffuse"
                                                      : "Mobile/Diffuse")};
}

const Ref<Mesh>& Shape::SharedMesh() {
    // The first call replaces even a mesh that was set before. Later changes to the form's
    // geometry don't show while a mesh is there, but its colour does, as OnDraw passes it each
    // time.
    if (!m_built || !mesh) mesh = MeshOf(form);
    m_built = true;
    return mesh;
}

void Shape::OnDraw(View& view) {
    // Makes sure that the mesh is there before it is drawn.
    SharedMesh();
    DrawTinted(view, form.colour);
}

}  // namespace engine
