#pragma once

#include <functional>
#include <string>

#include "game/Game.h"
#include "toolkit/PictureView.h"

namespace game {

using namespace toolkit;

/// Shows a picture by its URL, and calls back when it is there. Without a URL the widget shows
/// nothing, in place of what it had.
void ShowServerPicture(const Ref<PictureView>& view, const std::string& url,
                       std::function<void()> callback = {});

/// The same for a path on the image server.
void ShowServerImage(const Ref<PictureView>& view, const std::string& path,
                     std::function<void()> callback = {});

/// The same onto the first material of a model.
void ShowServerImage(const Ref<Node>& model, const std::string& path);

}  // namespace game
