/*
 * Registers the component; its method, written in the header, passes a clip's event on to a
 * callback if one is set.
 */
#include "game/playback/RegularTournament_ReplayAddScoreEvent.h"

namespace game {

COMPONENT(RegularTournament_ReplayAddScoreEvent)

}  // namespace game
