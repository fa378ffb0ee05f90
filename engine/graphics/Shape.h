#pragma once

#include <vector>

#include "engine/core/Enum.h"
#include "engine/core/Fields.h"
#include "engine/graphics/MeshBuilder.h"
#include "engine/graphics/MeshRenderer.h"

namespace engine {

ENUM(Solid, Box, Ellipsoid, Capsule, Cylinder, Cone, Disc, SoftDisc, Lathe, Prism, Baseball)

/// One simple solid, as files describe it. Sizes are whole widths in world units; y is its axis.
struct Form {
    Solid solid = Solid::Box;
    Vec3 size{1};
    Colour colour;
    float round = 0;  // radius of the edges of boxes and cylinders
    float taper = 1;  // width at the top, in parts of that at the bottom
    /// Lathe: distance from the axis and height. Prism: x and z, clockwise seen from above. Both
    /// are scaled by the size.
    std::vector<Vec2> points;
    float turn = 360;  // degrees, of a Lathe
    int sides = 0;     // of round solids that are far away; 0: as many as look round from near by

    void Add(MeshBuilder& builder) const;

    FIELDS(solid, size, colour, round, taper, points, turn, sides)
};

/// Models of simple solids, for everything that has no drawn model yet. Such a file takes the place
/// of a mesh, with all solids in one draw call:
///
///     <Model>
///         <forms>
///             <item solid="Capsule" size="0.1 0.6 0.1" colour="#C8A070" position="0 0.3 0"/>
///         </forms>
///     </Model>
struct PlacedForm : Form {
    Vec3 position{0};
    Vec3 rotation{0};   // in degrees
    int part = 0;       // which of the renderer's materials it shows
    bool twin = false;  // there is a mirrored one at -x, too

    Mat4 Place() const;

    FIELDS_OF(Form, position, rotation, part, twin)
};

/// A single solid on a node, with a colour of its own:
///     <Shape solid="Box" size="0.4 0.1 0.4" round="0.02" colour="#FFFFFF"/>
class Shape : public MeshRenderer {
public:
    void OnWake() override;  // gives it a material if the file names none
    void OnDraw(View& view) override;

    Form form;
    const Ref<Mesh>& SharedMesh() override;

    template <class Collector>
    void ListFields(Collector& collector) {
        MeshRenderer::ListFields(collector);
        form.ListFields(collector);
    }

private:
    bool m_built = false;
};

}  // namespace engine
