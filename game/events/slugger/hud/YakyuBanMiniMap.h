#pragma once

#include <array>
#include <map>
#include <vector>

#include "game/events/slugger/YakyuBanData.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The field of panels from above, with the runners.
struct YakyuBanMiniMap {
    using PanelType = YakyuBan::PanelType;

    FIELDS(m_Obj, m_PanelParent, m_lstRunner, m_HitPanel, m_OutPanel, bMiniMap, m_Map_Home,
           m_Map_Center, m_Map_Right, m_TeamIcon, MaxPositionX, MaxPositionY)

    void Init(const YakyuBanData& data);
    void Init(const std::vector<YakyuBanData::BattingPanel>& panels,
              const std::array<int, 3>& runners);
    void Show() { m_Obj->SetActive(true); }
    void Hide() { m_Obj->SetActive(false); }

    /// Nothing happens for a panel that the map doesn't have.
    void ChangePanel(int panelId, PanelType type);
    const char* GetSpriteName(PanelType type) const;
    Ref<SpriteView> GetNewPanel(const YakyuBanData::BattingPanel& panel);

    static constexpr std::array<const char*, 5> lstSpriteName{"panel_out", "panel_hit", "panel_2bh",
                                                              "panel_3bh", "panel_special"};
    static constexpr std::array<const char*, 5> lstSmoleSpriteName{
        "panel_out_maru", "panel_hit_maru", "panel_2bh_maru", "panel_3bh_maru",
        "panel_special_maru"};

    Need<Node> m_Obj;
    Need<Node> m_PanelParent;
    std::vector<Ref<Node>> m_lstRunner;                // first, second, third base
    Need<SpriteView> m_HitPanel, m_OutPanel;           // to copy
    bool bMiniMap = false;                             // with the small sprites
    Need<Node> m_Map_Home, m_Map_Center, m_Map_Right;  // where the field's places lie on it
    Ref<SpriteView> m_TeamIcon;                        // the other club
    float MaxPositionX = 55, MaxPositionY = 120;       // metres to m_Map_Right and m_Map_Center
    std::map<int, Ref<SpriteView>> m_lstPanels;
    bool WhetherHaveChangedPanel = false;  // the special panel was announced
};

}  // namespace game
