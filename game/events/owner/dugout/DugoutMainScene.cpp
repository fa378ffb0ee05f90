/*
 * Runs the dugout: it switches between the main views and holds the team they work on, m_team. The
 * views don't change that team themselves; they pass a changed copy to DBRequestChangeChara, which
 * takes it over after the request and refreshes the rows. FinishChange sends the closing request
 * and then reads the stored team again. ChangeOrderUI stands apart from the other views, as it is
 * opened by FillSlot and hides itself.
 */
#include "game/events/owner/dugout/DugoutMainScene.h"

#include "game/app/SoundCalls.h"
#include "game/events/owner/SceneRoot.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/dugout/BattingOrderListUI.h"
#include "game/events/owner/dugout/BullpenUI.h"
#include "game/events/owner/dugout/ChangeOrderUI.h"
#include "game/events/owner/dugout/FieldUI.h"
#include "game/events/owner/dugout/HeaderUI.h"
#include "game/events/owner/dugout/MainButtonUI.h"
#include "game/events/owner/dugout/SubMemberList.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::Management {

COMPONENT(Management::DugoutMainScene)

void DugoutMainScene::OnWake() {
    // The views keep this reference and use it without a check, so each needs it before its first
    // Show.
    m_FieldUI->Setup(*this);
    m_BullpenUI->Setup(*this);
    m_SubMemberListUI->Setup(*this);
    m_MainButtonUI->Setup(*this);
    m_BattingOrderListUI->Setup(*this);
    m_ChangeOrderUI->Setup(*this);
}

void DugoutMainScene::Show() {
    SubScene::Show();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    SceneRoot::I()->Background()->ChangeBackground(BackgroundChanger::BackgroundType::DUGOUT_BLUR);
    SoundCalls::PlayBGMById("358-23", 1);
    HideMainView();
    // Set before ShowMainView, since views draw their rows from this team. Changes that were never
    // stored are dropped here.
    m_team = EventLineup::Stored();
    m_CharaItemManager->SetCharaView(EventDugoutCharaItem::ViewType::CONDITION);
    m_CharaItemManager->Init(ManagementData::CharaList_().players);
    m_HeaderUI->Show(ManagementData::CharaList_().totalCapa);
    // Set directly, because ChangeMainView returns at once when the view is the same: coming back
    // with FIELD still current, it would leave everything hidden.
    m_CurrentMainView = MainView::FIELD;
    ShowMainView();
}

// Views

void DugoutMainScene::ChangeMainView(MainView mainView) {
    if (mainView == m_CurrentMainView) return;
    HideMainView();
    m_CurrentMainView = mainView;
    ShowMainView();
    StartRoutine(HoldTouchesShortly());
}

/// The next view has its buttons where the last one had them: a double tap would go through both.
Routine DugoutMainScene::HoldTouchesShortly() {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await Seconds(0.3f);
}

void DugoutMainScene::HideMainView() {
    // All are hidden whatever the current view is, so the caller needn't know which ones were
    // open.
    m_SubMemberListUI->Hide();  // with whoever is being dragged
    m_MainButtonUI->Hide();
    m_FieldUI->Hide();
    m_BullpenUI->Hide();
    m_BattingOrderListUI->Hide();
}

void DugoutMainScene::ShowMainView() {
    switch (m_CurrentMainView) {
        case MainView::FIELD:
            m_FieldUI->Show();
            m_MainButtonUI->Show();
            m_SubMemberListUI->Show(SubMemberList::MemberListType::BATTER);
            return UtilTutorial::ShowTutorial(TutorialIds::MANAGEMENT_NEW_2);
        case MainView::BULLPEN:
            m_BullpenUI->Show();
            m_MainButtonUI->Show();
            m_SubMemberListUI->Show(SubMemberList::MemberListType::PITCHER);
            return UtilTutorial::ShowTutorial(TutorialIds::MANAGEMENT_NEW_3);
        case MainView::BATTING_ORDER:
            return m_BattingOrderListUI->Show();
        default:
            return;  // the list of who could fill a slot shows itself
    }
}

void DugoutMainScene::FillSlot(DUGOUT_LINEUP lineup, DUGOUT_POSLINEUP slot) {
    // Remembered before ChangeMainView overwrites it. From BULLPEN, the current view becomes
    // CHANGE_ORDER, and the callback at the end leads back to BULLPEN.
    const MainView back = m_CurrentMainView;
    ChangeMainView(MainView::CHANGE_ORDER);
    m_ChangeOrderUI->Show(lineup, slot, Bind(this, [this, back] { ChangeMainView(back); }));
}

void DugoutMainScene::RefreshRows() {
    // The shared items are renewed first, then the visible views place them. The batting order
    // isn't refreshed here: its ChangePlaces draws the rows itself after the request.
    m_CharaItemManager->Init(ManagementData::CharaList_().players);
    if (m_CurrentMainView == MainView::FIELD) m_FieldUI->RefleshCharaUI();
    if (m_CurrentMainView == MainView::BULLPEN) m_BullpenUI->RefleshCharaUI();
    if (m_SubMemberListUI->Owner().ActiveInTree()) m_SubMemberListUI->PlaceRows();
}

bool DugoutMainScene::IsCatching() const {
    return m_SubMemberListUI->IsCatching();
}

bool DugoutMainScene::IsThereFieldEmpty() const {
    return m_FieldUI->IsThereEmpty();
}

bool DugoutMainScene::IsThereBullpenEmpty() const {
    return m_BullpenUI->IsThereEmpty();
}

// Changes

Routine DugoutMainScene::DBRequestChangeChara(EventLineup changed, Action Failure) {
    // Taken before the request, while the stored lineup is still the old one to compare with.
    const Order order = changed.GetOrder(), stored = EventLineup::Stored().GetOrder();
    // What a failure does is up to the caller: the batting order goes to the top scene,
    // ChangeOrderUI only closes its list.
    co_await ManagementUtil::DBRequestLineup(order, stored, false)
        .OrElse(Failure)
        .IfLost(&ManagementUtil::OnErrorHandlingToTopScene);
    const CharaListData& players = ManagementData::CharaList_();
    m_team = changed;
    // The copy was made before the request, so its cards are renewed from the list as it stands
    // now.
    m_team.Renew(players.players);
    m_team.Mark(players.players);  // the reply may have left them out
    RefreshRows();
    const int capa = players.changeAfterTotalCapa;
    // A total of 0 means that there is none to show from the reply, so it is added up from the
    // team instead; any other value is shown as it is.
    m_HeaderUI->Setup(capa != 0 ? capa : m_team.CalcTotalCapa());
}

Routine DugoutMainScene::FinishChange() {
    // A team with an empty slot or without a change sends nothing. The routine still ends
    // normally, so the batting order's Decide goes on to the bullpen in this case too.
    if (IsThereEmpty() || !IsOrderChange()) co_return;
    const Order order = m_team.GetOrder(), stored = EventLineup::Stored().GetOrder();
    co_await ManagementUtil::DBRequestLineup(order, stored, true);
    // Replaces the local team by the stored one, so that the rows show what later orders are
    // compared with.
    m_team = EventLineup::Stored();
    RefreshRows();
}

}  // namespace game::Management
