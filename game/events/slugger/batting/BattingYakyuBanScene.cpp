/*
 * Runs a battle of the event, from the request that opens it to the result dialogs and back to the
 * top. GameStart fetches m_cData, settles a pitch left open and loads the game; Open then starts a
 * cycle in which RestartBatting leads to a pitch, the callbacks and WatchBall find its result,
 * FixResult shows it, and StartNextAtBat begins again or ends the battle. bPitching and
 * m_bWaitFixResult keep a pitch from being counted twice. The state of the pitch is also saved
 * through YakyuBanData, so that the next start can settle it.
 */
#include "game/events/slugger/batting/BattingYakyuBanScene.h"

#include <algorithm>

#include "engine/debug/DebugGui.h"
#include "game/app/BrokenOffPlays.h"
#include "game/app/FrameSteps.h"
#include "game/app/GameData.h"
#include "game/app/GuiUtil.h"
#include "game/app/PerVisit.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/batting/Ball.h"
#include "game/batting/BattingDirector.h"
#include "game/events/slugger/DBRequestYakyuBan.h"
#include "game/events/slugger/YakyuBanTopData.h"
#include "game/events/slugger/hud/YakyuBanDialogs.h"
#include "game/events/slugger/hud/YakyubanResultDialogs.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/StadiumDataModel.h"
#include "game/resources/PoolManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(BattingYakyuBanScene)

using YakyuBan::BattingType;
using enum EBATTING_RESULT;

namespace {

using Choice = YakyuBan::TopData;
const PerVisit s_perVisit{Choice::m_SelectUserID, Choice::m_SelectPitcherIndex,
                          Choice::m_StartRushMode, Choice::m_RestartID};

void Play(const char* sound) {
    SoundCalls::PlaySE(sound, 1);
}

bool IsStrike(EBATTING_RESULT result) {
    return result == WHIFF || result == STRIKE;
}

}  // namespace

// The start

void BattingYakyuBanScene::OnBegin() {
    AtBatScene::OnBegin();
    LoadAtlas(m_YakyubanAtlas, AssetBundleId::YAKYUBAN, "YakyuBan");
    LoadAtlas(m_TeamLogoAtlas, AssetBundleId::COMMON2016, "TeamLogo");
}

void BattingYakyuBanScene::onEnterScene() {
    StartRoutine(GameStart());
}

void BattingYakyuBanScene::onLeaveScene() {
    UnloadAtlas(m_YakyubanAtlas);
    UnloadAtlas(m_TeamLogoAtlas);
    AtBatScene::onLeaveScene();
}

/// Also when the host ends the visit, without a leave.
void BattingYakyuBanScene::OnDestroy() {
    YakyuBanData::Destroy();
    const auto& bundles = AssetBundleManager::order();
    if (bundles && bundles->Running()) GUIOverlayManager::I()->SetTexture();
}

void BattingYakyuBanScene::OnRecieveError() {
    Time::SetScale(1);
    ForceChangeTo(SceneType::YAKYUBAN_TOP);
}

Routine BattingYakyuBanScene::GameStart() {
    const DBRequestYakyuBan_BattingReady::Battle battle{.target = Choice::m_SelectUserID,
                                                        .index = Choice::m_SelectPitcherIndex,
                                                        .rush = Choice::m_StartRushMode,
                                                        .restart = Choice::m_RestartID};
    // Cleared once they are copied into the request, so a later visit doesn't start this battle
    // again from old values.
    Choice::m_SelectUserID = Choice::m_SelectPitcherIndex = Choice::m_RestartID =
        Choice::m_StartRushMode = 0;
    const JSONElement reply =
        co_await Ask<DBRequestYakyuBan_BattingReady>(battle).OrElse(&OnRecieveError);
    m_cData = YakyuBanData::Create(reply);
    // Has to be finished before the game is loaded, since the reply to an unsettled pitch can
    // change the batter, the runners and the outs that LoadGameData shows.
    co_await UpdateBattingData();
    LoadGameData(battle.restart == 0);
}

