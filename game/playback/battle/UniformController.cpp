/*
 * Puts a club's look on the small players of the battle. SetUniform loads one texture by team
 * number and gives it to the player's parts, while a cap with its own renderer picks its club by
 * shifting the texture sideways.
 */
#include "game/playback/battle/UniformController.h"

#include "engine/core/Resources.h"
#include "engine/graphics/Renderer.h"
#include "game/app/Debug.h"

namespace game::Playback {

COMPONENT(UniformController)
COMPONENT(BattleCharaCap)

Ref<Texture> UniformController::GetTextureByTeamId(int teamId) {
    // Numbers below ten get a leading zero: team 3 loads battle_player_tex_03.
    const std::string path = fmt::format("Images/Battle/battle_player_tex_{:02}", teamId);
    const auto texture = Resources::Load<Texture>(path);
    if (!texture) Debug::LogError("Faild to load resource : {}", path);
    return texture;
}

void UniformController::SetUniform(int teamId) {
    const auto texture = GetTextureByTeamId(teamId);
    const auto dress = [&texture](const Ref<Node>& part) {
        if (const auto renderer = part ? part->Get<Renderer>() : nullptr) {
            renderer->OwnMaterial()->mainTexture = texture;
        }
    };
    for (const char* part : {"", "bat", "glove", "cap"}) dress(Owner().Find(part));
}

void BattleCharaCap::changeTeam(int teamId) {
    // A sixteenth of the width, with columns counted from 0: team 3 starts at 0.1875.
    constexpr float Column = 0.0625f;
    Get<Renderer>()->OwnMaterial()->mainTextureOffset = {static_cast<float>(teamId) * Column, 0};
}

}  // namespace game::Playback
