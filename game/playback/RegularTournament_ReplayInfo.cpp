#include "game/playback/RegularTournament_ReplayInfo.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(RegularTournament_ReplayInfo)

void RegularTournament_ReplayInfo::Show(SPRITE eType, Action callback) {
    m_ShowEndCallback = std::move(callback);
    for (size_t i = 0; i < m_sprite.size(); ++i) {
        m_sprite[i]->SetEnabled(i == static_cast<size_t>(eType));
    }
    PlayAnimationByEndName(eType == SPRITE::LOSE ? "Lose" : "Show", nullptr);
    if (eType == SPRITE::PLAYBALL) GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
}

void RegularTournament_ReplayInfo::ShowEndCallback() {
    if (const Action callback = m_ShowEndCallback) callback();
}

}  // namespace game
