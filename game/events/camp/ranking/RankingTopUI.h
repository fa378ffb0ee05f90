#pragma once

#include "game/events/camp/ranking/UserRankingUI.h"
#include "game/ui/rankings/RankingTop.h"

namespace game::QuizBatting {

/// The player's own place, and the lists below it.
class RankingTopUI : public RankingTop {
public:
    void Show();
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_Point, m_Rank, m_UserRankingUI)

private:
    Routine LeaveForMain();
    void UpdateUserstatus();

    Need<Label> m_Point, m_Rank;
    Need<UserRankingUI> m_UserRankingUI;
};

}  // namespace game::QuizBatting
