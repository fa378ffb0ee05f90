/*
 * Holds the state of one raid attack and the parts of the screen that show it. Entering the scene
 * starts GameStart as a routine, since it waits for the server; the overridden callbacks then
 * carry the game from pitch to pitch. They share the counters and m_cData below.
 */
#pragma once

#include <vector>

#include "game/batting/modes/AtBatScene.h"
#include "game/batting/modes/BattingBossScoreUI.h"
#include "game/batting/modes/BattingCombo.h"
#include "game/events/raid/BattingRaidHeaderUI.h"
#include "game/events/raid/UseEnergyEffect.h"
#include "game/ui/effects/CommonInfoUI.h"

namespace game {

/// An attack on the raid boss: ten pitches. The score hurts him.
class BattingRaidScene : public AtBatScene {
public:
    void OnBegin() override;
    void onEnterScene() override { StartRoutine(GameStart()); }
    void onLeaveScene() override;

    FIELDS_OF(AtBatScene, m_AtlasRaid, m_FooterUI, m_HeaderUI, m_StartUI, m_EndSuccessUI, m_ScoerUI,
              m_ComboUI, m_UseEnergy)

protected:
    void FadeEndCallback() override;
    void PreBallReleaseCallback() override;
    void BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;

private:
    Routine GameStart();
    void CheckFinish();
    Routine EndFunction();
    static void OnRecieveError();

    // Loaded in OnBegin, released in onLeaveScene.
    Ref<Atlas> m_AtlasRaid;
    Need<BattingRaidFooterUI> m_FooterUI;
    Need<BattingRaidHeaderUI> m_HeaderUI;
    Need<CommonInfoUI> m_StartUI, m_EndSuccessUI;
    Need<BattingRaidScoreUI> m_ScoerUI;
    Need<BattingCombo> m_ComboUI;
    Need<UseEnergyEffect> m_UseEnergy;

    int m_nBallCountMax = 10;
    // Runs one ahead of m_lstResult while a ball is on its way.
    int m_nBallCount = 0;  // released
    // Filled by GameStart; its comboCount changes with each result.
    Raid::RaidData m_cData;
    int m_nTotalScore = 0;
    std::vector<EBATTING_RESULT> m_lstResult;
};

}  // namespace game
