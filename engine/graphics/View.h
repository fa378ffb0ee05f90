#pragma once

#include <array>
#include <vector>

#include "engine/graphics/Bounds.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/Quads.h"

namespace engine {

/// How a thing is drawn that its mesh and material don't say.
struct Look {
    int layer = 0;  // decides who lights it
    int sortingOrder = 0;
    Colour tint = Colour::White;
};

/// What one camera shows in this frame. Components fill it in OnDraw, in any order. The meshes and
/// quads that they hand over must stay as they are until the frame is drawn.
///
/// Opaque things come first. Blended ones follow by sorting order, then queue, then distance.
class View {
public:
    explicit View(const Camera& camera);

    const Camera& Eye() const { return m_camera; }
    bool Sees(int layer) const { return m_camera.layers >> layer & 1; }
    bool Sees(const Bounds& worldBounds) const;

    /// One part of a mesh. Without a material nothing is drawn. Equal meshes with one material cost
    /// one draw call together.
    void Draw(Mesh& mesh, int part, const Ref<Material>& material, const Mat4& place,
              const Look& look = {});
    void Draw(Quads& quads, const Mat4& place);

private:
    friend class Painter;

    /// The same things, seen from somewhere else.
    View(const Camera& camera, const Mat4& view, const Mat4& projection);

    struct Item {
        Mesh* mesh;    // null for quads
        Quads* quads;  // null for a mesh
        int part;      // of either
        Material* material;
        int layer;
        uint32_t tint;
        Mat4 place;
    };
    struct Key {
        uint64_t order;
        uint32_t item;
        bool operator<(const Key& other) const {
            return order != other.order ? order < other.order : item < other.item;
        }
    };
    void Add(const Item& item, int queue, int sortingOrder, float distance);

    const Camera& m_camera;
    Mat4 m_view, m_projection;
    std::array<Vec4, 6> m_sides;  // planes around what the camera sees
    std::vector<Item> m_items;
    std::vector<Key> m_keys;
};

}  // namespace engine
