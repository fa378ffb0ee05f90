#pragma once

#include "engine/core/Enum.h"
#include "engine/core/Fields.h"
#include "toolkit/Delegate.h"
#include "toolkit/Drawing.h"

namespace toolkit {

class Panel;
class ScrollBar;

ENUM(ScrollDirection, Horizontal, Vertical)
/// What happens when the finger lets go: it rolls out, and may spring back inside its limits.
ENUM(ScrollEffect, Momentum, MomentumAndSpring)

/// Moves what lies in a panel under the panel's window. It stands on the panel's node and moves
/// that node, while the panel's `offset` goes the other way and the window stands still. Both may
/// be written at any time. A panel that would lie below the one around it, such as a dialog's, is
/// raised over that.
///
/// Drags on whatever lies in it move it, unless a DragForward on that node says otherwise. Switched
/// off, it can't be dragged; everything else still works.
class ScrollView : public Component {
public:
    void OnWake() override;
    void OnEnable() override;
    void OnReplanted() override;
    void OnFrame() override;
    void OnDisable() override;

    ScrollDirection direction = ScrollDirection::Vertical;
    ScrollEffect effect = ScrollEffect::MomentumAndSpring;
    bool limited = true;  // false: it has no end; see EndlessRow
    Ref<ScrollBar> horizontalBar, verticalBar;

    Delegates onDragStart;
    /// When the finger lets go, before it springs back, so that the bar still shows the pull; and
    /// where a flick or a push has ended.
    Delegates onDragFinish;
    Delegates onRelease;  // after each push and each touch, also one that only stopped it

    // Moving. All take effect at once, also right after rows were added.

    /// The start of the content at the start of the window, at rest. A view without content goes
    /// back to where its layout has it.
    void ResetPosition() { SetPosition(0, 0); }
    void MoveBy(Vec3 distance);
    /// Like a turn of a mouse wheel, in steps of 50 units, softly: up for a vertical view, to the
    /// right end for a horizontal one. A tiny step only brings limits and bars up to date.
    void Push(float steps);
    /// 0 is the start of the content, 1 its end.
    void SetPosition(float x, float y, bool updateBars = true);
    Vec2 Position() const { return PositionOf(ContentBounds()); }
    /// Brings bars up to date, and lets the content spring back inside its limits.
    void Refresh();
    void UpdateBars() { UpdateBars(ContentBounds()); }
    /// Ends all motion.
    void Stop();

    // Dragging

    bool Dragging() const { return m_dragging; }
    Vec2 Velocity() const { return m_velocity; }  // units a second
    /// Lets go of the finger that drags it, or would.
    void Release();

    // Sizes, in the units of the node

    /// Around all active widgets below it; of no size while there are none.
    Rectangle ContentBounds() const;
    /// Whether the content is larger than the window.
    bool Exceeds(ScrollDirection way) const;
    Panel& GetPanel() const;

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add(
            "direction, effect, limited, horizontalBar, verticalBar, onDragStart, onDragFinish, "
            "onRelease",
            direction, effect, limited, horizontalBar, verticalBar, onDragStart.Items(),
            onDragFinish.Items(), onRelease.Items());
    }

private:
    friend class Picker;

    // Called by the picker

    /// True when the finger has stopped it.
    bool Hold(int finger);
    void DragBy(int finger, Vec2 distance);  // in the units of the parent
    void LetGo(int finger);

    /// The view's speed, with the finger's way in this frame.
    Vec2 FingerVelocity() const;

    void RaisePanel() const;

    // All in the units of the node

    Rectangle InnerWindow() const;
    /// What takes the content back between its limits.
    Vec2 BackInside(const Rectangle& content) const;
    Vec2 PositionOf(const Rectangle& content) const;
    void MoveContent(Vec2 distance);
    void UpdateBars(const Rectangle& content);

    mutable Ref<Panel> m_panel;
    Vec2 m_home{0};  // the panel's offset in the layout
    int m_finger = -1;
    bool m_dragging = false;
    Vec2 m_dragged{0};         // in this frame
    Vec2 m_velocity{0};        // units a second
    Vec2 m_push{0};            // still to go
    bool m_returning = false;  // back inside the limits
};

}  // namespace toolkit
