#pragma once

#include <string_view>
#include <vector>

#include "game/Game.h"

namespace game::PlayersDictionary {

/// A span of years in which players were born.
struct AgeList {
    FIELDS(id, age, category)

    /// What stands behind the year: "年代". Empty for an unknown category.
    std::string_view CategoryString() const {
        constexpr std::string_view texts[] = {"", "年", "年代", "年代以前", "年代以上"};
        return category > 0 && category < 5 ? texts[category] : "";
    }

    int id = 0;
    int age = 0;
    int category = 0;
};

struct AgeInfo {
    FIELDS(ageId, ageList)

    int ageId = 0;
    std::vector<AgeList> ageList;
};

struct TeamInfo {
    FIELDS(teamId, teamList)

    int teamId = 0;
    std::vector<int> teamList;
};

struct PrefInfo {
    FIELDS(prefId)

    int prefId = 0;
};

/// What the wheels of the categories offer, and where they start.
struct Navigation {
    FIELDS(pref, age, team)

    PrefInfo pref;
    AgeInfo age;
    TeamInfo team;
};

}  // namespace game::PlayersDictionary
