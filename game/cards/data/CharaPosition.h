#pragma once

#include <string>

namespace game {

/// Positions and grades of master data, with their names in the game's texts.
class CharaPosition {
public:
    enum PositionId : int {
        FIRST = 1,
        SECOND,
        THIRD,
        CATCHER,
        SHORT,
        LEFT,
        CENTER,
        RIGHT,
        STARTING_PITCHER = 11,
        RELIEF_PITCHER,
        CLOSER_PITCHER,
        BATTLE_CHEER,
        BATTING_CHEER
    };
    enum LikeGrade : int { GRADE_WEAK = 1, GRADE_NORMAL, GRADE_STRONG };

    // Empty for other numbers.

    static std::string GetPositionName(int position);
    static std::string GetGradeChar(int grade);
};

}  // namespace game
