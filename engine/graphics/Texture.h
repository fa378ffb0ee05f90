#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Enum.h"
#include "engine/core/Ref.h"
#include "engine/graphics/Gpu.h"
#include "engine/graphics/Picture.h"

namespace engine {

class GpuCalls;

ENUM(Wrap, Auto, Clamp, Repeat)       // Auto: repeats where uv coordinates leave 0 to 1
enum class Pixels { Colour, Alpha };  // Alpha: one byte a pixel, drawn white

/// A picture that materials show. Its uv coordinates start at the bottom left; its pixels are
/// counted from the top left.
///
/// Resources::Load<Texture>("Images/x") reads content/resources/Images/x.png or .jpg.
class Texture : public Asset {
public:
    static constexpr int PlaceholderSide = 8;

    /// Empty pixels, to be written at run time.
    Texture(int width, int height, Pixels kind = Pixels::Colour);
    explicit Texture(Picture picture);
    /// A PNG or JPEG, decoded beside the frames; throws std::runtime_error when its head is wrong.
    /// Once the graphics card has its pixels, only the file's bytes are kept.
    /// `halvings`: how small it may be kept until it shows larger, see ShownAt.
    explicit Texture(std::string file, int halvings = 0);
    /// The same for one that was decoded before, maybe by another thread.
    Texture(std::string file, Picture decoded, int halvings = 0);
    ~Texture() override;

    /// From the bytes of a PNG or JPEG. Bytes that can't be decoded give a texture of 8 x 8 pixels
    /// and no error line: callers know it by its size.
    static Ref<Texture> FromBytes(std::string_view bytes, std::string name = {});
    /// The texture of that path or, when there is no such file, a plate in a colour made from its
    /// name, with its name on it.
    static Ref<Texture> LoadOrPlate(std::string_view path);
    static std::unique_ptr<Texture> Plate(std::string_view name, int width, int height);
    /// The same for the same name, calm, and dark enough for white text.
    static Colour PlateColour(std::string_view name);
    bool IsPlate() const { return m_isPlate; }
    /// Names help those who build the game. A version for players leaves them out.
    static inline bool platesShowNames = true;
    static const Ref<Texture>& White();

    // Of the file's picture, however small it is kept
    int Width() const { return m_width; }
    int Height() const { return m_height; }

    /// How often a picture can be halved and still be sharp where it covers so many pixels.
    static int HalvingsFor(Picture::Size size, Vec2 pixels);
    bool IsHalved() const { return m_halvings > 0; }
    /// All of it covers so many pixels of the screen. One that is kept too small for that is
    /// decoded anew.
    void ShownAt(Vec2 pixels);

    Wrap wrap = Wrap::Auto;
    bool smooth = true;  // blends between pixels when enlarged

    /// Replaces a rectangle; `pixels` has 4 bytes for each of Colour and 1 of Alpha, the top row
    /// first. Only what was written since the last frame is sent to the graphics card.
    void Write(int x, int y, int width, int height, const uint8_t* pixels);
    void Write(int x, int y, const Picture& picture);

    /// One of the pixels written at run time, from the top left; clear where there is none.
    Colour At(int x, int y) const;

    /// Gives it to OpenGL's current texture unit, up to date. `leaves`: the uv coordinates of what
    /// is drawn leave 0 to 1. Only while drawing.
    virtual void Bind(GpuCalls& calls, bool leaves = false);
    /// How uv coordinates become the graphics card's: scale in x and y, then offset.
    virtual Vec4 UvTransform() const { return {1, -1, 0, 1}; }

protected:
    Texture(int width, int height, std::nullptr_t);  // without pixels

private:
    Texture(Picture::Size size, std::string&& file, int halvings);  // without pixels yet

    void WritePlateName();
    Picture::Size KeptSize() const { return Picture::Halved({m_width, m_height}, m_halvings); }
    int64_t KeptBytes() const;
    void KeepLarger(int halvings);
    std::vector<uint8_t> PixelsOfFile() const;
    void Send(bool isFresh);

    int m_width;
    int m_height;
    bool m_isPlate = false;
    Pixels m_kind = Pixels::Colour;
    std::vector<uint8_t> m_pixels;
    std::string m_file;  // from which the pixels can be had again
    int m_halvings = 0;
    bool m_grows = false;  // the graphics card still has fewer pixels
    int m_dirtyLeft = 0, m_dirtyTop = 0, m_dirtyRight = 0, m_dirtyBottom = 0;
    GpuObject m_object{GpuObject::Texture};
    bool m_boundRepeats = false;
    bool m_boundSmooth = true;
};

}  // namespace engine
