/*
 * Turns the server's replies into the data that a game runs on. SlingPitchingData reads the seed,
 * the common part and the play record, then adds a pitcher or a batter if the lists that
 * ReadPlayers fills are still empty. Nested records and lists are read by hand, next to the plain
 * fields that UtilJSON takes from FIELDS. The result of a game arrives later and goes into fields
 * of its own.
 */
#include "game/pitching/sling/SlingPitchingData.h"

#include "game/app/MatchupPlayData.h"

namespace game::SlingPitching {

void SlingPitchingPlayData::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize(*this, elem);
    if (const JSONElement price = elem.getElement("continueItemCount")) {
        UtilJSON::Deserialize(continueItemCount, price);
    }
    continueItemCount.Limit();
    missions = UtilJSON::DeserializeArray<SlingPitchingMissionData>(elem.getElement("missions"));
    const JSONElement situation = elem.getElement("dramaMission");
    // Without a drama record its defaults stay: nobody on base and a lead of 2 to 1.
    if (!situation) return;
    UtilJSON::Deserialize(drama, situation);
    const JSONElement bases = situation.getElement("baseStatus");
    if (!bases.isList()) return;
    // Reads three bases at most. A list of 2 sets first and second and leaves third empty; entries
    // past the third are ignored.
    const int count = std::min(bases.getCount(), static_cast<int>(drama.baseStatus.size()));
    for (int i = 0; i < count; ++i) {
        drama.baseStatus[static_cast<size_t>(i)] = bases.getValueBool(i);
    }
}

void BatterSetting::Deserialize(const JSONElement& elem) {
    if (const JSONElement parts = elem.getElement("dangerPartition")) {
        UtilJSON::Deserialize(partition, parts);
    }
    danger = UtilJSON::DeserializeArray<SlingPitchingDangerZoneData>(elem.getElement("dangerMove"));
}

void SlingPitchingData::Deserialize(const JSONElement& elem) {
    UtilJSON::GetString(hSeed, "hSeed", elem);
    BaseData::Deserialize(elem);
    if (const JSONElement play = UtilJSON::GetRecord(elem, "playData")) playData.Deserialize(play);
    // Read into the static first, so a reply without the field takes over the last version told.
    UtilJSON::GetInt(s_questVersion, "questVersion", elem);
    questVersion = s_questVersion;
    if (players.pitchers.empty()) {
        players.pitchers.push_back(std::make_shared<PitcherParam>(user.team));
    }
    if (players.batters.empty()) {
        players.batters.push_back({BatterParam(MatchupPlayData::CurrentTeamId, 1), {}});
    }
}

void SlingPitchingData::ReadPlayers(const JSONElement& elem) {
    for (const JSONElement one : elem.getElement("pitchers")) {
        players.pitchers.push_back(std::make_shared<PitcherParam>(one, "prof"));
    }
    int order = 0;
    for (const JSONElement one : elem.getElement("batters")) {
        BatterData& batter = players.batters.emplace_back();
        // The order is raised before use, so batters are numbered from 1.
        batter.param = BatterParam(one.getElement("param"), ++order,
                                   PitcherParam::PitcherType::RIGHT_HAND, "prof");
        batter.setting.Deserialize(one.getElement("setting"));
    }
    if (const JSONElement one = elem.getElement("catcher")) players.catcher.Deserialize(one);
}

void SlingPitchingData::DeserializeMatchupResult(const JSONElement& elem) {
    // The same key as in Deserialize, but here it holds the result, so playData stays as it was
    // when the game began.
    resultData.Deserialize(elem.getElement("playData"));
    if (const JSONElement event = UtilJSON::GetRecord(elem, "event")) eventData.Deserialize(event);
}

}  // namespace game::SlingPitching
