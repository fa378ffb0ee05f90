#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/Game.h"

namespace game {
class JSONElement;
}

namespace game::Dugout {

/// An item that raises a card's grade.
struct Guidebook {
    FIELDS(id, name, desc, orderby, gold, cnt, exp)

    int GetGuidebookRank() const;  // 0 to 8

    std::string id, name, desc, orderby, gold;
    int cnt = 0;  // the player has so many
    int exp = 0;  // what one gives
};

/// What the screen for raising grades starts with.
struct GradeUpData {
    FIELDS(instructionBooks, maxGradeLevel)

    static GradeUpData Deserializer(const JSONElement& reply);

    std::vector<Guidebook> instructionBooks;
    int maxGradeLevel = 0;
    std::map<int, int> needExp;  // by grade
};

/// What the screen for the main ability starts with.
struct MainAbilityData {
    /// A magazine of sub abilities as material for the main ability.
    struct SubAbiMabazine {
        FIELDS(id, name, desc, orderby, gold, cnt)

        int GetSubAbiRank() const { return id >= 23 && id <= 35 ? id - 20 : 0; }  // 3 to 15, or 0
        int exp() const { return GetSubAbiRank(); }

        int id = 0;
        std::string name, desc, orderby, gold;
        int cnt = 0;  // the player has so many
    };

    static MainAbilityData Deserializer(const JSONElement& reply);

    /// What the magazine at that place gives.
    int GetSubabiEXP(int index) const;

    std::vector<SubAbiMabazine> subAbiMagazines;
    int maxGradeLevel = 0;
    std::map<int, int> ExpRate;  // by a magazine's rank
};

}  // namespace game::Dugout
