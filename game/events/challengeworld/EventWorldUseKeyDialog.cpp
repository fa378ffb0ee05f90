/*
 * Lets the player mark which keys to spend and shows how many minutes they add up to. Show copies
 * the event info, and Setup starts with each real key marked. The marks live in the KeyObj
 * entries, where taps toggle them. Closing leaves USE_KEY or SELECT_CLOSE in m_nSelectNo, and the
 * marks stay readable through IsKeySelected and GetUseTotalTime.
 */
#include "game/events/challengeworld/EventWorldUseKeyDialog.h"

#include <algorithm>
#include <array>

#include "game/app/Debug.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using EventWorld::KEY;

COMPONENT(EventWorldUseKeyDialog)

namespace {

struct KeyLook {
    const char *button, *name;
};

// The table is indexed by the key's number, so its rows must keep the order of KEY. A number past
// the end is logged and looks like an empty slot.
KeyLook LookOf(KEY key) {
    constexpr std::array looks = {KeyLook{"use_nokey", ""}, KeyLook{"use_blonze", "key_blonzekey"},
                                  KeyLook{"use_silver", "key_silver"},
                                  KeyLook{"use_gold", "key_gold"}};
    const auto number = static_cast<size_t>(key);
    if (number < looks.size()) return looks[number];
    Debug::Log("default key type");
    return looks[0];
}

// Relies on the numeric order of KEY: whatever lies from BRONZE to GOLD counts as a key.
bool IsKey(KEY key) {
    return key >= KEY::BRONZE && key <= KEY::GOLD;
}

}  // namespace

void EventWorldUseKeyDialog::Show(const EventWorld::EventInfo& eventInfo,
                                  CloseCallback closeCallback) {
    m_CachedEventInfo = eventInfo;
    Setup();
    m_cCloseCallback = std::move(closeCallback);
    PlayInAnimation(nullptr);
}

// There may be more slots on the screen than keys held; the extra ones get a default key, so
// callers needn't check the count.
EventWorld::KeyData EventWorldUseKeyDialog::KeyIn(size_t slot) const {
    const auto& keys = m_CachedEventInfo.keyData;
    return slot < keys.size() ? keys[slot] : EventWorld::KeyData();
}

void EventWorldUseKeyDialog::Setup() {
    for (size_t i = 0; i < m_KeyObjList.size(); ++i) {
        KeyObj& shown = m_KeyObjList[i];
        const EventWorld::KeyData key = KeyIn(i);
        const bool isKey = IsKey(key.GetKeyType());
        const KeyLook look = LookOf(key.GetKeyType());
        shown.selected = isKey;
        shown.keyButtonImage->SetSprite(look.button);
        shown.keyButtonImage->SetGreyed(!isKey);
        shown.keyTypeName->SetSprite(look.name);
        shown.timeLabel->SetText(isKey ? fmt::format("+{}分", key.min) : "");
        // Set again on each opening, because a tap may have left "select_off" here last time.
        shown.checkMark->SetSprite("select_on");
        shown.checkMark->Owner().SetActive(isKey);
        shown.selectBorder->Owner().SetActive(isKey);
    }
    ShowTotal();
    ShowEnabled(m_UseKeyButton->Owner(), true);
}

void EventWorldUseKeyDialog::DoOpenCallback() {
    // The base goes first, so that whatever it does to the buttons can't undo the choice below:
    // slots without a key don't take taps.
    UtilUIDialogBase::DoOpenCallback();
    for (size_t i = 0; i < m_KeyObjList.size(); ++i) {
        m_KeyObjList[i].keyButton->SetEnabled(IsKey(KeyIn(i).GetKeyType()));
    }
}

bool EventWorldUseKeyDialog::IsKeySelected(int slot) const {
    // A negative slot turns into a huge number here and fails the range check, so it counts as not
    // selected.
    const auto number = static_cast<size_t>(slot);
    return number < m_KeyObjList.size() && m_KeyObjList[number].selected;
}

int EventWorldUseKeyDialog::GetUseTotalTime() const {
    int minutes = 0;
    for (size_t i = 0; i < m_KeyObjList.size(); ++i) {
        // With keys of 30, 60 and 120 minutes and the last one unmarked, the total is 90.
        if (m_KeyObjList[i].selected) minutes += KeyIn(i).min;
    }
    return minutes;
}

void EventWorldUseKeyDialog::ShowTotal() {
    m_TotalTimeLabel->SetText(fmt::format("ロック解除タイム [ff0000]{}分[-]", GetUseTotalTime()));
}

void EventWorldUseKeyDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // Throws if the number has no slot, instead of touching memory outside the list.
    KeyObj& pressed = m_KeyObjList.at(static_cast<size_t>(nNum));
    pressed.selected = !pressed.selected;
    pressed.checkMark->SetSprite(pressed.selected ? "select_on" : "select_off");
    pressed.selectBorder->Owner().SetActive(pressed.selected);
    ShowTotal();
    const bool isAny = std::ranges::any_of(m_KeyObjList, &KeyObj::selected);
    SetUsable(*m_UseKeyButton, isAny);
}

void EventWorldUseKeyDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "UseKeyButton") return;
    // With nothing marked, the tap gets the refusing sound and the dialog stays open.
    if (std::ranges::none_of(m_KeyObjList, &KeyObj::selected)) return GuiSoundHelper::PlayNoSound();
    GuiSoundHelper::PlayOKSound();
    // Set before Close, so the result is in place when the closing animation starts.
    m_nSelectNo = USE_KEY;
    Close();
}

void EventWorldUseKeyDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = SELECT_CLOSE;
    Close();
}

}  // namespace game
