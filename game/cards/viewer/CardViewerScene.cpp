#include "game/app/App.h"
#include "game/app/SceneBase.h"
#include "game/cards/viewer/CardViewerUI.h"
#include "game/data/JSONElement.h"
#include "game/resources/SoundManager.h"
#include "game/resources/TextAsset.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

/// The viewer as a scene of its own, with the cards of a file: to work on it. The host gets the
/// dialog.
class CardViewerScene : public SceneBase {
public:
    void onEnterScene() override {
        const auto& overlay = GUIOverlayManager::I();
        overlay->SetCardViewerTexture();
        overlay->GetHeaderUI()->Show();
        overlay->GetFooterUI()->Hide();
        if (const auto& sound = App::Sound()) sound->PlayBGMById("community");
        m_TopUI->Setup(
            {.charas = CardViewerUtil::DeserializeCardData(JSONElement(m_DebugJson->text))});
        notifyEndPrepareScene(Bind(this, [this] { m_TopUI->Show(false, nullptr); }));
    }
    void onLeaveScene() override {
        const auto& overlay = GUIOverlayManager::I();
        overlay->ReleaseCardViewerTexture();
        overlay->GetHeaderUI()->Hide();
        overlay->GetFooterUI()->Hide();
    }
    void OnDestroy() override { Resources::DestroyUnused(); }

    FIELDS(m_DebugJson, m_TopUI)

private:
    Need<TextAsset> m_DebugJson;
    Need<CardViewerUI> m_TopUI;
};
COMPONENT(CardViewerScene)

}  // namespace game
