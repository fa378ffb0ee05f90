#pragma once

#include "engine/graphics/Camera.h"
#include "game/play/ball/PitchType.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// Tells the speed and the type of a pitch beside the mound, and fades.
class PitchingInfo_2016 : public Component {
public:
    void OnFrame() override;

    void SetInfo(float speed, EPITCHTYPE type, bool bScall);
    void ShowInfo(float speed, EPITCHTYPE type, bool bScall);  // until HideInfo
    void HideInfo() { SetOpacity(0); }
    /// Puts it where one camera sees its place in the stadium.
    void InitPosition();
    static std::string GetTypeName(EPITCHTYPE type);  // empty for an unknown one

    FIELDS(m_SpeedLabel, m_TypeLabel, m_FrameSprite, m_FromPosition, m_FromCamera, m_ToCamera,
           m_MaxWaitTime, m_MaxWaitTime_SkipMode, m_Delay)

private:
    void SetOpacity(float opacity);

    Need<Label> m_SpeedLabel, m_TypeLabel;
    Need<SpriteView> m_FrameSprite;
    Ref<Node> m_FromPosition;
    Ref<Camera> m_FromCamera, m_ToCamera;
    bool m_IsShowing = false;
    float m_WaitTime = 0;  // seconds left
    float m_MaxWaitTime = 3;
    float m_MaxWaitTime_SkipMode = 2;
    float m_Delay = 2;  // from so many seconds left on it fades
};

}  // namespace game
