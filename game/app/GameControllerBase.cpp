/*
 * Finds the node with a play scene's controls, trying fixed names and paths.
 */
#include "game/app/GameControllerBase.h"

#include "game/app/Debug.h"

namespace game {

Ref<Node> FindGuiLayer() {
    if (const Ref<Node> layer = World::Find("GuiLayer")) return layer;
    const Ref<Node> camera = World::Find("UI_Controller/UI Root/InGame(Camera)");
    if (!camera) return nullptr;
    // Inactive nodes are passed over, so of several layouts below the camera only one that is
    // showing can match. The component is recognised by its class name.
    return camera->FindDeep([](const Node& node) {
        return node.ActiveInTree() &&
               std::ranges::any_of(node.Components(), [](const Ref<Component>& component) {
                   return component->Class().name == "GuiTop";
               });
    });
}

Ref<Node> FindCopiedGuiLayer() {
    const Ref<Node> layer =
        World::Find("ApplicationManager/UI_Manager/UI Root/InGame (Camera)/UI_Batting(Clone)");
    Debug::LogError("GuiLayer = {}", layer ? layer->Name() : "");
    return layer;
}

}  // namespace game
