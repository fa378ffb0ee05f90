/*
 * Shows one-button notices for the rest of the game through the OverlayCalls hooks, which are
 * filled here. Each Show makes its dialog the newest one, and a drop callback set through the
 * hooks goes to that one. The drop callback then ends in one of two ways: it runs when the notice
 * is replaced or hidden by force, or it is thrown away when the notice is answered.
 */
#include "game/ui/dialogs/InfomationDialog.h"

#include "game/app/OverlayCalls.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(InfomationDialog)

namespace {

Ref<InfomationDialog> TheDialog() {
    const auto& overlay = GUIOverlayManager::I();
    return overlay ? overlay->FindDialog<InfomationDialog>() : nullptr;
}

/// Events have notices of their own look: the one whose text came last.
Ref<InfomationDialog> s_newest;

bool IsOpen(const Ref<InfomationDialog>& dialog) {
    return dialog && dialog->bAcicve();
}

// Keeps the earlier handler as the fallback. It must stand above the assignment below: taken
// afterwards it would be the new lambda, which would call itself without end.
const auto s_withoutDialog = OverlayCalls::ShowInformation;

FILL_CALLS(
    OverlayCalls::ShowInformation =
        [](const std::string& strTitle, const std::string& strComment,
           std::function<void(int)> closeCallback, bool bAutoScreenFade) {
            if (const auto dialog = TheDialog()) {
                dialog->Show(strTitle, strComment, std::move(closeCallback), bAutoScreenFade);
            } else {
                s_withoutDialog(strTitle, strComment, std::move(closeCallback), bAutoScreenFade);
            }
        },
    OverlayCalls::IsInformationShown = [] { return IsOpen(TheDialog()) || IsOpen(s_newest); },
    OverlayCalls::SetInformationDropCallback =
        [](OverlayCalls::Callback onDropped) {
            if (s_newest) s_newest->SetDropCallback(std::move(onDropped));
        })

void CallOnce(std::function<void()>& callback) {
    // The member is emptied before the call, so a callback that shows or hides the dialog again
    // can't run a second time.
    if (const auto taken = std::exchange(callback, nullptr)) taken();
}

}  // namespace

void InfomationDialog::Show(const std::string& strTitle, const std::string& strComment,
                            std::function<void(int)> closeCallback, bool bAutoScreenFade) {
    CallOnce(m_onDropped);
    s_newest = this;
    TextDialog::Show(strTitle, strComment, std::move(closeCallback), bAutoScreenFade);
}

void InfomationDialog::HideByForce() {
    // Hidden first, so that a drop callback which shows this dialog again isn't undone by the
    // hiding.
    TextDialog::HideByForce();
    CallOnce(m_onDropped);
}

void InfomationDialog::DoCloseCallback() {
    // Cleared before the close callback runs. If that one shows this dialog again, Show would
    // otherwise report the answered notice as dropped.
    m_onDropped = nullptr;
    TextDialog::DoCloseCallback();
}

}  // namespace game
