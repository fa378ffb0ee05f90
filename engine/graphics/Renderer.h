#pragma once

#include <vector>

#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "engine/graphics/Material.h"

namespace engine {

/// What things in the world that show materials have in common: models, lines, trails, particles.
/// Each draws itself in OnDraw.
class Renderer : public Component {
public:
    /// Blended things of a higher order draw over those of a lower one, whatever their queues.
    int sortingOrder = 0;

    // Materials of the assets. Changing one changes it for all who use it.
    const std::vector<Ref<Material>>& SharedMaterials() const { return materials; }
    Ref<Material> SharedMaterial() const;  // the first, or none
    void SetSharedMaterial(const Ref<Material>& shared);

    // Materials of this renderer alone: the first call makes instances of the shared ones.
    const std::vector<Ref<Material>>& OwnMaterials();
    void SetMaterials(std::vector<Ref<Material>> own);
    Ref<Material> OwnMaterial();
    void SetMaterial(const Ref<Material>& own);

    FIELDS(materials, sortingOrder)

protected:
    std::vector<Ref<Material>> materials;

private:
    std::vector<int> m_own;  // ids of the materials that are this renderer's alone
};

}  // namespace engine
