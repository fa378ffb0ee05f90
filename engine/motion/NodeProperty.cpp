/*
 * Ties a dotted name such as "position.x" to a value of a node, of one of its components or of its
 * renderer's material, and handles it as four numbers. The constructor resolves the name once, to
 * a kind, a place and perhaps a single part. Read and Write then go through ReadAll and WriteAll,
 * which choose by that kind; to write one part, the whole is read, changed and written back. The
 * pose methods serve blending: where IsRotation holds they carry quaternions, otherwise the same
 * numbers as Read.
 */
#include "engine/motion/NodeProperty.h"

#include <cmath>
#include <stdexcept>

#include "engine/core/ClassInfo.h"
#include "engine/core/Text.h"
#include "engine/graphics/Renderer.h"

namespace engine {

namespace {

/// Splits "colour.a" behind the first name.
std::string_view TakeName(std::string_view& text) {
    // Without a dot the whole text is the name and nothing remains: both limits keep npos from
    // reaching past the end.
    const size_t dot = std::min(text.find('.'), text.size());
    const std::string_view name = text.substr(0, dot);
    text.remove_prefix(std::min(dot + 1, text.size()));
    return name;
}

int PartOf(std::string_view letter) {
    // An empty text would be found at place 0 and pass for x, and "yz" would be found as a piece
    // of the list.
    if (letter.size() != 1) return -1;
    const size_t place = std::string_view("xyzwrgba").find(letter);
    // Both spellings share their places: g is at 5 and so is part 1, like y.
    return place == std::string_view::npos ? -1 : static_cast<int>(place % 4);
}

Vec4 ReadNumbers(const ValueType& type, const void* value) {
    switch (type.kind) {
        case Kind::Bool:
            return Vec4(*static_cast<const bool*>(value), 0, 0, 0);
        case Kind::Int:
        // Enum fields are read and written through an int, so their storage has to be one.
        case Kind::Enum:
            return Vec4(*static_cast<const int*>(value), 0, 0, 0);
        case Kind::Int64:
            return Vec4(*static_cast<const int64_t*>(value), 0, 0, 0);
        case Kind::Float:
            return Vec4(*static_cast<const float*>(value), 0, 0, 0);
        case Kind::Double:
            return Vec4(*static_cast<const double*>(value), 0, 0, 0);
        case Kind::Vector2:
            return Vec4(*static_cast<const Vec2*>(value), 0, 0);
        case Kind::Vector3:
            return Vec4(*static_cast<const Vec3*>(value), 0);
        case Kind::Vector4:
            return *static_cast<const Vec4*>(value);
        case Kind::Rotation:
            return Vec4(ToEuler(*static_cast<const Quat*>(value)), 0);
        case Kind::Colour: {
            const auto& colour = *static_cast<const Colour*>(value);
            return {colour.r, colour.g, colour.b, colour.a};
        }
        default:
            return {};
    }
}

// The counterpart of ReadNumbers. Blended numbers needn't be whole: a bool is true from 0.5 up,
// and integers are rounded, so 1.4 becomes 1 and 2.5 becomes 3. Kinds without a case are left
// untouched.
void WriteNumbers(const ValueType& type, void* value, Vec4 numbers) {
    switch (type.kind) {
        case Kind::Bool:
            *static_cast<bool*>(value) = numbers.x >= 0.5f;
            break;
        case Kind::Int:
        case Kind::Enum:
            *static_cast<int*>(value) = static_cast<int>(std::lround(numbers.x));
            break;
        case Kind::Int64:
            *static_cast<int64_t*>(value) = std::llround(numbers.x);
            break;
        case Kind::Float:
            *static_cast<float*>(value) = numbers.x;
            break;
        case Kind::Double:
            *static_cast<double*>(value) = numbers.x;
            break;
        case Kind::Vector2:
            *static_cast<Vec2*>(value) = Vec2(numbers);
            break;
        case Kind::Vector3:
            *static_cast<Vec3*>(value) = Vec3(numbers);
            break;
        case Kind::Vector4:
            *static_cast<Vec4*>(value) = numbers;
            break;
        case Kind::Rotation:
            *static_cast<Quat*>(value) = FromEuler(Vec3(numbers));
            break;
        case Kind::Colour:
            *static_cast<Colour*>(value) = {numbers.x, numbers.y, numbers.z, numbers.w};
            break;
        default:
            break;
    }
}

void* FieldOf(Object& object, size_t offset) {
    return reinterpret_cast<char*>(&object) + offset;
}

}  // namespace

NodeProperty::NodeProperty(Node& node, std::string_view name) : m_node(&node) {
    std::string_view rest = name;
    const std::string_view first = TakeName(rest);
    if (first == "position")
        m_what = What::Position;
    else if (first == "rotation")
        m_what = What::Rotation;
    else if (first == "scale")
        m_what = What::Scale;
    else if (first == "active")
        m_what = What::Active;
    if (m_what != What::None) {
        m_part = PartOf(rest);
        m_angles = node.LocalEuler();
        if (rest.empty() || m_part >= 0) return;
        // A name such as "position.q" has no valid part, so it isn't the node's own value; a
        // component may still have a field of that name.
        m_what = What::None;
    } else if (first == "material" && FindMaterialValue(rest)) {
        return;
    }
    for (const auto& component : node.Components()) {
        // Class names may have dots of their own.
        const std::string& type = component->Class().name;
        const bool named =
            name.size() > type.size() && name.starts_with(type) && name[type.size()] == '.';
        // For a class "Ui.Label", the name "Ui.Label.colour.a" leaves "colour.a". A name without a
        // class goes to the first component that has the field, so the order of components
        // decides.
        const std::string_view field = named ? name.substr(type.size() + 1) : name;
        if (FindField(*component, field)) return;
        // Reached only if the class has no bindable field called "enabled", and only with the
        // class name in front, since a bare "enabled" doesn't say which component is meant.
        if (named && field == "enabled") {
            m_what = What::Enabled;
            m_component = component;
            return;
        }
    }
    // ClipBinding::Bind catches this and leaves the track's target empty.
    throw std::runtime_error(fmt::format("{} has no \"{}\"", node.Path(), name));
}

NodeProperty NodeProperty::Find(const Node& root, std::string_view path, std::string_view name) {
    Ref<Node> node = root.Find(path);
    // The plain path has precedence; the deep search is only tried when it leads nowhere.
    if (!node) node = root.FindDeep(path);
    if (!node) throw std::runtime_error(fmt::format("no node \"{}\"", path));
    return NodeProperty(*node, name);
}

bool NodeProperty::FindField(Component& component, std::string_view name) {
    const FieldTable* table = &component.Class().fields();
    size_t offset = 0;
    std::string_view rest = name;
    while (const Field* field = table->Find(TakeName(rest))) {
        // Offsets add up on the way down: a record at 16 with a field at 4 in it gives 20. A path
        // that ends at the record itself binds the whole record.
        offset += field->offset;
        if (field->type->kind == Kind::Record && !rest.empty()) {
            table = &field->type->fields();
            continue;
        }
        m_part = PartOf(rest);
        // What remains behind a field that isn't a record must be one part letter, so "speed.foo"
        // fails while "colour.a" gives part 3.
        if (!rest.empty() && m_part < 0) return false;
        m_what = What::Field;
        m_offset = offset;
        m_type = field->type;
        m_component = &component;
        return true;
    }
    return false;
}

bool NodeProperty::FindMaterialValue(std::string_view name) {
    const Ref<Renderer> renderer = m_node->Get<Renderer>();
    const Ref<Material> material = renderer ? renderer->SharedMaterial() : nullptr;
    if (!material) return false;
    const std::string_view value = TakeName(name);
    // The material's own fields win over shader values of the same name. For them m_materialValue
    // stays empty, which is how ReadAll and WriteAll tell the two apart.
    const Field* field = FieldsOf<Material>().Find(value);
    if (!field && !material->Has(value)) return false;
    m_what = What::Material;
    m_component = renderer;
    m_part = PartOf(name);
    if (field) {
        m_offset = field->offset;
        m_type = field->type;
    } else {
        m_materialValue = value;
        // Shaders declare "uniform float _RatioX;" or a vec4.
        const Shader::Source& source = material->GetShader()->Code();
        // The text must match exactly, with one space and the semicolon right behind the name; a
        // value declared in another way is handled as a Vec4.
        const bool isFloat =
            source.properties.find(fmt::format("float {};", value)) != std::string::npos;
        m_type = isFloat ? &TypeOf<float>() : &TypeOf<Vec4>();
    }
    return true;
}

NodeProperty::operator bool() const {
    // Relies on the order of the enum: the kinds from Enabled on are reached through m_component,
    // those before it through the node.
    if (m_what >= What::Enabled) return static_cast<bool>(m_component);
    return m_what != What::None && m_node;
}

Vec4 NodeProperty::Read() const {
    const Vec4 all = ReadAll();
    // A single part comes back in x, whichever place it has in the whole, and Write expects it
    // there too.
    return m_part < 0 ? all : Vec4(all[m_part], 0, 0, 0);
}

void NodeProperty::Write(Vec4 value) const {
    Vec4 all = ReadAll();
    if (m_part >= 0) {
        // Afterwards `all` holds the new part and value.x the old one. Writing 5 to part 1 of (1,
        // 2, 3) gives (1, 5, 3) and leaves 2 to compare with, so an unchanged value isn't written.
        std::swap(all[m_part], value.x);
        // For one angle, ReadAll gives the stored angles and not the node's present ones, so being
        // equal doesn't show that the node is turned that way.
        if (all[m_part] != value.x || m_what == What::Rotation) WriteAll(all);
    } else if (all != value) {
        WriteAll(value);
    }
}

void NodeProperty::Write(std::string_view text) const {
    if (m_what != What::Field) return;
    void* field = FieldOf(*m_component, m_offset);
    // Comparing as text first spares the component a notice when nothing changes. Text that can't
    // be read brings no notice either.
    if (WriteValue(*m_type, field) == text) return;
    if (ReadValue(*m_type, field, text)) m_component->OnFieldsWritten();
}

Vec4 NodeProperty::ReadAll() const {
    switch (m_what) {
        case What::Position:
            return Vec4(m_node->LocalPosition(), 0);
        case What::Rotation:
            // Read back, angles of more than 90 degrees about x come as others of the same effect.
            return Vec4(m_part < 0 ? m_node->LocalEuler() : m_angles, 0);
        case What::Scale:
            return Vec4(m_node->LocalScale(), 0);
        case What::Active:
            return Vec4(m_node->Active(), 0, 0, 0);
        case What::Enabled:
            return Vec4(m_component->Enabled(), 0, 0, 0);
        case What::Field:
            return ReadNumbers(*m_type, FieldOf(*m_component, m_offset));
        case What::Material: {
            const auto material = static_cast<Renderer&>(*m_component).SharedMaterial();
            if (m_materialValue.empty()) return ReadNumbers(*m_type, FieldOf(*material, m_offset));
            if (m_type->kind == Kind::Vector4) return material->GetVector(m_materialValue);
            return Vec4(material->GetFloat(m_materialValue), 0, 0, 0);
        }
        case What::None:
            break;
    }
    return {};
}

void NodeProperty::WriteAll(Vec4 value) const {
    switch (m_what) {
        case What::Position:
            return m_node->SetLocalPosition(Vec3(value));
        case What::Rotation:
            return m_node->SetLocalEuler(Vec3(value));
        case What::Scale:
            return m_node->SetLocalScale(Vec3(value));
        case What::Active:
            return m_node->SetActive(value.x >= 0.5f);
        case What::Enabled:
            return m_component->SetEnabled(value.x >= 0.5f);
        case What::Field:
            WriteNumbers(*m_type, FieldOf(*m_component, m_offset), value);
            // The number went straight into the component's memory, so this call is what tells it
            // of the change.
            return m_component->OnFieldsWritten();
        case What::Material: {
            // Writes go to OwnMaterial while reads use SharedMaterial. It is fetched anew each
            // time, so no material is held between writes.
            const auto material = static_cast<Renderer&>(*m_component).OwnMaterial();
            if (m_materialValue.empty())
                WriteNumbers(*m_type, FieldOf(*material, m_offset), value);
            else if (m_type->kind == Kind::Vector4)
                material->SetVector(m_materialValue, value);
            else
                material->SetFloat(m_materialValue, value.x);
            return;
        }
        case What::None:
            return;
    }
}

Vec4 NodeProperty::ReadPose() const {
    if (!IsRotation()) return Read();
    const Quat rotation = m_node->LocalRotation();
    return {rotation.x, rotation.y, rotation.z, rotation.w};
}

void NodeProperty::WritePose(Vec4 pose) const {
    if (IsRotation())
        m_node->SetLocalRotation({pose.w, pose.x, pose.y, pose.z});
    else
        Write(pose);
}

Vec4 NodeProperty::ToPose(Vec4 value) const {
    if (!IsRotation()) return value;
    // Tracks give angles, but Mix needs the same x, y, z, w order that ReadPose returns.
    const Quat rotation = FromEuler(Vec3(value));
    return {rotation.x, rotation.y, rotation.z, rotation.w};
}

Vec4 NodeProperty::Mix(Vec4 from, Vec4 to, float share) const {
    if (!IsRotation()) return from + (to - from) * share;
    // A quaternion and its negative are the same turn. Halfway from (0, 0, 0, 1) to (0, 0, 0, -1)
    // the sum would be 0 and couldn't be normalized; with the sign turned, the result stays (0, 0,
    // 0, 1).
    if (glm::dot(from, to) < 0) to = -to;  // the short way round
    // A straight blend shortens the quaternion, so it is brought back to length 1.
    return glm::normalize(from + (to - from) * share);
}

Vec4 NodeProperty::Mirror(Vec4 pose) const {
    // Mirrors across the plane x = 0: turns about x stay, those about y and z are reversed.
    if (IsRotation()) return {pose.x, -pose.y, -pose.z, pose.w};
    // Part -1 is the whole position and part 0 its x, and both keep x in pose.x; y or z alone stay
    // as they are. Of single angles, those about y and z change sign. Other kinds come back
    // unchanged.
    const bool acrossPlane =
        m_what == What::Position ? m_part <= 0 : m_what == What::Rotation && m_part > 0;
    if (acrossPlane) pose.x = -pose.x;
    return pose;
}

}  // namespace engine
