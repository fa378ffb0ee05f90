#pragma once

#include <memory>

#include "game/dugout/data/SortData.h"
#include "game/events/owner/data/CharaListData.h"
#include "game/events/owner/data/MatchData.h"
#include "game/events/owner/data/RankingData.h"

namespace game::Management {

/// What the event's top screen shows.
struct TopData {
    FIELDS(eventData, menuData)

    void Deserialize(const JSONElement& reply);

    EventData eventData;
    CommonData::MenuData menuData;
    UserEventData userEventData;
};

/// The last reply of each kind. Screens still get frames while all of it is released: those that
/// read it in each frame keep their record.
class ManagementData {
public:
    template <class Record>
    using Kept = std::shared_ptr<Record>;  // null until the first reply

    static inline Kept<TopData> topData;
    static inline Kept<OfficeData> officeData;
    static inline Kept<CharaListData> charaListData;
    static inline Kept<MatchData> matchData;
    static inline Kept<GameResult> gameResultData;
    static inline Kept<RankingList> rankingData;

    // These stay while the player is away.

    static inline AnimationFlagData animationFlagData;
    static inline CalendarData toldDay;  // its news were read in the office
    static inline NewRankingList rankingList;

    /// Reads a reply into its record, which is made when it isn't there yet.
    static void DeserializeTopData(const JSONElement& reply);
    static void DeserializeOfficeData(const JSONElement& reply);
    static void DeserializeRecoverData(const JSONElement& reply);
    static void DeserializeCharaListData(const JSONElement& reply);
    static void DeserializeResultCharaListData(const JSONElement& reply);
    static void DeserializeMatchData(const JSONElement& reply);
    static void DeserializeGameResultData(const JSONElement& reply);
    static void DeserializeRankingData(const JSONElement& reply);
    static void DeserializeAnimationFlagData(const JSONElement& reply);
    static void DeserializeUserRankingList(const JSONElement& reply);
    static void ReleaseDataAll();

    /// Of the office, else of the top screen; empty records before both.
    static const UserEventData& UserEventData_();
    static const EventData& EventData_();
    /// Made when it isn't there yet.
    static CharaListData& CharaList_();

    // What was played when the office was last seen: the battle, a scene of its own, asks

    static bool IsCrimaxSeriesFromOfficeData() { return s_event == ScheduleEvent::CLIMAX_SERIES; }
    static bool IsJapanSeriesFromOfficeData() { return s_event == ScheduleEvent::JAPAN_SERIES; }
    static bool IsExhibitionFromOfficeData() { return s_event == ScheduleEvent::EXHIBITION; }

    /// Which players a list of offers shows, until that list is left.
    static inline Dugout::SortData SortData;

private:
    static inline ScheduleEvent s_event{};
};

}  // namespace game::Management
