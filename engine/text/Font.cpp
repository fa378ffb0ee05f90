#include "engine/text/Font.h"

#include <ft2build.h>

#include <cmath>
#include <cstdlib>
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

uint8_t TraitsOf(char32_t character) {
    uint8_t traits = CharacterShape::Known;
    if (character == ' ' || character == 0x3000) traits |= CharacterShape::Space;
    if (character == '\n') traits |= CharacterShape::Feed;
    if (character >= 0x2E80 || (character >= 0x2190 && character < 0x2800)) {
        traits |= CharacterShape::Wide;  // ideographs, kana, full-width forms, signs like ◎
    }
    if (NoStart.find(character) != NoStart.npos) traits |= CharacterShape::NoStart;
    if (NoEnd.find(character) != NoEnd.npos) traits |= CharacterShape::NoEnd;
    return traits;
}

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

class Font::Strike {
public:
    Strike(int pixels, bool bold) : pixels(pixels), bold(bold) {}

    GlyphImage& At(uint16_t glyph) {
        auto& block = m_images[glyph >> 8];
        if (!block) {
            block = std::make_unique<GlyphImage[]>(256);
            std::fill_n(block.get(), 256, NotDrawn);
        }
        return block[glyph & 255];
    }

    void Forget(int page) {
        for (auto& block : m_images) {
            for (int i = 0; block && i < 256; ++i) {
                if (block[i].page == page) block[i] = NotDrawn;
            }
        }
    }

    const int pixels;
    const bool bold;

private:
    static constexpr GlyphImage NotDrawn{.page = -1};

    std::array<std::unique_ptr<GlyphImage[]>, 256> m_images;
};

/// Rows of glyphs of about one height, filled from the left.
struct Font::Page {
    struct Row {
        int y, height, used;
    };

    Page() : pixels(static_cast<uint8_t*>(std::calloc(PageSize, PageSize)), &std::free) {
        if (!pixels) throw std::bad_alloc();
    }

    bool FindRoom(int width, int height, GlyphImage& image) {
        Row* best = nullptr;
        for (Row& row : rows) {
            const bool fits = row.height >= height && row.used + width <= PageSize;
            if (fits && (!best || row.height < best->height)) best = &row;
        }
        // A new row while there is room for one, if the best would waste more than a quarter.
        const int rowHeight = std::min((height + 3) & ~3, PageSize);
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
        std::fill_n(pixels.get(), PageSize * PageSize, uint8_t{0});
        rows.clear();
        end = 0;
    }

    std::unique_ptr<uint8_t, void (*)(void*)> pixels;
    std::vector<Row> rows;
    int end = 0;
};

/// Empties full pages between two frames, when nobody is halfway through drawing a text.
class FontPages : public Service {
public:
    FontPages() {
        World::At(Phase::Input, [this] {
            for (const Ref<Font>& font : std::exchange(m_full, {})) {
                if (font) font->EmptyOldestPage();
            }
        });
    }

    void EmptyLater(Font& font) { m_full.emplace_back(&font); }

private:
    std::vector<Ref<Font>> m_full;
};

