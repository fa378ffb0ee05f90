#pragma once

#include <string>
#include <vector>

#include "game/cups/soc/SOCTop_Data.h"
#include "game/data/PlayerName.h"

/// The best teams of past cups.
namespace game::SOC_HigherRankingHistoryData {

struct Winner {
    FIELDS(pn, nm, tid, fn, rt)

    PlayerName pn, nm;  // the team's name has two parts
    int tid = 0;        // its club
    int fn = 0;         // fans
    int rt = 0;         // matches won, of a thousand
};
/// A match of the final.
struct Score {
    FIELDS(hm, vs, isAvailable)

    int hm = 0, vs = 0;
    bool isAvailable = false;  // it can be replayed
};
struct Rule {
    FIELDS(nm, dsc)

    int nm = 0;  // 1: a main rule
    std::string dsc;
};
struct Schedule {
    FIELDS(period, matchName)

    std::string period, matchName;
};
struct Winners_Data {
    FIELDS(wns, scores, rule, schedule)

    static Winners_Data Deserialize(const JSONElement& elem);

    std::vector<Winner> wns;  // the first two have met in the final
    std::vector<Score> scores;
    std::vector<Rule> rule;
    Schedule schedule;
    std::vector<SOCTop_Data::Battle> lstBattleData;  // the final
};
struct PastSchedule {
    FIELDS(id, nm, dt, isCancelled)

    int id = 0;
    std::string nm, dt;
    bool isCancelled = false;
};

class DBRequestSOCWinners : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/specialordercup/winners";
    static constexpr const char* REPLAY_REFERRER = "winners";

    /// Below 0: as the server likes.
    void run(ReplyCallback callbackOnResponce, ErrorCallback onReceiveError, int sid, int cid) {
        Args args;
        if (sid >= 0) args["sid"] = sid;
        if (cid >= 0) args["cid"] = cid;
        DBRequest::run(REQUEST_URL, args, callbackOnResponce, onReceiveError);
    }
};

using DBRequestSOCPastSchedule = RequestTo<DBRequest, "/ajax/specialordercup/pastschedule">;

}  // namespace game::SOC_HigherRankingHistoryData
