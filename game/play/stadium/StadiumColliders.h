#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/play/stadium/StadiumDataModel.h"

namespace game {

/// Where a stadium has its colliders.
struct TypeAndFenceColliderPath {
    StadiumType type = StadiumType::STADIUM_TYPE_A;
    std::string fenceColliderPath;  // below the stadium's node

    FIELDS(type, fenceColliderPath)
};

class StadiumFenceController : public Component {
public:
    void OnWake() override;

    /// Throws for a stadium that isn't in the list, or lacks the node.
    Ref<Node> GetFenceColliderParentTransform(StadiumType type, const Node& stadiumObject) const;

    FIELDS(m_Parameters)

private:
    std::vector<TypeAndFenceColliderPath> m_Parameters;
    std::map<StadiumType, TypeAndFenceColliderPath> m_StadiumParameters;
};

/// Lifts the ground and the fence a little, so that balls lie on the grass that is seen.
class StadiumGroundAdjuster : public Component {
public:
    struct TypeAndFenceColliderPath {
        StadiumType type = StadiumType::STADIUM_TYPE_A;
        std::string groundColliderPath;  // below the stadium's node

        FIELDS(type, groundColliderPath)
    };

    void OnWake() override;

    void AdjustGroundCollider(StadiumType type, const Node& stadiumObject,
                              const Ref<Node>& fenceColliderParent) const;

    FIELDS(m_Parameters, YValue)

private:
    std::vector<TypeAndFenceColliderPath> m_Parameters;
    float YValue = 0.14f;
    std::map<StadiumType, TypeAndFenceColliderPath> m_StadiumParameters;
};

}  // namespace game
