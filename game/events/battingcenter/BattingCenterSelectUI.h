#pragma once

#include <vector>

#include "engine/input/Gestures.h"
#include "game/events/battingcenter/BattingCenterMachineSet.h"
#include "game/events/battingcenter/EnergySet.h"
#include "game/events/battingcenter/EventHeader.h"

namespace game {

class BattingCenter_TopScene;

/// The models of the machines, in the world behind the choice. Each wears the texture of the
/// event's bundle that has its name.
class BattingCenterPool : public Component {
public:
    void OnBegin() override;
    /// None past the end.
    Ref<Node> GetBattingMachineObject(int index) const;

    FIELDS(m_PoolBattingMachines)

private:
    std::vector<Ref<Node>> m_PoolBattingMachines;
};

/// The choice of a machine and a difficulty: one machine at a time, with arrows and swipes to the
/// others.
class BattingCenterSelectUI : public UtilUIBase {
public:
    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    void Setup(std::shared_ptr<BattingCenter::BattingCenterSelectData> data,
               BattingCenter_TopScene& scene);
    void Redraw();  // after a change of the data
    /// With the machine that was played last, if it lies further on: then it has moved.
    bool Show();
    void Hide();
    /// Announces the first machine that was locked then and isn't now.
    void ReleaseMachine(const std::vector<bool>& released);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickDifficulty(int machineLevel, int difficulty);
    void OnClickTreasure(int machineLevel);
    void OnClickRelease(int machineLevel);

    int CurrentMachine() const { return m_CurrentBattingMachineLevel; }
    /// "01:02:03", with the days in front of it.
    static std::string TimeText(int seconds);

    FIELDS(m_Header, m_LimitMissionOff, m_LimitMissionOn, m_LimitMissionOnLabel, m_MachineSet,
           m_BattingMachineParent, m_BattingMachineCountLabel, m_EnergySet, m_LeftArrow,
           m_RightArrow, m_Carousel, m_CarouselLock, m_Pool)

private:
    void FitSets();  // to the list of machines
    void OnSwipeEnd(const Swipe& swipe);
    void MoveMachineByLevel(int level, bool isFast = false);
    void ShowPlace();

    Need<BattingCenterEventHeader> m_Header;
    Need<Node> m_LimitMissionOff, m_LimitMissionOn;
    Need<Label> m_LimitMissionOnLabel;
    Need<Node> m_MachineSet;  // to copy
    Need<Node> m_BattingMachineParent;
    Need<Label> m_BattingMachineCountLabel;  // released and all
    Need<EnergySet> m_EnergySet;
    Need<Node> m_LeftArrow, m_RightArrow;
    std::vector<Ref<SpriteView>> m_Carousel, m_CarouselLock;  // a dot and a lock for each machine
    Need<BattingCenterPool> m_Pool;

    std::shared_ptr<BattingCenter::BattingCenterSelectData> m_BattingCenterData;
    Ref<BattingCenter_TopScene> m_SceneController;
    std::vector<Ref<BattingCenterMachineSet>> m_Sets;
    int m_CurrentBattingMachineLevel = 0;
};

}  // namespace game
