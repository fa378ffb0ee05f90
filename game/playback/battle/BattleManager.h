#pragma once

#include "game/app/StateManager.h"
#include "game/playback/battle/AbilitySmallContoller.h"
#include "game/playback/battle/BattleEndEffectController.h"
#include "game/playback/battle/BattleUI.h"
#include "game/playback/battle/CharacterManager.h"
#include "game/playback/battle/PlayballAnimator.h"

namespace game::Playback {

/// Plays a match on the 3D field, a play each tenth of a second. Duels that an ability of the
/// player's team has decided are shown as cut-ins; skip mode leaves them out and is twice as fast.
class BattleManager : public Component {
public:
    INNER_ENUM(LState, BeforeStart = 0, MainUpdate, Suspended, ChangingSceneToBatting,
               BackFromBatting, BattleFinished, StateMax)
    INNER_ENUM(Message, CutInAnimFinished = 0, ChanceEffectFinished, BattleFinished, Suspend,
               ChangeSceneToBatting, MainUpdate)
    static constexpr float BATTING_TIME_NORMAL = 0.1f, BATTING_TIME_SKIP = 0.05f;

    /// Once, when the scene is entered. Without boot parameters nothing starts.
    void Init();
    /// How all others change the state.
    void Notify(Message message);
    void SetSkipMode(bool isSkip);

    // While the player bats in another scene

    bool DidBackFromBatting() const;
    void StoreMatchProgress();
    void RestoreMatchProgress();

    float BattingTime() const { return m_battingTime; }  // seconds for a play
    bool IsAbilitySkipped() const { return SkipAbility; }
    bool IsBattingSkipped() const { return SkipBatting; }
    LState State() const { return m_lStateManager.CurrentStateNo(); }

    MatchResult& MatchData() const { return *m_matchData; }
    const Need<CharacterManager>& CharaMngr() const { return m_charaMngr; }
    const Need<PlayballAnimator>& PlayballAnim() const { return m_playballAnimator; }
    const Need<AbilitySmallContoller>& AbiSmallCon() const { return m_abiSmallCon; }
    const Need<BattleEndEffectController>& BattleEndEffectCon() const {
        return m_battleEndEffectCon;
    }
    const Need<BattleUI>& GuiCon() const { return m_guiCon; }

    FIELDS(m_charaMngr, m_playballAnimator, m_abiSmallCon, m_battleEndEffectCon, m_guiCon,
           SkipBatting)

private:
    StateManager<LState, BattleManager> m_lStateManager;
    std::shared_ptr<MatchResult> m_matchData;
    Need<CharacterManager> m_charaMngr;
    Need<PlayballAnimator> m_playballAnimator;
    Need<AbilitySmallContoller> m_abiSmallCon;
    Need<BattleEndEffectController> m_battleEndEffectCon;
    Need<BattleUI> m_guiCon;

    float m_battingTime = BATTING_TIME_NORMAL;
    bool SkipAbility = false;
    bool SkipBatting = false;  // the line score shows each half's final runs at once
};

}  // namespace game::Playback
