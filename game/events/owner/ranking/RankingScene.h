#pragma once

#include "game/Game.h"
#include "game/ui/SubScene.h"

namespace game::Management {

class RankingUI;

/// The owners by all that they have earned.
class RankingScene : public SubScene {
public:
    void Show() override;

    FIELDS(m_MainUI)

private:
    Need<RankingUI> m_MainUI;
};

}  // namespace game::Management
