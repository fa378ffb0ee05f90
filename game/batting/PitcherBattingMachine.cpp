#include "game/batting/PitcherBattingMachine.h"

#include "game/play/PlayLater.h"

namespace game {

COMPONENT(PitcherBattingMachine)

void PitcherBattingMachine::OnBegin() {
    for (const auto& machine : m_listMachine) {
        if (machine && machine != m_Model) machine->SetActive(false);
    }
}

void PitcherBattingMachine::InitParam(EBATTINGMACHINE_TYPE type) {
    constexpr float ReleaseTime = 3900;  // ms, at speed 1
    if (!m_Model || type != m_eMachineType) {
        if (m_Model) m_Model->SetActive(false);
        m_Model = m_listMachine.at(static_cast<size_t>(type));
        m_Model->SetActive(true);
        m_Model->SetParent(&Owner());
        m_Ball = m_Model->FindDeep("ball");  // machines that pitched before are here, too
        m_Animator = m_Model->GetBelow<engine::Animator>(Include::Inactive);
        m_Animator->speed = m_fSpeed;
        m_MotionTime = {3000, ReleaseTime / m_fSpeed, 3000};
    }
    m_cBallRelasePoint = m_Model->Find("ReleasePoint")->Position();
    m_MotionType = {};
    m_Animator->SetFloat("MotionType", 0);
}

void PitcherBattingMachine::OnStartPitchingCallback() {
    constexpr float BeforeRelease = 150;  // ms: the throw is heard a little earlier
    PitcherModelBase::OnStartPitchingCallback();
    PlayLater(*this, "76", m_MotionTime.ReleaseTime - BeforeRelease);
}

}  // namespace game
