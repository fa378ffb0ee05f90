#pragma once

namespace game {

/// Where the batting screens' widgets lie, and in which order they draw.
struct GUIDef {
    static constexpr const char* BATTLE_PREFABS_DIR = "Prefabs/Battle/";
    static constexpr const char* BATTLE_ROOT = "/BattleRoot/";
    static constexpr float PlayBallHeight = 103;

    enum class GUIPriority : int {
        MaxPriority = -499,
        Cutin = -400,
        PlayBall = -300,
        MinPriority = 999
    };
};

}  // namespace game
