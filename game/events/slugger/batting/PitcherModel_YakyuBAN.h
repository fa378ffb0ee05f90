#pragma once

#include <memory>
#include <vector>

#include "game/batting/PitcherModel.h"
#include "game/play/ball/EBATTINGMACHINE_TYPE.h"

namespace game {

/// The pitcher of another team, or a machine when the server names none.
class PitcherModel_YakyuBAN : public PitcherModel {
public:
    void OnBegin() override;

    void initParam(const std::shared_ptr<PitcherParam>& param);
    void InitParam(EBATTINGMACHINE_TYPE type);
    void OnStartPitchingCallback() override;
    Vec3 GetBallReleasePoint() override;

    FIELDS(m_listMachine, m_fSpeed)

private:
    std::vector<Ref<Node>> m_listMachine;  // by EBATTINGMACHINE_TYPE
    float m_fSpeed = 2;                    // of their animations
    Vec3 m_cBallRelasePoint{0};
    std::shared_ptr<PitcherParam> ePitcherParam;  // none for the machine
};

}  // namespace game
