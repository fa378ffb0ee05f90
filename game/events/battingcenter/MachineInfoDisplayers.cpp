/*
 * Fills the parts of a machine's panel, each called through Update once it is known to belong
 * there.
 */
#include "game/events/battingcenter/MachineInfoDisplayers.h"

#include "game/app/UtilSystem.h"

namespace game {

COMPONENT(NormalMachineInfoDisplayer)
COMPONENT(NotBuyMachineInfoDisplayer)
COMPONENT(PointReleaseInfoDisplayer)
COMPONENT(RarityReleaseInfoDisplayer)

void NormalMachineInfoDisplayer::Show(const Machine& machine, const Event& event) {
    const bool isLimit = machine.level == event.limitMission.machineLevel;
    m_BackGround->SetSprite(isLimit ? "machine_pt2" : "machine_normal");
    m_LimitIcon->SetActive(isLimit);
    m_Discription->SetText(machine.description);
}

void NotBuyMachineInfoDisplayer::Show(const Machine& machine, const Event& event) {
    // Each part decides for itself, so the points and the rarity may show together.
    for (const auto& info : m_ReleaseInfos) info->Update(machine, event);
}

void PointReleaseInfoDisplayer::Show(const Machine& machine, const Event& event) {
    const int points = event.myData.totalEventPoint;
    NeedPoint->SetText(std::to_string(machine.releasePt));
    CurrentPoint->SetText(std::to_string(points));
    // With a releasePt of 500 the button appears from 500 points on, but not at all for a machine
    // that also has a rarity condition.
    m_ReleaseButton->SetActive(points >= machine.releasePt &&
                               machine.releaseRarityRank == Machine::NOT_VALID_VALUE);
}

void RarityReleaseInfoDisplayer::Show(const Machine& machine, const Event&) {
    // The rank is a valid one here, as ShouldBeShowed rules out NOT_VALID_VALUE.
    m_Discription->SetText(fmt::format("選手を[ffff00]{}レア[-]以上に成長させよう！",
                                       UtilSystem::RarityRankToString(machine.releaseRarityRank)));
}

}  // namespace game
