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
namespace Dugout {
struct FarmData;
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

    // Requests. A reply brings DugoutData and the rows up to date, also when nobody waits for it
    // any more; an error changes nothing. Keep a card's id over a request, not its record or row.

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

    static ServerAnswer DBRequestStrengthen(const Chara& baseChara, const CharaList& useChara,
                                            const std::vector<Dugout::StrengthenSPType>& SPSlot,
                                            Dugout::StrengthenType eType, int expense);
    static ServerAnswer DBRequestCheckCompo(const Chara& baseChara, const CharaList& useChara,
                                            Dugout::StrengthenType strengthenType);
    static ServerAnswer DBRequestGradeUpTop();
    static ServerAnswer DBRequestGradeUpCheck(const Chara& baseChara, const std::string& Items);
    static ServerAnswer DBRequestGradeUp(const Chara& baseChara, const std::string& Items,
                                         const std::string& slots);
    static ServerAnswer DBRequestGradeRecommend(const Chara& baseChara);
    static ServerAnswer DBRequestMultipleGradeUpRecommend(const Chara& baseChara);
    static ServerAnswer DBRequestGetMaxMainAbilityLevel(const Chara& baseChara);
    static ServerAnswer DBRequestMainAbiRecommend(const Chara& baseChara);
    static ServerAnswer DBRequestCompoAbility(const Chara& baseChara, const std::string& Items);

    // Sub abilities

    static ServerAnswer DBRequestSubAbilityMagazineList();
    static ServerAnswer DBRequestSubAbilityList(const Chara& cChara, int subAbiStar);
    static ServerAnswer DBRequestShowSubAbility(int subAbiId);
    static ServerAnswer DBRequestLearnSubAbility(const Chara& cChara,
                                                 const Dugout::SubAbility& subAbi);
    static ServerAnswer DBRequestForgetSubAbility(const Chara& cChara,
                                                  const Dugout::SubAbility& subAbi);
    /// Changes `cChara` itself, too: whoever shows it keeps it.
    static ServerAnswer DBRequestForgetSubAbility_FromCardDetailUI(
        const Chara& cChara, const Dugout::SubAbility& subAbi);

    // What the team can do; DugoutData has it then.

    static ServerAnswer DBRequestTeamAbility();
    static ServerAnswer DBRequestActiveSubAbility();

    // Farm rooms and trade

    static ServerAnswer DBRequestFarmList();
    static ServerAnswer DBRequestFarmMember(const Dugout::FarmData& framData);
    static ServerAnswer DBRequestToFarm(const Dugout::FarmData& framData, const CharaList& chara);
    static ServerAnswer DBRequestFarmToFarm(const Dugout::FarmData& framData,
                                            const CharaList& chara);
    static Routine DBRequestToBench(CharaList chara);
    static Routine DBRequestDugout2016ChangeFarmName(Dugout::FarmData framData, std::string name);
    static ServerAnswer DBRequestAddToStorage(const CharaList& chara);
    static ServerAnswer DBRequestTradeStorageUserCharas();
    static ServerAnswer DBRequestTradeMessage(const std::string& msg);
    static ServerAnswer DBRequestTradeToBench(const CharaList& useChara);
    static ServerAnswer DBRequestReleaseNGTrade(const Chara& charaData);

    // Cards that go

    static ServerAnswer DBRequestSell(const CharaList& chara, bool fromFarm);
    static ServerAnswer DBRequestSellHighRare(const CharaList& chara, bool fromFarm);
    static ServerAnswer DBRequestConvertToGuidebook(const CharaList& chara, bool isFromFarm);
    /// "coachList" has the coaches that they became.
    static ServerAnswer DBRequestConvertToCoach(const CharaList& chara, bool isFromFarm);

    /// "打撃 5   守備 7 アップしました"
    static std::string CreateParamText(std::span<const std::string> paramLabel,
                                       const std::function<int(int index)>& getParam);

    // The rows that show the player's cards, one for each card and for each empty slot. Nothing
    // happens in scenes without them.

    /// The reply with the whole team. `bInit`: the rows don't stand yet.
    static void SetupTopDataJsonCallBack(const JSONElement& reply, bool bInit);
    /// The team's rows; those of the bench follow, one a frame.
    static void InitializeCharaListUI();
    /// One more row, for a list that shows a card before its turn.
    static Ref<DugoutCharaDataListUI> AddCharaUI(const Chara& card);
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
    static void ShowCardUI(const Chara& charaData, std::function<void()> callback);
    /// The reply tells what the card was and what it is now. `type`: a CardCompo::CompoType.
    static Answer<> ShowCardCompo(const JSONElement& json, int type);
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
