/*
 * Builds the path of a club's or player's picture and has the texture manager load it onto one
 * material of a model. The public methods differ in path and material name; Show does the work for
 * them. While no picture is there the material wears its own colour, which is kept in the material
 * itself, so PutOn and TakeOff need no other record.
 */
#include "game/play/players/TeamPictures.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/graphics/Renderer.h"
#include "game/app/App.h"
#include "game/app/Native.h"
#include "game/resources/TextureManager.h"

namespace game {

namespace {

using Then = std::function<void(bool isShown)>;

// Without its picture a part has a colour of its own, which must not tint the picture.

constexpr const char* OwnColour = "_OwnColour";  // the material keeps it here meanwhile

void PutOn(Material& material) {
    // Saved once only: a second picture would otherwise store the white set below as the part's
    // own colour.
    if (!material.Find(OwnColour)) material.SetColour(OwnColour, material.colour);
    material.colour = Colour::White;
}

void TakeOff(Material& material) {
    material.mainTexture = nullptr;
    if (material.Find(OwnColour)) material.colour = material.GetColour(OwnColour);
}

/// Onto the first material whose name begins so. It has no picture until this one has come, and
/// none when that can't be had.
void Show(const Ref<Node>& model, const std::string& path, std::string_view name = {},
          const Then& then = {}) {
    const auto& textures = App::Texture();
    const Ref<Renderer> renderer = model ? model->Get<Renderer>() : nullptr;
    const std::string server = Native::getImageBaseUrl();
    // Nothing can be loaded without these, so the caller hears at once, before Show returns.
    if (!renderer || !textures || server.empty()) {
        if (then) then(false);
        return;
    }
    const auto& materials = renderer->OwnMaterials();
    // An empty name is a prefix of any other, so it picks the first material that isn't null.
    const auto found = std::ranges::find_if(materials, [&](const Ref<Material>& material) {
        return material && material->Name().starts_with(name);
    });
    if (found == materials.end()) return;
    const Ref<Material> material = *found;
    const std::string url = server + path;
    // Compares by address, so a load that ends after the material was given another picture
    // doesn't pass for success.
    const auto isShown = [material, url] {
        return material && material->mainTexture && material->mainTexture->Name() == url;
    };
    // A picture that is already the right one stays on, without a spell of plain colour.
    if (!isShown()) TakeOff(*material);
    const auto onEnd = [material, isShown, then] {
        if (isShown()) {
            PutOn(*material);
        } else if (material && material->mainTexture == TextureManager::Black()) {
            TakeOff(*material);
        }
        if (then) then(isShown());
    };
    // The manager is told the material by its place in the renderer's list, hence the index.
    textures->load(model, url, onEnd, static_cast<int>(found - materials.begin()));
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

void TeamPictures::ShowDigit(const Ref<Node>& plane, int64_t teamId, int digit,
                             std::function<void(bool isShown)> then) {
    Show(plane, fmt::format("img/number/{}/{}.png", teamId, digit), {}, std::move(then));
}

void TeamPictures::Release(const Ref<Node>& model) {
    if (model) TextureManager::RemoveMaterial(*model);
}

}  // namespace game
