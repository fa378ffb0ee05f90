#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "game/league/data/LeagueRequests.h"

namespace game {

/// The league's requests, as its screens make them. While one travels nothing can be touched. What
/// the server has accepted is in LeagueData when `success` runs; an action first tells the player
/// of it. After an error, which he has read, `failure` runs. Both may be empty, and neither runs
/// when the league's scene was left meanwhile: bind them to the screen all the same.
class LeagueUtil {
public:
    using Action = std::function<void()>;

    // What the screens show. Pages count from 0; `isAppend` adds one to those that are held.

    static void DBRequestLeagueTopData(Action success, Action failure);
    static void DBRequestLeagueCreateTop(Action success, Action failure);
    static void DBRequestLeagueSearchData(const League::LeagueSearch& search, int page,
                                          bool isAppend, Action success, Action failure);
    static void DBRequestLeagueScoutList(int page, bool isAppend, Action success, Action failure);
    static void DBRequestLeagueMemberList(League::GetMemberListMode mode, int page, Action success,
                                          Action failure);
    static void DBRequestLeaguePastRanking(int page, bool isAppend, Action success, Action failure);
    static void DBRequestLeagueRankingCreateRankerList(int rankingID, int page, bool isAppend,
                                                       Action success, Action failure);
    static void DBRequsetLeagueDetail(int leagueID, Action success, Action failure);
    static void DBRequestLeagueAcitivity(int page, bool isAppend, Action success, Action failure);
    static void DBRequestLeaguePressureHomeRunTopData(Action success, Action failure);
    static void DBRequestLeaguePressureHomeRunBattingHistoryData(int pageNum, Action success,
                                                                 Action failure);
    static void DBRequestLeaguePressureHomeRunBattingAvailable(Action success, Action failure);

    // The league's settings

    static void DBRequsetLeagueNameEdit(const std::string& name, Action success, Action failure);
    /// With "%BR%" for line feeds.
    static void DBRequsetLeagueIntroductionEdit(const std::string& text, Action success,
                                                Action failure);
    static void DBRequsetLeagueTypeEdit(int type, Action success, Action failure);
    static void DBRequsetLeagueRecruitConditionEdit(int level, Action success, Action failure);
    static void DBRequsetLeagueEmblemEdit(const League::Emblem& emblem, Action success,
                                          Action failure);
    static void DBRequsetLeagueLeagueDissolution(Action success, Action failure);

    // Its money, and what is built of it

    static void DBRequsetLeagueInvest(int64_t money, int ticket, Action success, Action failure);
    /// The item of that number, from 1 on.
    static void DBRequsetLeagueAdvertise(int selectedNum, Action success, Action failure);
    static void DBRequsetLeagueBuildStadium(Action success, Action failure);
    static void DBRequsetLeagueFacilityRemove(League::TrainingFacilityType type, Action success,
                                              Action failure);
    static void DBRequsetLeagueBuildFacility(League::TrainingFacilityType type, Action success,
                                             Action failure);
    /// Whether the stadium has room for one more.
    static bool IsBuildFacility();

    // Rankings among its members

    static void DBRequsetLeagueRankingCreate(const League::NewRanking& ranking, Action success,
                                             Action failure);
    static void DBRequsetLeagueRankingEntry(Action success, Action failure);

    // Its members

    static void DBRequsetLeagueMemberExpulsion(const std::string& userID, Action success,
                                               Action failure);
    static void DBRequsetLeagueChangeSubLeader(const std::string& userID, Action success,
                                               Action failure);
    static void DBRequsetLeagueLeagueJoinRequest(const std::string& userID, bool isApproval,
                                                 Action success, Action failure);
    static void DBRequsetLeagueReaderTransfar(const std::string& userID, Action success,
                                              Action failure);
    static void DBRequsetLeagueScoutCancel(const std::string& userID, Action success,
                                           Action failure);

    // The player joins, founds or leaves a league

    static void DBRequsetLeagueScout(int LeagueID, League::ScoutSelectType mode, Action success,
                                     Action failure);
    static void DBRequsetLeagueJoin(int leagueID, Action success, Action failure);
    static void DBRequsetLeagueCancel(int leagueID, Action success, Action failure);
    static void DBRequsetLeagueLeave(Action success, Action failure);
    static void DBRequsetLeagueCreate(const League::NewLeague& league, Action success,
                                      Action failure);

    // What the player saw last, on the device: date-time texts, empty at first.

    static constexpr const char* KEY_ACTIVITY_BADGE_DATE = "KEY_ACTIVITY_BADGE_DATE";
    static constexpr const char* KEY_BUILD_BADGE_DATE = "KEY_BUILD_BADGE_DATE";
    static constexpr const char* KEY_RANKING_BADGE_DATE = "KEY_RANKING_BADGE_DATE";
    static constexpr const char* KEY_INTER_LEAGUE_BADGE_DATE = "KEY_INTER_LEAGUE_BADGE_DATE";

    static std::string GetActivityBadgeDate() { return Saved(KEY_ACTIVITY_BADGE_DATE); }
    static std::string GetBuildBadgeDate() { return Saved(KEY_BUILD_BADGE_DATE); }
    static std::string GetRankingBadgeDate() { return Saved(KEY_RANKING_BADGE_DATE); }
    static std::string GetInterLeagueBadgeDate() { return Saved(KEY_INTER_LEAGUE_BADGE_DATE); }
    static void SetActivityBadgeDate(const std::string& date) {
        Save(KEY_ACTIVITY_BADGE_DATE, date);
    }
    static void SetBuildBadgeDate(const std::string& date) { Save(KEY_BUILD_BADGE_DATE, date); }
    static void SetRankingBadgeDate(const std::string& date) { Save(KEY_RANKING_BADGE_DATE, date); }
    static void SetInterLeagueBadgeDate(const std::string& date) {
        Save(KEY_INTER_LEAGUE_BADGE_DATE, date);
    }

private:
    static std::string Saved(const char* key);
    static void Save(const char* key, const std::string& text);
};

}  // namespace game
