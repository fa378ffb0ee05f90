#pragma once

#include <functional>

#include "game/Game.h"
#include "toolkit/PanelPart.h"

namespace game::PlayersDictionary {

/// How the dictionary's pages and dialogs come and go: a frame grows, then what stands in it
/// appears; and the other way round.
struct FrameMotion {
    using Action = std::function<void()>;  // may be empty

    static void Open(Node& frame, toolkit::PanelPart& contents, Action onEnd);
    static void Close(Node& frame, toolkit::PanelPart& contents, Action onEnd);
    /// Closed, at once.
    static void Reset(Node& frame, toolkit::PanelPart& contents);
};

}  // namespace game::PlayersDictionary
