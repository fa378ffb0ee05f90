/*
 * Paints a simple picture for an image path straight into pixels, without any drawings on disk.
 * DrawSamplePicture finds size and look in the table by a piece of the path, takes the club's
 * colour from SampleCards, and varies the rest by a hash of the path, so the same path keeps its
 * picture. Shapes are functions that give a distance to their edge; Fill paints them one over the
 * other. Text goes through a single Lettering, whose font face all threads share behind a lock.
 */
#include "host/SamplePicture.h"

#include <ft2build.h>

#include <cmath>
#include <mutex>

#include "engine/core/Text.h"
#include FT_FREETYPE_H

using engine::Colour;
using engine::Picture;
using engine::Vec2;

namespace host {

namespace {

// If this can't be opened, pictures are still painted, but without text.
constexpr const char* FontFile = "/usr/share/fonts/opentype/ipaexfont-gothic/ipaexg.ttf";

enum class Look { Plate, Portrait, CutOut, Uniform, Cloth, Skin, Digit };

// The part may be anywhere in the path. Special ones must stand before general ones in the table:
// "/team/uniform/" before "/team/", "/cardraw/" before "/card". The empty part at the end fits
// every path, which is what ends the search.
struct Form {
    std::string_view part;  // of the path
    int width, height;      // in pixels
    Look look;
};

/// The first that fits counts.
constexpr Form Forms[] = {
    {"/texture/skin/", 64, 64, Look::Skin}, {"/team/uniform/", 128, 128, Look::Uniform},
    {"/team/", 64, 64, Look::Cloth},  // helmets, wristbands
    {"/number/", 84, 130, Look::Digit},     {"/thumb", 160, 160, Look::Portrait},
    {"/noframe/", 480, 640, Look::CutOut},  {"/cardraw/", 480, 640, Look::CutOut},
    {"/card", 480, 640, Look::Portrait},    {"/leader/", 480, 640, Look::Portrait},
    {"/logo", 160, 160, Look::Plate},       {"/item/", 128, 128, Look::Plate},
    {"/icon", 128, 128, Look::Plate},       {"", 600, 200, Look::Plate},  // banners
};

Colour Mix(Colour a, Colour b, float part) {
    return {std::lerp(a.r, b.r, part), std::lerp(a.g, b.g, part), std::lerp(a.b, b.b, part),
            std::lerp(a.a, b.a, part)};
}

// Each channel is brightest at its own angle and weakest opposite to it, where light * (1 -
// strength) remains. With 0 degrees, 0.45 and 0.6, red is 0.6 while green and blue are about 0.4.
Colour FromHue(float degrees, float strength, float light) {
    const auto channel = [&](float shift) {
        const float wave = std::cos((degrees - shift) * 3.14159265f / 180);
        return light * (1 - strength * (0.5f - 0.5f * wave));
    };
    return {channel(0), channel(120), channel(240), 1};
}

// FNV-1a. The cast matters because char may be signed, and bytes above 127 would then give other
// results.
unsigned Hash(std::string_view text) {
    unsigned hash = 2166136261u;
    for (const char c : text) hash = (hash ^ static_cast<unsigned char>(c)) * 16777619u;
    return hash;
}

/// The club that a path names: img/thumb/2301/07/930.jpg, img/team/uniform/7.png.
int ClubOf(const std::vector<std::string_view>& parts) {
    for (const std::string_view part : parts) {
        const std::string digits(part.substr(0, part.find('.')));
        const int number = std::atoi(digits.c_str());
        // Takes the first part with at most two characters before its dot and a number above 0. In
        // img/thumb/2301/07/930.jpg the season is too long, so 07 gives club 7. With no such part
        // the answer is 0, for which ClubColour takes the first club's look.
        if (digits.size() <= 2 && number > 0) return number;
    }
    return 0;
}

/// Fills where `distance` is below 0, with an edge of one pixel.
template <class Distance>
void Fill(Picture& picture, Colour colour, Distance distance) {
    for (int y = 0; y < picture.height; ++y) {
        for (int x = 0; x < picture.width; ++x) {
            // Measured in pixels from the pixel's centre: half a pixel inside covers fully, the
            // edge itself covers half, and half a pixel outside nothing. A constant -1 therefore
            // fills the whole picture.
            const float cover = std::clamp(
                0.5f - distance(Vec2(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f)),
                0.0f, 1.0f);
            if (cover <= 0) continue;
            const Colour below = picture.At(x, y);
            Colour mixed = Mix(below, colour, cover);
            // A transparent pixel has no colour worth mixing in; it would tint the edge. The new
            // colour stays whole and only its alpha follows the cover.
            if (below.a == 0) mixed = colour.WithAlpha(colour.a * cover);
            picture.Set(x, y, mixed);
        }
    }
}

// Measures in units of the radius and scales back by the smaller one. That is exact for circles
// and an estimate for the rest: with radii 20 and 10, a point 2 pixels beyond the long end counts
// as 1. The sign is right in both cases.
auto Ellipse(Vec2 centre, Vec2 radius) {
    return [=](Vec2 p) {
        const Vec2 q = (p - centre) / radius;
        return (glm::length(q) - 1) * std::min(radius.x, radius.y);
    };
}

/// Head, cap and shoulders.
void DrawPlayer(Picture& picture, Colour club, unsigned who) {
    // All measures are parts of the shorter side, so the figure keeps its proportions in square
    // and tall pictures. It is painted from back to front: shoulders, neck, head, cap, brim.
    const auto size = static_cast<float>(std::min(picture.width, picture.height));
    const Vec2 head(static_cast<float>(picture.width) / 2,
                    static_cast<float>(picture.height) / 2 - size * 0.06f);
    const Colour skin =
        Mix({0.95f, 0.78f, 0.62f, 1}, {0.72f, 0.52f, 0.38f, 1}, static_cast<float>(who % 7) / 9);
    const auto bottom = static_cast<float>(picture.height);
    // Uses the quotient where the skin uses the remainder, so the two vary independently. For 10
    // the skin is at 3/9 of the way and the shoulders are 0.40 wide.
    const float shoulders = size * (0.36f + 0.04f * static_cast<float>(who / 7 % 3));
    // The centre lies on the lower edge, so just the upper half of the ellipse shows.
    Fill(picture, Mix(club, Colour::White, 0.85f),
         Ellipse({head.x, bottom}, {shoulders, bottom - head.y - size * 0.2f}));
    Fill(picture, skin, Ellipse(head + Vec2(0, size * 0.17f), Vec2(size * 0.09f, size * 0.12f)));
    Fill(picture, skin, Ellipse(head, Vec2(size * 0.17f, size * 0.2f)));
    const float brim = head.y - size * 0.05f;
    const auto dome = Ellipse({head.x, brim}, {size * 0.19f, size * 0.19f});
    // The larger of two distances is what both shapes have in common: here the part of the circle
    // above the brim.
    Fill(picture, club, [&](Vec2 p) { return std::max(dome(p), p.y - brim); });
    Fill(picture, Mix(club, Colour::Black, 0.3f),
         Ellipse({head.x + size * 0.05f, brim}, {size * 0.21f, size * 0.035f}));
}

/// As Models/Player/Body.xml wears it: the shirt above, the trousers below, the front in the
/// middle. The collar's edge is also what the sleeves show.
void DrawUniform(Picture& picture, Colour club) {
    constexpr float collar = 10;
    const Colour white{0.97f, 0.97f, 0.98f, 1};
    // The waist is half the width, used as a height. It is the middle of the picture only because
    // uniforms are square.
    const auto width = static_cast<float>(picture.width), waist = width / 2;
    const auto stripe = [=](float middle, float half) {
        return [=](Vec2 p) { return std::abs(p.x - middle * width) - half; };
    };
    // Cuts a shape off above the waist, again by the larger distance.
    const auto below = [=](auto shape) {
        return [=](Vec2 p) { return std::max(shape(p), waist - p.y); };
    };
    // The white ground has to come first, since each later call paints over it.
    Fill(picture, white, [](Vec2) { return -1.0f; });
    Fill(picture, club, [](Vec2 p) { return p.y - collar; });
    Fill(picture, club, [=](Vec2 p) {  // buttons
        return std::max(stripe(0.5f, 1.2f)(p), p.y - waist);
    });
    Fill(picture, club, below(stripe(0.25f, 3)));  // along both legs
    Fill(picture, club, below(stripe(0.75f, 3)));
}

/// Writes text in the middle of a line, no wider than the picture.
class Lettering {
public:
    void Write(Picture& picture, std::string_view text, float middle, float height, Colour colour) {
        // Measure and FT_Load_Char change the size and the glyph of the shared face, so a whole
        // text must be written under one lock.
        const std::lock_guard guard(m_lock);
        if (!m_face) return;
        // Measure also sets the face's pixel size. After shrinking it has to run again, not only
        // for the width but so that the glyphs below are loaded in the new size.
        float width = Measure(text, height);
        const float room = static_cast<float>(picture.width) * 0.9f;
        if (width > room) {
            // A text of 288 pixels in a picture 160 wide has room for 144, so its height is
            // halved. Measure doesn't go below 6 pixels; a very long text can still stick out, and
            // Stamp cuts it off.
            height *= room / width;
            width = Measure(text, height);
        }
        float x = (static_cast<float>(picture.width) - width) / 2;
        // The baseline lies below the middle by about half the height of a capital, so that the
        // letters appear centred.
        const int line = static_cast<int>(middle + height * 0.36f);
        for (const char c : text) {
            // Each byte counts as one character code, and one that can't be loaded is passed over.
            if (FT_Load_Char(m_face, static_cast<unsigned char>(c), FT_LOAD_RENDER) != 0) continue;
            const FT_GlyphSlot glyph = m_face->glyph;
            Stamp(picture, *glyph, static_cast<int>(x) + glyph->bitmap_left,
                  line - glyph->bitmap_top, colour);
            // FreeType gives the advance in 64ths of a pixel. x stays a float so that the
            // fractions add up instead of being lost at each letter.
            x += static_cast<float>(glyph->advance.x) / 64;
        }
    }

