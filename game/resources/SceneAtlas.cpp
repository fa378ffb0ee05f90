/*
 * Gives an atlas its texture from an asset bundle and takes it away again. The material's
 * `mainTexture` is also the mark of being loaded: LoadAtlas does nothing while it is set, and
 * tries again after a failure or UnloadAtlas.
 */
#include "engine/core/ClassInfo.h"
#include "game/app/SceneBase.h"
#include "game/resources/AssetBundleManager.h"
#include "toolkit/Atlas.h"

namespace game {

void SceneBase::LoadAtlas(const Ref<Atlas>& atlas, AssetBundleId bundle, const char* name) {
    if (!atlas || atlas->SpriteMaterial()->mainTexture) return;
    const auto texture = AssetBundleManager::order()->Load<Texture>(bundle, name);
    atlas->SpriteMaterial()->mainTexture = texture;
    if (!texture) {
        Log::Warning("the atlas {} stays empty: the bundle {} has no texture {}, or isn't loaded",
                     atlas->Name(), ToText(bundle), name);
    }
}

void SceneBase::UnloadAtlas(const Ref<Atlas>& atlas) {
    if (atlas) atlas->SpriteMaterial()->mainTexture = nullptr;
}

}  // namespace game
