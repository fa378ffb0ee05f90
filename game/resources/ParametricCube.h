#pragma once

#include "game/resources/ParametricPrimitive.h"

namespace game {

/// A box. Its texture holds a cross of 4 by 3 cells, one for each face.
class ParametricCube : public ParametricPrimitive {
public:
    std::string_view getName() const override { return "ParametricCube"; }

    FIELDS_OF(ParametricPrimitive, _subdivisionsDepth, _width, _height, _depth)

    int _subdivisionsDepth = 1;
    float _width = 1;
    float _height = 1;
    float _depth = 1;

protected:
    bool TakeFields() override;
    void ShowMesh() override;

private:
    struct Side {
        Vec3 direction;
        float length;
        int cells;
    };
    void DrawFace(Vec3 top, Side across, Side down, Vec3 normal, Vec2 positionUV);

    int subdivisionsDepth = 1;
    float width = 1;
    float height = 1;
    float depth = 1;
};

}  // namespace game
