#pragma once

#include <optional>

#include "game/dugout/data/StrengthenCheckData.h"
#include "game/dugout/data/TrainingSelectMode.h"
#include "game/dugout/lists/CardPage.h"

namespace game {

class DugoutTrainingScene;
class DugoutTrainingSlaveItem;
class TrainingRules;

/// A card is strengthened, awakened or evolved with others, which are used up. The player puts them
/// into places; for that he marks them in a list. The server says what will come of it before he
/// decides.
class DugoutTrainingListUI : public CardPage {
public:
    INNER_ENUM(TrainingView, MaterialGrid = 0, List)

    void Setup(const Ref<DugoutTrainingScene>& scene) { m_TrainingScene = scene; }
    void Show(const Chara& card, Dugout::TrainingSelectMode mode);
    void Hide();

    void OnClickCharaDataList(const Row& row) override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickOK(const Ref<Node>& obj) override;

    FIELDS_OF(CardPage, m_BaseCharaPos, m_SlaveGrid, m_SlavePos, m_List, m_DecideButton, m_Expense,
              m_BeforeMoney, m_AfterMoney, m_MainAbilityButton)

protected:
    void ShowCount() override;
    void OnClickButton(const std::string& name) override;

private:
    TrainingRules Rules() const;

    void ChangeToSlaveUI();
    void ChangeToListUI();
    void SetDecisionButton();
    void SetupBaseChara();
    void Forget();  // the materials, and what would come of them

    // Why the card can't be marked, too; the player hears it.
    bool MayAdd(const Dugout::CharaData& card) const;

    Routine RequestCheckCompo();
    Routine Strengthen();
    Answer<std::vector<int>> ShowSelectSPSlot() const;

    Need<Node> m_BaseCharaPos;
    Need<Node> m_SlaveGrid, m_List;  // one of them shows
    std::vector<Ref<DugoutTrainingSlaveItem>> m_SlavePos;
    Need<SpriteView> m_DecideButton;
    Need<Label> m_Expense, m_BeforeMoney, m_AfterMoney;
    Need<Node> m_MainAbilityButton;

    Dugout::TrainingSelectMode m_SelectMode = Dugout::TrainingSelectMode::NONE;
    TrainingView m_ViewType = TrainingView::MaterialGrid;
    Chara m_BaseCharaData;
    CharaList m_SelectedItemList;                                      // in the places
    std::optional<Dugout::StrengthenCheckData> m_StrengthenCheckData;  // about them
    Ref<DugoutTrainingScene> m_TrainingScene;
};

}  // namespace game
