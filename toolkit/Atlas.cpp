/*
 * Finds sprites by name through an index made at the first search, and turns their pixels into
 * texture coordinates.
 */
#include "toolkit/Atlas.h"

#include "engine/core/SceneFile.h"

namespace toolkit {

DATA_ASSET(Atlas)

const Atlas::Sprite* Atlas::Find(std::string_view name) const {
    if (m_indexed != sprites.size()) {
        m_indexed = sprites.size();
        m_index.clear();
        // Of two sprites with one name the first is found, because emplace keeps the entry that is
        // there.
        for (size_t i = 0; i < sprites.size(); ++i) m_index.emplace(sprites[i].name, i);
    }
    const auto found = m_index.find(name);
    return found == m_index.end() ? nullptr : &sprites[found->second];
}

void Atlas::Add(Sprite sprite) {
    m_indexed = 0;  // the names may have moved
    sprites.push_back(std::move(sprite));
}

Rectangle Atlas::UvOf(const Sprite& sprite, const Rectangle& pixels) const {
    const Vec2 size(width, height);
    // In a texture 256 high, a sprite at y 0 and 48 high starts at 256 - 0 - 48 = 208.
    const Vec2 corner(sprite.x, height - sprite.y - sprite.height);  // bottom left, from the bottom
    return {(corner + pixels.low) / size, (corner + pixels.high) / size};
}

const Ref<Material>& Atlas::SpriteMaterial() const {
    if (!m_material) {
        m_material = Drawing::Plain()->Instance();
        m_material->mainTexture = picture;
    }
    return m_material;
}

}  // namespace toolkit
