/*
 * Shows the batting machines one at a time and moves sideways between them. Setup takes the data
 * that the scene shares, and Redraw first fits the number of sets to the list of machines and then
 * fills header, sets and counter from it. MoveMachineByLevel alone changes the current index, and
 * ShowPlace then brings arrows, dots and locks in line with it. Popups, the release of a machine
 * and the way into the cage are left to the scene controller. Setup has to come before Redraw and
 * the buttons, which use the data without a check.
 */
#include "game/events/battingcenter/BattingCenterSelectUI.h"

#include <algorithm>

#include "engine/graphics/Renderer.h"
#include "game/events/battingcenter/BattingCenter_TopScene.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(BattingCenterPool)
COMPONENT(BattingCenterSelectUI)

using BattingCenter::BattingCenterSelectData;

void BattingCenterPool::OnBegin() {
    const auto& bundles = AssetBundleManager::order();
    for (const auto& model : m_PoolBattingMachines) {
        model->SetActive(false);
        // Without the bundles the models are still hidden, but keep the textures they came with.
        if (!bundles) continue;
        const auto texture =
            bundles->Load<Texture>(AssetBundleId::BATTING_CENTER2016, model->Name());
        // The model was switched off just above, so the search has to take in inactive parts.
        for (const auto& part : model->GetAllBelow<Renderer>(Include::Inactive)) {
            if (part->Owner().Name() != "ball") part->OwnMaterial()->mainTexture = texture;
        }
    }
}

Ref<Node> BattingCenterPool::GetBattingMachineObject(int index) const {
    // The list of machines may be longer than the pool; the sets beyond it get no model. The index
    // must not be negative.
    if (index >= static_cast<int>(m_PoolBattingMachines.size())) return nullptr;
    return m_PoolBattingMachines[index];
}

// What it shows

void BattingCenterSelectUI::Setup(std::shared_ptr<BattingCenterSelectData> data,
                                  BattingCenter_TopScene& scene) {
    m_BattingCenterData = std::move(data);
    m_SceneController = &scene;
    // Outside the event no sets are built. The data is kept all the same, and OnFrame shows the
    // energy from it.
    if (!m_BattingCenterData->eventInfo.inEventSession) return;
    Redraw();
}

// Makes one set for each machine that also has a dot: 7 machines and 5 dots give 5 sets. An index
// into m_Sets is therefore valid for the machines and the dots, too.
void BattingCenterSelectUI::FitSets() {
    const size_t count =
        std::min(m_BattingCenterData->battingMachineDatas.size(), m_Carousel.size());
    if (count == m_Sets.size()) return;
    // Sets go from the back, so the index of those that stay doesn't change.
    for (; m_Sets.size() > count; m_Sets.pop_back()) World::Destroy(&m_Sets.back()->Owner());
    while (m_Sets.size() < count) {
        Node& set = AddChild(*m_BattingMachineParent, *m_MachineSet);
        set.SetName(fmt::format("BattingMachineSet{}", m_Sets.size()));
        set.SetActive(true);
        m_Sets.push_back(set.Get<BattingCenterMachineSet>());
    }
    // The old index may now lie past the end; the move clamps it and puts new sets in their places
    // without animation.
    MoveMachineByLevel(m_CurrentBattingMachineLevel, true);
}

void BattingCenterSelectUI::Redraw() {
    const BattingCenterSelectData& data = *m_BattingCenterData;
    const auto& machines = data.battingMachineDatas;
    // Must come first: the loop below takes a machine for each set.
    FitSets();
    m_Header->Show(data);
    m_LimitMissionOff->SetActive(!data.limitMission.isRunning);
    m_LimitMissionOn->SetActive(data.limitMission.isRunning);
    for (size_t i = 0; i < m_Sets.size(); ++i) {
        m_Sets[i]->Setup(machines[i], data, m_Pool->GetBattingMachineObject(static_cast<int>(i)),
                         *this);
    }
    // Counts the whole list, even machines that got no set.
    const auto released =
        std::ranges::count_if(machines, &BattingCenter::BattingMachineData::released);
    m_BattingMachineCountLabel->SetText(fmt::format("[99ff00]{}[-]/{}", released, machines.size()));
    ShowPlace();
}

