#pragma once

#include "game/net/RequestTo.h"

namespace game {

// Requests of the quest map. For the training see DBRequestMatchup_RA_2016.

/// All worlds.
using DBRequestMatchup_World_2016 =
    RequestTo<RequestWith<DBRequestId::MATCHUP_WORLD_2016>, "/ajax/quest2016/world">;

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

/// The stages of an area; -1: of the one that was played last.
using DBRequestMatchup_Stage_2016 = RequestTo<RequestWith<DBRequestId::MATCHUP_STAGE_2016>,
                                              "/ajax/quest2016/stage", Arg<int, "areaId">>;

/// The player has seen that something new is open. Nobody waits for the answer.
template <int TYPE>
class DBRequestMatchup_Update_Appearance : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/updateappearstate";

    void run(int nId, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::MATCHUP_UPDATA_APPERANCE, REQUEST_URL,
                       {{"type", TYPE}, {"id", nId}}, std::move(onReply), std::move(onError));
    }
};
using DBRequestMatchup_Update_Appearance_World = DBRequestMatchup_Update_Appearance<1>;
using DBRequestMatchup_Update_Appearance_Area = DBRequestMatchup_Update_Appearance<2>;
using DBRequestMatchup_Update_Appearance_Stage = DBRequestMatchup_Update_Appearance<3>;

using DBRequestMatchup_Trivia_2016 = RequestTo<RequestWith<DBRequestId::TRIVIA_2016>,
                                               "/ajax/quest2016/gettrivia", Arg<int, "stageId">>;

/// The text of a stage's story.
using DBRequestMatchup_Story_2016 = RequestTo<RequestWith<DBRequestId::STORY_2016>,
                                              "/ajax/quest2016/getstory", Arg<int, "stageId">>;

/// A story or a trivia was read for the first time: it may bring a present.
using DBRequestMatchup_Read_Story_2016 =
    RequestTo<RequestWith<DBRequestId::READ_STORY_2016>, "/ajax/quest2016/readstory",
              Arg<int, "stageId">>;

/// The whole quest begins anew.
using DBRequestMatchup_Reset_MatchupData_2016 =
    RequestTo<RequestWith<DBRequestId::MATCHUP_RESET_MATCHUPDATA>, "/ajax/quest2016/reset">;

}  // namespace game
