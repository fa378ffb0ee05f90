#pragma once

#include "game/Game.h"

namespace game {

class IGUIComponent {
public:
    virtual ~IGUIComponent() = default;
    virtual void Init() = 0;
    virtual void Reset() = 0;
    virtual void Draw() = 0;
    virtual void SetActive(bool active) = 0;
    virtual void AdjustLayout() = 0;
};

/// A part of a screen that sets itself up when it wakes.
class GUIComponentBase : public Component, public IGUIComponent {
public:
    void OnWake() override {
        Init();
        AdjustLayout();
    }
};

}  // namespace game
