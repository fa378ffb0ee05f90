/*
 * Places the sign for a special ball and shows one picture on it. InitPosition works out the place
 * once, so it has to be called again after the cameras move. PlayBallAnimation gets the sprite
 * from SpriteOf, hides the others and restarts the clip.
 */
#include "game/batting/Batting_ThrowBallUI.h"

#include "game/app/TransferPositionBetweenCameras.h"

namespace game {

COMPONENT(Batting_ThrowBallUI)

void Batting_ThrowBallUI::InitPosition() {
    Node& place = *Owner().Parent();
    place.SetPosition(TransferPositionBetweenCameras::TransferPosition(*m_FromPosition,
                                                                       *m_FromCamera, *m_ToCamera));
    // Takes out the depth that the transfer gave: a z of 12 is moved by -12.
    place.Move({0, 0, -place.Position().z});
    Vec3 local = place.LocalPosition();
    // With the defaults the sign sits 73 + 13 = 86 lower.
    local.y -= m_UIHeight + m_Animation_Y_Average;
    place.SetLocalPosition(local);
}

void Batting_ThrowBallUI::PlayBallAnimation(ETHROW_BALL_TYPE type, bool enable) {
    m_Unknown->Owner().SetActive(!enable);
    const Ref<SpriteView> shown = enable ? SpriteOf(type) : nullptr;
    for (const auto& sprite :
         {m_Vanish, m_Fast, m_Slow, m_Flash, m_VanishFast, m_VanishSlow, m_FlashFast, m_FlashSlow,
          m_Fake, m_FakeFast, m_FakeSlow, m_Rising, m_RisingFast, m_RisingSlow, m_Meteor}) {
        // With no sprite to show, as for NORMAL or without `enable`, the comparison fails for each
        // one and all are hidden.
        if (sprite) sprite->Owner().SetActive(sprite == shown);
    }
    if (!m_Animation) m_Animation = Get<ClipPlayer>();
    // Stopped first, so that a clip still running from the pitch before starts anew.
    m_Animation->Stop();
    m_Animation->Play("ThrowBall");
}

Ref<SpriteView> Batting_ThrowBallUI::SpriteOf(ETHROW_BALL_TYPE type) const {
    using enum ETHROW_BALL_TYPE;
    switch (type) {
        case HISPEED:
            return m_Fast;
        case LOWSPEED:
            return m_Slow;
        case HIDE:
            return m_Vanish;
        case FLASH:
            return m_Flash;
        case HIDE_HISPEED:
            return m_VanishFast;
        case HIDE_LOWSPEED:
            return m_VanishSlow;
        case FLASH_HISPEED:
            return m_FlashFast;
        case FLASH_LOWSPEED:
            return m_FlashSlow;
        case FAKE:
            return m_Fake;
        case FAKE_HISPEED:
            return m_FakeFast;
        case FAKE_LOWSPEED:
            return m_FakeSlow;
        // Both kinds of meteor share one picture.
        case METEOR:
        case METEOR_FIXSPEED:
            return m_Meteor;
        case RISING:
            return m_Rising;
        case RISING_HISPEED:
            return m_RisingFast;
        case RISING_LOWSPEED:
            return m_RisingSlow;
        case NORMAL:
        case MAX:
            break;
    }
    return nullptr;
}

}  // namespace game