/// What was left open when the program ended counts.
Routine BattingYakyuBanScene::UpdateBattingData() {
    YakyuBan::PitchResult unsettled{.batter = YakyuBanData::BatterLineup(),
                                    .panel = YakyuBanData::PanelID(),
                                    .panelScale = YakyuBanData::PanelScale()};
    // The saved count already includes the pitch that was broken off, as BeginPitchingCallback
    // writes it in advance.
    const bool isStruckOut = m_cData->UpdateStrike(YakyuBanData::StrikeCount());
    // OutChecker is 1 from the moment a swing has its result until FinishBatting. Ending the
    // program while the ball is still under way therefore costs an out, which takes the place of
    // any saved result.
    if (isStruckOut || YakyuBanData::OutChecker() == 1) {
        unsettled = {.batter = m_cData->m_Status.batter,
                     .panel = DBRequestYakyuBan_BattingPlay::OUT,
                     .panelScale = 0};
    }
    // A -1 in any of the three means that no result was waiting to be sent.
    if (unsettled.batter == -1 || unsettled.panel == -1 || unsettled.panelScale == -1) co_return;
    co_await SendBattingPlay(unsettled);
}

void BattingYakyuBanScene::LoadGameData(bool isNewBattle) {
    YakyuBanData& data = *m_cData;
    if (!data.Batter()) return OnRecieveError();
    // Has to match the status before the first pitch, or ChangeBatter would take the first batter
    // for a new one and introduce him again.
    m_nNowBatter = data.m_Status.batter;
    // From here on the panels report each touch of the ball to Result_HitTarget.
    m_PanelUI->initGameData(data, Bind(this, &BattingYakyuBanScene::Result_HitTarget));
    m_BattingUI->SetScene(*this);
    m_BattingUI->Setup(data);
    m_RunnerUI->Init();
    m_RunnerPositioner->SetRunner(data);
    static_cast<BattingPause_Yakyuban&>(*m_PauseMenu).Init(data);
    m_BattingResultScore->Init(data.m_nCurrentStrikeCount, data.m_nCurrentOutCount());
    m_Skills->Init(m_cData, isNewBattle);
    LoadGameLayer();
}

void BattingYakyuBanScene::LoadGameLayer() {
    BattingManager& game = *m_BattingManager;
    HearGame();
    const bool isBatting =
        YakyuBanData::DebugMode() != YakyuBanData::DebugModeEnum::DirectionVisualization;
    // A negative globe id falls back to globe 0.
    game.LoadYakyuban(m_cData->Batter(), m_cData->m_Stage.pitcher, GameData::StadiumDataModel,
                      static_cast<GlobeId>(std::max(m_cData->GetGlobeId(), 0)), isBatting,
                      Bind(this, &BattingYakyuBanScene::LoadedCallBack));
    game.SetHomerunEffect(true);
    game.SetHomerunReplay(true);
}

void BattingYakyuBanScene::LoadedCallBack() {
    // Holds the pitcher back during the opening and the tutorials. RestartBatting lets the pitches
    // come.
    m_BattingManager->SetStopPitching(true);
    SetBattingRange(BattingType::NONE);  // before the first swing
    notifyEndPrepareScene(Bind(this, &BattingYakyuBanScene::FadeEndCallback));
}

Routine BattingYakyuBanScene::Open() {
    PlayBGM();
    // The pitch settled in UpdateBattingData may already have ended the battle, and then there is
    // nothing left to open.
    if (m_cData->Finish()) {
        co_await EndBattle();
        co_return;
    }
    const auto debug = YakyuBanData::DebugMode();
    if (debug == YakyuBanData::DebugModeEnum::PanelCollision) co_await CheckPanels();
    // In a debug mode the routine ends here, so no regular at-bat begins.
    if (debug != YakyuBanData::DebugModeEnum::None) co_return;

    co_await m_BattingUI->SetBattleInfo(*m_cData);
    Play("umpire_voice_12");
    m_PanelUI->ChangeTargetScale(*m_cData);
    co_await m_StartUI->ShowHide();
    if (!m_cData->m_Status.steal) {
        m_RunnerStateUI->Show(m_cData->GetRunnerParam(), m_cData->lightMode);
    }
    co_await ShowTutorials();
    GUIOverlayManager::I()->ReleaseTexture();
    co_await RestartBatting();
}

