/*
 * Draws the panels of a field and the runners on a flat map. Init rebuilds the map from the battle
 * or from a bare list of panels, making one copy of a template per panel through GetNewPanel.
 * m_lstPanels keeps these copies by panel id, so that ChangePanel can swap a sprite later and the
 * next Init can remove them.
 */
#include "game/events/slugger/hud/YakyuBanMiniMap.h"

#include "game/app/UtilSystem.h"
#include "toolkit/AddChild.h"

namespace game {

void YakyuBanMiniMap::Init(const YakyuBanData& data) {
    const auto& now = data.m_Status;
    if (m_TeamIcon) UtilSystem::SetTeamMascotIcom(m_TeamIcon, data.m_Stage.teamId);
    Init(data.GetEnablePanels(), {now.base1, now.base2, now.base3});
}

void YakyuBanMiniMap::Init(const std::vector<YakyuBanData::BattingPanel>& panels,
                           const std::array<int, 3>& runners) {
    for (const auto& [id, sprite] : m_lstPanels) World::Destroy(&sprite->Owner());
    m_lstPanels.clear();
    for (size_t i = 0; i < runners.size() && i < m_lstRunner.size(); ++i) {
        m_lstRunner[i]->SetActive(runners[i] > 0);
    }
    for (const auto& panel : panels) {
        // The first panel with an id wins. A second copy would replace the map entry, and the
        // first node would no longer be found for removal.
        if (!m_lstPanels.contains(panel.id)) GetNewPanel(panel);
    }
}

Ref<SpriteView> YakyuBanMiniMap::GetNewPanel(const YakyuBanData::BattingPanel& panel) {
    const auto& original = panel.type == PanelType::OUT ? m_OutPanel : m_HitPanel;
    Node& node = AddChild(*m_PanelParent, original->Owner());
    node.SetName(fmt::format("{}_{}", original->Owner().Name(), panel.id));
    node.SetActive(true);
    // Scales field positions to the map's markers: with MaxPositionX at 55, a panel at x 27.5 lies
    // halfway to m_Map_Right, and a negative x falls on the other side. The field's z becomes the
    // map's y.
    node.SetLocalPosition({m_Map_Right->LocalPosition().x * panel.x / MaxPositionX,
                           m_Map_Center->LocalPosition().y * panel.z / MaxPositionY, 0});
    node.SetLocalScale({0.8f, 0.8f, 1});
    const auto sprite = node.Get<SpriteView>();
    m_lstPanels[panel.id] = sprite;
    // Until a special panel has been announced, it is drawn with its ordinary type and doesn't
    // give itself away.
    const bool isSpecial = WhetherHaveChangedPanel && panel.special;
    sprite->SetSprite(GetSpriteName(isSpecial ? PanelType::Special : panel.type));
    sprite->SizeToSprite();
    return sprite;
}

const char* YakyuBanMiniMap::GetSpriteName(PanelType type) const {
    // The type is the index, so both name lists must keep the order of PanelType; at() throws for
    // a value beyond them.
    return (bMiniMap ? lstSmoleSpriteName : lstSpriteName).at(static_cast<size_t>(type));
}

void YakyuBanMiniMap::ChangePanel(int panelId, PanelType type) {
    // Set before the lookup, so that a later Init draws special panels even if this one isn't on
    // the map now.
    if (type == PanelType::Special) WhetherHaveChangedPanel = true;
    const auto found = m_lstPanels.find(panelId);
    if (found == m_lstPanels.end()) return;
    found->second->SetSprite(GetSpriteName(type));
    found->second->SizeToSprite();
}

}  // namespace game
