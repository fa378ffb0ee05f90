/*
 * Lights the ball, strike and out lamps up to the given counts and pulses those newly lit. Each
 * row remembers the count it last showed, which Light compares with the new one. Pulse and
 * StopPulses both return a lamp to scale 1.
 */
#include "game/livescore/PublicViewingCount.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(PublicViewingCount)

void PublicViewingCount::SetCount(int balls, int strikes, int outs, bool bAnimation) {
    Light(m_Ball, m_nBall, balls, "BALL", bAnimation);
    Light(m_Strike, m_nStrike, strikes, "STRIKE", bAnimation);
    Light(m_Out, m_nOut, outs, "OUT", bAnimation);
}

void PublicViewingCount::Light(const Lamps& lamps, int& shown, int count, const char* sprite,
                               bool bAnimation) {
    for (int i = 0; i < static_cast<int>(lamps.size()); ++i) {
        lamps[static_cast<size_t>(i)]->SetSprite(i < count ? sprite : "HOLE");
        // Going from 1 to 3 pulses the second and third lamps; going down pulses none.
        if (bAnimation && i >= shown && i < count) Pulse(lamps, i + 1);
    }
    shown = count;
}

void PublicViewingCount::Pulse(const Lamps& lamps, int number) {
    // Numbers start at 1; one past the row, such as 4 with three lamps, does nothing.
    if (number < 1 || number > static_cast<int>(lamps.size())) return;
    Node& lamp = lamps[static_cast<size_t>(number - 1)]->Owner();
    Tween::Stop(lamp);
    // A pulse stopped halfway leaves the lamp at another size, which the next one would otherwise
    // start from.
    lamp.SetLocalScale(Vec3(1));
    Tween::PunchScale(lamp, {0.8f, 0.8f, 0}, {.seconds = 1});
}

void PublicViewingCount::StopPulses() {
    for (const Lamps* lamps : {&m_Ball, &m_Strike, &m_Out}) {
        for (const auto& lamp : *lamps) {
            Tween::Stop(lamp);
            lamp->Owner().SetLocalScale(Vec3(1));
        }
    }
}

}  // namespace game
