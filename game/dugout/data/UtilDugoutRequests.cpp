/*
 * Sends the dugout's requests and brings the local data in line with the replies. Ask serves
 * questions and previews, AskToChange what alters the player's data; a reader given to Into then
 * works on the reply. Readers share DugoutData and mostly go the same way: first the data, then
 * the rows that show it, then a message. Some replies don't tell everything, so money, removed
 * cards and room counts are reckoned here from what the caller passed in. Readers run after the
 * method has returned, so they capture cards by value and test topData again.
 */
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/data/DugoutRequests.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/ui/Screens.h"

namespace game {

using namespace Dugout;

namespace {

// The requests that take many cards get them as one string, built here, while the readers keep the
// list itself for the local changes.
std::string Ids(const CharaList& cards) {
    return DBRequestCommon::GetListString(cards);
}

std::string MessageOf(const JSONElement& reply) {
    std::string text;
    UtilJSON::GetString(text, "msg", reply);
    return text;
}

/// Cards and strength of the reply.
void ReadCards(const JSONElement& reply) {
    // The data goes first, as the rows are brought up to date from it.
    DugoutData::OverrideMemberData(reply);
    UtilDugout::UpdateCharaListUI();
}

/// The same when cards may have moved.
void ReadTeam(const JSONElement& reply) {
    DugoutData::OverrideMemberData(reply);
    // Stands between the two other steps: it needs the merged cards, and the rows need the places
    // that result.
    if (DugoutData::topData) DugoutData::topData->memberData.UpdateMembers();
    UtilDugout::UpdateCharaListUI();
}

void ReadTeamAndBonus(const JSONElement& reply) {
    // A reply without the key leaves the present bonus as it is. The bonus is read first because
    // ReadTeam ends with the rows.
    if (DugoutData::topData && reply.ContainsKey("incentiveBonus")) {
        DugoutData::topData->DeserializeAnnivIncentiveData(reply.getElement("incentiveBonus"));
    }
    ReadTeam(reply);
}

// Adds to the balance held here, and a cost comes in as a negative amount: 5000 with -300 becomes
// 4700.
void GainMoney(int64_t money) {
    if (DugoutData::topData) DugoutData::topData->myData.money += money;
}

/// For replies that take cards from the members or from a room of the farm.
auto TakeAway(const CharaList& cards) {
    // The list is copied into the reader, which keeps the cards alive until the reply is there.
    return [cards](const JSONElement&) {
        DugoutData::RemoveMemberChara(cards);
        // The caller doesn't say where the cards were, so the members and each known room are
        // searched.
        for (const auto& room : DugoutData::dicFarmMember) {
            DugoutData::RemoveFarmMemberChara(cards, room.first);
        }
    };
}

/// The same when they come into another room.
auto MoveTo(const FarmData& room, const CharaList& cards) {
    // Keeps just the room's id, not its record. The cards leave their old place first, then the
    // new room's count rises by their number: three cards add 3.
    return [room = room.id, cards](const JSONElement& reply) {
        TakeAway(cards)(reply);
        DugoutData::AddFarmCount(room, int(cards.size()));
    };
}

/// The same when they bring money.
auto Sold(const CharaList& cards) {
    return [cards](const JSONElement& reply) {
        // The gain is the sum of the cards' own prices, not a figure from the reply: cards at 100
        // and 250 bring 350.
        for (const Chara& card : cards) GainMoney(card->price);
        TakeAway(cards)(reply);
    };
}

/// What the player reads after a change of his team.
struct TeamFigures {
    int cost = 0;
    int64_t strength = 0;
    int abilities = 0;

