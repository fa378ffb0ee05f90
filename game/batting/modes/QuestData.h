#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/app/PitchCourse.h"
#include "game/play/players/PitcherParam.h"

namespace game {

/// The quest that is batted: its pitcher, how fast he throws and where to.
struct QuestData {
    struct QuestMissionData {
        int Id = 0;
        std::string Name;
        bool OpenedStar = false;  // cleared
        int MaxCount = 0, Count = 0;
    };

    /// Reads up to the first missing key; false with an error line for that one.
    bool SetDataByJSON(const JSONElement& json);
    void SetBlankPitcher(int teamId) { Pitcher = std::make_shared<PitcherParam>(teamId); }
    // Against the pitcher of the club before that one.
    void SetDataForTutorial(int teamId);
    void SetDataForSpecialBatting(int teamId);
    void SetDataForHomerunDerby(int teamId) { SetBlankPitcher(PreviousTeam(teamId)); }
    static int PreviousTeam(int teamId) { return teamId == 1 ? 12 : teamId - 1; }

    std::vector<game::PitchCourse> PitchCourse;  // one is drawn for each pitch
    std::vector<QuestMissionData> QuestMissionDatas;
    std::shared_ptr<PitcherParam> Pitcher;
    int WorldId = 0, AreaId = 0, QuestId = 0, StageId = 0;
    std::string Title;
    int Achievement = 0;
    int LoopId = 0;
    int BallSpeedBase = 90, BallSpeedRange = 5;  // km/h: the lowest, and the spread above it
    int Comsumption = 0;                         // stamina for a play
    int AddBallSpeedBase = 0, AddBallSpeedRange = 0;
    int ScheduleId = 0, QuestType = 0, RequiredComboCount = 0;

private:
    bool ReadQuest(const JSONElement& quest);
    void ReadMissions(const JSONElement& missions);
};

}  // namespace game
