#pragma once

#include <functional>

#include "game/Game.h"

namespace game {

/// A plain pause menu, for buttons and clips of a scene to show and hide.
class PauseMenu : public Component {
public:
    void Reset() { Owner().SetActive(false); }
    void Show(std::function<void()> onShowCallback);
    void Hide(std::function<void()> onHideCallback);
    /// Leaves it to the batting controller.
    void ForceHide();

    FIELDS(m_PauseBase, m_Shadow, m_Continue)
    METHODS(PauseMenu, Reset, ForceHide)

private:
    Ref<Node> m_PauseBase, m_Shadow, m_Continue;
};

}  // namespace game
