/*
 * Turns position and grade numbers into the game's texts. A position is found by its distance from
 * the first of its block, so the message ids of a block must be consecutive and in the order of
 * PositionId.
 */
#include "game/cards/data/CharaPosition.h"

#include "game/app/Common.h"

namespace game {

std::string CharaPosition::GetPositionName(int position) {
    const auto text = [position](MsgListEnum first, PositionId firstPosition) {
        // Position 13 lies 2 after STARTING_PITCHER (11) and takes the message 2 after that
        // block's first.
        return Common::Msg(static_cast<int>(first) + position - firstPosition);
    };
    if (position >= FIRST && position <= RIGHT) {
        return text(MsgListEnum::CHARA_POSITION_FIRST, FIRST);
    }
    if (position >= STARTING_PITCHER && position <= BATTING_CHEER) {
        return text(MsgListEnum::CHARA_POSITION_STARTING_PITCHER, STARTING_PITCHER);
    }
    // 9 and 10 lie between the blocks and end here.
    return {};
}

std::string CharaPosition::GetGradeChar(int grade) {
    switch (grade) {
        case GRADE_WEAK:
            return Common::Msg(MsgListEnum::CHARA_LIKE_POSITION_WEEK);
        case GRADE_NORMAL:
            return Common::Msg(MsgListEnum::CHARA_LIKE_POSITION_NORMAL);
        case GRADE_STRONG:
            return Common::Msg(MsgListEnum::CHARA_LIKE_POSITION_STRONG);
        default:
            return {};
    }
}

}  // namespace game
