#pragma once

#include "game/resources/ParametricPrimitive.h"

namespace game {

/// A plane of cells. Its vertices run row by row from `topLeft`: other code moves them by number.
class ParametricPlane : public ParametricPrimitive {
public:
    std::string_view getName() const override { return "ParametricPlane"; }

    FIELDS_OF(ParametricPrimitive, _height, _width)

    float _height = 1;
    float _width = 1;

    // Of the last build
    Vec3 topLeft{0}, topRight{0}, bottomLeft{0}, bottomRight{0};

protected:
    bool TakeFields() override;
    void ShowMesh() override;

private:
    void PlaceCorners();

    float height = 1;
    float width = 1;
};

}  // namespace game
