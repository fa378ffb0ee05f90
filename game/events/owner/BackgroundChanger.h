#pragma once

#include "game/Game.h"
#include "toolkit/PictureView.h"

namespace game::Management {

/// The picture behind the event's screens: the scene's own one, and over it a blurred one for
/// screens that are full of text.
class BackgroundChanger : public Component {
public:
    INNER_ENUM(BackgroundType, NONE = -1, NORMAL, DUGOUT, TRAINING_ROOM, NORMAL_BLUR, DUGOUT_BLUR)

    void OnWake() override { ChangeBackground(BackgroundType::NORMAL); }

    /// A plain picture and its blurred twin fade into each other.
    void ChangeBackground(BackgroundType type);

    FIELDS(m_BlurBG)

private:
    void Fade(float from, float to);

    Need<toolkit::PictureView> m_BlurBG;  // the upper one
    BackgroundType m_CurrentBackgroundType = BackgroundType::NONE;
};

}  // namespace game::Management
