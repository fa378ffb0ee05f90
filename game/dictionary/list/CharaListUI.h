#pragma once

#include <vector>

#include "game/ui/UtilUIBase.h"
#include "game/ui/widgets/ListPages.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"

namespace game::PlayersDictionary {

class CharaDetailUI;
class CharaListItem;
class MainUI;
class SelectTabUI;

/// The players of a category, a row for each. Those who aren't to be seen yet come last, below a
/// bar of their own.
class CharaListUI : public UtilUIBase {
public:
    void OnFrame() override;

    void Init(MainUI& mainUI, SelectTabUI& selectTabUI);
    void Show();
    void Hide() { Owner().SetActive(false); }
    /// From the start of the list.
    void Setup();
    /// After a like or a recommendation.
    void UpdateFavoriteList();
    void ShowDetailUI();

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnScrollBottom();
    /// The players from that one on have come with another page.
    void AddList(size_t from);

    FIELDS(m_CharaDetailUI, m_ScrollView, m_Contents, m_FirstPosition, m_CharaListItemBase,
           m_CharaListCount, m_NoContentsMessage, m_SilhouetteBar)

private:
    Routine ShowAnew();
    Routine ShowItems(size_t from);
    bool HideAllItem();
    void PlaceRows(size_t from, float x);
    CharaListItem& Row(size_t player) const;
    ServerAnswer RequestPage(int page) const;
    Routine Sort();

    Need<CharaDetailUI> m_CharaDetailUI;
    Need<ScrollView> m_ScrollView;
    Need<Node> m_Contents;
    Need<Node> m_FirstPosition;
    Need<CharaListItem> m_CharaListItemBase;
    Need<Label> m_CharaListCount;
    Need<Node> m_NoContentsMessage;
    Need<Node> m_SilhouetteBar;
    Ref<MainUI> m_MainUI;
    Ref<SelectTabUI> m_SelectTabUI;

    std::vector<Ref<Node>> m_ItemList;  // kept for the next list
    size_t m_shown = 0;                 // rows that have come in
    float m_barShift = 0;               // how far the bar has moved the rows below it
    ListPages m_Pages;
    bool m_IsLoading = false;  // rows are coming in
};

}  // namespace game::PlayersDictionary
