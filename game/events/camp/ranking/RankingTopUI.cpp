/*
 * Shows the player's miles and rank above the ranking lists, and leads back to the main sub-scene.
 * The miles come from the top data and the rank from the ranking data, so both must be loaded
 * before Show.
 */
#include "game/events/camp/ranking/RankingTopUI.h"

#include "game/events/camp/SceneRoot.h"
#include "game/events/camp/data/QuizBattingUtil.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::RankingTopUI)

void RankingTopUI::Show() {
    Open();
    UpdateUserstatus();
    m_UserRankingUI->Show();
}

void RankingTopUI::UpdateUserstatus() {
    const TopData& top = QuizBattingData::Top();
    ShowPlayer(top.user.team, top.user.name);
    m_Point->SetText(fmt::format("{}マイル", top.totalMile));
    m_Rank->SetText(fmt::format("{}位", QuizBattingData::Ranking().userRanking.userRank));
}

void RankingTopUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    StartRoutine(LeaveForMain());
}

Routine RankingTopUI::LeaveForMain() {
    // Awaited before the change, so that the main sub-scene opens on fresh data.
    co_await QuizBattingUtil::DBRequestTopData().OrElse(LeaveForNews);
    SceneRoot::I()->ChangeSubScene(SceneRoot::SUBSCENE::MAIN);
}

}  // namespace game::QuizBatting
