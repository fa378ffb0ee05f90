/*
 * Looks up children by name and builds nodes from templates, reporting a bad path in the log and
 * with a null result.
 */
#include "game/app/GameCommon.h"

#include "engine/core/SceneFile.h"
#include "game/app/Debug.h"

namespace game {

COMPONENT(GameCommon)

Ref<Node> GameCommon::FindChild(const Ref<Node>& parent, std::string_view childObjectName) {
    return parent ? parent->Find(childObjectName) : nullptr;
}

Ref<Node> GameCommon::LoadFromResource(const std::string& prefabPath, const Ref<Node>& parentObj,
                                       bool isStatic, bool donnotDestroy) {
    if (prefabPath.empty()) {
        Debug::LogError("invalid path");
        return nullptr;
    }
    // Callers pass the path below Prefabs: "UI/Dialog" loads "Prefabs/UI/Dialog".
    const Ref<Node> original = Template::Load("Prefabs/" + prefabPath);
    if (!original) {
        Debug::LogError("{} can't be loaded from resources/Prefabs", prefabPath);
        return nullptr;
    }
    Node& copy = World::Copy(*original, {}, {1, 0, 0, 0});
    if (parentObj) copy.SetParent(parentObj);
    if (donnotDestroy) World::KeepAcrossLoads(copy);
    // Set last, once the copy has its parent and its lifetime.
    copy.SetStatic(isStatic);
    return &copy;
}

}  // namespace game
