/*
 * Gives each question to the server a type of its own, with its path and named arguments. They
 * share a base that fixes the request's id, the scene and what happens on a refusal, and whose run
 * adds the open volume before it hands on to CheckedRequest. The first request goes round that
 * step. Those with a few plain arguments are aliases of RequestTo over the same base, while the
 * list of players has its own run, because its filters must first be joined to texts.
 */
#pragma once

#include <cstdint>
#include <string>
#include <utility>

#include "game/app/SceneType.h"
#include "game/dictionary/InfomationDialog.h"
#include "game/dictionary/data/SortData.h"
#include "game/dictionary/data/TopData.h"
#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

/// What the dictionary asks the game server. Screens don't use these but PlayersDictionaryUtil,
/// which also keeps the records up to date.
namespace game::PlayersDictionary {

/// All but the first name the volume that is open. After a refusal the dictionary starts afresh.
class DBRequestPlayersDictionaryBase : public CheckedRequest {
protected:
    DBRequestPlayersDictionaryBase()
        : CheckedRequest(DBRequestId::PLAYERS_DICTIONARY, SceneType::PLAYERS_DICTIONARY,
                         &InfomationDialog::ShowRefusal) {}

    // Hides CheckedRequest::run, so a derived class chooses by the name it calls whether the
    // volume is sent. A "volume" that the caller has put into args is overwritten.
    void run(std::string path, Args args, Reply onReply, ErrorCallback onError) {
        // Read at the moment of sending. Before the first reply Top() gives an empty record, whose
        // volume is 0.
        args["volume"] = PlayersDictionaryData::Top().volume;
        CheckedRequest::run(std::move(path), std::move(args), std::move(onReply),
                            std::move(onError));
    }
};

class DBRequsetTop : public DBRequestPlayersDictionaryBase {
public:
    static constexpr const char* REQUEST_URL = "/ajax/mybook/top";

    void run(Reply onReply, ErrorCallback onError) {
        // Calls CheckedRequest directly, since the volume held is still 0 before the first reply.
        CheckedRequest::run(REQUEST_URL, {}, std::move(onReply), std::move(onError));
    }
};

/// Of the three categories one is chosen, or none for all players.
class DBRequsetCharaList : public DBRequestPlayersDictionaryBase {
public:
    void run(int prefId, int ageId, int teamId, const SortData& sort, int page, Reply onReply,
             ErrorCallback onError) {
        Args args{{"prefId", prefId}, {"ageId", ageId}, {"teamId", teamId}, {"page", page}};
        // Each filter goes as one text in the order of its vector: {3, 1} becomes "3,1", and an
        // empty filter an empty text.
        args["collection"] = SortData::Join(sort.m_CollectionFilter);
        args["position"] = SortData::Join(sort.m_PositionFilter);
        args["hands"] = SortData::Join(sort.m_HandFilter);
        // Order and direction travel in one number: HEIGHT is 40 ascending and 41 descending.
        args["sortId"] = sort.WireId();
        DBRequestPlayersDictionaryBase::run("/ajax/mybook/category", std::move(args),
                                            std::move(onReply), std::move(onError));
    }
};

// The path is part of the type, so requests that all take just a pId are still different types.
template <Letters PATH>
using PlayerRequest = RequestTo<DBRequestPlayersDictionaryBase, PATH, Arg<int, "pId">>;

using DBRequsetCardList = PlayerRequest<"/ajax/mybook/cardlist">;
using DBRequsetPlayerRecord = PlayerRequest<"/ajax/mybook/playerrecord-list">;
using DBRequsetLike = PlayerRequest<"/ajax/mybook/like">;
using DBRequsetRecommend = PlayerRequest<"/ajax/mybook/recommend">;

using DBRequsetCardDetail =
    RequestTo<DBRequestPlayersDictionaryBase, "/ajax/mybook/detail", Arg<int64_t, "cId">>;

using DBRequsetComment = RequestTo<DBRequestPlayersDictionaryBase, "/ajax/mybook/comment",
                                   Arg<int, "pId">, Arg<std::string, "text">>;

using DBRequsetCommentList = RequestTo<DBRequestPlayersDictionaryBase, "/ajax/mybook/commentlist",
                                       Arg<int, "pId">, Arg<int, "page">>;

using DBRequsetCommentReaction =
    RequestTo<DBRequestPlayersDictionaryBase, "/ajax/mybook/commentreaction",
              Arg<int64_t, "commentId">, Arg<CommentReactionState, "state">>;

using DBRequsetCommentRemove = RequestTo<DBRequestPlayersDictionaryBase,
                                         "/ajax/mybook/commentremove", Arg<int64_t, "commentId">>;

}  // namespace game::PlayersDictionary