    static Lettering& Instance() {
        // Made on first use, which C++ guards against several threads, and never deleted, so that
        // it stays usable while the program ends.
        static auto& lettering = *new Lettering;
        return lettering;
    }

private:
    Lettering() {
        FT_Library library = nullptr;
        // If either step fails, m_face stays null, which Write tests before it uses the face.
        if (FT_Init_FreeType(&library) == 0) FT_New_Face(library, FontFile, 0, &m_face);
    }

    float Measure(std::string_view text, float height) {
        FT_Set_Pixel_Sizes(m_face, 0, static_cast<FT_UInt>(std::max(6.0f, height)));
        float width = 0;
        for (const char c : text) {
            if (FT_Load_Char(m_face, static_cast<unsigned char>(c), FT_LOAD_DEFAULT) == 0)
                width += static_cast<float>(m_face->glyph->advance.x) / 64;
        }
        return width;
    }

    static void Stamp(Picture& picture, const FT_GlyphSlotRec& glyph, int left, int top,
                      Colour colour) {
        for (int y = 0; y < static_cast<int>(glyph.bitmap.rows); ++y) {
            for (int x = 0; x < static_cast<int>(glyph.bitmap.width); ++x) {
                const int toX = left + x, toY = top + y;
                if (toX < 0 || toY < 0 || toX >= picture.width || toY >= picture.height) continue;
                // Rows are pitch bytes apart, which may be more than the width. A byte of 255 is
                // full cover.
                const float cover = glyph.bitmap.buffer[y * glyph.bitmap.pitch + x] / 255.0f;
                const Colour below = picture.At(toX, toY);
                picture.Set(toX, toY,
                            below.a == 0 ? colour.WithAlpha(cover) : Mix(below, colour, cover));
            }
        }
    }

