#pragma once

#include <functional>
#include <string>

#include "game/Game.h"

namespace game {

/// Dresses figures in the pictures of their clubs, from the image server. A part whose picture is
/// still to come, or can't be had, has a colour of its own.
class TeamPictures {
public:
    // Onto the first material whose name begins so.

    static void ShowUniform(const Ref<Node>& body, const std::string& material, int64_t teamId);
    static void ShowSkin(const Ref<Node>& body, const std::string& material,
                         const std::string& race);

    // Onto the first material.

    static void ShowHelmet(const Ref<Node>& head, int64_t teamId);  // or cap
    static void ShowWristband(const Ref<Node>& wristband, int64_t teamId);
    /// `then` runs once it shows, or can't be had; again when it comes later all the same.
    static void ShowDigit(const Ref<Node>& plane, int64_t teamId, int digit,
                          std::function<void(bool isShown)> then);

    /// For a figure that goes: its materials are its own since it was dressed.
    static void Release(const Ref<Node>& model);
};

}  // namespace game
