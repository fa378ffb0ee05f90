/*
 * In the low quality, walks a node tree, logs each name and hides the marked nodes.
 */
#include "game/app/Resolution.h"

#include "game/app/Native.h"

namespace game {

void Resolution::checkGameObjectAttr(Node& p) {
    if (IsHigh()) return;
    Native::ConsoleLog("p.gameObject.name = " + p.Name());
    if (p.Name().find("__LOWHIDE__") != std::string::npos) p.SetActive(false);
    // Goes on below hidden nodes too.
    for (const auto& child : p.Children()) checkGameObjectAttr(*child);
}

}  // namespace game
