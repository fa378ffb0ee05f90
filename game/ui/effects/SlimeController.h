#pragma once

#include <functional>
#include <vector>

#include "engine/graphics/MeshRenderer.h"
#include "engine/motion/Easing.h"
#include "game/Game.h"

namespace game {

/// Makes a button of jelly: the flat grid that its node shows can be pulled, crushed and pressed,
/// and always finds back to its shape. The grid lies in the plane of x and y, its rows from top to
/// bottom.
class SlimeController : public Component {
public:
    void OnBegin() override { init(); }
    void OnFrame() override;
    void OnDisable() override;

    /// Takes the grid as it is now for the shape at rest.
    void init();

    // The shape

    void SmoothingFilter();
    void CrushPolygon();
    void ButtonPolygon(float rate);

    // The whole

    void SetVisible(bool isVisible);
    void ButtonAnim(float rate);
    void FadeInAnim();
    void FadeOutAnim(bool isMove);
    void CrushAnim();
    void ScaleUpAim();
    void ScaleUpDownAnim();

    Vec3 m_TargetVector{0};  // where its upper edge is pulled to; with y below 0.5 nowhere
    float moveV = 0.06f;     // how far it bulges
    float randVR = 0.1f;

    FIELDS(moveV, randVR)
    METHODS(SlimeController, FadeInAnim, FadeOutAnim, CrushAnim, ScaleUpAim, ScaleUpDownAnim)

private:
    static constexpr Vec3 DEFAULT_SCALE{180, 180, 1};
    static constexpr Vec3 MAX_SCALE{240, 240, 1};
    static constexpr Vec3 MIN_SCALE{140, 140, 1};
    static constexpr Colour WhiteHalfAlpha{1, 1, 1, 150 / 255.0f};

    int GetIndex(int y, int x) const { return x + y * subdivionsWidth; }
    /// Moves points outwards from the middle, by what `bulge` says for their angle.
    void Bulge(const std::function<float(float angle)>& bulge);
    void Blend(Vec3 from, Vec3 to, float seconds, Easing easing, std::function<void()> then = {});
    void BlendPosition(Vec3 from, Vec3 to, float seconds, Easing easing,
                       std::function<void()> then = {});
    void SetColour(Colour colour);
    void StopScale();

    int subdivionsWidth = 0, subdivionsHeight = 0;  // points, across and down
    int m_PointX = 0;                               // of the first row: the one that is pulled
    std::vector<Vec3> m_FirstVectors;               // at rest
    std::vector<Vec3> m_NowVectors;
    std::vector<float> _invR;    // how much of a pull each follows
    float dt = 0;                // share of the way back that it goes in a frame
    bool isPlayingAnim = false;  // it has been scaled up
};

}  // namespace game
