/*
 * Loads the named template, which must exist, and adds a copy to the parent.
 */
#include "game/ui/GUIFactory.h"

#include "engine/core/SceneFile.h"
#include "toolkit/AddChild.h"

namespace game {

Ref<Node> GUIFactory::Create(const std::string& name, Node& parent) {
    return &toolkit::AddChild(parent, *Template::Load("UI/Prefabs/" + name));
}

}  // namespace game
