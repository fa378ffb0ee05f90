#pragma once

#include <vector>

#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

class CentreSnap;
class Grid;
class Label;
class ScrollView;
class SpriteView;

/// The screen "Gallery": every widget in its states, to look at and to try out. Also an example of
/// how a screen is put together.
class Gallery : public Component {
public:
    METHODS(Gallery, OnTab, OnTap, OnHold, OnCharge, OnTeam, OnName, OpenDialog, CloseDialog)

    void OnBegin() override;
    void OnFrame() override;

    FIELDS(m_tabs, m_pages, m_count, m_list, m_row, m_rows, m_gauge, m_charge, m_teams, m_team, m_greeting,
           m_blocker, m_dialog)

private:
    void OnTab(Ref<Node> tab);
    void OnTap();

    std::vector<Ref<Node>> m_tabs, m_pages;
    Need<Label> m_count;
};

}  // namespace toolkit
