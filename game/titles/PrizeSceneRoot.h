/*
 * The root of the title screens: it preloads the list of categories, and GameStart receives the
 * reply.
 */
#pragma once

#include "game/net/RequestTo.h"
#include "game/ui/SubSceneRoot.h"

namespace game {

/// The player's titles.
class PrizeSceneRoot : public SubSceneRoot<PrizeSceneRoot> {
public:
    // The values index SUBSCENE_FILES, so MAIN = 0 stands for "PrizeMain".
    INNER_ENUM(SUBSCENE, NONE = -1, MAIN = 0, MAX)
    static constexpr std::array SUBSCENE_FILES{"PrizeMain"};

    using DBRequestPrize = RequestTo<RequestWith<DBRequestId::EVENT_INFO>, "/ajax/achievement/top">;
    static void PreloadAction() { PreloadBy<DBRequestPrize>(); }

private:
    void GameStart(const JSONElement& reply) override;
};

}  // namespace game
