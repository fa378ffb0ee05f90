#pragma once

#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Announces a moment of a replay. Its clips end in ShowEndCallback.
class RegularTournament_ReplayInfo : public UtilUIBase {
public:
    INNER_ENUM(SPRITE, GAMESET = 0, PLAYBALL, STRIKEOUT, TIMELIYHIT, LOSE, HOMERUN)

    void Show(SPRITE eType, Action callback);  // which may be empty
    void ShowEndCallback();

    FIELDS(m_sprite)
    METHODS(RegularTournament_ReplayInfo, ShowEndCallback)

private:
    std::vector<Ref<SpriteView>> m_sprite;  // by SPRITE
    Action m_ShowEndCallback;
};

}  // namespace game
