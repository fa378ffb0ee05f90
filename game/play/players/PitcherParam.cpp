/*
 * Reads a pitcher from JSON and builds his level text and picture paths. The constructor takes the
 * profile first, then the season, then the character, whose data may lie under "chara" or directly
 * in the element. IntOr and TextOr put a fixed value in place of a missing key, so most fields are
 * set either way.
 */
#include "game/play/players/PitcherParam.h"

#include <cstdlib>

#include "game/data/JSONElement.h"

namespace game {

namespace {

int IntOr(const JSONElement& json, std::string_view key, int otherwise) {
    return json.ContainsKey(key) ? json.getValueInt(key) : otherwise;
}

std::string TextOr(const JSONElement& json, std::string_view key, std::string otherwise) {
    return json.ContainsKey(key) ? json.getValueString(key) : std::move(otherwise);
}

}  // namespace

PitcherParam::PitcherParam(int teamId) : m_Team(teamId) {}

PitcherParam::PitcherParam(const JSONElement& json, const std::string& keyProf) {
    if (const JSONElement profile = json.getElement(keyProf)) ReadProfile(profile);
    // Has to come before ReadCharacter, which falls back on this season when the character has
    // none.
    m_Season = TextOr(json, "season", {});
    const JSONElement chara = json.getElement("chara");
    ReadCharacter(chara ? chara : json);
}

void PitcherParam::ReadProfile(const JSONElement& profile) {
    m_Type = static_cast<PitcherType>(IntOr(profile, "phand", 1));
    m_RaceType = static_cast<RaceType>(IntOr(profile, "race", 1));
    m_BodyType = static_cast<BodyType>(IntOr(profile, "body", 2));
    m_MotionType = static_cast<MotionType>(IntOr(profile, "form", 1));
    m_NameEng = TextOr(profile, "eng", {});
    // Without this list both pitch lists keep the straight they start with.
    if (const JSONElement types = profile.getElement("ptype")) {
        m_PitchTypeList.clear();
        m_BallTypes.clear();
        for (int i = 0; i < types.getCount(); ++i) {
            const auto type = static_cast<PitchType>(types.getValueInt(i));
            // Numbers outside the known pitches are skipped, not treated as errors.
            if (type < PitchType::STRAIGHT || type > PitchType::PALMBALL) continue;
            m_PitchTypeList.push_back(type);
            if (type != PitchType::PALMBALL) m_BallTypes.push_back(type);
        }
        // Keeps BallTypes from being empty: with palm balls alone, m_PitchTypeList holds them and
        // m_BallTypes holds one straight.
        if (m_BallTypes.empty()) m_BallTypes.push_back(PitchType::STRAIGHT);
    }
    m_Fast = IntOr(profile, "fast", 0);
    m_Control = IntOr(profile, "control", 0);
    m_Breaking = IntOr(profile, "breaking", 0);
}

void PitcherParam::ReadCharacter(const JSONElement& chara) {
    id = TextOr(chara, "id", "0");
    m_Team = IntOr(chara, "team", 0);
    m_Name = TextOr(chara, "name", {});
    m_UniformNumber = TextOr(chara, "uniform", {});
    m_Season = TextOr(chara, "season", m_Season);
    m_CurrentLevel = IntOr(chara, "lv", 1);
    m_MaxLevel = IntOr(chara, "maxLv", 100);
    m_PhotoVersion = IntOr(chara, "pv", 0);
}

std::string PitcherParam::strLevel() const {
    // At 37 of 100 this gives "Lv.37", at 100 of 100 "Lv.MAX".
    return m_MaxLevel == m_CurrentLevel ? "Lv.MAX" : fmt::format("Lv.{}", m_CurrentLevel);
}

std::string PitcherParam::ThumbnailUrl() const {
    constexpr int LastSeasonOfCards = 1299;
    // Compared as a number: "1299" still leads to "card" and "1300" to "leader". An empty season
    // counts as 0, so it is a card.
    const bool isLeader = std::atoi(m_Season.c_str()) > LastSeasonOfCards;
    return fmt::format("img/{}/{}/{:02}/{}.jpg?p={}", isLeader ? "leader" : "card", m_Season,
                       m_Team, id, m_PhotoVersion);
}

std::string PitcherParam::SmallThumbnailUrl() const {
    // The version is part of the path even when it is 0, as in img/thumb/2018/03/45.jpg?p=0.
    return fmt::format("img/thumb/{}/{:02}/{}.jpg?p={}", m_Season, m_Team, id, m_PhotoVersion);
}

}  // namespace game
