/*
 * Opens a dialog with one animation, closes it with another and hands the answer to a waiting
 * routine. Open ties a fresh Choice to the close callback, Decide stores the number and starts the
 * way out, and m_isLeaving blocks further answers until the dialog is opened again or disabled.
 */
#include "game/events/camp/CampDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game::QuizBatting {

void CampDialog::OnDisable() {
    UtilUIDialogBase::OnDisable();
    m_isLeaving = false;
}

void CampDialog::PlayInAnimation(Action callback) {
    m_isLeaving = false;
    Owner().SetLocalPosition(Vec3(0));
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    PlayAnimationByEndName("In", [this, callback = std::move(callback)] {
        DoOpenCallback();
        if (callback) callback();
    });
    if (m_bAutoScreenFade) SetBackScreen(true);
}

void CampDialog::PlayOutAnimation(Action callback) {
    // The exchange tests and sets the flag in one step, but an inactive dialog returns before it
    // and leaves the flag alone.
    if (!bAcicve() || std::exchange(m_isLeaving, true)) return;
    SetButtonEnable(false);
    PlayAnimationByEndName("Out", [this, callback = std::move(callback)] {
        OutAnimationEnd();
        SetBackScreen(false);
        if (callback) callback();
    });
}

CampDialog::Choice CampDialog::Open() {
    const Choice choice;
    m_nSelectNo = NONE;
    SetCloseCallback(choice);
    PlayInAnimation(nullptr);
    return choice;
}

void CampDialog::Decide(int number) {
    // PlayOutAnimation would refuse a second call, but only after m_nSelectNo had been
    // overwritten.
    if (m_isLeaving) return;
    m_nSelectNo = number;
    PlayOutAnimation(nullptr);
}

void CampDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Decide(NONE);
}

void CampQuestion::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "YesButton") Decide(YES);
}

}  // namespace game::QuizBatting
