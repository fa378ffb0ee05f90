/*
 * Shows a newly won key and settles which slot it goes to. Show looks for an empty slot: if there
 * is one, the key flies there after a short wait; otherwise the player marks a slot, and OK sends
 * the request before the key flies. m_nSelectNo carries the slot through both paths, naming the
 * animation, the slot to redraw and the value for the callback. Closing runs through
 * DoCloseCallback, which puts a tutorial call between the dialog and the caller's callback.
 */
#include "game/ui/dialogs/EventWorldGetKeyDialog.h"

#include <algorithm>

#include "game/net/DBRequestEventWorld_GetKey.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(EventWorldGetKeyDialog)

namespace {

// Indexed by the kind of key; kind 0 stands for an empty slot and has no name.
constexpr std::array KeyNames = {"", "BRONZE", "SILVER", "GOLD"};

/// The sprite of a kind of key; none for a kind that nobody knows.
std::string Of(const std::vector<std::string>& names, int kind) {
    // A negative kind turns into a huge index here, so the single comparison below catches both
    // ends.
    const auto index = static_cast<size_t>(kind);
    return index < names.size() ? names[index] : std::string();
}

}  // namespace

void EventWorldGetKeyDialog::Show(const EventWorld::GetKeyData& award,
                                  CloseCallback closeCallback) {
    m_Data = award;
    // Gives one entry for each sprite in m_Key, so the slot indices below fit that list however
    // many slots the award names.
    m_Data.keyData.resize(m_Key.size());
    const int kind = award.getKey.type;
    m_GetKey->SetSprite(Of(m_GetKeyName, kind));
    m_GetKey->SizeToSprite();
    m_GetKey->SetAlpha(1);

    const auto& slots = m_Data.keyData;
    const auto free = std::ranges::find(slots, 0, &EventWorld::KeyData::type);
    m_SelectSlot = free == slots.end();
    // With slot kinds 2, 0, 0 the key goes to index 1; with no kind 0 among them, nothing is
    // chosen yet.
    m_nSelectNo = m_SelectSlot ? SELECT_NONE : static_cast<int>(free - slots.begin());
    ShowEnabled(m_OkButtonSprite->Owner(), false);
    // Needs m_SelectSlot to be set already, because ShowSlot shows the check marks only when the
    // player has to choose.
    for (size_t i = 0; i < slots.size(); ++i) ShowSlot(i, slots[i]);
    const bool isKnown = kind >= 0 && kind < static_cast<int>(KeyNames.size());
    m_Title->SetText(fmt::format("{} KEYを手に入れました", isKnown ? KeyNames[kind] : ""));

    m_SelectButtonParent->SetActive(m_SelectSlot);
    m_GetButtonParent->SetActive(!m_SelectSlot);
    // Cleared first, so that a flight set up by an earlier Show can't start when the player has to
    // choose.
    m_cOpenCallback = nullptr;
    if (!m_SelectSlot) m_cOpenCallback = [this] { StartRoutine(DoShowGetKeyAnimationWait()); };
    PlayInAnimation(nullptr);
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::WEB_SE_28);
    m_cCloseCallback = std::move(closeCallback);
}

void EventWorldGetKeyDialog::ShowSlot(size_t slot, const EventWorld::KeyData& key) {
    const bool isFull = key.type != 0;
    const Colour colour = isFull ? Colour::White : Colour::Grey;
    m_Key[slot]->SetSprite(Of(m_HaveKeyName, key.type));
    m_Key[slot]->SetColour(colour);
    m_KeyTitle[slot]->SetSprite(Of(m_KeyTitleName, key.type));
    m_KeyTitle[slot]->SetColour(colour);
    m_Check[slot]->SetSprite(Of(m_CheckName, 0));
    m_Check[slot]->Owner().SetActive(isFull && m_SelectSlot);
    m_SelectBorder[slot]->Owner().SetActive(false);
    m_Get[slot]->Owner().SetActive(false);
    m_Time[slot]->SetText(isFull ? fmt::format("{}分", key.min) : "");
}

