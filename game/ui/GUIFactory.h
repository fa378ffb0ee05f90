#pragma once

#include <string>

#include "game/ui/GUIComponentBase.h"

namespace game {

/// Copies templates of "UI/Prefabs/" into a screen.
struct GUIFactory {
    static Ref<Node> Create(const std::string& name, Node& parent);

    /// Gives the copy's component, set up.
    template <class T>
    static Ref<T> Create(const std::string& name, Node& parent) {
        const Ref<T> component = Create(name, parent)->Get<T>();
        component->Init();
        return component;
    }
};

}  // namespace game
