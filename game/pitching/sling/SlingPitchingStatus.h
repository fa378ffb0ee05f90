#pragma once

#include "game/pitching/sling/BallStatus.h"
#include "game/pitching/sling/DramaScoreStatus.h"

namespace game::SlingPitching {

/// Who pitches and who bats.
class PlayersIndexStatus {
public:
    explicit PlayersIndexStatus(const PlayersData& players) : m_players(players) {}

    void OnUpdate(const SlingPitchingInput& input, IngameState entered);

    int CurrentPitcherIndex() const { return m_currentPitcherIndex; }
    int CurrentBatterIndex() const { return m_currentBatterIndex; }  // in the order, 0 to 8
    const PitcherParam& GetCurrentPitcher() const;
    const BatterData& GetCurrentBatter() const { return GetBatter(0); }
    const BatterData& GetBatter(int later) const;  // so many after the present one

private:
    const PlayersData& m_players;
    int m_currentPitcherIndex = 0;
    int m_currentBatterIndex = 0;
};

/// All of one game. Each frame it reads what figures and screens have told; these then look at the
/// state that it has entered, and show it.
class SlingPitchingStatus {
public:
    explicit SlingPitchingStatus(
        std::shared_ptr<const SlingPitchingData> data,
        std::unique_ptr<ScoreStatus> score = std::make_unique<NormalScoreStatus>());

    void OnUpdate(const SlingPitchingInput& input, float now);

    IngameState CurrentState() const { return currentState; }
    /// The state that the last update entered, or None.
    IngameState OnChangeStateTo() const {
        return currentState == prevIngameState ? IngameState::None : currentState;
    }
    /// Seconds on the game's clock, at the last update.
    float Now() const { return m_now; }

    const SlingPitchingData& Data() const { return *m_data; }
    const BallStatus& Ball() const { return m_ball; }
    const BallResultStatus& BallResult() const { return m_ballResult; }
    const ScoreStatus& Score() const { return *m_score; }
    /// Null in stages that only count.
    const DramaScoreStatus* DramaScore() const {
        return dynamic_cast<const DramaScoreStatus*>(m_score.get());
    }
    const PlayersIndexStatus& PlayersIndex() const { return m_playersIndex; }
    bool IsLeftHandPitcher() const;
    bool IsRightHandBatter() const;

    Vec3 CurrentPosition() const { return m_ball.GetBallPositionFromTime(m_now); }  // of the ball
    DangerZoneStatus::DangerZone GetCurrentDangerZone() const {
        return m_dangerZone.GetDangerZoneFromTime(m_now);
    }
    PartitionArea GetCurrentPartitonArea() const;  // of the point that he aims at

private:
    IngameState Next(const SlingPitchingInput& input) const;
    void SettlePitch();

    std::shared_ptr<const SlingPitchingData> m_data;
    std::unique_ptr<ScoreStatus> m_score;
    PlayersIndexStatus m_playersIndex;
    IngameState currentState = IngameState::Loading;
    IngameState prevIngameState = IngameState::None;
    float m_now = 0;
    BallStatus m_ball;
    DangerZoneStatus m_dangerZone;
    BallResultStatus m_ballResult;
};

struct IngameFactory {
    static std::unique_ptr<SlingPitchingStatus> Create(
        std::shared_ptr<const SlingPitchingData> data);
};

}  // namespace game::SlingPitching
