/*
 * Lists the help skills named by HelpSkillUse::Shown and answers with the picked kind as an int,
 * or NONE. Show fills the rows and notes which may be picked, DoOpenCallback applies that to the
 * buttons, and a click stores the answer before it starts the closing animation.
 */
#include "game/events/battingcenter/BattingCenter_HelpSkillDialog.h"

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/RowList.h"

namespace game {

COMPONENT(BattingCenter_HelpSkillDialog)

void BattingCenter_HelpSkillDialog::Show(const HelpSkillUse& skills, CloseCallback closeCallback) {
    m_isUsable.clear();
    for (size_t i = 0; i < m_arrList.size(); ++i) {
        const auto kind = HelpSkillUse::Shown[i];
        const Node& row = *m_arrList[i];
        const auto* owned = skills.GetHaveHelpSkill(kind);
        SetText(row, "Label",
                fmt::format("{} Lv.{}", BattingCenter_HelpSkill::GetHelpSkillName(kind),
                            owned ? owned->m_nLevel : 0));
        SetText(row, "Comment", BattingCenter_HelpSkill::GetHelpSkillComment(kind));
        const bool isInUse = skills.GetUseHelpSkill(kind) != nullptr;
        row.Find("Add")->SetActive(isInUse);
        // Stays in row order, since DoOpenCallback looks it up by the same index.
        m_isUsable.push_back(skills.CanUse(kind));
        // A skill already in use is shown as enabled even if CanUse refuses it; whether it can be
        // clicked depends on m_isUsable alone.
        ShowEnabled(row, m_isUsable.back() || isInUse);
    }
    m_nSelectNo = NONE;
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

void BattingCenter_HelpSkillDialog::DoOpenCallback() {
    UtilUIDialogBase::DoOpenCallback();
    for (size_t i = 0; i < m_arrList.size(); ++i) {
        m_arrList[i]->Get<Button>()->SetEnabled(m_isUsable[i]);
    }
}

void BattingCenter_HelpSkillDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // nNum is a place in Shown, so it is turned into the kind before it becomes the answer.
    m_nSelectNo = static_cast<int>(HelpSkillUse::Shown[nNum]);
    PlayOutAnimation(nullptr);
}

void BattingCenter_HelpSkillDialog::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
