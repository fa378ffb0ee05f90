/*
 * Lets a pitcher or a throwing machine do the pitching, depending on whether pitcher data is
 * given. The function stored in PitcherModelCalls::InitYakyuban passes that data to initParam,
 * which keeps it. Whether the kept pointer is null later decides where the ball is released.
 */
#include "game/events/slugger/batting/PitcherModel_YakyuBAN.h"

#include "game/batting/MachineFigure.h"
#include "game/play/players/PitcherModelCalls.h"

namespace game {

COMPONENT(PitcherModel_YakyuBAN)

FILL_CALLS(PitcherModelCalls::InitYakyuban = [](PitcherModelBase& model,
                                                const std::shared_ptr<PitcherParam>& param) {
    auto* pitcher = dynamic_cast<PitcherModel_YakyuBAN*>(&model);
    if (pitcher) pitcher->initParam(param);
})

void PitcherModel_YakyuBAN::OnBegin() {
    for (const auto& machine : m_listMachine) {
        if (machine && machine != m_Model) machine->SetActive(false);
    }
}

void PitcherModel_YakyuBAN::initParam(const std::shared_ptr<PitcherParam>& param) {
    // ePitcherParam still holds the value of the previous call here, so this test has to come
    // before the assignment below. Null means that m_Model was not set up from pitcher data.
    if (!ePitcherParam && m_Model) {  // the machine makes room
        m_Model->SetActive(false);
        m_Model = nullptr;
    }
    ePitcherParam = param;
    if (param) {
        PitcherModel::InitParam(*param, false);
    } else {
        InitParam(EBATTINGMACHINE_TYPE::KYUDO);
    }
}

void PitcherModel_YakyuBAN::InitParam(EBATTINGMACHINE_TYPE type) {
    m_Model = m_listMachine.at(static_cast<size_t>(type));
    const MachineFigure figure(m_Model, Owner(), m_fSpeed);
    m_Ball = figure.ball;
    m_Animator = figure.animator;
    m_MotionTime = figure.motionTime;
    m_MotionType = {};
    m_cBallRelasePoint = figure.releasePoint;
}

void PitcherModel_YakyuBAN::OnStartPitchingCallback() {
    PitcherModelBase::OnStartPitchingCallback();
    MachineFigure::PlayThrow(*this, m_MotionTime.ReleaseTime);
}

Vec3 PitcherModel_YakyuBAN::GetBallReleasePoint() {
    // m_cBallRelasePoint is filled by the machine's InitParam alone, so a pitcher has to ask the
    // base class.
    return ePitcherParam ? PitcherModel::GetBallReleasePoint() : m_cBallRelasePoint;
}

}  // namespace game
