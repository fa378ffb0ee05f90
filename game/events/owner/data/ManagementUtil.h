#pragma once

#include <string>
#include <vector>

#include "game/events/owner/data/CharaData.h"
#include "game/events/owner/data/DBRequestManagement.h"
#include "game/ui/Ask.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

ENUM(TextColorType, WHITE = 0, YELLOW, RED, GREEN, BLUE, BLACK, ORANGE)

/// What the event's screens share: money, texts, the rules of a team, and the requests.
class ManagementUtil {
public:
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

    // Requests. When a routine goes on, ManagementData has read the reply. After an error the event
    // starts afresh, unless the routine has another way out.

    static ServerAnswer DBRequestTopData();
    static ServerAnswer DBRequestOffice();
    static ServerAnswer DBRequestStartEvent();
    static ServerAnswer DBRequestAnimationFlag();
    static ServerAnswer DBRequestCharaList(RequestCharaListType type);
    static ServerAnswer DBRequestCharaDetail(int64_t userEMCId);
    static ServerAnswer DBRequestContractCharaDetail(int64_t userEMCId);
    /// "isSuccess" in the reply: he has signed.
    static ServerAnswer DBRequestNewContract(const std::string& userEMCId, int offeringRate);
    static ServerAnswer DBRequestRenewContract(const std::string& userEMCId, int offeringRate);
    /// With `isFinish` the stored team changes, too; without, only the cards know where they stand.
    static ServerAnswer DBRequestLineup(const Order& order, const Order& prevOrder, bool isFinish);
    static ServerAnswer DBRequestMatch();
    static ServerAnswer DBRequestGameResult();
    static ServerAnswer DBRequestGameResultPlayerList();
    static ServerAnswer DBRequestShape(const CharaList& rest, const CharaList& training);
    static ServerAnswer DBRequestEnergyRecover(const EnergyPayment& payment);
    static ServerAnswer DBRequestRankingList(int type);
    static ServerAnswer DBRequestUserRanking(Management::DBRequestUserRanking::RequestType type);

    /// The event starts afresh.
    static void OnErrorHandlingToTopScene();

    // As the player sees it: out, the screen goes black. A routine waits until it has.

    static Answer<> FadeOut();
    static Answer<> FadeIn();
};

}  // namespace game::Management
