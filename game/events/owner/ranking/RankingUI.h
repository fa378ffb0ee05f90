#pragma once

#include "game/events/owner/ranking/UserRankingUI.h"
#include "game/ui/rankings/RankingTop.h"

namespace game::Management {

/// The ranking's screen, with the player's own money and rank above.
class RankingUI : public RankingTop {
public:
    void Show();

    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_Point, m_Rank, m_UserRankingUI)

private:
    void UpdateUserstatus();
    Routine GoBack();

    Need<Label> m_Point, m_Rank;
    Need<UserRankingUI> m_UserRankingUI;
};

}  // namespace game::Management
