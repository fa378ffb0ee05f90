#include "game/ui/SubSceneRoot.h"

#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"

namespace game {

void SubSceneRootBase::onLeaveScene() {
    // Its clocks would ask for records that the scene now lets go.
    if (m_shown) m_shown->Owner().SetActive(false);
    GUIOverlayManager::DialogForceClose();
    if (const auto& overlay = GUIOverlayManager::I()) overlay->GetFooterUI()->Hide();
    m_Atlases.UnloadAtlas();
    Owner().SetActive(false);  // a change of sub-scene must not go on without the records
}

void SubSceneRootBase::ShowFooter(const CommonData::MenuData& badges) {
    FooterUI& footer = *GUIOverlayManager::I()->GetFooterUI();
    footer.Show(FooterUI::BUTTON::NONE, false);
    footer.Setup(badges);
}

Ref<SubScene> SubSceneRootBase::FindLoaded(int subScene) const {
    const auto found = m_loaded.find(FileOf(subScene));
    return found == m_loaded.end() ? nullptr : found->second;
}

void SubSceneRootBase::StartChange(int subScene, Action callback) {
    if (!Running()) return;  // the scene was left
    if (!World::SceneExists(FileOf(subScene))) {
        Debug::LogError("SUBSCENE IS NOT FOUND!! {} \"{}\"", subScene, FileOf(subScene));
        if (m_shown || subScene == 0) return;
        subScene = 0;  // the scene must open with something
    }
    m_next = Target{subScene, std::move(callback)};
    if (!std::exchange(m_isChanging, true)) StartRoutine(Change());
}

Routine SubSceneRootBase::Change() {
    const Hold changing(Bind(this, [this] { m_isChanging = false; }));
    const Ref<GUIOverlayManager> overlay = GUIOverlayManager::I();
    const Ref<SceneManager> scenes = SceneManager::I();
    const bool isOpening = !m_shown && scenes->IsSceneChanging();
    bool isCovered = false;
    const Hold cover([&] {
        const bool isLeaving = !scenes || scenes->IsSceneChanging();  // the next scene uncovers
        if (isCovered && !isLeaving) UncoverScreen();
    });

    while (m_next) {  // a sub-scene may go on to another one
        const Target target = *std::exchange(m_next, std::nullopt);
        const Hold touches = overlay->HoldTouches();
        if (!isOpening && IsFade(m_SubScene, target.subScene)) co_await CoverScreen();
        overlay->DoDialogForceClose();  // only now: what they hide would flash up
        isCovered = !isOpening && overlay->IsFrontFadeIn();

        Ref<SubScene> next = FindLoaded(target.subScene);
        if (!next) {
            const std::string file(FileOf(target.subScene));
            next = co_await World::AddScene<SubScene>(file);
            m_loaded[FileOf(target.subScene)] = next;
        }
        m_PrevScene = std::exchange(m_SubScene, target.subScene);
        if (m_shown) m_shown->Hide();
        m_shown = next;
        touches.LetGo();  // first: Show may send a request, which blocks them again
        Prepare(*next);
        next->Show();
        if (!isOpening && target.callback) target.callback();
    }
    if (isOpening) notifyEndPrepareScene();
}

}  // namespace game
