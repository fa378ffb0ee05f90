#pragma once

#include <string>
#include <vector>

#include "engine/graphics/Material.h"
#include "game/Game.h"

namespace game {

/// A stadium is drawn as bright as it is painted. While a challenge darkens the scene, its surfaces
/// take the scene's light instead.
class MaterialSwitcher : public Component {
public:
    INNER_ENUM(MaterialType, Unlite = 0, ReceiveLite)

    /// Notes the materials below this node, and of the sky. May run again: known ones stay.
    void Init();

    void Switch(MaterialType matType);
    void SwitchForPitching(MaterialType matType);
    void SwitchMaterial() { SetMaterial(); }
    void ResetMaterial();
    void SetMaterial();
    void SetMaterialForPitching();
    /// Looks up what SetMaterialForPitching uses.
    void SetShaders();

    /// The lit shader that looks like it; empty when there is none.
    static std::string GetSwitchingShaderName(const Ref<Shader>& _shader);

    FIELDS(m_backScreenMat)

private:
    struct Known {
        Ref<Material> material;
        Ref<Shader> shader;  // by which it is drawn as a rule
    };

    void RegisterBelow(const Node& node);
    void Register(const Ref<Material>& material);

    Ref<Material> m_backScreenMat;
    std::vector<Known> m_matDict;
    MaterialType m_currentMatType = MaterialType::Unlite;
    std::vector<Ref<Shader>> m_ShaderDict;
};

}  // namespace game
