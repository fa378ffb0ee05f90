/*
 * Picks the lesson about the stack by whether the game is in burst mode and shows it in the
 * announcer's dialog; once that is done, the emphasis is hidden before the caller's onEnd goes on.
 */
#include "game/events/panelpitching/phases/StackLesson.h"

#include "game/events/panelpitching/StruckoutManager.h"
#include "game/events/panelpitching/tutorial/EmphasizeManager.h"
#include "game/events/panelpitching/tutorial/StruckoutAnnouncerTutorialDialog.h"

namespace game::Struckout {

void ShowStackLesson(std::function<void()> onEnd) {
    const bool isBurst = StruckoutManager::I()->IsBurst();
    StruckoutAnnouncerTutorialDialog::Teach(*Lesson::Load(isBurst ? "StackBurst" : "StackNormal"),
                                            [onEnd = std::move(onEnd)] {
                                                EmphasizeManager::I()->Hide();
                                                onEnd();
                                            });
}

}  // namespace game::Struckout
