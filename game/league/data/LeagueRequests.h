/*
 * Ties each question to the league's server to a path and its named arguments. Requests whose
 * arguments go out as they are need only an alias of LeagueRequest; those that shift, leave out or
 * gather values are classes with a run of their own. Both kinds build on DBRequestLeagueBase,
 * whose run wraps the reply handler so that it stays silent once the records it was asked under
 * are gone. Values of enums are mostly sent one higher than in the code, and the records take the
 * one off again when they read them.
 */
#pragma once

#include <cstdint>
#include <string>
#include <utility>

#include "game/app/SceneType.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueText.h"
#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

/// What the league asks the game server. Screens don't use these but LeagueUtil, which also keeps
/// the records up to date.
namespace game::League {

/// After a refusal the league's scene starts afresh. Nobody hears a reply that comes after the
/// records of this moment were released: the scene was left, or entered anew.
class DBRequestLeagueBase : public CheckedRequest {
protected:
    DBRequestLeagueBase() : CheckedRequest(DBRequestId::LEAGUE, SceneType::LEAGUE_TOP) {}

    // Only onReply is wrapped. onError is handed on as it is, so an error handler can still be
    // called after the records were released and can't count on Top().
    void run(std::string path, Args args, Reply onReply, ErrorCallback onError) {
        // The weak pointer watches the records without keeping them alive. The flag is needed for
        // a request sent before there are records, such as the scene's first: its weak pointer is
        // empty and counts as expired from the start, so without the flag that reply would be
        // dropped.
        const auto whileHeld = [hasRecords = LeagueData::topData != nullptr,
                                records = std::weak_ptr(LeagueData::topData),
                                onReply = std::move(onReply)](const JSONElement& reply) {
            // A new top record made after a release doesn't help an old reply, as the weak pointer
            // belongs to the former one. A further top reply without a release fills the same
            // object, so replies under way are still heard.
            if (!hasRecords || !records.expired()) onReply(reply);
        };
        CheckedRequest::run(std::move(path), std::move(args), whileHeld, std::move(onError));
    }
};

// The path and the argument names are template parameters, so each alias is a type of its own, and
// a change of path or key is made here alone.
template <Letters PATH, class... Arguments>
using LeagueRequest = RequestTo<DBRequestLeagueBase, PATH, Arguments...>;

using DBRequsetLeagueTop = LeagueRequest<"/ajax/guild2/top">;
using DBRequsetLeagueCreateTop = LeagueRequest<"/ajax/guild2/createtop">;
using DBRequsetLeagueBuildStadium = LeagueRequest<"/ajax/guild2/expandstadium">;
using DBRequsetLeagueRankingEntry = LeagueRequest<"/ajax/guild2/entryranking">;
using DBRequsetLeagueLeagueDissolution = LeagueRequest<"/ajax/guild2/drop">;
using DBRequsetLeagueLeave = LeagueRequest<"/ajax/guild2/leave">;
using DBRequsetLeaguePressureHomeRunTop = LeagueRequest<"/ajax/guildpressure/top">;
using DBRequsetLeaguePressureHomeRunBattingAvailable =
    LeagueRequest<"/ajax/guildpressure/battingavailable">;

using DBRequsetLeagueScoutList = LeagueRequest<"/ajax/guild2/scoutlist", Arg<int, "pg">>;
using DBRequsetLeaguePastRankingCreateList =
    LeagueRequest<"/ajax/guild2/rankingcreatelist", Arg<int, "pg">>;
using DBRequestLeagueAcitivity = LeagueRequest<"/ajax/guild2/activity", Arg<int, "pg">>;
using DBRequsetLeagueDetail = LeagueRequest<"/ajax/guild2/detail", Arg<int, "gi">>;
using DBRequsetLeagueJoin = LeagueRequest<"/ajax/guild2/join", Arg<int, "gi">>;
using DBRequsetLeagueCancel = LeagueRequest<"/ajax/guild2/joincancel", Arg<int, "gi">>;
using DBRequsetLeagueTypeEdit = LeagueRequest<"/ajax/guild2/edittype", Arg<int, "ty">>;
using DBRequsetLeagueRecruitConditionEdit =
    LeagueRequest<"/ajax/guild2/editcondition", Arg<int, "cn">>;
using DBRequestLeagueAdvertise = LeagueRequest<"/ajax/guild2/create-ad", Arg<int, "type">>;
using DBRequsetLeagueNameEdit = LeagueRequest<"/ajax/guild2/editname", Arg<std::string, "nm">>;
using DBRequsetLeagueIntroductionType =
    LeagueRequest<"/ajax/guild2/editexplain", Arg<std::string, "ex">>;
using DBRequsetLeagueMemberExpulsion = LeagueRequest<"/ajax/guild2/reject", Arg<std::string, "mi">>;
using DBRequsetLeagueChangeSubLeader =
    LeagueRequest<"/ajax/guild2/subleader", Arg<std::string, "mi">>;
using DBRequsetLeagueReaderTransfar = LeagueRequest<"/ajax/guild2/leader", Arg<std::string, "mi">>;
using DBRequsetLeagueScoutCancel =
    LeagueRequest<"/ajax/guild2/scoutcancel", Arg<std::string, "mi">>;

using DBRequsetLeagueMemberList =
    LeagueRequest<"/ajax/guild2/memberlist", Arg<GetMemberListMode, "md">, Arg<int, "pg">>;
using DBRequsetLeagueRankingCreateRankerList =
    LeagueRequest<"/ajax/guild2/rankingcreateranker", Arg<int, "ri">, Arg<int, "pg">>;
using DBRequsetLeagueScout =
    LeagueRequest<"/ajax/guild2/scout", Arg<int, "gi">, Arg<ScoutSelectType, "md">>;
/// 1 takes him, 2 refuses him.
using DBRequsetLeagueLeagueJoinRequest =
    LeagueRequest<"/ajax/guild2/apply", Arg<std::string, "mi">, Arg<int, "md">>;
using DBRequsetLeaguePressureHomeRunBattingHistory =
    LeagueRequest<"/ajax/guildpressure/battinghistory", Arg<int, "guildId">, Arg<int, "pageNum">>;

// For requests that name a facility by its kind alone. They can't be aliases of LeagueRequest
// because the kind has to be shifted before it is sent.
template <Letters PATH>
class FacilityRequest : public DBRequestLeagueBase {
public:
    void run(TrainingFacilityType type, Reply onReply, ErrorCallback onError) {
        // The server counts kinds from 1: the enum's value 0 goes out as 1, and
        // FacilityInfo::Type() takes the one off again.
        DBRequestLeagueBase::run(PATH.text, {{"ty", static_cast<int>(type) + 1}},
                                 std::move(onReply), std::move(onError));
    }
};
using DBRequsetLeagueFacilityRemove = FacilityRequest<"/ajax/guild2/dropfacility">;
using DBRequsetLeagueBuildFacility = FacilityRequest<"/ajax/guild2/createfacility">;

/// What a player looks for among the leagues.
struct LeagueSearch {
    std::string leagueName;  // empty: any
    // Stands for no choice of type and is never sent as a number.
    int leagueType = AnyLeagueType;
    // With the defaults a search sends `ap` as 1 and `nw` as 0.
    bool isApplicable = true;
    bool isSortNew = false;
};

class DBRequsetLeagueSearch : public DBRequestLeagueBase {
public:
    void run(const LeagueSearch& search, int page, Reply onReply, ErrorCallback onError) {
        Args args{
            {"ap", search.isApplicable ? 1 : 0}, {"nw", search.isSortNew ? 1 : 0}, {"pg", page}};
        // Name and type are left out of the request when the player has not chosen them, instead
        // of being sent empty. The other three arguments always go along.
        if (!search.leagueName.empty()) args["nm"] = search.leagueName;
        if (search.leagueType != AnyLeagueType) args["ty"] = search.leagueType;
        DBRequestLeagueBase::run("/ajax/guild2/search", std::move(args), std::move(onReply),
                                 std::move(onError));
    }
};

// Shared by the founding of a league and the change of its emblem, so both send the parts under
// the same keys, which are also those of GuildInfo. It returns a fresh set, to which the founding
// adds its own arguments.
inline DBRequest::Args ArgumentsOf(const Emblem& emblem) {
    // Emblem lists colour before pattern, and here the pattern comes first; the keys, not the
    // order, tell them apart.
    return {{"ebp", emblem.basePattern},
            {"ebc", emblem.baseColor},
            {"efp", emblem.framePattern},
            {"efc", emblem.frameColor},
            {"em", emblem.motif}};
}

class DBRequsetLeagueEmblemEdit : public DBRequestLeagueBase {
public:
    void run(const Emblem& emblem, Reply onReply, ErrorCallback onError) {
        DBRequestLeagueBase::run("/ajax/guild2/editemblem", ArgumentsOf(emblem), std::move(onReply),
                                 std::move(onError));
    }
};

/// What a league is founded with.
struct NewLeague {
    std::string name;
    int condition = 0;  // the lowest level that may join
    int type = 0;
    // Kept without marks; they are put in only when the request is sent.
    std::string introduction;
    Emblem emblem;
};

class DBRequsetLeagueCreate : public DBRequestLeagueBase {
public:
    void run(const NewLeague& league, Reply onReply, ErrorCallback onError) {
        // The emblem's arguments are the base, and the rest is added to them. The keys `nm`, `cn`,
        // `ty` and `ex` are the same as in the requests that later edit these values one by one.
        Args args = ArgumentsOf(league.emblem);
        args["nm"] = league.name;
        // The condition is sent as `cn`, but GuildInfo reads it back as `cd`.
        args["cn"] = league.condition;
        args["ty"] = league.type;
        // Converts here, so a caller must not pass a text that has been through WithMarks already.
        args["ex"] = LeagueText::WithMarks(league.introduction);
        DBRequestLeagueBase::run("/ajax/guild2/create", std::move(args), std::move(onReply),
                                 std::move(onError));
    }
};

/// In whole money, and tickets that are worth ten thousand each.
using DBRequsetLeagueInvest =
    LeagueRequest<"/ajax/guild2/invest", Arg<int64_t, "mn">, Arg<int, "it">>;

/// A ranking that a member sets up.
struct NewRanking {
    RankingRewardType reward = RankingRewardType::MONEY;
    RankingType type = RankingType::GREETING;
    RankingStartTiming start = RankingStartTiming::SOON;
    int entryCost = 100;
    // Has no default of use and is sent even when empty, unlike the name in a search.
    std::string name;

    // The enum's values are steps of three hours: a timing with the value 2 starts after 6 hours.
    // A new timing must therefore keep to its place in that row.
    int HoursToStart() const { return 3 * static_cast<int>(start); }
};

class DBRequsetLeagueRankingCreate : public DBRequestLeagueBase {
public:
    void run(const NewRanking& ranking, Reply onReply, ErrorCallback onError) {
        // Reward and type go out one higher than their enum values, so 0 is sent as 1, while `dt`
        // carries hours and is not shifted. The key `it` is the reward here, but the number of
        // tickets in DBRequsetLeagueInvest.
        Args args{{"it", static_cast<int>(ranking.reward) + 1},
                  {"rt", static_cast<int>(ranking.type) + 1},
                  {"dt", ranking.HoursToStart()},
                  {"ec", ranking.entryCost},
                  {"nm", ranking.name}};
        DBRequestLeagueBase::run("/ajax/guild2/createranking", std::move(args), std::move(onReply),
                                 std::move(onError));
    }
};

}  // namespace game::League
