/*
 * Runs a batting session that repeats the at-bat until a home run. Entering the scene from the web
 * hands the boot JSON to GameStart, which finds the actors, loads the game data and has the
 * stadium prepared; the stadium's callback then leads to GameSetup, which sets the players'
 * parameters and makes the director ready. After a result, PostBattingResult sends the batter back
 * to Playing or, on a home run, leaves no follow-up action. FindActors must come first, because
 * the later steps use the pointers it fills.
 */
#include "game/batting/modes/TutorialBatting.h"

#include "engine/core/SceneFile.h"
#include "engine/data/Random.h"
#include "game/app/App.h"
#include "game/app/ErrorManager.h"
#include "game/app/GameData.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/batting/Ball.h"
#include "game/batting/BatterController.h"
#include "game/batting/BattingDirector.h"
#include "game/batting/PitcherController.h"
#include "game/batting/SubCamera.h"
#include "game/batting/modes/QuestData.h"
#include "game/play/GuiTop.h"
#include "game/play/PlayBall.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/LightController.h"
#include "game/play/stadium/StadiumController.h"
#include "game/resources/FontManager.h"

namespace game {

COMPONENT(TutorialBattingRoot)
COMPONENT(TutorialBattingController)

namespace {

constexpr const char* DefaultClub = R"({"teamId": 1})";

[[noreturn]] void NotHere(const char* what) {
    throw std::logic_error(fmt::format("the tutorial has no {}", what));
}

}  // namespace

void TutorialBattingRoot::onEnterScene() {
    const auto controller = Get<TutorialBattingController>();
    // With another boot source, or without a controller on this node, entering the scene starts
    // nothing here.
    if (getBootFrom() == BootFrom::WEB && controller) {
        controller->GameStart(SceneManager::I()->BootJsonParam());
    }
}

// The start

void TutorialBattingController::Initialize() {
    PauseActionLists = std::make_shared<PauseActions>();
}

void TutorialBattingController::GameStart(const JSONElement& jsonData) {
    Time::SetScale(1);
    OriginalTimeScale = 1;
    BattingResultDetail = BattingResult::UNDECIDED;
    FindActors();
    // Without data the start ends at the dialog: the stadium is not asked to prepare, so its
    // callback can't lead to GameSetup.
    if (!jsonData) {
        Debug::LogError("TutorialStart jsonData is null");
        return ErrorManager::ShowDialog();
    }
    GameData::InitForTutorial(jsonData);
    // DefaultClub goes in after the host's own data, and only if that data names no teamId.
    if (!jsonData.ContainsKey("teamId")) GameData::InitForTutorial(JSONElement(DefaultClub));
    // jsonData is captured by value, since the callback may run after the caller's reference has
    // gone.
    StadiumController->InitForTutorial(Bind(this, [this, jsonData] { GameSetup(jsonData); }));
    globeController->ShowGlobe(GlobeId::DayClear);
}

void TutorialBattingController::FindActors() {
    m_GameLayerTrans = World::Find("/GameLayer");
    MainCamera = Actor<Camera>("MainCamera");
    SubCamera = Actor<game::SubCamera>("SubCamera");
    PitcherController = Actor<game::PitcherController>("PitcherController");
    BatterController = Actor<game::BatterController>("BatterController");
    Ball = Actor<game::Ball>("Ball");
    LightController = Actor<game::LightController>("LightController");
    StadiumController = Actor<game::StadiumController>("StadiumController");
    globeController = Actor<GlobeController>("GlobeController");
    // The widgets are optional, unlike the camera and the players, which are used without a check
    // and so have to be in the scene.
    if (const auto& widgets = GuiTop::I()) {
        App::Font()->AddTarget(&widgets->Owner());
        widgets->Init(*this);
    }
    // Taken before the Init calls below, so that they can't affect the stored position and
    // rotation.
    m_MainCameraPos = MainCamera->Owner().Position();
    m_MainCameraRotate = MainCamera->Owner().Rotation();
    SubCamera->Init();
    PitcherController->Init(this);
    BatterController->Init(*this);
    Ball->Init(*this);
    LightController->Init();
    m_BackGroundSpherePref = Template::Load("Prefabs/BackGroundSphere");
}

void TutorialBattingController::GameSetup(const JSONElement&) {
    constexpr float playBallDelay = 4000;  // ms
    // A second call does nothing, so the start sound and the animation can't be scheduled twice.
    if (m_IsSetupped) return;
    BatterController->SetParam(GameData::NowBatterParam());
    PitcherController->SetParam(GameData::NowPitcherParam());
    BattingDirector::I()->ForceChangeState(BattingState::Ready);
    // GuiTop is asked when the 4000 ms are over, not now, so a GUI that is absent by then is
    // skipped.
    App::SetTimeout(Bind(this,
                         [] {
                             SoundCalls::RestartSE("35");
                             const auto& widgets = GuiTop::I();
                             if (widgets && widgets->PlayBall) widgets->PlayBall->ShowAnim();
                         }),
                    playBallDelay);
    m_IsSetupped = true;
    Get<SceneBase>()->notifyEndPrepareScene();
}

// The play

int TutorialBattingController::DrawSpeed(float part) {
    const auto& quest = GameData::Quest;
    if (!quest) return QuestData().BallSpeedBase;
    const int range = GetExRangeSpeed(GameData::ComboCount) + quest->BallSpeedRange;
    return static_cast<int>(Random::Value() * part * static_cast<float>(range) +
                            static_cast<float>(quest->BallSpeedBase));
}

// The arguments are ignored; the outcome is read from BattingResultDetail, which has to be set
// before this call.
void TutorialBattingController::PostBattingResult(BattingResult, BattedBallDirection) {
    ShowTutorialResult(BattingResultDetail);
}

void TutorialBattingController::ShowTutorialResult(BattingResult result) {
    Debug::Log("ShowTutorialResult");
    m_HttpSemaphore = false;
    m_BattingResultAction = nullptr;  // of a miss, which nothing has run
    // Anything but a home run gets another at-bat. After a home run the action stays null, so
    // DoBattingResultAction finds no return to Playing.
    if (!IsHomerun(result)) {
        m_BattingResultAction =
            Bind(this, [this] { BatterController->ChangeState(BattingState::Playing); });
    }
    DoBattingResultAction();
}

// What the tutorial has no use for

void TutorialBattingController::OnPostedBattingData(const std::string&) {
    NotHere("results from the server");
}

void TutorialBattingController::PostUseItem(int) {
    NotHere("items");
}

void TutorialBattingController::OnPostedUseItem(const std::string&) {
    NotHere("items");
}

void TutorialBattingController::Grow(GrowType) {
    NotHere("levels");
}

void TutorialBattingController::OnGrew(const std::string&) {
    NotHere("levels");
}

}  // namespace game
