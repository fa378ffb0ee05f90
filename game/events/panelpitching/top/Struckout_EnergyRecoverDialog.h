#pragma once

#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game::Struckout {

/// Gets energy back: all of it with a recovery can, or a point with each ace can.
class Struckout_EnergyRecoverDialog : public UtilUIDialogBase {
public:
    static constexpr int SELECT_CLOSE = -1, SELECT_Potion = 0, SELECT_Potion_Ace = 1,
                         SELECT_Potion_Aces = 2;  // as many as fit

    /// What a choice asks of the server.
    struct Use {
        int cost = 0;  // the energy that comes back
        int itemId = 0, count = 0;
    };
    static Use UseOf(int select, int aceCans, int missingEnergy);

    struct Row {
        FIELDS(m_Title, m_ItemTexture, m_ItemCountLabel, m_Button)

        Need<Label> m_Title;
        Need<PictureView> m_ItemTexture;
        Need<Label> m_ItemCountLabel;
        Need<Node> m_Button;
    };

    /// `nUseNum` is the missing energy.
    void Show(int nNormalKanCount, int nAceKanCount, int nUseNum, CloseCallback callback);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Rows)

private:
    void ShowRow(int row, const char* picture, int count, int used);

    std::vector<Row> m_Rows;  // one for each choice
};

}  // namespace game::Struckout
