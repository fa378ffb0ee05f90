/*
 * Runs the way from one community menu to the next. A tap asks the subclass for a step, which is
 * stored as the close callback and runs when the menu has closed.
 */
#include "game/community/CommunityMenuDialog.h"

#include "game/community/CommunityTradeBBSDialog.h"
#include "game/community/CommunityUrlList.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

void CommunityMenuDialog::Show(bool animPlay) {
    // Drops the step left by an earlier CloseThen, which a plain close would otherwise run again.
    SetCloseCallback(nullptr);
    Open(animPlay);
}

void CommunityMenuDialog::Open(bool animPlay) {
    if (animPlay) return PlayInAnimation(nullptr);
    // Without the animation, the position, touch and back screen it would lead to are set by hand.
    SetActiveBlockTouch(true);
    Owner().SetLocalPosition(Vec3(0));
    Owner().SetActive(true);
    SetButtonEnable(true);
    SetBackScreen(true);
}

void CommunityMenuDialog::CloseThen(Action next) {
    // Set before the animation starts, so the callback is in place when it ends.
    SetCloseCallback([next = std::move(next)](int) { next(); });
    PlayOutAnimation(nullptr);
}

void CommunityMenuDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (Action next = ActionOf(obj->Name())) CloseThen(std::move(next));
}

void CommunityMenuDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

CommunityMenuDialog::Action CommunityMenuDialog::ToPage(std::string url) {
    return [url = std::move(url)] { OpenPage(url); };
}

CommunityMenuDialog::Action CommunityMenuDialog::ToTradeBoards() {
    return [back = Action(Bind(this, [this] { Show(true); }))] {
        CommunityTradeBBSDialog::ShowAfterCaution(back);
    };
}

}  // namespace game
