#pragma once

#include <string>

#include "game/app/Native.h"
#include "toolkit/PictureView.h"

namespace game {

/// Pictures of rows, which are used again for other entries.
struct ListPicture {
    /// Without an address the widget is empty: never the picture of an earlier entry.
    static void Show(const Ref<PictureView>& view, const std::string& url) {
        view->SetTexture(nullptr);
        if (!url.empty()) view->SetPicture(url);
    }
    /// A path on the image server.
    static void ShowImage(const Ref<PictureView>& view, const std::string& path) {
        Show(view, path.empty() ? path : Native::getImageBaseUrl() + path);
    }
};

}  // namespace game
