/*
 * Runs the card viewer as a dialog, from the boot parameters to the text returned to the host.
 * Show reads the cards, sets up the viewer and opens it once the screen is uncovered; the viewer
 * ends in Close, which hands its text to the scene change. m_IsActive marks the time between.
 */
#include "game/cards/viewer/CardViewDialog.h"

#include "game/app/App.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/data/JSONElement.h"
#include "game/resources/SoundManager.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(CardViewDialog)

namespace {

void PlayMusic(const std::string& id) {
    if (const auto& sound = App::Sound()) sound->PlayBGMById(id);
}

FILL_CALLS(OverlayCalls::ShowCardViewer = [](const JSONElement& param) {
    GUIOverlayManager::I()->GetDialog<CardViewDialog>()->Show(param);
})

}  // namespace

void CardViewDialog::Show(const JSONElement& param) {
    PlayMusic("community");
    const auto& scenes = SceneManager::I();
    // Already open: the cards on show stay, but the scene manager must still hear that preparing
    // is over.
    if (m_IsActive) return scenes->notifyEndPrepareScene(nullptr);
    m_IsActive = true;
    // Otherwise selectId and from of the last request would outlive one without them.
    m_Data = {};
    m_Data.Deserialize(param);
    if (m_Data.charas.empty()) {
        return scenes->notifyEndPrepareScene(Bind(this, [this] { Close(""); }));
    }
    GUIOverlayManager::I()->SetCardViewerTexture();
    Owner().SetActive(false);  // it may still slide out
    Owner().SetLocalPosition(Vec3(0));
    Owner().SetActive(true);
    m_TopUI->Setup(m_Data);
    SetButtonEnable(true);
    scenes->notifyEndPrepareScene(Bind(this, [this] {
        // HideByForce may have come before the screen was uncovered.
        if (m_IsActive) m_TopUI->Show(false, Bind(this, &CardViewDialog::Close));
    }));
}

std::string CardViewDialog::GetChangeSCeneBGMId() const {
    return m_Data.from == "news" ? "402-25" : m_Data.from == "trade" ? "402-12" : "";
}

void CardViewDialog::Close(const std::string& returnJson) {
    if (bAcicve()) PlayOutAnimation(nullptr);
    GUIOverlayManager::I()->ReleaseCardViewerTexture();
    PlayMusic(GetChangeSCeneBGMId());
    m_IsActive = false;
    SceneManager::I()->ForceChangeScene(SceneManager::ChangeSceneArg{
        .requestType = SceneManager::ChangeSceneArg::Type::CLOSE_GAME, .url = returnJson});
}

/// The host closes the view, or boots anew: nobody waits for an answer.
void CardViewDialog::HideByForce() {
    if (std::exchange(m_IsActive, false)) {
        m_TopUI->Clear();
        GUIOverlayManager::I()->ReleaseCardViewerTexture();
    }
    UtilUIDialogBase::HideByForce();
}

}  // namespace game
