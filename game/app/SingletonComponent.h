#pragma once

#include "game/Game.h"

namespace game {

/// A component of which one is in use at a time, reached as T::I().
///
///     class PoolManager : public SingletonComponent<PoolManager> {
///         void Initialize() override;  // in place of a wake hook
///     };
template <class T, class Base = Component>
class SingletonComponent : public Base {
public:
    void OnWake() override {
        const bool registered = CheckInstance();
        if (!registered || !isInitialized) {
            Initialize();
            isInitialized = true;
        }
        // A second one gets no further hooks until it goes, nor does anything below it.
        if (!registered) this->Owner().SetActive(false);
    }

    /// None when no scene has an active one. It may not have woken yet.
    static const Ref<T>& I() {
        if (!instance) instance = World::FindType<T>();
        return instance;
    }

protected:
    /// Once, when the component wakes. Runs for a second instance too, before that is destroyed.
    virtual void Initialize() {}

    /// False for a second instance, whose node then goes at the end of the frame.
    bool CheckInstance() {
        if (I().Get() == this) return true;
        World::Destroy(&this->Owner());
        return false;
    }

private:
    static inline Ref<T> instance;
    bool isInitialized = false;
};

}  // namespace game
