#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/events/owner/data/CharaData.h"
#include "game/events/owner/data/DBRequestManagement.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

ENUM(TextColorType, WHITE = 0, YELLOW, RED, GREEN, BLUE, BLACK, ORANGE)

/// What the event's screens share: money, texts, the rules of a team, and the requests.
class ManagementUtil {
public:
    using Action = std::function<void()>;
    using Sprites = std::vector<Ref<toolkit::SpriteView>>;

    // Money is counted in points.

    static constexpr int64_t BILLION = 100'000'000;
    static constexpr int64_t TEN_THOUSAND = 10'000;

    static int GetMoneyBillionConvertToInt(int64_t money);
    static int GetMoneyLessBillionConvertToInt(int64_t money);  // the rest, in ten thousands
    /// "1億2345万"
    static std::string GetMoneyConvertToString(int64_t money);
    /// Into two labels, of which the first one goes with its unit when there is less.
    static void ShowMoney(int64_t money, toolkit::Label& billions, Node& billionsUnit,
                          toolkit::Label& rest);

    // What a player costs: "percent" of his salary, more if he is popular

    static int64_t GetContractSalary(int percent, const CharaData& data);
    static bool HasContractFundForOneChara(int64_t currentFund, int percent, const CharaData& data);
    static bool HasContractFundForAllChara(int64_t currentFund, int percent);

    // Texts and sprites

    static std::string ChangeTextColor(const std::string& str, TextColorType type);
    static std::string GetCondtionText(int condition);  // empty for an unknown one
    static std::string GetColorCodeByCondition(int condition);
    /// "TeamLogo03" for "TeamLogo".
    static std::string ClubSprite(const char* kind, int teamId);
    static void SetupPositionsSprite(const CharaData& charaData, const Sprites& position,
                                     const Sprites& properPositionMark);
    static void SetupBatterOrderSprite(const CharaData& charaData, const Sprites& battingOrder,
                                       const Ref<toolkit::Label>& battingOrderNumber);
    /// Whether a row has to say where he stands, as no mark of his positions does.
    static bool IsViewSetPosition(const CharaData& charaData);

    // A team

    static bool IsLineupCharaID(const LineupMap& curLineupOrder, const Chara& cData);
    static int CalcTotalCapa(const LineupMap& curLineupOrder, const PositionMap& curPositionOrder);
    static int MainPosSortValue(int mainPos);
    /// By position, the best condition and the dearest first.
    static void SortByPosition(CharaList& cards);
    /// The bench as the dugout shows it: in the bullpen only who pitches, starters first.
    static CharaList DougoutSubmemberListSort(bool isBullpen, CharaList memberList);

    // Requests. While one is on its way, nothing can be touched. Its reply goes into
    // ManagementData, then `success` runs; `failure` after the player has read of an error.

    static void DBRequestTopData(Action success, Action failure);
    static void DBRequestOffice(Action success, Action failure);
    static void DBRequestStartEvent(Action success, Action failure);
    static void DBRequestAnimationFlag(Action success, Action failure);
    static void DBRequestCharaList(RequestCharaListType type, Action success, Action failure);
    static void DBRequestCharaDetail(int64_t userEMCId, Action success, Action failure);
    static void DBRequestContractCharaDetail(int64_t userEMCId, Action success, Action failure);
    /// `success` hears whether he has signed.
    static void DBRequestNewContract(const std::string& userEMCId, int offeringRate,
                                     std::function<void(bool)> success, Action failure);
    static void DBRequestRenewContract(const std::string& userEMCId, int offeringRate,
                                       std::function<void(bool)> success, Action failure);
    /// With `isFinish` the stored team changes, too; without, only the cards know where they stand.
    static void DBRequestLineup(const LineupMap& lineup, const PositionMap& pos,
                                const LineupMap& prevLineup, const PositionMap& prevPos,
                                bool isFinish, Action success, Action failure);
    static void DBRequestMatch(Action success, Action failure);
    static void DBRequestGameResult(Action success, Action failure);
    static void DBRequestGameResultPlayerList(Action success, Action failure);
    static void DBRequestShape(const CharaList& rest, const CharaList& training, Action success,
                               Action failure);
    static void DBRequestEnergyRecover(RequestEnergyRecoverItemType means, int itemId, int useCount,
                                       Action success, Action failure);
    static void DBRequestRankingList(int type, Action success, Action failure);
    static void DBRequestUserRanking(Management::DBRequestUserRanking::RequestType type,
                                     Action success, Action failure);

    /// The event starts afresh.
    static void OnErrorHandlingToTopScene();

    // As the player sees it: out, the screen goes black.

    static void FadeOut(Action action);
    static void FadeIn(Action action);
};

}  // namespace game::Management
