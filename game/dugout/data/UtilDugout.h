#pragma once

#include <array>
#include <functional>
#include <span>
#include <string>
#include <vector>

#include "game/cards/data/CharaRole.h"
#include "game/dugout/data/DugoutSlots.h"
#include "game/dugout/data/ServantData.h"
#include "game/dugout/data/StrengthenCheckData.h"
#include "game/ui/Ask.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

class DugoutCharaDataListUI;
class JSONElement;
namespace Dugout {
struct FarmData;
struct OrderChangeData;
struct SubAbility;

/// Why two cards may not change their places.
ENUM(ChangeType, Enable = 0, SameCard, Bench, Position, AdjustmentPitcther, CostOver, SameChara)
}  // namespace Dugout

/// What the dugout's screens share: the requests that change the player's cards, the rows that show
/// them, slots and their sprites.
class UtilDugout {
public:
    using Chara = Dugout::Chara;
    using CharaList = Dugout::CharaList;
    using Sprites = std::vector<Ref<toolkit::SpriteView>>;

    /// Marks of a place in the batting order, by DUGOUT_GRADE.
    static constexpr std::array ORDER_MARKS = {"", "battingorder_03", "battingorder_02",
                                               "battingorder_01"};

    /// P_NONE for what is no slot.
    static Dugout::DUGOUT_POSITION ConvertToDugoutPosition(Dugout::DUGOUT_POSLINEUP dp);

    // Sprites of the atlas "Dugout"; empty when there is none.

    static std::string GetPositionSpriteName(Dugout::DUGOUT_POSLINEUP lineup);
    /// Of where a card stands, from its `pos` and `lineup`.
    static std::string GetPositionSpriteName(int pos, int lineup);
    /// Of what a card can play. "hitter" and "runner" need the slot.
    static std::string GetPositionSpriteName(Dugout::DUGOUT_POSITION position, int lineup);
    static std::string GetProperPositionSprite(Dugout::DUGOUT_GRADE grade);

    /// What a card can play, its main position first, each with a mark for how well. Coaches have
    /// none, mascots no marks. What finds no place isn't shown.
    static void SetupPositionsSprite(const Dugout::CharaData& charaData, const Sprites& position,
                                     const Sprites& properPositionMark);
    /// How well a batter does at each place in the order; nothing for others. The label with the
    /// places' numbers may be missing.
    static void SetupBatterOrderSprite(const Dugout::CharaData& charaData,
                                       const Sprites& battingOrder,
                                       const Ref<toolkit::Label>& battingOrderNumber);

    /// Whether a row has to say where the card stands, as no mark of its positions does.
    static bool IsViewSetPosition(const Dugout::CharaData& cData);

    static int CalcCompoCost(int baseLevel, int materialCount);

    // Requests. While one is on its way, nothing can be touched. Its reply brings DugoutData and
    // the rows up to date, then the player reads what happened, then `success` runs; `failure`
    // after he has read of an error, which changes nothing. Both may be empty. Keep a card's id
    // over a request, not its record or row.

    using Action = std::function<void()>;
    using ReplyAction = std::function<void(const JSONElement& reply)>;

    /// The whole team.
    static ServerAnswer DBRequestMember();
    static Routine DBRequestAutoOrder(int orderType);

    /// With `bFinish` the team changes; without, DugoutData tells what that would do.
    static ServerAnswer DBRequestLineup(const Dugout::Order& order, bool bFinish);
    static ServerAnswer DBRequestSOCLineup(const Dugout::LineupMap& lineup,
                                           const Dugout::PositionMap& pos);
    /// What it would do if these two changed their places: an OrderChangeData.
    static ServerAnswer DBRequestChangePositionBefour(const Chara& baseData, const Chara& newData);
    static ServerAnswer DBRequestChangePosition(const Chara& baseData, const Chara& newData);
    static ServerAnswer DBRequestChangeLeader(const Chara& chara);
    static ServerAnswer DBRequestSetFirstMascot(const Chara& charaData);
    /// `type`: 0 the first one, else the second.
    static ServerAnswer DBRequestSetFirstSubCatcher(int type, const Chara& charaData);

    // Support cards

    static ServerAnswer DBRequestSetServant(const Chara& cBaseChara, const Chara& cSetChara,
                                            Dugout::ServantType eType);
    static ServerAnswer DBRequestReleaseServant(const Chara& cBaseChara, Dugout::ServantType eType);
    static Routine DBRequestSetAutoServant();
    static Routine DBRequestReleaseAllServant();

    // Card development. Materials come as its screens write them.

    static void DBRequestStrengthen(const Chara& baseChara, const CharaList& useChara,
                                    const std::vector<Dugout::StrengthenSPType>& SPSlot,
                                    Dugout::StrengthenType eType, int expense, ReplyAction success,
                                    Action failure);
    static void DBRequestCheckCompo(const Chara& baseChara, const CharaList& useChara,
                                    Dugout::StrengthenType strengthenType, ReplyAction success,
                                    Action failure);
    static void DBRequestGradeUpTop(ReplyAction success, Action failure);
    static void DBRequestGradeUpCheck(const Chara& baseChara, const std::string& Items,
                                      ReplyAction success, Action failure);
    static void DBRequestGradeUp(const Chara& baseChara, const std::string& Items,
                                 const std::string& slots, ReplyAction success, Action failure);
    static void DBRequestGradeRecommend(const Chara& baseChara, ReplyAction success,
                                        Action failure);
    static void DBRequestMultipleGradeUpRecommend(const Chara& baseChara, ReplyAction success,
                                                  Action failure);
    static void DBRequestGetMaxMainAbilityLevel(const Chara& baseChara, ReplyAction success,
                                                Action failure);
    static void DBRequestMainAbiRecommend(const Chara& baseChara, ReplyAction success,
                                          Action failure);
    static void DBRequestCompoAbility(const Chara& baseChara, const std::string& Items,
                                      ReplyAction success, Action failure);

