#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/data/DugoutRequests.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/ui/Exchange.h"
#include "game/ui/Screens.h"

namespace game {

using namespace Dugout;

namespace {

using Action = UtilDugout::Action;

std::string Ids(const CharaList& cards) {
    return DBRequestCommon::GetListString(cards);
}

/// The player reads it while `then` runs.
void Tell(const std::string& title, const std::string& text, const Action& then) {
    if (then) then();  // first: a change of the sub-scene closes all dialogs
    OverlayCalls::ShowInformation(title, text, nullptr, true);
}

std::string MessageOf(const JSONElement& reply) {
    std::string text;
    UtilJSON::GetString(text, "msg", reply);
    return text;
}

/// The same for the reply's own text.
Exchange::Then TellMessage(const std::string& title, const Action& then) {
    return [title, then](const JSONElement& reply) { Tell(title, MessageOf(reply), then); };
}

/// Cards and strength of the reply.
void ReadCards(const JSONElement& reply) {
    DugoutData::OverrideMemberData(reply);
    UtilDugout::UpdateCharaListUI();
}

/// The same when cards may have moved.
void ReadTeam(const JSONElement& reply) {
    DugoutData::OverrideMemberData(reply);
    if (DugoutData::topData) DugoutData::topData->memberData.UpdateMembers();
    UtilDugout::UpdateCharaListUI();
}

void ReadTeamAndBonus(const JSONElement& reply) {
    if (DugoutData::topData && reply.ContainsKey("incentiveBonus")) {
        DugoutData::topData->DeserializeAnnivIncentiveData(reply.getElement("incentiveBonus"));
    }
    ReadTeam(reply);
}

void GainMoney(int64_t money) {
    if (DugoutData::topData) DugoutData::topData->myData.money += money;
}

/// For replies that take cards from the members or from a room of the farm.
auto TakeAway(const CharaList& cards) {
    return [cards](const JSONElement&) {
        DugoutData::RemoveMemberChara(cards);
        for (const auto& room : DugoutData::dicFarmMember) {
            DugoutData::RemoveFarmMemberChara(cards, room.first);
        }
    };
}

/// The same when they bring money.
auto Sold(const CharaList& cards) {
    return [cards](const JSONElement& reply) {
        for (const Chara& card : cards) GainMoney(card->price);
        TakeAway(cards)(reply);
    };
}

/// After a request that changes the whole team without telling how.
Exchange::Then Reload(const std::string& title, std::function<std::string(const JSONElement&)> text,
                      const Action& success, const Action& failure) {
    return [=](const JSONElement& reply) {
        const auto tell = [=, text = text(reply)] { Tell(title, text, success); };
        UtilDugout::DBRequestMember(tell, failure, false);
    };
}

/// What the player reads after a change of his team.
struct TeamFigures {
    int cost = 0;
    int64_t strength = 0;
    int abilities = 0;

    static TeamFigures Now() {
        if (!DugoutData::topData) return {};
        const TopData& top = *DugoutData::topData;
        return {top.memberData.m_TotalCost, top.totalCapa, top.teamAbCnt};
    }
};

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
    DugoutData::downAbilities.clear();
    DugoutData::upAbilities.clear();
    DugoutData::downActiveSubAbilities.clear();
    DugoutData::upActiveSubAbilities.clear();
    DugoutData::DeserializeTopData(reply);
    UtilDugout::UpdateCharaListUI();
}

/// What the support card gives the other one.
std::string ServantText(const CharaData& base, const CharaData& servant, Dugout::ServantType type) {
    const auto labels = CharaRole::GetLabelOfParams(base.RoleID());
    std::string text = UtilDugout::CreateParamText(labels, [&](int i) {
        return base.GetServantParam(i, type) + base.GetBonusParam(i, servant.id);
    });
    if (servant.isDravik && base.GetServantsCount() > 1) {
        text +=
            "\nさらに、他サポート選手の効果を\n" +
            UtilDugout::CreateParamText(labels, [&](int i) { return base.GetServantBBParam(i); });
    } else if (servant.isAnnivReward && base.servantsBonusBuff > 0) {
        text += fmt::format("\nRecord Holderの特別効果で、選手の戦力が\n合計 {0} アップしました",
                            base.servantsBonusBuff);
    }
    return text;
}

}  // namespace

