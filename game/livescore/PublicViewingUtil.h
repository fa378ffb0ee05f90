#pragma once

#include <string>
#include <string_view>

#include "game/livescore/PublicViewingCodes.h"

namespace game::PublicViewing {

/// The codes in words; short ones fit into a table. An unknown code is an empty text, unless it
/// says otherwise.
class Util {
public:
    static std::string_view GetPositionName(int pos, bool bShort);  // 1 pitcher … 12 pinch runner
    static std::string_view GetHand(int hand);
    static std::string_view GetPitchBrakinString(int type);  // "-" for an unknown one
    static std::string_view GetPitchingResult(int type);     // "その他"
    static std::string_view GetAtBatResultString(int result, bool bShort);
    /// With the fielder before it, where he matters: "遊ゴロ".
    static std::string GetAtBatResultString(int result, int pos, bool bShort);
    /// The same, long for hits and short for all others.
    static std::string GetAtBatText(int result, int pos) {
        return GetAtBatResultString(result, pos, !IsHit(result));
    }
    static std::string_view GetGameStateTypeString(int state);
    static bool IsHit(int result) { return result >= 1 && result <= 4; }
    static bool IsFlyOut(int result) {
        return result == 11 || result == 54 || result == 55 || result == 58;
    }
    static std::string GetInningText(int inning, bool top);  // "3表"
    static std::string GetDateText(int64_t unixTime);
};

}  // namespace game::PublicViewing
