/*
 * Draws the tabs of the league's main screen and passes presses on to LeagueMainUI. Showing first
 * works out from the league's top data which tabs deserve a badge, and then marks the chosen one.
 * Buttons, enum values and names are tied together by position: a tab's index is its MAIN_VIEW
 * number throughout.
 */
#include "game/league/LeagueChangeMainViewButtonUI.h"

#include <algorithm>
#include <array>

#include "game/league/LeagueMainUI.h"
#include "game/league/data/LeagueData.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(LeagueChangeMainViewButtonUI)

using namespace League;
using MAIN_VIEW = LeagueMainUI::MAIN_VIEW;

void LeagueChangeMainViewButtonUI::Show(int mainView) {
    // Has to come before the choice: Setup may switch on the badge of any tab it looks at, and
    // ChangeActiveButton then takes it off the chosen one. The other way round, the open tab could
    // keep its badge.
    Setup();
    ChangeActiveButton(mainView);
    Owner().SetActive(true);
}

// A number that belongs to no button leaves all tabs pale. Badges are only ever taken away here,
// so a tab that is left does not get its badge back until the next Show.
void LeagueChangeMainViewButtonUI::ChangeActiveButton(int mainView) {
    for (size_t i = 0; i < m_Buttons.size(); ++i) {
        const ChangeButton& tab = m_Buttons[i];
        const bool isChosen = static_cast<int>(i) == mainView;
        tab.button->SetSprite(isChosen ? "tabA" : "tab");
        tab.Text->Owner().SetActive(!isChosen);
        tab.TextActive->Owner().SetActive(isChosen);
        if (isChosen) tab.Badge->SetActive(false);
    }
}

void LeagueChangeMainViewButtonUI::Setup() {
    const TopData& top = LeagueData::Top();
    // Gives a copy of the entry, but its Refs still lead to the same nodes. at() throws if the
    // scene has fewer buttons than the view's number asks for.
    const auto tab = [this](MAIN_VIEW view) { return m_Buttons.at(static_cast<size_t>(view)); };
    tab(MAIN_VIEW::BUILD).Badge->SetActive(HasBuildBadge());
    InitRankingBadge();
    const ChangeButton matches = tab(MAIN_VIEW::INTER_LEAGUE);
    const bool isActive = top.battleInfo.Status() == InterLeagueState::ACTIVE;
    matches.Badge->SetActive(isActive);
    if (isActive) {
        matches.Text->SetSprite("btn_game");
        matches.TextActive->SetSprite("btn_gameA");
        // The new words can differ in size from the old ones. Both are fitted, as either may be
        // visible, depending on the chosen tab.
        for (const auto& words : {matches.Text, matches.TextActive}) words->SizeToSprite();
    }
    m_AdCampaignBadge->Owner().SetActive(top.adInfo.EventStatus() == AdEventState::OPEN_ACTIVE);
    SetupPressureHomeRunCampaignBadge(top.pressureHomerunMedalCampaign);
}

void LeagueChangeMainViewButtonUI::SetupPressureHomeRunCampaignBadge(bool isActive) {
    // Unlike the other campaign badge this one is optional, so a bar without it is simply passed
    // over.
    if (m_PressureHomeRunCampaignBadge) m_PressureHomeRunCampaignBadge->Owner().SetActive(isActive);
}

/// Whether the leader could build something now.
bool LeagueChangeMainViewButtonUI::HasBuildBadge() const {
    const TopData& top = LeagueData::Top();
    if (!top.userInfo.IsLeader()) return false;
    const StadiumMaster* next = top.NextStadium();
    if (next && next->isBuildNext()) return true;
    const StadiumMaster* stadium = top.GetStadiumMaster(top.guildInfo.StadiumID());
    // Without a stadium there is no room at all.
    const bool hasRoom = stadium && top.GetInstalledFacilityCount() < stadium->MaxFacilityCount();
    return std::ranges::any_of(top.facilityInfo, [hasRoom](const FacilityInfo& facility) {
        // A facility of rank 0 would take up a new place, one of a higher rank already has its
        // own. With 3 of 3 places taken, rank 2 can still count here, but rank 0 cannot.
        return !facility.ISMax() && (facility.Rank() > 0 || hasRoom) && facility.IsUpgrade();
    });
}

/// Leaders see that none is held, and everybody that he could still join one.
void LeagueChangeMainViewButtonUI::InitRankingBadge() {
    const TopData& top = LeagueData::Top();
    const RankingCreateInfo& ranking = top.rankingCreateInfo;
    const Ref<Node>& badge = m_Buttons.at(static_cast<size_t>(MAIN_VIEW::CREATE)).Badge;
    const bool isOpen = ranking.IsRankingOpen();
    badge->SetActive(isOpen ? ranking.RankingJoinState() == RankingJoinState::NO_JOIN
                            : top.userInfo.LeadsAlong());
    // Inactive nodes are searched too, because the badge may just have been switched off above.
    const auto words = badge->GetBelow<SpriteView>(Include::Inactive);
    if (words) words->SetSprite(isOpen ? "participating" : "not_held");
}

void LeagueChangeMainViewButtonUI::OnClickMisc(const Ref<Node>& obj) {
    // The place in this list is cast to MAIN_VIEW, so the order must follow that enum:
    // "CreateButton" gives 1.
    constexpr std::array names{"BuildButton", "CreateButton", "InterLeaguePlayButton",
                               "EventButton"};
    GuiSoundHelper::PlayOKSound();
    const auto screen = Owner().GetAbove<LeagueMainUI>();
    // Leaves before the search, since this view needs data from the server first. The screen marks
    // the tab itself.
    if (obj->Name() == "PressureHRButton") return screen->RequestAndShowPressureHomeRunUI();
    const auto found = std::ranges::find(names, obj->Name());
    if (found == names.end()) return;
    const auto view = static_cast<int>(found - names.begin());
    ChangeActiveButton(view);
    screen->ChangeMainView(static_cast<MAIN_VIEW>(view));
}

}  // namespace game
