#include "game/batting/modes/QuestBattingScene.h"

#include "game/ui/GUIOverlayManager.h"

namespace game {

void QuestBattingScene::StartGame() {
    const BattingData2016::BaseData& record = Record();
    AtBatScene::StartGame(
        std::make_shared<BatterParam>(record.GetCurBatter()),
        record.pitcher ? record.pitcher : std::make_shared<PitcherParam>(record.user.team),
        record.stage.GetGlobeId());
}

// The pitch

void QuestBattingScene::BeginPitchingCallback() {
    m_eBallType = Record().stage.GetRandomSpecialBallType();
}

QuestBattingScene::Speeds QuestBattingScene::WishSpecialBall(Speeds usual) {
    using enum ETHROW_BALL_TYPE;
    const auto isOneOf = [this](auto... types) { return ((m_eBallType == types) || ...); };
    const bool isFast = isOneOf(HISPEED, HIDE_HISPEED, FLASH_HISPEED);
    // All three, each time: a challenge pitch leaves them as they were.
    m_BattingManager->SetHideBall(isOneOf(HIDE, HIDE_HISPEED, HIDE_LOWSPEED));
    m_BattingManager->SetFlashBall(isOneOf(FLASH, FLASH_HISPEED, FLASH_LOWSPEED));
    m_BattingManager->SetHiSpeedBall(isFast);
    if (isFast) return {usual.high + HISPEED_RANGE, usual.high + HISPEED_RANGE};
    if (isOneOf(LOWSPEED, HIDE_LOWSPEED, FLASH_LOWSPEED)) {
        return {std::max(SlowestBall, usual.low + LOWSPEED_RANGE),
                std::max(SlowestBall, usual.low + 2 * LOWSPEED_RANGE)};
    }
    return usual;
}

// Dialogs

void QuestBattingScene::WhenNothingIsAsked(Action action) {
    if (!GUIOverlayManager::I()->IsDialogOpen()) return action();
    StartRoutine(AfterDialogs(std::move(action)));
}

Routine QuestBattingScene::AfterDialogs(Action action) {
    co_await NothingIsAsked();
    action();
}

Wait QuestBattingScene::NothingIsAsked() {
    return Until([] { return !GUIOverlayManager::I()->IsDialogOpen(); });
}

}  // namespace game
