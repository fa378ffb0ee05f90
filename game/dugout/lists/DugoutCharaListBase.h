#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/dugout/lists/DugoutCharaDataListUI.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Grid.h"
#include "toolkit/ScrollView.h"

namespace game {

/// Base of all scrolling lists of cards. A screen activates it, then
///
///     SetupCharaDataList(cards);
///     UpdateList();
///
/// Some rows come at once, the others one a frame, and one that scrolls into view right then: so a
/// list of 600 cards opens as quickly as one of ten. Each change of the player's cards takes their
/// rows away: call UpdateList again.
class DugoutCharaListBase : public UtilUIBase, public CharaDataListener {
public:
    using Chara = Dugout::Chara;
    using CharaList = Dugout::CharaList;
    using Row = Ref<DugoutCharaDataListUI>;
    using VIEW = DugoutCharaDataListUI::VIEW;

    void OnFrame() override;

    void SetupCharaDataList(const CharaList& cards) { m_lstCharaData = cards; }
    void SetViewType(VIEW type) { m_eViewType = type; }
    void SetListScale(Vec3 scale) { m_ListScale = scale; }
    /// Shows the cards by the player's filters, in his order; that card near the top, if any.
    /// Nothing happens while the list is hidden.
    void UpdateList(const Chara& view = nullptr);
    /// The same with cards that are in order already.
    void UpdateList(const Chara& view, const CharaList& list);
    /// Like UpdateList, but what the player looks at stays where it stands. Without the cards
    /// there, those behind them move up.
    void RenewList();
    void RenewList(const CharaList& list);
    void ForgetPlace();  // the next RenewList begins at the start
    void ClearList();    // gives back all rows
    int GetListCount() const { return m_lstCount; }

    /// Lets the player change filters and order. The callback gets the new order's name.
    void DoSort(std::function<void(const std::string& sortName)> onFinish);
    void SetTop(const Chara& card);

    /// The big card for one that supports another, else the details.
    void OnClickCharaDataList(const Row& row) override;

    FIELDS(m_Scroll, m_Grid, m_ActiveViewRect, m_fScrollDelta, m_UpButton, m_DownButton)

protected:
    /// The row has just come into the list.
    virtual void OnPlaceRow(const Row&) {}
    std::vector<Row> PlacedRows() const;

    Need<ScrollView> m_Scroll;
    Need<Grid> m_Grid;                // lays out the slots; skipInactive="false"
    Vec2 m_ActiveViewRect{400, 800};  // rows further away are switched off
    float m_fScrollDelta = 10;        // of a tap on an arrow, see ScrollView::Push
    Ref<Node> m_UpButton, m_DownButton;

    std::vector<Ref<Node>> m_MemberObj;  // a slot for each card, and more from longer lists
    CharaList m_lstCharaData;
    CharaList m_lstCurSort;  // what is shown, in order
    int m_lstCount = 0;
    bool m_bTeamSolo = false;  // rows show the marks of the cup's rules
    VIEW m_eViewType = VIEW::MIDDLE;

private:
    bool IsHorizontal() const { return m_Scroll->direction == ScrollDirection::Horizontal; }
    CharaList::const_iterator Find(const Chara& card) const;
    float WayTo(size_t slot) const;
    void ScrollTo(float way);
    float WayToSeen(float gone) const;
    void MakeSlots();
    void Place(int index);
    void PlaceNext();
    int GetIndex(int n) const;
    Vec2 GetScrollPos() const;
    void UpdateSlots();
    void UpdateArrows();

    std::vector<bool> m_isPlaced;  // by slot
    int m_lstViewedCount = 0;      // of the order in which they are filled
    int m_viewIndex = -1;          // the card to begin with; -1: none
    Vec3 m_ListScale{1};

    struct {
        CharaList cards;
        Vec3 place{0};  // of the content
        Vec3 left{0};   // where RenewList has put it since
    } m_seen;
};

}  // namespace game
