#pragma once

#include <vector>

#include "game/community/CommunityMenuDialog.h"
#include "toolkit/Grid.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The boards on which cards are traded, one for each rarity.
class CommunityTradeBBSDialog : public CommunityMenuDialog {
public:
    /// The last two seasons have boards of their own.
    void Setup(int nowSeasonYear);
    /// The opener's close callback stays.
    void Show(bool animPlay) override { Open(animPlay); }

    /// With the caution before it, if that is due. `onClose` runs when the player leaves without
    /// having chosen a board.
    static void ShowAfterCaution(Action onClose);

    FIELDS_OF(CommunityMenuDialog, m_Grid, m_lstButtons_2024, m_lstButtons_2025, m_MjsBBS_Sprite)

protected:
    Action ActionOf(const std::string& button) override;

private:
    Need<Grid> m_Grid;
    std::vector<Ref<Node>> m_lstButtons_2024, m_lstButtons_2025;
    Need<SpriteView> m_MjsBBS_Sprite;
};

/// What to mind before one trades.
class CommunityTradeBBSConfirmDialog : public CommunityMenuDialog {
public:
    void Show(bool animPlay) override { Open(animPlay); }

protected:
    Action ActionOf(const std::string& button) override;
};

}  // namespace game
