#pragma once

#include <string>
#include <vector>

#include "game/Game.h"

/// What the server tells of a card in objects of their own. UtilJSON reads them by their names.
namespace game::Dugout {

/// The player himself. Cards with the same id show the same person.
struct CharaProfile {
    FIELDS(id, kana, eng, bd, race, bp, h, w, bhand, phand, ptype, flavorText)

    std::string id;
    std::string kana, eng;
    std::string bd;  // born: "1995-05-05", "0000-05-05" or "0000-00-00"
    int race = 0;
    int bp = 0;                // birthplace, a prefecture
    int h = 0, w = 0;          // cm, kg
    int bhand = 0, phand = 0;  // 1 right, 2 left, 3 both
    std::vector<int> ptype;    // pitches
    std::string flavorText;
};

struct MascotProfile {
    FIELDS(bp, h, w)

    std::string bp, h, w;
};

/// A season's record, or all seasons' when `season` is 9999.
struct CharaRecord {
    FIELDS(season, games, r1, r2, r3, avg)

    int season = 0;
    int games = 0;
    int r1 = 0, r2 = 0, r3 = 0;  // home runs, sacrifices, stolen bases; won, lost, saved
    float avg = 0;
};

/// The seventh of a hundred.
struct CharaSerial {
    FIELDS(num, maxNum)

    int num = 0, maxNum = 0;
};

struct CharaLimitBreak {
    FIELDS(lv, exp, maxExp, slot1, slot2, slot3, p1, p2, p3)

    static constexpr int SPECIAL_LEVELS = 3;  // those above are awakenings

    /// The parameter that special level raised, 1 to 3, or none, 0. Levels count from 1.
    int RaisedAt(int level) const {
        return level == 1 ? slot1 : level == 2 ? slot2 : level == 3 ? slot3 : 0;
    }
    int Awakenings() const { return lv > SPECIAL_LEVELS ? lv - SPECIAL_LEVELS : 0; }

    int GetParam(int index) const {  // 1 to 3, else 0
        return index == 1 ? p1 : index == 2 ? p2 : index == 3 ? p3 : 0;
    }

    int lv = 0, exp = 0, maxExp = 0;
    int slot1 = 0, slot2 = 0, slot3 = 0;  // see RaisedAt
    int p1 = 0, p2 = 0, p3 = 0;
};

struct GradeData {
    FIELDS(lv, max, param1, param2, param3)

    bool IsMaxLv() const { return max; }
    int GetParam(int index) const {  // 1 to 3, else 0
        return index == 1 ? param1 : index == 2 ? param2 : index == 3 ? param3 : 0;
    }

    int lv = 0;
    bool max = false;
    int param1 = 0, param2 = 0, param3 = 0;
};

/// Pictures that make up the card's face. Those of game::CardParts are what addresses need.
struct CardParts {
    FIELDS(back, logo, copyright)

    std::string back, logo, copyright;
};

}  // namespace game::Dugout
