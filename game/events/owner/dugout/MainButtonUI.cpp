/*
 * Leads the player through the dugout's views. The button to go on first checks for empty slots,
 * then waits until the team is stored, and only then changes the view or asks for the match.
 */
#include "game/events/owner/dugout/MainButtonUI.h"

#include "game/events/owner/SceneRoot.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/dugout/DugoutMainScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game::Management {

COMPONENT(Management::MainButtonUI)

using MainView = DugoutMainScene::MainView;

void MainButtonUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (m_mainScene->CurrentMainView() == MainView::FIELD) {
        SceneRoot::I()->ChangeSubScene(SceneRoot::SUBSCENE::MAIN);
    } else {
        // From each view but the field, the way back is the batting order.
        m_mainScene->ChangeMainView(MainView::BATTING_ORDER);
    }
}

void MainButtonUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "DecideButton") return;
    GuiSoundHelper::PlayOKSound();
    StartRoutine(Decide());
}

/// The field needs only its own players, the game all of them.
Routine MainButtonUI::Decide() {
    // Read once before the waits, so the check and the step after it belong to the view in which
    // he tapped.
    const bool isField = m_mainScene->CurrentMainView() == MainView::FIELD;
    if (isField ? m_mainScene->IsThereFieldEmpty() : m_mainScene->IsThereEmpty()) {
        Tell("ダグアウト", "すべてのポジションに選手をセットしてください");
        co_return;
    }
    co_await m_mainScene->FinishChange();
    if (isField) co_return m_mainScene->ChangeMainView(MainView::BATTING_ORDER);
    co_await ManagementUtil::DBRequestMatch();
    SceneRoot::I()->ChangeSubScene(SceneRoot::SUBSCENE::BATTLECONFIRM);
}

}  // namespace game::Management
