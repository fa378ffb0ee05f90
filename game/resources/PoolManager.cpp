/*
 * Lends out copies of templates and puts them back to sleep instead of destroying them. Each Pool
 * stacks its idle copies; the manager finds the pool by name or template and records what is out
 * by node id. Despawn relies on that record, so a copy goes back once for each time it was lent.
 * The record points into PoolList, which must not be resized or reordered while copies are out.
 */
#include "game/resources/PoolManager.h"

#include <algorithm>

#include "game/app/Debug.h"

namespace game {

COMPONENT(PoolManager)

void PoolManager::Pool::Initialize(Node& poolParent) {
    parent = &poolParent;
    // A negative `max` counts as none, here and in the loop.
    m_StackUsable.reserve(static_cast<size_t>(std::max(max, 0)));
    defaultScale = prefab->LocalScale();
    for (int i = 0; i < max; ++i) m_StackUsable.push_back(CreateOne());
}

Ref<Node> PoolManager::Pool::CreateOne() {
    // It wakes now, so that taking it out during play costs nothing.
    Node& copy = World::Copy(*prefab, parent.Get());
    copy.SetActive(false);
    copy.SetPosition(Vec3(0));
    copy.SetRotation({1, 0, 0, 0});
    return &copy;
}

Ref<Node> PoolManager::Pool::Spawn() {
    Ref<Node> obj;
    while (!obj && !m_StackUsable.empty()) {  // somebody may have destroyed idle copies
        obj = m_StackUsable.back();
        m_StackUsable.pop_back();
    }
    if (!obj && autoExpand) {
        obj = CreateOne();
        // The extra copy counts as well: with both copies of a pool of 2 out, a third Spawn raises
        // `max` to 3.
        ++max;
    }
    if (!obj) return nullptr;
    // The last user may have changed the scale. Position and rotation are not reset here; they are
    // up to the caller.
    obj->SetLocalScale(defaultScale);
    obj->Send("OnSpawn");
    return obj;
}

void PoolManager::Pool::Despawn(Node& obj) {
    // Sent first, while the copy is still where its user had it, before it sleeps and moves back
    // below the pool's parent.
    obj.Send("OnDespawn");
    obj.SetActive(false);
    obj.SetParent(parent);
    m_StackUsable.push_back(&obj);
}

void PoolManager::Initialize() {
    Owner().SetStatic(true);
    m_DicRefGameObject.reserve(16);
    for (Pool& pool : PoolList) {
        if (!pool.prefab) {
            Log::Error("{}: the pool {} has no template", Owner().Path(), pool.name);
            continue;
        }
        pool.Initialize(Owner());
    }
}

PoolManager::Pool* PoolManager::FindPool(std::string_view name) {
    const auto pool = std::ranges::find(PoolList, name, &Pool::name);
    return pool == PoolList.end() ? nullptr : &*pool;
}

PoolManager::Pool* PoolManager::FindPool(const Ref<Node>& prefab) {
    if (!prefab) return nullptr;
    const auto pool = std::ranges::find_if(
        PoolList, [&](const Pool& candidate) { return candidate.PrefabEquals(prefab); });
    return pool == PoolList.end() ? nullptr : &*pool;
}

Ref<Node> PoolManager::SpawnCommon(Pool* pool) {
    // Initialize skips a pool without a template, so its parent is still unset.
    if (!pool || !pool->parent) return nullptr;
    const Ref<Node> obj = pool->Spawn();
    if (obj) m_DicRefGameObject[obj->Id()] = pool;
    return obj;
}

Ref<Node> PoolManager::Spawn(const Ref<Node>& prefab) {
    return SpawnCommon(FindPool(prefab));
}

Ref<Node> PoolManager::Spawn(std::string_view name) {
    return SpawnCommon(FindPool(name));
}

Ref<Node> PoolManager::Spawn(const Ref<Node>& prefab, Vec3 position, Quat rotation) {
    const Ref<Node> obj = Spawn(prefab);
    if (!obj) return nullptr;
    obj->SetPosition(position);
    obj->SetRotation(rotation);
    obj->SetActive(true);
    return obj;
}

Ref<Node> PoolManager::Spawn(std::string_view name, Vec3 position, Quat rotation) {
    const Ref<Node> obj = Spawn(name);
    if (!obj) return nullptr;
    obj->SetPosition(position);
    obj->SetRotation(rotation);
    return obj;
}

void PoolManager::Despawn(const Ref<Node>& obj) {
    if (!obj) return;
    const auto out = m_DicRefGameObject.find(obj->Id());
    if (out == m_DicRefGameObject.end()) return;
    Pool* const pool = out->second;
    m_DicRefGameObject.erase(out);  // first: a handler may give it back again
    pool->Despawn(*obj);
}

bool PoolManager::IsSpawned(const Ref<Node>& obj) const {
    return obj && m_DicRefGameObject.contains(obj->Id());
}

Node& PoolManager::SpawnOrCopy(const Ref<Node>& prefab, Vec3 position, Quat rotation) {
    const Ref<Node> spawned = I() ? I()->Spawn(prefab, position, rotation) : nullptr;
    // The fallback dereferences `prefab`, so it must be set whether or not there is a pool.
    return spawned ? *spawned : World::Copy(*prefab, position, rotation);
}

void PoolManager::Remove(Node& object) {
    if (!I() || !I()->IsSpawned(&object)) return World::Destroy(&object);
    // Pooled copies hung directly below go back first; otherwise they would sleep along with this
    // one and still count as out.
    for (const auto& child : object.Children()) I()->Despawn(child);
    I()->Despawn(&object);
}

}  // namespace game
