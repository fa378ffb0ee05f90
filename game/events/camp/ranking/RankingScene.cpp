/*
 * Opens the sub-scene first and then its main view, which draws rankings fetched beforehand.
 */
#include "game/events/camp/ranking/RankingScene.h"

#include "game/events/camp/ranking/RankingTopUI.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::RankingScene)

void RankingScene::Show() {
    SubScene::Show();
    m_MainUI->Show();
}

}  // namespace game::QuizBatting
