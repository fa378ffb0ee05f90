#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/data/DugoutRequests.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/ui/Exchange.h"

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

void Sold(const CharaList& cards) {
    for (const Chara& card : cards) GainMoney(card->price);
    DugoutData::RemoveMemberChara(cards);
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

int64_t NumberOf(const Chara& card) {
    return NumberText::ReadInteger<int64_t>(card->id).value_or(0);
}

FILL_CALLS(
    DugoutCalls::RequestShowSubAbility = UtilDugout::DBRequestShowSubAbility,
    DugoutCalls::RequestForgetSubAbility = UtilDugout::DBRequestForgetSubAbility_FromCardDetailUI)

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

void UtilDugout::DBRequestStrengthen(const Chara& baseChara, const CharaList& useChara,
                                     const std::vector<StrengthenSPType>& SPSlot,
                                     StrengthenType eType, int expense, ReplyAction success,
                                     Action failure) {
    const auto read = [useChara, expense](const JSONElement& reply) {
        GainMoney(-expense);
        DugoutData::RemoveMemberChara(useChara);
        ReadCards(reply);
    };
    Exchange{.read = read, .success = success, .failure = failure}
        .Send<DBRequestDugout2016Strengthen>(baseChara->id, Ids(useChara), SPSlot, eType);
}

void UtilDugout::DBRequestCheckCompo(const Chara& baseChara, const CharaList& useChara,
                                     StrengthenType strengthenType, ReplyAction success,
                                     Action failure) {
    Exchange{.success = success, .failure = failure}.Send<DBRequestDugout2016StrengthenCheck>(
        baseChara->id, Ids(useChara), strengthenType);
}

void UtilDugout::DBRequestGradeUpTop(ReplyAction success, Action failure) {
    Exchange{.success = success, .failure = failure}.Send<DBRequestDugout2016GradeUpTop>();
}

void UtilDugout::DBRequestGradeUpCheck(const Chara& baseChara, const std::string& Items,
                                       ReplyAction success, Action failure) {
    Exchange{.success = success, .failure = failure}.Send<DBRequestDugout2016GradeUpCheck>(
        baseChara, Items);
}

void UtilDugout::DBRequestGradeUp(const Chara& baseChara, const std::string& Items,
                                  const std::string& slots, ReplyAction success, Action failure) {
    Exchange{.read = ReadCards, .success = success, .failure = failure}
        .Send<DBRequestDugout2016GradeUp>(baseChara, Items, slots);
}

void UtilDugout::DBRequestGradeRecommend(const Chara& baseChara, ReplyAction success,
                                         Action failure) {
    Exchange{.success = success, .failure = failure}.Send<DBRequestDugout2016GradeUpRecommend>(
        baseChara);
}

void UtilDugout::DBRequestMultipleGradeUpRecommend(const Chara& baseChara, ReplyAction success,
                                                   Action failure) {
    Exchange{.success = success, .failure = failure}
        .Send<DBRequestDugout2016MultipleGradeUpRecommend>(baseChara);
}

void UtilDugout::DBRequestGetMaxMainAbilityLevel(const Chara& baseChara, ReplyAction success,
                                                 Action failure) {
    const auto read = [baseChara](const JSONElement& reply) {
        if (!reply.ContainsKey("maxAbiLv") || !DugoutData::topData) return;
        DugoutData::topData->isMaxMainAblilityLevel =
            baseChara->abLv >= reply.getValueInt("maxAbiLv");
    };
    Exchange{.read = read, .success = success, .failure = failure}
        .Send<DBRequestDugout2016GetMaxAbilityLevel>(baseChara);
}

void UtilDugout::DBRequestMainAbiRecommend(const Chara& baseChara, ReplyAction success,
                                           Action failure) {
    Exchange{.success = success, .failure = failure}.Send<DBRequestDugout2016AbilityRecommend>(
        baseChara);
}

void UtilDugout::DBRequestCompoAbility(const Chara& baseChara, const std::string& Items,
                                       ReplyAction success, Action failure) {
    Exchange{.read = ReadCards, .success = success, .failure = failure}
        .Send<DBRequestDugout2016CompoAbility>(baseChara, Items);
}

// Sub abilities

void UtilDugout::DBRequestSubAbilityMagazineList(ReplyAction success, Action failure) {
    Exchange{.success = success, .failure = failure}
        .Send<DBRequestDugout2016SubAbilityMagazineList>();
}

void UtilDugout::DBRequestSubAbilityList(const Chara& cChara, int subAbiStar, ReplyAction success,
                                         Action failure) {
    Exchange{.success = success, .failure = failure}.Send<DBRequestDugout2016SubAbilityList>(
        cChara, subAbiStar);
}

void UtilDugout::DBRequestShowSubAbility(int subAbiId, ReplyAction success, Action failure) {
    Exchange{.success = success, .failure = failure}.Send<DBRequestDugout2016ShowSubAbility>(
        subAbiId);
}

void UtilDugout::DBRequestLearnSubAbility(const Chara& cChara, const SubAbility& subAbi,
                                          ReplyAction success, Action failure) {
    Exchange{.read = ReadCards, .success = success, .failure = failure}
        .Send<DBRequestDugout2016LearnSubAbility>(cChara, subAbi);
}

void UtilDugout::DBRequestForgetSubAbility(const Chara& cChara, const SubAbility& subAbi,
                                           ReplyAction success, Action failure) {
    Exchange{.read = ReadCards, .success = success, .failure = failure}
        .Send<DBRequestDugout2016ForgetSubAbility>(cChara, subAbi);
}

void UtilDugout::DBRequestForgetSubAbility_FromCardDetailUI(const Chara& cChara,
                                                            const SubAbility& subAbi,
                                                            ReplyAction success, Action failure) {
    const auto read = [cChara](const JSONElement& reply) {
        DugoutData::OverrideMemberData(reply);
        const Chara stored = DugoutData::FindCard(cChara->id);
        if (reply.ContainsKey("ucSubAbility")) {
            cChara->UpdateSubability(reply);
            if (stored && stored != cChara) stored->UpdateSubability(reply);
        }
        UpdateCharaUI(stored ? stored : cChara);
    };
    Exchange{.read = read, .success = success, .failure = failure}
        .Send<DBRequestDugout2016ForgetSubAbility>(cChara, subAbi);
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

void UtilDugout::DBRequestFarmList(Action success, Action failure) {
    Exchange{.read = &DugoutData::DeserializeFarmList, .success = success, .failure = failure}
        .Send<DBRequestDugout2016FarmList>();
}

void UtilDugout::DBRequestFarmMember(const FarmData& framData, Action success, Action failure) {
    const auto read = [framData](const JSONElement& reply) {
        DugoutData::DeserializeFarmMember(framData, reply);
    };
    Exchange{.read = read, .success = success, .failure = failure}
        .Send<DBRequestDugout2016FarmMember>(framData);
}

void UtilDugout::DBRequestToFarm(const FarmData& framData, const CharaList& chara, Action success,
                                 Action failure) {
    Exchange{.read = [chara] { DugoutData::RemoveMemberChara(chara); },
             .notice = "ファームへ移動",
             .success = success,
             .failure = failure}
        .Send<DBRequestDugout2016ToFarm>(framData, Ids(chara));
}

void UtilDugout::DBRequestFarmToFarm(const FarmData& framData, const CharaList& chara,
                                     Action success, Action failure) {
    Exchange{.notice = "別のファームへ移動", .success = success, .failure = failure}
        .Send<DBRequestDugout2016FarmToFarm>(framData, Ids(chara));
}

void UtilDugout::DBRequestToBench(const CharaList& chara, Action success, Action failure) {
    const auto tell = [=] {
        OverlayCalls::ShowInformation(
            "選手管理へ移動", fmt::format("{}選手を選手管理に移動しました", chara.size()),
            [success](int) {
                if (success) success();
            },
            true);
    };
    Exchange{
        .read = [chara] { DugoutData::AddMemberChara(chara); }, .success = tell, .failure = failure}
        .Send<DBRequestDugout2016FarmToBench>(Ids(chara));
}

void UtilDugout::DBRequestDugout2016ChangeFarmName(const FarmData& framData,
                                                   const std::string& name, Action success,
                                                   Action failure) {
    const auto tell = [success](const JSONElement& reply) {
        std::string roomName;
        UtilJSON::GetString(roomName, "roomName", reply);
        OverlayCalls::ShowInformation(
            "ファーム名変更", roomName + "に変更しました。",
            [success](int) {
                if (success) success();
            },
            true);
    };
    Exchange{.success = tell, .failure = failure}.Send<Dugout::DBRequestDugout2016ChangeFarmName>(
        framData, name);
}

void UtilDugout::DBRequestAddToStorage(const CharaList& chara, Action success, Action failure) {
    Exchange{.read = [chara] { DugoutData::RemoveMemberChara(chara); },
             .notice = "トレード要員へ",
             .success = success,
             .failure = failure}
        .Send<DBRequestDugout2016AddToTradeStorage>(Ids(chara));
}

void UtilDugout::DBRequestTradeStorageUserCharas(Action success, Action failure) {
    Exchange{.read = &DugoutData::DeserializeTradeStorageUserCharas,
             .success = success,
             .failure = failure}
        .Send<DBRequestDugout2016TradeStorageUserCharas>();
}

void UtilDugout::DBRequestTradeMessage(const std::string& msg, Action success, Action failure) {
    Exchange{.success = success, .failure = failure}.Send<DBRequestDugout2016TradeMessage>(msg);
}

void UtilDugout::DBRequestTradeToBench(const CharaList& useChara, Action success, Action failure) {
    const auto read = [useChara] {
        DugoutData::AddMemberChara(useChara);
        UpdateCharaListUI();
    };
    Exchange{.read = read, .success = success, .failure = failure}
        .Send<DBRequestDugout2016TradeToBench>(Ids(useChara));
}

void UtilDugout::DBRequestReleaseNGTrade(const Chara& charaData, Action success, Action failure) {
    const auto read = [](const JSONElement& reply) {
        if (DugoutData::topData && reply.ContainsKey("agentsCnt")) {
            DugoutData::topData->agentsCnt = reply.getValueInt("agentsCnt");
        }
        ReadCards(reply);
    };
    Exchange{.read = read, .success = success, .failure = failure}
        .Send<DBRequestDugout2016ReleaseNGTrade>(charaData->id);
}

// Cards that go

void UtilDugout::DBRequestSell(const CharaList& chara, bool fromFarm, Action success,
                               Action failure) {
    Exchange{
        .read = [chara] { Sold(chara); }, .notice = "売却", .success = success, .failure = failure}
        .Send<DBRequestDugout2016Sell>(Ids(chara), fromFarm);
}

void UtilDugout::DBRequestSellHighRare(const CharaList& chara, bool fromFarm, Action success,
                                       Action failure) {
    Exchange{.read = [chara] { Sold(chara); },
             .notice = "凱/壮烈売却",
             .success = success,
             .failure = failure}
        .Send<DBRequestDugout2016SellHighRare>(Ids(chara), fromFarm);
}

void UtilDugout::DBRequestConvertToGuidebook(const CharaList& chara, bool isFromFarm,
                                             Action success, Action failure) {
    Exchange{.read = [chara] { DugoutData::RemoveMemberChara(chara); },
             .notice = "指南書へ変換",
             .success = success,
             .failure = failure}
        .Send<DBRequestDugout2016ConvertToGuidebook>(Ids(chara), isFromFarm);
}

void UtilDugout::DBRequestConvertToCoach(const CharaList& chara, bool isFromFarm,
                                         std::function<void(const CharaList& coaches)> success,
                                         Action failure) {
    const auto onReply = [=](const JSONElement& reply) {
        CharaList coaches;
        if (const JSONElement list = reply.getElement("coachList")) {
            for (const JSONElement element : list) {
                if (!isFromFarm) DugoutData::OverrideCharaData(element);
                coaches.push_back(CharaData::Create(element));
                UpdateCharaUI(coaches.back());
            }
        }
        // The server lists the coaches in this order.
        CharaList before = chara;
        std::ranges::stable_sort(before, {}, NumberOf);
        DugoutCalls::ShowConvertResult(before, coaches, [success, coaches] {
            if (success) success(coaches);
        });
    };
    Exchange{.success = onReply, .failure = failure}.Send<DBRequestDugout2016ConvertCoachToCoach>(
        Ids(chara), isFromFarm);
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
