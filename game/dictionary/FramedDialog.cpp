/*
 * Plays a dialog's opening and closing through FrameMotion, with the buttons switched off as
 * either motion starts. The base class's own step at the end of a motion runs before the caller's
 * callback, which may be empty.
 */
#include "game/dictionary/FramedDialog.h"

#include "game/dictionary/FrameMotion.h"

namespace game::PlayersDictionary {

void FramedDialog::PlayInAnimation(Action AnimationEndCallback) {
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    Owner().SetLocalPosition({0, 0, 0});
    FrameMotion::Open(*m_Anchor, *m_ContentsPanel, [this, then = std::move(AnimationEndCallback)] {
        DoOpenCallback();
        if (then) then();
    });
    // Comes along with the growing frame, not after it.
    if (m_bAutoScreenFade) SetBackScreen(true);
}

void FramedDialog::PlayOutAnimation(Action AnimationEndCallback) {
    SetButtonEnable(false);
    FrameMotion::Close(*m_Anchor, *m_ContentsPanel, [this, then = std::move(AnimationEndCallback)] {
        OutAnimationEnd();
        if (then) then();
    });
    SetBackScreen(false);
}

}  // namespace game::PlayersDictionary
