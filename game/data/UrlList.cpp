#include "game/data/UrlList.h"

namespace game {

DATA_ASSET(UrlList)

}  // namespace game
