#pragma once

#include <string>

#include "engine/graphics/MeshRenderer.h"
#include "game/Game.h"

namespace game {

/// A landscape, as a map lies before a camera that looks along -z: north is far away, west on the
/// left. Its uv coordinates are those of a picture of the same map.
class MapRelief : public MeshRenderer {
public:
    void OnWake() override;

    FIELDS_OF(MeshRenderer, size, heights)

private:
    void Build();

    Vec3 size{1};  // y: of the highest place
    /// Rows from north to south, parted by blanks, a character for each place: 0 to 9, then a to z.
    std::string heights;
};

}  // namespace game
