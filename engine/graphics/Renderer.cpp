/*
 * Holds a renderer's materials and remembers by id which of them are its own. The shared getters
 * hand out the list as it is, while OwnMaterials first replaces whatever isn't listed in m_own by
 * an instance.
 */
#include "engine/graphics/Renderer.h"

#include <algorithm>

namespace engine {

Ref<Material> Renderer::SharedMaterial() const {
    return materials.empty() ? nullptr : materials.front();
}

void Renderer::SetSharedMaterial(const Ref<Material>& shared) {
    if (materials.empty()) materials.emplace_back();
    materials.front() = shared;
}

const std::vector<Ref<Material>>& Renderer::OwnMaterials() {
    for (Ref<Material>& material : materials) {
        // Empty slots stay empty, and listed ids are skipped, so later calls don't make instances
        // of instances.
        if (!material || std::ranges::find(m_own, material->Id()) != m_own.end()) continue;
        material = material->Instance();
        m_own.push_back(material->Id());
    }
    return materials;
}

void Renderer::SetMaterials(std::vector<Ref<Material>> own) {
    materials = std::move(own);
    m_own.clear();
    for (const Ref<Material>& material : materials) {
        if (material) m_own.push_back(material->Id());
    }
}

Ref<Material> Renderer::OwnMaterial() {
    OwnMaterials();
    return SharedMaterial();
}

void Renderer::SetMaterial(const Ref<Material>& own) {
    SetSharedMaterial(own);
    // Noted as its own, or OwnMaterials would replace it by an instance.
    if (own) m_own.push_back(own->Id());
}

}  // namespace engine
