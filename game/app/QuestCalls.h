#pragma once

#include <memory>
#include <vector>

#include "game/app/Calls.h"
#include "game/app/PitchCourse.h"

namespace game {

struct BatterParam;
struct MissionData;
struct PitcherParam;
struct QuestData;

/// What the core needs to know of the quest: of GameData::Quest, which the batting modes define,
/// for the game-state record while there is one; and of its stories.
struct QuestCalls {
    static inline int (*QuestId)(const QuestData& quest) = [](const QuestData&) { return 0; };
    static inline std::shared_ptr<PitcherParam> (*Pitcher)(const QuestData& quest) =
        [](const QuestData&) { return std::shared_ptr<PitcherParam>(); };
    static inline const std::vector<PitchCourse>& (*Courses)(const QuestData& quest) =
        [](const QuestData&) -> const std::vector<PitchCourse>& {
        static const std::vector<PitchCourse> none;
        return none;
    };

    static inline bool (*MissionSucceeded)(const MissionData& mission) = [](const MissionData&) {
        return false;
    };

    /// One that UtilSystem::ShowEventStory plays over any scene.
    static inline bool (*IsEventStoryPlaying)() = [] { return false; };

    // The first play of a new player

    static inline std::shared_ptr<QuestData> (*MakeTutorialQuest)(int teamId) = [](int) {
        return std::shared_ptr<QuestData>();
    };
    static inline std::shared_ptr<BatterParam> (*MakeBatter)(int teamId, int order) = [](int, int) {
        return std::shared_ptr<BatterParam>();
    };
    static inline void (*SetTutorialStadium)() = [] {};
};

}  // namespace game
