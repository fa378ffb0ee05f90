#include "game/events/slugger/batting/BattingYakyuBanScene.h"

#include <algorithm>

#include "engine/data/Date.h"
#include "engine/debug/DebugGui.h"
#include "game/app/GameData.h"
#include "game/app/GuiUtil.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/batting/Ball.h"
#include "game/batting/BattingDirector.h"
#include "game/events/slugger/DBRequestYakyuBan.h"
#include "game/events/slugger/hud/YakyuBanDialogs.h"
#include "game/events/slugger/hud/YakyubanResultDialogs.h"
#include "game/net/NetworkManager.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/StadiumDataModel.h"
#include "game/resources/PoolManager.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(BattingYakyuBanScene)

using YakyuBan::BattingType;
using enum EBATTING_RESULT;

namespace {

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
    using Choice = YakyuBan::TopData;
    NetworkManager::order().request<DBRequestYakyuBan_BattingReady>().run(
        Choice::m_SelectUserID, Choice::m_SelectPitcherIndex, Choice::m_StartRushMode,
        Choice::m_RestartID, Bind(this, &BattingYakyuBanScene::GameStart),
        Bind(this, &BattingYakyuBanScene::OnRecieveError));
    WhetherPlaySpecial = Choice::m_RestartID == 0;
    Choice::m_SelectUserID = Choice::m_SelectPitcherIndex = Choice::m_RestartID =
        Choice::m_StartRushMode = 0;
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

void BattingYakyuBanScene::OnRecieveError(int, const std::string& message) {
    Log::Info("errMessage={}", message);
    Time::SetScale(1);
    ForceChangeTo(SceneType::YAKYUBAN_TOP);
}

void BattingYakyuBanScene::GameStart(const std::string& json) {
    try {
        m_cData = YakyuBanData::Create(JSONElement(json));
    } catch (const std::exception& error) {
        Log::Error("the battle can't be played: {}", error.what());
        return OnRecieveError(0, error.what());
    }
    // What was left open when the program ended counts.
    if (m_cData->UpdateStrike(YakyuBanData::StrikeCount())) {
        YakyuBanData::SetStrikeCount(0);
        YakyuBanData::SetOutChecker(1);
    }
    const int batter = YakyuBanData::BatterLineup(), panel = YakyuBanData::PanelID();
    const float scale = YakyuBanData::PanelScale();
    if (YakyuBanData::OutChecker() == 1) {
        UpdateBattingData(m_cData->m_Status.batter, DBRequestYakyuBan_BattingPlay::OUT, 0);
    } else if (batter == -1 || panel == -1 || scale == -1) {
        LoadGameData();
    } else {
        UpdateBattingData(batter, panel, scale);
    }
}

void BattingYakyuBanScene::UpdateBattingData(int batter, int panel, float scale) {
    const auto onReply = [this](const std::string& json) {
        m_cData->UpdateParam(JSONElement(json));
        LoadGameData();
    };
    SendBattingPlay(batter, panel, scale, Bind(this, onReply));
    // At once: a result that the server refuses must not shut the player out for ever.
    YakyuBanData::ClearSaveData();
}

void BattingYakyuBanScene::LoadGameData() {
    YakyuBanData& data = *m_cData;
    m_NowBatterParam = data.Batter();
    if (!m_NowBatterParam) return OnRecieveError(0, "nobody stands at the plate");
    if (data.m_Stage.pitcher) m_NowPitcherParam = *data.m_Stage.pitcher;
    m_nNowBatter = data.m_Status.batter;

    const auto panels = data.GetEnablePanels();
    const auto special = std::ranges::find(panels, true, &YakyuBanData::BattingPanel::special);
    if (special != panels.end()) m_SpecialPanelId = special->id;
    m_PanelUI->initGameData(data, Bind(this, &BattingYakyuBanScene::Result_HitTarget));
    m_BattingUI->SetScene(*this);
    m_BattingUI->Setup(data);
    m_RunnerUI->Init();
    m_RunnerPositioner->SetRunner(data);
    static_cast<BattingPause_Yakyuban&>(*m_PauseMenu).Init(data);
    m_BattingResultScore->Init(data.m_nCurrentStrikeCount, data.m_nCurrentOutCount());
    if (!WhetherPlaySpecial && m_SpecialPanelId) {
        const int id = *std::exchange(m_SpecialPanelId, std::nullopt);
        m_PanelUI->ChangeSpecialPanel(id, false);
        m_BattingUI->UpdateUI_Special(id);
    }
    LoadGameLayer();
}

void BattingYakyuBanScene::LoadGameLayer() {
    BattingManager& game = *m_BattingManager;
    HearGame();
    const bool isBatting =
        YakyuBanData::DebugMode() != YakyuBanData::DebugModeEnum::DirectionVisualization;
    game.LoadYakyuban(m_NowBatterParam, m_cData->m_Stage.pitcher, GameData::StadiumDataModel,
                      static_cast<GlobeId>(std::max(m_cData->GetGlobeId(), 0)), isBatting,
                      Bind(this, &BattingYakyuBanScene::LoadedCallBack));
    game.SetHomerunEffect(true);
    game.SetHomerunReplay(true);
}

void BattingYakyuBanScene::LoadedCallBack() {
    m_BattingManager->SetStopPitching(true);
    SetBattingRange(BattingType::NONE);  // before the first swing
    notifyEndPrepareScene(Bind(this, &BattingYakyuBanScene::FadeEndCallback));
}

Routine BattingYakyuBanScene::Open() {
    PlayBGM();
    if (m_cData->Finish()) {
        co_await EndBattle();
        co_return;
    }
    const auto debug = YakyuBanData::DebugMode();
    if (debug == YakyuBanData::DebugModeEnum::PanelCollision) CheckPanels();
    if (debug != YakyuBanData::DebugModeEnum::None) co_return;

    const Answer<> introduced, announced;
    m_BattingUI->SetBattleInfo(*m_cData, *m_NowBatterParam, m_NowPitcherParam, introduced);
    co_await introduced;
    Play("umpire_voice_12");
    m_PanelUI->ChangeTargetScale(m_NowBatterParam->charaParam, m_NowPitcherParam.charaParam,
                                 nullptr);
    m_StartUI->ShowHide(announced);
    co_await announced;
    if (!m_cData->m_Status.steal) {
        m_RunnerStateUI->Show(m_cData->GetRunnerParam(), m_cData->lightMode);
    }
    co_await ShowTutorials();
    GUIOverlayManager::I()->ReleaseTexture();
    co_await ShowSkillCutIn();
}

Routine BattingYakyuBanScene::ShowTutorials() {
    using enum TutorialIds;
    for (const TutorialIds id : {YAKYUBAN_BATTING, YAKYUBAN_SKIP, YAKYUBAN_ASSISTGAUGE_BATTING}) {
        if (!UtilTutorial::HaveData(id)) continue;
        if (id == YAKYUBAN_ASSISTGAUGE_BATTING && !YakyuBanData::AssistMode()) continue;
        const Answer<> read;
        UtilTutorial::ShowTutorial(id, read);
        co_await read;
    }
}

// Between two pitches

bool BattingYakyuBanScene::ChangeBatter() {
    if (m_cData->Finish() || m_nNowBatter == m_cData->m_Status.batter) return false;
    m_nNowBatter = m_cData->m_Status.batter;
    m_NowBatterParam = m_cData->Batter();
    const auto& controller = m_BattingManager->BatterController;
    controller->SetParam(m_NowBatterParam);
    controller->SetAnimState(BatterController::BatterState::IDLE);
    SetBattingRange(BattingType::NONE);
    return true;
}

Routine BattingYakyuBanScene::StartNextAtBat() {
    // A window left open would leave time too fast or too slow.
    m_BattingUI->SetSkipModeEnable(false);
    m_WhetherHaveGetSpecialPoint = false;
    if (!m_cData->Finish() && !m_cData->Batter()) {
        OnRecieveError(0, "nobody comes to the plate");
        co_return;
    }
    const bool isNew = ChangeBatter();
    co_await NextFrame();
    BattingDirector::I()->ForceChangeState(BattingState::Playing);
    m_BattingManager->SetStopPitching(true);
    if (m_cData->Finish()) {
        Time::SetScale(1);
        co_await EndBattle();
        co_return;
    }
    ShowBattle();
    if (isNew) co_await IntroduceBatter();
    co_await ShowSkillCutIn();
}

void BattingYakyuBanScene::ShowBattle() {
    const YakyuBanData& data = *m_cData;
    m_BattingUI->UpdateScoreBoard(data.m_Status.runs, data.m_nCurrentStrikeCount,
                                  data.m_nCurrentOutCount(), data.GetRunners());
    m_RunnerPositioner->SetRunner(data);
    PlayBGM();
}

Routine BattingYakyuBanScene::IntroduceBatter() {
    const Answer<> introduced, grown;
    m_PanelUI->ResetTargetScale();
    m_PanelUI->RefleshHitPanel(*m_cData);
    m_bHitInField = false;
    m_BattingUI->SetBattleInfo(*m_cData, *m_NowBatterParam, m_NowPitcherParam, introduced);
    co_await introduced;
    m_RunnerStateUI->Show(m_cData->GetRunnerParam(), m_cData->lightMode);
    m_PanelUI->ChangeTargetScale(m_NowBatterParam->charaParam, m_NowPitcherParam.charaParam, grown);
    co_await grown;
}

void BattingYakyuBanScene::RestartBatting() {
    PlayBGM();
    m_BallBurst->SetActive(false);
    AllowPitchingLater();
}

void BattingYakyuBanScene::SetBattingRange(BattingType type) {
    if (type == BattingType::NONE) type = m_DefaultBattingType;
    if (type == BattingType::MEET && m_cData->m_Status.popFly) type = BattingType::POP;
    const int pitcher = m_NowPitcherParam.charaParam;
    const int percent = pitcher == 0 ? 0 : m_NowBatterParam->charaParam * 100 / pitcher;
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
    YakyuBanData::ClearSaveData();
    const Answer<> announced, read;
    m_FinishUI->ShowHide(announced);
    co_await announced;
    PlayBGM();
    const UtilUIDialogBase::DisplayData data{{YakyubanResultDialogBase::DATA, m_cData}};
    std::deque<DialogDisplayData> dialogs;
    dialogs.push_back({typeid(YakyubanResultUI), data});
    dialogs.push_back({typeid(YakyuBan_RankingResultDialog), data});
    UtilDialog::ShowDialogInSequence(std::move(dialogs), read);
    co_await read;
    ForceChangeTo(SceneType::YAKYUBAN_TOP);
}

void BattingYakyuBanScene::TogglePause(bool withPauseScreen) {
    AtBatScene::TogglePause(false);
    if (!withPauseScreen) return;
    auto& menu = static_cast<BattingPause_Yakyuban&>(*m_PauseMenu);
    if (m_BattingManager->GetPause()) {
        menu.Show(*m_cData, Bind(this, &BattingYakyuBanScene::OnClickContinue));
    } else {
        menu.Hide();
    }
}

// Skills

Routine BattingYakyuBanScene::ShowSkillCutIn() {
    auto& due = m_cData->m_Status;
    if (m_SpecialPanelId) co_await ChangeSpecialPanel(*m_SpecialPanelId);
    if (due.chance) Skill_Chance();
    if (due.steal) co_await Skill_Steal();
    if (due.lucky) co_await Skill_Lucky();
    RestartBatting();
}

Routine BattingYakyuBanScene::ChangeSpecialPanel(int panelId) {
    m_SpecialPanelId.reset();
    if (!dynamic_cast<YakyuBan_HitPanel*>(m_PanelUI->SearchPanel(panelId).Get())) co_return;
    const Answer<> shown, read;
    m_SkillUI->ShowSpecial("4", shown);
    co_await shown;
    const auto panel = m_PanelUI->ChangeSpecialPanel(panelId, true);
    panel->SetTargetScale(
        m_PanelUI->GetTargetScale(panel->Result(), panelId, m_NowBatterParam->charaParam,
                                  m_NowPitcherParam.charaParam),
        nullptr);
    Play("5");
    co_await Seconds(2);
    m_BattingUI->UpdateUI_Special(panelId);
    if (!UtilTutorial::HaveData(TutorialIds::YAKYUBAN_ITEM_PANEL)) co_return;
    GUIOverlayManager::I()->SetTexture();
    UtilTutorial::ShowTutorial(TutorialIds::YAKYUBAN_ITEM_PANEL, read);
    co_await read;
    GUIOverlayManager::I()->ReleaseTexture();
}

void BattingYakyuBanScene::Skill_Chance() {
    SetBattingRange(BattingType::SPHOMERUN);
    m_cData->m_Status.chance = false;
    bSkillChance = true;
}

Routine BattingYakyuBanScene::Skill_Steal() {
    const auto before = m_cData->GetRunners();
    m_cData->m_Status.steal = false;
    const auto runner = m_cData->AdvancedRunner();
    if (!runner) co_return;
    m_RunnerStateUI->Hide(m_cData->lightMode);
    const Answer<> shown, arrived;
    m_SkillUI->Show(*runner, "4", shown);
    co_await shown;
    m_RunnerUI->Setup(before, m_cData->m_Status.runs, 0);
    m_RunnerUI->Steal(before, arrived);
    co_await arrived;
    ShowBattle();
    m_BattingUI->UpdateMap(*m_cData);
    m_RunnerStateUI->Hide(m_cData->lightMode);
}

Routine BattingYakyuBanScene::Skill_Lucky() {
    const int id = m_cData->m_Status.luckyPanel;
    m_cData->m_Status.lucky = false;
    if (!m_PanelUI->SearchPanel(id)) co_return;
    m_RunnerStateUI->Hide(m_cData->lightMode);
    const Answer<> shown;
    m_SkillUI->Show(*m_NowBatterParam, "4", shown);
    co_await shown;
    const auto panel = m_PanelUI->LuckyPanel(id);
    SetSkillCamera(panel->Owner(), YakyuBan::SkillCameraType::PANEL);
    m_PanelUI->ChangeLuckyPanelScale(id);
    Play("5");
    co_await Seconds(2);
    m_SkillCamera->SetActive(false);
    m_BattingUI->UpdateUI_LuckySkill(id, YakyuBan::PanelType::SingleHit);
}

void BattingYakyuBanScene::SetSkillCamera(const Node& target, YakyuBan::SkillCameraType type) {
    const Vec3 place = SetSkillCameraPosition(target, type);
    m_SkillCamera->SetPosition(place);
    m_SkillCamera->SetRotation(LookRotation(target.Position() - place));
    m_SkillCamera->SetActive(true);
}

Vec3 BattingYakyuBanScene::SetSkillCameraPosition(const Node& target,
                                                  YakyuBan::SkillCameraType type) const {
    return type == YakyuBan::SkillCameraType::PANEL ? target.Position() + m_SkillCameraPosition
                                                    : m_HomeBase->Position();
}

// A pitch

void BattingYakyuBanScene::BeginPitchingCallback() {
    const YakyuBanData& data = *m_cData;
    YakyuBanData::SetStrikeCount(data.m_nCurrentStrikeCount + 1);
    m_RunnerUI->Setup(data.GetRunners(), data.m_Status.runs, 0);
    m_RunnerStateUI->Hide(data.lightMode);
    RemoveBalls();  // a foul that still rolls
    m_PanelUI->BeginPitch();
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
    if (!bPitching) return;
    const bool isMissed = IsStrike(eResult);
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    m_BattingUI->SetBattingPosition(
        dynamic_cast<BatterController_YakyuBan&>(*m_BattingManager->BatterController)
            .GetBattingZPos(),
        isMissed || eResult == FOUL);
    YakyuBanData::SetOutChecker(1);
    m_bWaitFixResult = true;
    if (isMissed || eResult == FOUL) {
        if (eResult == FOUL) Play("SportsWhistle");
        m_eFixResult = isMissed ? STRIKE : FOUL;
        return Result_Strike();
    }
    if (bSkillChance && BattingManager::IsHR(eResult)) {
        m_IsChanceFlying = true;
        StartRoutine(ShowChance());
    } else {
        m_BattingUI->SetSkipModeEnable(true);
    }
}

Routine BattingYakyuBanScene::ShowChance() {
    m_BattingUI->SetIsHomeRun(true);
    const Answer<> shown;
    m_SkillUI->Show(*m_NowBatterParam, "4", shown);
    co_await shown;
    m_cData->m_Status.chance = false;
    if (bPitching) m_BattingUI->SetSkipModeEnable(true);
}

void BattingYakyuBanScene::Result_HitTarget(EBATTING_RESULT result, YakyuBan_Target& target,
                                            Node& ball) {
    if (!bPitching || !m_bWaitFixResult) return;
    m_Ball = &ball;
    if (BattingManager::IsHR(result)) {
        if (!std::exchange(bSkillChance, false)) {
            const auto next = [this](int) { StartRoutine(StartNextAtBat()); };
            FinishBatting();
            return Dialog<YakyuBanInformationDialog>()->Show(
                "エラーが発生しました", "予期せぬバッティング結果です", Bind(this, next), true);
        }
        Play("55");
        m_eFixResult = result;
    } else if (result == FOUL) {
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

int BattingYakyuBanScene::PanelValueOf(const YakyuBan_Target& target) const {
    using Request = DBRequestYakyuBan_BattingPlay;
    if (target.Type() == YakyuBan::TargetType::HOMERUN_FOUL && target.Result() == HOMERUN) {
        return Request::HOMERUN;
    }
    if (m_eFixResult == OUT) return Request::OUT;
    return target.Id() == m_cData->m_Status.luckyPanel ? Request::LUCKY : target.Id();
}

void BattingYakyuBanScene::SettleHit(int panel, float scale) {
    FinishBatting();
    DBRequestResult(m_cData->m_Status.batter, panel, scale);
}

void BattingYakyuBanScene::OnFrame() {
    AtBatScene::OnFrame();
    if (m_bWaitFixResult) {
        WatchBall();
    } else {
        countDown_StopBall = COUNTDOWN_MAX;
        BefourBallPosition = Vec3(0);
    }
}

/// Whether it lies still, or has left play without a touch.
void BattingYakyuBanScene::WatchBall() {
    constexpr float still = 0.1f;
    const auto balls = m_BattingManager->GetRigidBalls();
    if (balls.empty()) {
        if (m_IsLaunched) BallStopped();
        return;
    }
    m_IsLaunched = true;
    m_Ball = balls.back();
    const Vec3 moved = glm::abs(m_Ball->LocalPosition() - BefourBallPosition);
    BefourBallPosition = m_Ball->LocalPosition();
    if (moved.x >= still || moved.y >= still || moved.z >= still) {
        countDown_StopBall = COUNTDOWN_MAX;
    } else if (countDown_StopBall-- == 0) {
        BallStopped();
    }
}

void BattingYakyuBanScene::BallStopped() {
    if (!m_IsChanceFlying) return Result_Infield();
    // A home run is one wherever it has come down.
    bSkillChance = false;
    Play("55");
    m_eFixResult = HOMERUN;
    SettleHit(DBRequestYakyuBan_BattingPlay::HOMERUN, 0);
}

void BattingYakyuBanScene::Result_Strike() {
    if (m_cData->AddStrike(m_eFixResult)) return Result_Infield();
    FinishBatting();
    StartRoutine(FixResult());
}

void BattingYakyuBanScene::Result_Infield() {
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
    m_Ball = nullptr;
}

void BattingYakyuBanScene::ShowBurst(const Ref<Node>& ball) {
    m_BallBurst->SetActive(false);  // starts it anew
    m_BallBurst->SetPosition(ball ? ball->Position() : Vec3(0));
    m_BallBurst->SetActive(ball.Get() != nullptr);
}

// Its result

void BattingYakyuBanScene::SendBattingPlay(int batter, int panel, float scale,
                                           DBRequest::ReplyCallback onReply) {
    NetworkManager::order().request<DBRequestYakyuBan_BattingPlay>().run(
        batter, panel, scale, Date::Local(Date::Now()).second, std::move(onReply),
        Bind(this, &BattingYakyuBanScene::OnRecieveError));
}

void BattingYakyuBanScene::DBRequestResult(int batter, int panel, float scale) {
    const auto onReply = [this](const std::string& json) {
        YakyuBanData::ClearSaveData();
        m_cData->UpdateParam(JSONElement(json));
        m_WhetherHaveGetSpecialPoint = !m_cData->incentives.empty();
        StartRoutine(FixResult());
    };
    YakyuBanData::SetSaveData(0, 0, batter, panel, scale);
    SendBattingPlay(batter, panel, scale, Bind(this, onReply));
}

Routine BattingYakyuBanScene::FixResult() {
    const EBATTING_RESULT result = m_eFixResult;
    const bool isOut = result == OUT;
    m_BattingUI->SetSkipModeEnable(false);
    // A home run is called over the whole screen first.
    co_await Until([] { return !BattingController::I()->PlayingHomerunAnim; });
    const Answer<> shown, done, hidden;
    m_BattingResultUI->Show(result, isOut, shown, m_WhetherHaveGetSpecialPoint);
    co_await shown;
    if (result == FOUL || result == STRIKE) {
        m_BattingResultScore->Show(m_cData->m_nCurrentStrikeCount, 0, done);
    } else {
        m_BattingResultScore->ResetStrikeCount();
        if (isOut) {
            m_BattingResultScore->Show(0, m_cData->m_nCurrentOutCount(), done);
        } else {
            m_RunnerUI->Show(result, done);
        }
    }
    co_await done;
    m_BattingResultUI->Hide(result, isOut, hidden);
    co_await hidden;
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
    co_await read;
}

// For developers

void BattingYakyuBanScene::CheckPanels() {
    const auto reset = [](int) {
        const auto leave = [](const std::string&) { OpenScene(SceneType::YAKYUBAN_TOP); };
        NetworkManager::order().request<DBRequestYakyuBan_ResetBatting>().run(leave, nullptr);
    };
    const auto show = [reset = Bind(this, reset)] {
        const std::string& found = YakyuBanData::stgPanelMessage;
        Dialog<InfomationDialog>()->Show("パネルの衝突確認", found.empty() ? "衝突件数 0" : found,
                                         reset, true);
    };
    YakyuBanData::stgPanelMessage.clear();
    m_PanelUI->PanelCheck_Debug(Bind(this, show));
}

void BattingYakyuBanScene::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    const Vec4 place = GuiUtil::CreateRectWithScreenRatio(0.8f, 0.1f, 0.3f, 0.1f);
    if (!DebugGui::Button({place.x, place.y, place.z, place.w}, "リセット")) return;
    const auto leave = [](const std::string&) { OpenScene(SceneType::YAKYUBAN_TOP); };
    NetworkManager::order().request<DBRequestYakyuBan_ResetBatting>().run(
        leave, Bind(this, &BattingYakyuBanScene::OnRecieveError));
}

}  // namespace game
