/*
 * Takes a dialog from the slide in to the report of its answer. Buttons work once it is in place;
 * PlayOutAnimation slides it out, and a frame later it is hidden and the close callback gets the
 * number. In between, m_closing keeps the callback and number of the question that was answered,
 * so a new showing can't mix them up. Blocked touches and the dimmed screen are holds, let go when
 * their optional is emptied. UtilDialog shows a queue of dialogs, each one's callback starting the
 * next.
 */
#include "game/ui/UtilUIDialogBase.h"

#include <stdexcept>

#include "engine/physics/RigidBody.h"
#include "game/app/Debug.h"
#include "game/ui/GUIOverlayManager.h"
#include "toolkit/Widget.h"

namespace game {

namespace {

constexpr float SlideSeconds = 0.5f;
// The name lets Tween::Stop pick out the slide.
constexpr const char* SlideName = "DialogSlide";

}  // namespace

void UtilUIDialogBase::OnWake() {
    SetUIButton(Owner());
    if (const auto& overlay = GUIOverlayManager::I()) overlay->AddDialog(*this);
    if (const auto body = Get<RigidBody>()) World::Destroy(body);
    // Stays hidden until PlayInAnimation.
    Owner().SetActive(false);
}

void UtilUIDialogBase::OnEnable() {
    const auto& overlay = GUIOverlayManager::I();
    const Ref<Node> parent = Owner().Parent();
    // Moves the parent, since the dialog's own local position belongs to the slide.
    if (overlay && parent) parent->SetPosition(overlay->Owner().Position());
}

// Hiding by any way ends here, so no slide, unreported answer, touch block or dimming outlasts the
// dialog.
void UtilUIDialogBase::OnDisable() {
    Tween::Stop(*this, SlideName);
    m_closing.reset();
    SetActiveBlockTouch(false);
    SetBackScreen(false);
}

void UtilUIDialogBase::OnDestroy() {
    if (const auto& overlay = GUIOverlayManager::I()) overlay->RemoveDialog(*this);
}

void UtilUIDialogBase::PlayInAnimation(Action callback) {
    // By now the caller may have set a new close callback; the old one is still in m_closing.
    if (m_closing) ReportOldAnswer();
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    // Off until DoOpenCallback, so nobody can answer while it slides in.
    SetButtonEnable(false);
    Owner().SetLocalPosition({RightEdge, 0, 0});
    Slide(0, [this, callback = std::move(callback)] {
        DoOpenCallback();
        if (callback) callback();
    });
    if (m_bAutoScreenFade) SetBackScreen(true);
}

void UtilUIDialogBase::PlayOutAnimation(Action callback) {
    // The first closing goes on; the callback of a second call is dropped.
    if (m_closing) return;
    // Keeps callback and number as they are now: if 2 was chosen and a late press sets 5, 2 is
    // reported.
    if (bAcicve()) m_closing = {m_cCloseCallback, m_nSelectNo};
    SetButtonEnable(false);
    Slide(RightEdge, [this, callback = std::move(callback)] {
        OutAnimationEnd();
        if (callback) callback();
    });
    SetBackScreen(false);
}

void UtilUIDialogBase::Slide(float x, Action onComplete) {
    // Two slides at once would pull at the same position.
    Tween::Stop(*this, SlideName);
    // Real time, so a game time that stands still doesn't hold up the dialog.
    Tween::Move(*this, {.x = x},
                {.seconds = SlideSeconds,
                 .local = true,
                 .realTime = true,
                 .name = SlideName,
                 .onComplete = std::move(onComplete)});
}

/// Shown again while it still slid out: the earlier question was answered, and its asker hears it.
void UtilUIDialogBase::ReportOldAnswer() {
    const Report report = *std::exchange(m_closing, std::nullopt);
    // CloseAfterFrame may be waiting already, and would hide the dialog that is just being shown
    // again.
    StopRoutines("Close");
    if (!report.callback) return;
    // Goes through the overlay with a copy of the report, so it needs nothing from this dialog,
    // which has moved on to its next question.
    GUIOverlayManager::I()->DelayMethod(1, [report] { report.callback(report.number); });
}

void UtilUIDialogBase::DoOpenCallback() {
    // Enabled before the callback, which may thus disable them again.
    SetButtonEnable(true);
    if (m_cOpenCallback) m_cOpenCallback();
}

void UtilUIDialogBase::OutAnimationEnd() {
    if (!bAcicve()) return;  // closed while it was hidden: nobody was asked
    // Still empty if the dialog was not active when the slide out began.
    if (!m_closing) m_closing = {m_cCloseCallback, m_nSelectNo};
    StartRoutine(CloseAfterFrame(), "Close");
}

Routine UtilUIDialogBase::CloseAfterFrame() {
    co_await NextFrame();
    DoCloseCallback();
}

// Takes the report out before SetActive(false), because OnDisable clears m_closing.
void UtilUIDialogBase::DoCloseCallback() {
    // A button pressed while it slid out may have changed the number; the first answer counts.
    if (const auto report = std::exchange(m_closing, std::nullopt)) m_nSelectNo = report->number;
    SetActiveBlockTouch(false);
    Owner().SetActive(false);
    // A copy: the callback may show this dialog again, with another one.
    if (const CloseCallback callback = m_cCloseCallback) callback(m_nSelectNo);
}

void UtilUIDialogBase::SetActiveBlockTouch(bool active) {
    const auto& overlay = GUIOverlayManager::I();
    // Blocking needs the overlay; letting go works without it. When active, the new hold is taken
    // before the old one goes, so touches don't come free in between.
    m_touches = active ? std::optional(overlay->HoldTouchesFor(this)) : std::nullopt;
    if (overlay) overlay->PlaceBelowDialogs();
}

void UtilUIDialogBase::SetBackScreen(bool active, float seconds) {
    const auto& overlay = GUIOverlayManager::I();
    m_dimming = active ? std::optional(overlay->HoldBackScreen(seconds)) : std::nullopt;
    if (overlay) overlay->PlaceBelowDialogs();
}

void UtilUIDialogBase::HideByForce() {
    // OnDisable drops an answer on its way, and the next line the callback, so the asker hears
    // nothing.
    Owner().SetActive(false);
    m_cCloseCallback = nullptr;
}

void UtilUIDialogBase::FuncForShowInSeaquece(const DisplayData&, CloseCallback) {
    // ShowDialogInSequence catches this and goes on with the next dialog.
    throw std::logic_error("this dialog can't be shown in a sequence");
}

void UtilUIDialogBase::ResizeDialogAndAdjust(Node& basePosition, Widget& frame, int height) {
    Vec3 position = basePosition.LocalPosition();
    // Whole-number division: heights 600 and 601 both give 300.
    position.y = static_cast<float>(height / 2);
    basePosition.SetLocalPosition(position);
    frame.SetHeight(height);
}

void UtilDialog::ShowDialogInSequence(std::deque<DialogDisplayData> displayDatas,
                                      std::function<void()> callback) {
    // Of A, B and C, A is shown and its callback keeps a copy of B and C; when A closes, the same
    // function runs with those two. Classes without a registered dialog are passed over.
    while (!displayDatas.empty()) {
        const DialogDisplayData next = std::move(displayDatas.front());
        displayDatas.pop_front();
        const auto dialog = GUIOverlayManager::I()->GetDialog(next.DialogType);
        if (!dialog) continue;
        try {
            dialog->FuncForShowInSeaquece(next.Data, [displayDatas, callback](int) {
                ShowDialogInSequence(displayDatas, callback);
            });
            // Leaves the loop while a dialog is up, as its callback carries on with the rest.
            return;
        } catch (...) {
            ReportException(dialog.Get(), "FuncForShowInSeaquece");
        }
    }
    // Reached once nothing is left to show, so at once for an empty queue.
    if (callback) callback();
}

}  // namespace game
