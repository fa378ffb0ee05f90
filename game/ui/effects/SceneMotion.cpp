#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "game/Game.h"
#include "game/app/FloatChangeChecker.h"
#include "game/app/TransformExtension.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

// Components that scenes put on things that move, and through whose fields clips move what they
// can't reach themselves. No code calls them.

namespace game {

namespace {

/// To and fro without end, from where the node stands.
class ObjectShaker : public Component {
public:
    void OnWake() override { Move(); }

    FIELDS(Horizontal, Interval, Deflection, Inverse)

private:
    void Move() {
        const Vec3 rest = Owner().LocalPosition();
        const float way = Inverse ? -Deflection : Deflection;
        Tween::Move(
            *this, {.x = rest.x + (Horizontal ? way : 0), .y = rest.y + (Horizontal ? 0 : way)},
            {.seconds = Interval, .easing = Easing::Linear, .loop = Loop::PingPong, .local = true});
    }

    bool Horizontal = false;
    float Interval = 1;  // seconds for one way
    float Deflection = 0;
    bool Inverse = false;
};
COMPONENT(ObjectShaker)

/// Turns a node about a point as a clip changes the angle.
class ObjectRotator : public Component {
public:
    void OnFrame() override {
        target->TurnAround(point->Position(), axis, CurrentAngle - prevAngle);
        prevAngle = CurrentAngle;
    }

    FIELDS(target, point, axis, CurrentAngle)

private:
    Need<Node> target, point;
    Vec3 axis{0, 0, 1};
    float CurrentAngle = 0, prevAngle = 0;  // degrees
};
COMPONENT(ObjectRotator)

/// Slides a picture's texture diagonally.
class FlashEffect : public Component {
public:
    void OnFrame() override { m_tex->SetUv({uv_x, uv_x, 1, 1}); }

    FIELDS(m_tex, uv_x)

private:
    Need<PictureView> m_tex;
    float uv_x = 0;
};
COMPONENT(FlashEffect)

/// Makes the clips of its node loop.
class LoopAnim : public Component {
public:
    void OnWake() override {
        for (auto& state : Get<ClipPlayer>()->States()) state.loops = true;
    }
};
COMPONENT(LoopAnim)

class AnimatedClipOffset : public Component {
public:
    void OnEnable() override {
        mPanel = Get<Panel>();
        OnLate();
    }
    void OnLate() override {
        if (mPanel) mPanel->offset = clipOffset;
    }

    FIELDS(clipOffset)

private:
    Vec2 clipOffset{0};
    Ref<Panel> mPanel;
};
COMPONENT(AnimatedClipOffset)

class AnimatedFillAmount : public Component {
public:
    void OnEnable() override {
        mBasicSprite = Get<SpriteView>();
        OnLate();
    }
    void OnLate() override {
        if (mBasicSprite) mBasicSprite->SetFill(fillAmount);
    }

    FIELDS(fillAmount)

private:
    float fillAmount = 1;
    Ref<SpriteView> mBasicSprite;
};
COMPONENT(AnimatedFillAmount)

/// Keeps its children in a row about its middle, as far apart as a clip says.
class UIGridForAnimation : public Component {
public:
    void OnLate() override {
        if (!Width.WhetherValueChanged()) return;
        RePosition();
        Width.Reflect();
    }

    void RePosition() {
        const auto children = Owner().Children();
        const float first = -Width.Value * static_cast<float>(children.size() - 1) / 2;
        for (size_t i = 0; i < children.size(); ++i) {
            TransformExtension::SetLocalPositionX(*children[i],
                                                  first + Width.Value * static_cast<float>(i));
        }
    }

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("Width", Width.Value);
    }

private:
    FloatChangeChecker Width;
};
COMPONENT(UIGridForAnimation)

class ScrollViewExtend : public Component {};
COMPONENT(ScrollViewExtend)

}  // namespace

}  // namespace game