    std::mutex m_lock;
    FT_Face m_face = nullptr;
};

void WriteLines(Picture& picture, const std::vector<std::string_view>& lines) {
    // One gap more than there are lines leaves equal space above and below. Four lines in 200
    // pixels are 40 apart, at 40, 80, 120 and 160, and 32 high.
    const float step = static_cast<float>(picture.height) / static_cast<float>(lines.size() + 1);
    for (size_t i = 0; i < lines.size(); ++i) {
        Lettering::Instance().Write(picture, lines[i], step * static_cast<float>(i + 1),
                                    std::min(step * 0.8f, 36.0f), Colour::White);
    }
}

/// Makes strokes wider by that many pixels on each side.
void Thicken(Picture& picture, int by) {
    // Reads from a copy: in the picture itself, pixels already widened would spread on and on.
    const Picture thin = picture;
    for (int y = 0; y < picture.height; ++y) {
        for (int x = 0; x < picture.width; ++x) {
            Colour most = thin.At(x, y);
            for (int i = -by; i <= by; ++i) {
                for (int j = -by; j <= by; ++j) {
                    const int fromX = x + i, fromY = y + j;
                    // Keeps to a circle, so that corners become round, and to the picture's
                    // bounds.
                    if (i * i + j * j > by * by || fromX < 0 || fromY < 0 ||
                        fromX >= picture.width || fromY >= picture.height) {
                        continue;
                    }
                    const Colour near = thin.At(fromX, fromY);
                    // The most opaque neighbour gives its colour along with its alpha. This needs
                    // a transparent ground; on an opaque picture nothing would change.
                    if (near.a > most.a) most = near;
                }
            }
            picture.Set(x, y, most);
        }
    }
}

Colour SkinColour(std::string_view name) {
    if (name.starts_with("WHITE")) return {0.98f, 0.86f, 0.76f, 1};
    if (name.starts_with("BROWN")) return {0.66f, 0.46f, 0.33f, 1};
    if (name.starts_with("BLACK")) return {0.42f, 0.28f, 0.2f, 1};
    return {0.95f, 0.78f, 0.62f, 1};
}

}  // namespace

Picture DrawSamplePicture(std::string_view path, const SampleCards& cards) {
    const Form* form = Forms;
    while (path.find(form->part) == path.npos) ++form;
    const auto parts = engine::Split(path, '/');
    const std::string_view name = parts.back().substr(0, parts.back().find('.'));
    // Covers the whole path, so a player's thumb and card may differ in skin and shoulders here.
    const unsigned hash = Hash(path);
    const Colour club = cards.ClubColour(ClubOf(parts));

    Picture picture(form->width, form->height);
    const auto everywhere = [](Vec2) { return -1.0f; };
    switch (form->look) {
        case Look::Skin:
            Fill(picture, SkinColour(name), everywhere);
            break;
        case Look::Uniform:
            DrawUniform(picture, club);
            break;
        case Look::Cloth:
            Fill(picture, club, everywhere);
            break;
        case Look::Digit:
            // Asks for more than the picture's height; Write shrinks the number if it is too wide.
            Lettering::Instance().Write(picture, name, static_cast<float>(form->height) / 2,
                                        static_cast<float>(form->height) * 1.2f,
                                        Mix(club, Colour::Black, 0.2f));
            Thicken(picture, 4);
            break;
        case Look::Portrait:
            Fill(picture, Mix(club, Colour::Black, 0.45f), everywhere);
            DrawPlayer(picture, club, hash);
            Lettering::Instance().Write(picture, name, static_cast<float>(form->height) * 0.93f,
                                        static_cast<float>(form->width) * 0.1f, Colour::Black);
            break;
        case Look::CutOut:
            // Nothing is filled behind the player, unlike in a portrait, so that the screen's own
            // background can show.
            DrawPlayer(picture, club, hash);
            break;
        case Look::Plate:
            // Only the hue depends on the path. Strength and light are fixed, which keeps the
            // white lines readable.
            Fill(picture, FromHue(static_cast<float>(hash % 360), 0.45f, 0.6f), everywhere);
            WriteLines(picture, parts);
            break;
    }
    return picture;
}

}  // namespace host
