#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/data/PlayerName.h"
#include "game/net/CommonData.h"
#include "game/net/EventInfo.h"

/// What the server tells of the challenge world. EventInfo, its keys and its time, is in game/net.
namespace game::EventWorld {

ENUM(BoxResetState, DEFAULT = 0, SHOW_POPUP, COMPLETE)
ENUM(RetireState, FAILURE = 0, SUCCESS)

struct MyRanking {
    FIELDS(totalRank, totalCount, onceRank, onceCount)

    int totalRank = 0, totalCount = 0;
    int onceRank = 0, onceCount = 0;  // of the best single time in the world
};

/// What a place in a ranking has brought.
struct RankingIncentiveData {
    FIELDS(type, id, text, imgPath, ngTrade, count, reason, goldRewardType)

    int type = 0, id = 0;
    std::string text;
    std::string imgPath;
    bool ngTrade = false;
    int count = 0;
    std::string reason;
    int goldRewardType = 0;
};
using RankingIncentive = std::vector<RankingIncentiveData>;

/// The box from which prizes are drawn.
struct IncentiveBox {
    FIELDS(boxId, isReset, info)

    int boxId = 0;
    bool isReset = false;  // it can be filled anew
    std::string info;
};

struct TopData {
    FIELDS(ver, menuData, myRanking, maxStage, bannerImgPath, lotTerm, lotStart, lotEnd,
           userTobboTicket, tobboTicketPerLot, totalFixedRanking, onceFixedRanking, isTotalUp,
           isIncentive, et, incentiveBox)

    void Deserialize(const JSONElement& element);
    bool IsLotTerm() const { return lotTerm == 1; }

    std::string ver;
    CommonData::User user;
    CommonData::MenuData menuData;
    std::optional<EventInfo> eventInfo;  // none: the event is over
    std::shared_ptr<MyRanking> myRanking;
    std::string maxStage;  // the best one; empty: not tried yet
    std::string bannerImgPath;
    int lotTerm = 0;  // 1: prizes can be drawn
    std::string lotStart, lotEnd;
    int userTobboTicket = 0, tobboTicketPerLot = 0;
    int totalFixedRanking = 0, onceFixedRanking = 0;  // final places to announce; 0: none
    std::optional<RankingIncentive> totalRankingIncentives, onceRankingIncentives;
    bool isTotalUp = false;    // the rankings are being counted
    bool isIncentive = false;  // there are final places
    int et = 0;
    std::shared_ptr<IncentiveBox> incentiveBox;
};

/// "a\nb"
std::string GetDialogMessage(const std::vector<std::string>& lines);

struct LotteryIncentive {
    FIELDS(type, id, text, imgPath, count, reason, sortKey, rarity, rarityName)

    int type = 0, id = 0;
    std::string text;
    std::string imgPath;
    int count = 0;
    std::string reason;
    int sortKey = 0;
    int rarity = 0;  // 1 to 4
    std::string rarityName;
};

struct LotteryDialog {
    FIELDS(title, messages)

    std::string title;
    std::vector<std::string> messages;
};

/// A draw; with a dialog there was none.
struct Lottery {
    FIELDS(ver, userTobboTicket, incentiveList, incentiveBox, dialog)

    void Deserialize(const JSONElement& element);

    std::string ver;
    int userTobboTicket = 0;
    std::vector<LotteryIncentive> incentiveList;
    std::shared_ptr<IncentiveBox> incentiveBox;
    std::shared_ptr<LotteryDialog> dialog;
};

struct BoxReset {
    FIELDS(state, message, incentiveBox)

    int state = 0;  // BoxResetState
    std::vector<std::string> message;
    std::shared_ptr<IncentiveBox> incentiveBox;
};

/// A row of a list of players.
struct LeagueList {
    struct Leader {
        FIELDS(pv, id, team, season)

        int pv = 0;
        int64_t id = 0;
        int team = 0;
        int season = 0;
    };
    struct User {
        FIELDS(name, lv, prefId, team, leaderChara)

        PlayerName name;
        int lv = 0;
        std::string prefId;
        int team = 0;
        Leader leaderChara;
    };
    FIELDS(userTobboTicketTotal, maxStage, user, IsMy)

    std::string ThumbnailUrl() const;
    std::string GetPrefAndName() const;

    int userTobboTicketTotal = 0;
    std::string maxStage;
    User user;
    bool IsMy = false;
};

struct League {
    void Deserialize(const JSONElement& element);
    bool IsLeagueMember() const { return isLeagueMember != 0; }

    int isLeagueMember = 0;
    std::optional<std::vector<LeagueList>> guildMemberProgress;
};

struct RankingData : LeagueList {
    FIELDS_OF(LeagueList, count, lastAt, rank)

    int count = 0;
    std::string lastAt;
    int rank = 0;
};

struct Ranking {
    void Deserialize(const JSONElement& element);

    std::vector<RankingData> rankingList;
};

}  // namespace game::EventWorld
