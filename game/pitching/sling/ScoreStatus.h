#pragma once

#include "game/pitching/sling/SubMissionBase.h"

namespace game::SlingPitching {

/// What the pitches have achieved, when the game ends, and what its screens have to call out.
class ScoreStatus {
public:
    virtual ~ScoreStatus() = default;

    // What the server is told
    virtual bool IsSubMission1Success() const { return false; }
    virtual bool IsSubMission2Success() const { return false; }
    virtual int SubMissionScore1() const { return 0; }
    virtual int SubMissionScore2() const { return 0; }
    virtual int GetScore() const { return 0; }
    virtual int GetClearRate() const;

    virtual void Init(const SlingPitchingPlayData& play);
    virtual void OnUpdate(IngameState current, IngameState entered);
    virtual void UpdateFromResult(const BallResultStatus& result) = 0;

    bool IsEnd() const { return IsSuccessEnd || IsFailureEnd; }

    bool IsSuccessEnd = false, IsFailureEnd = false;
    bool IsNeedChangeBatter = false;
    bool IsNeedOutCall = false;  // a strike-out
    bool IsNeed4BallCall = false;
    bool IsNeedGreatCall = false;  // praise
    bool CanPlayLastCutScene = false;
    int TotalCount = 0, CurrentRemainCount = 0;  // balls

protected:
    void End(bool isSuccess) { (isSuccess ? IsSuccessEnd : IsFailureEnd) = true; }

    IngameState m_State = IngameState::Loading;
};

/// So many strikes, misses or outs with the balls of the stage.
class NormalScoreStatus : public ScoreStatus {
public:
    bool IsSubMission1Success() const override { return Mission->IsClear(1); }
    bool IsSubMission2Success() const override { return Mission->IsClear(2); }
    int GetScore() const override { return Mission->Current(); }

    void Init(const SlingPitchingPlayData& play) override;
    void UpdateFromResult(const BallResultStatus& result) override;

    std::unique_ptr<SubMissionBase> Mission =
        std::make_unique<SubMissionBase>(std::vector<SlingPitchingMissionData>());

protected:
    /// Whether another ball may be thrown while the last goal isn't reached.
    virtual bool GoesOn() const { return CurrentRemainCount > 0; }
};

/// The same in a row: the first pitch that doesn't count is the last.
class ComboScoreStatus : public NormalScoreStatus {
protected:
    bool GoesOn() const override {
        return NormalScoreStatus::GoesOn() && Mission->IsIncreaseCount();
    }
};

}  // namespace game::SlingPitching
