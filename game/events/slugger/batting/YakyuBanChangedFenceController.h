#pragma once

#include <map>
#include <vector>

#include "game/play/stadium/StadiumController.h"

namespace game {

/// Fences so high that only home runs, for which they are put away, leave the field.
class YakyuBanChangedFenceController : public BaseChangeFenceColliderProcess {
public:
    struct ParameterToStudium {
        FIELDS(type, fenceObject, heightScale)

        StadiumType type = StadiumType::STADIUM_TYPE_A;
        Ref<Node> fenceObject;  // a template
        float heightScale = 1;
    };

    void OnWake() override;

    void ChangeFenceCollider(StadiumType type, const Ref<Node>& fenceColliderParent) override;
    Ref<Node> GetChangedFenceObject() override { return m_Fence; }

    FIELDS(m_Parameters)

private:
    std::vector<ParameterToStudium> m_Parameters;
    std::map<StadiumType, ParameterToStudium> m_StadiumParameters;
    Ref<Node> m_Fence;
};

}  // namespace game
