#pragma once

#include "game/resources/ParametricPrimitive.h"

namespace game {

/// A cylinder with caps. Its texture holds the lower disc, the side and the upper disc, from bottom
/// to top.
class ParametricCylinder : public ParametricPrimitive {
public:
    std::string_view getName() const override { return "ParametricCylinder"; }

    FIELDS_OF(ParametricPrimitive, _subdivisionsTop, _height, _radius)

    int _subdivisionsTop = 1;  // rings in each cap
    float _height = 1;
    float _radius = 1;

protected:
    bool TakeFields() override;
    void ShowMesh() override;

private:
    Vec3 Point(float angle, float distance, float along) const;
    float Angle(int column) const;  // in radians; the last column is the first again
    void AddCap(bool upper);
    void AddSide();

    int subdivisionsTop = 1;
    float height = 1;
    float radius = 1;
};

}  // namespace game
