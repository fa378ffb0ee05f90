#pragma once

#include "game/dugout/data/ServantData.h"
#include "game/dugout/lists/CardPage.h"

namespace game {

class DugoutSubMenuScene;

/// Cards that can support another one, in one of its slots. The cup's dugout shows it, too, without
/// a sub-menu around it.
class DugoutSelectServantListUI : public CardPage {
public:
    static constexpr int FUKUBUKURO2023_RARITY = 305;

    void Setup(const Ref<DugoutSubMenuScene>& scene) { m_MainScene = scene; }
    void Show(const Chara& baseCard, Dugout::ServantType kind);

    void OnClickCharaDataList(const Row& row) override;
    void OnClickBack(const Ref<Node>& obj) override;

    /// Whether the card can go into such a slot.
    static bool IsSupport(const Dugout::CharaData& card, Dugout::ServantType kind);

    FIELDS_OF(CardPage, m_BaseChara, m_DecideButton, m_ReleaseButton)

protected:
    void OnClickButton(const std::string& name) override;

private:
    Routine SetServant();
    Routine ReleaseServant();
    void OnRefused();
    void OnChanged();
    void ShowButtons();
    void Leave();

    Need<Node> m_BaseChara;  // holds the base card's row
    Need<Node> m_DecideButton, m_ReleaseButton;
    Chara m_base;
    Dugout::ServantType m_ServantType = Dugout::ServantType::PLAYER;
    Ref<DugoutSubMenuScene> m_MainScene;
};

}  // namespace game
