/*
 * Hangs one mesh on a skeleton and bends it on the CPU. The first drawing builds a Surface, which
 * lays out texture coordinates, colours and triangles once: limbs become tubes of vertices, forms
 * become solids tied to one joint. After that, Follow compares the joints' world matrices with the
 * pose it kept and, if one differs, computes positions and normals anew. Building and placing walk
 * a tube's rows and sides in the same order, which is what ties a vertex to its triangles. The
 * vertices lie in world space, so they are drawn with an identity matrix.
 */
#include "engine/graphics/Skin.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>
#include <numbers>

#include "engine/core/ClassInfo.h"
#include "engine/core/Log.h"
#include "engine/core/SceneFile.h"
#include "engine/core/Text.h"
#include "engine/graphics/View.h"

namespace engine {

COMPONENT(SkinnedRenderer)
DATA_ASSET(Skin)

namespace {

constexpr float Pi = std::numbers::pi_v<float>;
constexpr int MostParts = 64, MostSides = 64;
constexpr int StepsBetweenRings = 3;
constexpr int CapSteps = 5;        // of the round end of a limb
constexpr float CapHeight = 0.8f;  // in radii

/// A circle of a tube: its centre and where its x and z reach.
struct Circle {
    Vec3 centre, x, z;
};

// Sums and multiples treat the centre and both axes alike, so that Between can weigh whole
// circles.
Circle operator*(const Circle& c, float f) {
    return {c.centre * f, c.x * f, c.z * f};
}
Circle operator+(const Circle& a, const Circle& b) {
    return {a.centre + b.centre, a.x + b.x, a.z + b.z};
}

/// A smooth way from b to c that knows where it came from and where it goes.
Circle Between(const Circle& a, const Circle& b, const Circle& c, const Circle& d, float t) {
    // Catmull-Rom weights, which add up to 1. At t = 0 only b counts, so the tube passes exactly
    // through its rings; at t = 1/3 they are about -0.074, 0.778, 0.333 and -0.037.
    const float t2 = t * t, t3 = t2 * t;
    return a * (-0.5f * t3 + t2 - 0.5f * t) + b * (1.5f * t3 - 2.5f * t2 + 1) +
           c * (-1.5f * t3 + 2 * t2 + 0.5f * t) + d * (0.5f * t3 - 0.5f * t2);
}

// Returning at once after the first swap keeps "LeftArm", made from "RightArm", from being turned
// back. A name with neither word stays as it is, so a twin's ring on such a joint differs just by
// its mirrored x.
std::string OtherSide(const std::string& joint) {
    if (joint.find("Right") != std::string::npos) return Replace(joint, "Right", "Left");
    return Replace(joint, "Left", "Right");
}

}  // namespace

/// The mesh, and how its vertices follow the joints.
struct SkinnedRenderer::Surface {
    struct Tube {
        struct Ring {
            // An index into Surface::joints, and so into pose as well.
            size_t joint;
            Vec3 position;
            Vec2 size;
        };
        std::vector<Ring> rings;
        std::vector<Vec2> around;  // sine and cosine of each side
        size_t first;              // its first vertex
        bool hangs;                // its rings run against the joints' y
    };
    struct Rigid {
        size_t joint, first;
        std::vector<Vec3> positions, normals;
    };

    Mesh mesh;
    std::vector<Ref<Node>> joints;
    std::vector<Tube> tubes;
    std::vector<Rigid> rigids;
    std::vector<Mat4> pose;
    // Positions, normals, uvs and colours run in parallel, one entry per vertex, in the order in
    // which tubes and solids were added.
    std::vector<Vec3> positions, normals;
    std::vector<Vec2> uvs;
    std::vector<Colour> colours;
    std::vector<std::vector<int>> triangles;

    Surface(const Skin& skin, const Node& skeleton) {
        for (const Skin::Limb& limb : skin.limbs) {
            AddLimb(limb, skeleton);
            if (!limb.twin) continue;
            Skin::Limb twin = limb;
            for (Skin::Ring& ring : twin.rings) {
                ring.joint = OtherSide(ring.joint);
                ring.position.x = -ring.position.x;
            }
            AddLimb(twin, skeleton);
        }
        for (const Skin::JointForm& form : skin.forms) {
            AddForm(form, form.joint, false, skeleton);
            if (form.twin) AddForm(form, OtherSide(form.joint), true, skeleton);
        }
        // Has to come after all limbs and forms: adding them fills joints and sizes the arrays
        // that this writes to.
        Follow();
        mesh.SetUvs(uvs);
        mesh.SetColours(colours);
        for (size_t i = 0; i < triangles.size(); ++i) {
            mesh.SetTriangles(triangles[i], static_cast<int>(i));
        }
    }

