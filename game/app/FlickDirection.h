#pragma once

#include "game/Game.h"

namespace game {

/// Sorts a flick into one of four directions. Between them lie gaps of 30 degrees.
class FlickDirection {
public:
    INNER_ENUM(Type, None = 0, L, R, U, D, MAX)

    /// In degrees, 0 to the right, counter-clockwise.
    static Type judgeByAngle(float angle) {
        if (angle <= 30 || angle >= 330) return Type::R;
        if (angle >= 150 && angle <= 210) return Type::L;
        if (angle >= 60 && angle <= 120) return Type::U;
        if (angle >= 240 && angle <= 300) return Type::D;
        return Type::None;
    }
    /// 'D', 'U', 'R' or 'L'.
    static Type judgeByChar(char c) {
        switch (c) {
            case 'D':
                return Type::D;
            case 'U':
                return Type::U;
            case 'R':
                return Type::R;
            case 'L':
                return Type::L;
            default:
                return Type::None;
        }
    }
};

}  // namespace game
