#pragma once

#include <functional>
#include <string>

#include "game/app/Singleton.h"

namespace game {

/// Hands out stadiums. Each is a template in a bundle of its own, both named like the stadium type.
class StadiumBundleManager : public Singleton<StadiumBundleManager> {
public:
    using Callback = std::function<void(const Ref<Node>& stadium)>;

    /// Calls back with a copy of the receiver's own as soon as the bundle is loaded; with none when
    /// it holds no such template.
    void RequestPrefab(const std::string& name, Callback callback);
    Routine _RequestPrefab(std::string name, Callback callback);
    /// Calls back at once, with the template itself.
    void RequestPrefabNotWait(const std::string& name, Callback callback);

protected:
    void Initialize() override {}
};

}  // namespace game
