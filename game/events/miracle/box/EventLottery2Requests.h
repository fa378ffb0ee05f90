#pragma once

#include <utility>

#include "game/events/miracle/MascotRequest.h"

/// Requests of the medal boxes, see BoxData. Each names its event.
namespace game::MiracleSlot {

template <const char* Path>
class EventLottery2Request : public MascotRequest<Path> {
public:
    void run(int eventType, DBRequest::ReplyCallback onResponse, DBRequest::ErrorCallback onError) {
        MascotRequest<Path>::run({{"eventType", eventType}}, std::move(onResponse),
                                 std::move(onError));
    }
};

inline constexpr char TopUrl[] = "/ajax/eventlottery2/top";
inline constexpr char LotteryUrl[] = "/ajax/eventlottery2/lottery";
inline constexpr char CheckAnimationUrl[] = "/ajax/eventlottery2/check-animation";
inline constexpr char IncentiveListUrl[] = "/ajax/eventlottery2/incentivelist";
inline constexpr char StepIncentiveUrl[] = "/ajax/eventlottery2/get-stepincentive";
inline constexpr char ForceBoxChangeUrl[] = "/ajax/eventlottery2-develop/force-boxchange";
inline constexpr char ResetEventDataUrl[] = "/ajax/eventlottery2-develop/reset-eventdata";

/// Event 0 is left out: the server then takes the one that runs.
class DBRequestEventLottery2Top : public MascotRequest<TopUrl> {
public:
    void run(int eventType, ReplyCallback onResponse, ErrorCallback onError) {
        Args arguments;
        if (eventType != 0) arguments["eventType"] = eventType;
        MascotRequest::run(std::move(arguments), std::move(onResponse), std::move(onError));
    }
};

/// Draws 1 or 10 prizes.
class DBRequestEventLottery2Lottery : public MascotRequest<LotteryUrl> {
public:
    void run(int count, int eventType, ReplyCallback onResponse, ErrorCallback onError) {
        MascotRequest::run({{"count", count}, {"eventType", eventType}}, std::move(onResponse),
                           std::move(onError));
    }
};

/// What has still to be shown: stamps, the next box.
using DBRequestEventLottery2CheckAnimation = EventLottery2Request<CheckAnimationUrl>;
/// All prizes of the player's box.
using DBRequestEventLottery2IncentiveLIst = EventLottery2Request<IncentiveListUrl>;
/// Rewards for medals that he has reached.
using DBRequestEventLottery2GetStepIncentive = EventLottery2Request<StepIncentiveUrl>;

// For developers: the next box; all boxes as they were at first

using DBRequestEventLottery2Develop_ForceBoxChange = EventLottery2Request<ForceBoxChangeUrl>;
using DBRequestEventLottery2Develop_ResetEventData = EventLottery2Request<ResetEventDataUrl>;

}  // namespace game::MiracleSlot