// The team

void UtilDugout::DBRequestMember(Action success, Action failure, bool bInit) {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    const auto onReply = [=](const std::string& json) {
        SetupTopDataJsonCallBack(JSONElement(json), bInit);
        touches.LetGo();
        if (success) success();
    };
    const auto onError = [=](int, const std::string&) {
        touches.LetGo();
        if (failure) failure();
    };
    NetworkManager::order().request<DBRequestDugout2016Top>().run(onReply, onError);
}

void UtilDugout::DBRequestAutoOrder(int orderType, Action success, Action failure) {
    Exchange{.success = Reload("自動オーダー", MessageOf, success, failure), .failure = failure}
        .Send<DBRequestDugout2016AutoOrder>(orderType);
}

void UtilDugout::DBRequestLineup(const Order& order, const Order& prevOrder, bool bFinish,
                                 Action success, Action failure) {
    const auto changed = [success, before = TeamFigures::Now()] {
        const TeamFigures now = TeamFigures::Now();
        Tell("オーダーを変更しました",
             fmt::format("総コスト: {}→{}\n総戦力: {}→{}\nチームアビリティ数: {}→{}", before.cost,
                         now.cost, before.strength, now.strength, before.abilities, now.abilities),
             success);
    };
    Exchange{.read = bFinish ? ReadNewTeam : ReadPreview,
             .success = bFinish ? Action(changed) : success,
             .failure = failure}
        .Send<DBRequestDugout2016Lineup>(order, prevOrder, bFinish);
}

void UtilDugout::DBRequestSOCLineup(const LineupMap& lineup, const PositionMap& pos,
                                    const PositionMap& prevPos, Action success, Action failure) {
    const auto read = [](const JSONElement& reply) {
        DugoutData::OverrideMemberData(reply);
        if (const auto top = DugoutData::topData) {
            top->memberData.UpdateMembers();
            top->DeserializeSOCMyData(reply);
            DugoutCalls::ApplyTeamRuleParams(top->memberData.lstMember,
                                             top->memberData.LineupOrder);
        }
        UpdateCharaListUI();
    };
    Exchange{
        .read = read, .success = TellMessage("オーダーを変更しました", success), .failure = failure}
        .Send<DBRequestDugout2016SOCLineup>(lineup, pos, prevPos);
}

void UtilDugout::DBRequestChangePositionBefour(
    const Chara& baseData, const Chara& newData,
    std::function<void(const OrderChangeData& change)> success, Action failure) {
    const auto onReply = [success](const JSONElement& reply) {
        OrderChangeData change;
        change.Deserialize(reply);
        if (success) success(change);
    };
    Exchange{.success = onReply, .failure = failure}.Send<DBRequestDugout2016PositionBefour>(
        baseData, newData);
}

void UtilDugout::DBRequestChangePosition(const Chara& baseData, const Chara& newData,
                                         Action success, Action failure) {
    const auto read = [](const JSONElement& reply) {
        if (DugoutData::topData) DugoutData::topData->DeserializeMyData(reply);
        ReadTeamAndBonus(reply);
    };
    Exchange{.read = read, .success = TellMessage("入れ替え完了", success), .failure = failure}
        .Send<DBRequestDugout2016Position>(baseData, newData);
}

void UtilDugout::DBRequestChangeLeader(const Chara& chara, Action success, Action failure) {
    const auto read = [](const JSONElement& reply) {
        if (const auto top = DugoutData::topData) {
            if (DugoutData::bSOC) {
                top->DeserializeSOCMyData(reply);
            } else {
                top->DeserializeMyData(reply);
            }
        }
        UpdateCharaListUI();
    };
    Exchange{.read = read, .success = TellMessage("キャプテン設定", success), .failure = failure}
        .Send<DBRequestDugout2016ChgangeLeader>(chara);
}

