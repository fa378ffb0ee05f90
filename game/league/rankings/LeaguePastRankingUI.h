#pragma once

#include "game/league/LeaguePagedView.h"
#include "game/league/rankings/LeagueRankerView.h"

namespace game {

/// The rankings that have been. Each opens the list of those who were in it.
class LeaguePastRankingUI : public LeaguePagedView {
public:
    void OnWake() override;
    void Show() override;
    void Hide() override;
    void ShowRankingDetail(const League::RankingCreateInfo& ranking);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(LeaguePagedView, m_Detail)

private:
    ServerAnswer RequestPage(int page) override;
    size_t EntryCount() const override;
    void ShowEntries(bool isAppend) override;

    Need<LeaguePastRankingDetailUI> m_Detail;
    bool m_IsFromWeb = false;  // back from a member's page: his ranking opens again
};

/// One of them in the list.
class LeaguePastRankingListUI : public Component {
public:
    void Setup(const League::RankingCreateInfo& ranking);

    FIELDS(m_Icon, m_Title, m_TopRanker, m_MyRank, m_Period)

private:
    Need<SpriteView> m_Icon;
    Need<Label> m_Title, m_TopRanker, m_MyRank, m_Period;
};

}  // namespace game
