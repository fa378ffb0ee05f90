/*
 * Turns dialogs, tutorials and fades that report by callback into answers a routine can await.
 * Such a function creates an Answer, hands it over as the callback and returns it, so the call
 * that ends the dialog or fade also resumes the waiting routine. TurnPage and PlayStory chain
 * these steps under a covered screen. SceneGestures separates touches on the scene from those on
 * the overlay.
 */
#include "game/ui/Screens.h"

#include "game/app/SceneManager.h"
#include "game/app/UtilSystem.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "toolkit/Picker.h"
#include "toolkit/Widget.h"

namespace game {

bool YesOrNo::await_resume() const {
    // The base yields the number of the pressed button; whatever isn't YES counts as no.
    return Answer<int>::await_resume() == UtilUIDialogBase::YES;
}

YesOrNo AskYesNo(const std::string& title, const std::string& text) {
    const YesOrNo answer;
    Dialog<YesNoDialog2016>()->Show(title, text, answer, true);
    return answer;
}

Answer<> Tell(const std::string& title, const std::string& text) {
    const Answer<> read;
    Dialog<InfomationDialog>()->Show(title, text, read, true);
    return read;
}

Answer<> ShowGain(const std::string& title, const std::string& text,
                  const std::vector<std::string>& pictures) {
    const Answer<> read;
    Dialog<ItemGetDialogUI>()->Show(title, text, pictures, read, true);
    return read;
}

Answer<> Explain(TutorialIds id) {
    const Answer<> read;
    UtilTutorial::ShowTutorial(id, read);
    return read;
}

void OpenScene(SceneType type) {
    SceneManager::I()->changeSceneToGame(type, false, ScreenAnimation::Type::BLACK_FADE);
}

void OpenPage(const std::string& url) {
    SceneManager::I()->changeSceneToWeb(url, false, ScreenAnimation::Type::BLACK_FADE);
}

Answer<> CoverScreen(GUIOverlayManager::FADE_TYPE type) {
    const Answer<> covered;
    GUIOverlayManager::I()->FrontScreenFadeIn(type, covered);
    return covered;
}

Answer<> UncoverScreen() {
    const Answer<> uncovered;
    GUIOverlayManager::I()->FrontScreenFadeOut(uncovered);
    return uncovered;
}

Routine TurnPage(std::function<void()> change) {
    // Lives as long as the routine's body, so touches stay blocked from before the covering until
    // `change` has returned.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await CoverScreen();
    // Not awaited: the fade is only started, and `change` runs straight after it.
    UncoverScreen();
    change();
}

Routine PlayStory(int stageId, std::function<void()> hide) {
    co_await CoverScreen();
    // Runs only once the screen is covered, so the player doesn't see things vanish.
    if (hide) hide();
    // A scene that is still preparing is reported ready here, in place of uncovering the screen
    // directly.
    if (SceneManager::I()->IsPreparing())
        SceneManager::I()->notifyEndPrepareScene(nullptr);
    else
        UncoverScreen();
    const Answer<> told;
    UtilSystem::ShowEventStory(stageId, told);
    co_await told;
    UncoverScreen();
}

void ShowEnabled(const Node& node, bool enabled) {
    // Inactive widgets are included, so that one which appears later has the right look already.
    for (const auto& widget : node.GetAllBelow<Widget>(Include::Inactive)) {
        widget->SetGreyed(!enabled);
    }
}

void SetUsable(Button& button, bool usable) {
    button.SetEnabled(usable);
    ShowEnabled(button.Owner(), usable);
}

bool SceneGestures::Hears(const Touch& touch) const {
    const auto& overlay = GUIOverlayManager::I();
    if (!overlay || !overlay->OverlayCamera()) return true;
    const auto hits = World::Get<Picker>().AllAt(touch.position);
    // Only the first hit counts. With an overlay camera of order 10, a hit from a camera of order
    // 5 belongs to the scene, one of order 10 or more doesn't; a touch that hits nothing is the
    // scene's too.
    return hits.empty() || hits.front().camera->order < overlay->OverlayCamera()->order;
}

}  // namespace game
