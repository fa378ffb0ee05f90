#pragma once

#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "game/app/SingletonComponent.h"

namespace game {

/// Pools of sleeping copies, made when the scene starts: balls and effects come and go during play
/// without being created or destroyed. Copies hear "OnSpawn" and "OnDespawn" (see METHODS).
class PoolManager : public SingletonComponent<PoolManager> {
public:
    class Pool {
    public:
        FIELDS(name, prefab, max, autoExpand)

        void Initialize(Node& poolParent);
        /// Still asleep, and below the pool's parent. None when the pool is empty and may not grow.
        Ref<Node> Spawn();
        void Despawn(Node& obj);
        bool PrefabEquals(const Ref<Node>& obj) const { return prefab == obj; }
        const Ref<Node>& Prefab() const { return prefab; }

        std::string name;
        Ref<Node> parent;  // of the idle copies
        Need<Node> prefab;
        int max = 0;  // copies: made at the start, and later as the pool grows
        bool autoExpand = true;

    private:
        Ref<Node> CreateOne();

        std::vector<Ref<Node>> m_StackUsable;  // the last one goes first
        Vec3 defaultScale{1};
    };

    // Each gives none when there is no such pool, or it has nothing left.

    /// Asleep, below the manager: place it, give it a parent, activate it.
    Ref<Node> Spawn(const Ref<Node>& prefab);
    Ref<Node> Spawn(std::string_view name);
    /// At that place in the world, and active.
    Ref<Node> Spawn(const Ref<Node>& prefab, Vec3 position, Quat rotation);
    /// At that place in the world, but still asleep.
    Ref<Node> Spawn(std::string_view name, Vec3 position, Quat rotation);

    /// Gives a copy back. Anything that isn't out of a pool is left alone.
    void Despawn(const Ref<Node>& obj);
    bool IsSpawned(const Ref<Node>& obj) const;

    // For play scenes that may lack a pool for it, or all pools

    /// Active, at that place in the world: from its pool, or else a copy of its own.
    static Node& SpawnOrCopy(const Ref<Node>& prefab, Vec3 position, Quat rotation);
    /// Gives back what is spawned in its tree, or destroys it when it is of no pool itself.
    static void Remove(Node& object);

    FIELDS(PoolList)

protected:
    void Initialize() override;

private:
    Ref<Node> SpawnCommon(Pool* pool);
    Pool* FindPool(std::string_view name);
    Pool* FindPool(const Ref<Node>& prefab);

    std::vector<Pool> PoolList;
    std::unordered_map<int, Pool*> m_DicRefGameObject;  // what is out, by the node's id
};

}  // namespace game
