#pragma once

#include <string>

#include "game/playback/battle/ScoredEffect.h"
#include "toolkit/SpriteView.h"

namespace game::Playback {

class RichScoresController;

/// A large digit, in silver, or in gold for the side that leads.
class SingleDigitScoreController : public Component {
public:
    void OnWake() override;

    void SetOwner(RichScoresController& owner) { m_owner = &owner; }
    void SetSingleDigit(int digit, bool withAnim);
    void TurnScoreGold();
    void ResetNumberSpriteToNormal();
    void Set2DigitsMode();

private:
    Ref<RichScoresController> m_owner;
    Ref<toolkit::SpriteView> m_normaNumSprite, m_scoredNumSprite;  // silver and gold
    Ref<ScoredEffect> m_normalNumEffect, m_scoredNumEffect;
};

/// The runs of a side, 99 at most.
class OneSideScoreController : public Component {
public:
    void OnWake() override;

    void SetOwner(RichScoresController& owner);
    void SetInitialScore(int score) { SetScore(score, false); }
    void SetScore(int score, bool withAnime);
    void TurnScoreGold();
    void ResetNumberSpriteToNormal();

private:
    Ref<SingleDigitScoreController> m_1digitCon, m_10digitCon;
};

/// The large score of both sides; the player's is on the left.
class RichScoresController : public Component {
public:
    void OnWake() override;

    /// Without the effect, which then also comes for the score that shows already.
    void SetInitialScore(int scoreLeft, int scoreRight, bool changeToGold);
    void ShowScoreLeft(int score);
    void ShowScoreRight(int score);
    void ChangeWinnerSideToGold();
    void ChangeLoserSideToSilver();  // both, when they are even

private:
    int Lead() const;  // of the player's side

    Ref<OneSideScoreController> m_leftScoreCon, m_rightScoreCon;
    int m_prevScoreLeft = 0, m_prevScoreRight = 0;
};

}  // namespace game::Playback