    /// "RightArm" finds the node "Character1_RightArm", too.
    size_t JointOf(const std::string& name, const Node& skeleton) {
        // What precedes the match must be nothing or an underscore: "Arm" doesn't find "RightArm",
        // where a 't' stands before it. Testing for equal sizes first keeps the index from running
        // below zero.
        Ref<Node> found = skeleton.FindDeep([&name](const Node& node) {
            const std::string_view full = node.Name();
            return full.ends_with(name) &&
                   (full.size() == name.size() || full[full.size() - name.size() - 1] == '_');
        });
        if (!found) {
            Log::Error("{}: the skeleton has no joint {}", skeleton.Path(), name);
            // The root stands in for a missing joint, so that indices stay valid and the rest of
            // the figure still shows.
            found = const_cast<Node*>(&skeleton);
        }
        // Rings and solids on the same joint share one index. For a new joint, the distance to the
        // end is the index it gets from push_back.
        const auto known = std::ranges::find(joints, found);
        const auto index = static_cast<size_t>(known - joints.begin());
        if (known == joints.end()) joints.push_back(found);
        return index;
    }

    std::vector<int>& TrianglesOf(int part) {
        if (part < 0 || part >= MostParts) {
            throw std::out_of_range(
                fmt::format("a skin has parts 0 to {}, not {}", MostParts - 1, part));
        }
        // Asking for part 3 when there is one list makes four; parts 1 and 2 stay empty until
        // something uses them. Growing may move the lists, so don't hold a returned reference
        // across another call.
        if (part >= static_cast<int>(triangles.size())) {
            triangles.resize(static_cast<size_t>(part) + 1);
        }
        return triangles[static_cast<size_t>(part)];
    }

    void AddLimb(const Skin::Limb& limb, const Node& skeleton) {
        // One ring gives no direction, and the caps in Place need a second one to point away from.
        if (limb.rings.size() < 2) return;
        Tube tube;
        tube.first = positions.size();
        for (const Skin::Ring& ring : limb.rings) {
            tube.rings.push_back({JointOf(ring.joint, skeleton), ring.position, ring.size});
        }
        auto place = [this](const Tube::Ring& ring) {
            return joints[ring.joint]->ToWorld(ring.position);
        };
        // Decided once, from the pose at building time. With an upright last joint, rings that go
        // from height 1.4 down to 0.8 give -0.6, so the tube hangs.
        tube.hangs = glm::dot(place(tube.rings.back()) - place(tube.rings.front()),
                              joints[tube.rings.back().joint]->Up()) < 0;
        const int sides = std::clamp(limb.sides, 3, MostSides);
        // There is one more column than sides: the last lies on the first but has its own u, so
        // the texture can end at the seam. Four sides give (0, -1), (1, 0), (0, 1), (-1, 0) and
        // (0, -1) again.
        for (int side = 0; side <= sides; ++side) {  // from the back, over +x, to the front
            const float angle = 2 * Pi * (0.5f - static_cast<float>(side) / sides);
            tube.around.emplace_back(std::sin(angle), std::cos(angle));
        }
        const int rows = RowsOf(tube);
        for (int row = 0; row < rows; ++row) {
            const float along = static_cast<float>(row) / static_cast<float>(rows - 1);
            for (int side = 0; side <= sides; ++side) {
                const float across = static_cast<float>(side) / static_cast<float>(sides);
                // A hanging tube starts at its upper end, so v is turned round to keep the bottom
                // of the texture at the lower one.
                uvs.push_back(Vec2(limb.uv.x, limb.uv.y) +
                              Vec2(limb.uv.z, limb.uv.w) *
                                  Vec2(across, tube.hangs ? 1 - along : along));
                colours.push_back(limb.colour);
            }
        }
        std::vector<int>& list = TrianglesOf(limb.part);
        for (int row = 0; row + 1 < rows; ++row) {
            for (int side = 0; side < sides; ++side) {
                // With 14 sides a row takes 15 vertices: in a tube that starts at 0, row 2 and
                // side 3 give 33, and 48 in the next row.
                const int near = static_cast<int>(tube.first) + row * (sides + 1) + side;
                const int far = near + sides + 1;
                // CircleOf keeps x and z on the same sides of a hanging tube though its rows run
                // the other way. Swapping the rows here keeps the triangles wound alike.
                const int low = tube.hangs ? far : near, high = tube.hangs ? near : far;
                list.insert(list.end(), {low, high, high + 1, low, high + 1, low + 1});
            }
        }
        // Brings these level with uvs again, because the next tube or solid takes positions.size()
        // as its first vertex.
        positions.resize(uvs.size());
        normals.resize(uvs.size());
        tubes.push_back(std::move(tube));
    }

