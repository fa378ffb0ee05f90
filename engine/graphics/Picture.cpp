/*
 * Turns PNG and JPEG bytes into RGBA pixels, shrinks them, and writes them as PNG. File headers
 * are read by hand first, so that SizeOf can refuse a broken or oversized picture; Decode passes
 * that check, then hands a PNG to libpng and a JPEG to SDL_image. Wherever SDL is involved, it
 * works on a surface that borrows the picture's own pixels.
 */
#include "engine/graphics/Picture.h"

#include <SDL_image.h>
#include <fmt/format.h>
#include <png.h>

#include <algorithm>
#include <array>
#include <cstdio>
#include <cstring>
#include <fstream>
#include <sstream>
#include <stdexcept>

namespace engine {

namespace {

constexpr std::string_view PngStart = "\x89PNG\r\n\x1a\n";

/// What a file says of itself.
struct Claim {
    uint32_t width = 0, height = 0;
    size_t body = 0;          // where a JPEG's pixels begin, at the earliest
    bool isInk = false;       // cyan, magenta, yellow and black, as for print
    bool isInverted = false;  // 255 is no ink then, as photo programs write it
};

/// A big-endian number in a file's header; 0 behind the end.
uint32_t Number(std::string_view bytes, size_t at, int length) {
    uint32_t number = 0;
    for (int i = 0; i < length; ++i) {
        const size_t place = at + static_cast<size_t>(i);
        // Missing bytes still shift the number, so what is there keeps its place value: 0x12 as
        // the last byte, read with length 2, gives 0x1200.
        number = number << 8 | (place < bytes.size() ? static_cast<uint8_t>(bytes[place]) : 0);
    }
    return number;
}

Claim ReadJpegClaim(std::string_view bytes) {
    Claim claim;
    // Behind the two bytes FF D8 come segments: FF, a marker, then a two-byte length that counts
    // itself but not the marker. The walk stops at the frame header, which has the size; without
    // one the claim is 0 x 0, which SizeOf and IsWhole refuse.
    size_t at = 2;
    while (at + 9 < bytes.size() && Number(bytes, at, 1) == 0xFF) {
        const uint32_t marker = Number(bytes, at + 1, 1);
        const bool isFrame =
            marker >= 0xC0 && marker <= 0xCF && marker != 0xC4 && marker != 0xC8 && marker != 0xCC;
        if (isFrame) {
            claim.width = Number(bytes, at + 7, 2);
            claim.height = Number(bytes, at + 5, 2);
            claim.isInk = Number(bytes, at + 9, 1) == 4;
            claim.body = at;
            return claim;
        }
        if (marker == 0xEE && bytes.substr(at + 4).starts_with("Adobe")) claim.isInverted = true;
        // A length of 16 at place 2 leads to 2 + 2 + 16 = 20. Even a length of 0 moves on by 2, so
        // the loop ends.
        at += marker == 0xFF ? 1 : 2 + Number(bytes, at + 2, 2);  // 0xFF: filler
    }
    return {};
}

Claim ReadClaim(std::string_view bytes) {
    // The size follows 8 bytes of signature, 4 of chunk length and 4 of chunk name. The body stays
    // 0, by which HasEnd knows that it isn't a JPEG.
    if (bytes.starts_with(PngStart)) return {Number(bytes, 16, 4), Number(bytes, 20, 4)};
    if (bytes.starts_with("\xFF\xD8")) return ReadJpegClaim(bytes);
    throw std::runtime_error("neither a PNG nor a JPEG");
}

/// A JPEG ends with a mark that never occurs among its pixels.
bool HasEnd(std::string_view bytes, const Claim& claim) {
    // Only a mark behind the frame header counts: a preview in the metadata before it may be a
    // JPEG with an end of its own.
    const size_t end = bytes.rfind("\xFF\xD9");
    return claim.body == 0 || (end != bytes.npos && end > claim.body);
}

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

/// Looks into the picture's pixels, which SDL only reads.
Surface AsSurface(const Picture& picture) {
    // The surface doesn't own the pixels, so the picture must outlive it and keep its size
    // meanwhile.
    return {SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint8_t*>(picture.pixels.data()),
                                               picture.width, picture.height, 32, picture.width * 4,
                                               SDL_PIXELFORMAT_RGBA32),
            &SDL_FreeSurface};
}

/// Straight into the picture's memory: most of the time goes into touching that.
Picture DecodePng(std::string_view bytes) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) {
        throw std::runtime_error(image.message);
    }
    // The format has to be set between the two calls: the first fills in what the header says, the
    // second converts to what is asked for here.
    image.format = PNG_FORMAT_RGBA;
    image.flags |= PNG_IMAGE_FLAG_16BIT_sRGB;  // as all programs write it that don't say otherwise
    Picture picture(static_cast<int>(image.width), static_cast<int>(image.height));
    if (!png_image_finish_read(&image, nullptr, picture.pixels.data(), 0, nullptr)) {
        throw std::runtime_error(image.message);
    }
    return picture;
}

