#pragma once

#include "engine/graphics/Camera.h"
#include "game/Game.h"

namespace game {

class FlexibleScreen;

/// Keeps its node at a distance from the edges of a FlexibleScreen, in hundredths of the width.
class FlexibleOrigin : public Component {
public:
    INNER_ENUM(OriginX, Left = 0, Center, Right)
    INNER_ENUM(OriginY, Top = 0, Center, Bottom)
    struct Origin {
        FIELDS(x, y)

        OriginX x = OriginX::Center;
        OriginY y = OriginY::Center;
    };

    void Refresh(const FlexibleScreen& screen) { AdjustPosition(screen); }
    void AdjustPosition(const FlexibleScreen& flexibleScreen);

    Vec2 position{0};  // inwards from the edges
    Origin origin;

    FIELDS(position, origin)
};

/// Fits an orthographic camera to a width of 640 units, and places the origins below it.
class FlexibleScreen : public Component {
public:
    static constexpr float WIDTH = 640;

    void OnBegin() override;
    void Refresh();

    // In flex units, hundredths of the width
    float x() const { return m_x; }
    float y() const { return m_y; }
    float unit() const { return m_unit; }  // world units of one of them

    float width() const { return m_x * m_unit; }
    float height() const { return m_y * m_unit; }
    float DefaultWidth() const { return m_defaultWidth; }
    float DefaultHeight() const { return m_defaultHeight; }
    float FlexibleWidthScale() const { return m_flexibleWidthScale; }
    float FlexibleHeightScale() const { return m_flexibleHeightScale; }
    Vec3 CenterTopLocalPos() const { return m_topLocalPos; }

    static bool IsWideScreenLikeiPad();
    /// By how much things must shrink to fit a wide screen.
    static float GetScaleForWideScreen();

    FIELDS(m_camera, GuiDepth)

private:
    // Height by width
    static constexpr float ASPECT_IPHONE = 1.5f;

    Ref<Camera> m_camera;   // none: that of the node "GuiCamera"
    float GuiDepth = 1000;  // from the camera to the screen's plane
    float m_x = 0, m_y = 0, m_unit = 0;
    float m_defaultWidth = WIDTH, m_defaultHeight = 1066;
    float m_flexibleWidthScale = 1, m_flexibleHeightScale = 1;
    Vec3 m_topLocalPos{0};
    float m_aspect = 0;
};

}  // namespace game