Routine BattingYakyuBanScene::ShowTutorials() {
    co_await Explain(TutorialIds::YAKYUBAN_BATTING);
    co_await Explain(TutorialIds::YAKYUBAN_SKIP);
    if (YakyuBanData::AssistMode()) co_await Explain(TutorialIds::YAKYUBAN_ASSISTGAUGE_BATTING);
}

// Between two pitches

bool BattingYakyuBanScene::ChangeBatter() {
    // Tells whether somebody new has come up. After a strike or a foul that leaves the batter in,
    // his number is unchanged, and so are his range and a chance that he still has.
    if (m_cData->Finish() || m_nNowBatter == m_cData->m_Status.batter) return false;
    m_nNowBatter = m_cData->m_Status.batter;
    const auto& controller = m_BattingManager->BatterController;
    controller->SetParam(m_cData->Batter());
    controller->SetAnimState(BatterController::BatterState::IDLE);
    // The range depends on the batter's strength against the pitcher's, so it is worked out again
    // for the newcomer.
    SetBattingRange(BattingType::NONE);
    return true;
}

Routine BattingYakyuBanScene::StartNextAtBat() {
    // A window left open would leave time too fast or too slow.
    m_BattingUI->SetSkipModeEnable(false);
    m_WhetherHaveGetSpecialPoint = false;
    // Has to come before ChangeBatter, which goes on to SetBattingRange, where the batter is used
    // without a check.
    if (!m_cData->Finish() && !m_cData->Batter()) co_return OnRecieveError();
    const bool isNew = ChangeBatter();
    co_await NextFrame();
    BattingDirector::I()->ForceChangeState(BattingState::Playing);
    m_BattingManager->SetStopPitching(true);
    if (m_cData->Finish()) {
        Time::SetScale(1);
        // EndBattle leaves the scene itself, so this cycle must not go on to another pitch.
        co_await EndBattle();
        co_return;
    }
    ShowBattle();
    // The same batter goes straight on to his next pitch.
    if (isNew) co_await IntroduceBatter();
    co_await RestartBatting();
}

void BattingYakyuBanScene::ShowBattle() {
    m_BattingUI->UpdateScoreBoard(*m_cData);
    m_RunnerPositioner->SetRunner(*m_cData);
    PlayBGM();
}

Routine BattingYakyuBanScene::IntroduceBatter() {
    m_PanelUI->ResetTargetScale();
    m_PanelUI->RefleshHitPanel(*m_cData);
    m_bHitInField = false;
    co_await m_BattingUI->SetBattleInfo(*m_cData);
    m_RunnerStateUI->Show(m_cData->GetRunnerParam(), m_cData->lightMode);
    co_await m_PanelUI->ChangeTargetScale(*m_cData);
}

Routine BattingYakyuBanScene::RestartBatting() {
    // Comes before the cut-in, so that the range is already set when the pitcher is allowed to
    // throw.
    if (m_cData->m_Status.chance) Skill_Chance();
    co_await m_Skills->ShowSkillCutIn();
    PlayBGM();
    m_BallBurst->SetActive(false);
    AllowPitchingLater();
}

/// From now on a home run counts.
void BattingYakyuBanScene::Skill_Chance() {
    SetBattingRange(BattingType::SPHOMERUN);
    // The chance moves from the status to bSkillChance, so the next RestartBatting doesn't grant
    // it a second time. It outlasts strikes and fouls, and ends with a home run or an out by
    // Result_Infield.
    m_cData->m_Status.chance = false;
    bSkillChance = true;
}

