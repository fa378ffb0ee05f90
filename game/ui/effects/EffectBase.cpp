/*
 * Gathers the tween events of its node on waking and plays them by name. An unknown name is logged
 * and plays nothing.
 */
#include "game/ui/effects/EffectBase.h"

#include <algorithm>

#include "game/app/Debug.h"

namespace game {

COMPONENT(EffectBase)

void EffectBase::Init() {
    // An event added to the node later is found only after another Init.
    m_events = Owner().GetAll<TweenEvent>();
}

void EffectBase::Play(const std::string& eventName) {
    if (const auto event = GetEventByName(eventName)) event->Play();
}

void EffectBase::OnComplete() {
    if (m_onComplete) m_onComplete();
}

// If two share a name, the first one is taken.
Ref<TweenEvent> EffectBase::GetEventByName(const std::string& eventName) const {
    const auto found = std::ranges::find_if(
        m_events, [&](const auto& event) { return event && event->tweenName == eventName; });
    if (found != m_events.end()) return *found;
    Debug::LogError("No events found. name : {}", eventName);
    return nullptr;
}

}  // namespace game
