#pragma once

#include <functional>

#include "game/Game.h"
#include "toolkit/CentreSnap.h"

namespace game {

using namespace toolkit;

/// A wheel with the digits 0 to 9, turned by the finger or by steps.
class SelectNumberInputs : public Component {
public:
    void OnWake() override;

    int Number() const { return m_NowNumber; }
    /// 10 is 0, and -1 is 9.
    void SetNumber(int number);
    void SetColour(Colour colour);

    std::function<void()> onTurned;  // by whomever

    FIELDS(m_Centre)

private:
    void OnCentre(const Ref<Node>& digit);

    Need<CentreSnap> m_Centre;  // its children are the digits, "00" to "09"
    int m_NowNumber = 0;
};

}  // namespace game