/// SDL leaves inks as they are: yellow, magenta, cyan and black stand in the places of red, green,
/// blue and alpha.
void MixInks(Picture& picture, bool isInverted) {
    for (size_t i = 0; i < picture.pixels.size(); i += 4) {
        uint8_t* const p = &picture.pixels[i];
        const auto light = [&](int ink) { return isInverted ? p[ink] : 255 - p[ink]; };
        // All four are read before any is written, as they share the bytes. Not inverted, 0, 255,
        // 255, 0 means full magenta and cyan: red 0, green 0, blue 255 and black 255, so blue
        // comes out.
        const int red = light(2), green = light(1), blue = light(0), black = light(3);
        p[0] = static_cast<uint8_t>(red * black / 255);
        p[1] = static_cast<uint8_t>(green * black / 255);
        p[2] = static_cast<uint8_t>(blue * black / 255);
        p[3] = 255;
    }
}

}  // namespace

Picture::Picture(int width, int height, Colour fill) : width(width), height(height) {
    pixels.resize(static_cast<size_t>(width) * static_cast<size_t>(height) * 4);
    if (fill == Colour::Clear) return;
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) Set(x, y, fill);
    }
}

Picture::Size Picture::SizeOf(std::string_view bytes) {
    const Claim claimed = ReadClaim(bytes);
    if (claimed.width == 0 || claimed.height == 0) throw std::runtime_error("a broken picture");
    if (!HasEnd(bytes, claimed)) throw std::runtime_error("the rest of the picture is missing");
    // Compared unsigned, before the casts, so that a huge claim can't turn negative. The product
    // below is then at most 8192 * 8192 = 67,108,864, which fits an int.
    if (claimed.width > LongestSide || claimed.height > LongestSide) {
        throw std::runtime_error(fmt::format("{} x {} pixels; at most {} are allowed on a side",
                                             claimed.width, claimed.height, LongestSide));
    }
    const Size size{static_cast<int>(claimed.width), static_cast<int>(claimed.height)};
    if (size.width * size.height > MostPixels) {
        throw std::runtime_error(fmt::format("{} x {} pixels; at most {} million are allowed",
                                             size.width, size.height, MostPixels / 1'000'000));
    }
    return size;
}

bool Picture::IsWhole(std::string_view bytes) {
    try {
        const Claim claimed = ReadClaim(bytes);
        // The limits of size don't matter here: a picture too large for Decode is still whole.
        return claimed.width != 0 && claimed.height != 0 && HasEnd(bytes, claimed);
    } catch (const std::exception&) {
        return false;
    }
}

Picture::Size Picture::Halved(Size size, int times) {
    return {std::max(size.width >> times, 1), std::max(size.height >> times, 1)};
}

void Picture::Halve(int times) {
    for (; times > 0; --times) {
        const Size half = Halved({width, height}, 1);
        // A side of one pixel has no neighbour, so an offset of 0 reads the same pixel twice. An
        // odd last column or row is left out: of 5 columns, 0 to 3 make two pairs.
        const int right = width > 1 ? 4 : 0, below = height > 1 ? width * 4 : 0;
        uint8_t* to = pixels.data();  // never ahead of what is still to be read
        for (int y = 0; y < half.height; ++y) {
            const uint8_t* from = &pixels[static_cast<size_t>(y) * 2 * width * 4];
            for (int x = 0; x < half.width; ++x, from += 8, to += 4) {
                const std::array four = {from, from + right, from + below, from + right + below};
                int alpha = 0;
                for (const uint8_t* p : four) alpha += p[3];
                for (int i = 0; i < 3; ++i) {  // clear pixels have no colour to give
                    // Colours are weighted by alpha, and half the divisor rounds them. One opaque
                    // pixel with red 255 among three clear ones: (127 + 255 * 255) / 255 = 255, so
                    // the edge doesn't darken.
                    int sum = alpha / 2;
                    for (const uint8_t* p : four) sum += p[i] * p[3];
                    to[i] = static_cast<uint8_t>(alpha == 0 ? 0 : sum / alpha);
                }
                // Must come after the colours: for the first pixel `to` is `from`, and its alpha
                // is still their weight. The example above gets (255 + 2) / 4 = 64.
                to[3] = static_cast<uint8_t>((alpha + 2) / 4);
            }
        }
        width = half.width;
        height = half.height;
        pixels.resize(static_cast<size_t>(width) * static_cast<size_t>(height) * 4);
    }
    pixels.shrink_to_fit();
}

