/*
 * Shows a sorted set of cards as rows in a scroll view and fills it bit by bit. UpdateList gives
 * back the old rows, takes over the new order, makes the slots and places the first rows; OnFrame
 * then places the rest, and at once what scrolls into view. A card, its slot and its mark in
 * m_isPlaced share one index. Rows are borrowed from DugoutListManager and go back there.
 * RenewList wraps UpdateList and restores the scroll position afterwards.
 */
#include "game/dugout/lists/DugoutCharaListBase.h"

#include <algorithm>

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/DugoutSortDialog.h"
#include "game/dugout/lists/DugoutSortUtil.h"
#include "game/ui/Screens.h"
#include "toolkit/Panel.h"

namespace game {

using Dugout::DugoutData;

void DugoutCharaListBase::UpdateList(const Chara& view) {
    UpdateList(view, DugoutSortUtil::GetSortData(m_lstCharaData, DugoutData::sortData));
}

void DugoutCharaListBase::UpdateList(const Chara& view, const CharaList& list) {
    constexpr int ROWS_AT_ONCE = 10;
    const CharaList sorted = list;  // it may be the one that is shown
    ClearList();
    // A hidden list stays empty: its rows are back already, while m_lstCurSort still holds the
    // previous order.
    if (!Owner().ActiveInTree()) return;
    m_lstCurSort = sorted;
    m_lstCount = int(sorted.size());
    const auto place = view ? Find(view) : m_lstCurSort.end();
    // A card that is not in the list counts as 0, so filling begins near the start.
    m_viewIndex = !view ? -1 : place == m_lstCurSort.end() ? 0 : int(place - m_lstCurSort.begin());
    MakeSlots();
    while (m_lstViewedCount < std::min(m_lstCount, ROWS_AT_ONCE)) PlaceNext();
    m_Scroll->ResetPosition();
    // The scroll position has to be final before UpdateSlots, which decides by it which slots are
    // near.
    if (view) SetTop(view);
    UpdateSlots();
    UpdateArrows();
}

DugoutCharaListBase::CharaList::const_iterator DugoutCharaListBase::Find(const Chara& card) const {
    return std::ranges::find(m_lstCurSort, card->id, [](const Chara& one) { return one->id; });
}

void DugoutCharaListBase::ClearList() {
    for (const Ref<Node>& arrow : {m_UpButton, m_DownButton}) {
        if (arrow) arrow->SetActive(false);
    }
    m_lstCount = m_lstViewedCount = 0;
    // PlacedRows collects the rows first, because giving one back changes the children of its
    // slot.
    for (const Row& row : PlacedRows()) DugoutListManager::I()->BackCharaListUI(row);
}

std::vector<DugoutCharaListBase::Row> DugoutCharaListBase::PlacedRows() const {
    std::vector<Row> rows;
    for (const Ref<Node>& slot : m_MemberObj) {
        for (const Ref<Node>& child : slot->Children()) {
            if (const Row row = child->Get<DugoutCharaDataListUI>()) rows.push_back(row);
        }
    }
    return rows;
}

/// The first and the last one stay switched on, so that the list knows its length.
void DugoutCharaListBase::MakeSlots() {
    const auto count = size_t(m_lstCount);
    m_isPlaced.assign(count, false);
    const size_t before = m_MemberObj.size();
    while (m_MemberObj.size() < count) {
        m_MemberObj.emplace_back(&m_Grid->Owner().AddChild("Slot"));
    }
    // Slots are kept when the list gets shorter. With 3 cards after 5, slots 0 and 2 are on and 1,
    // 3 and 4 off, until UpdateSlots looks at slot 1.
    for (size_t i = 0; i < m_MemberObj.size(); ++i) {
        m_MemberObj[i]->SetLocalScale(m_ListScale);
        m_MemberObj[i]->SetActive(i == 0 || i + 1 == count);
    }
    // The grid counts inactive slots too, so places change only when slots are added.
    if (m_MemberObj.size() != before) m_Grid->Layout();
}

void DugoutCharaListBase::Place(int index) {
    const auto i = size_t(index);
    // UpdateSlots and PlaceNext both come here, so a slot may have been filled before its turn.
    if (m_isPlaced[i]) return;
    m_isPlaced[i] = true;
    const auto& rows = DugoutListManager::I();
    const Chara& card = m_lstCurSort[i];
    const Row existing = rows->GetCharaList(card);
    const Row row = existing ? existing : UtilDugout::AddCharaUI(card);
    row->Show();
    row->ChangeView(rows->GetViewBase(m_eViewType), m_MemberObj[i], m_bTeamSolo);
    OnPlaceRow(row);
}

void DugoutCharaListBase::PlaceNext() {
    Place(GetIndex(m_lstViewedCount++));
}

/// First come both ends, then what lies around the card to begin with, in turn before and after it.
int DugoutCharaListBase::GetIndex(int n) const {
    const int last = m_lstCount - 1;
    if (n == 0) return 0;
    if (n == 1) return last;
    if (m_viewIndex < 0) return n - 1;
    // With 10 cards and m_viewIndex 5 the order is 0, 9, 5, 4, 6, 3, 7, 2, 8, 1. The centre stays
    // between 1 and last - 3, here 6.
    const int centre = std::max(std::min(m_viewIndex, last - 3), 1);
    const int index = n % 2 == 0 ? centre + (n - 2) / 2 : centre - (n - 1) / 2;
    const int between = m_lstCount - 2;
    // What falls off one side comes in at the other, so each slot has one turn: with 10 cards and
    // centre 2, n = 5 gives 0, which becomes 8.
    return index < 1 ? index + between : index > between ? index - between : index;
}

void DugoutCharaListBase::OnFrame() {
    UpdateSlots();
    UpdateArrows();
    // Turns of slots that are filled already are passed over, so a frame still adds a new row as
    // long as one is left.
    while (m_lstViewedCount < m_lstCount) {
        const bool isNew = !m_isPlaced[size_t(GetIndex(m_lstViewedCount))];
        PlaceNext();
        if (isNew) break;
    }
}

Vec2 DugoutCharaListBase::GetScrollPos() const {
    const Node& scroll = m_Scroll->Owner();
    const Node& grid = m_Grid->Owner();
    // When both components sit on one node, its position must count only once.
    return Vec2(scroll.LocalPosition()) + (&scroll == &grid ? Vec2(0) : Vec2(grid.LocalPosition()));
}

void DugoutCharaListBase::UpdateSlots() {
    const Vec2 scroll = GetScrollPos();
    for (int i = 1; i < m_lstCount - 1; ++i) {
        Node& slot = *m_MemberObj[size_t(i)];
        // A slot at y = -900 with the content moved up by 300 is 600 away, within the default 800.
        const Vec2 place = glm::abs(Vec2(slot.LocalPosition()) + scroll);
        const bool isNear = place.x < m_ActiveViewRect.x && place.y < m_ActiveViewRect.y;
        if (isNear) Place(i);
        if (slot.Active() != isNear) slot.SetActive(isNear);
    }
}

void DugoutCharaListBase::UpdateArrows() {
    if (!m_UpButton && !m_DownButton) return;
    constexpr float END = 0.01f;
    const Vec2 position = m_Scroll->Position();
    const float value = IsHorizontal() ? position.x : position.y;
    const bool moves = m_Scroll->Exceeds(m_Scroll->direction);
    if (m_UpButton) m_UpButton->SetActive(moves && value > END);
    if (m_DownButton) m_DownButton->SetActive(moves && value < 1 - END);
}

/// How far the slot lies behind the start of the list.
float DugoutCharaListBase::WayTo(size_t slot) const {
    const Vec2 place(m_MemberObj[slot]->LocalPosition());
    // Slots further down have a smaller y, hence the sign.
    return IsHorizontal() ? place.x : -place.y;
}

/// So far from the start, as far as the ends of the list allow.
void DugoutCharaListBase::ScrollTo(float way) {
    // MoveBy is relative, so the way has to be counted from the reset position.
    m_Scroll->ResetPosition();
    const Panel& panel = m_Scroll->GetPanel();
    const Vec2 beyond = m_Scroll->ContentBounds().Size() - panel.size + panel.softness;
    // Content of 2000 in a window of 800 with a softness of 10 can move by 1210. Content that fits
    // gives a negative value, and 0 keeps it at its start.
    const float most = std::max(IsHorizontal() ? beyond.x : beyond.y, 0.0f);
    const float moved = std::clamp(way, 0.0f, most);
    m_Scroll->MoveBy(IsHorizontal() ? Vec3(-moved, 0, 0) : Vec3(0, moved, 0));
    m_Scroll->UpdateBars();
}

/// A third of the window before it.
void DugoutCharaListBase::SetTop(const Chara& card) {
    const auto found = Find(card);
    if (found == m_lstCurSort.end()) return;
    // In a window of 600, a card 900 from the start scrolls the list by 700. For the first cards
    // the result is negative, and ScrollTo makes it 0.
    const Vec2 window = m_Scroll->GetPanel().size;
    ScrollTo(WayTo(size_t(found - m_lstCurSort.begin())) -
             (IsHorizontal() ? window.x : window.y) / 3);
}

void DugoutCharaListBase::RenewList() {
    RenewList(DugoutSortUtil::GetSortData(m_lstCharaData, DugoutData::sortData));
}

/// What the player saw when he scrolled last counts: a shorter list in between changes nothing.
void DugoutCharaListBase::RenewList(const CharaList& list) {
    constexpr float SMALLEST_WAY = 50;  // a header takes nearly as much from the window's start
    const Node& content = m_Scroll->Owner();
    // Any position but the one RenewList left means that the list has been scrolled since. Order
    // and position must be taken before UpdateList replaces them.
    if (m_seen.cards.empty() || content.LocalPosition() != m_seen.left) {
        m_seen = {m_lstCurSort, content.LocalPosition()};
    }
    UpdateList(nullptr, list);
    const Vec3 moved = m_seen.place - content.LocalPosition();
    const float gone = IsHorizontal() ? -moved.x : moved.y;
    if (m_lstCount > 0 && !m_seen.cards.empty() && gone > SMALLEST_WAY) {
        ScrollTo(WayToSeen(gone));
        // UpdateList chose slots and arrows for the start of the list, so both are worked out
        // again.
        UpdateSlots();
        UpdateArrows();
    }
    m_seen.left = content.LocalPosition();
}

/// Brings the first card from the top of the window on that is still there to where it stood.
float DugoutCharaListBase::WayToSeen(float gone) const {
    for (size_t i = 0; i < m_seen.cards.size(); ++i) {
        // Slots outlive a shorter list, so WayTo(i) still tells where old card i stood.
        if (WayTo(i) < gone) continue;
        const auto found = Find(m_seen.cards[i]);
        if (found == m_lstCurSort.end()) continue;
        // With gone at 500, a card that stood at 520 and is now at 320 gives 300: it is again 20
        // from the edge.
        return gone + WayTo(size_t(found - m_lstCurSort.begin())) - WayTo(i);
    }
    return gone;
}

void DugoutCharaListBase::ForgetPlace() {
    // Without an order to remember, RenewList skips its scrolling.
    m_lstCurSort.clear();
    m_seen = {};
}

void DugoutCharaListBase::DoSort(std::function<void(const std::string& sortName)> onFinish) {
    const auto keep = [](const Dugout::SortData& settings) { DugoutData::sortData = settings; };
    const auto onSelect = Bind(this, [this](const CharaList& sorted) {
        ForgetPlace();
        UpdateList(nullptr, sorted);
    });
    Dialog<DugoutSortDialog>()->Show(m_lstCharaData, DugoutData::sortData, keep, onSelect,
                                     std::move(onFinish));
}

void DugoutCharaListBase::OnClickCharaDataList(const Row& row) {
    const Chara& card = row->GetCharaData();
    if (!card) return;
    if (card->isServant) return UtilDugout::ShowCardUI(card, nullptr);
    UtilDugout::OnClickCharaDataList(row, false);
}

}  // namespace game
