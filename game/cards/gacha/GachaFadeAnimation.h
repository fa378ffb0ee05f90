#pragma once

#include <functional>

#include "game/Game.h"
#include "toolkit/TweenAlpha.h"

namespace game {

/// Covers the show of a draw between its parts. Each fade has a widget of its own.
class GachaFadeAnimation : public Component {
public:
    void OnWake() override { Init(); }

    void Init();  // black
    void PlayBlackFadeIn();
    void PlayWhiteFadeOut(std::function<void()> onFinished);
    void PlayWhiteFadeIn();
    void HideWhite();  // for who goes on without a fade-in

    FIELDS(m_BlackFadeIn, m_WhiteFadeOut, m_WhiteFadeIn)

private:
    void Play(TweenAlpha& fade, std::function<void()> onFinished);
    void PlayAndHide(TweenAlpha& fade);

    Need<TweenAlpha> m_BlackFadeIn, m_WhiteFadeOut, m_WhiteFadeIn;
};

}  // namespace game
