#pragma once

#include <functional>

#include "game/app/RunAfter.h"
#include "game/app/SingletonComponent.h"

namespace game {

class JSONElement;

/// The node that holds a play scene's controls, as the scenes name it; none when there is none.
Ref<Node> FindGuiLayer();
/// The controls that were copied from a template.
Ref<Node> FindCopiedGuiLayer();

/// The controller of a play scene.
template <class T>
class GameControllerBase : public SingletonComponent<T> {
public:
    void OnBegin() override {
        if (const auto found = FindGuiLayer()) GuiLayer = found;
        OnStart();
    }
    void OnFrame() override { OnUpdate(); }

    void ReStart(const JSONElement& param) { OnReStart(param); }

    void SetGuiLayer() { GuiLayer = FindCopiedGuiLayer(); }

    /// Ends with this component. App::DropAllTimeout doesn't reach it.
    void SetTimeout(std::function<void()> action, float milliTime) {
        this->StartRoutine(RunAfter(std::move(action), milliTime), "SetTimeout");
    }

    Ref<Node> GuiLayer;

protected:
    virtual void OnStart() {}
    virtual void OnUpdate() {}
    virtual void OnReStart(const JSONElement& /*param*/) {}
};

}  // namespace game
