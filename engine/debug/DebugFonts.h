#pragma once

#include <string_view>
#include <vector>

#include "engine/core/Ref.h"
#include "engine/graphics/Texture.h"

struct ImFont;
struct ImFontAtlas;

namespace engine {

/// ImGui wants all glyphs drawn ahead. These are only the ones that were asked for: Japanese has
/// thousands. New ones show from the next frame on.
class DebugFonts {
public:
    explicit DebugFonts(ImFontAtlas& atlas);

    /// The font of that size or, until the next frame, another one.
    ImFont* Get(float pixels);
    void Need(std::string_view text);
    void Update();  // between two frames

    const Ref<Texture>& Page() const { return m_page; }

private:
    struct Size {
        int pixels;
        ImFont* font;
    };

    ImFontAtlas& m_atlas;
    std::string m_file;  // the bytes of the default font
    std::vector<Size> m_sizes;
    std::vector<bool> m_needed;  // by character code
    std::vector<unsigned short> m_ranges;
    bool m_changed = true;
    Ref<Texture> m_page;
};

}  // namespace engine
