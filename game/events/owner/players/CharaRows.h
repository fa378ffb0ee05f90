#pragma once

#include <functional>

#include "game/events/owner/players/CharaListItem.h"
#include "toolkit/ScrollView.h"

namespace game::Management {

/// A scrolling list of players, who slide in one after the other. Its rows are buttons
/// "Select_CharaList00" and so on, and are kept for the next list.
class CharaRows : public Component {
public:
    using Row = Ref<CharaListItem>;

    /// Fills the rows, without showing them. `fill` may do more with each.
    void Setup(const CharaList& players, bool canTrain,
               const std::function<void(CharaListItem& row)>& fill = {});
    /// Until all are there.
    Routine ShowList();
    void Hide();

    /// Those of the current players.
    std::vector<Row> GetAll() const;
    const Need<ScrollView>& View() const { return m_ScrollView; }

    FIELDS(m_ScrollView, m_Contents, m_FirstPosition, m_Base, m_NoMemberLabel)

private:
    Need<ScrollView> m_ScrollView;
    Need<Node> m_Contents;       // parent of the rows
    Need<Node> m_FirstPosition;  // as high as the first row
    Need<CharaListItem> m_Base;  // the row to copy
    Need<Node> m_NoMemberLabel;
    std::vector<Row> m_CharaList;
    size_t m_count = 0;
};

}  // namespace game::Management
