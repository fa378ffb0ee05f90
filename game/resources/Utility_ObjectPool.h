#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/app/SingletonComponent.h"

namespace game {

/// The templates of a screen's rows, by name.
class Utility_ObjectPool : public SingletonComponent<Utility_ObjectPool> {
public:
    struct PoolObject {
        FIELDS(m_strName, m_Object)

        const std::string& Key() const { return m_strName; }
        const Ref<Node>& Object() const { return m_Object; }

        std::string m_strName;
        Need<Node> m_Object;
    };

    /// Null when there is no such entry.
    const PoolObject* GetPoolObj(std::string_view strName) const;
    Ref<Node> GetObjectByName(std::string_view strName) const;
    /// A new copy of that template below the parent, named like it plus "(Clone)". None when there
    /// is no such entry.
    Ref<Node> SetObjectByName(std::string_view strName, const Ref<Node>& parent) const;

    FIELDS(m_Pool)

private:
    std::vector<PoolObject> m_Pool;
};

}  // namespace game