    // Sub abilities

    static void DBRequestSubAbilityMagazineList(ReplyAction success, Action failure);
    static void DBRequestSubAbilityList(const Chara& cChara, int subAbiStar, ReplyAction success,
                                        Action failure);
    static void DBRequestShowSubAbility(int subAbiId, ReplyAction success, Action failure);
    static void DBRequestLearnSubAbility(const Chara& cChara, const Dugout::SubAbility& subAbi,
                                         ReplyAction success, Action failure);
    static void DBRequestForgetSubAbility(const Chara& cChara, const Dugout::SubAbility& subAbi,
                                          ReplyAction success, Action failure);
    /// Changes `cChara` itself, too: whoever shows it keeps it.
    static void DBRequestForgetSubAbility_FromCardDetailUI(const Chara& cChara,
                                                           const Dugout::SubAbility& subAbi,
                                                           ReplyAction success, Action failure);

    // What the team can do; DugoutData has it then.

    static ServerAnswer DBRequestTeamAbility();
    static ServerAnswer DBRequestActiveSubAbility();

    // Farm rooms and trade

    static void DBRequestFarmList(Action success, Action failure);
    static void DBRequestFarmMember(const Dugout::FarmData& framData, Action success,
                                    Action failure);
    static void DBRequestToFarm(const Dugout::FarmData& framData, const CharaList& chara,
                                Action success, Action failure);
    static void DBRequestFarmToFarm(const Dugout::FarmData& framData, const CharaList& chara,
                                    Action success, Action failure);
    static void DBRequestToBench(const CharaList& chara, Action success, Action failure);
    static void DBRequestDugout2016ChangeFarmName(const Dugout::FarmData& framData,
                                                  const std::string& name, Action success,
                                                  Action failure);
    static void DBRequestAddToStorage(const CharaList& chara, Action success, Action failure);
    static void DBRequestTradeStorageUserCharas(Action success, Action failure);
    static void DBRequestTradeMessage(const std::string& msg, Action success, Action failure);
    static void DBRequestTradeToBench(const CharaList& useChara, Action success, Action failure);
    static void DBRequestReleaseNGTrade(const Chara& charaData, Action success, Action failure);

    // Cards that go

    static void DBRequestSell(const CharaList& chara, bool fromFarm, Action success,
                              Action failure);
    static void DBRequestSellHighRare(const CharaList& chara, bool fromFarm, Action success,
                                      Action failure);
    static void DBRequestConvertToGuidebook(const CharaList& chara, bool isFromFarm, Action success,
                                            Action failure);
    /// `success` gets the coaches that they became.
    static void DBRequestConvertToCoach(const CharaList& chara, bool isFromFarm,
                                        std::function<void(const CharaList& coaches)> success,
                                        Action failure);

    /// "打撃 5   守備 7 アップしました"
    static std::string CreateParamText(std::span<const std::string> paramLabel,
                                       const std::function<int(int index)>& getParam);

    // The rows that show the player's cards, one for each card and for each empty slot. Nothing
    // happens in scenes without them.

    /// The reply with the whole team. `bInit`: the rows don't stand yet.
    static void SetupTopDataJsonCallBack(const JSONElement& reply, bool bInit);
    /// The team's rows; those of the bench follow, one a frame.
    static void InitializeCharaListUI();
    static void LoadFullCharaListUI();  // … at once
    static void StopInitializeBenchCharaListUI();
    /// After a change of the team. A card keeps its row; all go back to the DugoutListManager.
    static void UpdateCharaListUI();
    /// Fills the row of that card anew.
    static void UpdateCharaUI(const Chara& card);

    /// A tap on a row opens the card's details.
    static void OnClickCharaDataList(const Ref<DugoutCharaDataListUI>& charaDataUI,
                                     bool isBackMemberList);
    static void ShowCharaDataDetailUI(const Chara& cData, bool bResetButtons,
                                      bool isBackMemberList);
    static void ShowCardUI(const Chara& charaData, Action callback);
    /// The reply tells what the card was and what it is now. `type`: a CardCompo::CompoType.
    static void ShowCardCompo(const JSONElement& json, int type, Action callback);
    static void ShowCardEvolution(const JSONElement& json);
    static void ForceBackFromSubScene(const Chara& cData);

    // Whether two cards may change their places: that of the dragged row, and that on which it was
    // dropped. `curLineupOrder`: the team as it stands on the screen.

    static Dugout::ChangeType GetChangeType(const Dugout::LineupMap& curLineupOrder,
                                            const DugoutCharaDataListUI& putChara,
                                            const DugoutCharaDataListUI& catchChara);
    /// Why they may not; nothing where it is plain.
    static void TellWhyNot(Dugout::ChangeType type);
    /// The same player stands there already, maybe on another card.
    static bool IsLineupCharaID(const Dugout::LineupMap& curLineupOrder, const Chara& cData);
    static bool IsTeamRuleEnable(const Dugout::LineupMap& curLineupOrder);
};

}  // namespace game
