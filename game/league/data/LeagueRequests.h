#pragma once

#include <cstdint>
#include <string>
#include <utility>

#include "game/dugout/data/DugoutRequests.h"
#include "game/league/data/LeagueText.h"
#include "game/league/data/LeagueTypes.h"
#include "game/ui/CheckedRequest.h"

/// What the league asks the game server. Screens don't use these but LeagueUtil, which also keeps
/// the records up to date.
namespace game::League {

using Dugout::RequestPath;

/// After a refusal the league's scene starts afresh.
class DBRequestLeagueBase : public CheckedRequest {
protected:
    DBRequestLeagueBase() : CheckedRequest(DBRequestId::LEAGUE, SceneType::LEAGUE_TOP) {}
};

// Requests are told by their path and the names of their arguments.

template <RequestPath PATH>
class PlainRequest : public DBRequestLeagueBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(PATH.text, {}, std::move(onReply), std::move(onError));
    }
};
using DBRequsetLeagueTop = PlainRequest<"/ajax/guild2/top">;
using DBRequsetLeagueCreateTop = PlainRequest<"/ajax/guild2/createtop">;
using DBRequsetLeagueBuildStadium = PlainRequest<"/ajax/guild2/expandstadium">;
using DBRequsetLeagueRankingEntry = PlainRequest<"/ajax/guild2/entryranking">;
using DBRequsetLeagueLeagueDissolution = PlainRequest<"/ajax/guild2/drop">;
using DBRequsetLeagueLeave = PlainRequest<"/ajax/guild2/leave">;
using DBRequsetLeaguePressureHomeRunTop = PlainRequest<"/ajax/guildpressure/top">;
using DBRequsetLeaguePressureHomeRunBattingAvailable =
    PlainRequest<"/ajax/guildpressure/battingavailable">;

template <RequestPath PATH, class Value, RequestPath KEY>
class ValueRequest : public DBRequestLeagueBase {
public:
    void run(Value value, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(PATH.text, {{KEY.text, std::move(value)}}, std::move(onReply),
                            std::move(onError));
    }
};
using DBRequsetLeagueScoutList = ValueRequest<"/ajax/guild2/scoutlist", int, "pg">;
using DBRequsetLeaguePastRankingCreateList =
    ValueRequest<"/ajax/guild2/rankingcreatelist", int, "pg">;
using DBRequestLeagueAcitivity = ValueRequest<"/ajax/guild2/activity", int, "pg">;
using DBRequsetLeagueDetail = ValueRequest<"/ajax/guild2/detail", int, "gi">;
using DBRequsetLeagueJoin = ValueRequest<"/ajax/guild2/join", int, "gi">;
using DBRequsetLeagueCancel = ValueRequest<"/ajax/guild2/joincancel", int, "gi">;
using DBRequsetLeagueTypeEdit = ValueRequest<"/ajax/guild2/edittype", int, "ty">;
using DBRequsetLeagueRecruitConditionEdit = ValueRequest<"/ajax/guild2/editcondition", int, "cn">;
using DBRequestLeagueAdvertise = ValueRequest<"/ajax/guild2/create-ad", int, "type">;
using DBRequsetLeagueNameEdit = ValueRequest<"/ajax/guild2/editname", std::string, "nm">;
using DBRequsetLeagueIntroductionType = ValueRequest<"/ajax/guild2/editexplain", std::string, "ex">;
using DBRequsetLeagueMemberExpulsion = ValueRequest<"/ajax/guild2/reject", std::string, "mi">;
using DBRequsetLeagueChangeSubLeader = ValueRequest<"/ajax/guild2/subleader", std::string, "mi">;
using DBRequsetLeagueReaderTransfar = ValueRequest<"/ajax/guild2/leader", std::string, "mi">;
using DBRequsetLeagueScoutCancel = ValueRequest<"/ajax/guild2/scoutcancel", std::string, "mi">;

template <RequestPath PATH, class First, RequestPath FIRST_KEY, RequestPath SECOND_KEY>
class PairRequest : public DBRequestLeagueBase {
public:
    void run(First first, int second, Reply onReply, ErrorCallback onError) {
        Args args{{FIRST_KEY.text, std::move(first)}, {SECOND_KEY.text, second}};
        CheckedRequest::run(PATH.text, std::move(args), std::move(onReply), std::move(onError));
    }
};
using DBRequsetLeagueMemberList = PairRequest<"/ajax/guild2/memberlist", int, "md", "pg">;
using DBRequsetLeagueRankingCreateRankerList =
    PairRequest<"/ajax/guild2/rankingcreateranker", int, "ri", "pg">;
