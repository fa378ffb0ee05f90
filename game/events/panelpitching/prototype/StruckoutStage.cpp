/*
 * Decides when a quest on the nine-panel board is met, keeps an editable list of quests by id, and
 * writes that list as a tab-separated table. Saving replaces the entry with the same id or appends
 * a new one, and lookups give the first match. Id 0 marks an unwanted entry: Save ignores it and
 * DeleteAndOrder drops it.
 */
#include "game/events/panelpitching/prototype/StruckoutStage.h"

#include <algorithm>

#include "engine/core/SceneFile.h"
#include "engine/data/ShiftJis.h"
#include "engine/files/Files.h"
#include "game/data/NumberText.h"

namespace game {

DATA_ASSET(StageDataList)

bool StruckoutStage::QuestCondition::IsCleared(const std::array<bool, 9>& broken) const {
    // Panel numbers start at 1 and the array at 0, so panel 9 reads broken[8]. A number outside 1
    // to 9, such as the default panel 0, counts as unbroken.
    const auto isBroken = [&broken](int number) {
        return number >= 1 && number <= 9 && broken[static_cast<size_t>(number - 1)];
    };
    switch (conditionType) {
        case ConditionType::BINGO:
            // One full line is enough: with 3, 5 and 7 broken the last line matches, whatever else
            // is broken.
            return std::ranges::any_of(m_BingoCondition, [&](const auto& line) {
                return std::ranges::all_of(line, isBroken);
            });
        case ConditionType::COUNT:
            return std::ranges::count(broken, true) >= count;
        case ConditionType::PANEL:
        case ConditionType::PANELANDBALLTYPE:
            return isBroken(panel);
        case ConditionType::NUM:
            return false;
    }
    return false;
}

// The list

void StageDataList::Save(const QuestCondition& param) {
    if (param.id == 0) return;
    const auto former = std::ranges::find(m_QuestConditions, param.id, &QuestCondition::id);
    if (former == m_QuestConditions.end()) {
        m_QuestConditions.push_back(param);
    } else {
        *former = param;
    }
}

// The pointer goes into the vector, so an appending Save or DeleteAndOrder can invalidate it; Load
// gives a copy instead.
const StageDataList::QuestCondition* StageDataList::GetParam(int id) const {
    const auto found = std::ranges::find(m_QuestConditions, id, &QuestCondition::id);
    return found == m_QuestConditions.end() ? nullptr : &*found;
}

StageDataList::QuestCondition StageDataList::Load(int id) const {
    const QuestCondition* found = GetParam(id);
    return found ? *found : DefaultData();
}

void StageDataList::DeleteAndOrder() {
    std::erase_if(m_QuestConditions, [](const QuestCondition& quest) { return quest.id == 0; });
    // Stable, so entries that share an id keep their order and GetParam still finds the same one.
    std::ranges::stable_sort(m_QuestConditions, {}, &QuestCondition::id);
}

void StageDataList::Export() const {
    ExportStageDataList::Export(m_QuestConditions);
}

// The table

std::string ExportStageDataList::Table(const std::vector<StruckoutStage::QuestCondition>& param) {
    std::string table =
        "id\tlimit\tquestDiscription\tconditionType\tcount\tpanel\tballId\tobjectInfos\n";
    for (const auto& quest : param) {
        std::vector<std::string> objects;
        // Each object adds four values to one comma-separated column, its type as a number and
        // then its three coordinates; two objects make eight values.
        for (const auto& object : quest.objectInfos) {
            objects.push_back(std::to_string(static_cast<int>(object.objectType)));
            for (int axis = 0; axis < 3; ++axis) {
                objects.push_back(NumberText::Write(object.position[axis]));
            }
        }
        table += fmt::format("{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\n", quest.id, quest.limit,
                             quest.questDiscription, static_cast<int>(quest.conditionType),
                             quest.count, quest.panel, quest.ballId, fmt::join(objects, ","));
    }
    return table;
}

void ExportStageDataList::Export(const std::vector<StruckoutStage::QuestCondition>& param) {
    if (!Files::Write(File, ToShiftJis(Table(param)))) Log::Error("{} can't be written", File);
}

}  // namespace game
