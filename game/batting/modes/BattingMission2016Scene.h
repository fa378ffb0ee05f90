/*
 * Declares a batting scene on top of the shared boss scene, bound to one tutorial, with its own
 * test for which results count.
 */
#pragma once

#include "game/batting/modes/BattingBoss2016Scene.h"
#include "game/batting/modes/BattingResultUI.h"

namespace game {

/// Only one kind of hit counts.
class BattingMission2016Scene : public BattingBoss2016SceneBase {
public:
    BattingMission2016Scene() : BattingBoss2016SceneBase(TutorialIds::BATTING_BOSS_SMALL) {}

    // Static, so it can use no state of a scene: the mission has to come in with the result.
    static bool Counts(BattingData2016::MissionType mission, EBATTING_RESULT eResult,
                       EBATTING_RESULT_DIRECTION eDir, bool bBatterRight);

    FIELDS_OF(BattingBoss2016SceneBase, m_BattingResultUI)

protected:
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;

private:
    Need<BattingResultUI> m_BattingResultUI;
};

}  // namespace game
