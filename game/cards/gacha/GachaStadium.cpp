/*
 * Loads the stadium for the kind of draw and hangs it under this node. Init picks the bundle
 * object and, for a mate draw, changes when the net is drawn; InitStadium places the object, sets
 * the flags and calls back. Once loaded, a further Init just calls back.
 */
#include "game/cards/gacha/GachaStadium.h"

#include "engine/graphics/Renderer.h"
#include "game/app/App.h"
#include "game/cards/gacha/GachaData.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(GachaStadium)

namespace {

constexpr int NetQueue = Queue::Transparent - 1;  // before all else that one can look through

}  // namespace

void GachaStadium::Init(const std::function<void()>& callback) {
    if (IsLoadedStadium) {
        if (callback) callback();
        return;
    }
    const auto& bundles = AssetBundleManager::order();
    if (IsLoadingStadium || !bundles) return;
    IsLoadingStadium = true;
    const bool isMate = Gacha::GachaData::IsMate();
    const Ref<Node> stadium = bundles->LoadGameobject(
        AssetBundleId::GACHA, isMate ? "GachaBall_park" : "STADIUM_TYPE_Gacha", true);
    const Ref<Node> net = isMate && stadium ? stadium->Find("Ball_park_net") : nullptr;
    if (const auto renderer = net ? net->Get<Renderer>() : nullptr) {
        renderer->OwnMaterial()->SetRenderQueue(NetQueue);
    }
    InitStadium(stadium, callback);
}

void GachaStadium::InitStadium(const Ref<Node>& stadium, const std::function<void()>& callback) {
    m_Stadium = stadium;
    if (stadium) {
        stadium->SetPosition(Owner().Position());
        stadium->SetParent(&Owner());
    }
    // Set even if the bundle gave no stadium: the callback still runs, so the caller can go on,
    // and later calls don't load again.
    IsLoadedStadium = true;
    IsLoadingStadium = false;
    if (callback) callback();
}

void GachaStadium::OnDestroy() {
    // There is no stadium if Init never got as far as loading one.
    if (m_Stadium && App::Texture()) TextureManager::RemoveMaterial_InChildren(m_Stadium);
}

}  // namespace game