Font::Font(const std::filesystem::path& file)
    : m_file(std::make_unique<File>()), m_shapes(0x110000 / 256) {
    FT_Face& face = m_file->face;
    if (FT_New_Face(Library(), file.c_str(), 0, &face) != 0 || !FT_IS_SCALABLE(face)) {
        throw std::runtime_error("not a font with outlines");
    }
    FT_Select_Charmap(face, FT_ENCODING_UNICODE);
    m_file->emsPerUnit = 1.0f / static_cast<float>(face->units_per_EM);
    // A line is one em high; the font's own extent, often more, is centred in it.
    const auto above = static_cast<float>(face->ascender) * m_file->emsPerUnit;
    const auto below = static_cast<float>(-face->descender) * m_file->emsPerUnit;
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

const CharacterShape& Font::Shape(char32_t character) {
    if (character > 0x10FFFF) character = BrokenCharacter;
    auto& block = m_shapes[character >> 8];
    if (!block) block = std::make_unique<CharacterShape[]>(256);
    CharacterShape& shape = block[character & 255];
    if (!shape.traits) Learn(character, shape);
    return shape;
}

void Font::Learn(char32_t character, CharacterShape& shape) {
    shape.traits = TraitsOf(character);
    if (DrawsNothing(character)) return;
    shape.traits |= CharacterShape::Visible;
    // A character that the font lacks gets glyph 0, an empty box.
    shape.glyph = static_cast<uint16_t>(FT_Get_Char_Index(m_file->face, character));
    FT_Fixed units = 0;
    FT_Get_Advance(m_file->face, shape.glyph, FT_LOAD_NO_SCALE, &units);
    shape.advance = static_cast<float>(units) * m_file->emsPerUnit;
}

bool Font::Request(std::string_view text, float pixels, bool bold, Haste haste) {
    Strike& strike = StrikeOf(pixels, bold);
    bool complete = true;
    while (!text.empty()) {
        const CharacterShape& shape = Shape(TakeCharacter(text));
        if (shape.Is(CharacterShape::Visible)) complete &= Image(strike, shape.glyph, haste) != 0;
    }
    return complete;
}

Font::Strike& Font::StrikeOf(float pixels, bool bold) {
    const int size = std::clamp(static_cast<int>(std::lround(pixels)), 1, LargestGlyph);
    for (const auto& strike : m_strikes) {
        if (strike->pixels == size && strike->bold == bold) return *strike;
    }
    return *m_strikes.emplace_back(std::make_unique<Strike>(size, bold));
}

int Font::Pixels(const Strike& strike) {
    return strike.pixels;
}

const GlyphImage* Font::Image(Strike& strike, uint16_t glyph, Haste haste) {
    GlyphImage& image = strike.At(glyph);
    if (image.page >= 0) return &image;
    if (m_full) return nullptr;
    if (haste == Haste::Spread) {
        if (std::exchange(m_frame, Time::Frame()) != Time::Frame()) m_drawn = 0;
        if (m_drawn >= SpreadGlyphs) return nullptr;
        ++m_drawn;
    }
    return Draw(strike, glyph, image);
}

const GlyphImage* Font::Draw(Strike& strike, uint16_t glyph, GlyphImage& image) {
    FT_Face face = m_file->face;
    if (std::exchange(m_file->strikePixels, strike.pixels) != strike.pixels) {
        FT_Set_Pixel_Sizes(face, 0, static_cast<FT_UInt>(strike.pixels));
    }
    image = {.page = 0};  // empty: what a blank looks like, and a glyph that can't be read
    if (FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) != 0) return &image;
    FT_GlyphSlot slot = face->glyph;
    if (strike.bold && slot->format == FT_GLYPH_FORMAT_OUTLINE) {
        const FT_Pos stroke = strike.pixels * 64 / 20;
        FT_Outline_Embolden(&slot->outline, stroke);
        FT_Outline_Translate(&slot->outline, -stroke / 2, -stroke / 2);
    }
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) != 0) return &image;

    const FT_Bitmap& bitmap = slot->bitmap;
    const auto width = static_cast<int>(bitmap.width), height = static_cast<int>(bitmap.rows);
    if (width == 0 || height == 0 || bitmap.pixel_mode != FT_PIXEL_MODE_GRAY) return &image;
    if (!FindRoom(width + 2 * Border, height + 2 * Border, image)) {
        image.page = -1;
        m_full = true;
        World::Get<FontPages>().EmptyLater(*this);
        return nullptr;
    }
    image.width = static_cast<uint16_t>(width + 2 * Border);
    image.height = static_cast<uint16_t>(height + 2 * Border);
    image.left = static_cast<int16_t>(slot->bitmap_left - Border);
    image.top = static_cast<int16_t>(slot->bitmap_top + Border);
    uint8_t* to = m_pages[image.page]->pixels.get() + (image.y + Border) * PageSize + image.x;
    for (int row = 0; row < height; ++row, to += PageSize) {
        std::copy_n(bitmap.buffer + row * bitmap.pitch, width, to + Border);
    }
    return &image;
}

bool Font::FindRoom(int width, int height, GlyphImage& image) {
    if (width > PageSize || height > PageSize) return false;
    for (size_t page = 0; page < MostPages; ++page) {
        if (page == m_pages.size()) m_pages.push_back(std::make_unique<Page>());
        image.page = static_cast<int16_t>(page);
        if (m_pages[page]->FindRoom(width, height, image)) return true;
    }
    return false;
}

void Font::EmptyOldestPage() {
    m_pages[m_oldestPage]->Clear();
    for (const auto& strike : m_strikes) strike->Forget(m_oldestPage);
    m_oldestPage = (m_oldestPage + 1) % MostPages;
    m_full = false;
    ++m_generation;
    const auto listeners = Listeners();  // they may come and go meanwhile
    for (const auto& [number, listener] : listeners) {
        Guarded(nullptr, "font rebuilt", [&] { listener(*this); });
    }
}

int Font::PageCount() const {
    return static_cast<int>(m_pages.size());
}

int Font::ListenForRebuilds(std::function<void(Font&)> listener) {
    static int s_last = 0;
    Listeners()[++s_last] = std::move(listener);
    return s_last;
}

void Font::StopListening(int listener) {
    Listeners().erase(listener);
}

}  // namespace engine