void BattingYakyuBanScene::SetBattingRange(BattingType type) {
    if (type == BattingType::NONE) type = m_DefaultBattingType;
    // The pop fly changes just the MEET swing. A special home run keeps its type even when popFly
    // is set.
    if (type == BattingType::MEET && m_cData->m_Status.popFly) type = BattingType::POP;
    const int pitcher = m_cData->PitcherPower();
    // In whole percents, multiplied first so that the integer division keeps them: 150 against 200
    // gives 75 and a range of 0.75. A pitcher without power gives 0, which UpdateRange lifts to
    // RangeMin unless the swing is the special home run.
    const int percent = pitcher == 0 ? 0 : m_cData->Batter()->charaParam * 100 / pitcher;
    dynamic_cast<BatterController_YakyuBan&>(*m_BattingManager->BatterController)
        .UpdateRange(type, static_cast<float>(percent) / 100);
}

void BattingYakyuBanScene::PlayBGM() {
    const auto& status = m_cData->m_Status;
    const char* music = status.base2 != 0 || status.base3 != 0 ? "chance_bgm_b" : "dynamite_bgm";
    SoundCalls::PlayBGMById(m_cData->Finish() ? "jingle_battle_win" : music, 1);
}

Routine BattingYakyuBanScene::EndBattle() {
    const bool isPerfect = m_cData->m_Status.panels.empty();
    if (isPerfect) SoundCalls::StopAll();
    m_FinishSprite->SetSprite(isPerfect ? "PERFECT" : "finish");
    m_FinishSprite->SizeToSprite();
    Play(isPerfect ? "55" : "51");
    m_BattingUI->HideUI();
    // The battle is over, so nothing may remain that a later start would take for an open pitch.
    // It is done before the dialogs, during which the player can still end the program.
    YakyuBanData::ClearSaveData();
    co_await m_FinishUI->ShowHide();
    PlayBGM();
    const Answer<> read;
    const UtilUIDialogBase::DisplayData data{{YakyubanResultDialogBase::DATA, m_cData}};
    std::deque<DialogDisplayData> dialogs;
    dialogs.push_back({typeid(YakyubanResultUI), data});
    dialogs.push_back({typeid(YakyuBan_RankingResultDialog), data});
    UtilDialog::ShowDialogInSequence(std::move(dialogs), read);
    // Waits until the sequence of dialogs has answered. Otherwise the change of scene would come
    // while they are still open.
    co_await read;
    ForceChangeTo(SceneType::YAKYUBAN_TOP);
}

void BattingYakyuBanScene::TogglePause(bool withPauseScreen) {
    AtBatScene::TogglePause(false);
    if (!withPauseScreen) return;
    auto& menu = static_cast<BattingPause_Yakyuban&>(*m_PauseMenu);
    // Asked after the base class has toggled, so this is the new state.
    if (m_BattingManager->GetPause()) {
        menu.Show(*m_cData, Bind(this, &BattingYakyuBanScene::OnClickContinue));
    } else {
        menu.Hide();
    }
}

// A pitch

void BattingYakyuBanScene::BeginPitchingCallback() {
    const YakyuBanData& data = *m_cData;
    // Written before the ball is thrown, so ending the program in mid-pitch doesn't undo the
    // strike: with 1 strike so far, 2 is saved.
    YakyuBanData::SetStrikeCount(data.m_nCurrentStrikeCount + 1);
    m_RunnerUI->Setup(data.GetRunners(), data.m_Status.runs, 0);
    m_RunnerStateUI->Hide(data.lightMode);
    RemoveBalls();  // a foul that still rolls
    m_PanelUI->BeginPitch();
    // What the last pitch left behind has to be gone before bPitching lets the callbacks in again.
    m_bHitInField = m_IsChanceFlying = m_IsLaunched = m_bWaitFixResult = false;
    m_eFixResult = UNDECIDED;
    bPitching = true;
}

void BattingYakyuBanScene::PreBallReleaseCallback() {
    const auto& stage = m_cData->m_Stage;
    SetClampedSpeed({stage.bs, stage.bs + stage.rs});
    m_BattingUI->SetPauseButton(false);
}

