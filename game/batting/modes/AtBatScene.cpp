#include "game/batting/modes/AtBatScene.h"

#include "game/app/GameData.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/play/GuiTop.h"

namespace game {

void AtBatScene::OnBegin() {
    if (const auto& widgets = GuiTop::I()) widgets->Init(*m_BattingManager);
    LoadAtlas(m_AtlasBatting, AssetBundleId::BATTING2016, "Batting");
    if (m_PauseMenu) m_PauseMenu->Hide();
}

void AtBatScene::onLeaveScene() {
    Time::SetScale(1);
    UnloadAtlas(m_AtlasBatting);
    Resources::DestroyUnused();
}

void AtBatScene::ChangeTo(SceneType scene) {
    SceneManager::I()->changeSceneToGame(scene, false, ScreenAnimation::Type::BLACK_FADE);
}

void AtBatScene::ForceChangeTo(SceneType scene) {
    SceneManager::I()->ForceChangeScene(SceneManager::GetToGameArg(scene));
}

// The game

void AtBatScene::StartGame(std::shared_ptr<BatterParam> batter,
                           std::shared_ptr<PitcherParam> pitcher, GlobeId globe) {
    BattingManager& game = *m_BattingManager;
    game.SetBeginPitchingCallback(Bind(this, &AtBatScene::BeginPitchingCallback));
    game.SetPreBallReleaseCallback(Bind(this, &AtBatScene::PreBallReleaseCallback));
    game.SetBallReleaseCallback(Bind(this, &AtBatScene::BallReleaseCallback));
    game.SetBattingResultCallback(Bind(this, &AtBatScene::BattingResultCallback));
    game.SetHomerunEffectCallback(Bind(this, &AtBatScene::BattingEffectCallback));
    game.Load(std::move(batter), std::move(pitcher), GameData::StadiumDataModel, globe,
              Bind(this, &AtBatScene::LoadedCallBack));
}

void AtBatScene::LoadedCallBack() {
    m_BattingManager->SetStopPitching(true);
    notifyEndPrepareScene(Bind(this, &AtBatScene::FadeEndCallback));
    SoundCalls::PlayBGMById("batting2016", 1);
}

void AtBatScene::SetClampedSpeed(Speeds speeds) {
    constexpr int slowest = 60, fastest = 220;
    m_BattingManager->SetBallSpeed(std::clamp(speeds.low, slowest, fastest),
                                   std::clamp(speeds.high, slowest, fastest));
}

void AtBatScene::BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) {
    if (m_PitchingInfo) StartRoutine(ShowPitch(nBallSpeed, ePitchType));
    m_BattingManager->SetStopPitching(true);
}

Routine AtBatScene::ShowPitch(int nBallSpeed, EPITCHTYPE ePitchType) {
    co_await Seconds(m_BattingManager->GetSpeedToTime(nBallSpeed) / 2);
    m_PitchingInfo->SetInfo(static_cast<float>(nBallSpeed), ePitchType, false);
}

void AtBatScene::AllowPitchingLater() {
    m_fWaitPitchingTime = m_WaitPitchingTime;
}

void AtBatScene::OnFrame() {
    if (m_fWaitPitchingTime <= 0) return;
    m_fWaitPitchingTime -= Time::Delta();
    if (m_fWaitPitchingTime <= 0) AllowPitching();
}

void AtBatScene::TogglePause(bool bPauseUI) {
    const bool isPaused = !m_BattingManager->GetPause();
    m_BattingManager->SetPause(isPaused);
    if (!bPauseUI || !m_PauseMenu) return;
    if (isPaused) {
        m_PauseMenu->Show(Bind(this, &AtBatScene::OnClickContinue));
    } else {
        m_PauseMenu->Hide();
    }
}

}  // namespace game
