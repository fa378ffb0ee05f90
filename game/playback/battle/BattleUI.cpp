/*
 * Drives the match screen and its two buttons. Init fills it from the match; after that each play
 * comes in through UpdateGUIs and each change of half through OnInningChanged. Left is the
 * player's own team and right the opponent, while runs are kept by batting side, so the methods
 * translate between the two. Store and Restore carry plates and line score across the player's
 * at-bat in another scene; the runs are in the match's Progress already.
 */
#include "game/playback/battle/BattleUI.h"

#include <cmath>

#include "engine/core/Time.h"
#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/app/UtilSystem.h"
#include "game/playback/battle/BattleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"

namespace game::Playback {

COMPONENT(BattleUI)
COMPONENT(BattleSkipButtonConroller)
COMPONENT(BackButtonController)

// Buttons

void BattleSkipButtonConroller::Init(BattleManager& owner, bool isSkip) {
    m_battleMan = &owner;
    m_isSkip = isSkip;
    m_battleMan->SetSkipMode(isSkip);
    ChangeButtonDisplay();
}

void BattleSkipButtonConroller::ToggleSkip() {
    m_isSkip = !m_isSkip;
    m_battleMan->SetSkipMode(m_isSkip);
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_NO);
    ChangeButtonDisplay();
}

void BattleSkipButtonConroller::ChangeButtonDisplay() {
    const auto sprite = Get<SpriteView>();
    sprite->SetSprite(m_isSkip ? "disable_skip" : "skip");
    sprite->SizeToSprite();
}

void BackButtonController::OnFrame() {
    // Swings between 0.9 and 1.1. The sine advances 0.1 a frame, so one beat takes about 63
    // frames, however long a frame lasts.
    const float scale = 1 + 0.1f * std::sin(0.1f * static_cast<float>(Time::Frame()));
    Owner().SetLocalScale({scale, scale, 1});
}

void BackButtonController::OnTouch() {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_OK);
    Leave();
}

// Apart from OnTouch, the timers at the end of a match use this as their callback, so it relies on
// no button object.
void BackButtonController::Leave() {
    SceneManager::I()->changeScene("", false, ScreenAnimation::Type::BLACK_SHUTTER);
}

// The screen

void BattleUI::Init(BattleManager& owner, const MatchResult& match) {
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    const TeamData& player = match.TeamDataList[match.MyOffenceOrder];
    const TeamData& opponent = match.TeamDataList[match.OpponentOffenceOrder()];
    UtilSystem::SetTeamMascotIcom(m_teamLogoLeft, player.Id);
    UtilSystem::SetTeamMascotIcom(m_teamLogoRight, opponent.Id);
    m_leftOrderCon->Init(match);
    m_rightOrderCon->Init(match);
    m_scoreBoardCon->Init(match, owner);
    m_bsoCon->Init();
    m_runnerCon->Init();
    m_headerCon->Init(match);
    m_leftOffenceCon->Setup(player);
    m_rightOffenceCon->Setup(opponent);
    m_richScoreCon->SetInitialScore(0, 0, false);
    m_skipCon->Init(owner, match.Progress.IsSkipMode);
    m_backButtonCon->Owner().SetActive(false);
}

void BattleUI::UpdateGUIs(MatchResult& match, bool showsFinalScores) {
    MatchProgress& progress = match.Progress;
    const BattingResult& play = progress.CurrentBattingResult();
    m_runnerCon->SetRunners(play.RunnersFlag);
    // These are the outs before this play, at most 2, since MainUpdate counts the play's own out
    // afterwards.
    m_bsoCon->SetBSOCount(progress.OutCount);
    const bool isLeft = progress.TopBottom == match.MyOffenceOrder;
    (isLeft ? m_leftCurrentOrder : m_rightCurrentOrder)->MoveOrder(play.BattingOrder);
    (isLeft ? m_rightOrderCon : m_leftOrderCon)->UpdatePitcherName(match);
    ShowCell(match, showsFinalScores);
    // A running sum, so a second call for the same play would count its runs twice. With runs {2,
    // 1}, TopBottom 0 and 2 batted in, it becomes {4, 1}; if the player's team bats second, left
    // shows 1 and right 4.
    progress.CurrentRuns[progress.TopBottom] += play.RunsBattedIn;
    m_richScoreCon->ShowScoreLeft(progress.CurrentRuns[match.MyOffenceOrder]);
    m_richScoreCon->ShowScoreRight(progress.CurrentRuns[match.OpponentOffenceOrder()]);
}

void BattleUI::ShowCell(const MatchResult& match, bool showsFinalScores) {
    const MatchProgress& progress = match.Progress;
    const int inning = progress.Inning, half = progress.TopBottom;
    // Final runs take precedence over the no-attack mark. Innings count from 1 and the array from
    // 0, so the 3rd inning is read at index 2.
    if (showsFinalScores) {
        m_scoreBoardCon->SetScore(match.Scores[half][inning - 1], inning, half);
    } else if (match.GetCurrentInningResult().IsNoAttack) {
        m_scoreBoardCon->SetNoAttack(inning, half);
    } else {
        m_scoreBoardCon->AddScore(progress.CurrentBattingResult().RunsBattedIn, inning, half,
                                  false);
    }
}

void BattleUI::OnInningChanged(const MatchResult& match) {
    m_headerCon->SetInningText(match.Progress.Inning, match.Progress.TopBottom);
    MoveCurrentOrderPlateToPitcher(match);
}

void BattleUI::MoveCurrentOrderPlateToPitcher(const MatchResult& match) {
    // With TopBottom 0 and MyOffenceOrder 1 the left team fields. The batting side's plate stays
    // put until its first play moves it.
    const bool isLeftInTheField = match.Progress.TopBottom != match.MyOffenceOrder;
    (isLeftInTheField ? m_leftCurrentOrder : m_rightCurrentOrder)
        ->MoveOrder(CurrentOrderPlate::PitcherRow);
}

void BattleUI::Store(MatchProgress& progress) const {
    progress.OrderLeft = m_leftCurrentOrder->GetOrder();
    progress.OrderRight = m_rightCurrentOrder->GetOrder();
    progress.ScoreArray = m_scoreBoardCon->GetScoreArray();
    progress.ScoreBoardPos = m_scoreBoardCon->GetLocalPos();
}

void BattleUI::Restore(const MatchResult& match) {
    const MatchProgress& progress = match.Progress;
    m_leftCurrentOrder->MoveOrder(progress.OrderLeft);
    m_rightCurrentOrder->MoveOrder(progress.OrderRight);
    m_scoreBoardCon->Restore(progress);
    m_richScoreCon->SetInitialScore(progress.CurrentRuns[match.MyOffenceOrder],
                                    progress.CurrentRuns[match.OpponentOffenceOrder()], true);
}

void BattleUI::OnClickMisc(const Ref<Node>& obj) {
    Debug::Log("OnClickMisc name = {}", obj->Name());
    // Buttons are told apart by node name, so renaming a node cuts its button off; other names are
    // just logged.
    if (obj->Name() == "SkipButton") m_skipCon->ToggleSkip();
    if (obj->Name() == "NextButton") m_backButtonCon->OnTouch();
}

}  // namespace game::Playback
