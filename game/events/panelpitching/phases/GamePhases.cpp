/*
 * Runs the frame of a game: it builds the scene, brings in the panels and the first pitcher, loops
 * over the turns, and shows the result. Each phase does its work in StartPhase, or in a routine
 * started there, and ends by naming the move to make: on to the next phase or down into its
 * children. The two looping phases decide this from the shared game status, which the phases of a
 * turn fill in. Preparing the scene has to come first, since it sets up the game the others ask.
 */
#include "game/events/panelpitching/phases/GamePhases.h"

#include "engine/core/SceneFile.h"
#include "engine/graphics/Camera.h"
#include "game/app/UtilSystem.h"
#include "game/events/panelpitching/StruckoutScene.h"
#include "game/events/panelpitching/board/BallCourseDecider.h"
#include "game/events/panelpitching/board/PanelQueueUI.h"
#include "game/events/panelpitching/board/StruckoutModel.h"
#include "game/events/panelpitching/hud/PanelPointUI.h"
#include "game/events/panelpitching/hud/PitcherInfoUIManager.h"
#include "game/events/panelpitching/hud/StruckoutResultDialog.h"
#include "game/events/panelpitching/pitch/StruckoutPitcherModel.h"
#include "game/play/stadium/BackScreen.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/LightController.h"
#include "game/play/stadium/StadiumController.h"
#include "game/ui/Screens.h"
#include "toolkit/AddChild.h"