using DBRequsetLeagueScout = PairRequest<"/ajax/guild2/scout", int, "gi", "md">;
/// 1 takes him, 2 refuses him.
using DBRequsetLeagueLeagueJoinRequest = PairRequest<"/ajax/guild2/apply", std::string, "mi", "md">;
using DBRequsetLeaguePressureHomeRunBattingHistory =
    PairRequest<"/ajax/guildpressure/battinghistory", int, "guildId", "pageNum">;

template <RequestPath PATH>
class FacilityRequest : public DBRequestLeagueBase {
public:
    void run(TrainingFacilityType type, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(PATH.text, {{"ty", static_cast<int>(type) + 1}}, std::move(onReply),
                            std::move(onError));
    }
};
using DBRequsetLeagueFacilityRemove = FacilityRequest<"/ajax/guild2/dropfacility">;
using DBRequsetLeagueBuildFacility = FacilityRequest<"/ajax/guild2/createfacility">;

/// What a player looks for among the leagues.
struct LeagueSearch {
    std::string leagueName;  // empty: any
    int leagueType = AnyLeagueType;
    bool isApplicable = true;
    bool isSortNew = false;
};

class DBRequsetLeagueSearch : public DBRequestLeagueBase {
public:
    void run(const LeagueSearch& search, int page, Reply onReply, ErrorCallback onError) {
        Args args{
            {"ap", search.isApplicable ? 1 : 0}, {"nw", search.isSortNew ? 1 : 0}, {"pg", page}};
        if (!search.leagueName.empty()) args["nm"] = search.leagueName;
        if (search.leagueType != AnyLeagueType) args["ty"] = search.leagueType;
        CheckedRequest::run("/ajax/guild2/search", std::move(args), std::move(onReply),
                            std::move(onError));
    }
};

/// An emblem is made of three parts; the motif has no colours.
struct Emblem {
    int baseColor = 0, basePattern = 0;
    int frameColor = 0, framePattern = 0;
    int motif = 0;

    DBRequest::Args Arguments() const {
        return {{"ebp", basePattern},
                {"ebc", baseColor},
                {"efp", framePattern},
                {"efc", frameColor},
                {"em", motif}};
    }
};

class DBRequsetLeagueEmblemEdit : public DBRequestLeagueBase {
public:
    void run(const Emblem& emblem, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/guild2/editemblem", emblem.Arguments(), std::move(onReply),
                            std::move(onError));
    }
};

/// What a league is founded with.
struct NewLeague {
    std::string name;
    int condition = 0;  // the lowest level that may join
    int type = 0;
    std::string introduction;
    Emblem emblem;
};

class DBRequsetLeagueCreate : public DBRequestLeagueBase {
public:
    void run(const NewLeague& league, Reply onReply, ErrorCallback onError) {
        Args args = league.emblem.Arguments();
        args["nm"] = league.name;
        args["cn"] = league.condition;
        args["ty"] = league.type;
        args["ex"] = LeagueText::WithMarks(league.introduction);
        CheckedRequest::run("/ajax/guild2/create", std::move(args), std::move(onReply),
                            std::move(onError));
    }
};

/// In whole money, and tickets that are worth ten thousand each.
class DBRequsetLeagueInvest : public DBRequestLeagueBase {
public:
    void run(int64_t money, int ticket, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/guild2/invest", {{"mn", money}, {"it", ticket}},
                            std::move(onReply), std::move(onError));
    }
};

/// A ranking that a member sets up.
struct NewRanking {
    RankingRewardType reward = RankingRewardType::MONEY;
    RankingType type = RankingType::GREETING;
    RankingStartTiming start = RankingStartTiming::SOON;
    int entryCost = 100;
    std::string name;

    int HoursToStart() const { return 3 * static_cast<int>(start); }
};

class DBRequsetLeagueRankingCreate : public DBRequestLeagueBase {
public:
    void run(const NewRanking& ranking, Reply onReply, ErrorCallback onError) {
        Args args{{"it", static_cast<int>(ranking.reward) + 1},
                  {"rt", static_cast<int>(ranking.type) + 1},
                  {"dt", ranking.HoursToStart()},
                  {"ec", ranking.entryCost},
                  {"nm", ranking.name}};
        CheckedRequest::run("/ajax/guild2/createranking", std::move(args), std::move(onReply),
                            std::move(onError));
    }
};

}  // namespace game::League
