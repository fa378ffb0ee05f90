#pragma once

#include "game/dugout/lists/CardPage.h"

namespace game {

class DugoutSubMenuScene;

/// All of the player's cards. A tap opens one; in a selection it marks one, to sell many at once,
/// to put them away, to turn coaches into something else.
class DugoutMemberListUI : public CardPage {
public:
    static constexpr const char* HIGH_RARE_NAME_2025 = "凱/壮烈";

    void Setup(const Ref<DugoutSubMenuScene>& scene) { m_MainScene = scene; }
    void Show(const Chara& cViewData);
    bool IsSelectMode() const { return m_SelectModeType > 0; }

    void OnClickCharaDataList(const Row& row) override;
    void OnClickSupportThumbnail(const Ref<Node>& thumbnail, const Row& row) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(CardPage, m_NormalButtons, m_SelectButtons, m_SellHighRarityButton, m_Money,
              m_TotalSellPrice)

protected:
    void ShowCount() override;
    void OnClickButton(const std::string& name) override;

private:
    void InitializeOnSelectMode(int mode);
    void StartSelection(const std::string& title, Marking marking, const CharaList& cards);
    void CloseSelectMode();
    void TellNothingToSelect();
    void OnClickDecideButton();
    void Ask(const char* title, const std::string& question, Action onYes);
    void Finish();
    void OpenTraining(const Chara& card);

    Need<Node> m_NormalButtons, m_SelectButtons;
    Need<Node> m_SellHighRarityButton;
    Need<Node> m_Money;  // shows with a sale
    Need<Label> m_TotalSellPrice;

    Ref<DugoutSubMenuScene> m_MainScene;
    int m_SelectModeType = 0;     // a command of DugoutSelectModeDialog
    int m_SelectFarmNumber = -1;  // where marked cards go
    bool sellNoSelectShowed = false;
};

}  // namespace game
