/*
 * Fills the overlay's atlases from bundles, empties them again, loads the team logos and scales a
 * picture against the screen. Three of these methods are also put into OverlayCalls, so that
 * callers can reach them without the overlay's class. Releases end in Empty, which lets go of the
 * atlases first and sweeps up unused resources afterwards.
 */
#include <cmath>

#include "engine/graphics/Screen.h"
#include "game/app/OverlayCalls.h"
#include "game/app/UtilSystem.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

using Baseball::AtlasManager;

namespace {

/// Calls a method of the overlay, if there is one.
template <auto method, class... Arguments>
void OnOverlay(const Arguments&... arguments) {
    // Without an overlay the call is dropped silently, so whoever goes through OverlayCalls needs
    // no test of his own.
    if (const auto& overlay = GUIOverlayManager::I()) std::invoke(method, *overlay, arguments...);
}

FILL_CALLS(OverlayCalls::FitTexture = OnOverlay<&GUIOverlayManager::FitTexture, Ref<PictureView>>,
           OverlayCalls::SetTexture = OnOverlay<&GUIOverlayManager::SetTexture>,
           OverlayCalls::SetTeamLogoTexture = OnOverlay<&GUIOverlayManager::SetTeamLogoTexture>)

void Empty(std::initializer_list<Ref<Atlas>> atlases) {
    for (const auto& atlas : atlases) UtilSystem::ReleaseTexture(atlas);
    // One sweep after the loop, when all the atlases of the list have been released; inside the
    // loop it would run once for each.
    Resources::DestroyUnused();
}

}  // namespace

void GUIOverlayManager::SetTexture() {
    AtlasManager::Fill(m_AtlasCommon_2016, AssetBundleId::COMMON2016, "Common");
}

void GUIOverlayManager::ReleaseTexture() {
    Empty({m_AtlasCommon_2016, m_AtlasPublicViewing});
}

void GUIOverlayManager::ReleasePublicViewingTexture() {
    Empty({m_AtlasPublicViewing});
}

void GUIOverlayManager::SetCardTexture() {
    AtlasManager::Fill(m_AtlasCard, AssetBundleId::CARD_ATLAS, "Card");
    AtlasManager::Fill(m_AtlasCard2019, AssetBundleId::CARD_2019, "Card2019");
}

void GUIOverlayManager::ReleaseCardTexture() {
    Empty({m_AtlasCard, m_AtlasCard2019});
}

void GUIOverlayManager::SetCardViewerTexture() {
    AtlasManager::Fill(m_AtlasCardVIewer, AssetBundleId::CARD_VIEWER, "CardViewer");
    SetCardTexture();
}

void GUIOverlayManager::ReleaseCardViewerTexture() {
    // Released before the card atlases, because the sweep for unused resources comes at the end of
    // ReleaseCardTexture and so covers this one too.
    UtilSystem::ReleaseTexture(m_AtlasCardVIewer);
    ReleaseCardTexture();
}

void GUIOverlayManager::SetTeamLogoTexture() {
    // Team 1 asks for "TeamLogo01b", team 12 for "TeamLogo12b". The number is also the index in
    // s_TeamLogo.
    for (int team = 1; team <= 12; ++team) LoadTex(team, fmt::format("TeamLogo{:02}b", team));
}

void GUIOverlayManager::LoadTex(int index, const std::string& texname) {
    AssetBundleManager::order()->Load<Texture>(
        AssetBundleId::COMMON2016, texname, [index](const Ref<Texture>& logo) {
            // Captures the index alone, so the callback doesn't depend on the overlay. at() throws
            // for an index outside s_TeamLogo, which therefore needs at least 13 entries for teams
            // 1 to 12.
            UtilSystem::s_TeamLogo.at(static_cast<size_t>(index)) = logo;
        });
}

void GUIOverlayManager::FitTexture(const Ref<PictureView>& texture) const {
    const auto height = static_cast<float>(m_UIRoot->Get<UiRoot>()->ActiveHeight());
    const auto shape = static_cast<float>(Screen::Width()) / static_cast<float>(Screen::Height());
    // The screen in units of the UI root, not in pixels: with 1920 x 1080 pixels and an active
    // height of 640, the width is 1.778 * 640, rounded to 1138.
    const Vec2 screen(std::nearbyint(shape * height), std::nearbyint(height));
    const Vec2 size(texture->Size());
    const Vec2 gap = screen - size;
    // The side that lacks more decides; a picture that is too large stays as it is.
    float scale = 1;
    if (gap.x >= 0 || gap.y >= 0) {
        if (gap.x < gap.y) scale = screen.y / size.y;
        if (gap.x > gap.y) scale = screen.x / size.x;
    }
    texture->Owner().SetLocalScale({scale, scale, 1});
}

}  // namespace game
