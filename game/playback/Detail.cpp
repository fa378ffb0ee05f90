/*
 * Turns the event number of a play into its caption, its sprite's name and the base reached. The
 * first two come from one table of single numbers, the base from ranges of numbers, so a new event
 * has to fit both.
 */
#include "game/playback/Detail.h"

#include <algorithm>
#include <string_view>

namespace game::Baseball::Pennant {

namespace {

struct Play {
    int eventNo;
    std::string_view text, sprite;
};

constexpr Play Plays[] = {
    {0, "投ゴロ", "pitchergolo"},
    {1, "一ゴロ", "1golo"},
    {2, "二ゴロ", "2golo"},
    {3, "三ゴロ", "3golo"},
    {4, "遊ゴロ", "shortgolo"},
    {20, "投飛", "picherf"},
    {21, "捕飛", "catcherf"},
    {22, "捕邪飛", "catcherff"},
    {23, "一飛", "1f"},
    {24, "一邪飛", "1ff"},
    {25, "二飛", "2f"},
    {26, "三飛", "3f"},
    {27, "三邪飛", "3ff"},
    {28, "遊飛", "shortf"},
    {40, "中飛", "centerf"},
    {41, "右飛", "rightf"},
    {42, "右邪飛", "rightff"},
    {43, "左飛", "leftf"},
    {44, "左邪飛", "leftff"},
    {60, "投安", "picsh"},
    {61, "一安", "1sh"},
    {62, "二安", "2sh"},
    {63, "三安", "3sh"},
    {64, "遊安", "shortsh"},
    {65, "左安", "leftsh"},
    {66, "中安", "centersh"},
    {67, "右安", "rightsh"},
    {80, "左2", "left2"},
    {81, "中2", "center2"},
    {82, "右2", "right2"},
    {100, "左3", "left3"},
    {101, "中3", "center3"},
    {102, "右3", "right3"},
    {120, "左本", "lefth"},
    {121, "中本", "centerh"},
    {122, "右本", "righth"},
    {200, "併殺", "doubleplay"},
    {220, "四球", "walk"},
    {240, "死球", "deadball"},
    {260, "犠打", "SH"},
    {280, "犠飛", "sacrificefly"},
    {300, "三振", "strikeout"},
    {320, "盗塁成功", "steal02"},
    {321, "盗塁失敗", "steal01"},
};

Play PlayOf(int eventNo) {
    const Play* found = std::ranges::find(Plays, eventNo, &Play::eventNo);
    // An unknown number gives a Play with empty views, from which the callers make empty strings.
    return found == std::end(Plays) ? Play() : *found;
}

}  // namespace

std::string Detail::GetEventString() const {
    return std::string(PlayOf(eventNo).text);
}

std::string Detail::GetEventSpriteName() const {
    return std::string(PlayOf(eventNo).sprite);
}

int Detail::GetEventOnBase() const {
    // The first row whose limit lies above eventNo counts, so the limits must ascend. 65 passes 20
    // and 60 and stops at 80: base 1. 200 stops at 220: -1. 240 stops at 260: base 1, as for a
    // walk.
    constexpr struct {
        int below, base;
    } ranges[] = {{20, -1}, {60, 0},   {80, 1},  {100, 2}, {120, 3},
                  {140, 4}, {220, -1}, {260, 1}, {261, -1}};
    for (const auto& range : ranges) {
        if (eventNo < range.below) return range.base;
    }
    return 0;
}

}  // namespace game::Baseball::Pennant
