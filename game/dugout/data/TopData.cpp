/*
 * Takes a reply apart and spreads it over the player's data, the roster, the notices, the bonuses
 * and the cup's rules. Read does this in a fixed order: events bring the cards and the leaders'
 * ids, then the leaders are looked up, and then the cup's rules are applied to the cards. The
 * other methods take up smaller replies that bring only the player's data or an incentive bonus.
 */
#include "game/dugout/data/TopData.h"

#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/data/DugoutData.h"

namespace game::Dugout {

void TopData::Deserialize(const JSONElement& reply) {
    Read(reply, false);
}

void TopData::Read(const JSONElement& reply, bool fromTop) {
    if (!reply) return;
    UtilJSON::Deserialize(*this, reply);
    // Notices don't pile up over replies. The reply's own comes first, those from events follow.
    listNotify.clear();
    if (const JSONElement notice = UtilJSON::GetRecord(reply, "DugoutNotification")) {
        listNotify.push_back(UtilJSON::Deserialize<NotifyData>(notice));
    }
    if (const JSONElement events = reply.getElement("lsEvents")) {
        for (const JSONElement event : events) ReadEvent(event, fromTop);
    }
    // A key that holds no list clears the bonus, while a missing key keeps the one that is here.
    if (reply.ContainsKey("incentiveBonus")) {
        DeserializeAnnivIncentiveData(reply.getElement("incentiveBonus"));
    }
    // This waits until all events are read, because the ids and the cards come in separate events,
    // in whichever order, and an id that isn't in the roster changes nothing.
    memberData.SetLeader(myData.leaderUserCharaId);
    memberData.SetSubDugoutLeader(myData.subLeaderUserCharaId);
    if (fromTop) DugoutCalls::ForgetCupRules();  // it names today's, if there are any
    ReadCup(reply);
    if (const JSONElement bonuses = reply.getElement("teamBonus")) {
        teamBonusList =
            UtilJSON::DeserializeArray<DugoutTeamBonusData, RarityRankAndBonus>(bonuses);
    }
}

void TopData::ReadEvent(const JSONElement& event, bool fromTop) {
    if (!event.isObject() || !event.ContainsKey("id") || !event.ContainsKey("data")) return;
    const std::string id = event.getValueString("id");
    const JSONElement data = event.getElement("data");
    if (id == "totalCapa") {
        // This data is a plain number, so it is read from the event and not from the element.
        totalCapa = event.getValueLong("data");
    } else if (id == "My" && data) {
        UtilJSON::Deserialize(myData, data);
    } else if (id == "UserChara" && fromTop) {
        memberData.DeserializeFromTop(data);
    } else if (id == "UserChara") {
        memberData.Deserialize(data);
    } else if (id == "DugoutNotification" && UtilJSON::HasValue(event, "data")) {
        listNotify.push_back(UtilJSON::Deserialize<NotifyData>(data));
    }
}

void TopData::ReadCup(const JSONElement& reply) {
    // With bSOC off, rules and reinforcements in the reply aren't even looked at. With it on, a
    // part that the reply lacks stays as it was.
    if (!DugoutData::bSOC) {
        specialRules = nullptr;
        reinforce = nullptr;
        DugoutCalls::ForgetCupRules();
        return;
    }
    if (const JSONElement rules = reply.getElement("subDugoutRules")) {
        specialRules = DugoutCalls::ReadCupRules(rules);
        ApplyCupRules();
    }
    if (const JSONElement reinforcements = reply.getElement("reinforce")) {
        reinforce = DugoutCalls::ReadCupReinforce(reinforcements);
        reinforceViewType =
            DugoutCalls::IsReinforce() ? REINFORCE_ICON_TYPE::USE : REINFORCE_ICON_TYPE::NONE;
    }
}

// Needs the roster of the same reply, so Read calls ReadCup after the events. The rules for single
// cards come first, then those for the team.
void TopData::ApplyCupRules() {
    for (const Chara& card : memberData.lstMember) DugoutCalls::ApplySoloRuleParams(*card);
    DugoutCalls::ApplyTeamRuleParams(memberData.lstMember, memberData.LineupOrder);
}

void TopData::DeserializeMyData(const JSONElement& reply) {
    const JSONElement my = reply.getElement("my");
    if (!my) return;
    // Deserialize overwrites the id, so the old one is kept to see whether the leader has changed.
    const std::string before = myData.leaderUserCharaId;
    UtilJSON::Deserialize(myData, my);
    if (myData.leaderUserCharaId != before) memberData.SetLeader(myData.leaderUserCharaId);
}

void TopData::DeserializeSOCMyData(const JSONElement& reply) {
    const JSONElement my = reply.getElement("My");
    if (!my) return;
    UtilJSON::Deserialize(myData, my);
    memberData.SetSubDugoutLeader(myData.subLeaderUserCharaId);
}

void TopData::DeserializeAnnivIncentiveData(const JSONElement& list) {
    const JSONElement bonus = list.isList() ? list.get(0) : JSONElement();
    incentiveBonus = nullptr;
    if (!bonus) return;
    // A new object, so whoever still holds the previous bonus keeps its old values.
    incentiveBonus = std::make_shared<AnniversaryIncentiveBonus>();
    UtilJSON::Deserialize(*incentiveBonus, bonus);
}

void TopData::DeserializeChangeAfterAnnivIncentiveData(const JSONElement& list) {
    const JSONElement bonus = list.isList() ? list.get(0) : JSONElement();
    changeAfterIncentiveBonus = nullptr;
    if (!bonus) {
        incentiveBonus = nullptr;
        return;
    }
    changeAfterIncentiveBonus = std::make_shared<AnniversaryIncentiveBonus>();
    UtilJSON::Deserialize(*changeAfterIncentiveBonus, bonus);
    // Within the same season incentiveBonus keeps the state before the change, next to the one
    // after it. For another season, or with none before, both pointers share one object.
    if (!incentiveBonus || incentiveBonus->seasonId != changeAfterIncentiveBonus->seasonId) {
        incentiveBonus = changeAfterIncentiveBonus;
    }
}

}  // namespace game::Dugout
