#pragma once

#include <string>
#include <vector>

#include "game/league/LeagueView.h"
#include "game/league/build/LeagueTrainingFacilityUI.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The tab with the league's stadium and its training facilities.
class LeagueMainViewBuildUI : public LeagueView {
public:
    void Show() override;
    /// The league's money has changed, too.
    void UpdateAfterBuild();
    /// Remembers the latest change that the player has seen.
    static void UpdateBadgeDateTime();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    /// "Lv00" is the first stadium.
    static std::string StadiumSprite(int id) { return fmt::format("Lv{:02}", id - 1); }

    FIELDS(m_Stadium, m_StadiumName, m_SubLeaderCount, m_MemberCount, m_FacilityCount,
           m_BuildButton, m_Message, m_Facilities)

private:
    void OnChanged() override { UpdateAfterBuild(); }
    void ShowNextStadium();

    Need<SpriteView> m_Stadium;
    Need<Label> m_StadiumName, m_SubLeaderCount, m_MemberCount, m_FacilityCount;
    Need<Node> m_BuildButton;
    Need<Label> m_Message;
    std::vector<Ref<LeagueTrainingFacilityUI>> m_Facilities;
};

}  // namespace game
