#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"

namespace game {

/// Short ways to find, copy and mark nodes.
class GameObjectExtension {
public:
    using Condition = std::function<bool(const Node&)>;

    /// The active nodes with that tag that fit.
    static std::vector<Ref<Node>> FindGameObjectsWithTag(std::string_view tag,
                                                         const Condition& condition);
    static Ref<Node> FindGameObjectWithTag(std::string_view tag, const Condition& condition);

    /// The active components of that type that fit.
    template <class T>
    static std::vector<Ref<T>> FindObjectsOfType(const std::function<bool(const T&)>& condition) {
        auto found = World::FindAllType<T>();
        std::erase_if(found, [&](const Ref<T>& one) { return !condition(*one); });
        return found;
    }
    template <class T>
    static Ref<T> FindObjectOfType(const std::function<bool(const T&)>& condition) {
        const auto found = FindObjectsOfType<T>(condition);
        return found.empty() ? nullptr : found.front();
    }

    /// A copy of the component's node; gives the copied component.
    template <class T>
    static Ref<T> Instantiate(const Ref<T>& original, Vec3 position, Quat rotation) {
        return World::Copy(original->Owner(), position, rotation).template Get<T>();
    }

    static void SetTagRecursively(Node& gameObject, const std::string& tag);  // and on its children
    /// On the node and its children; with `bGrandson` on all below them, too.
    static void SetLayerRecursively(Node& gameObject, int layer, bool bGrandson);
    static void SetLayerRecursively(Node& gameObject, std::string_view layerName);

    template <class T>
    static bool HasComponent(const Node& gameObject) {
        return bool(gameObject.Get<T>());
    }
    /// At the end of the frame.
    template <class T>
    static void RemoveComponent(const Node& gameObject) {
        World::Destroy(gameObject.Get<T>());
    }
};

/// Copies for screens and scenes.
class Component_Extensions {
public:
    /// None when either is missing. With `isUI` the copy lies at the parent's origin, unscaled;
    /// without it keeps its place in the world.
    static Ref<Node> InstantiateChild(const Ref<Node>& parent, const Ref<Node>& original,
                                      bool isUI);
    template <class T>
    static Ref<T> InstantiateChild(const Ref<Node>& parent, const Ref<Node>& original, bool isUI) {
        const Ref<Node> child = InstantiateChild(parent, original, isUI);
        return child ? child->Get<T>() : nullptr;
    }
};

}  // namespace game
