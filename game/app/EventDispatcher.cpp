/*
 * Turns the pointer's state into touch events for the nodes that the camera sees under it.
 * Pressing picks a node and remembers it, and releasing ends the touch on that same node wherever
 * the pointer is by then. DispatchEvent is meant to run once a frame, as it goes by the input's
 * current state.
 */
#include "game/app/EventDispatcher.h"

#include "engine/core/Layers.h"
#include "engine/graphics/Camera.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"

namespace game {

COMPONENT(EventDispatcher)

namespace {

void Tell(const Ref<Node>& node, void (TouchEventListener::*event)()) {
    if (!node) return;
    for (const auto& listener : node->GetAll<TouchEventListener>()) {
        if (listener) Guarded(listener.Get(), "a touch event", [&] { (*listener.*event)(); });
    }
}

}  // namespace

bool EventDispatcher::RaycastEventListener(Vec2 point, Ref<Node>& touchObj) const {
    const Ref<Camera> camera = Get<Camera>();
    // The ray reaches as far as the camera draws and meets just the layer of this node.
    const RayHit hit = World::Get<Physics>().Ray(camera->ScreenToRay(point), camera->farClip,
                                                 Layers::Mask(Owner().Layer()));
    // A hit without a listener counts as a miss.
    touchObj = hit && hit.Owner().Get<TouchEventListener>() ? &hit.Owner() : nullptr;
    return bool(touchObj);
}

bool EventDispatcher::DispatchEvent() {
    const Input& input = World::Get<Input>();
    if (input.PointerDown()) {
        // A miss also clears the remembered node, so holding on afterwards reports nothing.
        if (!RaycastEventListener(input.PointerPosition(), m_touchObj)) return false;
        Tell(m_touchObj, &TouchEventListener::OnTouchStart);
        return true;
    }
    if (input.PointerHeld()) return bool(m_touchObj);
    if (!input.PointerUp()) return false;
    const Ref<Node> touched = std::exchange(m_touchObj, nullptr);
    Ref<Node> below;
    // A tap needs press and release on the same node.
    const bool tapped = RaycastEventListener(input.PointerPosition(), below) && below == touched;
    if (tapped) Tell(touched, &TouchEventListener::OnTouch);
    // Comes after OnTouch, and also when the pointer has slid off the node.
    Tell(touched, &TouchEventListener::OnTouchEnd);
    return tapped;
}

}  // namespace game
