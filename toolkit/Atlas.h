#pragma once

#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Fields.h"
#include "engine/graphics/Material.h"
#include "toolkit/Drawing.h"

namespace toolkit {

/// Small pictures that share one texture. A file:
///
///     <Atlas picture="ui/Skin" width="256" height="256"><sprites>
///         <item name="frame" x="0" y="0" width="48" height="48" border="16 16 16 16"/>
///         <item name="icon05" width="40" height="40"/>     not drawn by anyone yet: shows as a
///         plate
///     </sprites></Atlas>
///
/// An atlas without `picture` gets its texture later, from a bundle; its sprites have their sizes
/// before that, and show as soon as it is there.
class Atlas : public Asset {
public:
    struct Sprite {
        std::string name;
        int x = -1, y = -1;  // of its upper left corner; negative: it has no picture yet
        int width = Usual, height = Usual;
        Vec4 border{
            0};  // left, bottom, right, top: what keeps its size when the sprite is stretched

        static constexpr int Usual = 100;
        FIELDS(name, x, y, width, height, border)
    };

    /// Null when no sprite has that name.
    const Sprite* Find(std::string_view name) const;
    void Add(Sprite sprite);
    /// The part of the texture that a rectangle of a sprite's pixels takes; their y points up, too.
    Rectangle UvOf(const Sprite& sprite, const Rectangle& pixels) const;

    /// Its main texture is the atlas's: set it when a bundle delivers it, and none to let it go.
    const Ref<Material>& SpriteMaterial() const;

    FIELDS(picture, width, height, sprites)

private:
    Ref<Texture> picture;
    int width = 1024, height = 1024;  // of the texture for which the sprites' places are given
    std::vector<Sprite> sprites;
    mutable Ref<Material> m_material;
    mutable std::unordered_map<std::string_view, size_t> m_index;
    mutable size_t m_indexed = 0;  // as many sprites as the index knows
};

}  // namespace toolkit
