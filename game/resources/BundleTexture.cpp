/*
 * Puts a bundle's texture on the node's PictureView or, when it has none, on the first material of
 * its MeshRenderer.
 */
#include "game/resources/BundleTexture.h"

#include "engine/graphics/MeshRenderer.h"
#include "toolkit/PictureView.h"

namespace game {

COMPONENT(BundleTexture)

void BundleTexture::OnBegin() {
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    const auto widget = Get<toolkit::PictureView>();
    if (widget && m_Covers) {
        bundles->LoadTexture(widget, m_Bundle, m_Name, {});
    } else if (widget) {
        widget->SetTexture(bundles->Load<Texture>(m_Bundle, m_Name));
    } else if (const auto solid = Get<MeshRenderer>()) {
        solid->SharedMaterials().at(0)->mainTexture = bundles->Load<Texture>(m_Bundle, m_Name);
    }
}

void BundleTexture::OnDestroy() {
    const auto solid = Get<MeshRenderer>();
    // The texture was set on a shared material, which can outlive this component, so the reference
    // is cleared here.
    if (solid && solid->SharedMaterials().at(0)) {
        solid->SharedMaterials()[0]->mainTexture = nullptr;
    }
}

}  // namespace game
