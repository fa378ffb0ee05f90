#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/app/MatchupPlayData.h"
#include "game/net/CommonData.h"
#include "toolkit/SpriteView.h"

/// The quest as the server tells of it: worlds hold areas, areas hold stages. `state` is a STATE in
/// all of them. A member that a reply lacks leaves its field as it was.
namespace game::MatchupData {

struct StageMission {
    FIELDS(title, currentCount, targetCount, isCleared, type, incentives)

    std::string title;
    int currentCount = 0, targetCount = 0;
    bool isCleared = false;
    int type = 0;  // MISSIONTYPE; 5 are whiffs in pitching stages
    std::vector<CommonData::IncentiveData> incentives;
};

/// One difficulty of a stage: this is what is played.
struct StageDifficulty {
    FIELDS(id, name, subName, stageType, state, stamina, progress, missions)

    int GetPlayType() const { return stageType; }
    int GetStete() const { return state; }
    bool IsStory() const { return stageType == static_cast<int>(PLAYTYPE::STORY); }
    bool IsTrivia() const { return stageType == static_cast<int>(PLAYTYPE::TRIVIA); }
    bool IsMatchupReset() const { return stageType == static_cast<int>(PLAYTYPE::RESET); }
    bool IsNormalBatting() const { return stageType == static_cast<int>(PLAYTYPE::NORMAL); }
    bool IsPitching() const;
    bool IsPlayable() const { return state != static_cast<int>(STATE::UNPLAYABLE); }
    bool IsNew() const;
    bool IsCleared() const { return state == static_cast<int>(STATE::CLEARED); }
    bool IsCompleted() const { return state == static_cast<int>(STATE::COMPLETED); }

    int GetMissionCount() const { return static_cast<int>(missions.size()); }
    int GetMissionClearTargetCountMax() const;
    /// Of those that aren't cleared yet; the largest of all when none is left.
    int GetMissionClearTargetCountMin() const;

    int id = 0;  // the stage's id in requests
    std::string name, subName;
    int stageType = 0;  // PLAYTYPE
    int state = 0;
    int stamina = 0;   // that a play costs
    int progress = 0;  // per cent
    std::vector<StageMission> missions;
};

/// Copies share the difficulties: a state that changes in one has changed in all.
struct Stage {
    FIELDS(normal, hard, extreme)

    /// Null when the stage lacks it.
    const std::shared_ptr<StageDifficulty>& GetDifficulty(DIFFICULTY difficulty) const;
    bool IsPlayable() const;
    bool IsStory() const { return normal && normal->IsStory(); }
    bool IsTrivia() const { return normal && normal->IsTrivia(); }
    bool IsMatchupReset() const { return normal && normal->IsMatchupReset(); }
    /// They have no difficulties: all about them stands in `normal`.
    bool IsPlayed() const { return !IsStory() && !IsTrivia() && !IsMatchupReset(); }

    bool operator==(const Stage&) const = default;  // the same stage, not an equal one

    std::shared_ptr<StageDifficulty> normal, hard, extreme;
};

/// Whether the quest may begin anew, and if not, why.
struct ResetWorld {
    FIELDS(resetEnable, text)

    bool resetEnable = false;
    std::string text;
};

struct Area {
    /// How far the area is on each difficulty.
    struct DifState {
        FIELDS(extreme, hard, normal)

        int Of(DIFFICULTY difficulty) const;
        bool operator==(const DifState&) const = default;

        int extreme = 0, hard = 0, normal = 0;
    };

    FIELDS(state, id, areaType, gameAreaNo, gameBonusNo, bonusBattingType, difficultyState)

    void Deserialize(const JSONElement& element);
    /// Only how far it is: a story or a trivia was read.
    void TakeStates(const JSONElement& element);

    bool IsBonus() const { return areaType == static_cast<int>(AREATYPE::BONUS); }
    /// Its place on the map, counted among the bonus areas or among the others.
    int GetGameNo() const { return IsBonus() ? gameBonusNo : gameAreaNo; }
    bool IsPlayable() const { return state != static_cast<int>(STATE::UNPLAYABLE); }
    bool IsNew() const;
    bool IsCleared() const { return state == static_cast<int>(STATE::CLEARED); }
    bool IsCompleted() const { return state == static_cast<int>(STATE::COMPLETED); }
    bool IsEnable() const { return state == static_cast<int>(STATE::ENABLE); }
    int GetBonusType() const { return bonusBattingType; }

    bool HaveApperanceStage(bool isEventWorld) const;
    /// What was newly open is known now; with `runAPI` the server hears it.
    void ReleaseApperanceStage(bool runAPI);

    int state = 0;
    int id = 0;
    int areaType = static_cast<int>(AREATYPE::NORMAL);
    int gameAreaNo = -1, gameBonusNo = -1;
    int bonusBattingType = 0;  // BONUSTYPE
    std::vector<Stage> stage;
    DifState difficultyState;
    std::optional<ResetWorld> resetWorld;

private:
    void DeserializeMatchupReset(const JSONElement& element);
};

struct World {
    FIELDS(id, modelWorldId, type, state, name, teamId, normal, hard, extreme)

    /// A list replaces all areas. A single one takes the place of the known area with its id, whose
    /// stages it keeps; an unknown one is dropped.
    void DeserializeArea(const JSONElement& element);

    // Null when there is none.
    Area* GetArea(int id);
    const Area* GetAreaByGameNo(int number, bool bonus) const;
    const Area* GetApperanceArea() const;  // a treasure only when no other area is newly open

    bool IsAreaExist(int number, bool bonus) const;  // and is open
    bool HaveApperanceArea() const { return GetApperanceArea(); }
    void ReleaseApperanceArea(bool runAPI);

    bool IsPlayable() const { return state != static_cast<int>(STATE::UNPLAYABLE); }
    bool IsNew() const;
    bool IsCleared() const { return state == static_cast<int>(STATE::CLEARED); }
    bool IsCompleted() const { return state == static_cast<int>(STATE::COMPLETED); }
    bool IsEventWorld() const { return type == static_cast<int>(WORLDTYPE::EVENTWORLD); }
    WORLDTYPE GetWorldType() const { return static_cast<WORLDTYPE>(type); }

    int id = 0;
    int modelWorldId = 0;  // which model on the map shows it
    int type = 0;          // WORLDTYPE
    int state = 0;
    std::string name;
    int teamId = 0;
    int normal = 0, hard = 0, extreme = 0;  // progress in per cent
    std::vector<Area> area;
};

}  // namespace game::MatchupData

namespace game {

struct MatchupUtil {
    /// The star of a difficulty in that STATE.
    static const char* GetAreaStateStarName(int state);
    /// The badge of a world, an area or a stage in that STATE; hidden when it has none.
    static void ShowStateMark(SpriteView& badge, int state);
};

}  // namespace game
