#pragma once

#include <algorithm>
#include <initializer_list>

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"

namespace game {

/// In which kind of batting scene the play takes place: some differ in small things.
class BattingScenes {
public:
    /// Undefined when a scene runs alone.
    static SceneType Current() {
        const auto& scenes = SceneManager::I();
        return scenes ? scenes->sceneType() : SceneType::Undefined;
    }
    static bool Is(std::initializer_list<SceneType> types) {
        return std::ranges::find(types, Current()) != types.end();
    }
    /// The player pitches: figures move as it looks well from the mound.
    static bool IsPitching() {
        return Is({SceneType::PITCHING, SceneType::SLINGPITCHING_MATCHUP_DRAMA,
                   SceneType::SLINGPITCHING_MATCHUP_MISSION, SceneType::SLINGPITCHING_MATCHUP_COMBO,
                   SceneType::SUGOROKU_PITCHING, SceneType::STRUCK_OUT, SceneType::STRUCK_OUT_BURST,
                   SceneType::STRUCK_OUT_TUTORIAL_NORMAL, SceneType::STRUCK_OUT_TUTORIAL_BURST});
    }
};

}  // namespace game
