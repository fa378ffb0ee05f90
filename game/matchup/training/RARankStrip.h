#pragma once

#include <vector>

#include "game/Game.h"
#include "toolkit/Grid.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// How far a trainable card has risen: a mark for each rank, in a strip with arrows. On the
/// template Matchup/RARanks.
class RARankStrip : public Component {
public:
    void OnFrame() override;
    /// From the first mark on. The last one is of the newest season.
    void Show(int rarityRank, bool hasNewest = true);
    /// Whether it was one of the arrows; then it has moved.
    bool OnClick(const Node& button);

    FIELDS(m_RareMarkArray, m_RareMarkGrid, m_IconScrollView, m_fScrollDelta, m_LeftButton,
           m_RightButton)

private:
    std::vector<Ref<toolkit::SpriteView>> m_RareMarkArray;  // from rank 6 on
    Need<toolkit::Grid> m_RareMarkGrid;
    Need<toolkit::ScrollView> m_IconScrollView;
    float m_fScrollDelta = 3;
    Need<Node> m_LeftButton, m_RightButton;
};

}  // namespace game
