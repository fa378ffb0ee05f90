/*
 * Keeps the player's marks as a list of cards, apart from the rows that show them. Changes to the
 * whole set go through ShowAllMarks, which redraws the placed rows, while ToggleMark updates the
 * tapped row itself. Rows placed later get their look from ShowMarks.
 */
#include "game/dugout/lists/CardMarking.h"

#include <algorithm>
#include <numeric>

#include "game/dugout/lists/DugoutListManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

void CardMarking::BeginMarking(Marking marking) {
    m_marking = std::move(marking);
    m_isMarking = true;
    m_marked.clear();
    ShowAllMarks();
}

void CardMarking::EndMarking() {
    // The options stay, but rows are no longer covered, since ShowMarks asks for m_isMarking
    // first.
    m_isMarking = false;
    m_marked.clear();
    ShowAllMarks();
}

void CardMarking::SetMarks(const CharaList& marked) {
    m_marked = marked;
    ShowAllMarks();
}

bool CardMarking::ToggleMark(const Row& row) {
    const Chara card = row->GetCharaData();
    if (!m_isMarking || !card || !MayMark(*card)) return false;
    // Unmarking comes before the limit, so it works when the list is full. Cards are compared by
    // id, so another object for the same card matches too.
    if (std::erase_if(m_marked, [&card](const Chara& one) { return one->id == card->id; }) > 0) {
        GuiSoundHelper::PlayNoSound();
        row->SetSelectStatus(false);
        return true;
    }
    // Clearing first makes room: with most = 1, a tap on B while A is marked leaves B.
    if (m_marking.replaces) ClearMarks();
    if (int(m_marked.size()) >= m_marking.most) return false;
    GuiSoundHelper::PlayOKSound();
    m_marked.push_back(card);
    row->SetSelectStatus(true);
    return true;
}

bool CardMarking::IsMarked(const Chara& card) const {
    return std::ranges::any_of(m_marked, [&card](const Chara& one) { return one->id == card->id; });
}

int CardMarking::MarkedPrice() const {
    return std::accumulate(m_marked.begin(), m_marked.end(), 0,
                           [](int sum, const Chara& card) { return sum + card->price; });
}

int CardMarking::CountMarkable() const {
    return int(
        std::ranges::count_if(m_lstCurSort, [this](const Chara& card) { return MayMark(*card); }));
}

void CardMarking::ShowMarks(const Row& row) const {
    const Chara& card = row->GetCharaData();
    row->SetSelectStatus(IsMarked(card));
    // While marking, the row must hold a card, as it is dereferenced here.
    row->SetUnselectable(m_isMarking && !MayMark(*card), m_marking.mode, m_marking.fromFarm);
}

/// On the rows in the list; the others get theirs when they come.
void CardMarking::ShowAllMarks() const {
    for (const Row& row : PlacedRows()) ShowMarks(row);
}

}  // namespace game
