#pragma once

#include "game/ui/CheckedRequest.h"

namespace game::SugorokuGame {

/// After a refusal the event starts afresh.
class DBRequestSugorokuGameBase : public CheckedRequest {
protected:
    DBRequestSugorokuGameBase() : CheckedRequest(DBRequestId::SUGOROKU_GAME, SceneType::SUGOROKU) {}
};

class DBRequsetTop : public DBRequestSugorokuGameBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventsugoroku/top", {}, std::move(onReply), std::move(onError));
    }
};

/// The piece moves on by so many squares. 0: the server draws the number.
class DBRequsetRoulette : public DBRequestSugorokuGameBase {
public:
    void run(int step, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventsugoroku/roulette", {{"step", step}}, std::move(onReply),
                            std::move(onError));
    }
};

/// Opens one of three boxes.
class DBRequsetSelectItem : public DBRequestSugorokuGameBase {
public:
    void run(int itemNo, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventsugoroku/selectitem", {{"itemNo", itemNo}},
                            std::move(onReply), std::move(onError));
    }
};

/// Takes experience or an item.
class DBRequsetChooseItem : public DBRequestSugorokuGameBase {
public:
    void run(int itemNo, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventsugoroku/chooseitem", {{"itemNo", itemNo}},
                            std::move(onReply), std::move(onError));
    }
};

class DBRequsetAnswer : public DBRequestSugorokuGameBase {
public:
    void run(int answer, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventsugoroku/answer", {{"answer", answer}}, std::move(onReply),
                            std::move(onError));
    }
};

/// Answers a call for help.
class DBRequsetRevenge : public DBRequestSugorokuGameBase {
public:
    void run(int sosId, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventsugoroku/revenge", {{"sosId", sosId}}, std::move(onReply),
                            std::move(onError));
    }
};

/// Pays for medals.
class DBRequsetRecover : public DBRequestSugorokuGameBase {
public:
    void run(const std::string& by, int cost, int itemId, int count, Reply onReply,
             ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventsugoroku/recover",
                            {{"by", by}, {"cost", cost}, {"itemId", itemId}, {"count", count}},
                            std::move(onReply), std::move(onError));
    }
};

class DBRequsetRanking : public DBRequestSugorokuGameBase {
public:
    void run(int type, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventsugoroku/ranking", {{"type", type}}, std::move(onReply),
                            std::move(onError));
    }
};

/// For developers: any question by its number.
class DBRequestDebugQuiz : public DBRequestSugorokuGameBase {
public:
    void run(int quizId, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventsugoroku-develop/callquiz", {{"quizId", quizId}},
                            std::move(onReply), std::move(onError));
    }
};

}  // namespace game::SugorokuGame
