#pragma once

#include <array>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"

namespace game::SugorokuGame {

/// A reel with four prizes, one above the other in a picture. It turns and stops by itself.
class ClearBonusSlotDialog : public SugorokuDialog {
public:
    /// Where each prize begins, from the bottom, in parts of the picture.
    static constexpr std::array ROULETTE_POSITION{0.0f, 0.25f, 0.5f, 0.75f};

    Answer<int> Show(int reelId);

    FIELDS_OF(UtilUIDialogBase, m_Roulette, m_RouletteBG)

private:
    Routine Spin(float prize);
    void ShowReel(float bottom);

    Need<PictureView> m_Roulette;  // four windows high
    Need<PictureView> m_RouletteBG;
};

class ClearBonusSlotResultDialog : public SugorokuDialog {
public:
    Answer<int> Show(const Incentive& incentive);

    FIELDS_OF(UtilUIDialogBase, m_ItemName, m_Item)

private:
    Need<Label> m_ItemName;
    Need<PictureView> m_Item;
};

}  // namespace game::SugorokuGame