void BattingYakyuBanScene::BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION,
                                                 bool) {
    // A result that arrives after FinishBatting belongs to a pitch already decided.
    if (!bPitching) return;
    const bool isMissed = IsStrike(eResult);
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    m_BattingUI->SetBattingPosition(
        dynamic_cast<BatterController_YakyuBan&>(*m_BattingManager->BatterController)
            .GetBattingZPos(),
        isMissed || eResult == FOUL);
    // The swing has a result, but its outcome is open. FinishBatting takes this back.
    YakyuBanData::SetOutChecker(1);
    m_bWaitFixResult = true;
    if (isMissed || eResult == FOUL) {
        if (eResult == FOUL) Play("SportsWhistle");
        // A WHIFF becomes a STRIKE here, so the later steps have just STRIKE and FOUL to tell
        // apart.
        m_eFixResult = isMissed ? STRIKE : FOUL;
        return Result_Strike();
    }
    if (bSkillChance && BattingManager::IsHR(eResult)) {
        // BallStopped reads this mark and gives the home run even if the ball touches no target.
        m_IsChanceFlying = true;
        StartRoutine(ShowChance());
    } else {
        m_BattingUI->SetSkipModeEnable(true);
    }
}

Routine BattingYakyuBanScene::ShowChance() {
    co_await m_Skills->ShowChance();
    // The ball may have hit a target while the chance was shown. A pitch that is decided must not
    // open the skip window again.
    if (bPitching) m_BattingUI->SetSkipModeEnable(true);
}

// Sorts a touch into a final result or lets the ball roll on. The first touch that decides closes
// the pitch through FinishBatting, so further targets hit by the same ball are ignored.
void BattingYakyuBanScene::Result_HitTarget(EBATTING_RESULT result, YakyuBan_Target& target,
                                            Node& ball) {
    if (!bPitching || !m_bWaitFixResult) return;
    m_Ball = &ball;
    if (BattingManager::IsHR(result)) {
        // A home run needs the chance and uses it up. Without one, the pitch is closed, nothing is
        // sent, and the next at-bat starts when the dialog is answered.
        if (!std::exchange(bSkillChance, false)) {
            const auto next = [this](int) { StartRoutine(StartNextAtBat()); };
            FinishBatting();
            return Dialog<YakyuBanInformationDialog>()->Show(
                "エラーが発生しました", "予期せぬバッティング結果です", Bind(this, next), true);
        }
        Play("55");
        m_eFixResult = result;
    } else if (result == FOUL) {
        // A ball that goes straight into foul ground is a foul. One that has touched the infield
        // first was in play, and ends as an out.
        if (!m_bHitInField) {
            m_eFixResult = FOUL;
            return Result_Strike();
        }
        m_eFixResult = OUT;
    } else if (result == OUT) {
        Play("39");
        Play("74");
        ShowBurst(m_Ball);
        m_eFixResult = OUT;
    } else if (result == UNDECIDED) {
        // Decides nothing yet: the ball rolls on and can still reach a panel. The mark matters if
        // it ends in foul ground.
        if (target.Type() == YakyuBan::TargetType::IN_FIELD) m_bHitInField = true;
        return;
    } else {
        Play("13");
        Play("28");
        m_eFixResult = result;
    }
    if (m_eFixResult != OUT) target.HitEvent();
    SettleHit(PanelValueOf(target), target.fScale());
}

// Picks the number that is sent for the touched target. Home run, out and lucky panel have values
// of their own; otherwise it is the target's id. m_eFixResult has to be set before, as an out goes
// ahead of the lucky panel.
int BattingYakyuBanScene::PanelValueOf(const YakyuBan_Target& target) const {
    using Request = DBRequestYakyuBan_BattingPlay;
    if (target.Type() == YakyuBan::TargetType::HOMERUN_FOUL && target.Result() == HOMERUN) {
        return Request::HOMERUN;
    }
    if (m_eFixResult == OUT) return Request::OUT;
    return target.Id() == m_cData->m_Status.luckyPanel ? Request::LUCKY : target.Id();
}

