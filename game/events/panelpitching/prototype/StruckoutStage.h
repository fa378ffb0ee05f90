#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/Game.h"

namespace game {

/// The quests of the panel board, one after the other. Panels are numbered from 1 to 9, row by row.
struct StruckoutStage {
    INNER_ENUM(ConditionType, BINGO = 0, COUNT, PANEL, PANELANDBALLTYPE, NUM)
    INNER_ENUM(ObjectType, OBSTACLE = 0, BONUS, NUM)

    /// A ring in the air before the board.
    struct ObjectInfo {
        FIELDS(objectType, position)

        ObjectType objectType = ObjectType::OBSTACLE;
        Vec3 position{0};
    };

    struct QuestCondition {
        static constexpr std::array<std::array<int, 3>, 8> m_BingoCondition{{{1, 2, 3},
                                                                             {4, 5, 6},
                                                                             {7, 8, 9},
                                                                             {1, 4, 7},
                                                                             {2, 5, 8},
                                                                             {3, 6, 9},
                                                                             {1, 5, 9},
                                                                             {3, 5, 7}}};

        FIELDS(id, limit, questDiscription, conditionType, count, panel, ballId, objectInfos)

        bool IsCleared(const std::array<bool, 9>& broken) const;

        int id = 0;  // 0: to be dropped from the list
        int limit = 5;
        std::string questDiscription = "パネルを9枚抜け！";
        ConditionType conditionType = ConditionType::COUNT;
        int count = 9;  // of panels
        int panel = 0;  // the one to break
        int ballId = 0;
        std::vector<ObjectInfo> objectInfos;
    };

    FIELDS(questConditions)

    std::vector<QuestCondition> questConditions;
};

/// The editable list of quests. Its export is a table for a spreadsheet.
class StageDataList : public Asset {
public:
    using QuestCondition = StruckoutStage::QuestCondition;

    /// In place of the one with that id, or behind the others.
    void Save(const QuestCondition& param);
    const QuestCondition* GetParam(int id) const;
    QuestCondition Load(int id) const;  // a new one when there is none
    static QuestCondition DefaultData() { return {}; }
    void DeleteAndOrder();
    void Export() const;

    FIELDS(m_QuestConditions)

    std::vector<QuestCondition> m_QuestConditions;
};

struct ExportStageDataList {
    static constexpr const char* File =
        "Assets/Works/old/Batting/Scripts/Pitcher/StageDataList.tsv";

    static std::string Table(const std::vector<StruckoutStage::QuestCondition>& param);
    static void Export(const std::vector<StruckoutStage::QuestCondition>& param);  // in Shift_JIS
};

}  // namespace game
