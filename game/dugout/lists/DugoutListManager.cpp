/*
 * Keeps a pool of rows in two lists: m_InitializedData holds spare ones, m_lstData those that
 * stand for a card or an empty slot. AddCharaList moves a row from the first to the second, or
 * copies a template when no spare is left, and RemoveCharaList moves it back. BackCharaListUI only
 * parks the row's node, so the row can still be found for its card.
 */
#include "game/dugout/lists/DugoutListManager.h"

#include <algorithm>

#include "game/app/Debug.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(DugoutListManager)

namespace {

/// The one after it; behind the last comes the first.
template <class View>
View Next(View view) {
    // Max is the number of views, not a view: with Max at 3, view 2 is followed by 0.
    return View((int(view) + 1) % int(View::Max));
}

}  // namespace

DugoutListManager::Row DugoutListManager::MakeRow() {
    // At least one template must be there, otherwise at() throws.
    return AddChild(m_Parked, Ref<Node>(&m_baseData.at(0)->Owner())).Get<DugoutCharaDataListUI>();
}

void DugoutListManager::MakeInitializedData() {
    // The cap also ends the loop: AddInitializedData adds nothing from MEMBERDATAMAX on, so a
    // higher goal would never be reached. A second call makes only what is lacking.
    const int wanted = std::min(m_InitializedDataCount, MEMBERDATAMAX);
    while (int(m_InitializedData.size()) < wanted) AddInitializedData();
}

void DugoutListManager::AddInitializedData() {
    // The limit holds for rows made ahead; those that RemoveCharaList returns may exceed it.
    if (int(m_InitializedData.size()) >= MEMBERDATAMAX) return;
    Debug::Log("要素追加");
    m_InitializedData.push_back(MakeRow());
}

DugoutListManager::Row DugoutListManager::AddCharaList(const Chara& card) {
    Row row;
    if (m_InitializedData.empty()) {
        row = MakeRow();
    } else {
        row = m_InitializedData.back();
        m_InitializedData.pop_back();
    }
    // Nothing here looks for a row the card may have already; callers ask GetCharaList first, or
    // the card gets two.
    row->Setup(card);
    m_lstData.push_back(row);
    return row;
}

template <class Fits>
DugoutListManager::Row DugoutListManager::FindRow(Fits fits) const {
    // The first match in the order of m_lstData wins.
    const auto row = std::ranges::find_if(m_lstData, fits);
    return row == m_lstData.end() ? nullptr : *row;
}

DugoutListManager::Row DugoutListManager::GetCharaList(const Chara& card) const {
    return card ? GetCharaList(card->id) : nullptr;
}

DugoutListManager::Row DugoutListManager::GetCharaList(const std::string& id) const {
    return FindRow([&id](const Row& row) { return row->IsSameCharaData(id); });
}

DugoutListManager::Row DugoutListManager::GetCharaList(int index) const {
    return index >= 0 && index < GetCharaListCount() ? m_lstData[size_t(index)] : nullptr;
}

DugoutListManager::Row DugoutListManager::GetCharaList(Dugout::DUGOUT_POSLINEUP slot) const {
    return FindRow([slot](const Row& row) { return row->IsLineup(slot); });
}

DugoutListManager::Row DugoutListManager::GetCharaList(Dugout::DUGOUT_LINEUP slot) const {
    return FindRow([slot](const Row& row) { return row->IsLineup(slot); });
}

DugoutListManager::Row DugoutListManager::GetViewBase(DugoutCharaDataListUI::VIEW view) const {
    const auto base = std::ranges::find_if(
        m_baseData, [view](const Row& row) { return row->GetViewType() == view; });
    return base == m_baseData.end() ? nullptr : *base;
}

void DugoutListManager::BackCharaListUI(const Row& row) {
    if (row->Owner().Parent() == m_Parked) return;
    row->Owner().SetParent(m_Parked, Keep::LocalPlace);
    // The row kept its local place from the slot it was in, so position and scale are set back for
    // the next borrower.
    row->Owner().SetLocalPosition({0, 0, 0});
    row->Owner().SetLocalScale({1, 1, 1});
}

void DugoutListManager::BackCharaListUI_All() {
    for (const Row& row : m_lstData) BackCharaListUI(row);
}

void DugoutListManager::RemoveCharaList(const Row& row) {
    // A row that is not in use is left alone, so it can't get among the spare ones twice.
    if (!row || std::erase(m_lstData, row) == 0) return;
    BackCharaListUI(row);
    m_InitializedData.push_back(row);
}

void DugoutListManager::RemoveCharaListLast() {
    // The copy is needed: a reference to back() would point into the vector that RemoveCharaList
    // shrinks.
    if (!m_lstData.empty()) RemoveCharaList(Row(m_lstData.back()));
}

void DugoutListManager::RemoveCharaListAll() {
    while (!m_lstData.empty()) RemoveCharaListLast();
}

void DugoutListManager::HideAllCharaList() {
    for (const Row& row : m_lstData) row->Hide();
}

void DugoutListManager::IncrimentSmallCharaView() {
    m_eSmallViewType = Next(m_eSmallViewType);
    for (const Row& row : m_lstData) row->SetSmallViewType(m_eSmallViewType);
}

void DugoutListManager::IncrimentMiddleCharaView() {
    m_eMiddleViewType = Next(m_eMiddleViewType);
    for (const Row& row : m_lstData) row->SetMiddleViewType(m_eMiddleViewType);
}

void DugoutListManager::ResetPosLineup() {
    for (const Row& row : m_lstData) row->InitializePosLineup();
}

}  // namespace game
