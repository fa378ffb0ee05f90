#pragma once

#include <vector>

#include "game/batting/PitcherModelBase.h"
#include "game/play/ball/EBATTINGMACHINE_TYPE.h"

namespace game {

/// One of several machines that throw in place of a pitcher.
class PitcherBattingMachine : public PitcherModelBase {
public:
    void OnBegin() override;

    void InitParam(EBATTINGMACHINE_TYPE type);
    void OnStartPitchingCallback() override;
    Vec3 GetBallReleasePoint() override { return m_cBallRelasePoint; }

    FIELDS(m_listMachine, m_fSpeed, m_PutMachine, m_eMachineType)

private:
    std::vector<Ref<Node>> m_listMachine;  // by EBATTINGMACHINE_TYPE
    float m_fSpeed = 2;                    // of their animations
    std::vector<Ref<Node>> m_PutMachine;
    EBATTINGMACHINE_TYPE m_eMachineType = EBATTINGMACHINE_TYPE::NONE;
    Vec3 m_cBallRelasePoint{0};
};

}  // namespace game
