#pragma once

#include <vector>

#include "game/Game.h"

namespace game::Playback {

/// The lamps for balls, strikes and outs. Only the outs are the match's: it has no counts.
class BSOController : public Component {
public:
    void Init();
    void SetBSOCount(int outCount);
    void SetOutCount(int count);
    void SetStrikeCount(int count);

private:
    std::vector<Ref<Node>> m_balls, m_strikes, m_outs;
};

/// The lamps of the bases, children named "runner1" to "runner3".
class RunnerCountController : public Component {
public:
    void Init() { SetRunners(0); }
    void SetRunners(int runnersFlag);  // of CommonDef::BaseRunnersState
    void SetActiveRunner(int baseNumber, bool isActive);
};

}  // namespace game::Playback
