#pragma once

#include <vector>

#include "game/league/LeagueView.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Over the league's main screen: the league has reached a new level.
class LeagueLevelUpAnimationUI : public LeagueView {
public:
    void Show() override;

    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_Levels, m_Text)

private:
    std::vector<Ref<SpriteView>> m_Levels;  // two digits
    Need<Label> m_Text;
};

}  // namespace game