void UtilDugout::DBRequestSetFirstMascot(const Chara& charaData, Action success, Action failure) {
    Exchange{
        .read = ReadTeam, .success = TellMessage("マスコットを設定", success), .failure = failure}
        .Send<DBRequestDugout2016SetFirstMascot>(charaData);
}

void UtilDugout::DBRequestSetFirstSubCatcher(int type, const Chara& charaData, Action success,
                                             Action failure) {
    Exchange{.read = ReadTeamAndBonus,
             .success = TellMessage("控え捕手を設定", success),
             .failure = failure}
        .Send<DBRequestDugout2016SetFirstSubCatcher>(type, charaData);
}

// Support cards

void UtilDugout::DBRequestSetServant(const Chara& cBaseChara, const Chara& cSetChara,
                                     Dugout::ServantType eType, Action success, Action failure) {
    const auto read = [cSetChara](const JSONElement& reply) {
        cSetChara->isServant = true;
        // As a new record: so its row is filled anew, also when the reply leaves the card out.
        const auto marked = std::make_shared<CharaData>(*cSetChara);
        if (DugoutData::topData) DugoutData::topData->memberData.OverrideCharaData({marked});
        ReadTeam(reply);
    };
    const auto tell = [=] {
        const auto& top = DugoutData::topData;
        const Chara renewed = top ? top->memberData.GetCharaData(cBaseChara->id) : nullptr;
        const CharaData& base = renewed ? *renewed : *cBaseChara;
        Tell(cSetChara->name + "をセット", ServantText(base, *cSetChara, eType), success);
    };
    Exchange{.read = read, .success = tell, .failure = failure}.Send<DBRequestDugout2016SetServant>(
        cBaseChara, cSetChara, eType);
}

void UtilDugout::DBRequestReleaseServant(const Chara& cBaseChara, Dugout::ServantType eType,
                                         Action success, Action failure) {
    const auto tell = [success] { Tell("サポート選手", "サポート選手を外しました。", success); };
    Exchange{.read = ReadTeam, .success = tell, .failure = failure}
        .Send<DBRequestDugout2016RemoveServant>(cBaseChara, eType);
}

void UtilDugout::DBRequestSetAutoServant(Action success, Action failure) {
    Exchange{.success = Reload("サポート選手自動設定", MessageOf, success, failure),
             .failure = failure}
        .Send<DBRequestDugout2016SetAutoServant>();
}

void UtilDugout::DBRequestReleaseAllServant(Action success, Action failure) {
    const auto text = [](const JSONElement&) { return "全選手のサポート選手を解除しました。"; };
    Exchange{.success = Reload("サポート選手一括解除", text, success, failure), .failure = failure}
        .Send<DBRequestDugout2016ReleaseAllServant>();
}

// Card development

ServerAnswer UtilDugout::DBRequestStrengthen(const Chara& baseChara, const CharaList& useChara,
                                             const std::vector<StrengthenSPType>& SPSlot,
                                             StrengthenType eType, int expense) {
    const auto read = [useChara, expense](const JSONElement& reply) {
        GainMoney(-expense);
        DugoutData::RemoveMemberChara(useChara);
        ReadCards(reply);
    };
    return Ask<DBRequestDugout2016Strengthen>(baseChara->id, Ids(useChara), SPSlot, eType)
        .Into(read);
}

ServerAnswer UtilDugout::DBRequestCheckCompo(const Chara& baseChara, const CharaList& useChara,
                                             StrengthenType strengthenType) {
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
    return Ask<DBRequestDugout2016GradeUp>(baseChara, Items, slots).Into(ReadCards);
}

ServerAnswer UtilDugout::DBRequestGradeRecommend(const Chara& baseChara) {
    return Ask<DBRequestDugout2016GradeUpRecommend>(baseChara);
}

