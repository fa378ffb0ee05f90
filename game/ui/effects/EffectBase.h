#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/motion/TweenEvent.h"
#include "game/Game.h"

namespace game {

using OnCompleteHandler = std::function<void()>;

/// An effect whose motions are the tween events on its node, played by name. The last of them, or
/// the derived class, calls OnComplete.
class EffectBase : public Component {
public:
    void OnWake() override { Init(); }

    virtual void Init();
    void Play(const std::string& eventName);
    void SetOnCompleteHander(OnCompleteHandler handler) { m_onComplete = std::move(handler); }
    void OnComplete();

    Ref<TweenEvent> GetEventByName(const std::string& eventName) const;

    METHODS(EffectBase, OnComplete)

protected:
    OnCompleteHandler m_onComplete;

private:
    std::vector<Ref<TweenEvent>> m_events;
};

}  // namespace game
