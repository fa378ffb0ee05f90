#pragma once

#include <functional>
#include <string>

#include "game/events/camp/data/QuizBattingRequests.h"

namespace game {

/// The training camp's requests, as its screens make them. While one travels nothing can be
/// touched. What the server has said is in QuizBattingData when `success` runs; after an error,
/// which the player has read, `failure` runs. Both may be empty. Without room for a card that comes
/// back the player is led to his team, and neither runs.
class QuizBattingUtil {
public:
    using Action = std::function<void()>;

    static void DBRequestTopData(Action success, Action failure);
    static void DBRequestReloadCampList(Action success, Action failure);
    static void DBRequestCampList(Action success, Action failure);
    static void DBRequestCampSelect(int regionId, Action success, Action failure);
    static void DBRequestCampStart(int regionId, const std::string& ucId, const std::string& slots,
                                   Action success, Action failure);
    static void DBRequestCampGiveUp(int regionId, Action success, Action failure);
    static void DBRequestCampFinish(int regionId, Action success, Action failure);
    static void DBRequestCampAllReceiveFinish(Action success, Action failure);
    static void DBRequestEnergyRecover(const QuizBatting::DBRequestEnergyRecover::Payment& payment,
                                       Action success, Action failure);
    static void DBRequestForgetSubAbility(int subAbId, const std::string& ucId, Action success,
                                          Action failure);
    static void DBRequestMileExchangeList(Action success, Action failure);
    static void DBRequestMileItemExchange(int key, Action success, Action failure);
    static void DBRequestRankingList(int type, Action success, Action failure);

    /// Of a region; empty for any other number.
    static std::string GetCampName(int id);

    /// The event from its first reply on: the way out when a request has failed.
    static void Restart();
    /// The application's notice that a region's camp is through, and which one that is.
    static int NotificationOf(int regionId) { return regionId + 1000; }
    static void CancelNotification(int regionId);
};

}  // namespace game
