#pragma once

#include "game/batting/modes/BattingBoss2016Scene.h"
#include "game/batting/modes/BattingCombo.h"

namespace game {

/// Home runs in a row: the first pitch that isn't one ends the stage.
class BattingCombo2016Scene : public BattingBoss2016SceneBase {
public:
    BattingCombo2016Scene() : BattingBoss2016SceneBase(TutorialIds::BATTING_BOSS_MIDEUM) {}

    FIELDS_OF(BattingBoss2016SceneBase, m_Combo)

protected:
    void GameStart(const JSONElement& reply) override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;
    bool IsOver() const override;
    void Restart() override;

private:
    Need<BattingCombo> m_Combo;
};

}  // namespace game
