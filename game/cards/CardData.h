#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include "game/Game.h"

namespace game {

class JSONElement;
namespace Dugout {
struct CharaData;
}

/// A card as ball games tell of it: flat, and read strictly.
struct CardData {
    /// False, with an error line, at the first member that is missing; what came before it stays.
    bool SetDataByJSON(const JSONElement& json);
    std::string_view PositionName() const;

    int64_t Id = 0;
    std::string Name;
    std::string EngName;       // in capitals
    int Year = 0, Season = 0;  // 25 and 1 for "2501"
    int Team = 0;
    int Position = 0;  // MemberParam::Position
    int Role = 0;      // CharaRole::RoleId
    std::array<int, 3> Param{};
    std::array<std::string, 3> ParamLabel;
    int Level = 0;
    std::string Ability;
    std::string ImageUrl;  // below a folder of the image server: "2501/09/305.jpg?p=1"
};

/// What a card shows, as one record for all. Its readers leave it as it is.
struct CardUIData {
    static std::shared_ptr<CardUIData> Create() {
        if (!instance) instance = std::make_shared<CardUIData>();
        return instance;
    }
    static std::shared_ptr<CardUIData> Create(const JSONElement&) { return Create(); }
    static std::shared_ptr<CardUIData> Create(const Dugout::CharaData&) { return Create(); }
    static void Deserialize(CardUIData&, const JSONElement&) {}
    static void DeserializeFromCharaData(CardUIData&, const Dugout::CharaData&) {}
    static void Destroy() { instance = nullptr; }

    static inline std::shared_ptr<CardUIData> instance;

    int id = 0, lv = 0, maxLv = 0, exp = 0, p1 = 0, p2 = 0, p3 = 0;
    std::string name, kana, eng, bd, h, w;
    int bp = 0, bhand = 0, phasd = 0, lineup = 0, rarityRank = 0, uniform = 0, season = 0, team = 0,
        mainPos = 0;
    bool isHeadCoach = false, isCoach = false;
};

}  // namespace game
