/*
 * Declares the dialog that asks which sub ability to forget, and the component of one of its rows.
 */
#pragma once

#include <string>
#include <vector>

#include "game/pennant/result/PennantLearn.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"

namespace game {

class PennantSubAbillityForgetListItem : public Component {
public:
    // Switches the whole row, not just its label.
    void SetActive(bool active) { Owner().SetActive(active); }
    void SetSubAbiName(const std::string& name) { m_SubAbilityName->SetText(name); }
    const std::string& GetSubAbiName() const { return m_SubAbilityName->Text(); }

    FIELDS(m_SubAbilityName)

private:
    Need<Label> m_SubAbilityName;
};

/// Which of a player's sub abilities shall he forget? The answer is its row, or NONE.
class PennantForgetSubAbilityDialog : public UtilUIDialogBase {
public:
    // Height with no rows, and what each row adds: four rows make 100 + 4 * 115 = 560.
    static constexpr int FRAME_BASE_HEIGHT = 100, SKILL_HEIGHT_INTERVAL = 115;

    void Show(const Baseball::Pennant::learn& learn, CloseCallback closeCallback);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_SubAbilityList, m_Frame, m_BasePosition)

private:
    // The order counts: a row's index is the answer, and row 0 stands for slot 1.
    std::vector<Ref<PennantSubAbillityForgetListItem>> m_SubAbilityList;
    Need<Widget> m_Frame;
    Need<Node> m_BasePosition;
};

}  // namespace game