ServerAnswer UtilDugout::DBRequestMultipleGradeUpRecommend(const Chara& baseChara) {
    return Ask<DBRequestDugout2016MultipleGradeUpRecommend>(baseChara);
}

ServerAnswer UtilDugout::DBRequestGetMaxMainAbilityLevel(const Chara& baseChara) {
    const auto read = [baseChara](const JSONElement& reply) {
        if (!reply.ContainsKey("maxAbiLv") || !DugoutData::topData) return;
        DugoutData::topData->isMaxMainAblilityLevel =
            baseChara->abLv >= reply.getValueInt("maxAbiLv");
    };
    return Ask<DBRequestDugout2016GetMaxAbilityLevel>(baseChara).Into(read);
}

ServerAnswer UtilDugout::DBRequestMainAbiRecommend(const Chara& baseChara) {
    return Ask<DBRequestDugout2016AbilityRecommend>(baseChara);
}

ServerAnswer UtilDugout::DBRequestCompoAbility(const Chara& baseChara, const std::string& Items) {
    return Ask<DBRequestDugout2016CompoAbility>(baseChara, Items).Into(ReadCards);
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
    return Ask<DBRequestDugout2016LearnSubAbility>(cChara, subAbi).Into(ReadCards);
}

ServerAnswer UtilDugout::DBRequestForgetSubAbility(const Chara& cChara, const SubAbility& subAbi) {
    return Ask<DBRequestDugout2016ForgetSubAbility>(cChara, subAbi).Into(ReadCards);
}

ServerAnswer UtilDugout::DBRequestForgetSubAbility_FromCardDetailUI(const Chara& cChara,
                                                                    const SubAbility& subAbi) {
    const auto read = [cChara](const JSONElement& reply) {
        DugoutData::OverrideMemberData(reply);
        const Chara stored = DugoutData::FindCard(cChara->id);
        if (reply.ContainsKey("ucSubAbility")) {
            cChara->UpdateSubability(reply);
            if (stored && stored != cChara) stored->UpdateSubability(reply);
        }
        UpdateCharaUI(stored ? stored : cChara);
    };
    return Ask<DBRequestDugout2016ForgetSubAbility>(cChara, subAbi).Into(read);
}

// What the team can do

void UtilDugout::DBRequestTeamAbility(Action success, Action failure) {
    Exchange{.read = &DugoutData::DeserializeTeamAbility, .success = success, .failure = failure}
        .Send<DBRequestDugout2016TeamAbility>();
}

void UtilDugout::DBRequestActiveSubAbility(Action success, Action failure) {
    Exchange{
        .read = &DugoutData::DeserializeActiveSubAbility, .success = success, .failure = failure}
        .Send<DBRequestDugout2016ActiveAbility>();
}

// Farm rooms and trade

ServerAnswer UtilDugout::DBRequestFarmList() {
    return Ask<DBRequestDugout2016FarmList>().Into(&DugoutData::DeserializeFarmList);
}

ServerAnswer UtilDugout::DBRequestFarmMember(const FarmData& framData) {
    const auto read = [framData](const JSONElement& reply) {
        DugoutData::DeserializeFarmMember(framData, reply);
    };
    return Ask<DBRequestDugout2016FarmMember>(framData).Into(read);
}

ServerAnswer UtilDugout::DBRequestToFarm(const FarmData& framData, const CharaList& chara) {
    return Ask<DBRequestDugout2016ToFarm>(framData, Ids(chara))
        .Into(TakeAway(chara))
        .Tell("ファームへ移動");
}

ServerAnswer UtilDugout::DBRequestFarmToFarm(const FarmData& framData, const CharaList& chara) {
    return Ask<DBRequestDugout2016FarmToFarm>(framData, Ids(chara))
        .Into(TakeAway(chara))
        .Tell("別のファームへ移動");
}

