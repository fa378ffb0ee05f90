#pragma once

#include "game/ui/SubScene.h"

namespace game::QuizBatting {

class RankingTopUI;

/// The rankings, which whoever leads here has fetched.
class RankingScene : public SubScene {
public:
    void Show() override;

    FIELDS(m_MainUI)

private:
    Need<RankingTopUI> m_MainUI;
};

}  // namespace game::QuizBatting
