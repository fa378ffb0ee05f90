#pragma once

#include <string>

#include "game/events/camp/data/QuizBattingData.h"
#include "game/ui/CheckedRequest.h"

/// The training camp's requests. Screens make them through QuizBattingUtil.
namespace game::QuizBatting {

/// After a refusal the event starts afresh.
class DBRequestQuizBattingBase : public CheckedRequest {
protected:
    explicit DBRequestQuizBattingBase(SceneType afterRefusal = SceneType::QUIZ_BATTING_ROOT)
        : CheckedRequest(DBRequestId::QUIZ_BATTING_TOP, afterRefusal) {}
};

class DBRequestTop : public DBRequestQuizBattingBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventcamp/top", {}, std::move(onReply), std::move(onError));
    }
};

/// The kinds of training that are still to be had.
class DBRequestCampList : public DBRequestQuizBattingBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventcamp/camp-list", {}, std::move(onReply),
                            std::move(onError));
    }
};

/// Other trainings, for miles. Answers like DBRequestTop.
class DBRequestReloadCampList : public DBRequestQuizBattingBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventcamp/camp-reload", {}, std::move(onReply),
                            std::move(onError));
    }
};

/// Who may go there.
class DBRequestCampSelect : public DBRequestQuizBattingBase {
public:
    void run(int regionId, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventcamp/camp-select", {{"regionId", regionId}},
                            std::move(onReply), std::move(onError));
    }
};

/// `slots`: the parameters that the player has chosen, "1,3,3".
class DBRequestCampStart : public DBRequestQuizBattingBase {
public:
    void run(int regionId, const std::string& ucId, const std::string& slots, Reply onReply,
             ErrorCallback onError) {
        Args args{{"regionId", regionId}, {"ucId", ucId}};
        if (!slots.empty()) args["slots"] = slots;
        CheckedRequest::run("/ajax/eventcamp/camp-start", std::move(args), std::move(onReply),
                            std::move(onError));
    }
};

class DBRequestCampGiveUp : public DBRequestQuizBattingBase {
public:
    void run(int regionId, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventcamp/camp-giveup", {{"regionId", regionId}},
                            std::move(onReply), std::move(onError));
    }
};

class DBRequestCampFinish : public DBRequestQuizBattingBase {
public:
    void run(int regionId, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventcamp/camp-finish", {{"regionId", regionId}},
                            std::move(onReply), std::move(onError));
    }
};

/// Of all camps that are through.
class DBRequestCampAllReceiveFinish : public DBRequestQuizBattingBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventcamp/camp-finish-all-receive", {}, std::move(onReply),
                            std::move(onError));
    }
};

class DBRequestEnergyRecover : public DBRequestQuizBattingBase {
public:
    /// What is paid with; see QuizFooterUI. What is empty or 0 isn't sent.
    struct Payment {
        std::string by;
        int cost = 0;
        int itemId = 0, count = 0;
    };

    void run(const Payment& payment, Reply onReply, ErrorCallback onError) {
        Args args;
        if (!payment.by.empty()) args["by"] = payment.by;
        if (payment.cost != 0) args["cost"] = payment.cost;
        if (payment.itemId != 0) args["itemId"] = payment.itemId;
        if (payment.count != 0) args["count"] = payment.count;
        CheckedRequest::run("/ajax/eventcamp/recover", std::move(args), std::move(onReply),
                            std::move(onError));
    }
};

/// Cards send it outside of the event, too, and stay where they are after a refusal.
class DBRequestForgetSubAbility : public DBRequestQuizBattingBase {
public:
    DBRequestForgetSubAbility()
        : DBRequestQuizBattingBase(QuizBattingData::topData ? SceneType::QUIZ_BATTING_ROOT
                                                            : SceneType::Undefined) {}

    void run(int subAbId, const std::string& ucId, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/dugout/forgetsubability",
                            {{"fromsub", 0}, {"subAbId", subAbId}, {"ucId", ucId}},
                            std::move(onReply), std::move(onError));
    }
};

class DBRequestMileExchangeList : public DBRequestQuizBattingBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventcamp/mile-item-list", {}, std::move(onReply),
                            std::move(onError));
    }
};

class DBRequestMileItemExchange : public DBRequestQuizBattingBase {
public:
    void run(int key, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventcamp/mile-item-exchange", {{"key", key}},
                            std::move(onReply), std::move(onError));
    }
};

/// `type` 0: players.
class DBRequestRankingList : public DBRequestQuizBattingBase {
public:
    void run(int type, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/eventcamp/ranking-list", {{"type", type}}, std::move(onReply),
                            std::move(onError));
    }
};

}  // namespace game::QuizBatting
