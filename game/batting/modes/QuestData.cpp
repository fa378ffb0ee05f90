/*
 * Holds the quest's setup, read from the server's JSON or filled with fixed values for the modes
 * that have no such quest. Reading stops at the first required key that is missing, and what was
 * read until then stays in place. Optional values get their default first and are then overwritten
 * if the reply has them.
 */
#include "game/batting/modes/QuestData.h"

#include "game/app/QuestCalls.h"
#include "game/app/RequiredKey.h"
#include "game/app/SceneType.h"
#include "game/data/UtilJSON.h"
#include "game/play/BattingScenes.h"
#include "game/play/players/BatterParam.h"

namespace game {

FILL_CALLS(
    QuestCalls::QuestId = [](const QuestData& quest) { return quest.QuestId; },
    QuestCalls::Pitcher = [](const QuestData& quest) { return quest.Pitcher; },
    QuestCalls::Courses = [](const QuestData& quest) -> const std::vector<PitchCourse>& {
        // The lambda's return type makes this a reference to the quest's own list, so it is good
        // only as long as the quest lives.
        return quest.PitchCourse;
    },
    QuestCalls::MakeTutorialQuest =
        [](int teamId) {
            auto quest = std::make_shared<QuestData>();
            quest->SetDataForTutorial(teamId);
            return quest;
        },
    QuestCalls::MakeBatter = [](int teamId,
                                int order) { return std::make_shared<BatterParam>(teamId, order); })

bool QuestData::SetDataByJSON(const JSONElement& json) {
    JSONElement pitcher, quest;
    if (!RequiredKeys(json)("questId", QuestId)("loopId", LoopId)("pitcher", pitcher)) return false;
    Pitcher = std::make_shared<PitcherParam>(pitcher, "prof");
    Achievement = 0;
    UtilJSON::GetInt(Achievement, "mastery", json);
    if (!RequiredKeys(json)("quest", quest) || !ReadQuest(quest)) return false;
    // Missions come last and don't affect the result: a quest without them, or with incomplete
    // ones, still counts as read.
    ReadMissions(json.getElement("missions"));
    return true;
}

bool QuestData::ReadQuest(const JSONElement& quest) {
    constexpr int specialSpeed = 150;
    if (!RequiredKeys(quest)("reqAct", Comsumption)) return false;
    BallSpeedBase = 80;
    BallSpeedRange = 50;
    UtilJSON::GetInt(BallSpeedBase, "bS", quest);
    UtilJSON::GetInt(BallSpeedRange, "rS", quest);
    // In the special batting scenes a base speed from the server gives way to the fixed one; with
    // no rS beside it, that makes 150 to 200 instead of 80 to 130. A quest without bS keeps 80
    // there too.
    if (quest.ContainsKey("bS") &&
        BattingScenes::Is({SceneType::SpecialBatting, SceneType::SpecialBatting_2015})) {
        BallSpeedBase = specialSpeed;
    }
    if (!RequiredKeys(quest)("world", WorldId)("area", AreaId)("stage", StageId)("title", Title)) {
        return false;
    }
    // Without a list from the server all pitches go to the middle. The enum needs its namespace
    // here, because the member of the same name hides it.
    std::vector<int> courses{static_cast<int>(game::PitchCourse::MIDDLE)};
    UtilJSON::GetIntArray(courses, "pitchingCourse", quest);
    for (const int course : courses) PitchCourse.push_back(static_cast<game::PitchCourse>(course));
    return true;
}

void QuestData::ReadMissions(const JSONElement& missions) {
    // A reply without missions leaves the earlier list alone; one that has them replaces it.
    if (!missions) return;
    QuestMissionDatas.clear();
    for (const JSONElement element : missions) {
        QuestMissionData& mission = QuestMissionDatas.emplace_back();
        int cleared = 0;
        RequiredKeys keys(element);
        keys("id", mission.Id)("name", mission.Name)("currentCount", mission.Count)(
            "count", mission.MaxCount)("cleared", cleared);
        mission.OpenedStar = cleared == 1;
    }
}

void QuestData::SetDataForTutorial(int teamId) {
    BallSpeedBase = 90;
    BallSpeedRange = 5;
    PitchCourse.push_back(game::PitchCourse::MIDDLE);
    // The pitcher's club is one below the given one, and wraps round: 5 gives 4, and 1 gives 12.
    SetBlankPitcher(PreviousTeam(teamId));
}

void QuestData::SetDataForSpecialBatting(int teamId) {
    BallSpeedBase = 150;
    BallSpeedRange = 20;
    PitchCourse.push_back(game::PitchCourse::MIDDLE);
    SetBlankPitcher(PreviousTeam(teamId));
}

}  // namespace game
