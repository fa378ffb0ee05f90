/*
 * Puts a picture from an address or an image-server path into a widget, or empties the widget when
 * there is none.
 */
#include "game/ui/ServerPicture.h"

#include "game/app/Native.h"

namespace game {

void ShowServerPicture(const Ref<PictureView>& view, const std::string& url,
                       std::function<void()> callback) {
    if (url.empty())
        view->SetTexture(nullptr);
    else
        view->SetPicture(url);
    if (callback) callback();
}

void ShowServerImage(const Ref<PictureView>& view, const std::string& path,
                     std::function<void()> callback) {
    // An empty path stays empty; with the base address before it, it would no longer clear the
    // widget.
    ShowServerPicture(view, path.empty() ? path : Native::getImageBaseUrl() + path,
                      std::move(callback));
}

void ShowServerImage(const Ref<Node>&, const std::string&) {}

}  // namespace game
