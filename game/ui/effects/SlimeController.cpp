/*
 * Deforms a flat grid of points and animates its node's scale, place and colour. m_FirstVectors
 * holds the points at rest and m_NowVectors where they are now; OnFrame has SmoothingFilter pull
 * them towards m_TargetVector or lead them back to rest, then writes them to the mesh. Bulge
 * shifts the points once and leaves the way back to those frames. The animations combine such a
 * shift with named tweens, and dt says how strongly the points return.
 */
#include "game/ui/effects/SlimeController.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Random.h"
#include "engine/motion/Tween.h"

namespace game {

namespace {

// Stopping by name lets an animation replace one kind of tween while the others run on.
constexpr const char* ScaleTween = "controllerScale";
constexpr const char* MoveTween = "controllerMove";
constexpr const char* FadeTween = "colorAnim";
constexpr const char* FlashTween = "controllerColor";

Vec3 Between(Vec3 from, Vec3 to, float share) {
    // ElasticOut swings past 1, and the clamp cuts that off: a share of 1.2 gives `to` itself,
    // while the swings below 1 still show.
    return glm::mix(from, to, std::clamp(share, 0.0f, 1.0f));
}

}  // namespace

COMPONENT(SlimeController)

void SlimeController::init() {
    const auto& mesh = Get<MeshRenderer>()->SharedMesh();
    m_FirstVectors = mesh ? mesh->Vertices() : std::vector<Vec3>();
    m_NowVectors = m_FirstVectors;
    // Counts the points before y first changes, so the mesh must store its points row by row, with
    // exactly the same y along the first row. If 11 points share the first y and there are 121 in
    // all, the grid is 11 by 11 and m_PointX is 5, the middle of the first row.
    const auto nextRow = std::ranges::find_if(
        m_FirstVectors, [this](const Vec3& point) { return point.y != m_FirstVectors[0].y; });
    subdivionsWidth = static_cast<int>(nextRow - m_FirstVectors.begin());
    const int count = static_cast<int>(m_FirstVectors.size());
    subdivionsHeight = subdivionsWidth > 0 ? count / subdivionsWidth : 0;
    m_PointX = subdivionsWidth / 2;

    // The weight of a pull is one over the distance from the gripped point, counted in rows and
    // columns: three rows up and four columns aside give 1/5. The gripped point has distance 0 and
    // keeps the 1 set here, which avoids a division by zero.
    _invR.assign(m_FirstVectors.size(), 1);
    for (int row = 0; row < subdivionsHeight; ++row) {
        for (int column = 0; column < subdivionsWidth; ++column) {
            const float distance = glm::length(Vec2(row, m_PointX - column));
            if (distance > 0) _invR[static_cast<size_t>(GetIndex(row, column))] = 1 / distance;
        }
    }
}

void SlimeController::OnFrame() {
    Mesh& mesh = Get<MeshRenderer>()->OwnMesh();
    if (mesh.Vertices().size() != m_FirstVectors.size()) init();  // the grid was built anew
    // Without a mesh there are no points, and SmoothingFilter would read the gripped one.
    if (m_FirstVectors.empty()) return;
    // A zero vector means no pull, so a target lower than 0.5 lets go: y = 0.4 releases the
    // points, y = 0.5 still pulls them.
    if (m_TargetVector.y < 0.5f) m_TargetVector = Vec3(0);
    SmoothingFilter();
    mesh.SetVertices(m_NowVectors);
}

void SlimeController::OnDisable() {
    Tween::Stop(*this);
}

void SlimeController::SmoothingFilter() {
    const bool pulling = m_TargetVector != Vec3(0);
    Vec2 pull{0};
    if (pulling) {
        dt = 0;
        // Measured from the gripped point's rest, so that point lands on the target. With a pull
        // of 4 upwards, a point two steps away rises by 2 and one four steps away by 1.
        pull = m_TargetVector - m_FirstVectors[static_cast<size_t>(m_PointX)];
    }
    for (size_t i = 0; i < m_NowVectors.size(); ++i) {
        const Vec2 rest = m_FirstVectors[i];
        // The way back starts from the present place, not from where it was let go, so the shares
        // build on each other. After a pull, an offset of 100 becomes 92.5, then about 78.6, then
        // 60.9, as dt goes 0.075, 0.15, 0.225.
        const Vec2 place =
            pulling ? rest + pull * _invR[i] : glm::mix(Vec2(m_NowVectors[i]), rest, dt);
        m_NowVectors[i] = {place, m_NowVectors[i].z};
    }
    // Grows by calls, not by seconds. It stops at about 1.05, when next to nothing of the offset
    // is left.
    if (dt < 1) dt += 0.075f;
}

// Pushes the points outwards from the mesh's origin, by a wave over their angle. The shift is
// added to the place at rest, so repeated calls don't pile up. A wave of NAN leaves a point where
// it is.
void SlimeController::Bulge(const std::function<float(float)>& bulge) {
    dt = 0;
    for (size_t i = 0; i < m_NowVectors.size(); ++i) {
        Vec3& now = m_NowVectors[i];
        const float angle = std::atan2(now.y, now.x);
        const float wave = bulge(angle);
        if (std::isnan(wave)) continue;
        // Turns a wave of -1 to 1 into 0 to moveV, so no point goes inwards: with moveV 0.4, a
        // wave of 0 gives 0.2.
        const float distance = moveV * (wave + 1) * 0.5f;
        now.x = m_FirstVectors[i].x + distance * std::cos(angle);
        now.y = m_FirstVectors[i].y + distance * std::sin(angle);
    }
}

// Random lobes and phase make the shapes differ. The depth is moveV as it was last set, for
// instance by ButtonPolygon.
void SlimeController::CrushPolygon() {
    const float lobes = Random::Range(5.0f, 5 + randVR);
    const float phase = Random::Range(0.0f, 100.0f);
    Bulge([=](float angle) { return std::sin(phase + lobes * angle); });
}

void SlimeController::ButtonPolygon(float rate) {
    moveV = rate * 0.5f;
    // The range of angles below is in the node's own axes, so a turned node would bulge on another
    // side.
    Owner().SetLocalRotation(Quat(1, 0, 0, 0));
    Bulge([](float angle) {
        const float degrees = glm::degrees(angle);
        const bool moves = degrees >= -45 && degrees <= 135;  // the others stay where they are
        return moves ? std::sin(angle * 4 + 45) : NAN;
    });
    // Without a pull this call has dt at 0 and moves nothing; it only raises dt to 0.075, so the
    // next frame begins the way back.
    SmoothingFilter();
}

void SlimeController::SetColour(Colour colour) {
    if (const auto material = Get<MeshRenderer>()->OwnMaterial()) material->colour = colour;
}

// Works through alpha alone: the node stays active, and its frames and tweens go on.
void SlimeController::SetVisible(bool isVisible) {
    SetColour(isVisible ? WhiteHalfAlpha : Colour::White.WithAlpha(0));
}

void SlimeController::StopScale() {
    Tween::Stop(*this, ScaleTween);
}

// Sets the scale by a share that runs from 0 to 1, and `then` chains the next part when it
// completes.
void SlimeController::Blend(Vec3 from, Vec3 to, float seconds, Easing easing,
                            std::function<void()> then) {
    Tween::Value(
        *this, 0, 1,
        [this, from, to](float share) { Owner().SetLocalScale(Between(from, to, share)); },
        {.seconds = seconds, .easing = easing, .name = ScaleTween, .onComplete = std::move(then)});
}

void SlimeController::BlendPosition(Vec3 from, Vec3 to, float seconds, Easing easing,
                                    std::function<void()> then) {
    Tween::Value(
        *this, 0, 1,
        [this, from, to](float share) { Owner().SetLocalPosition(Between(from, to, share)); },
        {.seconds = seconds, .easing = easing, .name = MoveTween, .onComplete = std::move(then)});
}

void SlimeController::ButtonAnim(float rate) {
    StopScale();
    Tween::Stop(*this, FadeTween);
    Owner().SetLocalPosition(Vec3(0));
    ButtonPolygon(rate);
}

void SlimeController::FadeInAnim() {
    isPlayingAnim = false;
    SetColour(WhiteHalfAlpha);
    StopScale();
    Owner().SetLocalPosition(Vec3(0));
    // The squeeze takes 0.075 seconds and the spring back 0.425, half a second together.
    Blend(DEFAULT_SCALE, MIN_SCALE, 0.075f, Easing::QuadOut,
          [this] { Blend(MIN_SCALE, DEFAULT_SCALE, 0.425f, Easing::ElasticOut); });
}

void SlimeController::FadeOutAnim(bool isMove) {
    isPlayingAnim = false;
    Owner().SetLocalPosition(Vec3(0));
    Tween::Stop(*this, FadeTween);
    const auto material = Get<MeshRenderer>()->OwnMaterial();
    Tween::Value(*this, 0, 1,
                 [this, material](float share) {
                     // Mixes from the present colour, so the fade can start from any colour
                     // without a jump. It also falls faster than a straight line: a share of 0.5
                     // halves the alpha, and 0.6 next leaves 0.4 of that half. A share of 1 ends
                     // at alpha 0.
                     const Colour now = material->colour;
                     auto mix = [share](float from, float to) {
                         return from + (to - from) * share;
                     };
                     SetColour({mix(now.r, 1), mix(now.g, 1), mix(now.b, 1), mix(now.a, 0)});
                 },
                 {.seconds = 0.3f, .delay = 0.2f, .easing = Easing::Linear, .name = FadeTween});
    if (!isMove) return;
    // Being static, it can be used in the lambda below without a capture.
    static constexpr Vec3 Dropped(0, -30, 0);
    StopScale();
    Blend(DEFAULT_SCALE, MIN_SCALE, 0.5f, Easing::ElasticOut);
    Tween::Stop(*this, MoveTween);
    // Down in 0.1 seconds and back in 0.4, so it ends with the scale, and with the fade's 0.2 of
    // delay and 0.3 of fading.
    BlendPosition(Vec3(0), Dropped, 0.1f, Easing::Linear,
                  [this] { BlendPosition(Dropped, Vec3(0), 0.4f, Easing::ElasticOut); });
}

// The points spring back through OnFrame while the tween brings the whole node from MAX_SCALE to
// DEFAULT_SCALE.
void SlimeController::CrushAnim() {
    isPlayingAnim = false;
    StopScale();
    Owner().SetLocalPosition(Vec3(0));
    CrushPolygon();
    Blend(MAX_SCALE, DEFAULT_SCALE, 0.5f, Easing::ElasticOut);
}

void SlimeController::ScaleUpAim() {
    // Repeated calls must not restart the growth. FadeInAnim, FadeOutAnim, CrushAnim and
    // ScaleUpDownAnim clear the flag, and then it can grow again.
    if (std::exchange(isPlayingAnim, true)) return;
    SetColour(WhiteHalfAlpha);
    StopScale();
    // Starts from the present scale, as the tween just stopped may have left it halfway.
    Blend(Owner().LocalScale(), MAX_SCALE, 0.2f, Easing::Linear);
}

void SlimeController::ScaleUpDownAnim() {
    static constexpr Vec3 Large(300, 300, 1), Huge(800, 800, 1);
    isPlayingAnim = false;
    StopScale();
    Owner().SetLocalScale(DEFAULT_SCALE);
    SetColour(WhiteHalfAlpha);
    // Growth takes 0.2 seconds and shrinking 0.6. The fade starts 0.1 after the growth and lasts
    // 0.3, so the slime is invisible at 0.6, before the shrinking ends at 0.8.
    Blend(Large, Huge, 0.2f, Easing::QuadIn, [this] {
        Blend(Huge, Large, 0.6f, Easing::ElasticOut);
        Tween::Value(
            *this, WhiteHalfAlpha.a, 0.0f,
            [this](float alpha) { SetColour(Colour::White.WithAlpha(alpha)); },
            {.seconds = 0.3f, .delay = 0.1f, .easing = Easing::Linear, .name = FlashTween});
    });
}

}  // namespace game
