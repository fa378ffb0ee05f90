/*
 * Lists the sub members who can take one slot and puts the chosen one there. Show keeps the slot
 * and the callback, and Open lets the animation end before the list appears. A tap leads to
 * Choose, which sends a changed copy of the team through the scene. Choosing and going back both
 * end in Hide, and its routine Leave runs the callback.
 */
#include "game/events/owner/dugout/ChangeOrderUI.h"

#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/dugout/DugoutMainScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game::Management {

COMPONENT(Management::ChangeOrderUI)

void ChangeOrderUI::Show(DUGOUT_LINEUP targetLineup, DUGOUT_POSLINEUP targetPos,
                         Action closeCallback) {
    m_TargetLineup = targetLineup;
    m_TargetPos = targetPos;
    m_Callback = std::move(closeCallback);
    Owner().SetActive(true);
    m_TitleLabel->SetText("オーダー変更");
    // Candidates filters by m_TargetPos, so the slot has to be set before this.
    m_List->Setup(Candidates(), false);
    StartRoutine(Open());
}

Routine ChangeOrderUI::Open() {
    co_await PlayAnimationByEndName("in");
    co_await m_List->ShowList();
}

CharaList ChangeOrderUI::Candidates() const {
    CharaList players = ManagementData::CharaList_().GetSubMemberData();
    std::erase_if(players, [this](const Chara& card) { return !card->IsEnableSet(m_TargetPos); });
    ManagementUtil::SortByPosition(players);
    return players;
}

void ChangeOrderUI::OnClickSelect(const Ref<Node>& obj, int) {
    // The tapped node may lie inside a row, so the row is looked for above it; a tap without one
    // does nothing.
    const auto row = obj->GetAbove<CharaListItem>();
    if (!row) return;
    GuiSoundHelper::PlayOKSound();
    StartRoutine(Choose(row->GetCharaData()));
}

Routine ChangeOrderUI::Choose(Chara card) {
    EventLineup changed = m_MainScene->Team();
    changed.Put(card, m_TargetLineup, m_TargetPos);
    // Serves as the failure handler too, so the list also closes when the request fails.
    const auto leave = Bind(this, &ChangeOrderUI::Hide);
    co_await m_MainScene->DBRequestChangeChara(changed, leave);
    leave();
}

void ChangeOrderUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Hide();
}

void ChangeOrderUI::Hide() {
    StartRoutine(Leave());
}

Routine ChangeOrderUI::Leave() {
    // Keeps a second tap from starting another choice or another Leave during the animation.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await PlayAnimationByEndName("out");
    touches.LetGo();
    // The member is emptied before the call, so one Show gives at most one callback, even if Leave
    // runs twice.
    if (const Action back = std::exchange(m_Callback, nullptr)) back();
    Owner().SetActive(false);
}

}  // namespace game::Management
