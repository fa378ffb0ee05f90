/*
 * Searches nodes by tag and condition, marks them with tags or layers, and copies templates below
 * a parent. The single search and the layer call by name both build on their more general
 * overloads.
 */
#include "game/app/GameObjectExtension.h"

#include "engine/core/Layers.h"
#include "toolkit/AddChild.h"

namespace game {

std::vector<Ref<Node>> GameObjectExtension::FindGameObjectsWithTag(std::string_view tag,
                                                                   const Condition& condition) {
    auto found = World::FindAllTag(tag);
    // An empty condition would throw std::bad_function_call here as soon as one node carries the
    // tag.
    std::erase_if(found, [&](const Ref<Node>& node) { return !condition(*node); });
    return found;
}

Ref<Node> GameObjectExtension::FindGameObjectWithTag(std::string_view tag,
                                                     const Condition& condition) {
    // Filters the whole list first, so the condition runs for every tagged node even if the first
    // one fits.
    const auto found = FindGameObjectsWithTag(tag, condition);
    return found.empty() ? nullptr : found.front();
}

void GameObjectExtension::SetTagRecursively(Node& gameObject, const std::string& tag) {
    gameObject.SetTag(tag);
    // One level only: grandchildren keep their tags.
    for (const auto& child : gameObject.Children()) child->SetTag(tag);
}

void GameObjectExtension::SetLayerRecursively(Node& gameObject, int layer, bool bGrandson) {
    gameObject.SetLayer(layer);
    for (const auto& child : gameObject.Children()) {
        if (bGrandson)
            child->SetLayerBelow(layer);
        else
            child->SetLayer(layer);
    }
}

void GameObjectExtension::SetLayerRecursively(Node& gameObject, std::string_view layerName) {
    const int layer = Layers::Find(layerName);
    // An unknown name leaves all layers as they were.
    if (layer < 0) {
        Log::Error("{}: no layer \"{}\" in layers.xml", gameObject.Path(), layerName);
        return;
    }
    // False stops at the direct children; deeper nodes need the overload with the number.
    SetLayerRecursively(gameObject, layer, false);
}

Ref<Node> Component_Extensions::InstantiateChild(const Ref<Node>& parent, const Ref<Node>& original,
                                                 bool isUI) {
    if (!parent || !original) return nullptr;
    if (isUI) return &AddChild(parent, original);
    Node& copy = World::Copy(original);
    copy.SetParent(parent);
    return &copy;
}

}  // namespace game
