#pragma once

#include "game/Game.h"

namespace game {

/// A component whose first instance stays for the whole visit, across all scenes, reached as
/// T::I(). Later ones go without having been initialised.
template <class T>
class Singleton : public Component {
public:
    void OnWake() override {
        if (m_Instance && m_Instance.Get() != this) {
            World::Destroy(&Owner());
            Owner().SetActive(false);
            return;
        }
        Initialize();
        World::KeepAcrossLoads(Owner());
        m_Instance = static_cast<T*>(this);
    }

    /// None when no scene has an active one.
    static const Ref<T>& GetInstance() {
        if (!m_Instance) m_Instance = World::FindType<T>();
        return m_Instance;
    }
    static const Ref<T>& I() { return GetInstance(); }

protected:
    virtual void Initialize() = 0;

private:
    static inline Ref<T> m_Instance;
};

}  // namespace game
