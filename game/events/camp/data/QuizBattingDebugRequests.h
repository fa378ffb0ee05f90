#pragma once

#include "game/net/RequestTo.h"

/// Requests of the training camp for developers.
namespace game::QuizBatting {

using DebugRequest = RequestWith<DBRequestId::QUIZ_BATTING_TOP>;

using DBRequestQuizBattingDebugReset = RequestTo<DebugRequest, "/ajax/eventcamp-develop/reset">;

using DBRequestQuizBattingDebugRecover = RequestTo<DebugRequest, "/ajax/eventcamp-develop/recover">;

using DBRequestQuizBattingDebugBoxShorten =
    RequestTo<DebugRequest, "/ajax/eventcamp-develop/box-shorten", Arg<bool, "lastOne">>;

using DBRequestQuizBattingDebugCampShorten =
    RequestTo<DebugRequest, "/ajax/eventcamp-develop/camp-shorten", Arg<int, "regionId">>;

using DBRequestQuizBattingDebugQuizSelect =
    RequestTo<DebugRequest, "/ajax/eventcamp-develop/batting-quiz", Arg<int, "id">>;

using DBRequestQuizBattingDebugAddMile =
    RequestTo<DebugRequest, "/ajax/eventcamp-develop/add-mile", Arg<int, "mile">>;

}  // namespace game::QuizBatting
