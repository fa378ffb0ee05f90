#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/data/Date.h"
#include "game/net/RequestTo.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"
#include "game/ui/CheckedRequest.h"

/// The quiz as the server tells it: before the first ball, and after each.
namespace game::QuizBatting {

/// How fast balls are while questions have that level, in km/h.
struct BattingBallSpeed {
    FIELDS(level, bs, rs)

    int level = 0;
    int bs = 0, rs = 0;  // the slowest, and the spread above it
};

struct BattingQuizPanel {
    FIELDS(id, key, value)

    int id = 0;   // of its target
    int key = 0;  // its letter: 1 is A
    std::string value;
};

struct BattingQuiz {
    FIELDS(quiz, correct, mile, level, question, panel)

    /// Of the answer with that letter, from 1 on; none when there is no such.
    const BattingQuizPanel* PanelOf(int key) const;

    int quiz = 0;
    int correct = 0;  // the right target
    int mile = 0;
    int level = 0;  // from 1 on
    std::string question;
    std::vector<BattingQuizPanel> panel;  // by target
};

struct BattingAnswer {
    FIELDS(ball, quiz, panel, correct)

    int ball = 0, quiz = 0, panel = 0;
    bool correct = false;
};

struct BattingParam {
    FIELDS(mile, ball, quiz, panel1, panel2, panel3)

    void Deserialize(const JSONElement& element);
    int CollectCount() const;          // right answers
    bool IsOffered(int target) const;  // 1 to 3

    int mile = 0;  // won so far
    int ball = 0;  // the next one, from 1 on
    int quiz = 0;  // the question, from 1 on
    bool panel1 = false, panel2 = false, panel3 = false;
    std::vector<BattingAnswer> answer;
};

struct BattingStage {
    void Deserialize(const JSONElement& element);

    std::shared_ptr<BatterParam> batter;
    std::shared_ptr<PitcherParam> pitcher;
    std::vector<BattingBallSpeed> speed;
    std::vector<BattingQuiz> quiz;
};

struct BattingReady {
    FIELDS(stadiumId, globe)

    /// What the reply lacks stays as it was.
    void Deserialize(const JSONElement& reply);

    /// The present question; null when the server names one that it hasn't sent.
    const BattingQuiz* Quiz() const;
    /// For its level; null when there is none for that.
    const BattingBallSpeed* BallSpeed() const;

    BattingStage stage;
    BattingParam param;
    int stadiumId = -1;
    int globe = -1;
};

/// The record of the quiz that is being played.
struct BattingData {
    static void DeserializeTopData(const JSONElement& reply);

    static inline std::shared_ptr<BattingReady> battingReady;
};

using DBRequestQuizBattingBatting_Ready =
    RequestTo<RequestWith<DBRequestId::QUIZ_BATTING_START, CheckedRequest>,
              "ajax/eventcamp/batting-ready/">;

/// Those travel encrypted. The server knows them by another event's id.
class QuizBattingResultBase : public CheckedRequest {
protected:
    QuizBattingResultBase() : CheckedRequest(DBRequestId::BRIXASERIES_BATTING_RESULT) {}

    void run(std::string path, Args args, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(std::move(path), std::move(args), std::move(onReply),
                            std::move(onError), true);
    }
};

/// After each ball.
class DBRequestQuizBattingBatting_Result : public QuizBattingResultBase {
public:
    /// `panel`: the target that was hit, 0 for none.
    void run(int ball, int panel, Reply onReply, ErrorCallback onError) {
        const int time = Date::Local(Date::Now()).second;
        QuizBattingResultBase::run("ajax/eventcamp/batting-result/",
                                   {{"ball", ball}, {"panel", panel}, {"time", time}},
                                   std::move(onReply), std::move(onError));
    }
};

/// For developers: the next quiz begins anew.
using DBRequestQuizBattingBatting_DebugReset =
    RequestTo<QuizBattingResultBase, "ajax/eventcamp-develop/reset-batting">;

}  // namespace game::QuizBatting
