#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/Node.h"
#include "engine/core/Ref.h"

namespace host {

/// What a player sees and can touch, for play scripts.
class Sight {
public:
    /// The visible nodes of that name or path. "Dialog/OK" is an OK anywhere below a Dialog,
    /// "/Root/Dialog/OK" exactly that one.
    static std::vector<engine::Ref<engine::Node>> Find(std::string_view path);

    /// The middle of the node on the screen, in pixels from the bottom left.
    /// Throws std::runtime_error that says why a finger can't reach the node there.
    static engine::Vec2 TouchPoint(const engine::Node& node);

    /// What the node and those below it have to read, a line each.
    static std::string TextOf(const engine::Node& node);

    /// Visible names that the path may mean, such as "Ok, OkButton"; without any, the buttons.
    static std::string NamesLike(std::string_view path);
};

}  // namespace host
