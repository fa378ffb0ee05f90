#pragma once

#include <string>
#include <string_view>

#include "engine/core/Fields.h"
#include "engine/core/Maths.h"
#include "engine/core/Node.h"
#include "engine/core/Ref.h"

namespace engine {

/// Something of a node that clips and tweens move by its name:
///
///     position, rotation, scale    below the parent; angles in degrees
///     active, Label.enabled        0 or 1
///     colour, Label.colour         a field; the class may be left out when no other one has it
///     material._RatioX             a value, or a field, of the material of the node's renderer
///
/// A letter picks one number of it: position.x, colour.a. Of a rotation, the two others stay as
/// they were when the property was made: two such properties don't go together.
class NodeProperty {
public:
    NodeProperty() = default;
    /// Throws std::runtime_error when the node has nothing of that name.
    NodeProperty(Node& node, std::string_view name);
    /// The same for the node at that path below the root, or the first of that name at any depth.
    static NodeProperty Find(const Node& root, std::string_view path, std::string_view name);

    /// False once its node or component is gone.
    explicit operator bool() const;

    /// As many numbers as it has, then zeros.
    Vec4 Read() const;
    /// Does nothing when it has that value already.
    void Write(Vec4 value) const;
    /// For texts and names of enumeration members.
    void Write(std::string_view text) const;

    // For blending. All three angles of a node count as a quaternion (x, y, z, w) then; anything
    // else is the same as above.

    Vec4 ReadPose() const;
    void WritePose(Vec4 pose) const;
    Vec4 ToPose(Vec4 value) const;  // what Write takes becomes what WritePose takes
    Vec4 Mix(Vec4 from, Vec4 to, float share) const;
    /// On the other side of a figure whose sides are left and right of the plane x = 0.
    Vec4 Mirror(Vec4 pose) const;

private:
    bool IsRotation() const { return m_what == What::Rotation && m_part < 0; }

    enum class What { None, Position, Rotation, Scale, Active, Enabled, Field, Material };

    bool FindField(Component& component, std::string_view name);
    bool FindMaterialValue(std::string_view name);
    Vec4 ReadAll() const;
    void WriteAll(Vec4 value) const;

    What m_what = What::None;
    int m_part = -1;  // the one number that it is about; -1: all
    Ref<Node> m_node;
    Ref<Component> m_component;
    size_t m_offset = 0;                // of the field in the component or material
    const ValueType* m_type = nullptr;  // of the field
    std::string m_materialValue;        // the shader's name for it
    Vec3 m_angles{};                    // when the property was made
};

}  // namespace engine
