/*
 * Keeps the roster in dicMember and derives lstMember, the bench and the two slot maps from it.
 * They all share the same card objects, so a change in a card shows everywhere, while a card that
 * is replaced has to be exchanged in each list. Methods therefore change dicMember first and then
 * bring the others in line with it.
 */
#include "game/dugout/data/MemberData.h"

#include <algorithm>

namespace game::Dugout {

void CharaMap::Put(const Chara& card) {
    // The size is taken before the push, so it is the index that a new card is about to get.
    const auto [place, isNew] = m_places.try_emplace(card->id, m_cards.size());
    if (isNew) {
        m_cards.push_back(card);
    } else {
        m_cards[place->second] = card;
    }
}

void CharaMap::Remove(const CharaList& cards) {
    for (const Chara& card : cards) m_places.erase(card->id);
    // The ids are already gone from m_places, so Has tells which cards to drop. The rest move up,
    // and their indices are written anew: without the second of three cards, the third goes from 2
    // to 1.
    std::erase_if(m_cards, [this](const Chara& card) { return !Has(card->id); });
    for (size_t i = 0; i < m_cards.size(); ++i) m_places[m_cards[i]->id] = i;
}

void CharaMap::Clear() {
    m_cards.clear();
    m_places.clear();
}

Chara CharaMap::Find(const std::string& id) const {
    const auto place = m_places.find(id);
    return place == m_places.end() ? nullptr : m_cards[place->second];
}

void MemberData::Deserialize(const JSONElement& cards) {
    Take(cards, &CharaData::Deserialize);
}

void MemberData::DeserializeFromTop(const JSONElement& cards) {
    Take(cards, &CharaData::DeserializeFromTop);
}

// Without the element the old roster stays. Leader and SubDugoutLeader aren't touched here and
// still point to the earlier objects until they are set again, as TopData::Read does afterwards.
void MemberData::Take(const JSONElement& cards, void (CharaData::*read)(const JSONElement&)) {
    if (!cards) return;
    dicMember.Clear();
    for (const JSONElement element : cards) {
        const auto card = std::make_shared<CharaData>();
        ((*card).*read)(element);
        dicMember.Put(card);
    }
    UpdateMembers();
    CalcCost();
}

void MemberData::UpdateMembers() {
    lstMember = dicMember.Cards();
    Bench.clear();
    LineupOrder.Clear();
    PositionOrder.Clear();
    for (const Chara& card : lstMember) {
        // A card that loses its slot to a later one doesn't go to the bench, yet it stays in
        // lstMember.
        if (card->IsStartMember()) {
            LineupOrder.Set(card->GetLineup(), card);
            PositionOrder.Set(card->GetPosLineup(), card);
        } else {
            Bench.push_back(card);
        }
    }
}

void MemberData::CalcCost() {
    int64_t sum = 0;
    for (const Chara& card : lstMember) {
        if (card->IsStartMember()) sum += card->cost;
    }
    m_TotalCost = static_cast<int>(sum);
}

void MemberData::AddMemberChara(const CharaList& cards) {
    for (const Chara& card : cards) dicMember.Put(card);
}

void MemberData::RemoveMemberChara(const CharaList& cards) {
    dicMember.Remove(cards);
    // It asks dicMember, so the cards must have been removed there before. Empty slots hold null
    // and are passed over.
    const auto isGone = [this](const Chara& card) { return card && !dicMember.Has(card->id); };
    std::erase_if(lstMember, isGone);
    std::erase_if(Bench, isGone);
    for (auto& [slot, card] : LineupOrder) {
        if (isGone(card)) card = nullptr;
    }
    for (auto& [slot, card] : PositionOrder) {
        if (isGone(card)) card = nullptr;
    }
    CalcCost();
}

void MemberData::OverrideCharaData(const CharaList& cards) {
    for (const Chara& card : cards) dicMember.Put(card);
    // Only the pointer is exchanged, so nothing is sorted anew and an empty slot stays empty.
    const auto renew = [this](Chara& card) {
        if (!card) return;
        if (const Chara newer = dicMember.Find(card->id)) card = newer;
    };
    std::ranges::for_each(lstMember, renew);
    std::ranges::for_each(Bench, renew);
    for (auto& [slot, card] : LineupOrder) renew(card);
    for (auto& [slot, card] : PositionOrder) renew(card);
    renew(Leader);
    renew(SubDugoutLeader);
    // The new versions may cost something else, and the sum runs over lstMember, so this comes
    // after the renewal.
    CalcCost();
}

void MemberData::SetLeader(const std::string& id) {
    if (const Chara card = dicMember.Find(id)) Leader = card;
}

void MemberData::SetSubDugoutLeader(const std::string& id) {
    if (const Chara card = dicMember.Find(id)) SubDugoutLeader = card;
}

}  // namespace game::Dugout