    static int RowsOf(const Tube& tube) {
        // Must match what Place pushes: 3 rings give 2 * 3 + 1 rows and 5 for each cap, 17 in all.
        return (static_cast<int>(tube.rings.size()) - 1) * StepsBetweenRings + 1 + 2 * CapSteps;
    }

    void AddForm(const Skin::JointForm& form, const std::string& joint, bool mirrored,
                 const Node& skeleton) {
        MeshBuilder builder;
        builder.place = form.Place();
        // Multiplied from the left, the mirror works after the form's own placement: it flips x in
        // the space of the joint.
        if (mirrored) builder.place = glm::scale(Mat4(1), Vec3(-1, 1, 1)) * builder.place;
        form.Add(builder);
        const auto solid = builder.Build();
        const size_t first = positions.size();
        rigids.push_back({JointOf(joint, skeleton), first, solid->Vertices(), solid->Normals()});
        uvs.insert(uvs.end(), solid->Uvs().begin(), solid->Uvs().end());
        colours.insert(colours.end(), solid->Colours().begin(), solid->Colours().end());
        std::vector<int>& list = TrianglesOf(form.part);
        for (const int vertex : solid->Triangles()) {
            list.push_back(vertex + static_cast<int>(first));
        }
        positions.resize(uvs.size());
        normals.resize(uvs.size());
    }

    /// Brings the mesh to where the joints are now.
    void Follow() {
        // The pose is still empty at the first call, so the difference in size counts as movement
        // and the vertices get written whatever the matrices hold.
        bool moved = pose.size() != joints.size();
        pose.resize(joints.size());
        for (size_t i = 0; i < joints.size(); ++i) {
            if (!joints[i]) continue;  // destroyed: its part stays where it was
            const Mat4& now = joints[i]->WorldMatrix();
            if (now == pose[i]) continue;
            pose[i] = now;
            moved = true;
        }
        if (!moved) return;
        for (const Tube& tube : tubes) Place(tube);
        for (const Rigid& rigid : rigids) Place(rigid);
        mesh.SetVertices(positions);
        mesh.SetNormals(normals);
    }

    void Place(const Rigid& rigid) {
        const Mat4& joint = pose[rigid.joint];
        // The matrix's columns are the joint's axes and origin. Normals leave out the origin,
        // since a direction has no place.
        const Vec3 x(joint[0]), y(joint[1]), z(joint[2]), origin(joint[3]);
        for (size_t i = 0; i < rigid.positions.size(); ++i) {
            const Vec3 p = rigid.positions[i], n = rigid.normals[i];
            positions[rigid.first + i] = x * p.x + y * p.y + z * p.z + origin;
            normals[rigid.first + i] = x * n.x + y * n.y + z * n.z;
        }
    }

    /// Across the way from the ring before to the one behind: so elbows and knees stay round.
    Circle CircleOf(const Tube& tube, size_t i) const {
        auto centre = [&](size_t ring) {
            return Vec3(pose[tube.rings[ring].joint] * Vec4(tube.rings[ring].position, 1));
        };
        const Mat4& joint = pose[tube.rings[i].joint];
        const Vec3 x(joint[0]), z(joint[2]);
        // At either end the ring itself stands in for the missing neighbour.
        Vec3 up = centre(std::min(i + 1, tube.rings.size() - 1)) - centre(i > 0 ? i - 1 : 0);
        if (tube.hangs) up = -up;
        const Vec3 right = glm::cross(up, z);
        const float length = glm::length(right);
        const Vec2 half = tube.rings[i].size * 0.5f;
        // No way across can be found when the neighbours coincide or the limb runs along the
        // joint's z; the joint's own axes serve instead.
        if (length < 1e-9f) return {centre(i), x * half.x, z * half.y};
        const Vec3 front = glm::cross(right, up);
        // Directions come from the limb, lengths from the ring: half its size, times the length of
        // the joint's axis, so a scaled joint scales its ring.
        return {centre(i), right * (half.x * glm::length(x) / length),
                front * (half.y * glm::length(z) / glm::length(front))};
    }

