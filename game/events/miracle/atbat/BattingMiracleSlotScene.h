#pragma once

#include "game/events/miracle/atbat/MiracleAtBatScene.h"

namespace game {

/// For a symbol on the slot's reels.
class BattingMiracleSlotScene : public MiracleAtBatScene {
public:
    void OnDebugGui() override;

private:
    EBATTING_RESULT Wish(EBATTING_RESULT eResult) override;
    ServerAnswer DBRequestResult() override;
    Routine ShowResult(JSONElement reply) override;

    bool m_debugHomerun = false, m_debugHit = false;  // every pitch becomes one
};

}  // namespace game
