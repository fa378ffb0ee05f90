/*
 * Shows one machine as a panel with difficulty buttons and keeps its model lined up with it. Setup
 * fills in the data, MoveTo places or slides the panel, and each frame the model takes the panel's
 * position while the buttons chase it. Clicks go to the select screen with the level stored by
 * Setup.
 */
#include "game/events/battingcenter/BattingCenterMachineSet.h"

#include <cmath>

#include "engine/motion/Tween.h"
#include "game/events/battingcenter/BattingCenterSelectUI.h"
#include "game/ui/Screens.h"
#include "toolkit/RowList.h"

namespace game {

COMPONENT(BattingCenterMachineSet)

void BattingCenterMachineSet::Setup(const Machine& machine, const Event& event,
                                    const Ref<Node>& model, BattingCenterSelectUI& screen) {
    constexpr float MACHINE_RELEASE_SCALE = 1.2f, MACHINE_NO_RELEASE_SCALE = 0.8f;
    m_Level = machine.level;
    m_Model = model;
    m_Screen = &screen;
    if (model) {
        const float scale = machine.released ? MACHINE_RELEASE_SCALE : MACHINE_NO_RELEASE_SCALE;
        model->SetLocalScale(Vec3(scale));
    }
    m_Name->SetText(machine.name);
    m_Info[0]->SetText(machine.speed);
    m_Info[1]->SetText(machine.breakingBall ? "あり" : "なし");
    m_Info[2]->SetText(machine.specialBall ? "あり" : "なし");
    for (const auto& displayer : m_Displayers) displayer->Update(machine, event);
    m_Complete->SetActive(machine.released && machine.IsComplete());
    m_TreasureButton->SetActive(machine.treasureItem.has_value());
    // The index is the difficulty's number, so the buttons must be listed in the order of the
    // enum.
    for (size_t i = 0; i < m_Difficulties.size(); ++i) {
        SetupDifficulty(*m_Difficulties[i], machine, event,
                        static_cast<BattingCenter::DIFFICULTY>(i));
    }
}

void BattingCenterMachineSet::SetupDifficulty(const Node& button, const Machine& machine,
                                              const Event& event,
                                              BattingCenter::DIFFICULTY difficulty) {
    const auto found = machine.difficultyList.find(difficulty);
    const bool isThere = found != machine.difficultyList.end();
    m_Difficulties[static_cast<size_t>(difficulty)]->SetActive(isThere);
    if (!isThere) return;
    const bool isLimit = event.limitMission.Is(machine.level, difficulty);
    button.Get<SpriteView>()->SetSprite(isLimit ? "challenge_pt2" : "challenge_normal");
    button.Get<Button>()->SetEnabled(machine.released);
    // Stays true only if each slot has its star. With three slots and two missions the third slot
    // has none, so the mark is off. Missions beyond the slots are neither shown nor counted.
    bool isComplete = true;
    const auto& missions = found->second.missions;
    const int slots = button.Find("Stars")->ChildCount();
    for (int i = 0; i < slots; ++i) {
        const bool isKnown = i < static_cast<int>(missions.size());
        const bool hasStar = machine.released && isKnown && missions[i].complete;
        button.Find(fmt::format("Stars/Star{}", i))->SetActive(hasStar);
        const std::string text = isKnown ? missions[i].description : "";
        SetText(button, fmt::format("Mission{}", i), hasStar ? "[99ff00]" + text + "[-]" : text);
        isComplete = isComplete && hasStar;
    }
    button.Find("Complete")->SetActive(isComplete);
    ShowEnabled(button, machine.released);
}

void BattingCenterMachineSet::MoveTo(float x, float seconds) {
    // A slide still under way would overwrite the new position, so it is stopped first.
    Tween::Stop(m_Panel);
    // An instant move takes the buttons along, else OnFrame would let them trail in from their old
    // place.
    if (seconds <= 0) {
        m_Panel->SetLocalPosition({x, 0, 0});
        for (const auto& button : m_Difficulties) {
            const Vec3 place = button->LocalPosition();
            button->SetLocalPosition({x, place.y, place.z});
        }
        return;
    }
    Tween::Move(m_Panel, {.x = x}, {.seconds = seconds, .easing = Easing::Linear, .local = true});
}

void BattingCenterMachineSet::OnDisable() {
    // OnFrame switches the model on through ShowModel, so it has to be switched off here when the
    // frames stop.
    if (m_Model) m_Model->SetActive(false);
}

void BattingCenterMachineSet::ShowModel() {
    constexpr float unitsPerMetre = 150;
    if (!m_Model) return;
    Vec3 place = m_Model->LocalPosition();
    // Converts panel units to world units: a panel at x 300 puts the model at 2.
    place.x = m_Panel->LocalPosition().x / unitsPerMetre;
    m_Model->SetLocalPosition(place);
    m_Model->SetActive(true);
}

void BattingCenterMachineSet::OnFrame() {
    constexpr float DIFFICULTYLIST_CHASE_SPEED = 0.4f;  // of the way, 30 times a second
    ShowModel();
    float x = m_Panel->LocalPosition().x;
    // Makes the chase independent of the frame rate. At 30 frames a second the share is 0.4; at 60
    // it is about 0.225, and two such steps leave the same 0.6 of the way.
    const float share = 1 - std::pow(1 - DIFFICULTYLIST_CHASE_SPEED, Time::Delta() * 30);
    for (const auto& button : m_Difficulties) {
        Vec3 place = button->LocalPosition();
        place.x += (x - place.x) * share;
        button->SetLocalPosition(place);
        // The next button chases this one and not the panel. With the panel at 100, buttons at 0
        // and a share of 0.4, they move to 40, 16 and 6.4.
        x = place.x;
    }
}

void BattingCenterMachineSet::OnClickSelect(const Ref<Node>&, int nNum) {
    m_Screen->OnClickDifficulty(m_Level, nNum);
}

void BattingCenterMachineSet::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "TreasureLineup") m_Screen->OnClickTreasure(m_Level);
    if (obj->Name() == "ReleaseButton") m_Screen->OnClickRelease(m_Level);
}

}  // namespace game