    static TeamFigures Now() {
        // Zeros stand in when no team is loaded. The figures are copies, so a set taken earlier
        // survives the next reply.
        if (!DugoutData::topData) return {};
        const TopData& top = *DugoutData::topData;
        return {top.memberData.m_TotalCost, top.totalCapa, top.teamAbCnt};
    }
};

// Fills only what describes the possible change; the team and its rows stay. The same key
// "incentiveBonus" that ReadTeamAndBonus takes as the present bonus goes into the one after the
// change here.
void ReadPreview(const JSONElement& reply) {
    DugoutData::DeserializeUpDownTeamAbi(reply);
    DugoutData::DeserializeUpDownActiveSubAbility(reply);
    DugoutData::DeserializeChangeAfterTotalCapa(reply);
    if (DugoutData::topData && reply.ContainsKey("incentiveBonus")) {
        DugoutData::topData->DeserializeChangeAfterAnnivIncentiveData(
            reply.getElement("incentiveBonus"));
    }
}

void ReadNewTeam(const JSONElement& reply) {
    // Has to be taken before DeserializeTopData overwrites the figures, or both sides of the
    // message would be equal.
    const TeamFigures before = TeamFigures::Now();
    // These lists describe a change that was only previewed. Now that it is made, they would show
    // differences to a team that no longer exists.
    DugoutData::downAbilities.clear();
    DugoutData::upAbilities.clear();
    DugoutData::downActiveSubAbilities.clear();
    DugoutData::upActiveSubAbilities.clear();
    DugoutData::DeserializeTopData(reply);
    UtilDugout::UpdateCharaListUI();
    const TeamFigures now = TeamFigures::Now();
    // A cost that went from 90 to 95 reads "総コスト: 90→95". A figure that the reply leaves out shows
    // the same number twice.
    Tell("オーダーを変更しました",
         fmt::format("総コスト: {}→{}\n総戦力: {}→{}\nチームアビリティ数: {}→{}", before.cost,
                     now.cost, before.strength, now.strength, before.abilities, now.abilities));
}

}  // namespace

// The team

ServerAnswer UtilDugout::DBRequestMember() {
    // The rows stand already, hence false. A failure reopens the scene.
    return Ask<DBRequestDugout2016Top>()
        .Into([](const JSONElement& reply) { SetupTopDataJsonCallBack(reply, false); })
        .OrElse(&ReopenScene);
}

Routine UtilDugout::DBRequestAutoOrder(int orderType) {
    // This reply is used for its message alone. The new order comes with the whole team, loaded
    // next, and the player is told once that is done.
    const JSONElement reply = co_await AskToChange<DBRequestDugout2016AutoOrder>(orderType);
    co_await DBRequestMember();
    Tell("自動オーダー", MessageOf(reply));
}

ServerAnswer UtilDugout::DBRequestLineup(const Order& order, bool bFinish) {
    // Needs a loaded team, as topData is used without a test. The order as it stands goes along
    // with the wanted one, for the preview as well as for the change.
    const Order stored = DugoutData::topData->memberData.GetOrder();
    if (!bFinish) {
        return Ask<DBRequestDugout2016Lineup>(order, stored, false).Into(ReadPreview);
    }
    return AskToChange<DBRequestDugout2016Lineup>(order, stored, true).Into(ReadNewTeam);
}

ServerAnswer UtilDugout::DBRequestSOCLineup(const LineupMap& lineup, const PositionMap& pos) {
    const auto read = [](const JSONElement& reply) {
        // The order matters: the team's rules are applied to the members and the lineup that this
        // step has just updated.
        ReadTeam(reply);
        if (const auto top = DugoutData::topData) {
            top->DeserializeSOCMyData(reply);
            DugoutCalls::ApplyTeamRuleParams(top->memberData.lstMember,
                                             top->memberData.LineupOrder);
        }
        Tell("オーダーを変更しました", MessageOf(reply));
    };
    // Here only the former positions go along, not a whole Order. A loaded team is required for
    // this, too.
    const PositionMap stored = DugoutData::topData->memberData.PositionOrder;
    return AskToChange<DBRequestDugout2016SOCLineup>(lineup, pos, stored).Into(read);
}

ServerAnswer UtilDugout::DBRequestChangePositionBefour(const Chara& baseData,
                                                       const Chara& newData) {
    // No reader is attached: the caller takes the answer apart, and the stored team stays as it
    // is.
    return Ask<DBRequestDugout2016PositionBefour>(baseData, newData);
}

ServerAnswer UtilDugout::DBRequestChangePosition(const Chara& baseData, const Chara& newData) {
    const auto read = [](const JSONElement& reply) {
        // The player's own data comes before the team, because ReadTeamAndBonus ends by updating
        // the rows, which should already find the new values.
        if (DugoutData::topData) DugoutData::topData->DeserializeMyData(reply);
        ReadTeamAndBonus(reply);
        Tell("入れ替え完了", MessageOf(reply));
    };
    return AskToChange<DBRequestDugout2016Position>(baseData, newData).Into(read);
}

ServerAnswer UtilDugout::DBRequestChangeLeader(const Chara& chara) {
    const auto read = [](const JSONElement& reply) {
        if (const auto top = DugoutData::topData) {
            // The cup's reply holds the player's data in another element, so the reader has to
            // match the mode. Cards aren't merged in either case; the rows are updated for the new
            // captain.
            if (DugoutData::bSOC) {
                top->DeserializeSOCMyData(reply);
            } else {
                top->DeserializeMyData(reply);
            }
        }
        UpdateCharaListUI();
        Tell("キャプテン設定", MessageOf(reply));
    };
    return AskToChange<DBRequestDugout2016ChgangeLeader>(chara).Into(read);
}

ServerAnswer UtilDugout::DBRequestSetFirstMascot(const Chara& charaData) {
    // Read as a full change of the team, since another card may take the place.
    return AskToChange<DBRequestDugout2016SetFirstMascot>(charaData).Into(ReadTeam);
}

ServerAnswer UtilDugout::DBRequestSetFirstSubCatcher(int type, const Chara& charaData) {
    return AskToChange<DBRequestDugout2016SetFirstSubCatcher>(type, charaData)
        .Into(ReadTeamAndBonus);
}

// Support cards

ServerAnswer UtilDugout::DBRequestSetServant(const Chara& cBaseChara, const Chara& cSetChara,
                                             Dugout::ServantType eType) {
    const auto read = [cSetChara](const JSONElement& reply) {
        // Set on the caller's record before the copy is made, so both carry the mark.
        cSetChara->isServant = true;
        // As a new record: so its row is filled anew, also when the reply leaves the card out.
        const auto marked = std::make_shared<CharaData>(*cSetChara);
        // Stored before the reply is read: if the reply brings this card, its version replaces the
        // one marked here.
        if (DugoutData::topData) DugoutData::topData->memberData.OverrideCharaData({marked});
        ReadTeam(reply);
    };
    return AskToChange<DBRequestDugout2016SetServant>(cBaseChara, cSetChara, eType).Into(read);
}

ServerAnswer UtilDugout::DBRequestReleaseServant(const Chara& cBaseChara,
                                                 Dugout::ServantType eType) {
    // Unlike when one is set, no mark is changed by hand; what changes comes from the reply.
    return AskToChange<DBRequestDugout2016RemoveServant>(cBaseChara, eType).Into(ReadTeam);
}

Routine UtilDugout::DBRequestSetAutoServant() {
    const JSONElement reply = co_await AskToChange<DBRequestDugout2016SetAutoServant>();
    co_await DBRequestMember();
    Tell("サポート選手自動設定", MessageOf(reply));
}

Routine UtilDugout::DBRequestReleaseAllServant() {
    // The reply goes unread: the text below is fixed, and the new state of all cards comes with
    // the team loaded next.
    co_await AskToChange<DBRequestDugout2016ReleaseAllServant>();
    co_await DBRequestMember();
    Tell("サポート選手一括解除", "全選手のサポート選手を解除しました。");
}

// Card development

ServerAnswer UtilDugout::DBRequestStrengthen(const Chara& baseChara, const CharaList& useChara,
                                             const std::vector<StrengthenSPType>& SPSlot,
                                             StrengthenType eType, int expense) {
    const auto read = [useChara, expense](const JSONElement& reply) {
        // The expense isn't sent to the server. It is the caller's figure and only lowers the
        // balance held here, so it has to be the amount that the server takes.
        GainMoney(-expense);
        // The materials go before ReadCards, whose update of the rows then no longer finds them.
        DugoutData::RemoveMemberChara(useChara);
        ReadCards(reply);
    };
    return AskToChange<DBRequestDugout2016Strengthen>(baseChara->id, Ids(useChara), SPSlot, eType)
        .Into(read);
}

ServerAnswer UtilDugout::DBRequestCheckCompo(const Chara& baseChara, const CharaList& useChara,
                                             StrengthenType strengthenType) {
    // Takes the same cards as the real request but only asks, so neither money nor materials
    // change.
    return Ask<DBRequestDugout2016StrengthenCheck>(baseChara->id, Ids(useChara), strengthenType);
}

ServerAnswer UtilDugout::DBRequestGradeUpTop() {
    return Ask<DBRequestDugout2016GradeUpTop>();
}

ServerAnswer UtilDugout::DBRequestGradeUpCheck(const Chara& baseChara, const std::string& Items) {
    return Ask<DBRequestDugout2016GradeUpCheck>(baseChara, Items);
}

ServerAnswer UtilDugout::DBRequestGradeUp(const Chara& baseChara, const std::string& Items,
                                          const std::string& slots) {
    // The materials are plain text here, so there is no list of cards to remove as in
    // DBRequestStrengthen; the local change is what ReadCards finds in the reply.
    return AskToChange<DBRequestDugout2016GradeUp>(baseChara, Items, slots).Into(ReadCards);
}

ServerAnswer UtilDugout::DBRequestGradeRecommend(const Chara& baseChara) {
    return Ask<DBRequestDugout2016GradeUpRecommend>(baseChara);
}

ServerAnswer UtilDugout::DBRequestMultipleGradeUpRecommend(const Chara& baseChara) {
    return Ask<DBRequestDugout2016MultipleGradeUpRecommend>(baseChara);
}

ServerAnswer UtilDugout::DBRequestGetMaxMainAbilityLevel(const Chara& baseChara) {
    // Until it is known: the former card's says nothing about this one.
    if (DugoutData::topData) DugoutData::topData->isMaxMainAblilityLevel = false;
    const auto read = [baseChara](const JSONElement& reply) {
        // Without the key, or with the team gone meanwhile, the flag stays false.
        if (!reply.ContainsKey("maxAbiLv") || !DugoutData::topData) return;
        // With a maximum of 10, level 9 gives false and level 10 true. The level is read when the
        // reply arrives, from the record that the caller passed.
        DugoutData::topData->isMaxMainAblilityLevel =
            baseChara->abLv >= reply.getValueInt("maxAbiLv");
    };
    return Ask<DBRequestDugout2016GetMaxAbilityLevel>(baseChara).Into(read);
}

ServerAnswer UtilDugout::DBRequestMainAbiRecommend(const Chara& baseChara) {
    return Ask<DBRequestDugout2016AbilityRecommend>(baseChara);
}

ServerAnswer UtilDugout::DBRequestCompoAbility(const Chara& baseChara, const std::string& Items) {
    return AskToChange<DBRequestDugout2016CompoAbility>(baseChara, Items).Into(ReadCards);
}

// Sub abilities

ServerAnswer UtilDugout::DBRequestSubAbilityMagazineList() {
    return Ask<DBRequestDugout2016SubAbilityMagazineList>();
}

ServerAnswer UtilDugout::DBRequestSubAbilityList(const Chara& cChara, int subAbiStar) {
    return Ask<DBRequestDugout2016SubAbilityList>(cChara, subAbiStar);
}

ServerAnswer UtilDugout::DBRequestShowSubAbility(int subAbiId) {
    return Ask<DBRequestDugout2016ShowSubAbility>(subAbiId);
}

ServerAnswer UtilDugout::DBRequestLearnSubAbility(const Chara& cChara, const SubAbility& subAbi) {
    return AskToChange<DBRequestDugout2016LearnSubAbility>(cChara, subAbi).Into(ReadCards);
}

ServerAnswer UtilDugout::DBRequestForgetSubAbility(const Chara& cChara, const SubAbility& subAbi) {
    return AskToChange<DBRequestDugout2016ForgetSubAbility>(cChara, subAbi).Into(ReadCards);
}

ServerAnswer UtilDugout::DBRequestForgetSubAbility_FromCardDetailUI(const Chara& cChara,
                                                                    const SubAbility& subAbi) {
    const auto read = [cChara](const JSONElement& reply) {
        DugoutData::OverrideMemberData(reply);
        // Looked up after the merge, which may have put a new record in place of the one that the
        // caller holds.
        const Chara stored = DugoutData::FindCard(cChara->id);
        if (reply.ContainsKey("ucSubAbility")) {
            cChara->UpdateSubability(reply);
            // Two records of the same card can exist now. Both are updated, but a shared one only
            // once.
            if (stored && stored != cChara) stored->UpdateSubability(reply);
        }
        // Only this card's row is filled anew. The caller's record serves when the card isn't
        // found in DugoutData.
        UpdateCharaUI(stored ? stored : cChara);
    };
    return AskToChange<DBRequestDugout2016ForgetSubAbility>(cChara, subAbi).Into(read);
}

// What the team can do

ServerAnswer UtilDugout::DBRequestTeamAbility() {
    return Ask<DBRequestDugout2016TeamAbility>().Into(&DugoutData::DeserializeTeamAbility);
}

ServerAnswer UtilDugout::DBRequestActiveSubAbility() {
    return Ask<DBRequestDugout2016ActiveAbility>().Into(&DugoutData::DeserializeActiveSubAbility);
}

// Farm rooms and trade

ServerAnswer UtilDugout::DBRequestFarmList() {
    return Ask<DBRequestDugout2016FarmList>().Into(&DugoutData::DeserializeFarmList);
}

ServerAnswer UtilDugout::DBRequestFarmMember(const FarmData& framData) {
    // The room is copied into the reader, which needs it to file the members under the right room.
    const auto read = [framData](const JSONElement& reply) {
        DugoutData::DeserializeFarmMember(framData, reply);
    };
    return Ask<DBRequestDugout2016FarmMember>(framData).Into(read);
}

ServerAnswer UtilDugout::DBRequestToFarm(const FarmData& framData, const CharaList& chara) {
    // MoveTo takes the cards from the members and from the rooms alike, so this request and the
    // one between rooms share it.
    return AskToChange<DBRequestDugout2016ToFarm>(framData, Ids(chara))
        .Into(MoveTo(framData, chara))
        .Tell("ファームへ移動");
}

ServerAnswer UtilDugout::DBRequestFarmToFarm(const FarmData& framData, const CharaList& chara) {
    return AskToChange<DBRequestDugout2016FarmToFarm>(framData, Ids(chara))
        .Into(MoveTo(framData, chara))
        .Tell("別のファームへ移動");
}

// Takes the list by value: a coroutine goes on after its caller's statement may have ended, and a
// reference could then dangle.
Routine UtilDugout::DBRequestToBench(CharaList chara) {
    const auto read = [chara](const JSONElement& reply) {
        // Must precede AddMemberChara. TakeAway removes from the members as well, so the other way
        // round the cards just added would vanish again.
        TakeAway(chara)(reply);
        DugoutData::AddMemberChara(chara);
    };
    co_await AskToChange<DBRequestDugout2016FarmToBench>(Ids(chara)).Into(read);
    co_await Tell("選手管理へ移動", fmt::format("{}選手を選手管理に移動しました", chara.size()));
}

Routine UtilDugout::DBRequestDugout2016ChangeFarmName(FarmData framData, std::string name) {
    const JSONElement reply =
        co_await AskToChange<Dugout::DBRequestDugout2016ChangeFarmName>(framData, name);
    std::string roomName;
    UtilJSON::GetString(roomName, "roomName", reply);
    // Shows the name from the reply, not the one that was typed in.
    co_await Tell("ファーム名変更", roomName + "に変更しました。");
}

ServerAnswer UtilDugout::DBRequestAddToStorage(const CharaList& chara) {
    return AskToChange<DBRequestDugout2016AddToTradeStorage>(Ids(chara))
        .Into(TakeAway(chara))
        .Tell("トレード要員へ");
}

ServerAnswer UtilDugout::DBRequestTradeStorageUserCharas() {
    return Ask<DBRequestDugout2016TradeStorageUserCharas>().Into(
        &DugoutData::DeserializeTradeStorageUserCharas);
}

ServerAnswer UtilDugout::DBRequestTradeMessage(const std::string& msg) {
    return AskToChange<DBRequestDugout2016TradeMessage>(msg);
}

ServerAnswer UtilDugout::DBRequestTradeToBench(const CharaList& useChara) {
    const auto read = [useChara](const JSONElement&) {
        // The reply isn't used: the caller's own records join the members, and the rows follow.
        DugoutData::AddMemberChara(useChara);
        UpdateCharaListUI();
    };
    return AskToChange<DBRequestDugout2016TradeToBench>(Ids(useChara)).Into(read);
}

ServerAnswer UtilDugout::DBRequestReleaseNGTrade(const Chara& charaData) {
    const auto read = [](const JSONElement& reply) {
        // The count changes only if the reply has one; otherwise the old number stays.
        if (DugoutData::topData && reply.ContainsKey("agentsCnt")) {
            DugoutData::topData->agentsCnt = reply.getValueInt("agentsCnt");
        }
        ReadCards(reply);
    };
    return AskToChange<DBRequestDugout2016ReleaseNGTrade>(charaData->id).Into(read);
}

// Cards that go

ServerAnswer UtilDugout::DBRequestSell(const CharaList& chara, bool fromFarm) {
    // `fromFarm` matters to the server alone, as Sold clears the cards from the members and from
    // the rooms in either case.
    return AskToChange<DBRequestDugout2016Sell>(Ids(chara), fromFarm)
        .Into(Sold(chara))
        .Tell("売却");
}

ServerAnswer UtilDugout::DBRequestSellHighRare(const CharaList& chara, bool fromFarm) {
    return AskToChange<DBRequestDugout2016SellHighRare>(Ids(chara), fromFarm)
        .Into(Sold(chara))
        .Tell("凱/壮烈売却");
}

ServerAnswer UtilDugout::DBRequestConvertToGuidebook(const CharaList& chara, bool isFromFarm) {
    return AskToChange<DBRequestDugout2016ConvertToGuidebook>(Ids(chara), isFromFarm)
        .Into(TakeAway(chara))
        .Tell("指南書へ変換");
}

ServerAnswer UtilDugout::DBRequestConvertToCoach(const CharaList& chara, bool isFromFarm) {
    const auto read = [](const JSONElement& reply) {
        // Each coach is stored first and then shown. UpdateCharaUI gets a record made from the
        // same element, and no card is removed here.
        for (const JSONElement coach : reply.getElement("coachList")) {
            DugoutData::OverrideCharaData(coach);
            UpdateCharaUI(CharaData::Create(coach));
        }
    };
    return AskToChange<DBRequestDugout2016ConvertCoachToCoach>(Ids(chara), isFromFarm).Into(read);
}

std::string UtilDugout::CreateParamText(std::span<const std::string> paramLabel,
                                        const std::function<int(int index)>& getParam) {
    std::string text;
    int index = 0;
    for (const std::string& label : paramLabel) {
        // Raised before the call, so getParam is asked for 1 with the first label, not 0.
        text += fmt::format("{} {}   ", label, getParam(++index));
    }
    // Each pair ends in three spaces; cutting two leaves one before the ending. The minimum covers
    // an empty list, where nothing is cut and only "アップしました" remains.
    return text.substr(0, text.size() - std::min<size_t>(text.size(), 2)) + "アップしました";
}

}  // namespace game
