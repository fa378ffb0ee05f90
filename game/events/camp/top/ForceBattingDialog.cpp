/*
 * Shows a dialog whose only button opens the quiz scene. It has no opening clip: it is there at
 * once, and only the leaving takes time.
 */
#include "game/events/camp/top/ForceBattingDialog.h"

#include "game/app/SceneType.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::ForceBattingDialog)

void ForceBattingDialog::Show() {
    SetCloseCallback(nullptr);
    PlayInAnimation(nullptr);
    // A former closing leaves the alpha at 0, and the pulse may still be running; both start
    // afresh.
    Tween::Stop(m_Button);
    m_Button->Owner().SetLocalScale(Vec3(1));
    m_Button->SetAlpha(1);
    Tween::PunchScale(m_Button, Vec3(0.1f), {.seconds = 3, .loop = Loop::Repeat});
}

void ForceBattingDialog::PlayInAnimation(Action callback) {
    Owner().SetLocalPosition(Vec3(0));
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    DoOpenCallback();
    if (m_bAutoScreenFade) SetBackScreen(true);
    if (callback) callback();
}

void ForceBattingDialog::PlayOutAnimation(Action callback) {
    SetButtonEnable(false);
    SetBackScreen(false);
    // The dialog counts as closed, and the callback runs, only when the button has faded along
    // with the back screen.
    Tween::Property(
        m_Button, "SpriteView.colour.a", 0,
        {.seconds = BackScreenSeconds, .onComplete = [this, callback = std::move(callback)] {
             OutAnimationEnd();
             if (callback) callback();
         }});
}

void ForceBattingDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
    OpenScene(SceneType::QUIZ_BATTING);
}

}  // namespace game::QuizBatting
