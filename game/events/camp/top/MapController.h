#pragma once

#include <vector>

#include "game/Game.h"

namespace game::QuizBatting {

/// Moves the camera over the map of the country: to all of it, or to a region.
class MapController : public Component {
public:
    static constexpr float MoveSeconds = 2;

    struct WorldParam {
        FIELDS(TeamId, cameraPosition, cameraRotation)

        int TeamId = 0;
        Vec3 cameraPosition{0};
        Vec3 cameraRotation{0};
    };

    void Setup(int index);
    void MoveAnimation(int regionId);

    FIELDS(m_MapCamera, m_lstWorld)

private:
    const WorldParam* Find(int index) const;

    Need<Node> m_MapCamera;
    std::vector<WorldParam> m_lstWorld;  // the whole map, then by region
};

}  // namespace game::QuizBatting