void BattingYakyuBanScene::SettleHit(int panel, float scale) {
    // Closed before the request goes out, so touches during the wait for the reply don't count.
    FinishBatting();
    StartRoutine(
        DBRequestResult({.batter = m_cData->m_Status.batter, .panel = panel, .panelScale = scale}));
}

void BattingYakyuBanScene::OnFrame() {
    AtBatScene::OnFrame();
    if (m_bWaitFixResult) {
        WatchBall();
    } else {
        // Kept at their start values between pitches, so the next ball gets the full countdown.
        countDown_StopBall = COUNTDOWN_MAX;
        BefourBallPosition = Vec3(0);
    }
}

/// Whether it lies still, or has left play without a touch.
void BattingYakyuBanScene::WatchBall() {
    constexpr float still = 0.1f;  // in a thirtieth of a second
    const auto balls = m_BattingManager->GetRigidBalls();
    if (balls.empty()) {
        // Before the launch, no balls means that it hasn't been hit into the field yet; after it,
        // that the ball has left play.
        if (m_IsLaunched) BallStopped();
        return;
    }
    m_IsLaunched = true;
    m_Ball = balls.back();
    const int steps = FrameSteps();
    // Without a whole step there is nothing to divide by. The old position stays, so the next
    // frame measures this movement too.
    if (steps == 0) return;
    // Per step, so that the limit means the same at any frame rate: 0.15 in two steps is 0.075 and
    // still, 0.4 in two steps is 0.2 and moving.
    const Vec3 moved =
        glm::abs(m_Ball->LocalPosition() - BefourBallPosition) / static_cast<float>(steps);
    BefourBallPosition = m_Ball->LocalPosition();
    if (moved.x >= still || moved.y >= still || moved.z >= still) {
        // One movement starts the countdown anew, so the ball has to lie still without a break
        // until it runs out.
        countDown_StopBall = COUNTDOWN_MAX;
    } else if ((countDown_StopBall -= steps) < 0) {
        BallStopped();
    }
}

void BattingYakyuBanScene::BallStopped() {
    // Outside a chance, a ball that comes to rest without a deciding touch is an out.
    if (!m_IsChanceFlying) return Result_Infield();
    // A home run is one wherever it has come down.
    bSkillChance = false;
    Play("55");
    m_eFixResult = HOMERUN;
    SettleHit(DBRequestYakyuBan_BattingPlay::HOMERUN, 0);
}

void BattingYakyuBanScene::Result_Strike() {
    // AddStrike tells whether the batter is out by it. If he isn't, the count stays on this side:
    // no request is sent and the result is shown at once.
    if (m_cData->AddStrike(m_eFixResult)) return Result_Infield();
    FinishBatting();
    StartRoutine(FixResult());
}

void BattingYakyuBanScene::Result_Infield() {
    // Has to come before SettleHit, which clears m_Ball through RemoveBalls. Without a ball the
    // burst stays off.
    ShowBurst(m_Ball);
    m_eFixResult = OUT;
    Play("39");
    Play("74");
    bSkillChance = false;
    SettleHit(DBRequestYakyuBan_BattingPlay::OUT, 0);
}

/// The pitch is decided: nothing that happens from now on counts for it.
void BattingYakyuBanScene::FinishBatting() {
    bPitching = m_bWaitFixResult = m_bHitInField = false;
    YakyuBanData::SetOutChecker(0);
    RemoveBalls();
}

void BattingYakyuBanScene::RemoveBalls() {
    for (const auto& ball : m_BattingManager->GetRigidBalls()) PoolManager::Remove(*ball);
    // The balls have gone back to the pool, so m_Ball must not point to one of them any longer.
    m_Ball = nullptr;
}

void BattingYakyuBanScene::ShowBurst(const Ref<Node>& ball) {
    m_BallBurst->SetActive(false);  // starts it anew
    m_BallBurst->SetPosition(ball ? ball->Position() : Vec3(0));
    m_BallBurst->SetActive(ball.Get() != nullptr);
}

// Its result

