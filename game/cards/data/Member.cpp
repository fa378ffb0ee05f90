/*
 * Reads an owned card from the server's JSON and answers questions about it, such as its support
 * bonus, rest and positions. The constructor runs parse, which fills the owned values first and
 * then passes the nested records for character, sub abilities and limit break to a reader of their
 * own. Positions and Lineups stay texts like "11,3" and are taken apart by PositionOf when asked.
 */
#include "game/cards/data/Member.h"

#include <algorithm>
#include <stdexcept>

#include "engine/data/Date.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"

namespace game {

namespace {

// Pairs a JSON key with the member it fills, so a plain value needs one table line and no code of
// its own.
template <class T>
struct Key {
    const char* name;
    T Member::Parameter::*field;
};

// A missing key is logged and the caller leaves the field at its default; loading goes on.
bool HasOrReports(const JSONElement& json, const char* key) {
    if (json.ContainsKey(key)) return true;
    Log::Error("json data failed:{}", key);
    return false;
}

/// {"11":3} becomes "11,3".
std::vector<std::string> ReadGrades(const JSONElement& grades) {
    std::vector<std::string> entries;
    if (!grades) return entries;
    for (const std::string& number : grades.getKeys()) {
        entries.push_back(number + "," + grades.getValueString(number));
    }
    return entries;
}

}  // namespace

std::optional<int64_t> Member::ReadRecoverAt(std::string_view text) {
    if (text.starts_with("9999/")) return INVALID_DATETIME;  // most cards: costs no calendar
    const auto date = Date::Parse(text);
    if (!date) return std::nullopt;
    return date->FromLocal();
}

int Member::PositionOf(std::string_view entry) {
    // Without a comma find gives npos and the whole text is taken, so "11" reads as 11 too.
    const std::string_view number = entry.substr(0, entry.find(','));
    // At most 8 digits, so stoi can't overflow. The tests for empty and for digits keep it from
    // throwing, and also turn "-1,3" away.
    const bool isNumber = !number.empty() && number.size() < 9 &&
                          std::ranges::all_of(number, [](char c) { return c >= '0' && c <= '9'; });
    return isNumber ? std::stoi(std::string(number)) : -1;
}

void Member::Parameter::parse(const JSONElement& json) {
    static constexpr Key<std::string> Texts[] = {{"charaId", &Parameter::CID},
                                                 {"id", &Parameter::UCID}};
    static constexpr Key<int> Numbers[] = {
        {"lv", &Parameter::Lv},         {"exp", &Parameter::Exp},
        {"p1", &Parameter::Parameter1}, {"p2", &Parameter::Parameter2},
        {"p3", &Parameter::Parameter3}, {"pos", &Parameter::Pos},
        {"lineup", &Parameter::Lineup}, {"abLv", &Parameter::AbLv},
    };
    for (const auto& [name, field] : Texts) UtilJSON::GetString(this->*field, name, json);
    for (const auto& [name, field] : Numbers) UtilJSON::GetInt(this->*field, name, json);
    UtilJSON::GetBool(NgTradePresent, "ngTradePresent", json);
    UtilJSON::GetBool(IsSporder, "subdugout", json);
    // Being there is enough: "isServant":false sets it too.
    IsServant = json.ContainsKey("isServant");

    if (const JSONElement chara = UtilJSON::GetRecord(json, "chara")) ReadCharacter(chara);
    if (const JSONElement subAb = UtilJSON::GetRecord(json, "subAb")) ReadSubAbility(subAb);
    const JSONElement limitBreak = json.getElement("limitBreak");
    // Another kind of value leaves AvailableLimitBreak false.
    if (limitBreak.isObject()) ReadLimitBreak(limitBreak);
    if (const JSONElement servants = json.getElement("servants")) {
        for (const JSONElement servant : servants) Servants.emplace_back(servant);
    }
    // Without a value RecoverAt stays INVALID_DATETIME, which GetRemainingTime takes for no rest.
    if (UtilJSON::HasValue(json, "recoverAt")) {
        const std::string text = json.getValueString("recoverAt");
        const auto time = ReadRecoverAt(text);
        // Stops the load: otherwise a broken date would leave the card looking rested.
        if (!time) throw std::runtime_error(fmt::format("recoverAt \"{}\" is no date", text));
        RecoverAt = *time;
    }
    if (const JSONElement grade = UtilJSON::GetRecord(json, "grade")) {
        GradeLevel = grade.getValueInt("lv");
        UtilJSON::GetInt(GradeStatus[0], "param1", grade);
        UtilJSON::GetInt(GradeStatus[1], "param2", grade);
        UtilJSON::GetInt(GradeStatus[2], "param3", grade);
    }
}

void Member::Parameter::ReadCharacter(const JSONElement& chara) {
    static constexpr Key<std::string> Texts[] = {{"name", &Parameter::Name},
                                                 {"abn", &Parameter::Abn}};
    static constexpr Key<int> Numbers[] = {
        {"rarity", &Parameter::Rarity},
        {"rarityRank", &Parameter::RarityRank},
        {"season", &Parameter::Season},
        {"mainPos", &Parameter::MainPos},
        {"maxLv", &Parameter::MaxLv},
        {"maxP1", &Parameter::MaxParameter1},
        {"maxP2", &Parameter::MaxParameter2},
        {"maxP3", &Parameter::MaxParameter3},
        {"pv", &Parameter::PhotoVersion},
        {"team", &Parameter::Team},
        {"cost", &Parameter::Cost},
        {"price", &Parameter::Price},
        {"ab", &Parameter::Ab},
        {"stop", &Parameter::Stop},
    };
    // These three count by being there, whatever their value.
    RAMember = chara.ContainsKey("RA");
    IsFlashCard = chara.ContainsKey("is2015Award");
    IsAssistant = chara.ContainsKey("isAssistant");

    if (HasOrReports(chara, "role")) RoleID = CharaRole::RoleId(chara.getValueInt("role"));
    for (const auto& [name, field] : Numbers) {
        if (HasOrReports(chara, name)) this->*field = chara.getValueInt(name);
    }
    for (const auto& [name, field] : Texts) {
        if (HasOrReports(chara, name)) this->*field = chara.getValueString(name);
    }
    // Must follow the number loop, which reads Rarity; before it, Rarity would still be 0.
    Type = MemberParam::GetMemberType(Rarity);
    // Both are looked up before the return, so that a coach without them is logged as well.
    const bool hasPositions = HasOrReports(chara, "positions");
    const bool hasLineups = HasOrReports(chara, "lineups");
    // For coaches the grades are dropped even when they are sent.
    if (Type != MemberParam::PLAYER) return;
    if (hasPositions) Positions = ReadGrades(chara.get("positions"));
    if (hasLineups) Lineups = ReadGrades(chara.get("lineups"));
}

// Ids are read before names. Without "abn3", all four ids and the first two names are set and the
// other names stay empty.
void Member::Parameter::ReadSubAbility(const JSONElement& subAb) {
    // A complete block has all keys: what follows a missing one isn't trusted.
    for (size_t i = 0; i < SubabilityId.size(); ++i) {
        const std::string key = fmt::format("ab{}", i + 1);
        if (!subAb.ContainsKey(key)) return;
        SubabilityId[i] = subAb.getValueInt(key);
    }
    for (size_t i = 0; i < Subability.size(); ++i) {
        const std::string key = fmt::format("abn{}", i + 1);
        if (!subAb.ContainsKey(key)) return;
        Subability[i] = subAb.getValueString(key);
    }
}

void Member::Parameter::ReadLimitBreak(const JSONElement& limitBreak) {
    AvailableLimitBreak = true;
    // "lv" has to come first: the error branch below asks the level just read. At level 0, or
    // without "lv", missing keys are passed over in silence.
    const std::pair<const char*, int*> keys[] = {{"lv", &LimitBreakLv},
                                                 {"exp", &LimitBreakExp},
                                                 {"p1", &LimitBreakAddPoints[0]},
                                                 {"p2", &LimitBreakAddPoints[1]},
                                                 {"p3", &LimitBreakAddPoints[2]}};
    for (const auto& [name, field] : keys) {
        if (limitBreak.ContainsKey(name)) {
            *field = limitBreak.getValueInt(name);
        } else if (LimitBreakLv != 0) {
            Log::Error("json data failed:{}", name);
        }
    }
}

void Member::Parameter::SetParameters(int p1, int p2, int p3) {
    Parameter1 = p1;
    Parameter2 = p2;
    Parameter3 = p3;
}

// Removes the first slot with this id and keeps ids and names in step. From ids 5, 7, 9, 4,
// removing 7 leaves 5, 9, 4, 0. An id that isn't there changes nothing.
void Member::Parameter::RemoveSubAbility(int nId) {
    const auto id = std::ranges::find(SubabilityId, nId);
    if (id == SubabilityId.end()) return;
    const auto name = Subability.begin() + (id - SubabilityId.begin());
    std::move(id + 1, SubabilityId.end(), id);
    std::move(name + 1, Subability.end(), name);
    // After a shift the last slot holds a leftover: an id that has moved up, and a name in a
    // moved-from state.
    SubabilityId.back() = 0;
    Subability.back().clear();
}

int Member::Parameter::ServantBonus(int nPramNum) const {
    int sum = 0;
    for (const Servant& servant : Servants) {
        // Servants that aren't set up are listed but add nothing.
        if (servant.Params.IsSetup) sum += servant.Params.AddParameter(nPramNum);
    }
    return sum;
}

bool Member::Parameter::HasServant() const {
    return std::ranges::any_of(Servants, [](const Servant& s) { return s.Params.IsSetup; });
}

int64_t Member::Parameter::GetRemainingTime() const {
    // The unset date lies in the year 9999 and would otherwise count as a rest.
    return RecoverAt == INVALID_DATETIME ? 0 : RecoverAt - Date::Now();
}

bool Member::Parameter::Plays(int first, int last) const {
    return std::ranges::any_of(Positions, [=](const std::string& entry) {
        // An unreadable entry gives -1, which lies below the ranges of real positions.
        const int position = PositionOf(entry);
        return position >= first && position <= last;
    });
}

}  // namespace game
