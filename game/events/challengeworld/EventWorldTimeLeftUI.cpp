/*
 * Counts down the open time of the challenge world and offers to pause it. Show stores the
 * callbacks and starts UpdateTime, which rewrites the label every second and runs the end callback
 * once the world is closed. A press on pause asks first, and only a yes runs the pause callback.
 */
#include "game/events/challengeworld/EventWorldTimeLeftUI.h"

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

COMPONENT(EventWorldTimeLeftUI)

void EventWorldTimeLeftUI::Show(const std::optional<EventWorld::EventInfo>& eventInfo,
                                Action endCallback, Action pauseCallback, bool showPauseButton) {
    if (eventInfo) m_CachedEventInfo = eventInfo;
    m_endEventOpenCallback = std::move(endCallback);
    m_pauseEventCallback = std::move(pauseCallback);
    Owner().SetActive(true);
    m_PauseButton->SetActive(showPauseButton);
    // A running countdown is not doubled. It reads the cached info and the callback from the
    // members, so it picks up what this call has just stored.
    if (!m_countdown.Running()) m_countdown = StartRoutine(UpdateTime());
}

void EventWorldTimeLeftUI::Hide() {
    Owner().SetActive(false);  // ends the countdown, too
}

Routine EventWorldTimeLeftUI::UpdateTime() {
    // With no info from this or an earlier Show there is nothing to count, and the end callback
    // does not run.
    if (!m_CachedEventInfo) co_return;
    while (true) {
        // Written before the check, so the label also gets its text for the closed world.
        m_TimeLeftLabel->SetText(m_CachedEventInfo->GetOpenTime());
        if (!m_CachedEventInfo->IsOpen()) break;
        co_await Seconds(1);
    }
    if (m_endEventOpenCallback) m_endEventOpenCallback();
}

void EventWorldTimeLeftUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "PauseButton") return;
    GuiSoundHelper::PlayOKSound();
    // The callback is looked up when the answer comes, not when the question opens.
    const auto onChoice = [this](int choice) {
        if (choice == UtilUIDialogBase::YES && m_pauseEventCallback) m_pauseEventCallback();
    };
    Dialog<YesNoDialog2016>()->Show(
        "一時中断",
        "一時停止を使用するとワンタイムランキングへ反映されませんがよろしいでしょうか？",
        Bind(this, onChoice), true);
}

}  // namespace game
