#pragma once

#include <vector>

#include "game/Game.h"

namespace game {

/// The map of the country behind the screens. Its camera stands over the home of a club.
class YakyubanMapController : public Component {
public:
    struct WorldParam {
        FIELDS(TeamId, cameraPosition, cameraRotation)

        int TeamId = 0;
        Vec3 cameraPosition{0}, cameraRotation{0};
    };

    void OnBegin() override;
    void OnDestroy() override;

    void Setup(int teamId);
    void MoveAnimation(int fromTeamId, int toTeamId);

    FIELDS(m_MapCamera, m_lstWorld)

private:
    const WorldParam* WorldOf(int teamId) const;

    Need<Node> m_MapCamera;
    std::vector<WorldParam> m_lstWorld;  // by club, from 1 on
    Ref<Node> m_JapanMap;
};

}  // namespace game
