/*
 * Draws glyphs with FreeType when they are first asked for and packs them into a few alpha
 * textures that all sizes and weights of a font share. A miss in Font::Image goes through DrawNew
 * and Draw to FindRoom, which looks for a place in the sheets. When they have none left, the font
 * is marked full and draws nothing new until FontPages empties its oldest page, raises the
 * generation and calls the listeners. A place in a page is therefore good only for one generation.
 */
#include "engine/text/Font.h"

#include <ft2build.h>

#include <cmath>
#include <map>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/core/Resources.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/text/Utf8.h"
#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_OUTLINE_H

namespace engine {

namespace {

constexpr int Border = 1;  // empty pixels around each glyph, so that its edges can be smoothed

// A blank glyph has page 0 and width 0 instead, so Image takes it as done and doesn't draw it
// again.
constexpr GlyphImage NotDrawn{.page = -1};

// The first that exists is the default font until content/resources brings one.
constexpr const char* InstalledFonts[] = {
    "/usr/share/fonts/opentype/ipaexfont-gothic/ipaexg.ttf",
    "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc",
    "/system/fonts/NotoSansCJK-Regular.ttc",
};

constexpr std::u32string_view NoStart =
    U")]},.!?:;%"
    U"、。，．・：；？！゛゜ヽヾゝゞ々〻ー–〜～…‥’”）〕］｝〉》」』】〙〗｠»"
    U"ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ"
    U"｡｣､･ｧｨｩｪｫｬｭｮｯｰﾞﾟ％‰℃°′″";
constexpr std::u32string_view NoEnd = U"([{‘“（〔［｛〈《「『【〘〖｟«｢￥＄";

// Known is set in every case: Font::Shape takes traits of 0 for a character not yet learnt and
// would call Learn each time.
uint8_t TraitsOf(char32_t character) {
    uint8_t traits = CharacterShape::Known;
    if (character == ' ' || character == 0x3000) traits |= CharacterShape::Space;
    if (character == '\n') traits |= CharacterShape::Feed;
    // Marks such as 。 become Wide as well as NoStart, and U+3000 Wide as well as Space, so whoever
    // decides about breaks must test those two before Wide.
    if (character >= 0x2E80 || (character >= 0x2190 && character < 0x2800)) {
        traits |= CharacterShape::Wide;  // ideographs, kana, full-width forms, signs like ◎
    }
    if (NoStart.find(character) != NoStart.npos) traits |= CharacterShape::NoStart;
    if (NoEnd.find(character) != NoEnd.npos) traits |= CharacterShape::NoEnd;
    return traits;
}

/// The length of all edges, in the outline's units: the more strokes, the longer.
float EdgesOf(const FT_Outline& outline) {
    float length = 0;
    for (int contour = 0, first = 0; contour < outline.n_contours; ++contour) {
        const int last = outline.contours[contour];
        // Starting with the contour's last point as `before` closes the ring: points 0 to 3 give
        // the edges 3-0, 0-1, 1-2 and 2-3. Control points count as corners, so curves are measured
        // only roughly.
        for (int i = first, before = last; i <= last; before = i++) {
            const FT_Vector &from = outline.points[before], &to = outline.points[i];
            length +=
                std::hypot(static_cast<float>(to.x - from.x), static_cast<float>(to.y - from.y));
        }
        first = last + 1;
    }
    return length;
}

// These get no Visible trait and keep an advance of 0, so they neither take up room nor show the
// box for missing characters. The plain space isn't among them: it needs the font's advance.
bool DrawsNothing(char32_t character) {
    return character < 0x20 || (character >= 0x7F && character < 0xA0) ||
           (character >= 0x200B && character <= 0x200F) ||  // joiners, directions
           (character >= 0x2028 && character <= 0x202E) ||
           (character >= 0x2060 && character <= 0x206F) ||
           (character >= 0xFE00 && character <= 0xFE0F) || character == 0xFEFF;
}

FT_Library Library() {
    static const FT_Library library = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made) != 0) throw std::runtime_error("FreeType doesn't start");
        return made;
    }();
    return library;
}

