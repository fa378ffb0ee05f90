#pragma once

#include <vector>

#include "game/Game.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// The top of the cage's screen: balls left, points, what helps.
class BattingCenter_Header : public Component {
public:
    void SetBallNum(int number);
    void SetSenkyuGanLv(int level);  // the eye for special balls; 0: none
    /// In percent; the eye's mark takes its place when there is none.
    void SetPointUp(int percent);
    void SetEventPoint(int points);
    void SetLimitMissionVisible(bool visible);

    FIELDS(m_arrBall, m_BallNum, m_SenkyuGan, m_LimitMission, m_EventPoint, m_PointUp)

private:
    std::vector<Ref<SpriteView>> m_arrBall;
    Need<Label> m_BallNum;
    Need<Node> m_SenkyuGan, m_LimitMission;
    Need<Label> m_EventPoint;
    Need<Node> m_PointUp;
};

}  // namespace game
