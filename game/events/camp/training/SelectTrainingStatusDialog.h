#pragma once

#include <string>

#include "game/dugout/development/ParameterChoice.h"
#include "game/events/camp/CampDialog.h"
#include "game/events/camp/training/CharaListItem.h"

namespace game::QuizBatting {

/// Says what the training does to the card. For a special level or a grade the player first gives
/// its points to the card's parameters.
class SelectTrainingStatusDialog : public CampDialog {
public:
    using Chara = CharaListItem::Chara;

    /// The points that the card may give out in such a camp.
    static ParameterChoice ChoiceFor(const CampChara& chara, TrainingType training);

    Choice Show(const Chara& chara, const Camp& camp);
    /// The chosen parameters, "1,3,3"; empty for other trainings.
    std::string AddSpPoint() const { return m_Choice.PicksText(); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Title, m_SelectStatusDialog, m_TrainingMessageLabel, m_Parameters,
              m_ConformDialog, m_TrainingComfirmStatus)

private:
    void ShowChoice();
    void SetupTrainingComfirm(const std::string& text);
    Routine LeadToComfirm();

    Need<Label> m_Title;
    Need<Node> m_SelectStatusDialog;  // the first panel
    Need<Label> m_TrainingMessageLabel;
    Need<ParameterChoiceRows> m_Parameters;
    Need<Node> m_ConformDialog;  // the second one
    Need<Label> m_TrainingComfirmStatus;
    Chara m_CampChara;
    TrainingType m_Training = TrainingType::NONE;
    ParameterChoice m_Choice;
};

/// Shows the card as it will be, and asks whether to pay for the departure.
class GoCampComfirmDialog : public CampQuestion {
public:
    Choice Show(const CharaListItem::Chara& chara, const Camp& camp);

    FIELDS_OF(UtilUIDialogBase, m_Chara, m_Text, m_Info)

private:
    Need<CharaListItem> m_Chara;
    Need<Label> m_Text, m_Info;
};

}  // namespace game::QuizBatting
