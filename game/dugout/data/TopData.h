#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/data/PlayerName.h"
#include "game/dugout/data/DugoutTeamBonusData.h"
#include "game/dugout/data/MemberData.h"

namespace game {
class SubDugoutReinforce;
class SubDugoutRule;
}  // namespace game

namespace game::Dugout {

ENUM(REINFORCE_ICON_TYPE, NONE = 0, USE)

/// The player himself.
struct MyData {
    FIELDS(name, team, maxAtk, money, leaderUserCharaId, subLeaderUserCharaId)

    PlayerName name;
    int team = 0;    // his club
    int maxAtk = 0;  // what the team's cards may cost
    int64_t money = 0;
    std::string leaderUserCharaId;
    std::string subLeaderUserCharaId;  // of the cup's team
};

struct NotifyData {
    FIELDS(title, description, imagePath, popupType)

    std::string title, description, imagePath;
    int popupType = 0;
};

struct AnniversaryIncentiveBonus {
    FIELDS(seasonId, bonusCount)

    int seasonId = 0, bonusCount = 0;
};

/// The dugout's top reply. What a later one leaves out keeps its value.
struct TopData {
    static constexpr int FIRST_RA_SEASON_KEPT = 1600;

    FIELDS(totalCapa, changeAfterTotalCapa, notificationCount, gachaNotificationCount,
           dailyChallengeClearCount, subAbMagsCnt, agentsCnt, teamAbCnt, playersForTradeCnt,
           openSubdugout, maxFreakOutLevel, isOpenedSOC, eventUrl, eventExist,
           isMaxMainAblilityLevel, cannotSellRASeason, nowSeasonYear, ver, subCatcherCautionMsg)

    void Deserialize(const JSONElement& reply);
    /// The reply that opens the dugout, whose cards are read a little differently.
    void DeserializeFirst(const JSONElement& reply) { Read(reply, true); }
    void DeserializeMyData(const JSONElement& reply);     // its "my"
    void DeserializeSOCMyData(const JSONElement& reply);  // its "My"
    void DeserializeAnnivIncentiveData(const JSONElement& list);
    void DeserializeChangeAfterAnnivIncentiveData(const JSONElement& list);
    /// In the cup's dugout: the changes by its rules, for all cards.
    void ApplyCupRules();

    MyData myData;
    MemberData memberData;
    std::vector<NotifyData> listNotify;
    int64_t totalCapa = 0;             // the team's strength, by the server
    int64_t changeAfterTotalCapa = 0;  // after a change that isn't saved yet
    int notificationCount = 0, gachaNotificationCount = 0, dailyChallengeClearCount = 0;  // badges
    int subAbMagsCnt = 0, agentsCnt = 0, teamAbCnt = 0, playersForTradeCnt = 0;
    bool isTeamAbCntOld = false;  // cards of the team have changed: ask for it
    bool openSubdugout = false;   // the cup's dugout can be entered
    int maxFreakOutLevel = 0;
    bool isOpenedSOC = false;  // the cup can be entered
    std::string eventUrl;
    bool eventExist = false;
    bool isMaxMainAblilityLevel = false;  // of the card in the details
    int cannotSellRASeason = FIRST_RA_SEASON_KEPT;
    int nowSeasonYear = 0;  // 2400
    std::string ver;        // the parameter "v" of pages that the dugout opens
    std::string subCatcherCautionMsg;
    std::shared_ptr<SubDugoutRule> specialRules;    // only in the cup's dugout
    std::shared_ptr<SubDugoutReinforce> reinforce;  // the same
    REINFORCE_ICON_TYPE reinforceViewType = REINFORCE_ICON_TYPE::NONE;
    std::vector<DugoutTeamBonusData> teamBonusList;
    /// Now, and after a change that isn't saved yet. Null: none.
    std::shared_ptr<AnniversaryIncentiveBonus> incentiveBonus, changeAfterIncentiveBonus;

private:
    void Read(const JSONElement& reply, bool fromTop);
    void ReadEvent(const JSONElement& event, bool fromTop);
    void ReadCup(const JSONElement& reply);
};

}  // namespace game::Dugout
