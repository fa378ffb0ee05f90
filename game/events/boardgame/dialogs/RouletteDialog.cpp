/*
 * Shows the squares ahead and turns the wheel that moves the piece. A click starts Play, either
 * with 0 for luck or, by way of Choose and RouletteSelectDialog, with a chosen number of steps.
 * Play sends the request, and SpinRoulette turns the wheel to the step in the reply. The piece
 * moves only when the wheel has left the screen. While the choice is open or the wheel turns,
 * m_IsAnimation makes the wheel dialog ignore clicks.
 */
#include "game/events/boardgame/dialogs/RouletteDialog.h"

#include <algorithm>

#include "engine/data/Random.h"
#include "game/app/App.h"
#include "game/events/boardgame/MainScene.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(SugorokuGame::RouletteDialog)
COMPONENT(SugorokuGame::RouletteSelectDialog)

}  // namespace game

namespace game::SugorokuGame {

// Both

int SquaresAheadDialog::ShowSquares(const SugorokuGame::MainScene& scene) {
    const SugorokuGame::GameManager& board = *scene.GameManager();
    const auto found = board.PanelManager()->GetPanelsForward(board.NowStage());
    // Without squares to show, this is an empty list: all pictures hide and the result is 0.
    const PanelManager::Squares squares = found.value_or(PanelManager::Squares());
    for (size_t i = 0; i < m_PanelsInfo.size(); ++i) {
        m_PanelsInfo[i]->Owner().SetActive(i < squares.size());
        if (i >= squares.size()) continue;
        m_PanelsInfo[i]->SetSprite(fmt::format("panel_{}", squares[i]->SpriteID()));
    }
    // Counts all squares found, which may be more than there are pictures.
    return static_cast<int>(squares.size());
}

void SquaresAheadDialog::PlayInAnimation(Action callback) {
    Owner().SetLocalPosition(Vec3(0));
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    if (m_bAutoScreenFade) SetBackScreen(true);
    PlayAnimationByEndName("in", [this, callback = std::move(callback)] {
        DoOpenCallback();
        if (callback) callback();
    });
}

void SquaresAheadDialog::PlayOutAnimation(Action callback) {
    SetButtonEnable(false);
    PlayAnimationByEndName("out", [this, callback = std::move(callback)] {
        OutAnimationEnd();
        // Switched off in any case, though PlayInAnimation switches it on only with
        // m_bAutoScreenFade.
        SetBackScreen(false);
        if (callback) callback();
    });
}

// The wheel

void RouletteDialog::Show(SugorokuGame::MainScene& mainScene) {
    m_MainScene = &mainScene;
    m_IsAnimation = false;
    m_CloseButton->SetActive(true);
    // The wheel still stands where the last spin left it.
    m_Roulette->Owner().SetLocalRotation(Quat(1, 0, 0, 0));
    ShowSquares(mainScene);
    Open();
}

void RouletteDialog::OnClickClose(const Ref<Node>& obj) {
    if (!m_IsAnimation) SugorokuDialog::OnClickClose(obj);
}

void RouletteDialog::OnClickMisc(const Ref<Node>& obj) {
    if (m_IsAnimation) return;
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "OneRouletteButton") StartRoutine(Play(0));
    if (obj->Name() == "FourRouletteButton") StartRoutine(Choose());
}

Routine RouletteDialog::Choose() {
    // With 3 medals the player is sent to the recovery dialog, with 4 the choice opens. The
    // animation is called directly, so that the recovery dialog comes up only after the wheel is
    // gone; the answer is therefore set by hand.
    if (SugorokuGameData::Top().userData.cost < ChosenPrice) {
        m_nSelectNo = NONE;
        PlayOutAnimation([this] { m_MainScene->MainUI()->ShowRecoverDialog(); });
        co_return;
    }
    // Holds until the choice is answered, so the wheel behind it takes no clicks. It has to be
    // cleared for NONE as well, or the wheel could be neither used nor closed.
    m_IsAnimation = true;
    const int step = co_await Dialog<RouletteSelectDialog>()->Show(*m_MainScene);
    m_IsAnimation = false;
    if (step != NONE) co_await Play(step);
}

Routine RouletteDialog::Play(int step) {
    co_await SugorokuGameUtil::DBRequestRoulette(step).OrElse([this] { CloseWith(NONE); });
    m_IsAnimation = true;
    m_MainScene->MainUI()->Setup(false);
    // Takes the step from the reply, not the parameter, which is 0 when luck decides.
    co_await SpinRoulette(SugorokuGameData::Top().rouletteData.step);
}

Routine RouletteDialog::SpinRoulette(int count) {
    m_CloseButton->SetActive(false);
    constexpr float fiveTurns = 5 * 360;
    const int sectors = static_cast<int>(ROULETTE_ROTATION.size());
    // Step 2 is index 1, so the wheel stops between 5 and 115 degrees, and a random 60 turns it by
    // 1860 in all. The gaps of 10 degrees between the ranges keep it off the borders. The clamp
    // protects only this lookup: Move below gets `count` as it came.
    const auto& [from, to] = ROULETTE_ROTATION[std::clamp(count, 1, sectors) - 1];
    App::Sound()->PlaySE("roulette_s", 1, 0, 1 / GameManager::SpeedRate());
    const auto turn = Tween::Rotate(
        m_Roulette, {.z = fiveTurns + Random::Range(from, to)},
        {.seconds = GameManager::GetAnimationTime(2), .easing = Easing::QuadOut, .local = true});
    co_await turn;
    co_await Seconds(1);
    m_IsAnimation = false;
    // Move waits for the end of the animation, so the piece doesn't set off behind the wheel.
    PlayOutAnimation([this, count] { m_MainScene->GameManager()->Move(count); });
}

// The choice

Answer<int> RouletteSelectDialog::Show(const SugorokuGame::MainScene& mainScene) {
    m_usable = ShowSquares(mainScene);
    for (int i = 0; i < static_cast<int>(m_Buttons.size()); ++i) {
        // With two squares ahead, the buttons at index 0 and 1 are bright and those from 2 on are
        // dimmed.
        m_Buttons[i]->SetAlpha(i < m_usable ? 1 : 0.5f);
    }
    return Open();
}

void RouletteSelectDialog::DoOpenCallback() {
    SquaresAheadDialog::DoOpenCallback();
    // Runs after the base callback, so that nothing done there can enable these buttons again. The
    // loop does nothing if there are at least as many squares as buttons.
    for (int i = m_usable; i < static_cast<int>(m_Buttons.size()); ++i) {
        m_Buttons[i]->Owner().Get<Button>()->SetEnabled(false);
    }
}

void RouletteSelectDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // The number of the button is the answer, which Choose hands to Play as the steps.
    CloseWith(nNum);
}

}  // namespace game::SugorokuGame
