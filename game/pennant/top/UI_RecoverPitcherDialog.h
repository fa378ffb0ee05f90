#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// Offers cans that end the rests of starters: one for all of them, or ace cans for one each. It
/// uses none itself.
class UI_RecoverPitcherDialog : public UtilUIDialogBase {
public:
    static constexpr int ITEM_TYPE_KAIHUKUKAN = 1, ITEM_TYPE_ACE = 13;  // items

    /// By the numbers of the buttons.
    INNER_ENUM(eRecoveryType, NONE = 0, USE_KAUHUKUKAN, USE_ACE_1, USE_ACE_5, MAX)

    struct Choice {
        FIELDS(m_TitleLabel, m_ItemTexture, m_ItemCountLabel, m_Botton)

        Need<Label> m_TitleLabel;
        Need<PictureView> m_ItemTexture;
        Need<Label> m_ItemCountLabel;
        Need<Node> m_Botton;
    };
    struct Use {
        int itemId = 0, count = 0;
    };
    using UseCallback = std::function<void(Use use)>;

    /// `lstRecoveryPlayer`: a line for each starter who rests, the next one first. `onUse` runs
    /// when the player has said yes.
    void Show(int nNormalKanCount, int nAceKanCount, std::vector<std::string> lstRecoveryPlayer,
              UseCallback onUse);
    void SelectTopKey(int nNum);
    void SelectSecondViewbutton(bool bYes);
    /// Tells who is rested now, in the words of PennantData::ReceiveRecoveryJson.
    void ReceiveRecoveryResponse(const std::string& strResponse);
    void CloseRecoverDialog();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>&) override { CloseRecoverDialog(); }

    FIELDS_OF(UtilUIDialogBase, m_FirstPage, m_Choices, m_SecondPage, m_messageTitleLabel,
              m_ItemNumLabel, m_RecoveryLabel, m_ThirdPage, m_MessageLabel)

private:
    void ShowPage(const Node& page);
    void ShowFirstPage();
    void ShowChoice(eRecoveryType type, int itemId, int use);
    void showSecondView(eRecoveryType type);
    int Held(int itemId) const {
        return itemId == ITEM_TYPE_ACE ? m_nAceKanCount : m_nKaihukukanCount;
    }
    int AllAces() const;  // as many as there are starters to use them for

    Need<Node> m_FirstPage, m_SecondPage, m_ThirdPage;
    std::vector<Choice> m_Choices;
    Need<Label> m_messageTitleLabel, m_ItemNumLabel, m_RecoveryLabel;
    Need<Label> m_MessageLabel;

    int m_nKaihukukanCount = 0, m_nAceKanCount = 0;
    int m_nSelectItemType = ITEM_TYPE_KAIHUKUKAN;
    int m_nUseNum = 0;
    std::vector<std::string> m_lstRecoveryPlayer;
    UseCallback m_onUse;
};

}  // namespace game
