#pragma once

#include <vector>

#include "game/livescore/LiveScorePanel.h"
#include "game/livescore/PublicViewingData.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A club in the standings: its figures, or its record against each of the others.
class PublicViewingTeamDetailUI : public Component {
public:
    using Row = PublicViewing::TeamRankDetailData;

    void Setup(const Row& row, const std::vector<Row>& table);
    void SetView(bool total);

    FIELDS(m_TaemLogo, m_Rank, m_Games, m_Wins, m_Losses, m_Ties, m_Pct, m_Gb, m_Vs, m_VsTies,
           m_TotalParent, m_VsParent)

private:
    Need<SpriteView> m_TaemLogo;
    Need<Label> m_Rank, m_Games, m_Wins, m_Losses, m_Ties, m_Pct;
    Need<Label> m_Gb;  // games behind, or the magic number
    std::vector<Ref<Label>> m_Vs, m_VsTies;
    Need<Node> m_TotalParent, m_VsParent;
};

/// The standings of both leagues, and of the games between them.
class PublicViewingTeamRankingUI : public LiveScorePanel {
public:
    struct League {
        FIELDS(m_TotalParent, m_VsParent, m_TeamLogo, m_TeamRankUI)

        void Setup(const std::vector<PublicViewing::TeamRankDetailData>& table) const;
        void SetView(bool total) const;

        Ref<Node> m_TotalParent, m_VsParent;  // the headings of both views
        std::vector<Ref<SpriteView>> m_TeamLogo;
        std::vector<Ref<PublicViewingTeamDetailUI>> m_TeamRankUI;
    };

    ServerAnswer Fetch(int64_t gameId) override;
    void ShowFetched(int64_t gameId) override;  // when both leagues have their table
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(LiveScorePanel, m_Date, m_ChangeViewButton, m_ScrollView, m_TopLeague, m_BottomLeague,
              m_InterParent, m_InterLeague)

private:
    void SetView(bool total);

    Need<Label> m_Date;
    Need<SpriteView> m_ChangeViewButton;  // shows the other view's name
    Need<ScrollView> m_ScrollView;
    League m_TopLeague, m_BottomLeague, m_InterLeague;
    Need<Node> m_InterParent;
    bool m_bTotalView = true;
};

}  // namespace game
