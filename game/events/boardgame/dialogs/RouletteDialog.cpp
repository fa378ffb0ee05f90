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
    const PanelManager::Squares squares = found.value_or(PanelManager::Squares());
    for (size_t i = 0; i < m_PanelsInfo.size(); ++i) {
        m_PanelsInfo[i]->Owner().SetActive(i < squares.size());
        if (i >= squares.size()) continue;
        m_PanelsInfo[i]->SetSprite(fmt::format("panel_{}", squares[i]->SpriteID()));
    }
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
        SetBackScreen(false);
        if (callback) callback();
    });
}

// The wheel

void RouletteDialog::Show(SugorokuGame::MainScene& mainScene, CloseCallback callback) {
    m_MainScene = &mainScene;
    m_IsAnimation = false;
    m_CloseButton->SetActive(true);
    m_Roulette->Owner().SetLocalRotation(Quat(1, 0, 0, 0));
    ShowSquares(mainScene);
    Open(std::move(callback));
}

void RouletteDialog::OnClickClose(const Ref<Node>& obj) {
    if (!m_IsAnimation) SugorokuDialog::OnClickClose(obj);
}

void RouletteDialog::OnClickMisc(const Ref<Node>& obj) {
    if (m_IsAnimation) return;
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "OneRouletteButton") Ask(0);
    if (obj->Name() == "FourRouletteButton") Choose();
}

void RouletteDialog::Choose() {
    if (SugorokuGameData::Top().userData.cost < ChosenPrice) {
        m_nSelectNo = NONE;
        PlayOutAnimation([this] { m_MainScene->MainUI()->ShowRecoverDialog(); });
        return;
    }
    m_IsAnimation = true;
    const auto onChosen = [this](int step) {
        if (step == NONE) {
            m_IsAnimation = false;
        } else {
            Ask(step);
        }
    };
    Dialog<RouletteSelectDialog>()->Show(*m_MainScene, Bind(this, onChosen));
}

void RouletteDialog::Ask(int step) {
    m_IsAnimation = true;
    const auto onReply = [this] {
        SpinRoulette(SugorokuGameData::Top().rouletteData.step);
        m_MainScene->MainUI()->Setup(false);
    };
    const auto onFailure = [this] {
        m_IsAnimation = false;
        CloseWith(NONE);
    };
    SugorokuGameUtil::DBRequestRoulette(step, Bind(this, onReply), Bind(this, onFailure));
}

void RouletteDialog::SpinRoulette(int count) {
    m_CloseButton->SetActive(false);
    StartRoutine(Spin(count));
}

Routine RouletteDialog::Spin(int count) {
    constexpr float fiveTurns = 5 * 360;
    const int sectors = static_cast<int>(ROULETTE_ROTATION.size());
    const auto& [from, to] = ROULETTE_ROTATION[std::clamp(count, 1, sectors) - 1];
    App::Sound()->PlaySE("roulette_s", 1, 0, 1 / GameManager::SpeedRate());
    const auto turn = Tween::Rotate(
        m_Roulette, {.z = fiveTurns + Random::Range(from, to)},
        {.seconds = GameManager::GetAnimationTime(2), .easing = Easing::QuadOut, .local = true});
    co_await turn;
    co_await Seconds(1);
    m_IsAnimation = false;
    PlayOutAnimation([this, count] { m_MainScene->GameManager()->Move(count); });
}

// The choice

void RouletteSelectDialog::Show(const SugorokuGame::MainScene& mainScene, CloseCallback callback) {
    m_usable = ShowSquares(mainScene);
    for (int i = 0; i < static_cast<int>(m_Buttons.size()); ++i) {
        m_Buttons[i]->SetAlpha(i < m_usable ? 1 : 0.5f);
    }
    Open(std::move(callback));
}

void RouletteSelectDialog::DoOpenCallback() {
    SquaresAheadDialog::DoOpenCallback();
    for (int i = m_usable; i < static_cast<int>(m_Buttons.size()); ++i) {
        m_Buttons[i]->Owner().Get<Button>()->SetEnabled(false);
    }
}

void RouletteSelectDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    CloseWith(nNum);
}

}  // namespace game::SugorokuGame
