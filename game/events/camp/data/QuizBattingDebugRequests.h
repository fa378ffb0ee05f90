#pragma once

#include "game/net/DBRequest.h"

/// Requests of the training camp for developers.
namespace game::QuizBatting {

template <const char* Path>
class DebugRequest : public DBRequest {
public:
    void run(Args args, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::QUIZ_BATTING_TOP, Path, std::move(args), std::move(onReply),
                       std::move(onError));
    }
};

inline constexpr char DebugResetUrl[] = "/ajax/eventcamp-develop/reset";
inline constexpr char DebugRecoverUrl[] = "/ajax/eventcamp-develop/recover";
inline constexpr char DebugBoxShortenUrl[] = "/ajax/eventcamp-develop/box-shorten";
inline constexpr char DebugCampShortenUrl[] = "/ajax/eventcamp-develop/camp-shorten";
inline constexpr char DebugQuizSelectUrl[] = "/ajax/eventcamp-develop/batting-quiz";
inline constexpr char DebugAddMileUrl[] = "/ajax/eventcamp-develop/add-mile";

using DBRequestQuizBattingDebugReset = DebugRequest<DebugResetUrl>;
using DBRequestQuizBattingDebugRecover = DebugRequest<DebugRecoverUrl>;
using DBRequestQuizBattingDebugBoxShorten = DebugRequest<DebugBoxShortenUrl>;    // "lastOne"
using DBRequestQuizBattingDebugCampShorten = DebugRequest<DebugCampShortenUrl>;  // "regionId"
using DBRequestQuizBattingDebugQuizSelect = DebugRequest<DebugQuizSelectUrl>;    // "id"
using DBRequestQuizBattingDebugAddMile = DebugRequest<DebugAddMileUrl>;          // "mile"

}  // namespace game::QuizBatting