void BattingCenterSelectUI::ShowPlace() {
    const int last = static_cast<int>(m_Sets.size()) - 1;
    m_LeftArrow->SetActive(m_CurrentBattingMachineLevel > 0);
    m_RightArrow->SetActive(m_CurrentBattingMachineLevel < last);
    for (int i = 0; i < static_cast<int>(m_Carousel.size()); ++i) {
        const bool isThere = i <= last;
        m_Carousel[i]->SetEnabled(isThere);
        const float alpha = i == m_CurrentBattingMachineLevel ? 1 : 0.35f;
        m_Carousel[i]->SetAlpha(alpha);
        m_CarouselLock[i]->SetAlpha(alpha);
        // The test of isThere comes first, as it keeps the index inside the list. Before Setup
        // there are no sets, so the data, still null, isn't touched.
        m_CarouselLock[i]->SetEnabled(isThere &&
                                      !m_BattingCenterData->battingMachineDatas[i].released);
    }
}

void BattingCenterSelectUI::OnFrame() {
    if (!m_BattingCenterData) return;
    // Asked anew in each frame, because the energy is worked out from the clock and grows without
    // a new reply.
    m_EnergySet->SetEnergy(m_BattingCenterData->myData);
    const auto& mission = m_BattingCenterData->limitMission;
    if (mission.isRunning) m_LimitMissionOnLabel->SetText(TimeText(mission.RestNow()));
}

// Days appear only from one full day on: 93784 seconds give "1.02:03:04", 3723 give "01:02:03".
std::string BattingCenterSelectUI::TimeText(int seconds) {
    const int days = seconds / 86'400;
    const std::string time =
        fmt::format("{:02}:{:02}:{:02}", seconds / 3600 % 24, seconds / 60 % 60, seconds % 60);
    return days > 0 ? fmt::format("{}.{}", days, time) : time;
}

// Coming and going

bool BattingCenterSelectUI::Show() {
    Owner().SetActive(true);
    const int before = m_CurrentBattingMachineLevel;
    // MachineIndex may lie past the last set. The move clamps it, so the result compares where the
    // screen has ended up, not what was asked for.
    MoveMachineByLevel(std::max(before, BattingCenterSelectData::MachineIndex), true);
    return m_CurrentBattingMachineLevel != before;
}

void BattingCenterSelectUI::Hide() {
    Owner().SetActive(false);
}

// The flags must be taken before the new reply is read, since they are compared with the current
// data. If the flags were {true, false, false} and all three are released now, there is one popup
// and a move to index 1. A machine that the old list lacked isn't announced.
void BattingCenterSelectUI::ReleaseMachine(const std::vector<bool>& released) {
    const auto& machines = m_BattingCenterData->battingMachineDatas;
    for (size_t i = 0; i < std::min(released.size(), machines.size()); ++i) {
        if (released[i] || !machines[i].released) continue;
        m_SceneController->ShowReleasePopup();
        return MoveMachineByLevel(static_cast<int>(i));
    }
}

// From machine to machine

void BattingCenterSelectUI::OnEnable() {
    // Bound to enabling, so that a hidden screen doesn't react to swipes.
    World::Get<SceneGestures>().onSwipeEnd.Add(this, &BattingCenterSelectUI::OnSwipeEnd);
}

void BattingCenterSelectUI::OnDisable() {
    World::Get<SceneGestures>().onSwipeEnd.Remove(this);
}

void BattingCenterSelectUI::OnSwipeEnd(const Swipe& swipe) {
    constexpr float least = 150;  // units
    // Pixels become units of the interface, so the threshold doesn't depend on the resolution: 300
    // pixels at 2 per unit are 150 units, just too few.
    const float distance = swipe.Direction().x / UiRoot::Of(Owner())->PixelsPerUnit();
    if (std::abs(distance) <= least) return;
    // A swipe to the right pulls in the machine on the left, hence the minus.
    MoveMachineByLevel(m_CurrentBattingMachineLevel + (distance > 0 ? -1 : 1));
}

