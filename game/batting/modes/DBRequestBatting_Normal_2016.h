#pragma once

#include "game/app/Native.h"
#include "game/batting/modes/BattingUtil.h"
#include "game/net/DBRequest.h"

namespace game {

class DBRequestBatting_Normal_Ready_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/battingready";

    void run(int stageId, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BATTING_READY_2016, REQUEST_URL, {{"stageId", stageId}},
                       std::move(onReply), std::move(onError));
    }
};

class DBRequestBatting_Normal_Play_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/battingplay";

    void run(int stageId, EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
             bool bUseBrixaBall, bool bComboBonus, const std::string& hSeed, ReplyCallback onReply,
             ErrorCallback onError) {
        const int code = BattingUtil::ConvertBattingResult(eResult);
        const JSONElement sign = Native::getAnotherString(hSeed, code);
        DBRequest::run(DBRequestId::BATTING_PLAY_2016, REQUEST_URL,
                       {{"stageId", stageId},
                        {"hitTiming", code},
                        {"direction", static_cast<int>(eDir)},
                        {"qBall", bUseBrixaBall},
                        {"isComboBonus", bComboBonus},
                        {"hTime", sign.getValueString("time")},
                        {"hSeed", sign.getValueString("hash")}},
                       std::move(onReply), std::move(onError), true);
    }
};

}  // namespace game
