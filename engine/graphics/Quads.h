#pragma once

#include <cstdint>
#include <optional>
#include <span>
#include <vector>

#include "engine/core/Ref.h"
#include "engine/graphics/Gpu.h"
#include "engine/graphics/Material.h"

namespace engine {

class GpuCalls;

/// Four bytes, as vertices carry them.
uint32_t PackColour(Colour colour);

/// What a rectangle or a picture lets through of a list of quads.
struct ClipWindow {
    Mat4 place{1};         // where the region lies in the world: the clipping panel's node
    Vec2 centre{0};        // of the region, in the panel's own units
    Vec2 size{0};          // nothing shows outside it
    Vec2 softness{0};      // width of the edge in which things fade out, inside the region
    Ref<Texture> picture;  // stretched over the region; its alpha lets through
};

/// Textured, tinted quads in one list: what a panel of widgets hands over. It stays as it is until
/// it is written again, so a panel that didn't change costs one draw call and no work.
///
///     void Panel::OnDraw(View& view) { view.Draw(m_quads, Owner().WorldMatrix()); }
class Quads {
public:
    struct Corner {
        Vec3 position;  // in the panel's own units
        Vec2 uv;
        uint32_t colour = ~0u;  // PackColour; multiplies the picture and the material's colour
    };
    static constexpr int MostClips = 3;

    Quads();
    ~Quads();

    void Clear();
    /// Appends quads of four corners each, in order around, to lie over what is there already.
    /// Quads of one material and texture become one draw call where nothing between them overlaps.
    /// `texture` stands in for the material's own, which may come and go later; nothing shows
    /// without either.
    void Add(const Ref<Material>& material, const Ref<Texture>& texture,
             std::span<const Corner> corners);
    void Add(const Ref<Material>& material, std::span<const Corner> corners) {
        Add(material, nullptr, corners);
    }
    bool Empty() const { return m_used == 0; }
    int DrawCalls() const { return static_cast<int>(m_used); }

    // How the whole list is drawn. Changing these costs nothing.
    float alpha = 1;
    int queue = Queue::Interface;  // a material's own queue wins when it was set
    int sortingOrder = 0;          // stronger than the queue
    /// A point in the list's own units: where it lies among the blended things of the world. None:
    /// in front of those of the same queue.
    std::optional<Vec3> centre;
    std::vector<ClipWindow> clips;  // of the panel itself and of those around it; up to MostClips

private:
    friend class Painter;
    friend class View;

    struct Batch {
        Ref<Material> material;
        Ref<Texture> texture;
        Texture* Shown() const;  // null: nothing shows
        std::vector<Corner> corners;
        Vec2 low, high;      // the rectangle that it covers
        Vec2 uvLow, uvHigh;  // the same of its texture
        size_t first = 0;    // its first corner in the buffer
    };
    /// Makes it the source of what is drawn next, and sends what has changed.
    void Bind(GpuCalls& calls);
    void Send(bool isFresh);

    std::vector<Batch> m_batches;
    size_t m_used = 0;  // batches; those behind keep their memory for the next filling
    bool m_changed = true;
    GpuObject m_array{GpuObject::VertexArray};
    GpuObject m_buffer{GpuObject::Buffer};
};

}  // namespace engine
