/*
 * Merges the quest's replies into one Top that lives on between them. Deserialize first resets
 * what belongs to a single reply, then reads the plain fields, the optional records, the popups
 * and the worlds. Worlds are matched by id, so that areas already known survive a reply that
 * describes their world anew. Whether a reply brings a list or a single world also decides what
 * lastGetWorld returns.
 */
#include "game/matchup/MatchupTop.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/data/UtilJSON.h"
#include "game/matchup/DBRequestMatchup_2016.h"
#include "game/ui/Ask.h"

namespace game::MatchupData {

namespace {

// A missing record leaves the old value in place, which is why those that hold for one reply only
// are reset beforehand.
template <class Record>
void ReadIfThere(std::optional<Record>& record, const char* key, const JSONElement& element) {
    if (const JSONElement found = UtilJSON::GetRecord(element, key)) {
        record = UtilJSON::Deserialize<Record>(found);
    }
}

}  // namespace

std::string VoteIncentive::GetImgPath() const {
    return imgPath;
}

// Fills the three placeholders of the path: "t_%d1_%d2_%d3" with category 2, score type 1 and
// required score 500 becomes "t_2_1_500".
std::string UserAchievementData::AchievementImgPath() const {
    std::string path = Replace(imgPath, "%d1", std::to_string(category));
    path = Replace(path, "%d2", std::to_string(scoreType));
    path = Replace(path, "%d3", std::to_string(requiredScore));
    return path;
}

std::string PopupQVXFinalMatchUserData::GetPlayerImg() const {
    return playerImgPath;
}

void Top::Deserialize(const JSONElement& element) {
    // The resets come before the check for an empty element, so even a missing reply clears what
    // the previous one had announced.
    clearType = static_cast<int>(CLEARTYPE::NONE);
    clearGrowValue = 0;
    timebonus.reset();
    hrCount.reset();
    nexturl.clear();
    resetTutorial = false;
    UtilJSON::Deserialize<Top, CommonData::Info, CommonData::Item, CommonData::EventData>(*this,
                                                                                          element);
    if (!element) return;
    items.Limit();
    // One without members says that nothing is new.
    if (const JSONElement menu = element.getElement("menuData")) {
        menuData = UtilJSON::Deserialize<CommonData::MenuData>(menu);
    }
    ReadIfThere(timebonus, "timebonus", element);
    ReadIfThere(expitembonus, "expitembonus", element);
    ReadIfThere(guildAd, "guildAd", element);
    DeserializePopups(element);
    if (const JSONElement found = UtilJSON::GetRecord(element, "user")) user.Deserialize(found);

    // "worlds" takes precedence when it has a value. The type of what is found, not its key,
    // decides between list and single world.
    const char* key = UtilJSON::HasValue(element, "worlds") ? "worlds" : "world";
    if (const JSONElement worlds = UtilJSON::GetRecord(element, key)) {
        if (worlds.isList()) {
            DeserializeWorlds(worlds);
        } else {
            World& single = DeserializeWorld(worlds);
            m_lastGetWorldId = single.id;
            // For a single world the area stands beside it in the reply, so it is read from the
            // outer element and not from the world's own.
            single.DeserializeArea(UtilJSON::GetRecord(element, "area"));
        }
    }
    ReadIfThere(hrCount, "hrCount", element);
    const JSONElement event = element.getElement("challengeWorld");
    if (event.isObject()) eventWorld.emplace(event);
}

void Top::DeserializePopups(const JSONElement& element) {
    if (const JSONElement vote = element.getElement("popupQVXFinalVote")) {
        popupQVXFinalVote.voteIncentives.clear();
        UtilJSON::Deserialize<PopupQVXFinalVote, VoteIncentive>(popupQVXFinalVote, vote);
    }
    if (const JSONElement finish = element.getElement("popupQVXFinalFinish")) {
        popupQVXFinalFinish =
            UtilJSON::DeserializeHierarchy<PopupQVXFinalFinish, PopupQVXFinalMatchUserData,
                                           UserAchievementData>(finish);
    }
}

/// A list may come without areas: those that were known stay.
void Top::DeserializeWorlds(const JSONElement& list) {
    // Emptying the vector first makes it follow the list: if 1, 2 and 3 were known and the list
    // has 1 and 3, world 2 is gone. The others get their old areas back by id, unless those were
    // empty.
    std::vector<World> before = std::exchange(world, {});
    m_lastGetWorldId.reset();
    for (const JSONElement each : list) DeserializeWorld(each);
    for (World& old : before) {
        World* same = GetWorld(old.id);
        if (same && !old.area.empty()) same->area = std::move(old.area);
    }
}

World& Top::DeserializeWorld(const JSONElement& element) {
    World fresh = UtilJSON::Deserialize<World>(element);
    World* known = GetWorld(fresh.id);
    if (!known) {
        fresh.DeserializeArea(UtilJSON::GetRecord(element, "area"));
        return world.emplace_back(std::move(fresh));
    }
    // The areas must move over before the assignment, which would otherwise wipe them out along
    // with the old record.
    fresh.area = std::move(known->area);
    return *known = std::move(fresh);
}

// The pointer leads into the vector and is good only until worlds are added or replaced.
World* Top::GetWorld(int id) {
    const auto found = std::ranges::find(world, id, &World::id);
    return found == world.end() ? nullptr : &*found;
}

bool Top::HaveApperanceWorld() const {
    return std::ranges::count(world, static_cast<int>(STATE::APPEARANCE), &World::state) > 0;
}

// Turns appearing worlds into new ones, so HaveApperanceWorld is false afterwards. With runAPI
// each of them is reported in a request of its own, and the loop doesn't wait for the answers.
void Top::ReleaseApperanceWorld(bool runAPI) {
    for (World& each : world) {
        if (each.state != static_cast<int>(STATE::APPEARANCE)) continue;
        each.state = static_cast<int>(STATE::NEW);
        if (runAPI) Ask<DBRequestMatchup_Update_Appearance_World>(each.id);
    }
}

}  // namespace game::MatchupData
