/*
 * Fills a flat card record from JSON and translates a position number into a Japanese name.
 * SetDataByJSON reads from top to bottom and throws inside its own try block at the first missing
 * required key, so the caller gets false instead of that exception. Fields are written as they are
 * read, so after a failure the record may mix new and former values.
 */
#include "game/cards/CardData.h"

#include "engine/core/Text.h"
#include "game/app/Debug.h"
#include "game/cards/Card_Util.h"
#include "game/cards/data/MemberParam.h"
#include "game/data/JSONElement.h"

namespace game {

namespace {

// Gives 0 for an empty string or one without leading digits, where std::stoi would throw.
int ToInt(const std::string& digits) {
    return std::atoi(digits.c_str());
}

}  // namespace

bool CardData::SetDataByJSON(const JSONElement& json) {
    if (!json.isObject()) return false;
    // `word` replaces the key in the error, so a missing p1, p2 or p3 is logged as "param".
    const auto require = [](const JSONElement& object, const char* key,
                            const char* word = nullptr) {
        if (!object.ContainsKey(key)) throw std::runtime_error(word ? word : key);
    };
    try {
        require(json, "lv");
        Level = json.getValueInt("lv");
        for (size_t i = 0; i < Param.size(); ++i) {
            const std::string key = fmt::format("p{}", i + 1);
            require(json, key.c_str(), "param");
            Param[i] = json.getValueInt(key);
        }
        require(json, "chara");
        const JSONElement chara = json.getElement("chara");
        require(chara, "id");
        Id = chara.getValueLong("id");
        require(chara, "season");
        const std::string season = chara.getValueString("season");
        Year = ToInt(season.substr(0, 2));
        // "2501" splits into year 25 and season 1. The min keeps the start within a short string:
        // substr past the end throws std::out_of_range, a logic_error that the catch below would
        // let through.
        Season = ToInt(season.substr(std::min<size_t>(2, season.size())));
        require(chara, "mainPos");
        Position = chara.getValueInt("mainPos");
        require(chara, "role");
        Role = chara.getValueInt("role");
        // For a role outside 1 to 4 the labels are not looked up and keep their former values.
        if (Role >= 1 && Role <= 4) ParamLabel = Card_Util::GetParamLabel(Role);
        require(chara, "team");
        Team = chara.getValueInt("team");
        Ability = chara.ContainsKey("abn") ? chara.getValueString("abn") : "";
        if (Ability.empty()) Ability = "アビリティなし";
        // Takes the season text as it came, not the parsed numbers, and pads the team to two
        // digits, so team 9 becomes "09".
        ImageUrl = fmt::format("{}/{:02}/{}.jpg", season, Team, Id);
        if (chara.ContainsKey("pv")) ImageUrl += fmt::format("?p={}", chara.getValueInt("pv"));
        require(json, "prof");
        const JSONElement prof = json.getElement("prof");
        require(prof, "name");
        Name = prof.getValueString("name");
        require(prof, "eng");
        EngName = ToUpper(prof.getValueString("eng"));
        return true;
    } catch (const std::runtime_error& missing) {
        Debug::LogError("json data failed: {}", missing.what());
        return false;
    }
}

std::string_view CardData::PositionName() const {
    switch (Position) {
        case MemberParam::POSITION_1B:
            return "一塁手";
        case MemberParam::POSITION_2B:
            return "二塁手";
        case MemberParam::POSITION_3B:
            return "三塁手";
        case MemberParam::POSITION_C:
            return "捕手";
        case MemberParam::POSITION_SS:
            return "遊撃手";
        case MemberParam::POSITION_LF:
            return "左翼手";
        case MemberParam::POSITION_CF:
            return "中堅手";
        case MemberParam::POSITION_RF:
            return "右翼手";
        case MemberParam::POSITION_P1:
            return "先発";
        case MemberParam::POSITION_P2:
            return "中継";
        case MemberParam::POSITION_P3:
            return "抑え";
        case MemberParam::POSITION_MASCOT1:
            return "試合応援";
        case MemberParam::POSITION_MASCOT2:
            return "打撃応援";
        // A number without a case gives an empty name, not an error.
        default:
            return "";
    }
}

}  // namespace game
