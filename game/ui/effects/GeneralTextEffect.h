#pragma once

#include <functional>

#include "game/ui/effects/ShowTransparentlyEffect.h"

namespace game {

/// A text that slides in while it appears, stays, and slides on while it goes.
class GeneralTextEffect : public Component {
public:
    void Init();  // hides it
    void StartPlay(std::function<void()> callback);
    void Show();
    void Hide();

    FIELDS(m_secondsToAppear, m_secondsToShow, m_distance, m_delay)

private:
    Routine DoPlay();
    void Fade(float from, float to);

    Ref<ShowTransparentlyEffect> m_showEffect;
    Vec3 m_rest{0};  // where it can be read
    float m_secondsToAppear = 0.3f;
    float m_secondsToShow = 1;  // from the start of its way in; also how long its way out takes
    float m_distance = 50;      // up and down, in the node's units
    float m_delay = 0.5f;       // seconds
    std::function<void()> m_callback;
};

}  // namespace game