std::map<int, std::function<void(Font&)>>& Listeners() {
    static auto& listeners = *new std::map<int, std::function<void(Font&)>>;
    return listeners;
}

const AssetLoader<Font> s_loader{{".ttf", ".otf", ".ttc"}, [](const std::filesystem::path& file) {
                                     return std::make_unique<Font>(file);
                                 }};

}  // namespace

struct Font::File {
    FT_Face face = nullptr;
    int strikePixels = 0;  // that the face is set to
    float emsPerUnit = 0;

    ~File() {
        if (face) FT_Done_Face(face);
    }
};

// Glyph 1000 is entry 232 of block 3. A new block must be filled with NotDrawn, because zeroed
// entries would have page 0 and pass for blanks.
GlyphImage& Font::Strike::At(uint16_t glyph) {
    auto& block = m_images[glyph >> 8];
    if (!block) {
        block = std::make_unique<GlyphImage[]>(256);
        std::fill_n(block.get(), 256, NotDrawn);
    }
    return block[glyph & 255];
}

void Font::Strike::Forget(int page) {
    for (const auto& block : m_images) {
        for (int i = 0; block && i < 256; ++i) {
            // Blanks carry page 0, so they are forgotten along with that page; drawing them again
            // takes no room.
            if (block[i].page == page) block[i] = NotDrawn;
        }
    }
}

/// Rows of glyphs of about one height, filled from the left.
struct Font::Sheet {
    struct Row {
        int y, height, used;
    };

    Sheet()
        : texture(Resources::Keep(std::make_unique<Texture>(PageSize, PageSize, Pixels::Alpha))) {}
    ~Sheet() { Resources::Destroy(texture.Get()); }

    bool FindRoom(GlyphImage& image) {
        const int width = image.width, height = image.height;
        Row* best = nullptr;
        for (Row& row : rows) {
            const bool fits = row.height >= height && row.used + width <= PageSize;
            if (fits && (!best || row.height < best->height)) best = &row;
        }
        // A new row while there is room for one, if the best would waste more than a quarter.
        const int rowHeight = (height + 3) & ~3;
        // A glyph 21 high asks for a row of 24. A row of 32 will do, as 96 isn't more than 96, but
        // one of 36 leads to a new row. With no height left in the page, the wasteful row is taken
        // after all.
        if (!best || best->height * 3 > rowHeight * 4) {
            if (end + rowHeight <= PageSize) {
                best = &rows.emplace_back(Row{end, rowHeight, 0});
                end += rowHeight;
            }
        }
        if (!best) return false;
        image.x = static_cast<uint16_t>(best->used);
        image.y = static_cast<uint16_t>(best->y);
        best->used += width;
        return true;
    }

    void Clear() {
        // Draw writes only the inside of a glyph's rectangle, so the pixels must be zero
        // beforehand, or remains of old glyphs would show in the borders of new ones.
        const std::vector<uint8_t> empty(PageSize * PageSize);
        texture->Write(0, 0, PageSize, PageSize, empty.data());
        rows.clear();
        end = 0;
    }

    Ref<Texture> texture;
    std::vector<Row> rows;
    int end = 0;
};

/// Empties full pages between two frames, when nobody is halfway through drawing a text.
class FontPages : public Service {
public:
    FontPages() {
        World::At(Phase::Input, [this] {
            // The list is taken out first: a listener may request glyphs and fill the font again,
            // which then calls EmptyLater while this loop runs.
            for (const Ref<Font>& font : std::exchange(m_full, {})) {
                if (font) font->EmptyOldestPage();
            }
        });
    }

    ~FontPages() override {  // the next world finds them full again
        for (const Ref<Font>& font : m_full) {
            // A font that stayed marked would get no new glyphs any more, since DrawNew gives up
            // before it could reach EmptyLater.
            if (font) font->m_full = false;
        }
    }

    void EmptyLater(Font& font) { m_full.emplace_back(&font); }

private:
    std::vector<Ref<Font>> m_full;
};

