#pragma once

#include "game/events/miracle/atbat/MiracleAtBatScene.h"

namespace game {

/// For a symbol on the slot's reels.
class BattingMiracleSlotScene : public MiracleAtBatScene {
public:
    void OnDebugGui() override;

private:
    EBATTING_RESULT Wish(EBATTING_RESULT eResult) override;
    void DBRequestResult(DBRequest::ReplyCallback onReply) override;
    Routine ShowResult(std::string reply) override;

    bool m_debugHomerun = false, m_debugHit = false;  // every pitch becomes one
};

}  // namespace game
