/*
 * Fills the pitching records from JSON and hands out the players they hold, with a stand-by when
 * there are none. PitchingNormalData reads its stage and leaves the rest to PitchingDataBase,
 * which calls BaseData in turn. ReadPlayers adds to the lists it finds, so a record meant to start
 * over has to be a new one.
 */
#include "game/pitching/duel/PitchingData.h"

#include <algorithm>

namespace game {

namespace {

void ReadVector(Vec3& vector, std::string_view key, const JSONElement& elem) {
    std::vector<float> numbers;
    UtilJSON::GetFloatArray(numbers, key, elem);
    // A short array leaves the remaining components as they were, and numbers after the third are
    // ignored: [1, 2] sets x and y only.
    for (size_t i = 0; i < std::min<size_t>(numbers.size(), 3); ++i) {
        vector[static_cast<int>(i)] = numbers[i];
    }
}

}  // namespace

void PitchingData::Deserialize(const JSONElement& elem) {
    for (const JSONElement one : elem.getElement("pitchingParams")) {
        PitchingParam& param = pitchingParams.emplace_back();
        UtilJSON::Deserialize(param, one);
        int type = 0;
        UtilJSON::GetInt(type, "ballType", one);
        param.ballType = static_cast<PitchType>(type);
        ReadVector(param.gravity, "gravity", one);
        ReadVector(param.baseMovingDistance, "baseMovingDistance", one);
        ReadVector(param.changeMovingDistanceMax, "changeMovingDistanceMax", one);
        ReadVector(param.ballRotate, "ballRotate", one);
    }
}

// The pointer leads into pitchingParams and holds only until that vector changes, so callers copy
// what they want to keep or alter.
const PitchingParam* PitchingData::Find(PitchType type) const {
    if (pitchingParams.empty()) return nullptr;
    const auto found = std::ranges::find(pitchingParams, type, &PitchingParam::ballType);
    return found == pitchingParams.end() ? &pitchingParams.front() : &*found;
}

void PitchingDataBase::Deserialize(const JSONElement& elem) {
    UtilJSON::GetString(hSeed, "hSeed", elem);
    UtilJSON::GetInt(batterTeamId, "batterTeamId", elem);
    BaseData::Deserialize(elem);
    if (const JSONElement balls = UtilJSON::GetRecord(elem, "ballData"))
        ballData.emplace().Deserialize(balls);
    if (const JSONElement rules = UtilJSON::GetRecord(elem, "ruleData")) {
        // A new object each time, so whoever shares the earlier rules keeps them unchanged.
        ruleData = std::make_shared<PitchingCalculator>();
        ruleData->Deserialize(rules);
    }
}

void PitchingDataBase::ReadPlayers(const JSONElement& players) {
    UtilJSON::GetInt(batterTeamId, "batterTeamId", players);
    for (const JSONElement one : players.getElement("pitchers")) {
        pitchers.push_back(std::make_shared<PitcherParam>(one, "prof"));
    }
    int order = 0;
    for (const JSONElement one : players.getElement("batters")) {
        // The number is raised before use, so the first batter gets 1, as does the one Batters
        // makes up.
        batters.emplace_back(one, ++order, PitcherParam::PitcherType::RIGHT_HAND, "prof");
    }
    if (const JSONElement one = UtilJSON::GetRecord(players, "catcher"))
        catcher.emplace().Deserialize(one);
}

// Gives out copies: a caller may change a batter's numbers without touching this record. Pitchers,
// in contrast, shares the stored objects themselves.
std::vector<std::shared_ptr<BatterParam>> PitchingDataBase::Batters(int teamId) const {
    std::vector<std::shared_ptr<BatterParam>> shared;
    for (const BatterParam& batter : batters)
        shared.push_back(std::make_shared<BatterParam>(batter));
    if (shared.empty()) shared.push_back(std::make_shared<BatterParam>(teamId, 1));
    return shared;
}

std::vector<std::shared_ptr<PitcherParam>> PitchingDataBase::Pitchers() const {
    if (!pitchers.empty()) return pitchers;
    return {std::make_shared<PitcherParam>(user.team)};
}

void PitchingNormalData::Deserialize(const JSONElement& elem) {
    // Reads into the existing stage instead of replacing it, so everyone who shares the pointer
    // sees the new values.
    if (const JSONElement play = UtilJSON::GetRecord(elem, "playData")) playData->Deserialize(play);
    PitchingDataBase::Deserialize(elem);
}

}  // namespace game
