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
    const Speeds wished = AtBatScene::WishSpecialBall(m_eBallType, usual);
    return {std::max(SlowestBall, wished.low), std::max(SlowestBall, wished.high)};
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
