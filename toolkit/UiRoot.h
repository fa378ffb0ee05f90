#pragma once

#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "engine/graphics/Screen.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

/// The top of a tree of widgets. Scales it so that the screen is two world units high, and says how
/// many of the widgets' own units the screen shows.
class UiRoot : public Component {
public:
    static constexpr int UsualWidth = engine::Screen::LayoutWidth;
    static constexpr int LeastHeight = engine::Screen::LayoutHeight;  // layouts may count on it

    void OnWake() override;
    void OnFrame() override;  // the screen's size may change

    /// Units across the screen, or more where it is too wide to be LeastHeight high with them. The
    /// height follows from the screen's shape.
    int DesignWidth() const { return m_designWidth; }
    /// Units from the bottom of the screen to its top.
    int ActiveHeight() const;
    /// Fixes the height; then the width follows. 0: the width is fixed again.
    void SetActiveHeight(int height);

    // Halves of what is visible, in whole units
    float HalfWidth() const;
    float HalfHeight() const;

    /// Pixels of the screen to a unit.
    float PixelsPerUnit() const;
    /// The same for things without a root, or not in the tree yet.
    static float UsualPixelsPerUnit();

    /// The nearest root, from the node itself upwards.
    static Ref<UiRoot> Of(const Node& node) { return node.GetAbove<UiRoot>(); }

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("designWidth, activeHeight", m_designWidth, m_activeHeight);
    }

private:
    void Scale();

    int m_designWidth = UsualWidth;
    int m_activeHeight = 0;
    int m_scaledFor = 0;
};

}  // namespace toolkit
