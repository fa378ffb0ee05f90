/*
 * Holds the values that a shader draws with, found by the shader's names for them. Main colour and
 * main texture are fields of their own, to which the getters and setters for vectors, colours and
 * textures lead; the rest lies in a list that is searched from the front, and matrices in another.
 * The shader is known by name and looked up when it is first needed, so a material can be read
 * from a file before its shader is asked for.
 */
#include "engine/graphics/Material.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/SceneFile.h"

namespace engine {

DATA_ASSET(Material)

namespace {

constexpr std::string_view MainColour = "_Color", MainTexture = "_MainTex";
constexpr std::string_view InstanceSuffix = " (Instance)";

}  // namespace

Material::Material(const Ref<Shader>& shader, std::string name) {
    SetShader(shader);
    SetName(std::move(name));
}

Material::Material(std::string_view shader, std::string name) : shader(shader) {
    SetName(std::move(name));
}

// Textures and shader are shared with the original, the values are copied: a later change to one
// material's values doesn't show in the other.
Ref<Material> Material::Instance() const {
    auto copy = std::make_unique<Material>();
    // An instance of an instance keeps its name, or the suffix would grow with each copy.
    copy->SetName(Name().ends_with(InstanceSuffix) ? Name() : Name() + std::string(InstanceSuffix));
    copy->mainTexture = mainTexture;
    copy->mainTextureOffset = mainTextureOffset;
    copy->mainTextureScale = mainTextureScale;
    copy->colour = colour;
    copy->shader = shader;
    copy->queue = queue;
    copy->m_shader = m_shader;
    copy->values = values;
    copy->m_matrices = m_matrices;
    return Resources::Keep(std::move(copy));
}

Ref<Shader> Material::GetShader() const {
    // An empty name means no shader, and null is returned. Otherwise the result is kept, so a
    // missing shader is reported once, as long as the substitute is found.
    if (!m_shader && !shader.empty()) {
        m_shader = Shader::Find(shader);
        if (!m_shader) {
            Log::Error("material {}: no shader \"{}\"", Name(), shader);
            m_shader = Shader::Find("Unlit/Texture");
        }
    }
    return m_shader;
}

void Material::SetShader(const Ref<Shader>& newShader) {
    m_shader = newShader;
    // The name follows the shader, as it is the name that stands among the FIELDS. After null it
    // is empty, so GetShader doesn't look up the old one again.
    shader = newShader ? newShader->Name() : "";
}

int Material::RenderQueue() const {
    // 0 is a queue of its own too; only negative numbers leave the choice to the shader.
    if (queue >= 0) return queue;
    const Ref<Shader> used = GetShader();
    return used ? used->Code().queue : Queue::Opaque;
}

const Material::Property* Material::Find(std::string_view property) const {
    const auto found = std::ranges::find(values, property, &Property::name);
    return found == values.end() ? nullptr : &*found;
}

Material::Property& Material::At(std::string_view property) {
    if (const Property* known = Find(property)) return const_cast<Property&>(*known);
    // The new entry starts with a zero value and no texture. The reference holds until the next
    // entry is added, which may move the list.
    return values.emplace_back(Property{std::string(property)});
}

// True for what the shader knows, whether or not a value was set here; Find tells the latter.
bool Material::Has(std::string_view property) const {
    const Ref<Shader> used = GetShader();
    return property == MainColour || property == MainTexture || (used && used->Has(property));
}

float Material::GetFloat(std::string_view property) const {
    // A number shares its place with a vector: after SetVector with (3, 4, 0, 0) this gives 3.
    return GetVector(property).x;
}

void Material::SetFloat(std::string_view property, float value) {
    At(property).value.x = value;
}

Vec4 Material::GetVector(std::string_view property) const {
    if (property == MainColour) return {colour.r, colour.g, colour.b, colour.a};
    const Property* known = Find(property);
    return known ? known->value : Vec4(0);
}

void Material::SetVector(std::string_view property, Vec4 value) {
    if (property == MainColour)
        colour = {value.r, value.g, value.b, value.a};
    else
        At(property).value = value;
}

Colour Material::GetColour(std::string_view property) const {
    const Vec4 value = GetVector(property);
    return {value.r, value.g, value.b, value.a};
}

void Material::SetColour(std::string_view property, Colour value) {
    SetVector(property, {value.r, value.g, value.b, value.a});
}

Mat4 Material::GetMatrix(std::string_view property) const {
    for (const auto& [name, matrix] : m_matrices) {
        if (name == property) return matrix;
    }
    return Mat4(1);
}

void Material::SetMatrix(std::string_view property, const Mat4& value) {
    for (auto& [name, matrix] : m_matrices) {
        if (name != property) continue;
        matrix = value;
        return;
    }
    // Reached when no entry has that name, so a name occurs once and GetMatrix may stop at the
    // first.
    m_matrices.emplace_back(property, value);
}

Ref<Texture> Material::GetTexture(std::string_view property) const {
    if (property == MainTexture) return mainTexture;
    const Property* known = Find(property);
    return known ? known->texture : nullptr;
}

void Material::SetTexture(std::string_view property, const Ref<Texture>& value) {
    if (property == MainTexture)
        mainTexture = value;
    else
        At(property).texture = value;
}

}  // namespace engine
