#pragma once

namespace game {

/// Times of pitched balls.
class PitchingUtil {
public:
    static constexpr int SlowestBall = 20;  // km/h: slower ones would hardly arrive

    /// Seconds from the pitcher's hand to the bat, at a speed in km/h.
    static float Speed2Time(float speed) { return 132.768f / speed; }
};

}  // namespace game
