/*
 * Builds a batter from fixed defaults or from JSON. Read first sets defaults and then goes through
 * profile, character, record and gauge, each of which may be absent. The Take helpers leave a
 * field alone when its key is missing, so a default or an earlier value survives. Exceptions end
 * in the constructor, which keeps whatever was read by then.
 */
#include "game/play/players/BatterParam.h"

#include <array>

#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/data/JSONElement.h"

namespace game {

namespace {

/// Sets the field when the object has the key.
void Take(const JSONElement& json, std::string_view key, int& field) {
    if (json.ContainsKey(key)) field = json.getValueInt(key);
}
void Take(const JSONElement& json, std::string_view key, int64_t& field) {
    if (json.ContainsKey(key)) field = json.getValueLong(key);
}
void Take(const JSONElement& json, std::string_view key, std::string& field) {
    if (json.ContainsKey(key)) field = json.getValueString(key);
}
// Enums arrive as their numbers, so the order of the names in the header is part of the data
// format: "bhand" 2 is LEFT_HAND.
template <NamedEnum E>
void Take(const JSONElement& json, std::string_view key, E& field) {
    if (json.ContainsKey(key)) field = static_cast<E>(json.getValueInt(key));
}

}  // namespace

// What isn't listed keeps the header's values: the position is 0, for example, so PositionName is
// empty.
BatterParam::BatterParam(int teamId, int order)
    : m_Type(BatterType::RIGHT_HAND),
      m_ModelType(ModelType::BATTER_TYPE_A),
      m_RaceType(RaceType::YELLOW),
      m_BodyType(BodyType::MIDDLE),
      m_TeamId(teamId),
      m_Name(Common::Msg(MsgListEnum::DEFAULT_BATTER_NAME_JP)),
      m_NameEng(Common::Msg(MsgListEnum::DEFAULT_BATTER_NAME_EN)),
      m_Order(order),
      m_UniformNumber("56"),
      m_LastSeasonAverage(".000"),
      m_Rarity(1) {}

BatterParam::BatterParam(const JSONElement& json, int order, PitcherParam::PitcherType pitcher,
                         const std::string& keyProf)
    : m_Order(order) {
    try {
        Read(json, pitcher, keyProf);
    } catch (const std::exception& error) {
        Debug::LogWarning(error.what());
    }
}

void BatterParam::Read(const JSONElement& json, PitcherParam::PitcherType pitcher,
                       const std::string& keyProf) {
    // These come before the profile, so that missing keys there still leave a complete figure.
    m_Type = BatterType::RIGHT_HAND;
    m_RaceType = RaceType::YELLOW;
    m_BodyType = BodyType::MIDDLE;
    m_ModelType = ModelType::BATTER_TYPE_A;
    m_LastSeasonAverage = ".000";
    if (const JSONElement profile = json.getElement(keyProf)) ReadProfile(profile, pitcher);

    // Club 1 stays unless the character names its id, team and season together.
    m_TeamId = 1;
    m_Rarity = 1;
    if (const JSONElement chara = json.getElement("chara")) {
        ReadCharacter(chara);
    } else {
        // Without a character the name from the profile is dropped too; the English one stays.
        m_Name.clear();
    }
    Take(json, "pos", m_PositionNumber);
    if (const JSONElement record = json.getElement("rec")) ReadRecord(record);
    // Tests for the key alone, so that an element without a value reaches ReadGauge, which logs
    // it.
    if (json.ContainsKey("param")) ReadGauge(json.get("param"));
}

void BatterParam::ReadProfile(const JSONElement& profile, PitcherParam::PitcherType pitcher) {
    Take(profile, "bhand", m_Type);
    // Settled once here, so SWITCH_HITTER doesn't remain after reading: "bhand" 3 becomes
    // LEFT_HAND against a right-hander and RIGHT_HAND otherwise.
    if (m_Type == BatterType::SWITCH_HITTER) {
        m_Type = pitcher == PitcherParam::PitcherType::RIGHT_HAND ? BatterType::LEFT_HAND
                                                                  : BatterType::RIGHT_HAND;
    }
    Take(profile, "race", m_RaceType);
    Take(profile, "body", m_BodyType);
    Take(profile, "name", m_Name);
    Take(profile, "eng", m_NameEng);
}

void BatterParam::ReadCharacter(const JSONElement& chara) {
    // The picture's path needs all three. Season 2018, team 3, id 45 and "pv" 2 give
    // img/thumb/2018/03/45.jpg?p=2; without "pv" the query is left off.
    if (chara.ContainsKey("id") && chara.ContainsKey("team") && chara.ContainsKey("season")) {
        m_season = chara.getValueInt("season");
        m_TeamId = chara.getValueInt("team");
        m_ThumbnailUrl = fmt::format("img/thumb/{}/{:02}/{}.jpg", m_season, m_TeamId,
                                     chara.getValueString("id"));
        if (chara.ContainsKey("pv")) {
            m_ThumbnailUrl += fmt::format("?p={}", chara.getValueInt("pv"));
        }
    }
    Take(chara, "uniform", m_UniformNumber);
    Take(chara, "rarity", m_Rarity);
}

void BatterParam::ReadRecord(const JSONElement& record) {
    Take(record, "season", m_LastSeasonYear);
    Take(record, "games", m_LastSeasonGames);
    Take(record, "r1", m_LastSeasonHomeRun);
    if (record.ContainsKey("avg")) {
        m_LastSeasonAverage = FormatBattingAvg(record.getValueString("avg"));
    }
}

void BatterParam::ReadGauge(const JSONElement& param) {
    if (!param) {
        Debug::LogWarning("param = null");
        return;
    }
    Debug::Log("param != null");
    Take(param, "gaugeSizeMin", m_SizeMin);
    Take(param, "gaugeSizeMax", m_SizeMax);
    Take(param, "gaugeFrame", m_Frame);
    Take(param, "scalingPattern", m_Pattern);
    Take(param, "batting", m_Batting);
}

std::string BatterParam::PositionName() const {
    static constexpr std::array<const char*, 10> Names = {
        "", "投手", "捕手", "一塁手", "二塁手", "三塁手", "遊撃手", "左翼手", "中堅手", "右翼手"};
    // Slot 0 is the empty name, so 1 to 9 are the positions and any other number gives an empty
    // text.
    const bool known = m_PositionNumber > 0 && m_PositionNumber < static_cast<int>(Names.size());
    return known ? Names[m_PositionNumber] : "";
}

std::string BatterParam::FormatBattingAvg(std::string average) {
    // Gives whole numbers a decimal point for the steps below: "0" goes through "0.0" and ".0" to
    // ".000".
    if (average == "0" || average == "1") average += ".0";
    // Handled apart, as the padding below stops at four characters and would give "1.00".
    if (average == "1.0") return "1.000";
    if (average.starts_with("0.")) average.erase(0, 1);
    // Only pads: "0.3" becomes ".3" and then ".300", while ".2857" keeps its fourth digit.
    if (average.size() < 4) average.resize(4, '0');
    return average;
}

}  // namespace game
