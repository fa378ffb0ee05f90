/*
 * Ends a failed game by a forced scene change to the top of the event, and gets pictures either
 * from the image server into a view or from the event's bundle as a texture.
 */
#include "game/events/panelpitching/StruckoutUtil.h"

#include "game/app/App.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/TextureManager.h"

namespace game::Struckout {

void StruckoutUtil::OnRecieveError() {
    SceneManager::I()->ForceChangeScene(
        SceneManager::GetToGameArg(SceneType::STRUCK_OUT_TOP, ScreenAnimation::Type::BLACK_FADE));
}

void StruckoutUtil::ShowPicture(const Ref<PictureView>& view, const std::string& path) {
    // As long as there is no texture manager, the view keeps what it shows.
    if (const auto& pictures = App::Texture()) pictures->load(view, path);
}

Ref<Texture> StruckoutUtil::BundledPicture(const std::string& name) {
    const auto& bundles = AssetBundleManager::order();
    return bundles ? bundles->Load<Texture>(AssetBundleId::STRUCK_OUT, name) : nullptr;
}

}  // namespace game::Struckout
