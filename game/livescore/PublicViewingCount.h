#pragma once

#include <array>
#include <vector>

#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// Lamps for balls, strikes and outs.
class PublicViewingCount : public Component {
public:
    /// With `bAnimation` those that light up now swell.
    void SetCount(int balls, int strikes, int outs, bool bAnimation);
    // The lamp of that number, from 1; nothing when there is none.
    void PulseBall(int number) { Pulse(m_Ball, number); }
    void PulseStrike(int number) { Pulse(m_Strike, number); }
    void PulseOut(int number) { Pulse(m_Out, number); }
    void StopPulses();

    FIELDS(m_Ball, m_Strike, m_Out)

private:
    using Lamps = std::vector<Ref<SpriteView>>;

    void Light(const Lamps& lamps, int& shown, int count, const char* sprite, bool bAnimation);
    void Pulse(const Lamps& lamps, int number);

    Lamps m_Ball, m_Strike, m_Out;
    int m_nBall = 0, m_nStrike = 0, m_nOut = 0;
};

}  // namespace game
