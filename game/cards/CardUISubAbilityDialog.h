#pragma once

#include <functional>
#include <vector>

#include "game/dugout/data/DugoutSlots.h"
#include "game/dugout/data/SubAbility.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"

namespace toolkit {
class Widget;
}

namespace game {

/// The sub abilities of the card that was shown last: a list, the details of one, and the way to
/// forget it.
class CardUISubAbilityDialog : public UtilUIDialogBase {
public:
    INNER_ENUM(DialogViewType, SELECT = 0, DETAIL)

    void Setup(const Dugout::Chara& data) { m_Data = data; }
    /// To be run by whoever shows the card: the dialog hides while the player is asked. When he
    /// has forgotten one, the card's record is up to date and the callback runs.
    Routine Show(Action onForgotten);
    static bool HasSubAbility(const Dugout::CharaData& charaData);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;  // from the details back to the list
    void OnClickMisc(const Ref<Node>& obj) override;
    bool IsQuestion() const override { return true; }

    FIELDS_OF(UtilUIDialogBase, m_SelectViewparent, m_AbilityLabelArray, m_Frame, m_BasePosition,
              m_DetailViewParent, m_AbilityName, m_Rarity, m_Effect, m_Trigger, m_Caution)

private:
    static constexpr int FRAME_HEIGHT_BASE = 100;
    static constexpr int BUTTON_INTERVAL = 95;
    static constexpr int ABILITY_DETAIL_FRAME_HEIGHT = 495;

    void ShowSelectView();
    Routine ShowDetailView(int abilityId);
    void CallbackOnDeserializeSubAbility(const Dugout::SubAbility& subAbilityData);
    void SwitchView(DialogViewType type, int frameHeight);

    Need<Node> m_SelectViewparent;
    std::vector<Ref<Label>> m_AbilityLabelArray;  // by slot, each on its button
    Need<Widget> m_Frame;
    Need<Node> m_BasePosition;
    Need<Node> m_DetailViewParent;
    Need<Label> m_AbilityName, m_Rarity, m_Effect, m_Trigger, m_Caution;
    Dugout::Chara m_Data;
    DialogViewType m_ViewType = DialogViewType::SELECT;
    Dugout::SubAbility m_SelectedSubAbilityData;
};

}  // namespace game
