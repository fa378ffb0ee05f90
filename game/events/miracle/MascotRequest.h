#pragma once

#include "game/net/RequestTo.h"

namespace game {

/// What requests of the mascot's events share.
using MascotRequest = RequestWith<DBRequestId::EVENT_INFO>;

}  // namespace game
