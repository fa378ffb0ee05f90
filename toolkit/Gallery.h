#pragma once

#include <vector>

#include "engine/core/ClassInfo.h"
#include "engine/core/Component.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

class CentreSnap;
class Label;
class RowList;
class SpriteView;
class TextInput;

/// The scene Gallery: every widget in its states, to look at and to try out. Also an example of how
/// a screen is put together.
class Gallery : public Component {
public:
    FIELDS(m_tabs, m_pages, m_message, m_hold, m_gauge, m_list, m_teams, m_team, m_name, m_blocker,
           m_dialog)
    METHODS(Gallery, OnTab, OnTap, OnSlide, OpenDialog, CloseDialog)

    void OnBegin() override;
    void OnFrame() override;

    void OnTab(Ref<Node> tab);
    void OnTap(Ref<Node> button);
    void OnSlide(Ref<Node> button);
    void OpenDialog();
    void CloseDialog();

private:
    void FillList();
    void FillTeams();
    void OnTeam(Ref<Node> team);
    void OnName();

    std::vector<Ref<Node>> m_tabs, m_pages;
    Need<Label> m_message;
    Need<SpriteView> m_gauge;
    Need<Node> m_hold;  // the button that fills the gauge

    Need<RowList> m_list;
    Need<CentreSnap> m_teams;
    Need<Node> m_team;

    Need<TextInput> m_name;
    Need<Node> m_blocker, m_dialog;
};

}  // namespace toolkit
