#pragma once

#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Grid.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The boards on which players trade cards, one for each rarity.
class CommunityTradeBBSDialog : public UtilUIDialogBase {
public:
    /// The boards of that season, 2500 say.
    void Setup(int nowSeasonYear);
    /// Reports to whoever has set the close callback.
    void Show(bool animPlay);
    void Close() { PlayOutAnimation(nullptr); }

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Grid, m_lstButtons_2024, m_lstButtons_2025, m_MjsBBS_Sprite)

private:
    Need<Grid> m_Grid;
    std::vector<Ref<Node>> m_lstButtons_2024, m_lstButtons_2025;  // wait beside the grid
    Need<SpriteView> m_MjsBBS_Sprite;
};

/// What to mind in a trade, before the boards open.
class CommunityTradeBBSConfirmDialog : public UtilUIDialogBase {
public:
    void Show() { PlayInAnimation(nullptr); }
    void Close() { PlayOutAnimation(nullptr); }

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;
};

}  // namespace game
