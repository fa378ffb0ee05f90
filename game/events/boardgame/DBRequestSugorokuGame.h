#pragma once

#include "game/app/SceneType.h"
#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

namespace game::SugorokuGame {

/// After a refusal the event starts afresh.
class DBRequestSugorokuGameBase : public CheckedRequest {
protected:
    DBRequestSugorokuGameBase() : CheckedRequest(DBRequestId::SUGOROKU_GAME, SceneType::SUGOROKU) {}
};

using DBRequsetTop = RequestTo<DBRequestSugorokuGameBase, "/ajax/eventsugoroku/top">;

/// The piece moves on by so many squares. 0: the server draws the number.
using DBRequsetRoulette =
    RequestTo<DBRequestSugorokuGameBase, "/ajax/eventsugoroku/roulette", Arg<int, "step">>;

/// Opens one of three boxes.
using DBRequsetSelectItem =
    RequestTo<DBRequestSugorokuGameBase, "/ajax/eventsugoroku/selectitem", Arg<int, "itemNo">>;

/// Takes experience or an item.
using DBRequsetChooseItem =
    RequestTo<DBRequestSugorokuGameBase, "/ajax/eventsugoroku/chooseitem", Arg<int, "itemNo">>;

using DBRequsetAnswer =
    RequestTo<DBRequestSugorokuGameBase, "/ajax/eventsugoroku/answer", Arg<int, "answer">>;

/// Answers a call for help.
using DBRequsetRevenge =
    RequestTo<DBRequestSugorokuGameBase, "/ajax/eventsugoroku/revenge", Arg<int, "sosId">>;

/// Pays for medals.
using DBRequsetRecover =
    RequestTo<DBRequestSugorokuGameBase, "/ajax/eventsugoroku/recover", Arg<std::string, "by">,
              Arg<int, "cost">, Arg<int, "itemId">, Arg<int, "count">>;

using DBRequsetRanking =
    RequestTo<DBRequestSugorokuGameBase, "/ajax/eventsugoroku/ranking", Arg<int, "type">>;

/// For developers: any question by its number.
using DBRequestDebugQuiz = RequestTo<DBRequestSugorokuGameBase,
                                     "/ajax/eventsugoroku-develop/callquiz", Arg<int, "quizId">>;

}  // namespace game::SugorokuGame
