#pragma once

#include "game/Game.h"

namespace game {

/// A button with a sound, which its owner has it play.
class ButtonBase : public Component {
public:
    /// Numbers of sound effects.
    INNER_ENUM(SeId, NONE = -1, OK = 12, YES = 12, NO = 9, CLOSE = 9, RETURN = 9)

    void playSe() const;

    FIELDS(m_SeId, m_SeLoop)

private:
    SeId m_SeId = SeId::NONE;
    bool m_SeLoop = false;
};

/// An arrow that sways sideways to draw the eye.
class ButtonArrow : public ButtonBase {
public:
    INNER_ENUM(UpdateMode, AUTO = 0, MANUAL)  // MANUAL: when its owner calls updateAnimation

    void OnBegin() override { m_orgPos = Owner().LocalPosition(); }
    void OnFrame() override;

    virtual void updateAnimation();
    void changeUpdateModeManual() { m_updateMode = UpdateMode::MANUAL; }
    void changeUpdateModeAuto() { m_updateMode = UpdateMode::AUTO; }

    FIELDS_OF(ButtonBase, m_radius, m_angleSpd, m_updateMode)

private:
    Vec3 m_orgPos{0};
    float m_radius = 5;
    float m_angle = 0;
    float m_angleSpd = 10;  // degrees a frame
    UpdateMode m_updateMode = UpdateMode::AUTO;
};

}  // namespace game
