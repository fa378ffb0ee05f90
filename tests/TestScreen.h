#pragma once

#include "engine/graphics/Camera.h"
#include "tests/TestWorld.h"
#include "toolkit/Widget.h"

/// A world with the root and the camera of a screen, 640 x 1138 units large, and a finger.
/// The origin is in the middle of the screen.
class ScreenTest : public WorldTest {
protected:
    ScreenTest();

    /// A widget of that class on a node of its own.
    template <class T>
    T& Make(std::string name, engine::Node& parent, engine::Vec2 at = {0, 0}, int width = 100,
            int height = 100) {
        engine::Node& node = parent.AddChild(std::move(name));
        node.SetLocalPosition(engine::Vec3(at, 0));
        T& widget = node.Add<T>();
        if constexpr (std::is_base_of_v<toolkit::Widget, T>) widget.SetSize(width, height);
        return widget;
    }

    /// Units of the root to pixels of the screen.
    static engine::Vec2 Pixels(engine::Vec2 units);

    // Each step takes a frame.
    void Press(engine::Vec2 units);
    void MoveTo(engine::Vec2 units);
    void Release();
    void Tap(engine::Vec2 units);
    /// In steps of at most 20 units.
    void Drag(engine::Vec2 from, engine::Vec2 to);

    engine::Node& root;
    engine::Ref<engine::Camera> camera;

private:
    engine::Vec2 m_finger{0};
};
