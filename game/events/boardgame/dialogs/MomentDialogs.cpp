/*
 * Pops up a picture that grows from nothing, stays for a moment and shrinks away. Pop sets the
 * picture and opens the dialog with a callback that starts CloseLater, which closes it with NONE
 * after a second, unless a touch comes first. The derived dialogs only choose the picture, the
 * sound and whether it turns while it grows.
 */
#include "game/events/boardgame/dialogs/MomentDialogs.h"

#include "engine/data/Random.h"
#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(SugorokuGame::AreaStartDialog)
COMPONENT(SugorokuGame::GoalDialog)
COMPONENT(SugorokuGame::BossAppearDialog)

}  // namespace game

namespace game::SugorokuGame {

Answer<int> MomentDialog::Pop(const std::string& picture) {
    ShowTexture(m_Tex, picture);
    // A CloseLater still waiting from an earlier showing would close this one too soon.
    StopRoutines();
    return Open([this] { StartRoutine(CloseLater()); });
}

void MomentDialog::PlayInAnimation(Action callback) {
    constexpr float threeTurns = 3 * 360;
    Node& picture = m_Tex->Owner();
    // A tween left over from the last showing would go on changing the scale and rotation that are
    // reset here.
    Tween::Stop(picture);
    picture.SetLocalScale(Vec3(0));
    picture.SetLocalRotation(Quat(1, 0, 0, 0));
    Owner().SetLocalPosition(Vec3(0));
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    PlaySound();
    if (IsTurning()) {
        // Turns while the picture grows. Three whole turns, 1080 degrees, leave it upright, and
        // only the end of the scaling reports that the dialog is open.
        Tween::Rotate(picture, {.z = threeTurns}, {.easing = Easing::Linear, .local = true});
    }
    const auto onOpen = [this, callback = std::move(callback)] {
        DoOpenCallback();
        if (callback) callback();
    };
    Tween::Scale(picture, Vec3(1), {.easing = Easing::Linear, .onComplete = Bind(this, onOpen)});
}

Routine MomentDialog::CloseLater() {
    co_await Seconds(1);
    CloseWith(NONE);
}

void MomentDialog::OnClickClose(const Ref<Node>& obj) {
    // Without this, CloseLater would close the dialog a second time after the touch.
    StopRoutines();
    SugorokuDialog::OnClickClose(obj);
}

void MomentDialog::PlayOutAnimation(Action callback) {
    SetButtonEnable(false);
    const auto onGone = [this, callback = std::move(callback)] {
        OutAnimationEnd();
        if (callback) callback();
    };
    Tween::Scale(m_Tex, Vec3(0),
                 {.seconds = 0.3f, .easing = Easing::Linear, .onComplete = Bind(this, onGone)});
}

Answer<int> AreaStartDialog::Show(int stageId) {
    return Pop(fmt::format("map_play_{}", stageId));
}

void AreaStartDialog::PlaySound() const {
    const bool isSecretary = Random::Range(0, 2) == 0;
    SoundCalls::PlaySE(isSecretary ? "secretary_voice_029" : "reporter_voice_003", 1);
}

void BossAppearDialog::PlaySound() const {
    SoundCalls::PlaySE("55", 1);
}

}  // namespace game::SugorokuGame
