#pragma once

#include "game/dugout/detail/CardStage.h"
#include "game/events/owner/OwnerHeader.h"
#include "game/events/owner/players/CharaListItem.h"
#include "game/events/owner/players/ClipDialog.h"
#include "toolkit/Grid.h"

namespace game {

class InfomationDialog;

}

namespace game::Management {

/// A player with his card: all about him, or what he asks for, with the offers that the owner can
/// make. It goes when a notice opens over it.
class CharaDetailUI : public ClipDialog {
public:
    INNER_ENUM(CharaDetailType, NEW_CONTRACT = 0, RENEW_CONTRACT, DETAIL)

    void OnFrame() override;

    /// The server has just sent his card and his wishes.
    void Show(const CharaData& data, CharaDetailType type);
    void Hide();
    void DoCloseCallback() override;
    void HideByForce() override;

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Header, m_CharaStatus, m_CharaSalary, m_Background, m_CardParent,
              m_Row, m_SalaryGrid, m_ContractCharaName, m_ContractDescription, m_OfferingRate)

private:
    /// His card, with what only the event knows of him.
    static Chara StatusOf(const Dugout::CharaData& card, const CharaData& data);
    void ShowCard(const Dugout::Chara& card);
    void ShowOffers(const std::string& name);
    static void ShowRate(SpriteView& button, int rate);  // per cent
    static int64_t PriceOf(size_t offer);
    Routine Negotiate(size_t offer);

    Need<OwnerHeader> m_Header;
    Need<Node> m_CharaStatus, m_CharaSalary;  // one of the two shows
    Need<PictureView> m_Background;
    Need<Node> m_CardParent;
    Need<CharaListItem> m_Row;
    Need<Grid> m_SalaryGrid;
    Need<Label> m_ContractCharaName, m_ContractDescription;
    std::vector<Ref<SpriteView>> m_OfferingRate;  // "SelectSalary0" and so on

    CharaDetailType m_CharaDetailType = CharaDetailType::DETAIL;
    CardStage m_Card;
    Ref<InfomationDialog> infoDialog;  // until it has opened once
};

}  // namespace game::Management
