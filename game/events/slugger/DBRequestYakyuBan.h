#pragma once

#include "engine/data/Date.h"
#include "game/events/slugger/YakyuBanTopData.h"
#include "game/net/DBRequest.h"
#include "game/ui/dialogs/EnergyRecoveryItem.h"

namespace game {

// The event's requests. Only results of play travel encrypted.

// Top

class DBRequestYakyuBan_Top : public DBRequest {
public:
    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, "/ajax/eventslugger/top", {}, onReply, onError);
    }
};

class DBRequestYakyuBan_SelectBattle : public DBRequest {
public:
    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, "/ajax/eventslugger/selectbattle", {}, onReply,
                       onError);
    }
};

class DBRequestWorldPanelInfo : public DBRequest {
public:
    void run(int worldId, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, "ajax/eventslugger/panel", {{"worldId", worldId}},
                       onReply, onError);
    }
};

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

class DBRequestYakyuBanRankingTop : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "ajax/eventslugger/ranking-top";

    void run(ReplyCallback callbackOnResponce, ErrorCallback onReceiveError) {
        DBRequest::run(REQUEST_URL, {}, callbackOnResponce, onReceiveError);
    }
};

// Of the development server

class DBRequestYakyuBan_Develop : public DBRequest {
protected:
    void Send(const char* action, Args args, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, std::string("/ajax/eventslugger-develop/") + action,
                       std::move(args), onReply, onError);
    }
};

class DBRequestYakyuBan_ResetBatting : public DBRequestYakyuBan_Develop {
public:
    void run(ReplyCallback onReply, ErrorCallback onError) {
        Send("reset-batting", {}, onReply, onError);
    }
};

class DBRequestYakyuBan_ChangeWorld : public DBRequestYakyuBan_Develop {
public:
    void run(int worldId, ReplyCallback onReply, ErrorCallback onError) {
        Send("world", {{"worldId", worldId}}, onReply, onError);
    }
};

class DBRequestYakyuBan_DebugRecover : public DBRequestYakyuBan_Develop {
public:
    void run(ReplyCallback onReply, ErrorCallback onError) {
        Send("recover", {}, onReply, onError);
    }
};

class DBRequestYakyuBan_Reset : public DBRequestYakyuBan_Develop {
public:
    void run(ReplyCallback onReply, ErrorCallback onError) { Send("reset", {}, onReply, onError); }
};

class DBRequestYakyuBan_SetPoint : public DBRequestYakyuBan_Develop {
public:
    void run(int point, ReplyCallback onReply, ErrorCallback onError) {
        Send("point", {{"point", point}}, onReply, onError);
    }
};

class DBRequestYakyuBan_SetSpecialPoint : public DBRequestYakyuBan_Develop {
public:
    void run(int point, ReplyCallback onReply, ErrorCallback onError) {
        Send("special-point", {{"point", point}}, onReply, onError);
    }
};

}  // namespace game
