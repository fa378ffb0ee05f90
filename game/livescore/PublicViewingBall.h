#pragma once

#include <optional>

#include "game/Game.h"
#include "game/livescore/PublicViewingData.h"

namespace game {

/// A batted ball over the picture of the field.
class PublicViewingBall : public Component {
public:
    struct Flight {
        int direction = 0, distance = 0;  // as GameAtBatResultData has them
        PublicViewing::BattedBall type{};
        float bounce = 1;  // above 1: it goes on behind the point where it comes down
    };

    /// What wasn't measured follows from who played the ball; none when it wasn't hit.
    static std::optional<Flight> FlightOf(const PublicViewing::GameAtBatResultData& result);

    void Fly(const PublicViewing::GameAtBatResultData& result);
    void Hide();

    FIELDS(m_HomeBase, m_CenterHRPos, m_LeftHRPos, m_RightHRPos, m_DistanceRate, m_FlyHeight)

private:
    Vec3 m_HomeBase{0}, m_CenterHRPos{0}, m_LeftHRPos{0}, m_RightHRPos{0};  // the fence
    float m_DistanceRate = 1;  // units for one of the distance
    float m_FlyHeight = 60;
};

}  // namespace game
