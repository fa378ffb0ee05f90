#pragma once

#include <string>

#include "game/Game.h"
#include "toolkit/Widget.h"

namespace game {

/// Fades a widget from one alpha to another.
class ShowTransparentlyEffect : public Component {
public:
    /// Makes it invisible, for the start.
    void Init();
    /// Whose method of that name is called at the end of each fade.
    void SetCompleteTarget(const Ref<Node>& targetGameObj, const std::string& targetFuncName);
    void Play();
    void OnAlphaEffectUpdate(float value);

    FIELDS(m_sprite, m_onCompTarget, m_compFuncName, AlphaStart, AlphaEnd, SecondsAlpha)
    METHODS(ShowTransparentlyEffect, Init, Play)

    float AlphaStart = 0;
    float AlphaEnd = 1;
    float SecondsAlpha = 1;

private:
    Widget& Faded();

    Ref<Widget> m_sprite;  // none: the node's own
    Ref<Node> m_onCompTarget;
    std::string m_compFuncName;
};

}  // namespace game
