#pragma once

#include <string>
#include <vector>

#include "game/dictionary/data/RecordList.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::PlayersDictionary {

/// A year of a player: its header, and below it his figures with bat and ball.
class RecordListItem : public UtilUIBase {
public:
    INNER_ENUM(View, BATTER = 0, PITCHER)

    /// Closed.
    void Setup(const RecordList& record);
    void Show();
    void Hide();
    void OnClickHeader() { m_IsActive ? Hide() : Show(); }
    bool IsActive() const { return m_IsActive; }
    float OpenHeight() const { return m_IsTabActive ? 490 : 450; }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS(m_BatterRecords, m_PitcherRecords, m_BatterColumn, m_PitcherColumn, m_TabButtons, m_Tabs,
           m_Contents, m_CurrentText, m_Arrow, m_TeamIcon)

private:
    using Labels = std::vector<Ref<Label>>;

    void ShowHideTabView(View view);

    Need<Node> m_BatterRecords, m_PitcherRecords;  // the tables
    Labels m_BatterColumn, m_PitcherColumn;        // their figures, from top to bottom
    std::vector<Ref<SpriteView>> m_TabButtons;     // "SelectTab1" and "SelectTab2"
    Need<Node> m_Tabs;
    Need<Node> m_Contents;  // what opens
    Need<Label> m_CurrentText, m_Arrow;
    Need<SpriteView> m_TeamIcon;
    bool m_IsActive = false;     // open
    bool m_IsTabActive = false;  // he has batted and pitched
};

}  // namespace game::PlayersDictionary
