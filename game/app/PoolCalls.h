#pragma once

#include <string>

#include "game/Game.h"
#include "game/app/Calls.h"

namespace game {

/// What play scenes need of the object pools. Without pools each object is a new copy.
struct PoolCalls {
    /// Active, and of the template's scale; none when the pool has no more.
    static inline Ref<Node> (*Spawn)(const Ref<Node>& prefab, Vec3 position, Quat rotation) =
        [](const Ref<Node>& prefab, Vec3 position, Quat rotation) {
            return Ref<Node>(&World::Copy(*prefab, position, rotation));
        };
    /// From the pool of that name.
    static inline Ref<Node> (*SpawnByName)(const std::string& pool, Vec3 position, Quat rotation) =
        [](const std::string&, Vec3, Quat) { return Ref<Node>(); };
    /// Gives a spawned object back, and leaves any other as it is.
    static inline void (*Despawn)(Node& object) = [](Node&) {};
    static inline bool (*IsSpawned)(const Node& object) = [](const Node&) { return false; };

    /// Gives back what is spawned in its tree, or destroys it when it is of no pool itself.
    static void Remove(Node& object) {
        if (!IsSpawned(object)) return World::Destroy(&object);
        for (const auto& child : object.Children()) {
            if (IsSpawned(*child)) Despawn(*child);
        }
        Despawn(object);
    }
};

}  // namespace game
