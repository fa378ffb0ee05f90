#include "game/data/NumberText.h"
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

std::string MessageOf(const JSONElement& reply) {
    std::string text;
    UtilJSON::GetString(text, "msg", reply);
    return text;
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
    const TeamFigures before = TeamFigures::Now();
    DugoutData::downAbilities.clear();
    DugoutData::upAbilities.clear();
    DugoutData::downActiveSubAbilities.clear();
    DugoutData::upActiveSubAbilities.clear();
    DugoutData::DeserializeTopData(reply);
    UtilDugout::UpdateCharaListUI();
    const TeamFigures now = TeamFigures::Now();
    Tell("オーダーを変更しました",
         fmt::format("総コスト: {}→{}\n総戦力: {}→{}\nチームアビリティ数: {}→{}", before.cost,
                     now.cost, before.strength, now.strength, before.abilities, now.abilities));
}

int64_t NumberOf(const Chara& card) {
    return NumberText::ReadInteger<int64_t>(card->id).value_or(0);
}

FILL_CALLS(
    DugoutCalls::RequestShowSubAbility = UtilDugout::DBRequestShowSubAbility,
    DugoutCalls::RequestForgetSubAbility = UtilDugout::DBRequestForgetSubAbility_FromCardDetailUI)

}  // namespace

// The team

ServerAnswer UtilDugout::DBRequestMember() {
    return Ask<DBRequestDugout2016Top>().Into(
        [](const JSONElement& reply) { SetupTopDataJsonCallBack(reply, false); });
}

Routine UtilDugout::DBRequestAutoOrder(int orderType) {
    const JSONElement reply = co_await Ask<DBRequestDugout2016AutoOrder>(orderType);
    co_await DBRequestMember();
    Tell("自動オーダー", MessageOf(reply));
}

ServerAnswer UtilDugout::DBRequestLineup(const Order& order, bool bFinish) {
    const Order stored = DugoutData::topData->memberData.GetOrder();
    return Ask<DBRequestDugout2016Lineup>(order, stored, bFinish)
        .Into(bFinish ? ReadNewTeam : ReadPreview);
}

ServerAnswer UtilDugout::DBRequestSOCLineup(const LineupMap& lineup, const PositionMap& pos) {
    const auto read = [](const JSONElement& reply) {
        ReadTeam(reply);
        if (const auto top = DugoutData::topData) {
            top->DeserializeSOCMyData(reply);
            DugoutCalls::ApplyTeamRuleParams(top->memberData.lstMember,
                                             top->memberData.LineupOrder);
        }
        Tell("オーダーを変更しました", MessageOf(reply));
    };
    const PositionMap stored = DugoutData::topData->memberData.PositionOrder;
    return Ask<DBRequestDugout2016SOCLineup>(lineup, pos, stored).Into(read);
}

ServerAnswer UtilDugout::DBRequestChangePositionBefour(const Chara& baseData,
                                                       const Chara& newData) {
    return Ask<DBRequestDugout2016PositionBefour>(baseData, newData);
}

ServerAnswer UtilDugout::DBRequestChangePosition(const Chara& baseData, const Chara& newData) {
    const auto read = [](const JSONElement& reply) {
        if (DugoutData::topData) DugoutData::topData->DeserializeMyData(reply);
        ReadTeamAndBonus(reply);
        Tell("入れ替え完了", MessageOf(reply));
    };
    return Ask<DBRequestDugout2016Position>(baseData, newData).Into(read);
}

ServerAnswer UtilDugout::DBRequestChangeLeader(const Chara& chara) {
    const auto read = [](const JSONElement& reply) {
        if (const auto top = DugoutData::topData) {
            if (DugoutData::bSOC) {
                top->DeserializeSOCMyData(reply);
            } else {
                top->DeserializeMyData(reply);
            }
        }
        UpdateCharaListUI();
        Tell("キャプテン設定", MessageOf(reply));
    };
    return Ask<DBRequestDugout2016ChgangeLeader>(chara).Into(read);
}

ServerAnswer UtilDugout::DBRequestSetFirstMascot(const Chara& charaData) {
    return Ask<DBRequestDugout2016SetFirstMascot>(charaData).Into(ReadTeam);
}

ServerAnswer UtilDugout::DBRequestSetFirstSubCatcher(int type, const Chara& charaData) {
    return Ask<DBRequestDugout2016SetFirstSubCatcher>(type, charaData).Into(ReadTeamAndBonus);
}

// Support cards

ServerAnswer UtilDugout::DBRequestSetServant(const Chara& cBaseChara, const Chara& cSetChara,
                                             Dugout::ServantType eType) {
    const auto read = [cSetChara](const JSONElement& reply) {
        cSetChara->isServant = true;
        // As a new record: so its row is filled anew, also when the reply leaves the card out.
        const auto marked = std::make_shared<CharaData>(*cSetChara);
        if (DugoutData::topData) DugoutData::topData->memberData.OverrideCharaData({marked});
        ReadTeam(reply);
    };
    return Ask<DBRequestDugout2016SetServant>(cBaseChara, cSetChara, eType).Into(read);
}

ServerAnswer UtilDugout::DBRequestReleaseServant(const Chara& cBaseChara,
                                                 Dugout::ServantType eType) {
    return Ask<DBRequestDugout2016RemoveServant>(cBaseChara, eType).Into(ReadTeam);
}

Routine UtilDugout::DBRequestSetAutoServant() {
    const JSONElement reply = co_await Ask<DBRequestDugout2016SetAutoServant>();
    co_await DBRequestMember();
    Tell("サポート選手自動設定", MessageOf(reply));
}

Routine UtilDugout::DBRequestReleaseAllServant() {
    co_await Ask<DBRequestDugout2016ReleaseAllServant>();
    co_await DBRequestMember();
    Tell("サポート選手一括解除", "全選手のサポート選手を解除しました。");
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

ServerAnswer UtilDugout::DBRequestTeamAbility() {
    return Ask<DBRequestDugout2016TeamAbility>().Into(&DugoutData::DeserializeTeamAbility);
}

ServerAnswer UtilDugout::DBRequestActiveSubAbility() {
    return Ask<DBRequestDugout2016ActiveAbility>().Into(&DugoutData::DeserializeActiveSubAbility);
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
