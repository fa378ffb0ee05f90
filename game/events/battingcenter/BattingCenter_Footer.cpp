/*
 * Shows missions, help skills and their remaining effect, and passes taps on to the batting scene.
 * SetBattingScene must come before the first tap, and InitList before SetCount for the same row.
 */
#include "game/events/battingcenter/BattingCenter_Footer.h"

#include "game/events/battingcenter/BattingCenter_BattingScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/RowList.h"

namespace game {

COMPONENT(BattingCenter_Footer)

void BattingCenter_Footer::InitList(const BattingCenter_Data::Mission& mission) {
    // The size before the push is the new mission's index, in the list and among the row nodes
    // alike. SetCount reads the list, so the push comes first.
    const auto row = static_cast<int>(m_lstMissionList.size());
    m_lstMissionList.push_back(mission);
    m_arrMission[row]->SetActive(true);
    SetText(*m_arrMission[row], "name", mission.description);
    SetCount(row, mission.m_nStartCount);
}

void BattingCenter_Footer::SetCount(int row, int count) {
    const BattingCenter_Data::Mission& mission = m_lstMissionList[row];
    // Capped at the goal: 7 of 5 shows as 5/5. A mission cleared in an earlier play keeps its mark
    // even at 2/5.
    const int shown = std::min(count, mission.clearCount);
    m_arrMission[row]->Find("Clear")->SetActive(mission.cleared || shown >= mission.clearCount);
    SetText(*m_arrMission[row], "count", fmt::format("{}/{}", shown, mission.clearCount));
}

void BattingCenter_Footer::EnableHelpSkillButton(bool enabled) {
    m_cHelpSkillButton->Get<Button>()->SetEnabled(enabled);
    ShowEnabled(*m_cHelpSkillButton, enabled);
}

void BattingCenter_Footer::SetHelpSkillCount(int number) {
    for (size_t i = 0; i < m_arrSkillCount.size(); ++i) {
        // With 2 uses left, icons 0 and 1 are lit.
        m_arrSkillCount[i]->SetEnabled(static_cast<int>(i) < number);
    }
}

void BattingCenter_Footer::SetUseSkill(const std::vector<BattingCenter::HelpSkillData>& skills) {
    for (size_t i = 0; i < m_arrUseSkill.size(); ++i) {
        // Rows beyond the list are hidden and skipped, since they have no skill to read; skills
        // beyond the rows aren't shown.
        m_arrUseSkill[i]->SetActive(i < skills.size());
        if (i >= skills.size()) continue;
        SetText(*m_arrUseSkill[i], "Face/Name",
                BattingCenter_HelpSkill::GetHelpSkillName(skills[i].m_eType));
        SetText(*m_arrUseSkill[i], "Face/Count", fmt::format("{}回", skills[i].m_nEnableCount));
    }
}

void BattingCenter_Footer::EnableBattingMachineHp(bool visible) {
    m_MachineHp->SetActive(visible);
}

void BattingCenter_Footer::OnClickMisc(const Ref<Node>& obj) {
    // Any name containing "pause" counts, but the skill button must match exactly. Other nodes are
    // ignored without a sound.
    const bool isPause = obj->Name().find("pause") != std::string::npos;
    if (!isPause && obj->Name() != "HelpSkillButton") return;
    GuiSoundHelper::PlayOKSound();
    if (isPause) {
        m_cBattingScene->TogglePause(true);
    } else {
        m_cBattingScene->ShowHelpSkillDialog();
    }
}

}  // namespace game