Routine UtilDugout::DBRequestToBench(CharaList chara) {
    const auto read = [chara](const JSONElement& reply) {
        TakeAway(chara)(reply);
        DugoutData::AddMemberChara(chara);
    };
    co_await Ask<DBRequestDugout2016FarmToBench>(Ids(chara)).Into(read);
    co_await Tell("選手管理へ移動", fmt::format("{}選手を選手管理に移動しました", chara.size()));
}

Routine UtilDugout::DBRequestDugout2016ChangeFarmName(FarmData framData, std::string name) {
    const JSONElement reply =
        co_await Ask<Dugout::DBRequestDugout2016ChangeFarmName>(framData, name);
    std::string roomName;
    UtilJSON::GetString(roomName, "roomName", reply);
    co_await Tell("ファーム名変更", roomName + "に変更しました。");
}

ServerAnswer UtilDugout::DBRequestAddToStorage(const CharaList& chara) {
    return Ask<DBRequestDugout2016AddToTradeStorage>(Ids(chara))
        .Into(TakeAway(chara))
        .Tell("トレード要員へ");
}

ServerAnswer UtilDugout::DBRequestTradeStorageUserCharas() {
    return Ask<DBRequestDugout2016TradeStorageUserCharas>().Into(
        &DugoutData::DeserializeTradeStorageUserCharas);
}

ServerAnswer UtilDugout::DBRequestTradeMessage(const std::string& msg) {
    return Ask<DBRequestDugout2016TradeMessage>(msg);
}

ServerAnswer UtilDugout::DBRequestTradeToBench(const CharaList& useChara) {
    const auto read = [useChara](const JSONElement&) {
        DugoutData::AddMemberChara(useChara);
        UpdateCharaListUI();
    };
    return Ask<DBRequestDugout2016TradeToBench>(Ids(useChara)).Into(read);
}

ServerAnswer UtilDugout::DBRequestReleaseNGTrade(const Chara& charaData) {
    const auto read = [](const JSONElement& reply) {
        if (DugoutData::topData && reply.ContainsKey("agentsCnt")) {
            DugoutData::topData->agentsCnt = reply.getValueInt("agentsCnt");
        }
        ReadCards(reply);
    };
    return Ask<DBRequestDugout2016ReleaseNGTrade>(charaData->id).Into(read);
}

// Cards that go

ServerAnswer UtilDugout::DBRequestSell(const CharaList& chara, bool fromFarm) {
    return Ask<DBRequestDugout2016Sell>(Ids(chara), fromFarm).Into(Sold(chara)).Tell("売却");
}

ServerAnswer UtilDugout::DBRequestSellHighRare(const CharaList& chara, bool fromFarm) {
    return Ask<DBRequestDugout2016SellHighRare>(Ids(chara), fromFarm)
        .Into(Sold(chara))
        .Tell("凱/壮烈売却");
}

ServerAnswer UtilDugout::DBRequestConvertToGuidebook(const CharaList& chara, bool isFromFarm) {
    return Ask<DBRequestDugout2016ConvertToGuidebook>(Ids(chara), isFromFarm)
        .Into(TakeAway(chara))
        .Tell("指南書へ変換");
}

ServerAnswer UtilDugout::DBRequestConvertToCoach(const CharaList& chara, bool isFromFarm) {
    const auto read = [](const JSONElement& reply) {
        for (const JSONElement coach : reply.getElement("coachList")) {
            DugoutData::OverrideCharaData(coach);
            UpdateCharaUI(CharaData::Create(coach));
        }
    };
    return Ask<DBRequestDugout2016ConvertCoachToCoach>(Ids(chara), isFromFarm).Into(read);
}

std::string UtilDugout::CreateParamText(std::span<const std::string> paramLabel,
                                        const std::function<int(int index)>& getParam) {
    std::string text;
    int index = 0;
    for (const std::string& label : paramLabel) {
        text += fmt::format("{} {}   ", label, getParam(++index));
    }
    return text.substr(0, text.size() - std::min<size_t>(text.size(), 2)) + "アップしました";
}

}  // namespace game
