#pragma once

#include <array>

#include "game/net/RequestTo.h"
#include "game/ui/SubSceneRoot.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::QuizBatting {

/// The training camp: the map with its camps, and the rankings.
class SceneRoot : public SubSceneRoot<SceneRoot> {
public:
    INNER_ENUM(SUBSCENE, NONE = -1, MAIN, RAINKING)
    static constexpr std::array SUBSCENE_FILES{"QuizBattingTop", "QuizBattingRanking"};

    /// The first request. The screens make it again by QuizBattingUtil.
    using DBRequestQuizBattingTop =
        RequestTo<RequestWith<DBRequestId::QUIZ_BATTING_TOP>, "/ajax/eventcamp/top">;

    static void PreloadAction() { PreloadBy<DBRequestQuizBattingTop>(); }
    static void PlayMusic();
    void onLeaveScene() override;

    FIELDS_OF(SubSceneRootBase, m_MainBG, m_BGLine)

private:
    void GameStart(const JSONElement& reply) override;

    Need<PictureView> m_MainBG;
    Need<SpriteView> m_BGLine;
};

}  // namespace game::QuizBatting
