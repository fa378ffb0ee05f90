/*
 * Gives static access to the resident managers, which ApplicationManager::Resident looks up by
 * node name, and to the application manager's timeouts and closing. The results may be null, so
 * callers have to check them.
 */
#pragma once

#include "game/app/ApplicationManager.h"
#include "game/app/Debug.h"
#include "game/data/UrlListEnum.h"

namespace game {

class FontManager;
class HttpController;
class SoundManager;
class TextureManager;

/// The way to the resident managers and the application manager. Whoever uses a manager includes
/// its header.
class App {
public:
    // The manager type is a template parameter so that the body is compiled only where it is
    // called. This header then gets by with the forward declarations above.
    template <class T = SoundManager>
    static const Ref<T>& Sound() {
        return ApplicationManager::Resident<T>("SoundManager");
    }
    template <class T = HttpController>
    static const Ref<T>& Http() {
        // The node's name differs from the class's: the lookup needs the former.
        return ApplicationManager::Resident<T>("HttpManager");
    }
    template <class T = TextureManager>
    static const Ref<T>& Texture() {
        const Ref<T>& found = ApplicationManager::Resident<T>("TextureManager");
        if (!found) Debug::LogWarning("TextureManager is null");
        return found;
    }
    template <class T = FontManager>
    static const Ref<T>& Font() {
        // Hands over a callback that runs Init on the manager it is given.
        return ApplicationManager::Resident<T>("FontManager", [](T& found) { found.Init(); });
    }

    // These do nothing while there is no application manager.

    static void SetTimeout(std::function<void()> action, float milliTime);
    static void DropAllTimeout();
    static void Close(UrlListEnum urlListNum, const std::optional<std::string>& jsonParam = {});
    static void Close(const std::optional<std::string>& url,
                      const std::optional<std::string>& jsonParam = {});
    static void CloseError(const std::optional<std::string>& url,
                           const std::optional<std::string>& jsonParam = {});
};

}  // namespace game
