#pragma once

#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "engine/graphics/Quads.h"

namespace engine {

/// A rectangle, or a picture over it, inside which masked particles show. They take the mask that
/// is nearest to them in the tree, and show nowhere while there is none.
class SpriteMask : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

    Vec2 size{1};          // in the node's own units, about its place
    Ref<Texture> picture;  // its alpha lets through

    FIELDS(size, picture)

    static Ref<SpriteMask> NearestTo(const Node& node);
    ClipWindow Region() const;
};

}  // namespace engine
