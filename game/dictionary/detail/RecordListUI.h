#pragma once

#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/ScrollView.h"

namespace game::PlayersDictionary {

class RecordListItem;

/// A player's records, a row for each year in a club. A row opens at a tap and moves those below
/// it.
class RecordListUI : public UtilUIBase {
public:
    void Show();
    void Hide() { Owner().SetActive(false); }
    void Setup();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS(m_ScrollView, m_Contents, m_FirstPosition, m_RecordListItemBase, m_NoContentsMessage,
           m_LicenseText)

private:
    Need<ScrollView> m_ScrollView;
    Need<Node> m_Contents;
    Need<Node> m_FirstPosition;
    Need<RecordListItem> m_RecordListItemBase;
    Need<Node> m_NoContentsMessage;
    Ref<Node> m_LicenseText;  // where the figures come from
    std::vector<Ref<Node>> m_ItemList;
};

}  // namespace game::PlayersDictionary
