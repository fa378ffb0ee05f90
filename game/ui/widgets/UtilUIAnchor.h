#pragma once

#include "game/Game.h"

namespace game {

/// Puts its node at an edge or a corner of the screen, whatever the screen's shape. Its parent
/// stands in the middle.
class UtilUIAnchor : public Component {
public:
    INNER_ENUM(VERTICAL, TOP = 0, Middle, Bottom)
    INNER_ENUM(HORIZOTAL, LEFT = 0, CENTER, RIGHT)

    void OnBegin() override { UpdateAnchor(); }

    VERTICAL VAnchor() const { return m_eVAnchor; }
    void SetVAnchor(VERTICAL anchor);
    HORIZOTAL HAnchor() const { return m_eHAnchor; }
    void SetHAnchor(HORIZOTAL anchor);
    void UpdateAnchor();

    FIELDS(m_eVAnchor, m_eHAnchor)

private:
    VERTICAL m_eVAnchor = VERTICAL::Middle;
    HORIZOTAL m_eHAnchor = HORIZOTAL::CENTER;
};

}  // namespace game
