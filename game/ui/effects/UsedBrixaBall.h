#pragma once

#include <functional>

#include "game/Game.h"

namespace game {

/// A banner that slides through the middle of the screen when the player uses that ball. Its layout
/// has it outside the screen.
class UsedBrixaBall : public Component {
public:
    void OnWake() override { m_SimpleOrigin = Owner().LocalPosition(); }

    void Reset();
    /// OnShowAction runs when it stands in the middle.
    void ShowAnim(std::function<void()> OnShowAction, float delay);
    void HideAnim(float delay);

    bool IsSkipOverMessage = false;

private:
    Vec3 m_SimpleOrigin{0};
};

}  // namespace game
