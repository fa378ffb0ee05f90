/*
 * Shows the cup's rules beside the player's cards that meet them, on a team tab and a solo tab.
 * Show builds both lists once, then opens the team tab and fills in the rules; switching tabs only
 * swaps the list on view. The counts, the cost and the club logos are reckoned from the lineup of
 * m_owner, which Setup has to provide first.
 */
#include "game/cups/dugout/DugoutSOCRuleUI.h"

#include <algorithm>

#include "game/cups/dugout/SubDugoutRule.h"
#include "game/dugout/lineup/Lineup.h"
#include "game/net/CommonData.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

using namespace Dugout;
using RuleType = SubDugoutRule::RuleType;

COMPONENT(DugoutSOCRuleUI)

void DugoutSOCRuleUI::Show(Scene ePrevScene) {
    m_PrevMainScene = ePrevScene;
    // The lists come first, because the tab shows one of them and the rules count both.
    RefreshList();
    ShowTab(true);
    ShowRules();
}

void DugoutSOCRuleUI::RefreshList() {
    // Coaches, head coaches and servant-only cards are dropped before the rule is asked. A card
    // that follows both rules ends up in both lists.
    const auto meets = [](bool (*follows)(const CharaData&)) {
        return Members([follows](const CharaData& card) {
            return !card.isCoach && !card.isHeadCoach && !card.isServantOnly && follows(card);
        });
    };
    m_lstTeam = meets(&SubDugoutRule::IsFollowMainRuleChara);
    m_lstSolo = meets(&SubDugoutRule::IsFollowSubRuleChara);
}

void DugoutSOCRuleUI::ShowTab(bool bViewTeam) {
    m_bViewTeam = bViewTeam;
    m_TeamButton->SetSprite(bViewTeam ? "tab_teamA" : "tab_team");
    m_SoloButton->SetSprite(bViewTeam ? "tab_solo" : "tab_soloA");
    m_TeamViewParent->SetActive(bViewTeam);
    m_SoloViewParent->SetActive(!bViewTeam);
    ForgetPlace();
    ShowCards(bViewTeam ? m_lstTeam : m_lstSolo);
}

void DugoutSOCRuleUI::ShowCount() {
    m_ListCount->SetText(fmt::format("選手数:{}", m_lstCharaData.size()));
    m_NoMemberLabel->SetActive(m_lstCharaData.empty());
}

void DugoutSOCRuleUI::ShowRules() {
    // Counts the cards of a list that have a place in the lineup: of 40 matching cards with 6 in
    // the team, the label reads 6.
    const auto standing = [this](const CharaList& cards) {
        const LineupMap& team = m_owner->Team().GetLineup();
        return std::to_string(std::ranges::count_if(cards, [&team](const Chara& card) {
            return team.Find(*card) != DUGOUT_LINEUP::L_NONE;
        }));
    };
    const RuleType type = SubDugoutRule::GetTeamRuleType();
    // A rule of costs weighs the team as a whole, so there is no number of matching cards to give.
    m_TeamCount->SetText(type == RuleType::COST ? "-" : standing(m_lstTeam));
    m_SoloCount->SetText(standing(m_lstSolo));

    const auto& main = SubDugoutRule::GetMainRuleTitles();
    const auto& sub = SubDugoutRule::GetSubRuleTitles();
    m_TeamRule->SetText(main.empty() ? "" : main.front());
    // Labels without a title are blanked, or they would keep an old text. With three labels and
    // two titles the third is empty; titles beyond the last label aren't shown.
    for (size_t i = 0; i < m_SoloRule.size(); ++i) {
        m_SoloRule[i]->SetText(i < sub.size() ? sub[i] : "");
    }

    // A type that is neither TEAM nor COST leaves both blocks hidden.
    m_RuleTeam->Owner().SetActive(type == RuleType::TEAM);
    m_RuleCost->SetActive(type == RuleType::COST);
    if (type == RuleType::TEAM) ShowClubs();
    if (type == RuleType::COST) {
        m_CostLabel->SetText(
            std::to_string(SubDugoutRule::GetTotalCost(m_owner->Team().GetLineup().Cards())));
    }
}

/// Those that the rule names; grey while no card of theirs stands in the team.
void DugoutSOCRuleUI::ShowClubs() {
    const std::vector<int> named = SubDugoutRule::GetContainingIsRuleTeams();
    const CharaList team = m_owner->Team().GetLineup().Cards();
    for (size_t i = 0; i < m_TeamLogo.size(); ++i) {
        const Ref<SpriteView>& logo = m_TeamLogo[i];
        // The club follows from the logo's place and not from the rule's list, so each logo has to
        // be checked and those of unnamed clubs switched off.
        const int club = CommonData::TeamRanking::GetTeamId(int(i));
        const bool isNamed = std::ranges::find(named, club) != named.end();
        logo->Owner().SetActive(isNamed);
        if (!isNamed) continue;
        // The right club alone isn't enough: a card that fails the main rule for another reason
        // leaves its logo grey and without the mark.
        const bool isThere = std::ranges::any_of(team, [club](const Chara& card) {
            return card->team == club && SubDugoutRule::IsFollowMainRuleChara(*card);
        });
        logo->SetSprite(fmt::format("team_{}", club));
        logo->SetColour(isThere ? Colour::White : Colour{0.5f, 0.5f, 0.5f});
        logo->Owner().Find("Mark")->SetActive(isThere);
    }
    // Laid out only after the loop, when it is settled which logos are on.
    m_RuleTeam->Layout();
}

void DugoutSOCRuleUI::OnClickButton(const std::string& name) {
    if (name != "Team" && name != "Solo") return;
    const bool toTeam = name == "Team";
    // A tap on the open tab ends here, without a sound and without building its list again.
    if (toTeam == m_bViewTeam) return;
    GuiSoundHelper::PlayOKSound();
    ShowTab(toTeam);
}

void DugoutSOCRuleUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_owner->ChangeScene(m_PrevMainScene);
}

}  // namespace game
