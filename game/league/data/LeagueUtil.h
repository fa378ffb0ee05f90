#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "game/league/data/LeagueRequests.h"
#include "game/ui/Ask.h"

namespace game {

/// The league's requests, as its screens make them. What the server has accepted is in LeagueData
/// when the screen's routine goes on, and the player has read of an action.
class LeagueUtil {
public:
    using Action = std::function<void()>;

    // What the screens show. The first page, 0, replaces those that are held; others are added.

    static ServerAnswer DBRequestLeagueTopData();
    static ServerAnswer DBRequestLeagueCreateTop();
    static ServerAnswer DBRequestLeagueSearchData(const League::LeagueSearch& search, int page);
    static ServerAnswer DBRequestLeagueScoutList(int page);
    static ServerAnswer DBRequestLeagueMemberList(League::GetMemberListMode mode, int page);
    static ServerAnswer DBRequestLeaguePastRanking(int page);
    static ServerAnswer DBRequestLeagueRankingCreateRankerList(int rankingID, int page);
    static ServerAnswer DBRequsetLeagueDetail(int leagueID);
    static ServerAnswer DBRequestLeagueAcitivity(int page);
    static ServerAnswer DBRequestLeaguePressureHomeRunTopData();
    static ServerAnswer DBRequestLeaguePressureHomeRunBattingHistoryData(int pageNum);
    static ServerAnswer DBRequestLeaguePressureHomeRunBattingAvailable();

    // The league's settings

    static Routine DBRequsetLeagueNameEdit(std::string name);
    /// With "%BR%" for line feeds.
    static Routine DBRequsetLeagueIntroductionEdit(std::string text, Action failure);
    static Routine DBRequsetLeagueTypeEdit(int type);
    static Routine DBRequsetLeagueRecruitConditionEdit(int level);
    static Routine DBRequsetLeagueEmblemEdit(League::Emblem emblem);
    static ServerAnswer DBRequsetLeagueLeagueDissolution();

    // Its money, and what is built of it

    static Routine DBRequsetLeagueInvest(int64_t money, int ticket, Action failure);
    /// The item of that number, from 1 on.
    static Routine DBRequsetLeagueAdvertise(int selectedNum);
    static Routine DBRequsetLeagueBuildStadium();
    static Routine DBRequsetLeagueFacilityRemove(League::TrainingFacilityType type);
    static Routine DBRequsetLeagueBuildFacility(League::TrainingFacilityType type);
    /// Whether the stadium has room for one more.
    static bool IsBuildFacility();

    // Rankings among its members

    static ServerAnswer DBRequsetLeagueRankingCreate(const League::NewRanking& ranking);
    static ServerAnswer DBRequsetLeagueRankingEntry();

    // Its members

    static ServerAnswer DBRequsetLeagueMemberExpulsion(const std::string& userID);
    static ServerAnswer DBRequsetLeagueChangeSubLeader(const std::string& userID);
    static ServerAnswer DBRequsetLeagueLeagueJoinRequest(const std::string& userID,
                                                         bool isApproval);
    static ServerAnswer DBRequsetLeagueReaderTransfar(const std::string& userID);
    static ServerAnswer DBRequsetLeagueScoutCancel(const std::string& userID);

    // The player joins, founds or leaves a league

    static ServerAnswer DBRequsetLeagueScout(int leagueID, League::ScoutSelectType mode);
    static ServerAnswer DBRequsetLeagueJoin(int leagueID);
    static ServerAnswer DBRequsetLeagueCancel(int leagueID);
    static ServerAnswer DBRequsetLeagueLeave();
    static Routine DBRequsetLeagueCreate(League::NewLeague league, Action failure, Action lost);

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
