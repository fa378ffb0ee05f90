/*
 * Builds the address of a team's or player's picture below the image base URL and has the texture
 * manager load it onto a model. The public methods differ in path and in whether they name a
 * material; Show does the loading for them.
 */
#include "game/batting/TeamPictures.h"

#include <fmt/format.h>

#include "game/app/App.h"
#include "game/app/Native.h"
#include "game/resources/TextureManager.h"

namespace game {

namespace {

void Show(const Ref<Node>& model, const std::string& path, const std::string& material = {}) {
    const auto& textures = App::Texture();
    // A figure may lack a part, and the texture manager may be absent; either way nothing is
    // loaded.
    if (!model || !textures) return;
    const std::string url = Native::getImageBaseUrl() + path;
    if (material.empty()) {
        // Helmets, wristbands and digits name no material, so 0 is passed in place of a name.
        textures->load(model, url, {}, 0);
    } else {
        textures->load(model, url, {}, std::string_view(material));
    }
}

}  // namespace

void TeamPictures::ShowUniform(const Ref<Node>& body, const std::string& material, int64_t teamId) {
    Show(body, fmt::format("img/team/uniform/{}.png", teamId), material);
}

void TeamPictures::ShowSkin(const Ref<Node>& body, const std::string& material,
                            const std::string& race) {
    Show(body, fmt::format("img/texture/skin/{}.png", race), material);
}

void TeamPictures::ShowHelmet(const Ref<Node>& head, int64_t teamId) {
    Show(head, fmt::format("img/team/met/{}.png", teamId));
}

void TeamPictures::ShowWristband(const Ref<Node>& wristband, int64_t teamId) {
    Show(wristband, fmt::format("img/team/wristband/{}.png", teamId));
}

void TeamPictures::ShowDigit(const Ref<Node>& plane, int64_t teamId, int digit) {
    // Team 12 and digit 7 give img/number/12/7.png.
    Show(plane, fmt::format("img/number/{}/{}.png", teamId, digit));
}

void TeamPictures::Release(const Ref<Node>& model) {
    if (model) TextureManager::RemoveMaterial(*model);
}

}  // namespace game
