#pragma once

#include "game/net/RequestTo.h"

namespace game {

/// Asks for the text of a stage's story.
using DBRequestMatchup_Story_2016 = RequestTo<RequestWith<DBRequestId::STORY_2016>,
                                              "/ajax/quest2016/getstory", Arg<int, "stageId">>;

}  // namespace game
