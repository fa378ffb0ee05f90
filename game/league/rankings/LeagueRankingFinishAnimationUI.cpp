/*
 * Fills the view from the ended ranking and the player's entry in LeagueData's top data, then
 * opens it and plays its in-animation; a tap on back hides it. Show takes no arguments, so both
 * records must be in the top data before it is called.
 */
#include "game/league/rankings/LeagueRankingFinishAnimationUI.h"

#include "game/app/UtilSystem.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(LeagueRankingFinishAnimationUI)

using namespace League;

void LeagueRankingFinishAnimationUI::Show() {
    const TopData& top = LeagueData::Top();
    const RankingCreateInfo& info = top.performRankingCreateInfo;
    const RankingCreateRankingInfo& ranker = top.peformRankingCreateRanker;
    m_TitleBack->SetSprite(info.TitleSprite());
    m_Title->SetText(info.ColouredName());
    LeagueWidgets::ShowPicture(m_Thumbnail, ranker.LearderURL());
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, ranker.TeamID());
    m_UserName->SetText(ranker.Name());
    // Only the rank is coloured: rank 3 among 50 entries reads 3/50, with the 3 in yellow.
    m_Rank->SetText(
        fmt::format("順位:[FFFF00]{}[-]/{} 位", ranker.Rank(), info.EntryMemberCount()));
    m_Score->SetText(
        fmt::format("{}:[FFFF00]{}[-] {}", info.Look().score, ranker.Count(), info.Look().unit));
    LeagueView::Show();
    PlayInAnimation(nullptr);
}

void LeagueRankingFinishAnimationUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Hide();
}

}  // namespace game
