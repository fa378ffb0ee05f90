#pragma once

#include <string>

#include "game/Game.h"
#include "toolkit/Button.h"

namespace game {

/// Closes something by calling a method of it.
class CommonCloseButton : public TouchReceiver {
public:
    void OnClick(const Press&) override { OnTouch(); }
    virtual void OnTouch();

    FIELDS(Target, Message)

private:
    Need<Node> Target;
    std::string Message;
};

/// A button that doesn't change its look under the finger.
class Tovrin_UIButton : public Button {
public:
    void OnPress(const Press& press, bool down) override;
    void OnDrag(const Press&, Vec2) override {}
};

}  // namespace game
