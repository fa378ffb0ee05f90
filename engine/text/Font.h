#pragma once

#include <array>
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Ref.h"
#include "engine/graphics/Texture.h"

namespace engine {

/// What a line break needs to know of a character, whatever its size.
struct CharacterShape {
    enum Trait : uint8_t {
        Known = 1,
        Space = 2,
        Wide = 4,      // Japanese: lines may break on either side of it
        NoStart = 8,   // closing marks and small kana don't begin a line
        NoEnd = 16,    // opening marks don't end one
        Feed = 32,     // ends the line
        Visible = 64,  // has a glyph
    };

    float advance = 0;   // in ems
    uint16_t glyph = 0;  // its number in the font file
    uint8_t traits = 0;  // bits of Trait

    bool Is(Trait trait) const { return traits & trait; }
};

/// Where a drawn glyph lies in a page, and how it lies to the pen. All in pixels.
struct GlyphImage {
    uint16_t x, y, width, height;
    int16_t left, top;  // from the pen on the base line to the upper left corner, y upwards
    int16_t page;       // -1: not drawn yet
};

/// May a glyph that isn't drawn yet wait for a later frame?
enum class Haste { Now, Spread };

/// The characters of a font file, drawn when first needed into pages that all texts share.
class Font : public Asset {
public:
    static constexpr int PageSize = 2048;  // pixels on each side
    static constexpr int MostPages = 3;
    static constexpr int LargestGlyph = 256;  // pixels; bigger text is enlarged from it
    /// Drawn in one frame for those who can wait: about 1 ms.
    static constexpr int SpreadGlyphs = 120;

    /// Throws std::runtime_error when the file is no font.
    explicit Font(const std::filesystem::path& file);
    ~Font() override;

    /// content/resources/Fonts/Default or, while nobody put one there, an installed Japanese font.
    static Ref<Font> Default();

    const std::filesystem::path& Path() const { return m_path; }
    /// From the top of a line to its base line.
    float AscentInEms() const { return m_ascent; }
    const CharacterShape& Shape(char32_t character) {
        const auto* block = character <= LastCharacter ? m_shapes[character >> 8].get() : nullptr;
        return block && block[character & 255].traits ? block[character & 255] : Learn(character);
    }

    /// Puts the characters into the pages. False when some of them have to wait: ask again in the
    /// next frame.
    bool Request(std::string_view text, float pixels, bool bold = false, Haste haste = Haste::Now);

    /// The glyphs of one size and weight, by their numbers in the font file.
    class Strike {
    public:
        Strike(int pixels, bool bold) : m_pixels(pixels), m_bold(bold) {}

    private:
        friend class Font;
        GlyphImage& At(uint16_t glyph);
        void Forget(int page);

        int m_pixels;
        bool m_bold;
        std::array<std::unique_ptr<GlyphImage[]>, 256> m_images;  // in blocks of 256
    };
    /// Sizes are rounded to whole pixels and end at LargestGlyph.
    Strike& StrikeOf(float pixels, bool bold);
    /// Null when the glyph has to wait for a later frame.
    const GlyphImage* Image(Strike& strike, uint16_t glyph, Haste haste) {
        const auto* block = strike.m_images[glyph >> 8].get();
        const GlyphImage* image = block ? &block[glyph & 255] : nullptr;
        return image && image->page >= 0 ? image : DrawNew(strike, glyph, haste);
    }

    /// The texture that GlyphImage::page and GlyphQuad::page name.
    const Ref<Texture>& Page(int page) const;
    int PageCount() const { return static_cast<int>(m_sheets.size()); }

    /// Grows each time a full page is emptied for new glyphs, between two frames. Whoever kept
    /// places in a page must then ask for them again.
    int Generation() const { return m_generation; }
    /// Called right after such a change. The number names the listener for StopListening.
    static int ListenForRebuilds(std::function<void(Font&)> listener);
    static void StopListening(int listener);

private:
    friend class FontPages;
    struct File;
    struct Sheet;

    static constexpr char32_t LastCharacter = 0x10FFFF;

    const CharacterShape& Learn(char32_t character);
    const GlyphImage* DrawNew(Strike& strike, uint16_t glyph, Haste haste);
    void Draw(const Strike& strike, uint16_t glyph, GlyphImage& image);
    bool FindRoom(GlyphImage& image);
    void EmptyOldestPage();

    std::filesystem::path m_path;
    std::unique_ptr<File> m_file;
    std::vector<std::unique_ptr<CharacterShape[]>> m_shapes;  // blocks of 256 characters
    std::vector<std::unique_ptr<Strike>> m_strikes;
    std::vector<std::unique_ptr<Sheet>> m_sheets;
    float m_ascent = 0;
    int m_generation = 0;
    int m_oldestPage = 0;
    int m_frame = -1;  // in which m_drawn counts
    int m_drawn = 0;
    bool m_full = false;
};

}  // namespace engine
