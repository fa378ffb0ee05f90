#pragma once

#include "game/dugout/development/ParameterChoice.h"
#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// Base of dialogs in which the player gives points to the parameters of a card, one with each tap.
/// Then he reads what they become, and decides.
class ParameterChoiceDialog : public UtilUIDialogBase {
public:
    /// The parameters, 1 to 3, in the order of the taps.
    using PicksCallback = std::function<void(const std::vector<int>& picks)>;

    /// `gain`: what a point adds. The callback doesn't run when he thinks better of it.
    void Show(const Dugout::CharaData& card, const std::string& title, const std::string& message,
              int gain, int points, PicksCallback onDecide);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickOK(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_SelectStatusDialog, m_ConformDialog, m_TitleLabel, m_MessageLabel,
              m_Rows, m_Status)

protected:
    using Numbers = ParameterChoice::Numbers;

    virtual const ParameterChoice::Texts& NamesFor(const Dugout::CharaData& card) const;
    /// What the parameters have had before, in such points.
    virtual Numbers PointsOf(const Dugout::CharaData& card) const = 0;
    virtual const char* Unit() const = 0;
    virtual bool CountsUp() const { return false; }  // with each tap

private:
    void UpdatePattern2Label();
    void ShowChanges();

    Need<Node> m_SelectStatusDialog, m_ConformDialog;  // one of them shows
    Need<Label> m_TitleLabel, m_MessageLabel;
    Need<ParameterChoiceRows> m_Rows;
    std::vector<Ref<Label>> m_Status;  // a line for each parameter that grows

    ParameterChoice m_choice;
    Numbers m_points{};
    PicksCallback m_onDecide;
};

/// For new levels of the limit break.
class DugoutTrainingSelectSPSlotDialog : public ParameterChoiceDialog {
protected:
    const ParameterChoice::Texts& NamesFor(const Dugout::CharaData& card) const override;
    Numbers PointsOf(const Dugout::CharaData& card) const override;
    const char* Unit() const override { return "SP"; }
};

/// For new grades.
class GradePopupManager : public ParameterChoiceDialog {
protected:
    Numbers PointsOf(const Dugout::CharaData& card) const override;
    const char* Unit() const override { return "G"; }
    bool CountsUp() const override { return true; }
};

}  // namespace game