namespace game::Struckout {

COMPONENT(SceneInitPhase)
COMPONENT(PanelInitPhase)
COMPONENT(PlayBallPhase)
COMPONENT(GameMainLoopPhase)
COMPONENT(PrepareInputPhase)
COMPONENT(InputDecidePhase)
COMPONENT(ShowResultPhase)

void GamePhase::SetSpecialBallMode(bool isOn) {
    // Light and stadium materials are switched together, so a call with true needs a later one
    // with false to bring the normal stadium back.
    LightController::I()->SetChallengeMode(isOn);
    const auto stadium = StadiumController::I();
    if (isOn) {
        stadium->SwitchMaterialsForChallenge();
    } else {
        stadium->SwitchMaterialsToNormal();
    }
}

void GamePhase::ShowCurrentPitcher() {
    // Reads the current pitcher from the game, so the game must have moved on to him before this
    // call. The two cut-ins get his picture here, ahead of their use, which gives it time to load.
    const StruckoutPitcher& pitcher = Game().CurrentPitcherData();
    PitcherInfoUIManager::I()->SetUp();
    PanelQueueUI::I()->SetUp();
    PanelPointUI::I()->SetPlayerTexture(pitcher, Game().IsTutorialMode());
    BoostCutinUI::I()->SetPlayerTexture(pitcher, Game().IsTutorialMode());
}

// The start

void SceneInitPhase::StartPhase(const Data& data) {
    // "c_Data" must be there and must hold exactly a shared_ptr to const StruckoutData: any_cast
    // does not convert, and throws on a pointer to the non-const type.
    StartRoutine(Prepare(std::any_cast<std::shared_ptr<const StruckoutData>>(data.at("c_Data"))));
}

// The pointer is taken by value so that the routine keeps the data alive across its waits.
Routine SceneInitPhase::Prepare(std::shared_ptr<const StruckoutData> data) {
    // Everything below asks the game for its state, so nothing may move ahead of this wait.
    co_await Game().Init(data);
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    World::Copy(Template::Load("Prefabs/BackGroundSphere"));
    World::FindType<GlobeController>()->ShowGlobe(GlobeId::DaySunny);
    Ball().Init();
    PlaceCamera();
    // Starts from the score the game already has, which need not be zero.
    TotalPointUI::I()->Init(Game().ScoreInfo().GetCurrentScore(data->ScoreSetting, false));
    StruckoutInGameHeaderUI::I()->Init(data->TodayTitle, static_cast<StageRank>(data->Stage.rank),
                                       data->Stage.bestPoint);
    // A game can arrive here with all its throws made; then there is no pitcher to show.
    if (!Game().IsFinishPitching()) ShowPitcher();

    Answer<> built;
    const StadiumDataModel& stadium = StadiumDataModel::Shared();
    StadiumController::I()->Init(stadium.CurrentStadium, stadium.StadiumDict, built);
    // The back screen is placed from the stadium's information, so the stadium has to be built
    // first.
    co_await built;
    if (const Ref<Node> screen = World::Find("/GameLayer/BackScreen")) {
        screen->Get<BackScreen>()->SetTransform(StadiumController::GetBackScreenInfo());
    }
    World::FindType<StruckoutScene>()->LoadedCallBack();
    Next();
}

void SceneInitPhase::ShowPitcher() {
    Game().ReflectPanelSize();
    StruckoutPitcherModel::I()->Init(Game().CurrentPitcherParam());
    ShowCurrentPitcher();
}

void SceneInitPhase::PlaceCamera() {
    const auto& cut = UtilSystem::IsLongPortraitResolution() ? m_CutForLongScreens : m_Cut;
    const Ref<Camera> camera = Camera::Main();
    camera->Owner().SetPosition(cut->Owner().Position());
    camera->Owner().SetRotation(cut->Owner().Rotation());
    camera->fieldOfView = cut->Fov();
}

void PanelInitPhase::StartPhase(const Data&) {
    // With no throw left there is nobody to introduce, and the panels need no entrance.
    if (Game().IsFinishPitching()) return Next();
    StartRoutine(Play());
}

Routine PanelInitPhase::Play() {
    Answer<> introduced;
    // The flight of the panels and the introduction start together, and the phase ends with the
    // longer one: 2 seconds of flight and 3 of introduction take 3, not 5.
    const float flight = StruckoutModel::I()->PlayInitAnimation();
    PitcherInfoUIManager::I()->Introduce(introduced);
    co_await Seconds(flight);
    co_await introduced;
    Next();
}

// The turns

void GameMainLoopPhase::StartPhase(const Data&) {
    StruckoutStatus& status = Game().Status();
    // Clears what the last turn left. CANCELED is what InputDecidePhase reads as "not decided
    // yet"; with an old grade it would skip the player's input.
    status.ControlResult = ControlGrade::CANCELED;
    status.WillBeDestroyedPanelIndexs.clear();
    status.ResetCloseingCircleSpeed();
    GoNextPhase(Game().IsFinishPitching() ? PhaseMoveKind::NEXT : PhaseMoveKind::NEXT_CHILD);
}

void PrepareInputPhase::StartPhase(const Data&) {
    PanelQueueUI::I()->Show();
    BallCourseDecider::I()->Show();
    Next();
}

void InputDecidePhase::StartPhase(const Data&) {
    // A grade other than CANCELED ends the input. If the control phase hands back CANCELED, the
    // children run again and the player chooses the course anew.
    const bool isOpen = Game().Status().ControlResult == ControlGrade::CANCELED;
    GoNextPhase(isOpen ? PhaseMoveKind::NEXT_CHILD : PhaseMoveKind::NEXT);
}

// The end

void ShowResultPhase::StartPhase(const Data&) {
    PitcherInfoUIManager::I()->Hide();
    const auto dialog =
        Template::Load(Game().IsBurst() ? "Struckout/ResultBurst" : "Struckout/ResultNormal");
    // The dialog comes with the template, so it has to be in the scene before it is asked for
    // below. It goes beside the pitcher list, not under it, as the list has just been hidden.
    AddChild(*PitcherInfoUIManager::I()->Owner().Parent(), *dialog).SetName("Result");
    StruckoutResultDialog::I()->Show(Bind(this, &ShowResultPhase::Next));
}

}  // namespace game::Struckout
