/*
 * Merges server replies into the event's state. A reply may carry only some parts: event info,
 * limit mission, present, own data, machines and card data keep their old values when absent,
 * while the story is cleared each time. The order of the machines and the types of the skills
 * serve as indexes, so both lists depend on their order.
 */
#include "game/events/battingcenter/BattingCenterSelectData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"

namespace game::BattingCenter {

void BattingCenterMyData::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize(*this, element);
    // Stamped only when new seconds arrive, so time and seconds stay a pair; a stamp on another
    // reply would make old seconds look fresh.
    if (element.ContainsKey("energyRefreshSeconds")) realtimeAtDeserialize = Date::Now();
}

BattingMachineData::BattingMachineData(const JSONElement& element) {
    UtilJSON::Deserialize(*this, element);
    if (const JSONElement list = element.getElement("difficultyList")) {
        for (const JSONElement item : list) {
            const auto difficulty = static_cast<DIFFICULTY>(item.getValueInt("difficulty"));
            difficultyList[difficulty].missions =
                UtilJSON::DeserializeMembers<BattingCenterMissionData>(item, "missions");
        }
    }
    if (const JSONElement list = element.getElement("treasureItem")) {
        treasureItem = UtilJSON::DeserializeArray<TreasureItem, TreasureIncentive>(list);
    }
}

bool BattingMachineData::IsComplete() const {
    // Also true for a machine with no difficulties or missions, since a check over nothing
    // succeeds.
    return std::ranges::all_of(difficultyList, [](const auto& difficulty) {
        return std::ranges::all_of(difficulty.second.missions, &BattingCenterMissionData::complete);
    });
}

namespace {

BattingCenterSelectData::LimitMission ReadLimitMission(const JSONElement& element) {
    auto mission = UtilJSON::Deserialize<BattingCenterSelectData::LimitMission>(element);
    // Alone, the start is that of the next one.
    mission.isRunning = element.getCount() != 1;
    mission.readAt = Date::Now();
    return mission;
}

}  // namespace

void BattingCenterSelectData::Deserialize(const JSONElement& reply) {
    if (const JSONElement element = reply.getElement("eventInfo")) {
        UtilJSON::Deserialize(eventInfo, element);
    }
    if (const JSONElement element = UtilJSON::GetRecord(reply, "limitMission")) {
        limitMission = ReadLimitMission(element);
    }
    // The key alone decides: present without a record it clears the retry, absent it leaves the
    // retry untouched.
    if (reply && reply.ContainsKey("retryInfo")) {
        retryInfo.reset();
        if (const JSONElement element = UtilJSON::GetRecord(reply, "retryInfo")) {
            retryInfo = UtilJSON::Deserialize<RetryInfo>(element);
        }
    }
    if (const JSONElement element = reply.getElement("presentInfo")) {
        UtilJSON::Deserialize(presentInfo, element);
    }
    if (const JSONElement element = reply.getElement("myData")) myData.Deserialize(element);
    if (const JSONElement list = UtilJSON::GetRecord(reply, "battingMachineDatas")) {
        battingMachineDatas.clear();
        for (const JSONElement item : list) {
            // The size before the insertion is the new machine's index, so the first gets level 0
            // and the second level 1.
            const int place = static_cast<int>(battingMachineDatas.size());
            battingMachineDatas.emplace_back(item).level = place;
        }
    }
    if (const JSONElement list = reply.getElement("maxLevelList")) {
        for (const JSONElement item : list) {
            // Written over by rank without clearing, so ranks not in the reply keep their maximum.
            RarityRankToMax[item.getValueInt("rarityRank")] = item.getValueInt("maxLevel");
        }
    }
    if (const JSONElement element = UtilJSON::GetRecord(reply, "ra")) RAData.emplace(element);
    const JSONElement training = UtilJSON::GetRecord(reply, "training");
    // The training record wins, and trainingList is read only in its absence.
    TrainingListData.Deserialize(training ? training : reply.getElement("trainingList"));

    const bool isFirst = m_lstHelpSkill.empty();
    auto skills = BattingCenter_HelpSkill::Deserialize(reply, isFirst);
    if (isFirst) {
        m_lstHelpSkill = std::move(skills);
    } else {
        // Later replies replace single skills, with the type as index, so the first list must hold
        // each skill at the place of its type.
        for (const auto& skill : skills) m_lstHelpSkill[static_cast<size_t>(skill.m_eType)] = skill;
    }
    story.reset();
    if (const JSONElement element = UtilJSON::GetRecord(reply, "story")) {
        story = UtilJSON::Deserialize<Story>(element);
    }
}

}  // namespace game::BattingCenter