    void Place(const Tube& tube) {
        // Both lists are shared by all surfaces and keep their memory between calls, so tubes
        // can't be placed from two threads at once.
        static auto& rings = *new std::vector<Circle>;
        static auto& rows = *new std::vector<Circle>;
        rings.clear();
        rows.clear();
        for (size_t i = 0; i < tube.rings.size(); ++i) rings.push_back(CircleOf(tube, i));
        const auto last = rings.size() - 1;
        AddCap(rings[0], rings[1], true, rows);
        for (size_t i = 0; i < last; ++i) {
            for (int step = 0; step < StepsBetweenRings; ++step) {
                const float t = static_cast<float>(step) / StepsBetweenRings;
                rows.push_back(Between(rings[i > 0 ? i - 1 : 0], rings[i], rings[i + 1],
                                       rings[std::min(i + 2, last)], t));
            }
        }
        // The steps above stop at t = 2/3, so the last ring is still to come.
        rows.push_back(rings[last]);
        AddCap(rings[last], rings[last - 1], false, rows);

        size_t vertex = tube.first;
        for (size_t row = 0; row < rows.size(); ++row) {
            const Circle& here = rows[row];
            // The next row minus the one before, axes included, so that normals also lean where
            // the tube widens or narrows.
            const Circle way =
                rows[std::min(row + 1, rows.size() - 1)] + rows[row > 0 ? row - 1 : 0] * -1.0f;
            for (const Vec2 side : tube.around) {
                const Vec3 out = here.x * side.x + here.z * side.y;
                const Vec3 along = way.centre + way.x * side.x + way.z * side.y;
                // The first factor is the direction round the circle: the derivative of x * sin +
                // z * cos by the angle.
                Vec3 normal = glm::cross(here.x * side.y - here.z * side.x, along);
                const float length = glm::length(normal);
                positions[vertex] = here.centre + out;
                normals[vertex] = length > 1e-12f ? normal / length : Vec3(0);
                if (glm::dot(normals[vertex], out) < 0) normals[vertex] = -normals[vertex];
                ++vertex;
            }
        }
    }

    /// The round end beyond a ring: rows from its tip to the ring, or the other way round.
    static void AddCap(const Circle& end, const Circle& inner, bool first,
                       std::vector<Circle>& rows) {
        const float radius = std::min(glm::length(end.x), glm::length(end.z)) * CapHeight;
        const Vec3 away = end.centre - inner.centre;
        const float distance = glm::length(away);
        // Two rings in one place give no direction, and the cap becomes flat.
        const Vec3 out = distance > 0 ? away * (radius / distance) : Vec3(0);
        for (int step = 1; step <= CapSteps; ++step) {
            // The first cap counts 5 to 1, from the tip inwards, the last one 1 to 5, so the rows
            // run on from end to end.
            const int up = first ? CapSteps + 1 - step : step;
            // Not quite to the pole, where a circle has no sides and no normal.
            const float angle = Pi / 2 * 0.98f * static_cast<float>(up) / CapSteps;
            const float width = std::cos(angle);
            rows.push_back({end.centre + out * std::sin(angle), end.x * width, end.z * width});
        }
    }
};

void SkinnedRenderer::OnDraw(View& view) {
    if (!skin || !skeleton || !view.Sees(Owner().Layer())) return;
    if (!m_surface) m_surface = std::make_shared<Surface>(*skin, *skeleton);
    // Comes before the test of the bounds, which have to be those of the current pose.
    m_surface->Follow();
    Mesh& mesh = m_surface->mesh;
    if (!view.Sees(mesh.LocalBounds())) return;
    // Parts beyond the list of materials aren't drawn.
    const int parts = std::min(mesh.PartCount(), static_cast<int>(materials.size()));
    for (int part = 0; part < parts; ++part) {
        view.Draw(mesh, part, materials[static_cast<size_t>(part)], Mat4(1),
                  {.layer = Owner().Layer(), .sortingOrder = sortingOrder});
    }
}

}  // namespace engine
