#pragma once

#include <array>
#include <string>

namespace game {

/// What somebody does in a team, and what his three parameters are called.
class CharaRole {
public:
    enum RoleId : int { BATTER = 1, PITCHER, BATTLE_CHEER, BATTING_CHEER };
    using Labels = std::array<std::string, 3>;

    static inline const Labels PITCHER_PARAM_NAMES{"速球", "制球", "変化"};
    static inline const Labels FIELDER_PARAM_NAMES{"打撃", "守備", "走力"};
    static inline const Labels MASCOT_PARAM_NAMES{"遊", "愛", "歓"};

    // Roles come as numbers. An unknown one gives empty texts.

    static std::string GetLabelOfParam1(int role) { return GetLabelOfParams(role)[0]; }
    static std::string GetLabelOfParam2(int role) { return GetLabelOfParams(role)[1]; }
    static std::string GetLabelOfParam3(int role) { return GetLabelOfParams(role)[2]; }
    static Labels GetLabelOfParams(int role);  // from the game's texts
    static const Labels& GetShortLabelOfParams(int role);
};

}  // namespace game
