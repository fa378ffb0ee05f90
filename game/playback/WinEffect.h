#pragma once

#include <functional>
#include <string>

#include "game/Game.h"
#include "game/playback/Incentive.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// Celebrates a win: confetti and an emblem, which then rise above a message, a reward and the
/// button that closes it all.
class WinEffect : public Component {
public:
    void Reset();
    /// Begins; calls back when it has been closed.
    virtual void DoPauseAction(std::function<void()> callback);
    virtual void OnShowComplete();
    virtual void OnMoveUpComplete();
    void HideEffect();

    /// A picture below the image server's address.
    void SetIncentive(const std::string& imagePath, bool isSendPresent);
    void SetIncentive(const Incentive& incentive);
    void OnPushedCloseButton() { HideEffect(); }

    FIELDS(m_EffectOwner, m_Kamifubuki, m_WinEffect, m_WinShine, m_WinMessageBase, m_WinMessage,
           m_IncentivePresentMessage, m_CloseButton, m_CardImage)

private:
    Routine Rise();

    Need<Node> m_EffectOwner;  // which rises
    Ref<Node> m_Kamifubuki;    // confetti
    Need<Node> m_WinEffect;    // the emblem, with its clip
    Ref<Node> m_WinShine;
    Ref<Node> m_WinMessageBase;
    Ref<toolkit::Label> m_WinMessage;
    Ref<Node> m_IncentivePresentMessage, m_CloseButton;
    Ref<toolkit::PictureView> m_CardImage;
    std::function<void()> OnCloseCallback;
    bool m_IsSendPresent = false;
};

/// Closes it, once.
class WinEffectCloseButton : public Component {
public:
    void OnTouch();

    FIELDS(WinEffectObj)
    METHODS(WinEffectCloseButton, OnTouch)

private:
    Need<WinEffect> WinEffectObj;
    bool m_IsTouched = false;
};

}  // namespace game