void BattingCenterSelectUI::MoveMachineByLevel(int level, bool isFast) {
    constexpr float MACHINSET_MOVE_SPEED = 0.25f;  // seconds
    const int last = static_cast<int>(m_Sets.size()) - 1;
    // Callers may pass an index past either end. Without sets last is -1, and std::clamp needs an
    // upper bound that isn't below the lower one.
    level = std::clamp(level, 0, std::max(last, 0));
    const int from = std::exchange(m_CurrentBattingMachineLevel, level);
    const auto outside = static_cast<float>(2 * UiRoot::Of(Owner())->DesignWidth());
    for (int i = 0; i <= last; ++i) {
        // Only the two that can be seen need the time.
        const bool isSeen = i == from || i == level;
        // From 0 to 3, set 0 slides out to the left and 3 comes in from the right, while 1 and 2
        // change sides at once.
        m_Sets[i]->MoveTo(i == level  ? 0
                          : i < level ? -outside
                                      : outside,
                          isSeen && !isFast && from != level ? MACHINSET_MOVE_SPEED : 0);
    }
    ShowPlace();
    // No sound when an end was reached already or the move was not animated.
    if (from != level && !isFast) GuiSoundHelper::PlayNoSound();
}

// Buttons

/// The buttons of the machines call here, too; each machine answers to them itself.
void BattingCenterSelectUI::OnClickSelect(const Ref<Node>& obj, int) {
    if (obj == m_LeftArrow) MoveMachineByLevel(m_CurrentBattingMachineLevel - 1);
    if (obj == m_RightArrow) MoveMachineByLevel(m_CurrentBattingMachineLevel + 1);
}

void BattingCenterSelectUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_SceneController->ChangeSituation(BattingCenter_TopScene::BATTING_CENTER_SITUATION::ENTRANCE);
}

void BattingCenterSelectUI::OnClickDifficulty(int machineLevel, int difficulty) {
    // While the machines move a finger can meet the buttons of another one.
    if (machineLevel != m_CurrentBattingMachineLevel) return;
    GuiSoundHelper::PlayOKSound();
    // An interrupted play goes first; if it is resumed, the energy isn't looked at and the tapped
    // difficulty isn't used.
    if (m_SceneController->ResumePlay()) return;
    // Counts the energy as of now, including points regained since the reply.
    if (m_BattingCenterData->myData.GetEnergyCount() < 1) {
        m_SceneController->ShowEnergyRecoveryPopup();
    } else {
        m_SceneController->GotoBattingCenterBattingScene(machineLevel, difficulty);
    }
}

void BattingCenterSelectUI::OnClickTreasure(int machineLevel) {
    const auto& treasure = m_BattingCenterData->battingMachineDatas.at(machineLevel).treasureItem;
    if (!treasure) return;
    GuiSoundHelper::PlayOKSound();
    m_SceneController->ShowTreasureLineupDialog(*treasure);
}

void BattingCenterSelectUI::OnClickRelease(int machineLevel) {
    GuiSoundHelper::PlayOKSound();
    m_SceneController->ReleaseMachine(machineLevel);
}

void BattingCenterSelectUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Parent().Get() != &Owner()) return;  // a machine's
    GuiSoundHelper::PlayOKSound();
    const auto& mission = m_BattingCenterData->limitMission;
    if (obj->Name() == "RecoveryEnergyButton") m_SceneController->ShowEnergyRecoveryPopup();
    // The move clamps the index, so a mission on a machine without a set leads to the nearest end.
    if (obj->Name() == "LimitMissionButton") MoveMachineByLevel(mission.machineLevel);
    if (obj->Name() == "LimitMissionOffButton") {
        m_SceneController->ShowCommonPopup(
            "Pt2倍", mission.startTime.empty()
                         ? "Pt2倍は\n全て終了いたしました！"
                         : fmt::format("次回の開催は\n{} からです！", mission.startTime));
    }
}

}  // namespace game
