/*
 * Runs one pitching game as a state machine. Each update asks Next for a following state, works
 * out from the change which state was entered, and passes that on to the ball, the players, the
 * danger zone and the score, in that order. The outcome of a pitch is settled as soon as the ball
 * leaves the hand, and the later steps of the flight branch on that stored result. IngameFactory
 * chooses the score keeping that fits the kind of game.
 */
#include "game/pitching/sling/SlingPitchingStatus.h"

#include "game/pitching/sling/SlingPitchingUtil.h"

namespace game::SlingPitching {

// Players

void PlayersIndexStatus::OnUpdate(const SlingPitchingInput& input, IngameState entered) {
    constexpr int orderLength = 9;
    // The order wraps after nine batters: from index 8 the next is (8 + 1) % 9 = 0.
    if (entered == IngameState::ChangeBatter_CutScene) {
        m_currentBatterIndex = (m_currentBatterIndex + 1) % orderLength;
    } else if (entered == IngameState::ChangePitcher_CutScene) {
        m_currentPitcherIndex = input.ui.ChangePitcherIndex;
    }
}

// The remainder keeps a chosen index inside the list: index 5 among 4 pitchers gives pitcher 1.
// The list must hold at least one pitcher, or the remainder has nothing to divide by.
const PitcherParam& PlayersIndexStatus::GetCurrentPitcher() const {
    return *m_players
                .pitchers[static_cast<size_t>(m_currentPitcherIndex) % m_players.pitchers.size()];
}

// Wraps by the real length of the list, so a look ahead runs on into the next round: with 9
// batters, index 7 and later = 3 give 10 % 9 = 1.
const BatterData& PlayersIndexStatus::GetBatter(int later) const {
    return m_players
        .batters[static_cast<size_t>(m_currentBatterIndex + later) % m_players.batters.size()];
}

// The game

SlingPitchingStatus::SlingPitchingStatus(std::shared_ptr<const SlingPitchingData> data,
                                         std::unique_ptr<ScoreStatus> score)
    : m_data(std::move(data)), m_score(std::move(score)), m_playersIndex(m_data->players) {}

bool SlingPitchingStatus::IsLeftHandPitcher() const {
    return m_playersIndex.GetCurrentPitcher().Type() == PitcherParam::PitcherType::LEFT_HAND;
}

bool SlingPitchingStatus::IsRightHandBatter() const {
    return m_playersIndex.GetCurrentBatter().param.Type() == BatterParam::BatterType::RIGHT_HAND;
}

// The aimed point is turned into zone units first, then looked up in the danger zone as it stands
// at m_now.
PartitionArea SlingPitchingStatus::GetCurrentPartitonArea() const {
    return GetCurrentDangerZone().AreaOf(
        SlingPitchingUtil::StrikeZone::ScenePosToPos01(m_ball.ImpactPos()));
}

void SlingPitchingStatus::OnUpdate(const SlingPitchingInput& input, float now) {
    // Set before Next runs, since Next tests the ball's arrival against this time.
    m_now = now;
    const IngameState next = Next(input);
    // Taken over in every update, even without a change. Both states are then equal and
    // OnChangeStateTo gives None, so an entry is reported for one update only.
    prevIngameState = currentState;
    if (next != IngameState::None) currentState = next;

    const IngameState entered = OnChangeStateTo();
    if (entered == IngameState::PlayBall) {
        m_score->Init(m_data->playData);
        m_dangerZone.SetSpeed(m_data->playData.dangerSpeed);
    }
    m_ball.OnUpdate(input, currentState, entered, now);
    // The index moves on before the hand and the batter's zone are read below. The other way
    // round, both would still belong to the player who is leaving.
    m_playersIndex.OnUpdate(input, entered);
    m_ball.SetLeftHand(IsLeftHandPitcher());
    m_dangerZone.OnUpdate(input, currentState, entered, now);
    m_score->OnUpdate(currentState, entered);
    if (entered == IngameState::PlayBall || entered == IngameState::ChangeBatter_CutScene) {
        m_dangerZone.UpdateFromBatterData(m_playersIndex.GetCurrentBatter());
    } else if (entered == IngameState::BallMove_PitcherToImpactPos) {
        // Comes after the updates above, because the result is built from the ball and the danger
        // zone of this very frame.
        SettlePitch();
    } else if (entered == IngameState::PitchResult) {
        m_dangerZone.UpdatePositionModifier(m_ballResult.ImpactPosition01, now);
    }
}

// The result is made from the danger zone and the score as they stood before this pitch. Only then
// do these two take the pitch in, so the order of the lines matters.
void SlingPitchingStatus::SettlePitch() {
    m_ballResult = BallResultStatus(m_ball, m_dangerZone, *m_score);
    m_dangerZone.SetLastPitchType(m_ballResult.PitchType);
    m_score->UpdateFromResult(m_ballResult);
}

// Gives the state to go to, or None to stay. It changes nothing itself, and the game takes at most
// one step per update; a state without a condition, such as PitcherPositioning, lasts for one
// update.
IngameState SlingPitchingStatus::Next(const SlingPitchingInput& input) const {
    using enum IngameState;
    const SlingPitchingInput::UI& ui = input.ui;
    const bool isChosen = ui.selectedPitchType != EPITCHTYPE::NONE;
    switch (currentState) {
        case Loading:
            return PlayBall;
        case PlayBall:
            return ui.EndPlayBall ? PitcherPositioning : None;
        case PitcherPositioning:
            return ThrowUI_Wait;
        case ThrowUI_Wait:
            // A flick may come and go within a frame: then only the type tells of it.
            if (ui.Touch_BallThrow || isChosen) return ThrowUI_SelectPitchType;
            // Reached only without a throw, so a throw goes before both screens, and the change of
            // pitcher before the help.
            if (ui.ShowChangePitcherUI) return ChangePitcher_UI;
            return ui.IsOpenHelp ? Help_UI : None;
        case ThrowUI_SelectPitchType:
            // The choice stays open while the touch lasts. Letting go without a type leads back to
            // waiting.
            if (ui.Touch_BallThrow) return None;
            return isChosen ? PitcherThrowMotion : ThrowUI_Wait;
        case PitcherThrowMotion:
            return input.pitcher.ReleaseBall ? BallMove_PitcherToImpactPos : None;
        case BallMove_PitcherToImpactPos:
            return m_ball.IsBallReachImpactPos(m_now) ? BallMove_OnImpact : None;
        case BallMove_OnImpact:
            // Needs no input, as the result is already known: a foul or an out goes off the bat, a
            // whiff on to the catcher.
            return SlingPitchingUtil::IsBattingSuccess(m_ballResult.Result)
                       ? BallMove_BattingSuccess
                       : BallMove_ImpactPosToCatcher;
        case BallMove_ImpactPosToCatcher:
            return m_ball.IsBallReachCathcerPos(m_now) ? PitchResult : None;
        case BallMove_BattingSuccess:
            return PitchResult;
        case PitchResult:
            if (!ui.EndPitchingResult || input.timeline.PlayingFinalBallCutScene) return None;
            // Tested before the change of batter, so a last pitch that also calls for a new batter
            // still ends the game.
            if (m_score->IsEnd()) return Finish;
            return m_score->IsNeedChangeBatter ? ChangeBatter_CutScene : PitcherPositioning;
        case ChangeBatter_CutScene:
            return ui.EndChangeBatter ? PitcherPositioning : None;
        case ChangePitcher_UI:
            // The players take over the new index only on entering the cutscene, so the old one is
            // still there to compare with. Closing the screen with the same index changes nothing.
            if (ui.ChangePitcherIndex != m_playersIndex.CurrentPitcherIndex()) {
                return ChangePitcher_CutScene;
            }
            return ui.ShowChangePitcherUI ? None : ThrowUI_Wait;
        case ChangePitcher_CutScene:
            return ui.EndChangePitcherNotify ? PitcherPositioning : None;
        case Help_UI:
            return ui.IsOpenHelp ? None : ThrowUI_Wait;
        // Nothing leads out of Finish: None keeps the game there.
        case Finish:
        case None:
            break;
    }
    return None;
}

std::unique_ptr<SlingPitchingStatus> IngameFactory::Create(
    std::shared_ptr<const SlingPitchingData> data) {
    std::unique_ptr<ScoreStatus> score;
    switch (data->gameType) {
        case SlingPitchingData::GameType::MISSION:
            score = std::make_unique<NormalScoreStatus>();
            break;
        case SlingPitchingData::GameType::COMBO:
            score = std::make_unique<ComboScoreStatus>();
            break;
        case SlingPitchingData::GameType::DRAMA:
            score = std::make_unique<DramaScoreStatus>();
            break;
        case SlingPitchingData::GameType::SUGOROKU:
            score = std::make_unique<SugorokuScoreStatus>();
            break;
    }
    // The data is handed over only here, after its gameType has been read.
    return std::make_unique<SlingPitchingStatus>(std::move(data), std::move(score));
}

}  // namespace game::SlingPitching
