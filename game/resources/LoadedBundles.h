#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/SceneFile.h"
#include "engine/files/BundleCache.h"
#include "game/Game.h"

namespace game {

/// The bundles that are open, by name, one version of each.
class LoadedBundles {
public:
    void Put(std::string name, int version, std::unique_ptr<Bundle> bundle);
    /// Destroys all that came from it, too.
    void Unload(std::string_view name);

    bool Has(std::string_view name) const { return m_bundles.contains(name); }
    bool Has(std::string_view name, int version) const;

    /// None when the bundle has no such asset or, with an error line, isn't loaded.
    template <class T>
    Ref<T> Load(std::string_view bundle, std::string_view asset) const {
        if constexpr (std::is_same_v<T, Node>) {
            const auto found = Load<Template>(bundle, asset);
            return found ? &found->Root() : nullptr;
        } else {
            Bundle* const found = Find(bundle, asset);
            return found ? found->Load<T>(asset) : nullptr;
        }
    }

private:
    struct Loaded {
        std::unique_ptr<Bundle> bundle;
        int version;
    };

    Bundle* Find(std::string_view name, std::string_view asset) const;

    std::map<std::string, Loaded, std::less<>> m_bundles;
};

}  // namespace game
