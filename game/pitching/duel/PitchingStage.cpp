/*
 * Reads a stage and its missions from JSON and tells which mission is judged now and between which
 * targets the result lies. A drama stage answers from dramaMission alone; the others choose from
 * the list, and only if their type uses it. PitchingScore::Judge takes its mission and both bounds
 * from here.
 */
#include "game/pitching/duel/PitchingStage.h"

#include <algorithm>

namespace game {

using QuestCondition = PitchingStage::QuestCondition;

bool QuestCondition::IsPositive() const {
    using enum MissionType;
    return Type() != BASE && Type() != SCORE && Type() != BALL;
}

void QuestCondition::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize<QuestCondition, CommonData::IncentiveData>(*this, elem);
    std::vector<bool> runners;
    UtilJSON::GetBoolArray(runners, "baseStatus", elem);
    // Missing runners become false and surplus ones are cut, so the copy into the fixed array
    // can't overrun.
    runners.resize(baseStatus.size());
    std::ranges::copy(runners, baseStatus.begin());
}

void PitchingStage::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize<PitchingStage, BattingData2016::LevelupData, CommonData::IncentiveData>(
        *this, elem);
    if (const JSONElement price = UtilJSON::GetRecord(elem, "continueItemCount")) {
        continueItemCount = UtilJSON::Deserialize<CommonData::Item>(price);
    }
    continueItemCount.Limit();
    if (const JSONElement main = UtilJSON::GetRecord(elem, "dramaMission")) {
        // Starts from defaults, so nothing of an earlier mission is left in it.
        dramaMission = {};
        dramaMission.Deserialize(main);
    }
    const JSONElement list = elem.getElement("missions");
    // Without a list the missions already held stay.
    if (!list) return;
    missions.clear();
    // Needs stageType, which was read above. Entries beyond this number are dropped.
    const size_t most = IsDrama() ? 2 : 3;
    for (const JSONElement mission : list) {
        if (missions.size() < most) missions.emplace_back().Deserialize(mission);
    }
}

bool PitchingStage::HasMissions() const {
    return !missions.empty() &&
           (IsCombo() || StageType() == MatchupData::PLAYTYPE::MISSIONPITCHING);
}

QuestCondition PitchingStage::GetCurrentMission() const {
    if (IsDrama()) return dramaMission;
    if (!HasMissions()) return {};
    // The easiest means the lowest target for a lower bound and the highest for an upper one; the
    // first open mission decides which holds. With upper bounds 5, 3 and 1 and the 5 cleared, it
    // is 3.
    const QuestCondition* easiest = nullptr;
    bool isPositive = true;
    for (const QuestCondition& mission : missions) {
        if (mission.isCleared) continue;
        if (!easiest) {
            easiest = &mission;
            isPositive = mission.IsPositive();
        } else if (isPositive ? mission.targetCount < easiest->targetCount
                              : mission.targetCount > easiest->targetCount) {
            easiest = &mission;
        }
    }
    return easiest ? *easiest : missions.front();
}

int PitchingStage::GetClearConditionMin() const {
    if (IsDrama()) return dramaMission.targetCount;
    if (!HasMissions()) return 0;
    const QuestCondition* lowest = nullptr;
    for (const QuestCondition& mission : missions) {
        if (mission.isCleared) continue;
        if (!lowest || mission.targetCount < lowest->targetCount) lowest = &mission;
    }
    return lowest ? lowest->targetCount : missions.front().targetCount;
}

int PitchingStage::GetClearConditionMax() const {
    if (IsDrama()) return dramaMission.targetCount;
    if (!HasMissions()) return 0;
    // Cleared missions count here, unlike in the minimum: of 3 (cleared), 5 and 7, the bounds are
    // 5 and 7. The check above keeps the list from being empty, so the result may be dereferenced.
    return std::ranges::max_element(missions, {}, &QuestCondition::targetCount)->targetCount;
}

bool PitchingStage::IsAllCleared() const {
    if (IsDrama()) return dramaMission.isCleared;
    // all_of is true for an empty list, so HasMissions has to be asked first.
    return HasMissions() && std::ranges::all_of(missions, &QuestCondition::isCleared);
}

}  // namespace game
