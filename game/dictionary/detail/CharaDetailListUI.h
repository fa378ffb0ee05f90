#pragma once

#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/ScrollView.h"

namespace game::PlayersDictionary {

class CharaDetailListItem;

/// A player's cards, a block for each season. His page hears the thumbnails.
class CharaDetailListUI : public UtilUIBase {
public:
    void Show();
    void Hide();
    void Setup();

    FIELDS(m_ScrollView, m_Contents, m_FirstPosition, m_CharaDetailListItemBase)

private:
    Routine ShowBlocks();

    Need<ScrollView> m_ScrollView;
    Need<Node> m_Contents;
    Need<Node> m_FirstPosition;
    Need<CharaDetailListItem> m_CharaDetailListItemBase;
    std::vector<Ref<Node>> m_ItemList;
};

}  // namespace game::PlayersDictionary
