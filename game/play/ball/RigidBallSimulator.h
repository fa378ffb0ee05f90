#pragma once

#include "engine/graphics/Material.h"
#include "game/app/BattingResult.h"

namespace game {

class RigidBall;

/// For developers: launches balls at the press of a button.
class RigidBallSimulator : public Component {
public:
    void OnBegin() override;
    void OnDebugGui() override;

    void Impact();

    FIELDS(m_RigidBall, m_BallMaterial, m_Power, m_Phi, m_Theta, m_Result)

private:
    Need<RigidBall> m_RigidBall;
    Ref<Material> m_BallMaterial;
    float m_Power = 45;              // metres per second
    float m_Phi = 35, m_Theta = 90;  // degrees above the ground, and from the right
    BattingResult m_Result = BattingResult::HOMERUN;
};

}  // namespace game