// The key flies

Routine EventWorldGetKeyDialog::DoShowGetKeyAnimationWait() {
    co_await Seconds(m_WaitTime);
    // Blocks clicks during the flight; the callback at the end of the animation allows them again.
    SetButtonEnable(false);
    ShowGetKeyAnimation([this] { SetButtonEnable(true); });
}

void EventWorldGetKeyDialog::ShowGetKeyAnimation(Action then) {
    PlayAnimationByEndName(fmt::format("Get{}", m_nSelectNo), std::move(then));
}

void EventWorldGetKeyDialog::GetKeyAnimTiming() {
    if (m_nSelectNo < 0 || m_nSelectNo >= static_cast<int>(m_Key.size())) return;
    const auto slot = static_cast<size_t>(m_nSelectNo);
    // Redraws the whole slot with the new key, so the two changes below must follow it: ShowSlot
    // sets the check sprite and hides m_Get.
    ShowSlot(slot, m_Data.getKey);
    m_Check[slot]->SetSprite("");
    m_Get[slot]->Owner().SetActive(true);
}

// The player chooses

void EventWorldGetKeyDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    if (!m_SelectSlot || nNum < 0 || nNum >= static_cast<int>(m_Key.size())) return;
    if (m_Key[nNum]->Sprite() == Of(m_HaveKeyName, 0)) return;
    // A second click on the marked slot takes the mark away, which also shows OK as disabled
    // again.
    if (nNum == m_nSelectNo) {
        GuiSoundHelper::PlayNoSound();
        ShowSelection(SELECT_NONE);
    } else {
        GuiSoundHelper::PlayOKSound();
        ShowSelection(nNum);
    }
}

void EventWorldGetKeyDialog::ShowSelection(int slot) {
    m_nSelectNo = slot;
    ShowEnabled(m_OkButtonSprite->Owner(), slot != SELECT_NONE);
    for (int i = 0; i < static_cast<int>(m_Key.size()); ++i) {
        m_Check[i]->SetSprite(Of(m_CheckName, i == slot ? 1 : 0));
        m_SelectBorder[i]->Owner().SetActive(i == slot);
    }
}

void EventWorldGetKeyDialog::OnClickOK(const Ref<Node>&) {
    if (m_nSelectNo == SELECT_NONE) return GuiSoundHelper::PlayNoSound();
    GuiSoundHelper::PlayOKSound();
    StartRoutine(DBRequest());
}

Routine EventWorldGetKeyDialog::DBRequest() {
    SetButtonEnable(false);
    // A yes to the retry question runs DBRequest from the start, with the slot still in
    // m_nSelectNo.
    const auto offerAnotherTry = [this] { StartRoutine(DBRequestCallbackError()); };
    co_await Ask<DBRequestEventWorld_GetKey>(m_nSelectNo).WithSign().OrElse(offerAnotherTry);
    // Here the dialog closes itself when the flight ends, unlike the flight into an empty slot,
    // which gives the buttons back.
    ShowGetKeyAnimation([this] { PlayOutAnimation(nullptr); });
}

Routine EventWorldGetKeyDialog::DBRequestCallbackError() {
    if (co_await AskYesNo("鍵取得", "もう一度通信しますか？")) {
        co_await DBRequest();
    } else {
        PlayOutAnimation(nullptr);
    }
}

void EventWorldGetKeyDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    StopRoutines();  // the key may still fly
    PlayOutAnimation(nullptr);
}

void EventWorldGetKeyDialog::DoCloseCallback() {
    // Taken out before the base runs, so the base finds no callback to call and the caller hears
    // only through the lambda below.
    const CloseCallback callback = std::exchange(m_cCloseCallback, nullptr);
    UtilUIDialogBase::DoCloseCallback();
    // Callback and slot are captured by value, so the lambda uses nothing of the dialog, whenever
    // it runs.
    UtilTutorial::ShowTutorial(TutorialIds::EVENTWORLD_GETKEY, [callback, slot = m_nSelectNo] {
        if (callback) callback(slot);
    });
}

}  // namespace game
