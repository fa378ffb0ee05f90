/*
 * Collects the characters and sizes that controls ask for, and rebuilds ImGui's atlas with just
 * these. Need and Get only note what is missing and set m_changed; Update then does the work for
 * all sizes at once. It replaces every ImFont, so a pointer from Get lasts only until the next
 * rebuild.
 */
#include "engine/debug/DebugFonts.h"

#include <imgui.h>

#include <algorithm>
#include <fstream>
#include <iterator>

#include "engine/core/Resources.h"
#include "engine/text/Font.h"
#include "engine/text/Utf8.h"

namespace engine {

namespace {

constexpr size_t Characters = 0xFFFE;  // ImGui knows no others

}  // namespace

DebugFonts::DebugFonts(ImFontAtlas& atlas) : m_atlas(atlas), m_needed(Characters + 1) {
    if (const auto font = Font::Default()) {
        std::ifstream file(font->Path(), std::ios::binary);
        m_file.assign(std::istreambuf_iterator<char>(file), {});
    }
    std::fill(m_needed.begin() + ' ', m_needed.begin() + 127, true);
}

void DebugFonts::Need(std::string_view text) {
    while (!text.empty()) {
        const char32_t character = TakeCharacter(text);
        if (character < ' ' || character >= Characters || m_needed[character]) continue;
        m_needed[character] = true;
        m_changed = true;
    }
}

ImFont* DebugFonts::Get(float pixels) {
    const int size = std::clamp(static_cast<int>(pixels + 0.5f), 8, 256);
    const auto known = std::ranges::find(m_sizes, size, &Size::pixels);
    if (known != m_sizes.end() && known->font) return known->font;
    if (known == m_sizes.end()) m_sizes.push_back({size, nullptr});
    m_changed = true;
    // The first font stands in until Update has built this size. There is one as soon as Update
    // has run, since that adds a size when none was asked for.
    return m_atlas.Fonts[0];
}

void DebugFonts::Update() {
    if (!std::exchange(m_changed, false)) return;
    m_ranges.clear();
    for (size_t i = 1; i <= Characters; ++i) {
        // Ranges are pairs of first and last character, closed by a 0: 32 to 126 and 0x3042 alone
        // give 32, 126, 0x3042, 0x3042, 0. The last flag is never set, so each range gets its end.
        if (m_needed[i] != m_needed[i - 1]) {
            m_ranges.push_back(static_cast<unsigned short>(m_needed[i] ? i : i - 1));
        }
    }
    m_ranges.push_back(0);
    m_atlas.Clear();
    if (m_sizes.empty()) m_sizes.push_back({24, nullptr});
    for (Size& size : m_sizes) {
        ImFontConfig config;
        // The atlas must not free the bytes: they belong to m_file and serve again for the next
        // rebuild.
        config.FontDataOwnedByAtlas = false;
        config.OversampleH = 1;
        config.SizePixels = static_cast<float>(size.pixels);
        size.font = m_file.empty() ? m_atlas.AddFontDefault(&config)
                                   : m_atlas.AddFontFromMemoryTTF(
                                         m_file.data(), static_cast<int>(m_file.size()),
                                         config.SizePixels, &config, m_ranges.data());
    }
    unsigned char* pixels = nullptr;
    int width = 0, height = 0;
    m_atlas.GetTexDataAsAlpha8(&pixels, &width, &height);
    Resources::Destroy(m_page.Get());
    m_page = Resources::Keep(std::make_unique<Texture>(width, height, Pixels::Alpha));
    m_page->Write(0, 0, width, height, pixels);
    m_atlas.SetTexID(m_page.Get());
}

}  // namespace engine
