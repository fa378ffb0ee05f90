#pragma once

#include <vector>

#include "game/dugout/data/CharaData.h"
#include "game/league/LeagueView.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// Over the league's main screen: the cards that a member has drawn, one after the other. The last
/// one stays.
class LeagueGachaShareAnimationUI : public LeagueView {
public:
    void Show() override;
    void Hide() override;

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_Text, m_GachaShareBG, m_Cards)

private:
    static std::vector<Dugout::Chara> SharedCards();
    Routine PlayAnimation();

    Need<Label> m_Text;
    Need<PictureView> m_GachaShareBG;
    Need<Node> m_Cards;  // holds them
};

}  // namespace game
