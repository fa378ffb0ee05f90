#pragma once

#include "engine/graphics/Camera.h"
#include "engine/motion/ClipPlayer.h"
#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game {

/// What is special about a pitch.
ENUM(ETHROW_BALL_TYPE, NORMAL = 0, HISPEED, LOWSPEED, HIDE, FLASH, HIDE_HISPEED, HIDE_LOWSPEED,
     FLASH_HISPEED, FLASH_LOWSPEED, FAKE, FAKE_HISPEED, FAKE_LOWSPEED, METEOR, METEOR_FIXSPEED,
     RISING, RISING_HISPEED, RISING_LOWSPEED, MAX)

/// The sign above the pitcher that warns of a special ball.
class Batting_ThrowBallUI : public Component {
public:
    void InitPosition();  // above the pitcher, as the cameras stand now
    /// Without `enable` it only says that something comes.
    void PlayBallAnimation(ETHROW_BALL_TYPE type, bool enable);

    FIELDS(m_Unknown, m_Vanish, m_Fast, m_Slow, m_Flash, m_VanishFast, m_VanishSlow, m_FlashFast,
           m_FlashSlow, m_Fake, m_FakeFast, m_FakeSlow, m_Rising, m_RisingFast, m_RisingSlow,
           m_Meteor, m_FromPosition, m_FromCamera, m_ToCamera, m_UIHeight, m_Animation_Y_Average)

private:
    Ref<SpriteView> SpriteOf(ETHROW_BALL_TYPE type) const;

    Ref<SpriteView> m_Unknown, m_Vanish, m_Fast, m_Slow, m_Flash;
    Ref<SpriteView> m_VanishFast, m_VanishSlow, m_FlashFast, m_FlashSlow;
    Ref<SpriteView> m_Fake, m_FakeFast, m_FakeSlow;
    Ref<SpriteView> m_Rising, m_RisingFast, m_RisingSlow;
    Ref<SpriteView> m_Meteor;
    Ref<Node> m_FromPosition;  // the point in the world above which it shows
    Ref<Camera> m_FromCamera;  // of the world
    Ref<Camera> m_ToCamera;    // of the widgets
    float m_UIHeight = 73;
    float m_Animation_Y_Average = 13;  // how high its animation carries it
    Ref<ClipPlayer> m_Animation;
};

}  // namespace game
