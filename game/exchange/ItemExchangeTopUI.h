#pragma once

#include "game/data/JSONElement.h"
#include "game/exchange/MedalExchangeDialogForMultipleVersion.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"

namespace game {

/// Base of the exchanges of event medals: a list with arrows, and what happens around the dialog in
/// which the player chooses how many he wants.
class ItemExchangeTopUI : public UtilUIBase {
public:
    void OnFrame() override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_CurrentMedalLabel, m_List, m_UpButton, m_DownButton, m_fScrollDelta)

protected:
    virtual Routine Choose(size_t record) = 0;

    void SetupCurrentMedal(int count);
    /// "交換しました！", with what has come. In both texts {0} is its name and {1} the number.
    static void ShowReceived(const JSONElement& reply, std::string one, std::string several);

    Need<Label> m_CurrentMedalLabel;
    Need<RowList> m_List;
    Need<Node> m_UpButton, m_DownButton;
    float m_fScrollDelta = 6;  // of a press on them, in steps of the list
    int m_CurrentMedalNum = 0;
};

}  // namespace game
