/*
 * Collects the materials of a stadium with the shaders they start with, then swaps these between
 * unlit and lit ones. Init has to run before a switch, or there is nothing to change. Both
 * switches share m_currentMatType and go back through ResetMaterial; they differ in where the lit
 * shaders come from, a search by name at the time or a list made beforehand.
 */
#include "game/play/stadium/MaterialSwitcher.h"

#include <algorithm>
#include <array>

#include "engine/graphics/Renderer.h"
#include "game/app/Debug.h"
#include "game/app/SceneType.h"
#include "game/play/BattingScenes.h"

namespace game {

COMPONENT(MaterialSwitcher)

namespace {

constexpr const char* Opaque = "Mobile/Diffuse";
constexpr const char* SeeThrough = "Transparent/Diffuse";

struct Pair {
    std::string_view unlit, lit;
};
// Cutout shaders go to the see-through one as well, so that their materials don't turn opaque.
constexpr std::array Pairs{Pair{"Mobile/Unlit (Supports Lightmap)", Opaque},
                           Pair{"Unlit/Texture", Opaque}, Pair{"Unlit/Transparent", SeeThrough},
                           Pair{"Unlit/Transparent Cutout", SeeThrough},
                           Pair{"Unlit/Transparent Cutout CullOff", SeeThrough}};

}  // namespace

void MaterialSwitcher::Init() {
    RegisterBelow(Owner());
    const Ref<Node> sky = World::Find("sky");
    if (!sky) {
        Debug::LogError("Failed to find : sky");
    } else if (const auto renderer = sky->Get<Renderer>()) {
        // The sky's shared material is taken, not a copy, as GlobeController puts its picture on
        // that same one.
        Register(renderer->SharedMaterial());
    }
    Register(m_backScreenMat);
    Debug::Log("number of matDict is {}", m_matDict.size());
    // SwitchForPitching finds its lit shaders in the list filled here, so it depends on Init
    // having run in a pitching scene.
    if (BattingScenes::Is({SceneType::PITCHING})) SetShaders();
}

void MaterialSwitcher::RegisterBelow(const Node& node) {
    const auto renderer = node.Get<Renderer>();
    // Renderers without a usable material are passed over, but their children are still visited.
    if (renderer && renderer->SharedMaterial() && renderer->SharedMaterial()->GetShader()) {
        for (const auto& material : renderer->OwnMaterials()) Register(material);
        Debug::Log("Material found. Name : {}", node.Name());
    }
    for (const auto& child : node.Children()) RegisterBelow(*child);
}

void MaterialSwitcher::Register(const Ref<Material>& material) {
    // Keeps each material once, with the shader it had when first seen. A second entry made after
    // a switch would record the lit shader as the original.
    if (!material || std::ranges::find(m_matDict, material, &Known::material) != m_matDict.end()) {
        return;
    }
    m_matDict.push_back({material, material->GetShader()});
}

void MaterialSwitcher::Switch(MaterialType matType) {
    // The state is shared with SwitchForPitching, so asking for the type that the other one has
    // set does nothing.
    if (matType == m_currentMatType) return;
    m_currentMatType = matType;
    if (matType == MaterialType::Unlite) {
        ResetMaterial();
    } else {
        SetMaterial();
    }
}

void MaterialSwitcher::SwitchForPitching(MaterialType matType) {
    if (matType == m_currentMatType) return;
    m_currentMatType = matType;
    if (matType == MaterialType::Unlite) {
        ResetMaterial();
    } else {
        SetMaterialForPitching();
    }
}

void MaterialSwitcher::ResetMaterial() {
    for (const Known& known : m_matDict) {
        // Writes only where the shader has changed; materials that had no lit partner are left
        // alone.
        if (known.material && known.material->GetShader() != known.shader) {
            known.material->SetShader(known.shader);
        }
    }
}

void MaterialSwitcher::SetMaterial() {
    for (const auto& [material, original] : m_matDict) {
        if (!material) continue;
        const Ref<Shader> old = material->GetShader();
        // A material on "Unlit/Texture" gets "Mobile/Diffuse". One that is already lit has no
        // pair, so its name comes back empty and it stays as it is.
        const std::string name = GetSwitchingShaderName(old);
        const std::string oldName = old ? old->Name() : "";
        if (name.empty()) {
            // Also keeps the old shader, without a message, when the lit one can't be found.
            Debug::Log("{} {} was not changed.", material->Name(), oldName);
        } else if (const auto lit = Shader::Find(name)) {
            Debug::Log("{}.{} is changed to {}.", material->Name(), oldName, name);
            material->SetShader(lit);
        }
    }
}

void MaterialSwitcher::SetMaterialForPitching() {
    for (const auto& [material, original] : m_matDict) {
        if (!material) continue;
        const std::string name = GetSwitchingShaderName(material->GetShader());
        // Searches the prepared list and skips null entries, so a shader that SetShaders couldn't
        // find just leaves its materials unlit.
        const auto lit = std::ranges::find_if(
            m_ShaderDict, [&](const auto& shader) { return shader && shader->Name() == name; });
        if (lit != m_ShaderDict.end()) material->SetShader(*lit);
    }
}

void MaterialSwitcher::SetShaders() {
    m_ShaderDict = {Shader::Find(Opaque), Shader::Find(SeeThrough)};
}

// Only an exact name matches; an empty result means there is no lit partner.
std::string MaterialSwitcher::GetSwitchingShaderName(const Ref<Shader>& _shader) {
    if (!_shader) return {};
    const auto found = std::ranges::find(Pairs, _shader->Name(), &Pair::unlit);
    return found == Pairs.end() ? std::string() : std::string(found->lit);
}

}  // namespace game
