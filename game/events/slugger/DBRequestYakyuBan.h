#pragma once

#include "engine/data/Date.h"
#include "game/events/slugger/YakyuBanTopData.h"
#include "game/net/RequestTo.h"
#include "game/ui/dialogs/EnergyRecoveryItem.h"

namespace game {

// The event's requests. Only results of play travel encrypted.

class YakyuBanRequest : public DBRequest {
protected:
    YakyuBanRequest() : DBRequest(DBRequestId::EVENT_INFO) {}
};

// Top

using DBRequestYakyuBan_Top = RequestTo<YakyuBanRequest, "/ajax/eventslugger/top">;

using DBRequestYakyuBan_SelectBattle =
    RequestTo<YakyuBanRequest, "/ajax/eventslugger/selectbattle">;

using DBRequestWorldPanelInfo =
    RequestTo<YakyuBanRequest, "ajax/eventslugger/panel", Arg<int, "worldId">>;

class DBRequestSluggerRecover : public DBRequest {
public:
    void run(EVENT::ENERGY_RECOVERY_ITEM kind, int ballCount, ReplyCallback onReply,
             ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, "/ajax/eventslugger/recover",
                       EVENT::RecoveryArgs(kind, ballCount), onReply, onError);
    }
};

// Batting

class DBRequestYakyuBan_BattingReady : public DBRequest {
public:
    /// `restart` goes on with the battle that was left; the others begin one.
    void run(int target, int index, int rush, int restart, ReplyCallback onReply,
             ErrorCallback onError) {
        Args args{{"target", target}, {"index", index}, {"rush", rush}};
        if (restart != 0) args = {{"restart", restart}};
        DBRequest::run(DBRequestId::BATTING_READY_2016, "/ajax/eventslugger/batting-ready",
                       std::move(args), onReply, onError);
    }
};

class DBRequestYakyuBan_BattingPlay : public DBRequest {
public:
    // What a result is sent as, in place of a panel
    static constexpr int OUT = 0, LUCKY = 99, HOMERUN = 100;

    void run(int batter, int panel, float panelScale, int nTime, ReplyCallback onReply,
             ErrorCallback onError) {
        DBRequest::run(
            DBRequestId::BATTING_PLAY_2016, "/ajax/eventslugger/batting-play",
            {{"batter", batter}, {"panel", panel}, {"panelScale", panelScale}, {"nTime", nTime}},
            onReply, onError, true);
    }
};

// Rankings

using DBRequestYakyuBanRankingTop = RequestTo<DBRequest, "ajax/eventslugger/ranking-top">;

// Of the development server

using DBRequestYakyuBan_ResetBatting =
    RequestTo<YakyuBanRequest, "/ajax/eventslugger-develop/reset-batting">;

using DBRequestYakyuBan_ChangeWorld =
    RequestTo<YakyuBanRequest, "/ajax/eventslugger-develop/world", Arg<int, "worldId">>;

using DBRequestYakyuBan_DebugRecover =
    RequestTo<YakyuBanRequest, "/ajax/eventslugger-develop/recover">;

using DBRequestYakyuBan_Reset = RequestTo<YakyuBanRequest, "/ajax/eventslugger-develop/reset">;

using DBRequestYakyuBan_SetPoint =
    RequestTo<YakyuBanRequest, "/ajax/eventslugger-develop/point", Arg<int, "point">>;

using DBRequestYakyuBan_SetSpecialPoint =
    RequestTo<YakyuBanRequest, "/ajax/eventslugger-develop/special-point", Arg<int, "point">>;

}  // namespace game
