#pragma once

#include "game/app/GameData.h"
#include "game/app/Native.h"
#include "game/net/DBRequest.h"

namespace game {

/// Asks for a pitching stage of the quest. With an item it is a paid retry.
class DBRequestPitching_Ready : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/bosspitchingready";

    void run(int nStageId, bool bUsePosion, bool bUsePosionLight, ReplyCallback callbackOnResponce,
             ErrorCallback onReceiveError) {
        Args args{{"stageId", nStageId}};
        if (bUsePosion) {
            args["itemId"] = GameData::ITEM_POTION_ID;
        } else if (bUsePosionLight) {
            args["itemId"] = GameData::ITEM_POTION_LIGHT_ID;
        }
        DBRequest::run(DBRequestId::PITCHING_READY, REQUEST_URL, std::move(args),
                       std::move(callbackOnResponce), std::move(onReceiveError));
    }
};

class DBRequestPitching_Result : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/bosspitchingresult";

    void run(int nStageID, int nScore, bool bRetire, bool bSuccess, bool bSubSuccess1,
             bool bSubSuccess2, int subScore1, int subScore2, const std::string& hSeed,
             ReplyCallback callbackOnResponce, ErrorCallback onReceiveError) {
        const JSONElement sign = Native::getAnotherString(hSeed, nScore);
        DBRequest::run(DBRequestId::PITCHING_RESULT, REQUEST_URL,
                       {{"stageId", nStageID},
                        {"score", nScore},
                        {"doesDropOut", bRetire},
                        {"success", bSuccess},
                        {"subSuccess1", bSubSuccess1},
                        {"subSuccess2", bSubSuccess2},
                        {"subScore1", subScore1},
                        {"subScore2", subScore2},
                        {"hTime", sign.getValueString("time")},
                        {"hSeed", sign.getValueString("hash")}},
                       std::move(callbackOnResponce), std::move(onReceiveError), true);
    }
};

}  // namespace game
