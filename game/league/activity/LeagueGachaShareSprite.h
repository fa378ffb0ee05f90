#pragma once

#include <functional>
#include <string>

#include "engine/effects/ParticleSystem.h"
#include "engine/motion/ClipPlayer.h"
#include "game/Game.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/TweenPosition.h"

namespace game {

using namespace toolkit;

/// A card that the feed tells of, flat: its picture, and texts where the server has put them.
class LeagueGachaShareSprite : public Component {
public:
    void Init(std::string cardID);
    void Show();
    void Hide() { Owner().SetActive(false); }
    void SetCallback(std::function<void()> callback) { m_Callback = std::move(callback); }
    /// Comes in when its picture is there, and leaves again if `isOut`; then it calls back.
    Routine PlayAnimation(bool isOut);

    FIELDS(m_CardTexture, m_CardName, m_Param01, m_Param02, m_Param03, m_Level, m_Position,
           m_SkillName, m_Animation, m_Tween, m_StartParticle)

private:
    Need<PictureView> m_CardTexture;
    Need<Label> m_CardName, m_Param01, m_Param02, m_Param03, m_Level, m_Position, m_SkillName;
    Need<ClipPlayer> m_Animation;
    Need<TweenPosition> m_Tween;
    Need<ParticleSystem> m_StartParticle;
    std::string m_CardID;
    bool m_IsTextureLoaded = false;
    std::function<void()> m_Callback;
};

}  // namespace game
