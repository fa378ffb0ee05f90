/*
 * Lights the sprite of one moment, plays the matching clip and calls back when that clip ends.
 */
#include "game/playback/RegularTournament_ReplayInfo.h"

#include "game/resources/GuiSoundHelper.h"
#include "toolkit/Panel.h"

namespace game {

COMPONENT(RegularTournament_ReplayInfo)

void RegularTournament_ReplayInfo::Show(SPRITE eType, Action callback) {
    m_ShowEndCallback = std::move(callback);
    Get<Panel>()->SetEnabled(true);  // a replay hides it before it begins
    // Goes through the whole list, so the sprite of the former moment goes out. HOMERUN is 5 and
    // needs a sixth entry.
    for (size_t i = 0; i < m_sprite.size(); ++i) {
        m_sprite[i]->SetEnabled(i == static_cast<size_t>(eType));
    }
    PlayAnimationByEndName(eType == SPRITE::LOSE ? "Lose" : "Show", nullptr);
    if (eType == SPRITE::PLAYBALL) GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
}

void RegularTournament_ReplayInfo::ShowEndCallback() {
    // A copy runs, because the callback may call Show and so replace the member.
    if (const Action callback = m_ShowEndCallback) callback();
}

}  // namespace game
