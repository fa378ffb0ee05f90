#include "game/events/camp/ranking/RankingScene.h"

#include "game/events/camp/data/QuizBattingUtil.h"
#include "game/events/camp/ranking/RankingTopUI.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::RankingScene)

void RankingScene::Show() {
    SubScene::Show();
    StartRoutine(ShowRankings());
}

Routine RankingScene::ShowRankings() {
    constexpr int players = 0;
    co_await QuizBattingUtil::DBRequestRankingList(players);
    m_MainUI->Show();
}

}  // namespace game::QuizBatting
