/*
 * Adds targets to the boss batting scene: the overrides hook the field into the base scene's
 * start, pitch, result and end, and the field's outcomes come back to FinishPitch.
 */
#pragma once

#include "game/batting/modes/BattingBoss2016Scene.h"
#include "game/batting/modes/TargetField.h"

namespace game {

/// Targets come up in the outfield; each that a ball touches scores.
class BattingTarget2016Scene : public BattingBoss2016SceneBase {
public:
    BattingTarget2016Scene() : BattingBoss2016SceneBase(TutorialIds::BATTING_TARGET) {}

    void OnBegin() override;

    FIELDS_OF(BattingBoss2016SceneBase, m_Field)

protected:
    void BeginPitchingCallback() override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;
    void EndFunction() override;

private:
    // A null target scores nothing, but the end is still checked.
    void FinishPitch(const Ref<BattingTarget>& target);

    Need<TargetField> m_Field;
};

}  // namespace game
