#pragma once

#include "game/net/DBRequest.h"

namespace game {

// Requests of the quest map. For the text of a story see DBRequestMatchup_Story_2016, for the
// training DBRequestMatchup_RA_2016.

/// All worlds.
class DBRequestMatchup_World_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/world";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::MATCHUP_WORLD_2016, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

/// The areas of a world.
class DBRequestMatchup_Area_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/area";

    /// Below 0 the server chooses the world.
    void run(int nWorldID, ReplyCallback onReply, ErrorCallback onError) {
        Args args;
        if (nWorldID >= 0) args["worldId"] = nWorldID;
        DBRequest::run(DBRequestId::MATCHUP_AREA_2016, REQUEST_URL, std::move(args),
                       std::move(onReply), std::move(onError));
    }
};

/// The stages of an area.
class DBRequestMatchup_Stage_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/stage";

    /// -1: of the one that was played last.
    void run(int nAreaId, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::MATCHUP_STAGE_2016, REQUEST_URL, {{"areaId", nAreaId}},
                       std::move(onReply), std::move(onError));
    }
};

/// The player has seen that something new is open. Nobody waits for the answer.
class DBRequestMatchup_Update_Appearance : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/updateappearstate";

protected:
    void run(int type, int nId) {
        DBRequest::run(DBRequestId::MATCHUP_UPDATA_APPERANCE, REQUEST_URL,
                       {{"type", type}, {"id", nId}}, {}, {});
    }
};
class DBRequestMatchup_Update_Appearance_World : public DBRequestMatchup_Update_Appearance {
public:
    void run(int nId) { DBRequestMatchup_Update_Appearance::run(1, nId); }
};
class DBRequestMatchup_Update_Appearance_Area : public DBRequestMatchup_Update_Appearance {
public:
    void run(int nId) { DBRequestMatchup_Update_Appearance::run(2, nId); }
};
class DBRequestMatchup_Update_Appearance_Stage : public DBRequestMatchup_Update_Appearance {
public:
    void run(int nId) { DBRequestMatchup_Update_Appearance::run(3, nId); }  // of a difficulty
};

class DBRequestMatchup_Trivia_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/gettrivia";

    void run(int nStageID, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::TRIVIA_2016, REQUEST_URL, {{"stageId", nStageID}},
                       std::move(onReply), std::move(onError));
    }
};

/// A story or a trivia was read for the first time: it may bring a present.
class DBRequestMatchup_Read_Story_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/readstory";

    void run(int nStageID, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::READ_STORY_2016, REQUEST_URL, {{"stageId", nStageID}},
                       std::move(onReply), std::move(onError));
    }
};

/// The whole quest begins anew.
class DBRequestMatchup_Reset_MatchupData_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/reset";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::MATCHUP_RESET_MATCHUPDATA, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

}  // namespace game
