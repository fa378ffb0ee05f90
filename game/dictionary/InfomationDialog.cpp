/*
 * Shows a text that slides in from the left, stays for a moment and leaves to the right. Each
 * showing starts a routine that closes it, and a click can close it sooner; both ways set NONE and
 * go through PlayOutAnimation. A single dialog serves all callers, so a new text may replace one
 * that is still up.
 */
#include "game/dictionary/InfomationDialog.h"

#include "game/app/Hold.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/ui/Screens.h"
#include "toolkit/TweenAlpha.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::InfomationDialog)

namespace {

constexpr float OutsideX = 1000;
constexpr float InSeconds = 0.3f, OutSeconds = 0.15f;

}  // namespace

void InfomationDialog::Show(const std::string& text, CloseCallback closeCallback) {
    // Kept before it is overwritten: the caller whose notice is replaced must still get an answer.
    // It is called last, when the new notice is fully set up, as it may show another one itself.
    const CloseCallback former = bAcicve() ? m_cCloseCallback : nullptr;
    Setup(text);
    m_cCloseCallback = std::move(closeCallback);
    PlayInAnimation(nullptr);
    if (former) former(NONE);
}

void InfomationDialog::Setup(const std::string& text) {
    m_Text->SetText(text);
}

void InfomationDialog::ShowRefusal(const std::string&, const std::string& text,
                                   CloseCallback closeCallback, bool) {
    // Whoever waits for the end also hears of it when the notice is dropped with its scene.
    const Hold read([closeCallback] { closeCallback(NONE); });
    // The number that the notice closes with is dropped, as closeCallback gets NONE anyway.
    Dialog<InfomationDialog>()->Show(text, [read](int) { read.LetGo(); });
}

void InfomationDialog::PlayInAnimation(Action AnimationEndCallback) {
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    // Ends the countdown of a former notice. Without this, a text shown 0.8 s after another would
    // leave after 0.2 s.
    StopRoutines();
    // The second counts from the start of the slide, so the notice stands still for about 0.7 s.
    StartRoutine(CloseAfterSecond());
    Owner().SetLocalPosition({-OutsideX, 0, 0});
    Slide(0, InSeconds, [this, then = std::move(AnimationEndCallback)] {
        DoOpenCallback();
        if (then) then();
    });
    // Fade is given only its target, so the start must be set here.
    m_Background->SetAlpha(0);
    m_Text->SetAlpha(0);
    Fade(1);
}

void InfomationDialog::PlayOutAnimation(Action AnimationEndCallback) {
    SetButtonEnable(false);
    Slide(OutsideX, OutSeconds, [this, then = std::move(AnimationEndCallback)] {
        OutAnimationEnd();
        if (then) then();
    });
    Fade(0);
}

void InfomationDialog::Slide(float x, float seconds, Action onComplete) {
    constexpr const char* SlideName = "NoticeSlide";
    // A close during the slide in must take over from it, or two tweens would move the dialog at
    // once.
    Tween::Stop(*this, SlideName);
    Tween::Move(*this, {.x = x},
                {.seconds = seconds,
                 .easing = Easing::QuadOut,
                 .local = true,
                 .realTime = true,
                 .name = SlideName,
                 .onComplete = std::move(onComplete)});
}

void InfomationDialog::Fade(float alpha) {
    TweenAlpha::Start(m_Background->Owner(), InSeconds, alpha, Easing::QuadOut);
    TweenAlpha::Start(m_Text->Owner(), InSeconds, alpha, Easing::QuadOut);
}

Routine InfomationDialog::CloseAfterSecond() {
    co_await Seconds(1);
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

void InfomationDialog::OnClickClose(const Ref<Node>&) {
    PlayersDictionaryUtil::PlayNGSound();
    m_nSelectNo = NONE;
    // Stops the countdown, which would otherwise start the way out a second time.
    StopRoutines();
    PlayOutAnimation(nullptr);
}

}  // namespace game::PlayersDictionary
