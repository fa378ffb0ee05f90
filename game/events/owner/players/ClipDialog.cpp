#include "game/events/owner/players/ClipDialog.h"

#include "game/ui/GUIOverlayManager.h"

namespace game::Management {

namespace {

constexpr float FADE = GUIOverlayManager::DEFAULT_FADEOUT_DULATION;

}  // namespace

void ClipDialog::Open(CloseCallback closeCallback) {
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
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
    if (m_bAutoScreenFade) GUIOverlayManager::I()->SetBackScreen(true, FADE);
    PlayAnimationByEndName("in", [this, callback = std::move(callback)] {
        DoOpenCallback();
        if (callback) callback();
    });
}

void ClipDialog::PlayOutAnimation(Action callback) {
    SetButtonEnable(false);
    PlayAnimationByEndName("out", [this, callback = std::move(callback)] {
        OutAnimationEnd();
        if (m_bAutoScreenFade && !GUIOverlayManager::I()->IsBackScreenWanted()) {
            GUIOverlayManager::I()->SetBackScreen(false, FADE);
        }
        if (callback) callback();
    });
}

}  // namespace game::Management
