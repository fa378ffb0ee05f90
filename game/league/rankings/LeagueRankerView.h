#pragma once

#include "game/league/LeaguePagedView.h"
#include "game/league/data/RankingCreateInfo.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Base of the views with those who are in a ranking among members.
class LeagueRankerView : public LeaguePagedView {
public:
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(LeaguePagedView, m_Title, m_Date, m_TitleBack, m_Kind)

protected:
    /// Its head, and an empty list.
    void ShowRanking(const League::RankingCreateInfo& ranking);
    /// To which past ranking the player comes back from a member's page; 0: none.
    virtual int RankingToReturnTo() const { return 0; }

    ServerAnswer RequestPage(int page) override;
    size_t EntryCount() const override;
    void ShowEntries(bool isAppend) override;

    Need<Label> m_Title, m_Date;
    Need<SpriteView> m_TitleBack;
    Need<Label> m_Kind;
    League::RankingCreateInfo m_Ranking;
};

/// Those in the present ranking.
class LeagueRankingCreateRankList : public LeagueRankerView {
public:
    void OnFrame() override;
    void Show() override;

    void OnClickBack(const Ref<Node>& obj) override;

private:
    void ShowTime();

    float m_Second = 0;
};

class LeaguePastRankingUI;

/// Those in a past one. The list of past rankings opens it.
class LeaguePastRankingDetailUI : public LeagueRankerView {
public:
    using LeagueRankerView::Show;
    void Show(LeaguePastRankingUI& pastRankingUI, const League::RankingCreateInfo& ranking);

    void OnClickBack(const Ref<Node>& obj) override;

private:
    int RankingToReturnTo() const override { return m_Ranking.ID(); }
    size_t LeastForMore() const override { return 20; }

    Ref<LeaguePastRankingUI> m_PastRankingUI;
};

}  // namespace game
