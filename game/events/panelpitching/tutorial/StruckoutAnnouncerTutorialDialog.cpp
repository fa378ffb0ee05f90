/*
 * Shows a lesson in the announcer's dialog and holds back clicks that come too soon. Teach makes a
 * dialog page and an action for each page of the lesson, then hands both lists over in one
 * ShowArg. Opening and each accepted click set the clock to zero, and OnFrame winds it on.
 */
#include "game/events/panelpitching/tutorial/StruckoutAnnouncerTutorialDialog.h"

#include "game/events/panelpitching/tutorial/EmphasizeManager.h"
#include "game/ui/Screens.h"

namespace game::Struckout {

COMPONENT(StruckoutAnnouncerTutorialDialog)

void StruckoutAnnouncerTutorialDialog::Teach(const Lesson& lesson, Action onEnd) {
    constexpr float height = 200;
    ShowArg arg;
    arg.callbackOnEnd = std::move(onEnd);
    arg.m_bAnnouncerVisible = false;
    arg.m_bBlackFade = false;
    for (const Lesson::Page& page : lesson.pages) {
        Page& shown = arg.pageList.emplace_back();
        shown.popupPositionY = height;
        shown.title = page.title;
        shown.message = page.text;
        shown.arrowPosition = Page::DEFAULT_ARROW_POSITION;
        Action emphasize;
        if (!page.keeps) {
            // Takes a copy of the page, because the action may run after Teach has returned.
            emphasize = [page] { EmphasizeManager::I()->Show(page.masks, page.arrows); };
        }
        // Pages that keep the screen add an empty action, so both lists stay in step.
        arg.ChangeActionList.push_back(std::move(emphasize));
    }
    Dialog<StruckoutAnnouncerTutorialDialog>()->Show(std::move(arg));
}

bool StruckoutAnnouncerTutorialDialog::ClickEnabled() const {
    constexpr float pause = 0.3f;
    return m_isOpen && m_TimeSinceLastClick > pause;
}

void StruckoutAnnouncerTutorialDialog::DoOpenCallback() {
    m_isOpen = true;
    m_TimeSinceLastClick = 0;
    AnnouncerTutorialDialog::DoOpenCallback();
}

void StruckoutAnnouncerTutorialDialog::OnClickClose(const Ref<Node>& obj) {
    if (!ClickEnabled()) return;
    m_TimeSinceLastClick = 0;
    AnnouncerTutorialDialog::OnClickClose(obj);
}

}  // namespace game::Struckout
