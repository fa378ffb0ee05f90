#pragma once

#include "game/events/slugger/batting/YakyuBan_Target.h"

namespace game {

/// The field of panels, with the zones around it.
class Yakyuban_TargetPanelUI : public Component {
public:
    using BattingPanel = YakyuBanData::BattingPanel;
    using PanelType = YakyuBan::PanelType;
    using Action = std::function<void()>;

    /// A panel's size as a factor: a strong batter finds large hit panels and small out panels.
    static float Factor(EBATTING_RESULT result, int batterPower, int pitcherPower, float min,
                        float max);

    /// Lays all panels out. The callback hears of each touch.
    void initGameData(const YakyuBanData& data, const YakyuBan_Target::BallHitCallback& callback);
    Node& CreatePanel(const BattingPanel& panel);
    Node& CreatePanel(int id, PanelType type, float x, float z, float scale);
    static bool IsEnableHitPanel(const YakyuBan_Target& target, const YakyuBanData& data);

    /// A pitch begins: what an earlier one has touched counts again.
    void BeginPitch();
    /// The next batter comes: panels show as the server's status has them.
    void RefleshHitPanel(const YakyuBanData& data);
    void ResetOutPanel(YakyuBan_Target& target);

    // Sizes

    /// As the strengths of batter and pitcher want them, all at once. A routine may wait until the
    /// first has its new size.
    Answer<> ChangeTargetScale(const YakyuBanData& data);
    float GetTargetScale(const YakyuBan_Target& target, const YakyuBanData& data) const;
    void ResetTargetScale();
    void ChangeLuckyPanelScale(int id);

    // Changes. None when there is no such panel.

    Ref<YakyuBan_Target> SearchPanel(int id) const;
    /// An out panel becomes a hit panel.
    Ref<YakyuBan_Target> LuckyPanel(int id);
    /// Only a hit panel can become one.
    Ref<YakyuBan_Target> ChangeSpecialPanel(int id, bool playEffect);

    // For developers: which panels overlap at their largest size

    Routine PanelCheck_Debug();
    void Reset_Debug();
    void ForceResetOutPanelForDebug();

    const std::vector<Ref<YakyuBan_Target>>& Targets() const { return m_lstTarget; }

    FIELDS(m_lstTarget, m_PanelParent, m_HomeBase, m_HitPanel, m_OutPanel)

private:
    const BattingPanel* RecordOf(int id) const;

    std::vector<Ref<YakyuBan_Target>> m_lstTarget;  // the scene's zones, then panels
    Need<Node> m_PanelParent;
    Need<Node> m_HomeBase;
    Need<Node> m_HitPanel, m_OutPanel;  // templates
    std::vector<BattingPanel> m_PanelParam;
    float m_MaxScale = 0, m_MinScale = 0;
};

}  // namespace game
