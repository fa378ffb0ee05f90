#pragma once

#include "engine/text/Text3D.h"
#include "game/batting/PauseActionBase.h"

namespace game {

/// A lost game: the title drops in, then the mascot speaks, and a button leads on.
class LoseEffectBase : public Component, public PauseActionBase {
public:
    void Reset();
    void SetTobboMessage(const std::string& message) { m_TobboMessage->text = message; }
    /// Never calls back: the owner goes on in OnCloseButtonPushed.
    void DoPauseAction(std::function<void()> onFinished) override;
    void ShowEffect();
    void HideEffect() {}
    void OnPushedCloseButton();

    std::function<void()> OnCloseButtonPushed;

    FIELDS(m_LoseTitle, m_TobboSpeak, m_TobboMessage, m_CloseButton)
    METHODS(LoseEffectBase, Reset, ShowEffect, OnPushedCloseButton)

private:
    Need<Node> m_LoseTitle;
    Need<Node> m_TobboSpeak;  // the speech bubble
    Need<Text3D> m_TobboMessage;
    Need<Node> m_CloseButton;
};

class LoseEffect : public LoseEffectBase {};
class LoseEffect_2015 : public LoseEffectBase {};

}  // namespace game
