#include "game/matchup/CureDialog.h"

namespace game {

COMPONENT(CureDialog)

}  // namespace game