Picture Picture::Decode(std::string_view bytes) {
    SizeOf(bytes);  // before the decoder takes memory for it
    if (bytes.starts_with(PngStart)) return DecodePng(bytes);
    SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    Surface decoded(IMG_Load_RW(stream, 1), &SDL_FreeSurface);
    if (!decoded) throw std::runtime_error(IMG_GetError());
    Picture picture(decoded->w, decoded->h);
    SDL_SetSurfaceBlendMode(decoded.get(), SDL_BLENDMODE_NONE);  // alpha is copied, too
    // Converts whatever format the decoder chose. SDL writes through the borrowed surface here,
    // which works because this picture isn't const.
    if (SDL_BlitSurface(decoded.get(), nullptr, AsSurface(picture).get(), nullptr) != 0) {
        throw std::runtime_error(SDL_GetError());
    }
    if (const Claim claim = ReadClaim(bytes); claim.isInk) MixInks(picture, claim.isInverted);
    return picture;
}

Picture Picture::Load(const std::filesystem::path& file) {
    std::ifstream stream(file, std::ios::binary);
    if (!stream) throw std::runtime_error(file.string() + ": can't be opened");
    std::stringstream bytes;
    bytes << stream.rdbuf();
    return Decode(bytes.str());
}

void Picture::SavePng(const std::filesystem::path& file) const {
    const Surface surface = AsSurface(*this);
    // Written beside the target and renamed at the end, so a failure halfway leaves the former
    // file as it was.
    auto unfinished = file;
    unfinished += ".part";
    if (!surface || IMG_SavePNG(surface.get(), unfinished.c_str()) != 0) {
        throw std::runtime_error(fmt::format("{}: {}", file.string(), SDL_GetError()));
    }
    std::filesystem::rename(unfinished, file);
}

std::string Picture::EncodePng() const {
    std::string bytes(pixels.size() + pixels.size() / 8 + 4096, '\0');  // more than noise needs
    SDL_RWops* stream = SDL_RWFromMem(bytes.data(), static_cast<int>(bytes.size()));
    const Surface surface = AsSurface(*this);
    // The 0 keeps the stream open, because its position tells the length of the PNG. Both ways out
    // therefore close it themselves.
    if (!surface || IMG_SavePNG_RW(surface.get(), stream, 0) != 0) {
        SDL_RWclose(stream);
        throw std::runtime_error(fmt::format("a picture can't be packed: {}", SDL_GetError()));
    }
    bytes.resize(static_cast<size_t>(SDL_RWtell(stream)));
    SDL_RWclose(stream);
    return bytes;
}

Colour Picture::At(int x, int y) const {
    const uint8_t* p = &pixels.at((static_cast<size_t>(y) * width + x) * 4);
    return {p[0] / 255.0f, p[1] / 255.0f, p[2] / 255.0f, p[3] / 255.0f};
}

void Picture::Set(int x, int y, Colour colour) {
    uint8_t* p = &pixels.at((static_cast<size_t>(y) * width + x) * 4);
    const Vec4 bytes =
        glm::clamp(Vec4(colour.r, colour.g, colour.b, colour.a), 0.0f, 1.0f) * 255.0f;
    // Adding a half rounds: 0.5 becomes 127.5 + 0.5 = 128, and 1 becomes 255.5, cut to 255.
    for (int i = 0; i < 4; ++i) p[i] = static_cast<uint8_t>(bytes[i] + 0.5f);
}

}  // namespace engine
