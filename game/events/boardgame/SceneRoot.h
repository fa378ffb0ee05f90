#pragma once

#include <array>

#include "game/ui/SubSceneRoot.h"

namespace game::SugorokuGame {

/// Root of the board-game event: the board, and its rankings.
class SceneRoot : public SubSceneRoot<SceneRoot> {
public:
    INNER_ENUM(SUBSCENE, NONE = -1, MAIN, RANKING)
    static constexpr std::array SUBSCENE_FILES{"SugorokuMain", "SugorokuRanking"};

    static void PreloadAction();

    void onLeaveScene() override;

private:
    void GameStart(const JSONElement& reply) override;
};

/// Leads on to the event, so that the application can open that from any place.
class SceneRootCushion : public SceneBase {
public:
    void onEnterScene() override;

private:
    Routine GoOn();
};

}  // namespace game::SugorokuGame
