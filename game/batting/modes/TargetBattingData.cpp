/*
 * Reads the replies of target batting into one BattingData and draws special balls by the weights
 * found there. Nested records that a reply lacks are skipped, so the same data can be filled by
 * several replies in turn. Targets are replaced when new ones come, while incentives pile up.
 */
#include "game/batting/modes/TargetBattingData.h"

#include <array>
#include <numeric>
#include <string_view>

#include "engine/data/Random.h"
#include "game/data/UtilJSON.h"
#include "game/play/players/AtBatPlayers.h"

namespace game::BrixaSeries {

namespace {

/// By ETHROW_BALL_TYPE.
constexpr std::array<std::string_view, 9> BallNames{
    "normal",       "hiSpeed",       "lowSpeed",      "hide",          "flash",
    "hide_hispeed", "hide_lowSpeed", "flash_hispeed", "flash_lowSpeed"};

void ReadArea(AreaInfo& area, const JSONElement& element) {
    UtilJSON::Deserialize(area, element);
    if (const JSONElement infos = UtilJSON::GetRecord(element, "stadiumInfos")) {
        area.cStadiumDataModel = StadiumDataDeserializer::GetInstance().GetModelFromJson(infos);
    }
    int stadium = 0;
    UtilJSON::GetInt(stadium, "stadiumId", element);
    // Comes after the infos, whose model replaces the whole object, so that an id in the reply has
    // the last word. An id of 0 or none leaves the stadium as it is.
    if (stadium) area.cStadiumDataModel->CurrentStadium = static_cast<StadiumType>(stadium);
}

void ReadGame(GameInfo& game, const JSONElement& element) {
    UtilJSON::Deserialize(game, element);
    // The names cover only the first 9 types, but the list gets at least 17 entries. Added ones
    // weigh 0 and are not drawn unless a weight is read for them.
    game.m_lstBallType.resize(std::max(game.m_lstBallType.size(), GameInfo::BallTypes));
    const JSONElement weights = element.getElement("specialBall");
    for (size_t i = 0; i < BallNames.size(); ++i) {
        UtilJSON::GetInt(game.m_lstBallType[i], BallNames[i], weights);
    }
}

}  // namespace

void BattingData::Deserialize(BattingData& data, const JSONElement& reply) {
    UtilJSON::Deserialize(data, reply);
    ReadAtBatPlayers(reply, data.cPitcherParam, data.cBatterParam);
    if (const JSONElement area = UtilJSON::GetRecord(reply, "areaInfo"))
        ReadArea(data.areaInfo, area);
    if (const JSONElement game = UtilJSON::GetRecord(reply, "gameInfo"))
        ReadGame(data.gameInfo, game);
    if (const JSONElement targets = reply.getElement("targetData")) {
        data.directions.clear();
        data.goldOrder.clear();
        UtilJSON::GetIntArray(data.directions, "directions", targets);
        UtilJSON::GetIntArray(data.goldOrder, "goldOrder", targets);
    }
    if (const JSONElement result = reply.getElement("result")) {
        UtilJSON::Deserialize(data.result, result);
    }
    // These are added to those of earlier replies, so indices handed out before stay valid.
    for (auto& incentive : UtilJSON::DeserializeMembers<Incentive>(reply, "incentive")) {
        data.m_lstIncentive.push_back(std::move(incentive));
    }
}

ETHROW_BALL_TYPE BattingData::GetBallType_Random() const {
    const auto& weights = gameInfo.m_lstBallType;
    const int sum = std::accumulate(weights.begin(), weights.end(), 0);
    // With weights 5, 3 and 2 the sum is 10. A draw of 6 isn't below 5, leaves 1, and that is
    // below 3, so type 1 comes. A sum of 0 skips draw and loop and gives NORMAL.
    int drawn = sum > 0 ? Random::Range(0, sum) : 0;
    for (size_t i = 0; i < weights.size() && sum > 0; ++i) {
        if (drawn < weights[i]) return static_cast<ETHROW_BALL_TYPE>(i);
        drawn -= weights[i];
    }
    return ETHROW_BALL_TYPE::NORMAL;
}

// Reads the same key as BattingData does, but as an array of records instead of an object with two
// lists.
std::optional<std::vector<TargetData>> TargetData::Deserialize(const JSONElement& reply) {
    const JSONElement list = reply.getElement("targetData");
    if (!list) return std::nullopt;
    return UtilJSON::DeserializeArray<TargetData>(list);
}

}  // namespace game::BrixaSeries
