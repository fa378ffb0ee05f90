#pragma once

#include "game/league/LeagueChangeMainViewButtonUI.h"
#include "game/league/LeagueFooterUI.h"
#include "game/league/LeagueInfomationUI.h"
#include "game/league/LeagueView.h"

namespace game {

/// The league's main screen: how it stands, tabs with a view each, ways to members and board. What
/// the league has reached is celebrated once when it opens.
class LeagueMainUI : public LeagueView {
public:
    INNER_ENUM(MAIN_VIEW, BUILD = 0, CREATE, INTER_LEAGUE, ACTIVITY, PRESSURE_HOME_RUN, NONE)

    void OnWake() override {}  // the panels below hear their own buttons

    void Show() override { Show(MAIN_VIEW::ACTIVITY); }
    /// The chosen tab stays, and is laid out anew. Only the pressure home run can be asked for.
    void Show(MAIN_VIEW mainView);
    void ChangeMainView(MAIN_VIEW mainView);
    /// Shows it when the server has told how it stands.
    void RequestAndShowPressureHomeRunUI();

    void UpdateLeagueInfomation() { m_Infomation->Show(); }
    void UpdateMainViewBuild();

    FIELDS(m_Infomation, m_ChangeMainViewButton, m_ChangeMainViewButtonTab5, m_Views, m_Footer,
           m_LevelUpAnimation, m_RankingFinishAnimation, m_GachaShareAnimation)

private:
    LeagueChangeMainViewButtonUI& Tabs() const;
    LeagueView& View(MAIN_VIEW view) const { return *m_Views.at(static_cast<size_t>(view)); }
    Routine ShowPressureHomeRunUI();
    void ShowTopAnimation();

    Need<LeagueInfomationUI> m_Infomation;
    Need<LeagueChangeMainViewButtonUI> m_ChangeMainViewButton, m_ChangeMainViewButtonTab5;
    std::vector<Ref<LeagueView>> m_Views;  // by MAIN_VIEW
    Need<LeagueFooterUI> m_Footer;
    Need<LeagueView> m_LevelUpAnimation, m_RankingFinishAnimation, m_GachaShareAnimation;
    MAIN_VIEW m_CurrentMainView = MAIN_VIEW::ACTIVITY;
};

}  // namespace game
