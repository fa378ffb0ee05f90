/*
 * Applies COMPONENT to MapManager, whose whole logic stands in its header.
 */
#include "game/events/boardgame/board/MapManager.h"

namespace game {

COMPONENT(SugorokuGame::MapManager)

}  // namespace game
