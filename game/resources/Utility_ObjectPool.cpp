/*
 * Finds a row template by name and copies it below a parent: SetObjectByName asks GetObjectByName,
 * which asks GetPoolObj, so a missing name passes up as null.
 */
#include "game/resources/Utility_ObjectPool.h"

#include <algorithm>

#include "toolkit/AddChild.h"

namespace game {

COMPONENT(Utility_ObjectPool)

const Utility_ObjectPool::PoolObject* Utility_ObjectPool::GetPoolObj(
    std::string_view strName) const {
    // Of two entries with the same name, the first wins.
    const auto found = std::ranges::find(m_Pool, strName, &PoolObject::m_strName);
    return found == m_Pool.end() ? nullptr : &*found;
}

Ref<Node> Utility_ObjectPool::GetObjectByName(std::string_view strName) const {
    const PoolObject* const found = GetPoolObj(strName);
    return found ? found->Object() : nullptr;
}

Ref<Node> Utility_ObjectPool::SetObjectByName(std::string_view strName,
                                              const Ref<Node>& parent) const {
    const Ref<Node> original = GetObjectByName(strName);
    // The parent is dereferenced once a template is found, so an unknown name doesn't touch it.
    return original ? &AddChild(*parent, *original) : nullptr;
}

}  // namespace game