Font::Font(const std::filesystem::path& file)
    : m_path(file), m_file(std::make_unique<File>()), m_shapes(0x110000 / 256) {
    FT_Face& face = m_file->face;
    if (FT_New_Face(Library(), file.c_str(), 0, &face) != 0 || !FT_IS_SCALABLE(face)) {
        throw std::runtime_error("not a font with outlines");
    }
    FT_Select_Charmap(face, FT_ENCODING_UNICODE);
    m_file->emsPerUnit = 1.0f / static_cast<float>(face->units_per_EM);
    // A line is one em high; the font's own extent, often more, is centred in it.
    const auto above = static_cast<float>(face->ascender) * m_file->emsPerUnit;
    const auto below = static_cast<float>(-face->descender) * m_file->emsPerUnit;
    // With 1.16 em above and 0.29 below, 0.45 too much, half of the surplus goes off the top: 1.16
    // - 0.225 = 0.935.
    m_ascent = above + (1 - above - below) / 2;
}

Font::~Font() = default;

Ref<Font> Font::Default() {
    static Ref<Font> font;
    static bool searched = false;
    if (font || searched) return font;
    font = Resources::Load<Font>("Fonts/Default");
    for (const char* file : InstalledFonts) {
        if (!font && std::filesystem::exists(file)) {
            font = Resources::Keep(std::make_unique<Font>(file));
            font->SetName("Default");
        }
    }
    searched = !font;
    if (!font) {
        Log::Error("no font: put one at {}/resources/Fonts/Default.ttf, or install the package {}",
                   Resources::Folder().string(), "fonts-ipaexfont-gothic");
    }
    return font;
}

const CharacterShape& Font::Learn(char32_t character) {
    if (character > LastCharacter) character = BrokenCharacter;
    auto& block = m_shapes[character >> 8];
    if (!block) block = std::make_unique<CharacterShape[]>(256);
    CharacterShape& shape = block[character & 255];
    shape.traits = TraitsOf(character);
    if (DrawsNothing(character)) return shape;
    shape.traits |= CharacterShape::Visible;
    // A character that the font lacks gets glyph 0, an empty box.
    shape.glyph = static_cast<uint16_t>(FT_Get_Char_Index(m_file->face, character));
    FT_Fixed units = 0;
    // Unscaled units make one shape serve all sizes: 1024 of 2048 units per em is 0.5, which is 12
    // at a size of 24.
    FT_Get_Advance(m_file->face, shape.glyph, FT_LOAD_NO_SCALE, &units);
    shape.advance = static_cast<float>(units) * m_file->emsPerUnit;
    return shape;
}

bool Font::Request(std::string_view text, float pixels, bool bold, Haste haste) {
    Strike& strike = StrikeOf(pixels, bold);
    bool complete = true;
    while (!text.empty()) {
        const CharacterShape& shape = Shape(TakeCharacter(text));
        // With && instead, the first glyph that has to wait would keep the later ones from being
        // drawn in this frame.
        if (shape.Is(CharacterShape::Visible)) complete &= Image(strike, shape.glyph, haste) != 0;
    }
    return complete;
}

// A size of 300 becomes 256 and one of 0.2 becomes 1. Strikes are held by pointer, so a reference
// stays good when the list grows.
Font::Strike& Font::StrikeOf(float pixels, bool bold) {
    const int size = std::clamp(static_cast<int>(std::lround(pixels)), 1, LargestGlyph);
    for (const auto& strike : m_strikes) {
        if (strike->m_pixels == size && strike->m_bold == bold) return *strike;
    }
    return *m_strikes.emplace_back(std::make_unique<Strike>(size, bold));
}

const GlyphImage* Font::DrawNew(Strike& strike, uint16_t glyph, Haste haste) {
    if (m_full) return nullptr;
    if (haste == Haste::Spread) {
        if (std::exchange(m_frame, Time::Frame()) != Time::Frame()) m_drawn = 0;
        if (m_drawn >= SpreadGlyphs) return nullptr;
        ++m_drawn;
    }
    GlyphImage& image = strike.At(glyph);
    Draw(strike, glyph, image);
    return image.page >= 0 ? &image : nullptr;
}

