#pragma once

#include "game/Game.h"

namespace game {

/// The mascot on the quest map. He stands upright for the camera, which looks down: an axis tilts
/// him.
class MatchupMapTobboController : public Component {
public:
    bool HasBearModel() const { return bool(m_BearModel); }
    void Init();

    void Show() { SetShown(true); }
    void Hide() { SetShown(false); }

    void SetPosition(Vec3 position) { Owner().SetPosition(position); }
    Vec3 GetPosition() const { return Owner().Position(); }
    void LookAt(Vec3 target);
    void InitRotation();

    FIELDS(m_BearParent, m_Axis)

private:
    void SetShown(bool shown) {
        if (m_BearModel) m_BearModel->SetActive(shown);
    }

    static constexpr Vec3 m_AxisRotation{-60, 0, 0};

    Ref<Node> m_BearParent;  // without one he hangs on no axis
    Need<Node> m_Axis;
    Ref<Node> m_BearModel;
};

}  // namespace game
