#pragma once

#include <string>

#include "game/app/SceneType.h"
#include "game/events/camp/data/QuizBattingData.h"
#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"
#include "game/ui/Screens.h"

/// The training camp's requests. Screens make them through QuizBattingUtil.
namespace game::QuizBatting {

/// After a refusal the event starts afresh.
class DBRequestQuizBattingBase : public CheckedRequest {
protected:
    explicit DBRequestQuizBattingBase(SceneType afterRefusal = SceneType::QUIZ_BATTING_ROOT)
        : CheckedRequest(DBRequestId::QUIZ_BATTING_TOP, afterRefusal) {}
};

/// Brings a card back. Without room for it the player is led to his team, and nobody else hears of
/// the reply: `WHAT` has failed.
template <Letters WHAT>
class DBRequestCampReturn : public DBRequestQuizBattingBase {
protected:
    void run(std::string path, Args args, Reply onReply, ErrorCallback onError) {
        const auto check = [onReply = std::move(onReply)](const JSONElement& reply) {
            const bool isFull = reply.ContainsKey("isFull") && reply.getValueBool("isFull");
            if (!isFull) return onReply(reply);
            const std::string what = WHAT.text;
            OverlayCalls::ShowInformation(
                what + "失敗",
                "選手数が上限を超えるため" + what + "できません\n選手管理から選手を減らしましょう",
                [](int) { OpenScene(SceneType::DUGOUT_2016); }, true);
        };
        CheckedRequest::run(std::move(path), std::move(args), check, std::move(onError));
    }
};

using DBRequestTop = RequestTo<DBRequestQuizBattingBase, "/ajax/eventcamp/top">;

/// The kinds of training that are still to be had.
using DBRequestCampList = RequestTo<DBRequestQuizBattingBase, "/ajax/eventcamp/camp-list">;

/// Other trainings, for miles. Answers like DBRequestTop.
using DBRequestReloadCampList = RequestTo<DBRequestQuizBattingBase, "/ajax/eventcamp/camp-reload">;

/// Who may go there.
using DBRequestCampSelect =
    RequestTo<DBRequestQuizBattingBase, "/ajax/eventcamp/camp-select", Arg<int, "regionId">>;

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

using DBRequestCampGiveUp =
    RequestTo<DBRequestCampReturn<"リタイア">, "/ajax/eventcamp/camp-giveup", Arg<int, "regionId">>;

using DBRequestCampFinish =
    RequestTo<DBRequestCampReturn<"完了">, "/ajax/eventcamp/camp-finish", Arg<int, "regionId">>;

/// Of all camps that are through.
using DBRequestCampAllReceiveFinish =
    RequestTo<DBRequestCampReturn<"完了">, "/ajax/eventcamp/camp-finish-all-receive">;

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

using DBRequestMileExchangeList =
    RequestTo<DBRequestQuizBattingBase, "/ajax/eventcamp/mile-item-list">;

using DBRequestMileItemExchange =
    RequestTo<DBRequestQuizBattingBase, "/ajax/eventcamp/mile-item-exchange", Arg<int, "key">>;

/// `type` 0: players.
using DBRequestRankingList =
    RequestTo<DBRequestQuizBattingBase, "/ajax/eventcamp/ranking-list", Arg<int, "type">>;

}  // namespace game::QuizBatting
