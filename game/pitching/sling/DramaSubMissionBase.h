/*
 * Holds the rules of a drama stage's extra goals. Each object keeps a mission record and a running
 * progress, which UpdateMission moves and IsGettableCrown judges. At-most goals hold until the
 * limit is passed, at-least goals hold once the target is reached, and goals about a won game also
 * look at the score. Related goals share one half of this and replace the other: some override the
 * update, others just Counts.
 */
#pragma once

#include <memory>

#include "game/pitching/sling/BallResultStatus.h"

namespace game::SlingPitching {

// Only declared, because DramaScoreStatus.h includes this header; a full include here would go in
// a circle.
class DramaScoreStatus;

/// An extra goal of a stage that plays a moment of a match. This class can't be reached.
class DramaSubMissionBase {
public:
    // Progress goes on from what was reached before this game. It is read from the argument
    // because m_data is declared later and isn't set yet.
    explicit DramaSubMissionBase(const SlingPitchingMissionData& data)
        : progress(data.currentCount), m_data(data) {}
    // The factory hands objects out as pointers to this base, so deleting one has to reach the
    // derived class.
    virtual ~DramaSubMissionBase() = default;

    /// After the pitch was counted; not for one that was cleared before.
    virtual void UpdateMission(const DramaScoreStatus&, const BallResultStatus&) {}
    virtual bool IsGettableCrown(const DramaScoreStatus&) const { return false; }
    // Tells what the record said at the start; a goal reached during this game doesn't turn it
    // true.
    bool IsAlreadyClear() const { return m_data.isCleared; }

    int progress;

protected:
    // A copy, so the object doesn't depend on how long the play data lives.
    const SlingPitchingMissionData m_data;
};

// At most so many

class DramaSubMissionOnBase : public DramaSubMissionBase {
public:
    using DramaSubMissionBase::DramaSubMissionBase;
    void UpdateMission(const DramaScoreStatus& score, const BallResultStatus& result) override;
    // With target 2, progress 2 still passes and 3 doesn't. Runs and ball counts inherit this test
    // and change only what is counted.
    bool IsGettableCrown(const DramaScoreStatus&) const override {
        return progress <= m_data.targetCount;
    }
};

class DramaSubMissionRuns : public DramaSubMissionOnBase {
public:
    using DramaSubMissionOnBase::DramaSubMissionOnBase;
    void UpdateMission(const DramaScoreStatus& score, const BallResultStatus& result) override;
};

class DramaSubMissionBallCount : public DramaSubMissionOnBase {
public:
    using DramaSubMissionOnBase::DramaSubMissionOnBase;
    void UpdateMission(const DramaScoreStatus& score, const BallResultStatus& result) override;
};

// At least so many

class DramaSubMissionStrike : public DramaSubMissionBase {
public:
    using DramaSubMissionBase::DramaSubMissionBase;
    void UpdateMission(const DramaScoreStatus& score, const BallResultStatus& result) override;
    bool IsGettableCrown(const DramaScoreStatus&) const override {
        return progress >= m_data.targetCount;
    }

protected:
    // Decides which pitches count. UpdateMission asks it, so a subclass sets a new goal by
    // overriding this alone and keeps the cap at the target.
    virtual bool Counts(const BallResultStatus& result) const { return result.IsStrike(); }
};

class DramaSubMissionSwingsAndMisses : public DramaSubMissionStrike {
public:
    using DramaSubMissionStrike::DramaSubMissionStrike;

protected:
    bool Counts(const BallResultStatus& result) const override {
        return result.Result == EBATTING_RESULT::WHIFF;
    }
};

class DramaSubMissionBallType2 : public DramaSubMissionStrike {
public:
    using DramaSubMissionStrike::DramaSubMissionStrike;

protected:
    bool Counts(const BallResultStatus& result) const override {
        return result.PitchType == m_data.Target();
    }
};

// In a row: once reached, it stays.

class DramaSubMissionComboStrike : public DramaSubMissionBase {
public:
    // Takes over the record's clear flag, so a row completed in an earlier game stays valid
    // whatever progress says.
    explicit DramaSubMissionComboStrike(const SlingPitchingMissionData& data)
        : DramaSubMissionBase(data), isClear(data.isCleared) {}
    void UpdateMission(const DramaScoreStatus& score, const BallResultStatus& result) override;
    bool IsGettableCrown(const DramaScoreStatus&) const override { return isClear; }

protected:
    virtual bool Counts(const BallResultStatus& result) const { return result.IsStrike(); }

private:
    bool isClear;
};

class DramaSubMissionComboSwingsAndMisses : public DramaSubMissionComboStrike {
public:
    using DramaSubMissionComboStrike::DramaSubMissionComboStrike;

protected:
    bool Counts(const BallResultStatus& result) const override {
        return result.Result == EBATTING_RESULT::WHIFF;
    }
};

/// The last pitch of a won game has to be of that type.
class DramaSubMissionBallType : public DramaSubMissionBase {
public:
    using DramaSubMissionBase::DramaSubMissionBase;
    void UpdateMission(const DramaScoreStatus& score, const BallResultStatus& result) override;
    bool IsGettableCrown(const DramaScoreStatus&) const override { return progress > 0; }
};

/// Won with exactly so many balls.
class DramaSubMissionOutBallCount : public DramaSubMissionBase {
public:
    using DramaSubMissionBase::DramaSubMissionBase;
    // Every result counts, hit, ball or strike, since the goal is about how many were thrown.
    void UpdateMission(const DramaScoreStatus&, const BallResultStatus&) override { ++progress; }
    bool IsGettableCrown(const DramaScoreStatus& score) const override;
};

/// With so many balls at most: lost as soon as another one is needed.
class DramaSubMissionOutBallCount2 : public DramaSubMissionOutBallCount {
public:
    using DramaSubMissionOutBallCount::DramaSubMissionOutBallCount;
    bool IsGettableCrown(const DramaScoreStatus& score) const override;
};

struct DramaSubMissionFactory {
    static std::unique_ptr<DramaSubMissionBase> Create(const SlingPitchingMissionData& mission);
};

}  // namespace game::SlingPitching
