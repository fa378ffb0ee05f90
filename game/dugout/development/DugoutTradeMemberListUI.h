#pragma once

#include "game/dugout/lists/CardPage.h"

namespace game {

class DugoutTradeScene;

/// The cards that the player offers for trade, and what he says about it.
class DugoutTradeMemberListUI : public CardPage {
public:
    void Setup(const Ref<DugoutTradeScene>& scene) { m_TradeScene = scene; }
    /// What the server last said of the storage.
    void Show();

    void OnClickCharaDataList(const Row& row) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickOK(const Ref<Node>& obj) override;

    FIELDS_OF(CardPage, m_SelectModeButton, m_DecideButton, m_TradeMessageLabel)

protected:
    void ShowCount() override;
    void OnClickButton(const std::string& name) override;

private:
    /// In which cards are marked that shall go back to the player's members.
    void SetSelectMode(bool selecting);
    Routine EditMessage();

    Need<Node> m_SelectModeButton, m_DecideButton;
    Need<Label> m_TradeMessageLabel;
    Ref<DugoutTradeScene> m_TradeScene;
};

}  // namespace game
