#pragma once

#include "game/ui/SubScene.h"

namespace game::QuizBatting {

class RankingTopUI;

/// The rankings, fetched anew each time.
class RankingScene : public SubScene {
public:
    void Show() override;

    FIELDS(m_MainUI)

private:
    Routine ShowRankings();

    Need<RankingTopUI> m_MainUI;
};

}  // namespace game::QuizBatting
