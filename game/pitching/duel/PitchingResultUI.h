#pragma once

#include "engine/graphics/Camera.h"
#include "game/play/ball/EBATTING_RESULT.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// How a pitch ended, in big letters.
class PitchingResultUI : public UtilUIBase {
public:
    /// Calls back when its clip "…InOutForPitching" has run, or at once without one.
    void ShowHide(EBATTING_RESULT eResult, Action callback);

    FIELDS(m_Sprite)

private:
    std::vector<Ref<SpriteView>> m_Sprite;  // by result; some have none
};

/// Keeps the menus of types, and what the tutorial shows, over the strike zone that the main camera
/// sees.
class PitchingUIPositionAdjuster : public Component {
public:
    void AdjsutUIPosition();

    FIELDS(m_StrikeZoneCenterPosition, m_MainCamera, m_UICamera, m_BallUI, m_TutorialClip)
    METHODS(PitchingUIPositionAdjuster, AdjsutUIPosition)

private:
    Need<Node> m_StrikeZoneCenterPosition;
    Need<Camera> m_MainCamera, m_UICamera;
    Need<Node> m_BallUI;
    Ref<Node> m_TutorialClip;
};

}  // namespace game
