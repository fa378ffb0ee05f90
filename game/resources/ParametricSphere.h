/*
 * Declares a sphere mesh whose shown `radius` follows `_radius` through TakeFields before ShowMesh
 * turns it into vertices and triangles.
 */
#pragma once

#include "game/resources/ParametricPrimitive.h"

namespace game {

class ParametricSphere : public ParametricPrimitive {
public:
    std::string_view getName() const override { return "ParametricSphere"; }

    FIELDS_OF(ParametricPrimitive, _radius)

    float _radius = 1;

protected:
    bool TakeFields() override;
    void ShowMesh() override;

private:
    float radius = 1;
};

}  // namespace game
