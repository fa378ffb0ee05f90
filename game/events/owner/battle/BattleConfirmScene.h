#pragma once

#include "game/Game.h"
#include "game/ui/SubScene.h"

namespace game::Management {

class BattleConfirmUI;

/// The two teams before their game.
class BattleConfirmScene : public SubScene {
public:
    void Show() override;

    FIELDS(m_BattleConfirmUI)

private:
    Need<BattleConfirmUI> m_BattleConfirmUI;
};

}  // namespace game::Management
