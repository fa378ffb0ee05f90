#pragma once

#include <memory>

#include "game/pitching/sling/BallResultStatus.h"

namespace game::SlingPitching {

/// Counts one figure against the goals of a stage's three missions. This class counts nothing.
class SubMissionBase {
public:
    static constexpr int MissionCount = 3;

    explicit SubMissionBase(const std::vector<SlingPitchingMissionData>& missions);
    virtual ~SubMissionBase() = default;

    void UpdateMission(const BallResultStatus& result);

    int Current() const { return m_Current; }
    int Requires(int index) const;                              // 0 for a mission that there isn't
    bool IsIncreaseCount() const { return m_IsIncreaseCount; }  // by the last pitch

    bool IsClear(int index) const;
    bool IsAlreadyClear(int index) const;  // before this game
    bool IsAllClear() const { return !m_missionArray.empty() && m_Current >= MaxCount(); }
    /// The first mission that the player hasn't cleared; the first of all once he has.
    int GetStageClearMissionIndex() const;
    bool IsStageClear() const { return IsClear(GetStageClearMissionIndex()); }
    int MaxCount() const;
    float ClearRate() const;  // 0 to 1

protected:
    virtual bool Counts(const BallResultStatus&) const { return false; }

private:
    const SlingPitchingMissionData* Find(int index) const;

    std::vector<SlingPitchingMissionData> m_missionArray;
    int m_Current = 0;
    bool m_IsIncreaseCount = false;
};

class SubMissionStrike : public SubMissionBase {
public:
    using SubMissionBase::SubMissionBase;

protected:
    bool Counts(const BallResultStatus& result) const override { return result.IsStrike(); }
};

class SubMissionSwingAndMisses : public SubMissionBase {
public:
    using SubMissionBase::SubMissionBase;

protected:
    bool Counts(const BallResultStatus& result) const override {
        return result.Result == EBATTING_RESULT::WHIFF;
    }
};

class SubMissionPoorBatting : public SubMissionBase {
public:
    using SubMissionBase::SubMissionBase;

protected:
    bool Counts(const BallResultStatus& result) const override {
        return result.Result == EBATTING_RESULT::OUT;
    }
};

struct SubMissionFactory {
    /// By the type of the first mission.
    static std::unique_ptr<SubMissionBase> Create(
        const std::vector<SlingPitchingMissionData>& missions);
};

}  // namespace game::SlingPitching
