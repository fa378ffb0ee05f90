/*
 * Opens and closes a dialog with its "in" and "out" clips. Open ties the close callback to the
 * answer it returns, and Close stores the choice before the closing clip starts.
 */
#include "game/events/owner/players/ClipDialog.h"

namespace game::Management {

Answer<int> ClipDialog::Open() {
    const Answer<int> choice;
    SetCloseCallback(choice);
    PlayInAnimation(nullptr);
    return choice;
}

void ClipDialog::Close(int choice) {
    m_nSelectNo = choice;
    PlayOutAnimation(nullptr);
}

void ClipDialog::PlayInAnimation(Action callback) {
    Owner().SetLocalPosition({0, 0, 0});
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    if (m_bAutoScreenFade) SetBackScreen(true);
    PlayAnimationByEndName("in", [this, callback = std::move(callback)] {
        DoOpenCallback();
        if (callback) callback();
    });
}

void ClipDialog::PlayOutAnimation(Action callback) {
    // Off before the clip starts, so that a second tap can't close the dialog again.
    SetButtonEnable(false);
    PlayAnimationByEndName("out", [this, callback = std::move(callback)] {
        OutAnimationEnd();
        SetBackScreen(false);
        // Comes last, when the dialog has ended and the back screen is off.
        if (callback) callback();
    });
}

}  // namespace game::Management
