#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "toolkit/Atlas.h"

namespace game {

/// Which bundle brings each atlas its texture. The build writes the table from content/art.
class AtlasTextures : public Asset {
public:
    struct Row {
        FIELDS(atlas, bundle, texture)

        std::string atlas;  // its path
        std::string bundle, texture;
    };

    /// None for an atlas that needs no bundle.
    const Row* Find(const Ref<Atlas>& atlas) const;

    FIELDS(m_Rows)

private:
    std::vector<Row> m_Rows;
};

/// Gives the sprites below its node their atlases' textures, as far as the scene hasn't loaded
/// them, and lets these go when it goes.
class BorrowedAtlases : public Component {
public:
    void Fill();
    void OnDestroy() override;

private:
    std::vector<Ref<Atlas>> m_Filled;
};

}  // namespace game
