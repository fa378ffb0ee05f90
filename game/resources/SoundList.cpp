#include "game/resources/SoundList.h"

namespace game {

DATA_ASSET(SoundList)

}  // namespace game
