/*
 * Reads the quest's worlds, areas and stages from server replies and answers questions about how
 * far they are. An area or stage in APPEARANCE is newly open and not yet shown as such; the
 * Release methods turn that into NEW and, if asked, tell the server. Both states count as new, but
 * only APPEARANCE makes the GetApperance and HaveApperance methods respond. MatchupUtil turns
 * state numbers into sprite names.
 */
#include "game/matchup/MatchupData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"
#include "game/matchup/DBRequestMatchup_2016.h"
#include "game/ui/Ask.h"

namespace game::MatchupData {

namespace {

bool IsNewState(int state) {
    return state == static_cast<int>(STATE::APPEARANCE) || state == static_cast<int>(STATE::NEW);
}

bool Appears(int state) {
    return state == static_cast<int>(STATE::APPEARANCE);
}

}  // namespace

// StageDifficulty

bool StageDifficulty::IsPitching() const {
    // Takes in every PLAYTYPE numbered from PITCHING to DRAMAPITCHING, so a type put between them
    // counts as pitching.
    return stageType >= static_cast<int>(PLAYTYPE::PITCHING) &&
           stageType <= static_cast<int>(PLAYTYPE::DRAMAPITCHING);
}

bool StageDifficulty::IsNew() const {
    return IsNewState(state);
}

int StageDifficulty::GetMissionClearTargetCountMax() const {
    int most = 0;
    for (const StageMission& mission : missions) most = std::max(most, mission.targetCount);
    return most;
}

int StageDifficulty::GetMissionClearTargetCountMin() const {
    std::optional<int> least;
    for (const StageMission& mission : missions) {
        if (mission.isCleared) continue;
        // The first uncleared mission is compared with itself. Targets of 3 (cleared), 5 and 8
        // give 5; if all three are cleared, the result is 8, and without missions it is 0.
        least = std::min(least.value_or(mission.targetCount), mission.targetCount);
    }
    return least ? *least : GetMissionClearTargetCountMax();
}

// Stage

const std::shared_ptr<StageDifficulty>& Stage::GetDifficulty(DIFFICULTY difficulty) const {
    // The result is a reference, so the null pointer for an unknown difficulty has to outlive the
    // call.
    static const std::shared_ptr<StageDifficulty> none;
    switch (difficulty) {
        case DIFFICULTY::NORMAL:
            return normal;
        case DIFFICULTY::HARD:
            return hard;
        case DIFFICULTY::EXTREME:
            return extreme;
    }
    return none;
}

bool Stage::IsPlayable() const {
    return std::ranges::any_of(std::array{normal, hard, extreme},
                               [](const auto& each) { return each && each->IsPlayable(); });
}

// Area

int Area::DifState::Of(DIFFICULTY difficulty) const {
    switch (difficulty) {
        case DIFFICULTY::HARD:
            return hard;
        case DIFFICULTY::EXTREME:
            return extreme;
        default:
            return normal;
    }
}

bool Area::IsNew() const {
    return IsNewState(state);
}

void Area::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize<Area, DifState>(*this, element);
    if (element.ContainsKey("stage")) {
        stage =
            UtilJSON::DeserializeHierarchyArray<Stage, StageDifficulty, StageMission,
                                                CommonData::IncentiveData>(element.get("stage"));
    }
    // Has to follow the stages: it appends a row to them, which the assignment above would
    // otherwise wipe out.
    DeserializeMatchupReset(element);
}

void Area::DeserializeMatchupReset(const JSONElement& element) {
    // Here a missing "resetWorld" does clear the old value.
    resetWorld.reset();
    const JSONElement reset = UtilJSON::GetRecord(element, "resetWorld");
    if (!reset) return;
    resetWorld = UtilJSON::Deserialize<ResetWorld>(reset);
    const auto row = std::make_shared<StageDifficulty>();
    row->name = "マッチアップリセット";
    row->stageType = static_cast<int>(PLAYTYPE::RESET);
    row->state = static_cast<int>(resetWorld->resetEnable ? STATE::COMPLETED : STATE::NEW);
    if (!resetWorld->resetEnable) row->subName = resetWorld->text;
    // The three difficulties are one shared object, so the row is the same whichever difficulty is
    // chosen.
    stage.push_back({row, row, row});
}

