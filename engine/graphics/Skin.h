#pragma once

#include <string>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Fields.h"
#include "engine/graphics/Shape.h"

namespace engine {

/// The surface of a figure, hung on the joints of a skeleton: smooth limbs, and solids that follow
/// one joint. It needs no pose to start from: joints without a rotation stand upright.
///
///     <Skin>
///         <limbs>
///             <item colour="#F0F0F0" twin="true"><rings>
///                 <item joint="RightArm" size="0.11 0.12"/>
///                 <item joint="RightForeArm" size="0.09 0.09"/>
///                 <item joint="RightHand" size="0.06 0.06"/>
///             </rings></item>
///         </limbs>
///         <forms><item joint="Head" solid="Ellipsoid" size="0.2 0.26 0.22"/></forms>
///     </Skin>
class Skin : public Asset {
public:
    struct Ring {
        std::string joint;
        Vec3 position{0};  // of its centre, from the joint
        Vec2 size{0.1f};   // along x and z of the joint, but always across the limb

        FIELDS(joint, position, size)
    };
    /// A tube through its rings, round at its ends.
    struct Limb {
        std::vector<Ring> rings;
        Colour colour;
        int part = 0;         // which of the renderer's materials it shows
        Vec4 uv{0, 0, 1, 1};  // left, bottom, width and height of its piece of the texture
        int sides = 14;
        bool twin = false;  // there is a mirrored one, on the joints of the other side

        FIELDS(rings, colour, part, uv, sides, twin)
    };
    struct JointForm : PlacedForm {
        std::string joint;

        FIELDS_OF(PlacedForm, joint)
    };

    std::vector<Limb> limbs;
    std::vector<JointForm> forms;

    FIELDS(limbs, forms)
};

/// Shows a skin on a skeleton: a tree of nodes that clips and animators move.
class SkinnedRenderer : public Renderer {
public:
    void OnDraw(View& view) override;

    Ref<Skin> skin;
    Need<Node> skeleton;  // joints are found below it by name

    FIELDS_OF(Renderer, skin, skeleton)

private:
    struct Surface;

    std::shared_ptr<Surface> m_surface;  // made at first drawing
};

}  // namespace engine