ServerAnswer BattingYakyuBanScene::SendBattingPlay(const YakyuBan::PitchResult& result) {
    // Saved before the request leaves. If the connection is lost the result stays saved, and
    // UpdateBattingData sends it at the next start; a reply or a refusal clears it.
    YakyuBanData::SetSaveData(result);
    const auto read = [data = m_cData](const JSONElement& reply) {
        World::Get<BrokenOffPlays>().Accept(SceneType::YAKYUBAN_BATTING);
        YakyuBanData::ClearSaveData();
        data->UpdateParam(reply);
    };
    // What the server refuses must not shut the player out for ever.
    const auto giveUp = [] {
        YakyuBanData::ClearSaveData();
        OnRecieveError();
    };
    return Ask<DBRequestYakyuBan_BattingPlay>(result).Into(read).OrElse(giveUp).IfLost(
        &OnRecieveError);
}

Routine BattingYakyuBanScene::DBRequestResult(YakyuBan::PitchResult result) {
    co_await SendBattingPlay(result).DuringPlay();
    // Read after the answer, because UpdateParam has just brought the battle up to date. FixResult
    // passes it on to the display of the result.
    m_WhetherHaveGetSpecialPoint = !m_cData->incentives.empty();
    co_await FixResult();
}

// Shows the result step by step and then goes on to the next at-bat. It needs m_eFixResult and,
// for anything but a strike or a foul, the server's reply already taken into m_cData.
Routine BattingYakyuBanScene::FixResult() {
    const EBATTING_RESULT result = m_eFixResult;
    m_BattingUI->SetSkipModeEnable(false);
    // A home run is called over the whole screen first.
    co_await Until([] { return !BattingController::I()->PlayingHomerunAnim; });
    co_await m_BattingResultUI->Show(result, m_WhetherHaveGetSpecialPoint);
    if (result == FOUL || result == STRIKE) {
        co_await m_BattingResultScore->Show(m_cData->m_nCurrentStrikeCount, 0);
    } else {
        // Any other result ends the at-bat, so the strikes shown start again from none.
        m_BattingResultScore->ResetStrikeCount();
        if (result == OUT) co_await m_BattingResultScore->Show(0, m_cData->m_nCurrentOutCount());
        co_await m_RunnerUI->Show(result);
    }
    co_await m_BattingResultUI->Hide(result);
    if (BattingManager::IsContinueCombo(result)) co_await CheckIncentive();
    m_BattingUI->TimingGaugeReset();
    co_await StartNextAtBat();
}

Routine BattingYakyuBanScene::CheckIncentive() {
    if (m_cData->incentives.empty()) co_return;
    const CommonData::IncentiveData reward = m_cData->incentives.front();
    const Answer<int> read;
    Dialog<YakyuBanItemGetDialogUI>()->Show(
        reward.title, reward.GetText(CommonData::IncentiveData::TEXTTYPE::GET), reward.GetImgUrl(),
        read, true);
    // Holds up the next at-bat until the player has closed the dialog.
    co_await read;
}

// For developers

Routine BattingYakyuBanScene::CheckPanels() {
    std::string& found = YakyuBanData::stgPanelMessage;
    // The text is shared and outlasts a check, so an earlier finding would otherwise be shown
    // again. If it is still empty afterwards, the message reports 0 collisions.
    found.clear();
    co_await m_PanelUI->PanelCheck_Debug();
    if (found.empty()) found = "衝突件数 0";
    co_await Tell("パネルの衝突確認", found);
    co_await Reset();
}

void BattingYakyuBanScene::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    const Vec4 place = GuiUtil::CreateRectWithScreenRatio(0.8f, 0.1f, 0.3f, 0.1f);
    if (!DebugGui::Button({place.x, place.y, place.z, place.w}, "リセット")) return;
    StartRoutine(Reset());
}

Routine BattingYakyuBanScene::Reset() {
    // Waits for the server's answer, so that the top is opened after the battle has been reset
    // there.
    co_await Ask<DBRequestYakyuBan_ResetBatting>().OrElse(&OnRecieveError);
    OpenScene(SceneType::YAKYUBAN_TOP);
}

}  // namespace game