void Area::TakeStates(const JSONElement& element) {
    UtilJSON::GetInt(state, "state", element);
    if (const JSONElement states = element.getElement("difficultyState")) {
        UtilJSON::Deserialize(difficultyState, states);
    }
}

bool Area::HaveApperanceStage(bool isEventWorld) const {
    const auto appears = [](const auto& each) { return each && Appears(each->state); };
    return std::ranges::any_of(stage, [&](const Stage& row) {
        // In an event world only the normal difficulty counts here; ReleaseApperanceStage goes
        // through all three regardless.
        return appears(row.normal) ||
               (!isEventWorld && (appears(row.hard) || appears(row.extreme)));
    });
}

void Area::ReleaseApperanceStage(bool runAPI) {
    for (const Stage& row : stage) {
        for (const auto& each : {row.normal, row.hard, row.extreme}) {
            if (!each || !Appears(each->state)) continue;
            // Set before the next slot is looked at, so a difficulty that stands in two slots is
            // reported once. `each` copies the pointer, not the difficulty, so the change lasts.
            each->state = static_cast<int>(STATE::NEW);
            if (runAPI) Ask<DBRequestMatchup_Update_Appearance_Stage>(each->id);
        }
    }
}

// World

bool World::IsNew() const {
    return IsNewState(state);
}

void World::DeserializeArea(const JSONElement& element) {
    if (!element) return;
    if (element.isList()) {
        area.clear();
        for (const JSONElement each : element) area.emplace_back().Deserialize(each);
        return;
    }
    Area single;
    single.Deserialize(element);
    if (area.empty()) {
        area.push_back(std::move(single));
    } else if (Area* known = GetArea(single.id)) {
        // The stages must be moved out before the known area is overwritten. Assigning in place
        // keeps its position in the list, and pointers to it stay valid.
        single.stage = std::move(known->stage);
        *known = std::move(single);
    }
}

Area* World::GetArea(int areaId) {
    const auto found = std::ranges::find(area, areaId, &Area::id);
    return found == area.end() ? nullptr : &*found;
}

const Area* World::GetAreaByGameNo(int number, bool bonus) const {
    const auto found = std::ranges::find_if(area, [=](const Area& each) {
        return each.IsBonus() == bonus && each.GetGameNo() == number;
    });
    return found == area.end() ? nullptr : &*found;
}

const Area* World::GetApperanceArea() const {
    const Area* treasure = nullptr;
    for (const Area& each : area) {
        if (!Appears(each.state)) continue;
        // An ordinary area ends the search at once; a bonus area is only remembered. With a bonus
        // area first and an ordinary one third, both newly open, the third is returned.
        if (!each.IsBonus()) return &each;
        if (!treasure) treasure = &each;
    }
    return treasure;
}

bool World::IsAreaExist(int number, bool bonus) const {
    const Area* found = GetAreaByGameNo(number, bonus);
    return found && found->IsPlayable();
}

void World::ReleaseApperanceArea(bool runAPI) {
    for (Area& each : area) {
        if (!Appears(each.state)) continue;
        each.state = static_cast<int>(STATE::NEW);
        if (runAPI) Ask<DBRequestMatchup_Update_Appearance_Area>(each.id);
    }
}

}  // namespace game::MatchupData

namespace game {

const char* MatchupUtil::GetAreaStateStarName(int state) {
    using MatchupData::STATE;
    if (state == static_cast<int>(STATE::CLEARED)) return "star_blue";
    return state == static_cast<int>(STATE::COMPLETED) ? "star_yellow" : "star_black";
}

void MatchupUtil::ShowStateMark(SpriteView& badge, int state) {
    // Indexed by the state's number: 1 and 2 share "new", 3 gives "clearedB". A number outside 0
    // to 4, such as -1 or 5, gets the empty name, whose first character is the terminating zero
    // and so hides the badge.
    constexpr std::array marks{"", "new", "new", "clearedB", "completedB"};
    const char* mark = state >= 0 && state < static_cast<int>(marks.size())
                           ? marks[static_cast<size_t>(state)]
                           : "";
    badge.SetSprite(mark);
    badge.SizeToSprite();
    badge.Owner().SetActive(*mark);
}

}  // namespace game