void Font::Draw(const Strike& strike, uint16_t glyph, GlyphImage& image) {
    FT_Face face = m_file->face;
    // All strikes share one face, so its size must follow the strike that draws.
    if (std::exchange(m_file->strikePixels, strike.m_pixels) != strike.m_pixels) {
        FT_Set_Pixel_Sizes(face, 0, static_cast<FT_UInt>(strike.m_pixels));
    }
    image = {};  // empty: what a blank looks like, and a glyph that can't be read
    if (FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) != 0) return;
    FT_GlyphSlot slot = face->glyph;
    if (strike.m_bold && slot->format == FT_GLYPH_FORMAT_OUTLINE) {
        // Strokes of dense characters lie close: as thick as those of an A they would run together.
        const auto ems = EdgesOf(slot->outline) / static_cast<float>(strike.m_pixels * 64);
        // Edges 6 ems long give 15, raised to 20: at 32 pixels the stroke is 2048 / 20 = 102, in
        // 64ths of a pixel, about 1.6 pixels. Edges of 12 ems give 30 and 68, about 1.1 pixels.
        const int thinness = std::clamp(static_cast<int>(ems * 2.5f), 20, 40);
        const FT_Pos stroke = strike.m_pixels * 64 / thinness;
        FT_Outline_Embolden(&slot->outline, stroke);
        // FT_Outline_Embolden lets the outline grow to the right and upwards; half of it back
        // keeps the glyph centred on its old place.
        FT_Outline_Translate(&slot->outline, -stroke / 2, -stroke / 2);
    }
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) != 0) return;

    const FT_Bitmap& bitmap = slot->bitmap;
    const auto width = static_cast<int>(bitmap.width), height = static_cast<int>(bitmap.rows);
    const int longest = std::max(width, height) + 2 * Border;
    if (width == 0 || height == 0 || longest > PageSize) return;
    image.width = static_cast<uint16_t>(width + 2 * Border);
    image.height = static_cast<uint16_t>(height + 2 * Border);
    image.left = static_cast<int16_t>(slot->bitmap_left - Border);
    image.top = static_cast<int16_t>(slot->bitmap_top + Border);
    if (!FindRoom(image)) {
        // Back to NotDrawn, for FindRoom has set a page already; the glyph gets another try once a
        // page is empty. DrawNew stops at m_full, so the font is queued only once.
        image = NotDrawn;
        m_full = true;
        World::Get<FontPages>().EmptyLater(*this);
        return;
    }
    // FreeType may leave gaps between rows; in practice it doesn't.
    const int together = bitmap.pitch == width ? height : 1;
    for (int row = 0; row < height; row += together) {
        m_sheets[image.page]->texture->Write(image.x + Border, image.y + Border + row, width,
                                             together, bitmap.buffer + row * bitmap.pitch);
    }
}

bool Font::FindRoom(GlyphImage& image) {
    for (size_t page = 0; page < MostPages; ++page) {
        if (page == m_sheets.size()) m_sheets.push_back(std::make_unique<Sheet>());
        image.page = static_cast<int16_t>(page);
        if (m_sheets[page]->FindRoom(image)) return true;
    }
    return false;
}

// Runs only for a full font, so that all pages exist and m_oldestPage is a valid index; it goes 0,
// 1, 2, 0. The flag and the generation must change before the listeners run, since these may
// request glyphs at once and keep the new generation.
void Font::EmptyOldestPage() {
    m_sheets[m_oldestPage]->Clear();
    for (const auto& strike : m_strikes) strike->Forget(m_oldestPage);
    m_oldestPage = (m_oldestPage + 1) % MostPages;
    m_full = false;
    ++m_generation;
    const auto listeners = Listeners();  // they may come and go meanwhile
    for (const auto& [number, listener] : listeners) {
        Guarded(nullptr, "font rebuilt", [&] { listener(*this); });
    }
}

const Ref<Texture>& Font::Page(int page) const {
    return m_sheets.at(static_cast<size_t>(page))->texture;
}

int Font::ListenForRebuilds(std::function<void(Font&)> listener) {
    static int s_last = 0;
    // Numbers start at 1 and aren't used twice, so an old number can't stop somebody else's
    // listener.
    Listeners()[++s_last] = std::move(listener);
    return s_last;
}

void Font::StopListening(int listener) {
    Listeners().erase(listener);
}

}  // namespace engine
