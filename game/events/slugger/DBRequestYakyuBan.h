/*
 * Describes the slugger event's requests: the path, the arguments and the id under which each one
 * runs. Plain requests are aliases of RequestTo, with their arguments named in the type. Those
 * that have to put their arguments together are classes with a run of their own, which passes both
 * callbacks on to DBRequest. A battle is begun or resumed with batting-ready, and batting-play
 * then reports what a pitch came to.
 */
#pragma once

#include "engine/data/Date.h"
#include "game/events/slugger/YakyuBanData.h"
#include "game/net/RequestTo.h"
#include "game/ui/dialogs/EnergyRecoveryItem.h"

namespace game {

// The event's requests. Only results of play travel encrypted.

class YakyuBanRequest : public DBRequest {
protected:
    // Gives the aliases built on this class their id, so that they name just a path and arguments.
    YakyuBanRequest() : DBRequest(DBRequestId::EVENT_INFO) {}
};

// Top

using DBRequestYakyuBan_Top = RequestTo<YakyuBanRequest, "/ajax/eventslugger/top">;

using DBRequestYakyuBan_SelectBattle =
    RequestTo<YakyuBanRequest, "/ajax/eventslugger/selectbattle">;

using DBRequestWorldPanelInfo =
    RequestTo<YakyuBanRequest, "ajax/eventslugger/panel", Arg<int, "worldId">>;

// A class rather than an alias, because RecoveryArgs builds the arguments from the kind of item
// and the number of balls.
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
    struct Battle {
        int target = 0, index = 0, rush = 0, restart = 0;
    };

    void run(const Battle& battle, ReplyCallback onReply, ErrorCallback onError) {
        Args args{{"target", battle.target}, {"index", battle.index}, {"rush", battle.rush}};
        // Replaces the whole set, so a resumed battle sends no target, index or rush, even if the
        // caller filled them in. With target 3 and restart 1, just restart=1 goes out.
        if (battle.restart != 0) args = {{"restart", battle.restart}};
        DBRequest::run(DBRequestId::BATTING_READY_2016, "/ajax/eventslugger/batting-ready",
                       std::move(args), onReply, onError);
    }
};

// Reports the result of a pitch. Its panel is either the id of the panel that was struck or one of
// the constants below.
class DBRequestYakyuBan_BattingPlay : public DBRequest {
public:
    // What a result is sent as, in place of a panel
    static constexpr int OUT = 0, LUCKY = 99, HOMERUN = 100;

    void run(const YakyuBan::PitchResult& result, ReplyCallback onReply, ErrorCallback onError) {
        // nTime is just the seconds part of the local time, not a full timestamp. The closing
        // `true` marks this request as the encrypted one.
        DBRequest::run(DBRequestId::BATTING_PLAY_2016, "/ajax/eventslugger/batting-play",
                       {{"batter", result.batter},
                        {"panel", result.panel},
                        {"panelScale", result.panelScale},
                        {"nTime", Date::Local(Date::Now()).second}},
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
