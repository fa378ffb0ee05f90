/*
 * Carries the match from play ball to the end. While MainUpdate is current, a timer in OnFrame
 * takes one play after another through UpdateOrder, which animates it, updates the screen and
 * counts it; outs lead on to innings and at last to BattleFinished. A cut-in breaks this path: the
 * state becomes Suspended, and OnAbilityEffectCompleted does the rest of the same play before
 * MainUpdate resumes. Position and counts live in the match's Progress, which the states share
 * through the manager.
 */
#include "game/playback/battle/BattleManagerStates.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/playback/battle/BattleScene.h"

namespace game::Playback {

COMPONENT(BattleManagerLState_BeforeStart)
COMPONENT(BattleManagerLState_MainUpdate)
COMPONENT(BattleManagerLState_Supended)
COMPONENT(BattleManagerLState_ChangeSceneToBatting)
COMPONENT(BattleManagerLState_BackFromBatting)
COMPONENT(BattleManagerLState_BattleFinished)

namespace {

constexpr float PlayBallSeconds = 2, AfterCutInSeconds = 0.5f;
constexpr int LastInning = MatchResult::Innings;

void ReportReady(const BattleManager& owner) {
    owner.Owner().GetAbove<BattleScene>()->notifyEndPrepareScene();
}

}  // namespace

Routine BattleManagerLState_BeforeStart::Begin() {
    co_await NextFrame();
    co_await NextFrame();
    ReportReady(*mOwner);
    mOwner->PlayballAnim()->PlayAnimations();
    co_await Seconds(PlayBallSeconds);
    mOwner->Notify(BattleManager::Message::MainUpdate);
}

// A match

void BattleManagerLState_MainUpdate::OnFrame() {
    const float interval = mOwner->BattingTime();
    m_timeCounter += Time::Delta();
    if (m_timeCounter < interval) return;
    // With an interval of 0.1 and 0.13 on the counter, 0.03 is kept. If a long frame brings it to
    // 0.5, the rest of 0.4 is cut to 0.1, so a stall causes one prompt extra play and not a burst.
    m_timeCounter = std::min(m_timeCounter - interval, interval);  // the rest counts for the next
    UpdateOrder();
}

void BattleManagerLState_MainUpdate::UpdateOrder() {
    MatchResult& match = mOwner->MatchData();
    const auto& plays = match.GetCurrentInningResult().BattingResultList;
    const int index = match.Progress.BatterCountInThisInning;
    // A list that ends short of three outs is filled up with one out per step, so that even an
    // empty one closes its half.
    if (index >= static_cast<int>(plays.size())) return AddOut();

    match.Progress.SetCurrentBattingResult(plays[index]);
    const BattingResult& play = match.Progress.CurrentBattingResult();
    const bool hasCutIn = play.Ability.Id != CommonDef::AbilityId::Undefined &&
                          play.Ability.Side == match.MyOffenceOrder;
    // Once a cut-in starts, the play must not be counted here: OnAbilityEffectCompleted does that.
    // In skip mode, or with a player missing, the play goes on at once.
    if (hasCutIn && !mOwner->IsAbilitySkipped() && PlaySmallAbilityEffect(play.Ability)) return;
    mOwner->CharaMngr()->AnimateCharacters(play);
    UpdateGUIs();
    UpdateCounts(play);
}

void BattleManagerLState_MainUpdate::UpdateGUIs() {
    MatchResult& match = mOwner->MatchData();
    mOwner->GuiCon()->UpdateGUIs(match, mOwner->IsBattingSkipped());
    if (match.Progress.CurrentBattingResult().RunsBattedIn == 0) return;
    const bool isOurs = match.Progress.TopBottom == match.MyOffenceOrder;
    SoundCalls::PlaySE(isOurs ? "AddScore1" : "10", 1);
}

void BattleManagerLState_MainUpdate::UpdateCounts(const BattingResult& play) {
    // Has to precede AddOut, since ChangeInning zeroes this counter; the other way round the next
    // half would begin at its second play.
    ++mOwner->MatchData().Progress.BatterCountInThisInning;
    if (play.Result == CommonDef::ResultType::Out) AddOut();
}

void BattleManagerLState_MainUpdate::AddOut() {
    if (++mOwner->MatchData().Progress.OutCount > 2) ChangeInning();
}

void BattleManagerLState_MainUpdate::ChangeInning() {
    MatchResult& match = mOwner->MatchData();
    MatchProgress& progress = match.Progress;
    if (progress.TopBottom == 1) {
        if (progress.Inning == LastInning) {
            return mOwner->Notify(BattleManager::Message::BattleFinished);
        }
        ++progress.Inning;
    }
    // From 0 to 1 the inning stays; from 1 to 0 it has just gone up, as from the bottom of the 3rd
    // to the top of the 4th.
    progress.TopBottom = 1 - progress.TopBottom;
    progress.BatterCountInThisInning = progress.OutCount = 0;
    progress.ResetResults();
    const auto& figures = mOwner->CharaMngr();
    figures->OnInningChanged();
    figures->SetUniform(CommonDef::OffenceDefence::Offence, match.GetOffencingTeamData());
    figures->SetUniform(CommonDef::OffenceDefence::Defence, match.GetDeffencingTeamData());
    mOwner->GuiCon()->OnInningChanged(match);
}

/// False when one of the two players is missing: the play is shown without it.
bool BattleManagerLState_MainUpdate::PlaySmallAbilityEffect(const AbilityData& ability) {
    const MatchResult& match = mOwner->MatchData();
    const auto left = match.GetPlayerDataByAbility(ability, match.MyOffenceOrder);
    const auto right = match.GetPlayerDataByAbility(ability, match.OpponentOffenceOrder());
    // Tested before Suspend, so that on false the state is still MainUpdate and the caller can
    // finish the play.
    if (!left || !right) return false;
    mOwner->Notify(BattleManager::Message::Suspend);
    const auto& cutIn = mOwner->AbiSmallCon();
    cutIn->Init(ability, left, right);
    cutIn->SetOnCompleteHandler(Bind(this, [this] { OnAbilityEffectCompleted(); }));
    cutIn->StartPlay();
    return true;
}

void BattleManagerLState_MainUpdate::OnAbilityEffectCompleted() {
    mOwner->CharaMngr()->AnimateCharacters(mOwner->MatchData().Progress.CurrentBattingResult());
    UpdateGUIs();
    UpdateCounts(mOwner->MatchData().Progress.CurrentBattingResult());
    // Runs on the manager, since this state was left for Suspended.
    mOwner->StartRoutine(EndCutIn());
}

Routine BattleManagerLState_MainUpdate::EndCutIn() {
    co_await Seconds(AfterCutInSeconds);
    mOwner->AbiSmallCon()->Owner().SetActive(false);
    // It may have been the last out of the match.
    if (mOwner->State() == BattleManager::LState::Suspended) {
        mOwner->Notify(BattleManager::Message::CutInAnimFinished);
    }
}

void BattleManagerLState_MainUpdate::OnVSEffectFinished() {
    mOwner->Notify(BattleManager::Message::ChangeSceneToBatting);
}

// The player's own at-bat

void BattleManagerLState_ChangeSceneToBatting::OnEnter() {
    SceneManager::I()->changeScene(SceneType::BattleBatting, false,
                                   ScreenAnimation::Type::BLACK_SHUTTER);
    // Reads the order plates and the line score from this scene's screen, so they must still exist
    // here.
    mOwner->StoreMatchProgress();
}

Routine BattleManagerLState_BackFromBatting::GoOn() {
    mOwner->RestoreMatchProgress();
    co_await NextFrame();
    mOwner->Notify(BattleManager::Message::MainUpdate);
}

void BattleManagerLState_BackFromBatting::OnExit() {
    // Cleared once the progress is back on screen, or a later check would again take the match for
    // one returning from an at-bat.
    mOwner->MatchData().Progress.DidChangeSceneToBatting = false;
    ReportReady(*mOwner);
}

// The end

void BattleManagerLState_BattleFinished::OnEnter() {
    mOwner->BattleEndEffectCon()->Init();
    mOwner->BattleEndEffectCon()->ShowGameSet();
    mOwner->GuiCon()->HideSkipButton();
}

}  // namespace game::Playback
