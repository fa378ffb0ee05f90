#pragma once

#include <string>

#include "game/events/camp/data/QuizBattingRequests.h"
#include "game/ui/Ask.h"

namespace game {

/// The training camp's requests, as its screens make them. What the server has said is in
/// QuizBattingData when the routine goes on. After an error the event starts afresh, unless OrElse
/// says otherwise.
class QuizBattingUtil {
public:
    static ServerAnswer DBRequestTopData();
    static ServerAnswer DBRequestReloadCampList();
    static ServerAnswer DBRequestCampList();
    static ServerAnswer DBRequestCampSelect(int regionId);
    static ServerAnswer DBRequestCampStart(int regionId, const std::string& ucId,
                                           const std::string& slots);
    static ServerAnswer DBRequestCampGiveUp(int regionId);
    static ServerAnswer DBRequestCampFinish(int regionId);
    static ServerAnswer DBRequestCampAllReceiveFinish();
    static ServerAnswer DBRequestEnergyRecover(
        const QuizBatting::DBRequestEnergyRecover::Payment& payment);
    static ServerAnswer DBRequestForgetSubAbility(int subAbId, const std::string& ucId);
    static ServerAnswer DBRequestMileExchangeList();
    static ServerAnswer DBRequestMileItemExchange(int key);
    static ServerAnswer DBRequestRankingList(int type);

    /// Of a region; empty for any other number.
    static std::string GetCampName(int id);

    /// The event from its first reply on.
    static void Restart();
    /// The application's notice that a region's camp is through, and which one that is.
    static int NotificationOf(int regionId) { return regionId + 1000; }
    static void CancelNotification(int regionId);
};

}  // namespace game
