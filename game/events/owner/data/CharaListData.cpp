/*
 * Turns the server's replies about players into the lists that the event's screens read. A full
 * list also rebuilds the lineup slots, the position slots, the bench and the total from the
 * players; a change still being tried renews the players but leaves those slots alone. The getters
 * pick from the players anew at each call and keep their order.
 */
#include "game/events/owner/data/CharaListData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"
#include "game/dugout/data/CharaData.h"
#include "game/events/owner/data/ManagementUtil.h"

namespace game::Management {

namespace {

template <class Fits>
CharaList Filter(const CharaList& cards, Fits fits) {
    CharaList found;
    std::ranges::copy_if(cards, std::back_inserter(found), fits);
    return found;
}

}  // namespace

void CharaListData::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    UpdateCharaListData(reply);
    // Cleared first, as a slot that no card of the new list takes would otherwise keep its old
    // card.
    LineupOrder.Clear();
    PositionOrder.Clear();
    for (const Chara& card : players) {
        LineupOrder.Set(card->GetLineup(), card);
        PositionOrder.Set(card->GetPosLineup(), card);
    }
    Bench = GetSubMemberData();
    // A total from the server has been read above and wins. Working it out needs both maps filled,
    // as what a card adds depends on its position.
    if (reply.ContainsKey("totalCapa")) return;
    totalCapa = ManagementUtil::CalcTotalCapa(LineupOrder, PositionOrder);
}

void CharaListData::UpdateCharaListData(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize(*this, reply);
    if (reply.ContainsKey("players")) players = CharaData::CreateList(reply, "players");
}

void CharaListData::DeserializeCharaDetailData(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize(*this, reply);
    // A new record each time, so nothing of the player asked for before remains. Without "uc" it
    // is an empty card, not null.
    charaDetailData = std::make_shared<Dugout::CharaData>();
    if (const JSONElement card = reply.getElement("uc")) charaDetailData->Deserialize(card);
}

void CharaListData::DeserializeChangeAfterTotalCapa(const JSONElement& reply) {
    changeAfterTotalCapa = 0;
    UtilJSON::GetInt(changeAfterTotalCapa, "totalCapa", reply);
}

void CharaListData::DeserializeResultChara(const JSONElement& reply) {
    if (!reply) return;
    // Without "beforePlayers" the list from the last reply serves as the state before.
    if (UtilJSON::HasValue(reply, "beforePlayers")) {
        players = CharaData::CreateList(reply, "beforePlayers");
    }
    afterPlayers = CharaData::CreateList(reply, "afterPlayers");
}

CharaList CharaListData::GetBatterData() const {
    return Filter(players, [](const Chara& card) { return card->IsBatter(); });
}

CharaList CharaListData::GetPitcherData() const {
    return Filter(players, [](const Chara& card) { return card->IsPitcher(); });
}

CharaList CharaListData::GetSubMemberData() const {
    return Filter(players, [](const Chara& card) { return !card->IsStartMember(); });
}

Chara CharaListData::FindAfter(int64_t charaId) const {
    const auto found = std::ranges::find(afterPlayers, charaId, &CharaData::charaId);
    return found == afterPlayers.end() ? nullptr : *found;
}

}  // namespace game::Management
