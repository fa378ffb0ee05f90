/*
 * Turns taps and holds on two arrows into a count, kept between zero and the smaller of owned and
 * needed whenever it changes. OnFrame polls the arrows, ChangeNum applies the step and UpdateLabel
 * reports the new count; the answer to that can stop further increases. Show reports the starting
 * count in the same way, so the answer is known before the first press. The finish area closes the
 * dialog and calls the finish callback.
 */
#include "game/dugout/development/ItemCountChooser.h"

#include "engine/core/Time.h"
#include "game/app/FrameSteps.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(GuidebookAddDialog)
COMPONENT(SubAbiMagazineAddDialog)

namespace {

bool IsHeld(const Button& button) {
    return button.State() == ButtonState::Pressed;
}

}  // namespace

void ItemCountChooser::OnWake() {
    m_FinishArea->onClick.Add(this, &ItemCountChooser::OnClickFinishArea);
}

void ItemCountChooser::Initialize(ChangeCallback changeCallback, FinishCallback closeCallback) {
    m_OnChangeCallback = std::move(changeCallback);
    m_OnFinishCallback = std::move(closeCallback);
}

void ItemCountChooser::Show(const Item& item) {
    m_item = item;
    m_nAddGuideBook = 0;
    Owner().SetActive(true);
    UpdateLabel();
}

void ItemCountChooser::Reset() {
    Owner().SetActive(false);
}

void ItemCountChooser::OnClickFinishArea() {
    Owner().SetActive(false);
    if (m_OnFinishCallback) m_OnFinishCallback(m_item.id);
}

void ItemCountChooser::OnFrame() {
    CheckGuidebookNum();
}

void ItemCountChooser::CheckGuidebookNum() {
    constexpr double HOLD_SECONDS = 1;
    // When both arrows are held, up wins; the direction then stays fixed until neither is held.
    const bool isUp = IsHeld(*m_UpButton), isHeld = isUp || IsHeld(*m_Downbutton);
    if (m_nAddGuideBook == 0) {
        if (!isHeld) return;
        m_nAddGuideBook = isUp ? ADD_CLICK : -ADD_CLICK;
        m_pressedAt = Time::Now();
        m_nCheckPress = 0;
        bPress = false;
    } else if (!isHeld) {
        // A tap counts on release, so a press that has run adds no extra step at its end.
        if (!bPress) ChangeNum();  // a tap
        m_nAddGuideBook = 0;
    } else if (bPress) {
        for (int step = FrameSteps(); step > 0; --step) {
            Hurry();
            ChangeNum();
        }
    } else {
        bPress = Time::Now() - m_pressedAt >= HOLD_SECONDS;
    }
}

/// Each step lasts for so many thirtieths of a second, then comes one of ten times as many.
void ItemCountChooser::Hurry() {
    const int sign = m_nAddGuideBook < 0 ? -1 : 1;
    const int size = sign * m_nAddGuideBook;
    // m_nCheckPress stands still in the call that enlarges the step. Ten calls with step 1 bring
    // it to 10, the eleventh switches to 10, and 100 follows once it has reached 20.
    const int next = size <= 9 && m_nCheckPress >= 10      ? 10
                     : size <= 99 && m_nCheckPress == 20   ? 100
                     : size <= 999 && m_nCheckPress == 40  ? 1000
                     : size <= 9999 && m_nCheckPress == 70 ? 10000
                                                           : 0;
    if (next == 0) {
        ++m_nCheckPress;
    } else {
        m_nAddGuideBook = sign * next;
    }
}

void ItemCountChooser::ChangeNum() {
    auto& [id, count, owned, needed] = m_item;
    if (m_nAddGuideBook < 0 && count == 0) return GuiSoundHelper::PlayNoSound();
    if (m_nAddGuideBook > 0 && (count == owned || m_bFull)) return;
    // With 8 chosen, a step of 10, 30 owned and 12 needed, this gives 12. count refers into
    // m_item, so UpdateLabel sees the new value.
    count = std::max(0, std::min({needed, count + m_nAddGuideBook, owned}));
    UpdateLabel();
}

void ItemCountChooser::UpdateLabel() {
    m_countLabel->SetText(fmt::format("{}/{}", m_item.count, m_item.owned));
    m_bFull = m_OnChangeCallback && m_OnChangeCallback(m_item.id, m_item.count);
}

}  // namespace game
