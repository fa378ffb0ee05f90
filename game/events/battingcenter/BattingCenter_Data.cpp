/*
 * Keeps the state of one play as a single shared object built from the server's replies.
 * CreateDataWithJSON has to run first: it replaces the object, and whoever still holds the old
 * pointer keeps the old play. Each pitch's reply is then merged into it, while the scene and its
 * widgets read from it.
 */
#include "game/events/battingcenter/BattingCenter_Data.h"

#include "engine/data/Random.h"
#include "game/batting/modes/BattingCenterUtil.h"
#include "game/data/UtilJSON.h"

namespace game {

void BattingCenter_Data::CreateDataWithJSON(const JSONElement& reply) {
    s_data = std::make_shared<BattingCenter_Data>();
    s_data->Parse(reply);
}

std::shared_ptr<BattingCenter_Data> BattingCenter_Data::GetData() {
    if (!s_data) Log::Warning("Data instance has not created...");
    return s_data;
}

void BattingCenter_Data::AddResponceDataWithJson(const JSONElement& reply) {
    // Without "showResult" the whole reply is dropped, including any seed and rewards in it.
    if (s_data && reply.ContainsKey("showResult")) s_data->ParseResult(reply);
}

void BattingCenter_Data::Parse(const JSONElement& reply) {
    UtilJSON::GetString(hSeed, "hSeed", reply);
    const JSONElement event = reply.get("event");
    UtilJSON::Deserialize(*this, event);
    if (const JSONElement machine = event.getElement("battingMachine")) {
        UtilJSON::Deserialize(battingMachine, machine);
        const JSONElement balls = machine.getElement("specialBall");
        if (balls) m_lstBallType = BattingCenterUtil::CreateBallList(balls);
    }
    missions = UtilJSON::DeserializeMembers<Mission>(event, "missions");
    if (const JSONElement restart = event.getElement("restartData")) {
        UtilJSON::Deserialize(restartData, restart);
        std::vector<int> counts;
        UtilJSON::GetIntArray(counts, "missionCount", restart);
        // Counts belong to missions by position, so the missions must be parsed first. With 3
        // counts and 2 missions the third is ignored; a mission without a count stays at 0.
        for (size_t i = 0; i < std::min(counts.size(), missions.size()); ++i) {
            missions[i].m_nStartCount = counts[i];
        }
    }
    m_lstHelpSkill = BattingCenter_HelpSkill::Deserialize(event, true);
}

void BattingCenter_Data::ParseResult(const JSONElement& reply) {
    showResult = reply.getValueBool("showResult");
    UtilJSON::GetString(hSeed, "hSeed", reply);
    const JSONElement totals = reply.getElement("result");
    if (showResult && totals) UtilJSON::Deserialize(result, totals);
    // Rewards are appended, so those of earlier pitches stay until the next play.
    for (auto& more : UtilJSON::DeserializeMembers<Incentive>(reply, "incentive")) {
        incentive.push_back(std::move(more));
    }
    using BattingCenter::TreasureIncentive, BattingCenter::TreasureItem;
    for (auto& more :
         UtilJSON::DeserializeMembers<TreasureItem, TreasureIncentive>(reply, "treasureInce")) {
        treasureInce.push_back(std::move(more));
    }
}

ETHROW_BALL_TYPE BattingCenter_Data::GetBallType_Random() const {
    // An empty list has no index to draw.
    if (m_lstBallType.empty()) return ETHROW_BALL_TYPE::NORMAL;
    return m_lstBallType[Random::Range(0, static_cast<int>(m_lstBallType.size()))];
}

}  // namespace game
