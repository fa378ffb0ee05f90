#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/Node.h"
#include "engine/core/Ref.h"

namespace toolkit {
class Widget;
}

namespace host {

/// What a player sees and can touch, for play scripts.
class Sight {
public:
    /// The visible nodes of that name or path. "Dialog/OK" is an OK anywhere below a Dialog,
    /// "/Root/Dialog/OK" exactly that one.
    static std::vector<engine::Ref<engine::Node>> Find(std::string_view path);

    /// Whether a part of the widget lies on the screen, in the windows of its panels, under nothing
    /// that hides it, and has a colour.
    static bool Shows(const toolkit::Widget& widget);

    /// The middle of the node on the screen, in pixels from the bottom left.
    /// Throws std::runtime_error that says why a finger can't reach the node there.
    static engine::Vec2 TouchPoint(const engine::Node& node);

    /// What the node and those below it have to read, a line each. Digits that are sprites make a
    /// number with those beside them.
    static std::string TextOf(const engine::Node& node);

    /// Visible names that the path may mean, such as "Ok, OkButton"; without any, the buttons. When
    /// all but its last name is there: the buttons below that, with their texts.
    static std::string NamesLike(std::string_view path);
};

}  // namespace host
