/*
 * Runs the close of a match as a chain of timed steps. ShowGameSet waits, then ShowMatchResult
 * compares the totals and starts either the loss display or the win effect. When the loss display
 * ends, ResultShowComplete offers the way out; OnShowComplete does the same for a BattleWinEffect.
 * Init must come first, as it links the loss display to its follow-up.
 */
#include "game/playback/battle/BattleEndEffectController.h"

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/playback/battle/BattleUI.h"
#include "game/playback/battle/MatchResult.h"

namespace game::Playback {

COMPONENT(BattleEndEffectController)
COMPONENT(BattleWinEffect)

void BattleWinEffect::OnShowComplete() {
    m_NextButton->SetActive(true);
    Tween::Wait(*this, {.seconds = ChangeSceneDelaySec, .onComplete = BackButtonController::Leave});
}

void BattleEndEffectController::Init() {
    Owner().SetActive(true);
    m_winEffectCon->Reset();
    m_winOrLose->Init();
    // The follow-up is given by name, so the string has to match the method registered in METHODS.
    m_winOrLose->SetCompleteTarget(&Owner(), "ResultShowComplete");
}

void BattleEndEffectController::ShowGameSet() {
    m_gameset->SetActive(true);
    Tween::Wait(*this, {.seconds = GameSetDelaySec, .onComplete = [this] { ShowMatchResult(); }});
}

void BattleEndEffectController::ShowMatchResult() {
    m_gameset->SetActive(false);
    const MatchResult& match = *MatchResult::GetData();
    const int my = match.Scores[match.MyOffenceOrder][MatchResult::Total];
    const int opponents = match.Scores[match.OpponentOffenceOrder()][MatchResult::Total];
    const bool isLost = my < opponents;  // a tie is none
    if (isLost) {
        m_winOrLoseSprite->SetSprite("lose");
        m_winOrLoseSprite->SizeToSprite();
        m_winOrLose->Owner().SetActive(true);
        m_winOrLose->Play();
    } else {
        m_winEffectCon->DoPauseAction(nullptr);
    }
    SoundCalls::RestartSE(isLost ? "commentary_50" : "commentary_49-2");
}

void BattleEndEffectController::ResultShowComplete() {
    m_NextButton->SetActive(true);
    Tween::Wait(*this, {.seconds = ChangeSceneDelaySec, .onComplete = BackButtonController::Leave});
}

}  // namespace game::Playback
