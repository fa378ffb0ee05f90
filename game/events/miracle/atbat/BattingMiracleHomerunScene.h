#pragma once

#include "game/events/miracle/atbat/MiracleAtBatScene.h"

namespace game {

/// For medals. Each number of them that is reached brings rewards.
class BattingMiracleHomerunScene : public MiracleAtBatScene {
public:
    FIELDS_OF(MiracleAtBatScene, m_SeasonEffectList)

private:
    void SetupSeasonEffect() override;
    ServerAnswer DBRequestResult() override;
    Routine ShowResult(JSONElement reply) override;

    std::vector<Ref<Node>> m_SeasonEffectList;  // snow, cherry blossoms
};

}  // namespace game
