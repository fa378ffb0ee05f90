#pragma once

#include <optional>

#include "game/dugout/data/DugoutSlots.h"
#include "game/dugout/data/SubAbility.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Grid.h"
#include "toolkit/RowList.h"

namespace game {

class DugoutSubAbilityMagazineSet;
class DugoutTrainingScene;

/// A card learns sub abilities from magazines, and forgets them.
class DugoutSubAbilityUI : public UtilUIBase {
public:
    using Chara = Dugout::Chara;

    void Setup(const Ref<DugoutTrainingScene>& scene) { m_TrainingScene = scene; }
    void Show(const Chara& charaData);
    void Hide() { Owner().SetActive(false); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_BaseCharaPos, m_OKButton, m_ForgetButton, m_SubAbilityMagazineGroup, m_Hint,
           m_SubAbilityMagazines, m_SubAbiScrollView, m_SubAbiGrid, m_SubAbilityListGroup, m_List,
           m_MainAbilityButton)

private:
    /// In place of the magazines, what one of them can teach; or back.
    void ShowList(bool shown);
    void UpdateBaseChara();
    void SelectSubAbility(std::optional<size_t> place);
    Routine DBRequestSubAbilityMagazineList();
    void ShowMagazines(const JSONElement& reply);
    /// Shows what it can teach, if the player wants to use it.
    Routine ShowSubAbilityMagazineDialog(Dugout::SubAbilityMagazine magazine, int star);
    Routine LearnSubAbility();
    Routine Forget();

    Need<Node> m_BaseCharaPos;
    Need<Node> m_OKButton, m_ForgetButton;
    Need<Node> m_SubAbilityMagazineGroup, m_SubAbilityListGroup;  // one of them shows
    Need<Label> m_Hint;                                           // over the magazines
    std::vector<Ref<DugoutSubAbilityMagazineSet>> m_SubAbilityMagazines;
    Need<ScrollView> m_SubAbiScrollView;
    Need<Grid> m_SubAbiGrid;
    Need<RowList> m_List;
    Need<Node> m_MainAbilityButton;

    Chara m_SelectedMember;
    std::vector<Dugout::SubAbility> m_learnable;
    std::optional<size_t> m_SelectedSubAbility;  // of those
    Ref<DugoutTrainingScene> m_TrainingScene;
};

}  // namespace game
