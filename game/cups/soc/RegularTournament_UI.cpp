/*
 * Runs the cup's scene as a frame that shows one view at a time. ChangeView refuses or accepts a
 * request and sets m_isChanging; the routine Switch then hides the former view, waits a frame and
 * enters the next. The flag falls only when the entered view runs the callback it got in Enter, so
 * a view that never runs it blocks each later change. Swipes go to m_CurrentView, which is empty
 * while a change is between two views.
 */
#include "game/cups/soc/RegularTournament_UI.h"

#include "game/app/OverlayCalls.h"
#include "game/cups/replay/RegularTournament_ReplayRoot.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(RegularTournament_UI)

void RegularTournament_UI::OnEnable() {
    World::Get<SceneGestures>().onSwipeEnd.Add(this, &RegularTournament_UI::OnSwipeEnd);
}

void RegularTournament_UI::OnDisable() {
    World::Get<SceneGestures>().onSwipeEnd.Remove(this);
}

void RegularTournament_UI::OnSwipeEnd(const Swipe& swipe) {
    // A swipe is dropped while an overlay blocks touches or a replay is shown, so the view beneath
    // doesn't react to it.
    const bool isFree =
        !GUIOverlayManager::I()->IsActiveBlockTouch() && !RegularTournament_ReplayRoot::IsShown();
    if (m_CurrentView && isFree) m_CurrentView->SwipeEnd(swipe);
}

void RegularTournament_UI::Initialize() {
    m_Header->SetActive(true);
    SetHeaderParam("", "");  // until the server names the cup
    ShowBackground("mainbg.jpg");
}

void RegularTournament_UI::ShowBackground(const char* picture) {
    AssetBundleManager::order()->LoadTexture(m_BackGroundImage, AssetBundleId::SOC, picture,
                                             nullptr);
}

void RegularTournament_UI::SetHeaderParam(const std::string& title, const std::string& date) {
    m_HeaderTitle->SetText(title);
    m_HeaderDate->SetText(date);
}

void RegularTournament_UI::SetFooterActive(bool active) {
    const auto& footer = GUIOverlayManager::I()->GetFooterUI();
    if (active) {
        footer->Show(FooterUI::BUTTON::NONE, nullptr);
    } else {
        footer->Hide();
    }
}

// Null has two sources: a type that has no view here, such as HELP, and a medal or reinforce view
// that was not brought in. ChangeView treats both alike.
Ref<RegularTournament_ViewBase> RegularTournament_UI::ViewOf(RT_VIEWTYPE viewType) const {
    switch (viewType) {
        case RT_VIEWTYPE::TOP:
            return m_TopView;
        case RT_VIEWTYPE::RANKING:
            return m_RankingView;
        case RT_VIEWTYPE::SCHEDULE:
            return m_ScheduleView;
        case RT_VIEWTYPE::EXCHANGE_MEDAL:
            return m_MedalView;
        case RT_VIEWTYPE::REINFORCE:
            return m_ReinforceView;
        case RT_VIEWTYPE::RECORD:
            return m_RecordView;
        default:
            return nullptr;
    }
}

bool RegularTournament_UI::ChangeView(RT_VIEWTYPE viewType) {
    // Tested before the view is looked up, so a second tap during a change is ignored without a
    // message.
    if (m_isChanging) return false;
    if (!ViewOf(viewType)) {
        OverlayCalls::ShowInformation("お知らせ", "この画面は開けません。", nullptr, true);
        return false;
    }
    // Set here and not in the routine, so that another call in the same frame is already refused.
    m_isChanging = true;
    StartRoutine(Switch(viewType));
    return true;
}

Routine RegularTournament_UI::Switch(RT_VIEWTYPE viewType) {
    co_await NextFrame();  // the click that led here ends first
    // Taking the view out of m_CurrentView keeps swipes and GrowsOld away from it during the frame
    // of waiting. The first change finds none and skips this block.
    if (const Ref<View> former = std::exchange(m_CurrentView, nullptr)) {
        former->Owner().SetActive(false);
        // The callback does nothing because Switch doesn't wait for the view to close; it goes on
        // after one frame.
        former->Leave([] {});
        co_await NextFrame();
    }
    const Ref<View> view = ViewOf(viewType);
    // A clip that was started as the view went would play now.
    if (const auto clips = view->Get<ClipPlayer>()) clips->Stop();
    // Leave may have stored a callback that no clip has run. It is dropped so that it can't fire
    // during the new visit.
    view->m_Callback_OnLeave = nullptr;
    view->Owner().SetActive(true);
    m_CurrentView = view;
    SetFooterActive(true);
    view->Enter([this] { m_isChanging = false; });
}

}  // namespace game
