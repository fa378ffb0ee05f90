/*
 * Lays out one row per player under a scroll view and keeps the rows for later lists. Setup hides
 * all, adds rows where needed and fills them; ShowList then brings them in. Rows past m_count stay
 * hidden with their old data, so GetAll returns only those before it.
 */
#include "game/events/owner/players/CharaRows.h"

#include "toolkit/AddChild.h"

namespace game::Management {

COMPONENT(Management::CharaRows)

namespace {

constexpr float ROW_HEIGHT = 150;
constexpr size_t SLIDING_ROWS = 11;  // more don't fit into the window
constexpr float SECONDS_BETWEEN = 0.05f;

}  // namespace

void CharaRows::Setup(const CharaList& players, bool canTrain,
                      const std::function<void(CharaListItem& row)>& fill) {
    Hide();
    m_count = players.size();
    // The store only grows: after 12 players, a list of 8 adds nothing and leaves four rows
    // hidden.
    while (m_CharaList.size() < m_count) {
        Node& row = AddChild(*m_Contents, m_Base->Owner());
        row.SetName(fmt::format("Select_CharaList{:02}", m_CharaList.size()));
        m_CharaList.push_back(row.Get<CharaListItem>());
    }
    for (size_t i = 0; i < m_count; ++i) {
        CharaListItem& row = *m_CharaList[i];
        row.Owner().SetLocalPosition(
            {0, m_FirstPosition->LocalPosition().y - ROW_HEIGHT * float(i), 0});
        row.Init(players[i], canTrain);
        if (fill) fill(row);
    }
    m_NoMemberLabel->SetActive(players.empty());
}

Routine CharaRows::ShowList() {
    m_ScrollView->ResetPosition();
    for (size_t i = 0; i < m_count; ++i) {
        m_CharaList[i]->Show(i < SLIDING_ROWS);
        // Ten pauses make half a second in all for a long list. Rows after the eleventh stand in
        // place at once.
        if (i + 1 < SLIDING_ROWS) co_await Seconds(SECONDS_BETWEEN);
    }
    m_ScrollView->UpdateBars();
}

void CharaRows::Hide() {
    for (const Row& row : m_CharaList) row->Owner().SetActive(false);
    m_NoMemberLabel->SetActive(false);
}

std::vector<CharaRows::Row> CharaRows::GetAll() const {
    return {m_CharaList.begin(), m_CharaList.begin() + std::ptrdiff_t(m_count)};
}

}  // namespace game::Management
