#include "game/events/camp/ranking/RankingScene.h"

#include "game/events/camp/data/QuizBattingUtil.h"
#include "game/events/camp/ranking/RankingTopUI.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::RankingScene)

void RankingScene::Show() {
    SubScene::Show();
    constexpr int players = 0;
    QuizBattingUtil::DBRequestRankingList(players, Bind(this, [this] { m_MainUI->Show(); }),
                                          QuizBattingUtil::Restart);
}

}  // namespace game::QuizBatting
