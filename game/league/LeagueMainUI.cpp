/*
 * Runs the league's main screen: header, footer, tabs and one current view, which slides out when
 * another slides in. m_CurrentMainView is the state that everything follows, and the tabs are
 * marked to match it. The pressure home run takes a detour, as its data must be fetched before its
 * view may be shown. Once all is in place, a pending performance is played on top.
 */
#include "game/league/LeagueMainUI.h"

#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"

namespace game {

COMPONENT(LeagueMainUI)

using League::LeagueData;
using League::PerformInfo;

namespace {

constexpr float SlideWay = 1000;

/// From there to there, past the edge of the screen.
void Slide(LeagueView& view, float from, float to, std::function<void()> onEnd) {
    constexpr const char* name = "LeagueSlide";
    // A slide of this view that is still under way is ended first, or two would pull at the same
    // place.
    Tween::Stop(view, name);
    Vec3 place = view.Owner().LocalPosition();
    place.x = from;
    view.Owner().SetLocalPosition(place);
    Tween::Move(view, {.x = to},
                {.seconds = 0.35f,
                 .easing = Easing::CubicOut,
                 .local = true,
                 .name = name,
                 .onComplete = std::move(onEnd)});
}

}  // namespace

LeagueChangeMainViewButtonUI& LeagueMainUI::Tabs() const {
    // Asked anew on each call, so the bar follows the top data as it is at that moment.
    return LeagueData::Top().pressureHomerunDisclosed ? *m_ChangeMainViewButtonTab5
                                                      : *m_ChangeMainViewButton;
}

void LeagueMainUI::Show(MAIN_VIEW mainView) {
    LeagueView::Show();
    m_Infomation->Show();
    m_Footer->Show();
    Tabs().Show(static_cast<int>(m_CurrentMainView));
    // Being on that view already counts as well as asking for it, so its data is fetched again in
    // both cases.
    const bool isPressure = mainView == MAIN_VIEW::PRESSURE_HOME_RUN ||
                            m_CurrentMainView == MAIN_VIEW::PRESSURE_HOME_RUN;
    isPressure ? RequestAndShowPressureHomeRunUI() : View(m_CurrentMainView).Show();
    ShowTopAnimation();
}

void LeagueMainUI::ChangeMainView(MAIN_VIEW mainView) {
    // Otherwise the same view would be sent out and in at once, and hidden at the end.
    if (mainView == m_CurrentMainView) return;
    LeagueView& former = View(std::exchange(m_CurrentMainView, mainView));
    LeagueView& next = View(mainView);
    // The former view stays visible on its way to -1000 and is hidden only on arrival, while the
    // next comes in from 1000.
    Slide(former, 0, -SlideWay, Bind(&former, [&former] { former.Hide(); }));
    next.Show();
    Slide(next, SlideWay, 0, {});
}

void LeagueMainUI::RequestAndShowPressureHomeRunUI() {
    Tabs().ChangeActiveButton(static_cast<int>(MAIN_VIEW::PRESSURE_HOME_RUN));
    StartRoutine(ShowPressureHomeRunUI());
}

Routine LeagueMainUI::ShowPressureHomeRunUI() {
    // Takes back the tab that was marked before the request was sent, and shows the view that is
    // still current.
    const auto stay = [this] {
        Tabs().ChangeActiveButton(static_cast<int>(m_CurrentMainView));
        View(m_CurrentMainView).Show();
    };
    co_await LeagueUtil::DBRequestLeaguePressureHomeRunTopData().OrElse(stay);
    const auto& event = LeagueData::pressureHomeRunTopData->eventData;
    // Without an event the badge goes off.
    m_ChangeMainViewButtonTab5->SetupPressureHomeRunCampaignBadge(event && event->isMedalCampaign);
    // ChangeMainView would return at once for the current view, so it is shown directly to take
    // over the new data.
    if (m_CurrentMainView == MAIN_VIEW::PRESSURE_HOME_RUN) {
        View(m_CurrentMainView).Show();
    } else {
        ChangeMainView(MAIN_VIEW::PRESSURE_HOME_RUN);
    }
}

void LeagueMainUI::ShowTopAnimation() {
    // Reading it also sets it to None, so that a performance is played once and not again on the
    // next Show.
    switch (std::exchange(LeagueData::Top().performInfo.ty, PerformInfo::None)) {
        case PerformInfo::GachaShare:
            return m_GachaShareAnimation->Show();
        case PerformInfo::RankingFinished:
            return m_RankingFinishAnimation->Show();
        case PerformInfo::LevelUp:
            return m_LevelUpAnimation->Show();
        default:
            return;
    }
}

void LeagueMainUI::UpdateMainViewBuild() {
    LeagueView& build = View(MAIN_VIEW::BUILD);
    // A view that is not active can wait: ChangeMainView calls its Show when it is opened.
    if (build.Owner().Active()) build.Show();
}

}  // namespace game
