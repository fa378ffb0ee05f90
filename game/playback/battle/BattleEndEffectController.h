#pragma once

#include "game/playback/WinEffect.h"
#include "game/ui/effects/ShowTransparentlyEffect.h"
#include "toolkit/SpriteView.h"

namespace game::Playback {

/// In this scene the button that leaves follows at once, and after a while it leaves by itself.
class BattleWinEffect : public WinEffect {
public:
    void OnShowComplete() override;

    FIELDS_OF(WinEffect, m_NextButton, ChangeSceneDelaySec)

private:
    Need<Node> m_NextButton;
    float ChangeSceneDelaySec = 5;
};

/// The end of a match: game set, who has won, and the way out.
class BattleEndEffectController : public Component {
public:
    void Init();
    void ShowGameSet();
    void ShowMatchResult();
    void ResultShowComplete();  // after a loss

    FIELDS(m_gameset, m_winOrLose, m_winOrLoseSprite, m_NextButton, m_winEffectCon, GameSetDelaySec,
           ChangeSceneDelaySec)
    METHODS(BattleEndEffectController, ResultShowComplete)

private:
    Need<Node> m_gameset;
    Need<ShowTransparentlyEffect> m_winOrLose;
    Need<toolkit::SpriteView> m_winOrLoseSprite;
    Need<Node> m_NextButton;
    Need<WinEffect> m_winEffectCon;
    float GameSetDelaySec = 0.5f;
    float ChangeSceneDelaySec = 5;
};

}  // namespace game::Playback
