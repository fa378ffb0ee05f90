/*
 * Builds a UI root with its camera and plays a finger on it: places in units become pixels for
 * Input, and a frame follows each step so that the world can react.
 */
#include "tests/TestScreen.h"

#include "engine/input/Input.h"
#include "toolkit/UiCamera.h"
#include "toolkit/UiRoot.h"

using namespace engine;
using namespace toolkit;

ScreenTest::ScreenTest() : root(World::Create("UI Root")) {
    root.Add<UiRoot>();
    Node& eye = root.AddChild("Camera");
    eye.SetLocalPosition({0, 0, -700});
    camera = &eye.Add<Camera>();
    camera->orthographic = true;
    camera->halfHeight = 1;
    eye.Add<UiCamera>();
}

// One unit is 1.125 pixels: (0, 0) becomes (360, 640), and (320, 0) becomes (720, 640).
Vec2 ScreenTest::Pixels(Vec2 units) {
    return units * (720 / 640.0f) + Vec2(360, 640);
}

void ScreenTest::Press(Vec2 units) {
    m_finger = units;
    World::Get<Input>().FingerDown(0, Pixels(units));
    Frames(1);
}

void ScreenTest::MoveTo(Vec2 units) {
    m_finger = units;
    World::Get<Input>().FingerMove(0, Pixels(units));
    Frames(1);
}

void ScreenTest::Release() {
    // Lifts where the finger was last, which Press and MoveTo remember.
    World::Get<Input>().FingerUp(0, Pixels(m_finger));
    Frames(1);
}

void ScreenTest::Tap(Vec2 units) {
    Press(units);
    Release();
}

void ScreenTest::Drag(Vec2 from, Vec2 to) {
    constexpr float LongestStep = 20;
    Press(from);
    // A distance of 50 takes 3 steps of about 16.7. Equal points take none, so nothing is divided
    // by zero.
    const int steps = static_cast<int>(std::ceil(glm::distance(from, to) / LongestStep));
    for (int i = 1; i <= steps; ++i) {
        MoveTo(from + (to - from) * (static_cast<float>(i) / static_cast<float>(steps)));
    }
    Release();
}
