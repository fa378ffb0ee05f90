/*
 * Declares the tabbed graph panel, which passes the data given to Init on to its GraphDrawer each
 * time a tab is shown.
 */
#pragma once

#include "game/pennant/top/GraphDrawer.h"
#include "toolkit/Button.h"

namespace game {

/// The graph of race points, with its two tabs.
class PennantGraphUI : public Component {
public:
    void Init(const PennantData& data);
    void Show(GraphMode mode, bool isPlayAnimation);
    void PlayGraphAnimation() { m_Graph->Play(); }
    void Hide();

    FIELDS(m_Graph, m_DailyButton, m_BattleButton, m_BG)

private:
    Need<GraphDrawer> m_Graph;
    Need<toolkit::Button> m_DailyButton, m_BattleButton;
    Need<Node> m_BG;
    GraphMode m_Mode = GraphMode::NOT_INITIALIZED;
    // Not owned; null until Init, so Show must not come earlier.
    const PennantData* m_Data = nullptr;
};

}  // namespace game
