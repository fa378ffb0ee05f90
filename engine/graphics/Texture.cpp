#include "engine/graphics/Texture.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <cstring>

#include "engine/core/Fields.h"
#include "engine/core/SceneFile.h"
#include "engine/files/Files.h"
#include "engine/graphics/GpuCalls.h"
#include "engine/graphics/PictureDecoder.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/TextureMemory.h"
#include "engine/text/TextOnPicture.h"

namespace engine {

namespace {

int BytesOf(Pixels kind) {
    return kind == Pixels::Colour ? 4 : 1;
}

/// <RenderTexture width="256" height="256"/>: a texture that a camera is going to fill.
struct RenderTextureSize {
    int width = 256, height = 256;

    FIELDS(width, height)
};

std::unique_ptr<Asset> Read(const std::filesystem::path& file) {
    if (file.extension() != ".xml") {
        auto texture = std::make_unique<Texture>(Files::Read(file).value_or(""));
        // The path is copied into the callback, which may outlive this call.
        PictureDecoder::WhenBroken(texture->Id(), [file](const std::string& reason) {
            Log::Error("{}: {}", file.string(), reason);
        });
        return texture;
    }
    // What the record leaves out stays at 256.
    RenderTextureSize size;
    SceneFile::ReadRecord(file, "RenderTexture", FieldsOf<RenderTextureSize>(), &size);
    return std::make_unique<RenderTexture>(size.width, size.height);
}

const AssetLoader<Texture> s_loader{{".png", ".jpg", ".xml"}, Read};
// The comma makes the registration run during static initialisation; the true is there just to
// give the constant a value.
const bool s_checked = (RegisterDataAsset("RenderTexture", typeid(Texture)), true);

/// In the place of one that is being decoded.
Texture& Absent() {
    static auto& absent = *new Ref<Texture>;
    if (!absent) absent = Resources::Keep(std::make_unique<Texture>(Picture(4, 4)));
    return *absent;
}

}  // namespace

// The other constructors go through this one, which limits the size and counts the memory. It
// leaves m_pixels empty.
Texture::Texture(int width, int height, std::nullptr_t)
    : m_width(std::clamp(width, 1, Picture::LongestSide)),
      m_height(std::clamp(height, 1, Picture::LongestSide)) {
    TextureMemory::bytes += KeptBytes();
}

Texture::Texture(int width, int height, Pixels kind) : Texture(width, height, nullptr) {
    m_kind = kind;
    // Sized from the clamped members, not from the arguments. The new bytes are zero.
    m_pixels.resize(static_cast<size_t>(m_width) * static_cast<size_t>(m_height) *
                    static_cast<size_t>(BytesOf(kind)));
}

Texture::Texture(Picture picture) : Texture(picture.width, picture.height, nullptr) {
    m_pixels = std::move(picture.pixels);
}

// The file comes as an rvalue reference, so callers can pass SizeOf(file) and std::move(file) side
// by side: nothing is moved before the body runs.
Texture::Texture(Picture::Size size, std::string&& file, int halvings)
    : Texture(size.width, size.height, nullptr) {
    // The constructor above counted the size before m_halvings was set, so it is taken back and
    // counted again.
    TextureMemory::bytes -= KeptBytes();
    m_file = std::move(file);
    m_halvings = halvings;
    TextureMemory::bytes += KeptBytes();
}

Texture::Texture(std::string file, int halvings)
    : Texture(Picture::SizeOf(file), std::move(file), halvings) {
    PictureDecoder::Start(Id(), m_file, m_halvings);
}

Texture::Texture(std::string file, Picture decoded, int halvings)
    : Texture(Picture::SizeOf(file), std::move(file), halvings) {
    // Already decoded, so no decoding is started; the file stays for later, when Send has let the
    // pixels go.
    m_pixels = std::move(decoded.pixels);
}

Texture::~Texture() {
    PictureDecoder::Forget(Id());
    TextureMemory::bytes -= KeptBytes();
}

Ref<Texture> Texture::FromBytes(std::string_view bytes, std::string name) {
    std::unique_ptr<Texture> texture;
    try {
        // Decodes at once instead of in the decoder's time, so a broken picture is known here and
        // a light grey one takes its place.
        texture = std::make_unique<Texture>(std::string(bytes), Picture::Decode(bytes));
    } catch (const std::exception&) {
        texture = std::make_unique<Texture>(
            Picture(PlaceholderSide, PlaceholderSide, {0.8f, 0.8f, 0.8f, 1}));
    }
    texture->SetName(std::move(name));
    return Resources::Keep(std::move(texture));
}

Ref<Texture> Texture::LoadOrPlate(std::string_view path) {
    if (auto texture = Resources::Load<Texture>(path)) return texture;
    static auto& plates = *new std::map<std::string, Ref<Texture>, std::less<>>;
    const auto known = plates.find(path);
    // A plate whose reference has become empty is made again under the same path.
    if (known != plates.end() && known->second) return known->second;
    // "icons/sword" gives "sword". Without a slash, rfind returns npos, and adding 1 wraps to 0:
    // the whole path.
    const std::string_view name = path.substr(path.rfind('/') + 1);
    return plates[std::string(path)] = Resources::Keep(Plate(name, 128, 128));
}

std::unique_ptr<Texture> Texture::Plate(std::string_view name, int width, int height) {
    auto plate = std::make_unique<Texture>(Picture(width, height, PlateColour(name)));
    plate->SetName(std::string(name));
    plate->m_isPlate = true;
    plate->SetShared();
    return plate;
}

Colour Texture::PlateColour(std::string_view name) {
    uint32_t hash = 2166136261u;
    for (const char letter : name) hash = (hash ^ static_cast<uint8_t>(letter)) * 16777619u;
    // The same name gets the same hue, from 0 up to 6. A remainder of 120 gives hue 2 and the
    // channels 0.35, 0.65, 0.35: a muted green.
    const float hue = static_cast<float>(hash % 360) / 60;
    auto channel = [hue](float shift) {
        const float distance = std::abs(std::fmod(hue + shift, 6.0f) - 3) - 1;
        return 0.35f + 0.3f * std::clamp(distance, 0.0f, 1.0f);
    };
    return {channel(0), channel(4), channel(2), 1};
}

const Ref<Texture>& Texture::White() {
    static auto& white = *new Ref<Texture>;
    if (!white) white = Resources::Keep(std::make_unique<Texture>(Picture(4, 4, Colour::White)));
    return white;
}

// Depends on the size alone, not on m_kind or on whether pixels are in memory. So what is added
// can be taken off again, as long as m_halvings didn't change in between.
int64_t Texture::KeptBytes() const {
    const Picture::Size kept = KeptSize();
    return int64_t{4} * kept.width * kept.height;
}

int Texture::HalvingsFor(Picture::Size size, Vec2 pixels) {
    constexpr float Spare = 1.25f;  // to stay sharp between the screen's pixels
    const Vec2 least = pixels * Spare;
    int halvings = 0;
    // For 1024 x 1024 shown at 200 x 200, the least is 250: 512 and 256 suffice, 128 doesn't, so
    // the result is 2. Both sides must suffice, and stopping at 1 ends the loop even for a size of
    // zero.
    for (Picture::Size half = Picture::Halved(size, 1);
         half.width >= least.x && half.height >= least.y && half.width > 1 && half.height > 1;
         half = Picture::Halved(half, 1)) {
        ++halvings;
    }
    return halvings;
}

void Texture::ShownAt(Vec2 pixels) {
    const int halvings = HalvingsFor({m_width, m_height}, pixels);
    // Goes towards more detail, not back. At 0 halvings this returns in any case, so textures
    // without a file get no further.
    if (halvings >= m_halvings) return;
    KeepLarger(halvings);
    PictureDecoder::Start(Id(), m_file, halvings);
    // Lets Bind go on with the smaller version until the larger one is decoded.
    m_grows = true;
}

void Texture::KeepLarger(int halvings) {
    TextureMemory::bytes -= KeptBytes();
    m_halvings = halvings;
    TextureMemory::bytes += KeptBytes();
    m_pixels = {};
}

/// Clear ones when the file is broken.
std::vector<uint8_t> Texture::PixelsOfFile() const {
    Picture picture = PictureDecoder::Take(Id(), m_file, m_halvings);
    const Picture::Size kept = KeptSize();
    // Send passes the kept size to glTexImage2D, which reads that many pixels, so the buffer must
    // have exactly this size.
    if (picture.width != kept.width || picture.height != kept.height) {
        picture = Picture(kept.width, kept.height);
    }
    return std::move(picture.pixels);
}

void Texture::Write(int x, int y, int width, int height, const uint8_t* pixels) {
    // Cuts the rectangle to the texture. At x = -2 with a width of 5, columns 0 to 2 are written,
    // and left - x skips the first 2 of the source.
    const int left = std::max(x, 0), top = std::max(y, 0);
    const int right = std::min(x + width, m_width), bottom = std::min(y + height, m_height);
    if (left >= right || top >= bottom) return;
    // From here on, the file isn't what it shows.
    if (m_halvings > 0) {
        PictureDecoder::Forget(Id());
        KeepLarger(0);
        m_grows = true;
    }
    // Send may have let the pixels go. They must be fetched before the file is cleared, and
    // without the file Send keeps them from now on.
    if (m_pixels.empty() && !m_file.empty()) m_pixels = PixelsOfFile();
    m_file.clear();
    if (m_pixels.empty()) return;
    const int bytes = BytesOf(m_kind);
    for (int row = top; row < bottom; ++row) {
        std::memcpy(&m_pixels[static_cast<size_t>((row * m_width + left) * bytes)],
                    pixels + ((row - y) * width + left - x) * bytes,
                    static_cast<size_t>((right - left) * bytes));
    }
    // Equal left and right mean nothing is waiting. Otherwise the rectangle grows to enclose both
    // writes, along with what lies between them.
    const bool clean = m_dirtyLeft == m_dirtyRight;
    m_dirtyLeft = clean ? left : std::min(m_dirtyLeft, left);
    m_dirtyTop = clean ? top : std::min(m_dirtyTop, top);
    m_dirtyRight = clean ? right : std::max(m_dirtyRight, right);
    m_dirtyBottom = clean ? bottom : std::max(m_dirtyBottom, bottom);
}

void Texture::Write(int x, int y, const Picture& picture) {
    Write(x, y, picture.width, picture.height, picture.pixels.data());
}

Colour Texture::At(int x, int y) const {
    // Also the answer when the pixels have been let go after sending.
    if (x < 0 || y < 0 || x >= m_width || y >= m_height || m_pixels.empty()) return Colour::Clear;
    const size_t place =
        static_cast<size_t>(y) * static_cast<size_t>(m_width) + static_cast<size_t>(x);
    if (m_kind == Pixels::Alpha) return Colour::White.WithAlpha(m_pixels[place] / 255.0f);
    const uint8_t* p = &m_pixels[place * 4];
    return {p[0] / 255.0f, p[1] / 255.0f, p[2] / 255.0f, p[3] / 255.0f};
}

/// Only for those that a model shows: widgets write the name themselves, as large as it fits.
void Texture::WritePlateName() {
    constexpr float Margin = 8, LargestText = 28;
    Picture picture(m_width, m_height, PlateColour(Name()));
    TextLayout text;
    text.Set(Name(), {.size = LargestText, .align = TextAlign::Centre}, TextStyle(Colour::White));
    text.ShrinkToFit(Vec2(m_width, m_height) - Margin);
    // The layout centres the lines around x, so x is the middle of the picture, while y leaves
    // equal space above and below.
    WriteOnPicture(picture, text, (Vec2(m_width, m_height) - Vec2(0, text.Size().y)) * 0.5f);
    m_pixels = std::move(picture.pixels);
}

void Texture::Bind(GpuCalls& calls, bool leaves) {
    if (!m_object.Exists() && !PictureDecoder::IsReady(Id())) return Absent().Bind(calls, leaves);
    const bool grows = m_grows && PictureDecoder::IsReady(Id());
    // Make comes first so that it runs even when the texture grows.
    const bool fresh = m_object.Make() || grows;
    if (grows) m_grows = false;
    const bool sent = fresh || m_dirtyLeft != m_dirtyRight;
    if (sent) Send(fresh);
    calls(glBindTexture, GL_TEXTURE_2D, m_object);
    const bool repeats = wrap == Wrap::Repeat || (wrap == Wrap::Auto && leaves);
    // What repeats covers large surfaces that end far away: it needs smaller copies of itself.
    if (repeats && (sent || !m_boundRepeats)) calls(glGenerateMipmap, GL_TEXTURE_2D);
    // A fresh texture needs its parameters set even if they equal the remembered ones.
    if (!fresh && repeats == m_boundRepeats && smooth == m_boundSmooth) return;
    const GLint edge = repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE;
    const GLint filter = smooth ? GL_LINEAR : GL_NEAREST;
    calls(glTexParameteri, GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, edge);
    calls(glTexParameteri, GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, edge);
    calls(glTexParameteri, GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
          repeats && smooth ? GL_LINEAR_MIPMAP_LINEAR : filter);
    calls(glTexParameteri, GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    m_boundRepeats = repeats;
    m_boundSmooth = smooth;
}

/// All of it, or what was written since the last time.
void Texture::Send(bool isFresh) {
    if (isFresh && m_isPlate && platesShowNames) WritePlateName();
    if (isFresh && m_pixels.empty()) m_pixels = PixelsOfFile();
    glBindTexture(GL_TEXTURE_2D, m_object.NameToWrite());
    const GLenum format = m_kind == Pixels::Colour ? GL_RGBA : GL_RED;
    // Rows are packed without gaps; by default OpenGL expects them to start at multiples of 4
    // bytes, which a one-byte texture 5 wide doesn't do.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    if (isFresh) {
        const Picture::Size kept = KeptSize();
        glTexImage2D(GL_TEXTURE_2D, 0, m_kind == Pixels::Colour ? GL_RGBA8 : GL_R8, kept.width,
                     kept.height, 0, format, GL_UNSIGNED_BYTE, m_pixels.data());
        if (m_kind == Pixels::Alpha) {  // white, and as opaque as the byte says
            for (const GLenum channel :
                 {GL_TEXTURE_SWIZZLE_R, GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B}) {
                glTexParameteri(GL_TEXTURE_2D, channel, GL_ONE);
            }
            glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_SWIZZLE_A, GL_RED);
        }
    } else {
        // The patch is cut out of rows of m_width pixels, so OpenGL has to know their length. It
        // is set back to 0 because it would apply to later uploads, too.
        glPixelStorei(GL_UNPACK_ROW_LENGTH, m_width);
        glTexSubImage2D(
            GL_TEXTURE_2D, 0, m_dirtyLeft, m_dirtyTop, m_dirtyRight - m_dirtyLeft,
            m_dirtyBottom - m_dirtyTop, format, GL_UNSIGNED_BYTE,
            &m_pixels[static_cast<size_t>((m_dirtyTop * m_width + m_dirtyLeft) * BytesOf(m_kind))]);
        glPixelStorei(GL_UNPACK_ROW_LENGTH, 0);
    }
    if (!m_file.empty()) m_pixels = {};
    m_dirtyLeft = m_dirtyRight = 0;
}

}  // namespace engine
