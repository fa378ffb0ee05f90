#pragma once

#include <memory>
#include <optional>

#include "game/events/slugger/batting/RunnerModel.h"
#include "game/events/slugger/batting/Yakyuban_TargetPanelUI.h"
#include "game/events/slugger/hud/BattingYakyuBanUI.h"
#include "game/events/slugger/hud/RunnerUI.h"
#include "game/events/slugger/hud/YakyuBanRunnerStateUI.h"
#include "game/events/slugger/hud/YakyubanSkillUI.h"

namespace game {

namespace YakyuBan {

ENUM(SkillCameraType, HOME = 0, PANEL)

}  // namespace YakyuBan

/// Shows what happens between two pitches since the server's status asks for it: the special panel
/// of a new battle, and the batters' skills. They change the field, the runners and the record.
class YakyuBanSkills : public Component {
public:
    /// Field and HUD show the battle already. The special panel of one that goes on is there at
    /// once.
    void Init(std::shared_ptr<YakyuBanData> data, bool isNewBattle);

    /// All that are due, one after the other.
    Routine ShowSkillCutIn();
    /// While the home run flies that the batter's skill has granted.
    Routine ShowChance();

    FIELDS(m_PanelUI, m_BattingUI, m_RunnerUI, m_RunnerPositioner, m_RunnerStateUI, m_SkillUI,
           m_HomeBase, m_SkillCamera, m_SkillCameraPosition)

private:
    Routine ChangeSpecialPanel(int panelId);
    Routine Skill_Steal();
    Routine Skill_Lucky();
    void SetSkillCamera(const Node& target, YakyuBan::SkillCameraType type);
    Vec3 SetSkillCameraPosition(const Node& target, YakyuBan::SkillCameraType type) const;

    Need<Yakyuban_TargetPanelUI> m_PanelUI;
    Need<BattingYakyuBanUI> m_BattingUI;
    Need<RunnerUI> m_RunnerUI;
    Need<BattingYakyuBanRunnerPositioner> m_RunnerPositioner;
    Need<YakyuBanRunnerStateUI> m_RunnerStateUI;
    Need<YakyubanSkillUI> m_SkillUI;
    Need<Node> m_HomeBase;
    Need<Node> m_SkillCamera;
    Vec3 m_SkillCameraPosition{0, 9, -30};  // from a panel

    std::shared_ptr<YakyuBanData> m_Data;
    std::optional<int> m_SpecialPanelId;  // still to be announced
};

}  // namespace game
