/*
 * Connects a scene to its BattingManager. StartGame hooks up the callbacks and loads the game;
 * once loaded, pitching is stopped until a derived scene allows it. Every release stops it again
 * in the base callback, so each further pitch needs AllowPitching, at once or through the
 * countdown in OnFrame. Derived scenes choose the ball and its speed and deal with the result.
 */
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
    // The play may have changed the time scale or paused; the next scene must start at normal
    // speed.
    Time::SetScale(1);
    UnloadAtlas(m_AtlasBatting);
    // Comes after the atlas is unloaded, so that what only the atlas used can go too.
    Resources::DestroyUnused();
}

void AtBatScene::ChangeTo(SceneType scene) {
    SceneManager::I()->changeSceneToGame(scene, false, ScreenAnimation::Type::BLACK_FADE);
}

void AtBatScene::ForceChangeTo(SceneType scene) {
    SceneManager::I()->ForceChangeScene(SceneManager::GetToGameArg(scene));
}

// The game

void AtBatScene::HearGame() {
    BattingManager& game = *m_BattingManager;
    game.SetBeginPitchingCallback(Bind(this, &AtBatScene::BeginPitchingCallback));
    game.SetPreBallReleaseCallback(Bind(this, &AtBatScene::PreBallReleaseCallback));
    game.SetBallReleaseCallback(Bind(this, &AtBatScene::BallReleaseCallback));
    game.SetBattingResultCallback(Bind(this, &AtBatScene::BattingResultCallback));
    game.SetHomerunEffectCallback(Bind(this, &AtBatScene::BattingEffectCallback));
}

void AtBatScene::StartGame(std::shared_ptr<BatterParam> batter,
                           std::shared_ptr<PitcherParam> pitcher, GlobeId globe) {
    // The callbacks are in place before loading begins, so no event of the game is missed.
    HearGame();
    m_BattingManager->Load(std::move(batter), std::move(pitcher), GameData::StadiumDataModel, globe,
                           Bind(this, &AtBatScene::LoadedCallBack));
}

void AtBatScene::StartGame(std::shared_ptr<BatterParam> batter, EBATTINGMACHINE_TYPE machine,
                           GlobeId globe) {
    HearGame();
    m_BattingManager->Load(std::move(batter), machine, nullptr, globe,
                           Bind(this, &AtBatScene::LoadedCallBack));
}

void AtBatScene::LoadedCallBack() {
    // Holds the pitcher back while the screen still fades in.
    m_BattingManager->SetStopPitching(true);
    notifyEndPrepareScene(Bind(this, &AtBatScene::FadeEndCallback));
    SoundCalls::PlayBGMById(m_Music, 1);
}

AtBatScene::Speeds AtBatScene::WishSpecialBall(ETHROW_BALL_TYPE type, Speeds usual) {
    using enum ETHROW_BALL_TYPE;
    constexpr int fixedSpeed = 105;
    const auto isOneOf = [type](auto... types) { return ((type == types) || ...); };
    const bool isFast = isOneOf(HISPEED, HIDE_HISPEED, FLASH_HISPEED, FAKE_HISPEED, RISING_HISPEED);
    const bool isSlow =
        isOneOf(LOWSPEED, HIDE_LOWSPEED, FLASH_LOWSPEED, FAKE_LOWSPEED, RISING_LOWSPEED);
    // All, each time: a challenge pitch leaves them as they were.
    m_BattingManager->SetHideBall(isOneOf(HIDE, HIDE_HISPEED, HIDE_LOWSPEED));
    m_BattingManager->SetFlashBall(isOneOf(FLASH, FLASH_HISPEED, FLASH_LOWSPEED));
    m_BattingManager->SetFakeBall(isOneOf(FAKE, FAKE_HISPEED, FAKE_LOWSPEED));
    m_BattingManager->SetMeteorBall(isOneOf(METEOR, METEOR_FIXSPEED));
    m_BattingManager->SetRisingBall(isOneOf(RISING, RISING_HISPEED, RISING_LOWSPEED));
    m_BattingManager->SetHiSpeedBall(isFast);
    // With a usual 120 to 140 km/h a fast ball gets 170 for both ends.
    if (isFast) return {usual.high + HISPEED_RANGE, usual.high + HISPEED_RANGE};
    // With a usual low of 120 this gives 70 and 20, which SetClampedSpeed turns into 70 and 60.
    if (isSlow) return {usual.low + LOWSPEED_RANGE, usual.low + 2 * LOWSPEED_RANGE};
    if (type == METEOR_FIXSPEED) return {fixedSpeed, fixedSpeed};
    return usual;
}

void AtBatScene::SetClampedSpeed(Speeds speeds) {
    constexpr int slowest = 60, fastest = 220;
    m_BattingManager->SetBallSpeed(std::clamp(speeds.low, slowest, fastest),
                                   std::clamp(speeds.high, slowest, fastest));
}

void AtBatScene::BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) {
    if (m_PitchingInfo) StartRoutine(ShowPitch(nBallSpeed, ePitchType));
    // One permission covers one pitch: without this the pitcher could throw again before the
    // result has been dealt with.
    m_BattingManager->SetStopPitching(true);
}

Routine AtBatScene::ShowPitch(int nBallSpeed, EPITCHTYPE ePitchType) {
    // Waits half of the time that belongs to this speed, so the display changes while the ball is
    // on its way.
    co_await Seconds(m_BattingManager->GetSpeedToTime(nBallSpeed) / 2);
    m_PitchingInfo->SetInfo(static_cast<float>(nBallSpeed), ePitchType, false);
}

void AtBatScene::AllowPitchingLater() {
    // Only starts the countdown; OnFrame does the rest. The pause has to be above 0, since OnFrame
    // takes 0 as no countdown running.
    m_fWaitPitchingTime = m_WaitPitchingTime;
}

Routine AtBatScene::ShowLastBall() {
    // The flag is first read after this wait, so a home run animation that begins within it is
    // still waited for.
    co_await Seconds(1.4f);
    while (m_BattingManager->PlayingHomerunAnim) co_await NextFrame();
}

void AtBatScene::OnFrame() {
    if (m_fWaitPitchingTime <= 0) return;
    m_fWaitPitchingTime -= Time::Delta();
    // The check above lets only a running countdown through, so this is met once, in the frame
    // that uses up the rest.
    if (m_fWaitPitchingTime <= 0) AllowPitching();
}

void AtBatScene::TogglePause(bool bPauseUI) {
    // Flips whatever state the game is in, so a second call takes back the first. The menu's
    // continue button relies on that through OnClickContinue.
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
