#pragma once

#include <vector>

#include "game/events/battingcenter/BattingCenter_Data.h"
#include "game/events/battingcenter/HelpSkillUse.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

class BattingCenter_BattingScene;

/// The bottom of the cage's screen: the missions, the help skills, and what they still do.
class BattingCenter_Footer : public UtilUIBase {
public:
    void SetBattingScene(BattingCenter_BattingScene& scene) { m_cBattingScene = &scene; }

    void InitList(const BattingCenter_Data::Mission& mission);  // in the next row
    void SetCount(int row, int count);

    void EnableHelpSkillButton(bool enabled);
    void SetHelpSkillCount(int number);  // uses left
    /// What is in effect, with the pitches that are left.
    void SetUseSkill(const std::vector<BattingCenter::HelpSkillData>& skills);
    void EnableBattingMachineHp(bool visible);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_arrMission, m_cHelpSkillButton, m_arrSkillCount, m_arrUseSkill, m_MachineHp)

private:
    std::vector<Ref<Node>> m_arrMission;
    Need<Node> m_cHelpSkillButton;
    std::vector<Ref<SpriteView>> m_arrSkillCount;
    std::vector<Ref<Node>> m_arrUseSkill;
    Need<Node> m_MachineHp;
    std::vector<BattingCenter_Data::Mission> m_lstMissionList;
    Ref<BattingCenter_BattingScene> m_cBattingScene;
};

}  // namespace game
