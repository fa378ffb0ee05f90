/*
 * Sets a match up and moves it from state to state. Init gets the data, prepares figures and
 * screen, and enters BeforeStart or, after the player's own at-bat, BackFromBatting. From then on
 * the states report through Notify, which maps each message to the next state. The match data is
 * shared with the states and carries what must outlast a change of scene.
 */
#include "game/playback/battle/BattleManager.h"

#include "engine/core/Time.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/playback/battle/BattleManagerStates.h"

namespace game::Playback {

COMPONENT(BattleManager)

void BattleManager::Init() {
    m_lStateManager.AddState<BattleManagerLState_BeforeStart>(LState::BeforeStart, *this);
    m_lStateManager.AddState<BattleManagerLState_MainUpdate>(LState::MainUpdate, *this);
    m_lStateManager.AddState<BattleManagerLState_Supended>(LState::Suspended, *this);
    m_lStateManager.AddState<BattleManagerLState_ChangeSceneToBatting>(
        LState::ChangingSceneToBatting, *this);
    m_lStateManager.AddState<BattleManagerLState_BackFromBatting>(LState::BackFromBatting, *this);
    m_lStateManager.AddState<BattleManagerLState_BattleFinished>(LState::BattleFinished, *this);
    Time::SetScale(1);

    m_matchData = MatchResult::GetData();
    // The flag sits in the match data, so GetData has to run first. With no data yet this is
    // false, and the match is built from the boot parameters.
    const bool isBack = DidBackFromBatting();
    if (!isBack) {
        const JSONElement& param = SceneManager::I()->BootJsonParam();
        if (!param) return Native::openGameViewComplete();
        m_matchData = MatchResult::InitWithParam(param);
    }
    SoundCalls::PlayBGMById("pennant_battle2", 1);
    m_charaMngr->Init(*m_matchData);
    // This reaches SetSkipMode through the skip button, which writes to m_matchData, so the data
    // must be in place by now.
    m_guiCon->Init(*this, *m_matchData);
    m_abiSmallCon->Owner().SetActive(false);
    m_lStateManager.Change(isBack ? LState::BackFromBatting : LState::BeforeStart);
}

void BattleManager::Notify(Message message) {
    switch (message) {
        case Message::CutInAnimFinished:
        case Message::MainUpdate:
            return m_lStateManager.Change(LState::MainUpdate);
        case Message::ChanceEffectFinished:
        case Message::ChangeSceneToBatting:
            return m_lStateManager.Change(LState::ChangingSceneToBatting);
        case Message::BattleFinished:
            return m_lStateManager.Change(LState::BattleFinished);
        case Message::Suspend:
            return m_lStateManager.Change(LState::Suspended);
    }
    Debug::LogError("no case id defined for this message : {}", ToText(message));
}

void BattleManager::SetSkipMode(bool isSkip) {
    m_matchData->Progress.IsSkipMode = isSkip;
    SkipAbility = isSkip;
    // Turning skip on leaves SkipBatting as it was; turning it off clears both flags.
    if (!isSkip) SkipBatting = false;
    m_battingTime = isSkip ? BATTING_TIME_SKIP : BATTING_TIME_NORMAL;
}

bool BattleManager::DidBackFromBatting() const {
    return m_matchData && m_matchData->Progress.DidChangeSceneToBatting;
}

void BattleManager::StoreMatchProgress() {
    MatchProgress& progress = m_matchData->Progress;
    // Makes the next Init take the way back instead of starting the match afresh.
    progress.DidChangeSceneToBatting = true;
    ++progress.InterventionCount;
    m_guiCon->Store(progress);
}

void BattleManager::RestoreMatchProgress() {
    m_guiCon->Restore(*m_matchData);
    SetSkipMode(m_matchData->Progress.IsSkipMode);
}

}  // namespace game::Playback
