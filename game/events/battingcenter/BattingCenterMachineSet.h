#pragma once

#include <vector>

#include "game/events/battingcenter/MachineInfoDisplayers.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class BattingCenterSelectUI;

/// One machine of the choice: its panel, its model in the world behind, and a button for each
/// difficulty. The buttons trail behind when it moves.
class BattingCenterMachineSet : public UtilUIBase {
public:
    using Machine = BattingCenter::BattingMachineData;
    using Event = BattingCenter::BattingCenterSelectData;

    void OnFrame() override;
    void OnDisable() override;

    /// `model` may be none. It shows while this does, in its place.
    void Setup(const Machine& machine, const Event& event, const Ref<Node>& model,
               BattingCenterSelectUI& screen);
    void MoveTo(float x, float seconds);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;  // a difficulty
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Panel, m_Name, m_Info, m_Displayers, m_Complete, m_TreasureButton, m_Difficulties)

private:
    void ShowModel();
    void SetupDifficulty(const Node& button, const Machine& machine, const Event& event,
                         BattingCenter::DIFFICULTY difficulty);

    Need<Node> m_Panel;
    Need<Label> m_Name;
    std::vector<Ref<Label>> m_Info;  // speed, breaking balls, special balls
    std::vector<Ref<MachineInfoDisplayerBase>> m_Displayers;
    Need<Node> m_Complete, m_TreasureButton;
    std::vector<Ref<Node>> m_Difficulties;

    int m_Level = 0;
    Ref<Node> m_Model;
    Ref<BattingCenterSelectUI> m_Screen;
};

}  // namespace game
