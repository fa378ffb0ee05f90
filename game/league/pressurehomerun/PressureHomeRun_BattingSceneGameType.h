#pragma once

#include "game/batting/BattingManager.h"

namespace game {

class PressureHomeRun_BattingScene;

/// The rules by which a play counts and ends.
class PressureHomeRun_BattingSceneGameTypeBase {
public:
    virtual ~PressureHomeRun_BattingSceneGameTypeBase() = default;

    void SetScene(PressureHomeRun_BattingScene& scene) { m_cBattingScene = &scene; }
    virtual void BeginPitchingCallback() {}
    virtual void BattingResultCallback(EBATTING_RESULT result, EBATTING_RESULT_DIRECTION direction,
                                       bool batterIsRight) = 0;
    virtual bool IsFinish() const = 0;

protected:
    PressureHomeRun_BattingScene* m_cBattingScene = nullptr;  // owns the rules
};

/// One result, whatever it is. Only a home run counts.
class PressureHomeRun_BattingSceneHR : public PressureHomeRun_BattingSceneGameTypeBase {
public:
    void BattingResultCallback(EBATTING_RESULT result, EBATTING_RESULT_DIRECTION direction,
                               bool batterIsRight) override;
    bool IsFinish() const override { return true; }
};

}  // namespace game
