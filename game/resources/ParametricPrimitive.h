#pragma once

#include <string_view>
#include <vector>

#include "engine/graphics/MeshRenderer.h"
#include "game/Game.h"

namespace game {

/// Base of meshes that are made from a few sizes, for the MeshRenderer beside it. Change the fields
/// with an underscore; the mesh follows in the next frame. Those without are what it shows.
class ParametricPrimitive : public Component {
public:
    INNER_ENUM(eAlign, alignX = 0, alignY, alignZ)  // the axis around which it is built

    void OnWake() override;
    void OnFrame() override { CreateMesh(); }

    /// Builds the mesh anew if a field has changed.
    void CreateMesh();
    virtual std::string_view getName() const { return "ParametricPrimitive"; }

    FIELDS(isStatic, _subdivisionsHeight, _subdivisionsWidth, _align, _invert, _invertNormal)

    bool isStatic = true;  // for whoever makes scenes
    int _subdivisionsHeight = 1;
    int _subdivisionsWidth = 1;
    eAlign _align = eAlign::alignY;
    bool _invert = false;        // mirrors the shape
    bool _invertNormal = false;  // turns the surface inside out

protected:
    /// Copies the fields to what is built. True when any was different.
    virtual bool TakeFields();
    /// Fills the lists.
    virtual void ShowMesh() {}

    template <class T>
    static bool Take(T& built, const T& field) {
        return std::exchange(built, field) != field;
    }

    void AddVertex(Vec3 position, Vec3 vertexNormal, Vec2 uv);
    /// Clockwise as seen from outside; turned round with the surface.
    void AddTriangle(int a, int b, int c);
    float NormalSign() const { return invertNormal ? -1.f : 1.f; }
    float MirrorSign() const { return invert ? -1.f : 1.f; }

    int subdivisionsHeight = 1;
    int subdivisionsWidth = 1;
    eAlign align = eAlign::alignY;
    bool invert = false;
    bool invertNormal = false;

    std::vector<Vec3> newVertices, newNormals;
    std::vector<Vec2> newUV;
    std::vector<int> newTriangles;

private:
    void Build();
};

}  // namespace game
