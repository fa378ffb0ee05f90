#pragma once

#include "game/Game.h"

namespace game {

/// A component that T::I() makes, on a node of its own, when there is none yet.
template <class T>
class SingletonCreateObject : public Component {
public:
    void OnWake() override { OnAwake(); }

    static const Ref<T>& I() {
        if (!_instance) _instance = &World::Create(ClassInfo::Of<T>().name).template Add<T>();
        return _instance;
    }

    /// Keeps it across scene loads.
    void Create() { World::KeepAcrossLoads(Owner()); }

protected:
    virtual void OnAwake() {}

private:
    static inline Ref<T> _instance;
};

}  // namespace game
