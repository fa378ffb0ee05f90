#pragma once

#include "game/Game.h"

namespace game {

/// A part of a scene in a file of its own: the component at the top of that file, on a copy of the
/// template ui/SubScene. A SubSceneRoot shows one of them at a time.
class SubScene : public Component {
public:
    /// Each time it comes up, behind a cover if there is one. Touches are free.
    virtual void Show() { Owner().SetActive(true); }
    virtual void Hide() { Owner().SetActive(false); }
};

}  // namespace game
