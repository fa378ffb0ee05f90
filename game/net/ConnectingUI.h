#pragma once

#include "game/Game.h"
#include "toolkit/Label.h"
#include "toolkit/TweenAlpha.h"

namespace game {

/// The sign that an answer is awaited. It pulses while it shows.
class ConnectingUI : public Component {
public:
    void Show();  // the pulse starts again
    void Hide();
    /// Of its text, which keeps its alpha: `a` changes nothing.
    void setColor(float r, float g, float b, float a);

    FIELDS(m_Label, m_Tween)

private:
    Need<Label> m_Label;
    Need<TweenAlpha> m_Tween;
};

}  // namespace game
