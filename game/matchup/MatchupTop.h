#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/app/TimeHelper.h"
#include "game/data/PlayerName.h"
#include "game/matchup/MatchupData.h"
#include "game/net/EventInfo.h"

namespace game::MatchupData {

/// A bonus that runs until its `endUTime`.
template <class Info>
struct RunningBonus : Info {
    bool IsOver() const { return TimeHelper::HasEnded(this->endUTime, readAt); }

    int64_t readAt = Date::Now();
};
using TimeBonus = RunningBonus<CommonData::TimeBonusInfo>;
using ItemBonus = RunningBonus<CommonData::ExpItemBonusInfo>;
using AdBonus = RunningBonus<CommonData::InterLeagueAdBonusInfo>;

// What the quest announces of the championship

struct VoteIncentive {
    FIELDS(id, imgPath, text, type, count)

    std::string GetImgPath() const;  // its address

    int id = 0;
    std::string imgPath, text;
    int type = 0, count = 0;
};

/// The final can be voted on; nothing to say while there is no date.
struct PopupQVXFinalVote {
    FIELDS(finalFinishDate, voteIncentives)

    std::string finalFinishDate;
    std::vector<VoteIncentive> voteIncentives;
};

/// A title that a finalist wears.
struct UserAchievementData {
    FIELDS(category, imgPath, requiredScore, scoreType)

    std::string AchievementImgPath() const;

    int category = 0;
    std::string imgPath;
    int requiredScore = 0, scoreType = 0;
};

struct PopupQVXFinalMatchUserData {
    FIELDS(userId, name, teamId, isMy, playerImgPath, selectedAchievement)

    std::string GetPlayerImg() const;

    int userId = 0;
    PlayerName name;
    int teamId = 0;
    bool isMy = false;
    std::string playerImgPath;
    UserAchievementData selectedAchievement;
};

/// The final is over; nothing to say while it has no players.
struct PopupQVXFinalFinish {
    FIELDS(finalMatch)

    std::vector<PopupQVXFinalMatchUserData> finalMatch;
};

/// All that the quest's replies have told since the scene was entered. Each merge makes the worlds
/// and areas of its reply anew: keep their ids, not pointers.
struct Top {
    struct HRCountData {
        FIELDS(count, isCompleted)

        int count = 0;
        bool isCompleted = false;
    };

    FIELDS(spirits, info, items, clearType, clearGrowValue, nexturl, eventList, raSeason,
           resetTutorial, lastAreaId, questVersion)

    void Deserialize(const JSONElement& element);

    World* GetWorld(int id);  // null when it is unknown
    /// The one that the last reply was about; null when that brought the list of all, or none did.
    World* lastGetWorld() { return m_lastGetWorldId ? GetWorld(*m_lastGetWorldId) : nullptr; }
    CLEARTYPE GetClearType() const { return static_cast<CLEARTYPE>(clearType); }
    bool HaveApperanceWorld() const;
    void ReleaseApperanceWorld(bool runAPI);

    CommonData::User user;
    int64_t spirits = 0;  // pay for the training
    CommonData::Info info;
    std::vector<World> world;
    CommonData::Item items;
    int raSeason = 0;
    int lastAreaId = 0;    // where the mascot stands
    int questVersion = 0;  // decides which prologue belongs to it
    std::optional<ItemBonus> expitembonus;
    std::optional<AdBonus> guildAd;
    std::optional<CommonData::MenuData> menuData;
    std::vector<CommonData::EventData> eventList;
    std::optional<EventWorld::EventInfo> eventWorld;  // the challenge world, if it is open
    PopupQVXFinalVote popupQVXFinalVote;
    PopupQVXFinalFinish popupQVXFinalFinish;

    // Only of the last reply

    int clearType = 0;  // CLEARTYPE: what the last game has cleared
    int clearGrowValue = 0;
    std::optional<TimeBonus> timebonus;
    std::optional<HRCountData> hrCount;
    std::string nexturl;
    bool resetTutorial = false;

private:
    void DeserializeWorlds(const JSONElement& list);
    World& DeserializeWorld(const JSONElement& element);
    void DeserializePopups(const JSONElement& element);

    std::optional<int> m_lastGetWorldId;
};

}  // namespace game::MatchupData
