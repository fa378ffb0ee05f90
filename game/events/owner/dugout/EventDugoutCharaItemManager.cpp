/*
 * Keeps a pool of rows and matches them to the players' records. Init frees the rows of players
 * who have gone, then gives each player his old row or a spare one, and makes a new row only when
 * none is spare. Rows are lent by moving their node below a panel's node, and are parked below an
 * inactive node in between. The chosen view is shared by all rows.
 */
#include "game/events/owner/dugout/EventDugoutCharaItemManager.h"

#include <algorithm>

#include "toolkit/AddChild.h"

namespace game::Management {

COMPONENT(Management::EventDugoutCharaItemManager)

void EventDugoutCharaItemManager::Init(const CharaList& players) {
    // This pass must end before the next one begins: the rows it empties are the spares for new
    // players.
    for (const Row& row : m_CharaList) {
        BackCharaList(row);
        const Chara& shown = row->GetCharaData();
        const bool isThere = shown && std::ranges::any_of(players, [&shown](const Chara& card) {
                                 return IsSameCard(*card, *shown);
                             });
        if (!isThere) row->Setup(nullptr);
    }
    for (const Chara& card : players) {
        const Row row = GetCharaList(card);
        (row ? row : TakeSpare())->Setup(card);
    }
    // Setup has put each filled row back to CONDITION, so the common view is set once more.
    SetCharaView(m_CurrentViewType);
}

EventDugoutCharaItemManager::Row EventDugoutCharaItemManager::TakeSpare() {
    const auto spare =
        std::ranges::find_if(m_CharaList, [](const Row& row) { return !row->GetCharaData(); });
    if (spare != m_CharaList.end()) return *spare;
    Node& row = AddChild(*m_Parked, m_CharaItemBase->Owner());
    // The name counts the rows before this one joins them: the first is Chara00, the eleventh
    // Chara10.
    row.SetName(fmt::format("Chara{:02}", m_CharaList.size()));
    row.SetActive(true);
    return m_CharaList.emplace_back(row.Get<EventDugoutCharaItem>());
}

EventDugoutCharaItemManager::Row EventDugoutCharaItemManager::GetCharaList(
    DUGOUT_POSLINEUP posLineup) const {
    // Spare rows also stand at L_NONE, so the record is tested first. Asking for L_NONE gives the
    // first player on the bench.
    const auto row = std::ranges::find_if(m_CharaList, [posLineup](const Row& each) {
        return each->GetCharaData() && each->GetPosLineup() == posLineup;
    });
    return row == m_CharaList.end() ? nullptr : *row;
}

EventDugoutCharaItemManager::Row EventDugoutCharaItemManager::GetCharaList(
    const Chara& data) const {
    const auto row = std::ranges::find_if(m_CharaList, [&data](const Row& each) {
        return data && each->GetCharaData() && IsSameCard(*each->GetCharaData(), *data);
    });
    return row == m_CharaList.end() ? nullptr : *row;
}

void EventDugoutCharaItemManager::Lend(const Row& row, Node& place) {
    row->Owner().SetParent(&place, Keep::LocalPlace);
    row->Owner().SetLocalPosition({0, 0, 0});
    row->Owner().SetLocalScale({1, 1, 1});
}

void EventDugoutCharaItemManager::BackCharaList(const Row& row) {
    // A row that is parked already keeps its place and scale.
    if (row->Owner().Parent() != m_Parked) Lend(row, *m_Parked);
}

void EventDugoutCharaItemManager::SetCharaView(EventDugoutCharaItem::ViewType view) {
    m_CurrentViewType = view;
    for (const Row& row : m_CharaList) row->SetSmallViewType(view);
}

void EventDugoutCharaItemManager::IncrimentCharaView() {
    using View = EventDugoutCharaItem::ViewType;
    // Wraps round at MAX: after NAME, (4 + 1) % 5 gives 0, which is CONDITION.
    SetCharaView(View((int(m_CurrentViewType) + 1) % int(View::MAX)));
}

}  // namespace game::Management
