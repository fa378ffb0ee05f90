/*
 * Splits the runs of both sides into digits and shows each in silver or gold. A changed score goes
 * down from the controller through its side to the digits, where the silver number fades out while
 * the gold one appears. When the gold effect ends, the digit calls back up to the controller,
 * which compares the runs in MatchResult and turns the side that doesn't lead back to silver.
 * SetInitialScore has to come first, because it gives the digits the owner they call.
 */
#include "game/playback/battle/RichScoresController.h"

#include <algorithm>
#include <utility>

#include "game/playback/battle/MatchResult.h"

namespace game::Playback {

COMPONENT(RichScoresController)
COMPONENT(OneSideScoreController)
COMPONENT(SingleDigitScoreController)

// A digit

void SingleDigitScoreController::OnWake() {
    const Ref<Node> silver = Owner().Find("NormalNumber"), gold = Owner().Find("ScoredNumber");
    m_normaNumSprite = silver->Get<toolkit::SpriteView>();
    m_normalNumEffect = silver->Get<ScoredEffect>();
    m_scoredNumSprite = gold->Get<toolkit::SpriteView>();
    m_scoredNumEffect = gold->Get<ScoredEffect>();
    gold->SetActive(false);
}

void SingleDigitScoreController::SetSingleDigit(int digit, bool withAnim) {
    const std::string silver = fmt::format("silver_{}", digit);
    // The gold sprite changes at once, but with the effect the silver one keeps the old number
    // until it has faded out. The name is captured by value because it is needed only then.
    m_scoredNumSprite->SetSprite(fmt::format("gold_{}", digit));
    if (!withAnim) {
        m_normaNumSprite->Owner().SetActive(true);
        m_normaNumSprite->SetSprite(silver);
        return;
    }
    m_normalNumEffect->PlayDisapperEffect([this, silver] { m_normaNumSprite->SetSprite(silver); });
    m_scoredNumSprite->Owner().SetActive(true);
    // Whoever scores turns gold at first, even when behind. This call then takes the gold away
    // unless his side leads.
    m_scoredNumEffect->PlayAppearEffect([this] { m_owner->ChangeLoserSideToSilver(); });
}

void SingleDigitScoreController::TurnScoreGold() {
    m_scoredNumSprite->Owner().SetActive(true);
    m_normaNumSprite->Owner().SetActive(false);
}

void SingleDigitScoreController::ResetNumberSpriteToNormal() {
    m_scoredNumSprite->Owner().SetActive(false);
    m_normaNumSprite->Owner().SetActive(true);
}

void SingleDigitScoreController::Set2DigitsMode() {
    m_normalNumEffect->SetIs2Digits(true);
    m_scoredNumEffect->SetIs2Digits(true);
}

// A side

void OneSideScoreController::OnWake() {
    m_1digitCon = Owner().Find("Digit1")->Get<SingleDigitScoreController>();
    m_10digitCon = Owner().Find("Digit10")->Get<SingleDigitScoreController>();
}

// Hides the tens as well, until SetScore meets a score above nine.
void OneSideScoreController::SetOwner(RichScoresController& owner) {
    m_1digitCon->SetOwner(owner);
    m_10digitCon->SetOwner(owner);
    m_10digitCon->Owner().SetActive(false);
}

void OneSideScoreController::SetScore(int score, bool withAnime) {
    // Keeps the score to two digits: 12 becomes 1 and 2, while 104 shows as 99.
    score = std::clamp(score, 0, 99);
    if (score > 9) {
        m_10digitCon->Owner().SetActive(true);
        m_10digitCon->SetSingleDigit(score / 10, withAnime);
        m_1digitCon->Set2DigitsMode();
        m_10digitCon->Set2DigitsMode();
    }
    m_1digitCon->SetSingleDigit(score % 10, withAnime);
}

void OneSideScoreController::TurnScoreGold() {
    m_1digitCon->TurnScoreGold();
    // Does no harm below ten runs: this switches the nodes inside the tens digit, whose own node
    // stays hidden.
    m_10digitCon->TurnScoreGold();
}

void OneSideScoreController::ResetNumberSpriteToNormal() {
    m_1digitCon->ResetNumberSpriteToNormal();
    m_10digitCon->ResetNumberSpriteToNormal();
}

// Both

void RichScoresController::OnWake() {
    m_leftScoreCon = Owner().Find("DigitsLeft")->Get<OneSideScoreController>();
    m_rightScoreCon = Owner().Find("DigitsRight")->Get<OneSideScoreController>();
}

void RichScoresController::SetInitialScore(int scoreLeft, int scoreRight, bool changeToGold) {
    m_leftScoreCon->SetOwner(*this);
    m_rightScoreCon->SetOwner(*this);
    m_leftScoreCon->SetInitialScore(scoreLeft);
    m_rightScoreCon->SetInitialScore(scoreRight);
    if (changeToGold) ChangeWinnerSideToGold();
}

void RichScoresController::ShowScoreLeft(int score) {
    // Stores the new score and compares the old one in a single step, so a repeated score doesn't
    // start the effect again. As the stored value starts at 0, a first score of 0 does nothing.
    if (std::exchange(m_prevScoreLeft, score) != score) m_leftScoreCon->SetScore(score, true);
}

void RichScoresController::ShowScoreRight(int score) {
    if (std::exchange(m_prevScoreRight, score) != score) m_rightScoreCon->SetScore(score, true);
}

// Positive when the player's side is ahead, 0 when even. It reads the runs of the match and not
// the digits shown, so these must be up to date when an effect ends.
int RichScoresController::Lead() const {
    const MatchResult& match = *MatchResult::GetData();
    const auto& runs = match.Progress.CurrentRuns;
    return runs[match.MyOffenceOrder] - runs[match.OpponentOffenceOrder()];
}

void RichScoresController::ChangeWinnerSideToGold() {
    if (Lead() > 0) m_leftScoreCon->TurnScoreGold();
    if (Lead() < 0) m_rightScoreCon->TurnScoreGold();
}

void RichScoresController::ChangeLoserSideToSilver() {
    // At 3 to 3 the lead is 0, both conditions hold and both sides turn silver. With two digits
    // this is called once for each of them; the second call sets the same state again.
    if (Lead() <= 0) m_leftScoreCon->ResetNumberSpriteToNormal();
    if (Lead() >= 0) m_rightScoreCon->ResetNumberSpriteToNormal();
}

}  // namespace game::Playback
