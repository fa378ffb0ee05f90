#pragma once

#include "engine/text/Text3D.h"
#include "game/Game.h"
#include "game/playback/Incentive.h"

namespace game {

/// A reward in the 3D world: its name, and its picture on a model.
class IncentiveView : public Component {
public:
    void OnWake() override { Hide(); }

    void SetIncentive(const Incentive& incentive);
    void Show() { SetShown(true); }
    void Hide() { SetShown(false); }

    FIELDS(m_NameText, m_ImageObj)

private:
    void SetShown(bool shown);

    Need<Text3D> m_NameText;
    Need<Node> m_ImageObj;
};

}  // namespace game
