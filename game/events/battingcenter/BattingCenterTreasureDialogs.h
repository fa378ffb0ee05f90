#pragma once

#include <vector>

#include "game/events/battingcenter/BattingCenterSelectData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"

namespace game {

/// Base of the dialogs that list treasures: groups of rows with a picture, a name, and a mark for
/// what the player has.
class BattingCenterTreasureDialog : public UtilUIDialogBase {
public:
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_ScrollView, m_ItemGrid, m_Row)

protected:
    using TreasureItem = BattingCenter::TreasureItem;
    struct Group {
        const char* title;  // none: without a headline
        std::vector<TreasureItem> items;
    };

    void ShowGroups(const std::vector<Group>& groups, CloseCallback callback);

private:
    Need<ScrollView> m_ScrollView;
    Need<Node> m_ItemGrid;  // holds the rows
    Need<Node> m_Row;       // to copy; its "Title" is the headline above the first one of a group
    std::vector<Ref<Node>> m_Rows;
};

/// All treasures of a machine: first those that are there for a time only.
class BattingCenterTreasureLineupDialog : public BattingCenterTreasureDialog {
public:
    void Show(const std::vector<TreasureItem>& list, CloseCallback callback);
};

/// What a play has brought.
class BattingCenterTreasureIncentiveDialog : public BattingCenterTreasureDialog {
public:
    void Show(const std::vector<TreasureItem>& list, CloseCallback callback) {
        ShowGroups({{nullptr, list}}, std::move(callback));
    }
};

}  // namespace game
