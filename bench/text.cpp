// Draws 3,000 common Japanese characters, then lays out 300 labels of 20 of them.
#include <iconv.h>

#include <random>
#include <stdexcept>

#include "bench/Jobs.h"
#include "engine/core/World.h"
#include "engine/text/TextLayout.h"
#include "engine/text/Utf8.h"

using namespace engine;

namespace {

constexpr int Characters = 3000, Labels = 300, LabelLength = 20, GlyphPixels = 28;

/// Kana and the common kanji, in the order of JIS X 0208.
std::u32string CommonCharacters() {
    // Each character takes two bytes of EUC-JP, 0xA0 plus the row and 0xA0 plus the cell: row 16,
    // cell 1 becomes B0 A1.
    std::string codes;
    auto addRow = [&](int row, int cells) {
        for (int cell = 1; cell <= cells && codes.size() < 2 * Characters; ++cell) {
            codes += {static_cast<char>(0xA0 + row), static_cast<char>(0xA0 + cell)};
        }
    };
    addRow(4, 83);
    addRow(5, 83);
    // The kana rows give 166 characters, so 2,834 remain: rows 16 to 45 give 94 each, 2,820
    // together, and row 46 the last 14. A much larger count would run into the unassigned cells of
    // row 47.
    for (int row = 16; codes.size() < 2 * Characters; ++row) addRow(row, 94);

    std::u32string characters(Characters, 0);
    // iconv writes the code points straight into the string, which works only where char32_t is
    // little-endian too.
    char *from = codes.data(), *to = reinterpret_cast<char*>(characters.data());
    size_t fromLeft = codes.size(), toLeft = characters.size() * sizeof(char32_t);
    const iconv_t converter = iconv_open("UTF-32LE", "EUC-JP");
    // A positive result counts characters that were replaced irreversibly, and an error gives the
    // largest size_t: either stops the run.
    if (iconv(converter, &from, &fromLeft, &to, &toLeft) != 0) throw std::logic_error("iconv");
    iconv_close(converter);
    return characters;
}

}  // namespace

int main() {
    World world;
    const std::u32string characters = CommonCharacters();
    std::string all;
    for (const char32_t character : characters) AppendCharacter(all, character);

    const std::filesystem::path file = "/usr/share/fonts/opentype/ipaexfont-gothic/ipaexg.ttf";
    bench::Compare({{"draw 3,000 characters: game view",
                     [&] {
                         // Opening the font and requesting its first glyph stay outside the
                         // measured time.
                         Font font(file);
                         font.Request("A", GlyphPixels);  // the page is there, as in the other rows
                         return bench::Milliseconds([&] { font.Request(all, GlyphPixels); });
                     }}},
                   5);

    // The fixed seed gives the same labels in each run, so that results can be compared.
    std::mt19937 random(7);
    std::vector<std::string> labels(Labels);
    for (std::string& label : labels) {
        for (int i = 0; i < LabelLength; ++i) {
            AppendCharacter(label, characters[random() % Characters]);
        }
    }
    // Requested ahead, so that the layout below isn't charged for these glyphs.
    Font::Default()->Request(all, GlyphPixels);
    std::vector<GlyphQuad> quads;
    TextLayout layout;
    const TextFormat format{.size = GlyphPixels, .wrapWidth = 1000, .align = TextAlign::Centre};
    bench::Compare({{"lay out 300 labels: game view",
                     [&] {
                         // Without this the quads would pile up from run to run; the capacity
                         // stays.
                         quads.clear();
                         return bench::Milliseconds([&] {
                             for (const std::string& label : labels) {
                                 layout.Set(label, format);
                                 layout.AppendQuads(quads);
                             }
                         });
                     }}},
                   101);
}
