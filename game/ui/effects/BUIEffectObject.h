#pragma once

#include "game/Game.h"

namespace game {

/// An effect that goes back to its object pool when it ends, or hides if it came from none.
class BUIEffectObject : public Component {
public:
    void OnWake() override { Initialize(); }
    void OnFrame() override;

    virtual void Initialize() = 0;
    virtual void OnUpdate() = 0;  // only while it plays
    virtual void Play(const Ref<Node>& parent);
    virtual void Stop();

    bool Playing() const { return m_Playing; }

private:
    bool m_Playing = false;
};

}  // namespace game
