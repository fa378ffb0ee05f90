#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "game/dictionary/data/Board.h"

namespace game {
class JSONElement;
}

namespace game::PlayersDictionary {

/// The requests of the dictionary's screens: touches are blocked, and the records are up to date
/// when `success` runs; the player has then read the reply's message, if there was one. What they
/// call `prefId` is a player's id, except in the category request.
class PlayersDictionaryUtil {
public:
    using Action = std::function<void()>;  // may be empty

    static void PlayOKSound();
    static void PlayNGSound();

    // Empty for an unknown id.
    static std::string GetPrefName(int prefId);
    static std::string GetTeamName(int teamId);

    static void DBRequestTopData(Action success, Action failure);
    static void DBRequestCharaList(int prefId, int ageId, int teamId, int page, Action success,
                                   Action failure);
    static void DBRequsetCardList(int prefId, Action success, Action failure);
    static void DBRequsetCardDetail(int64_t charaId,
                                    std::function<void(const JSONElement& reply)> success,
                                    Action failure);
    static void DBRequsetPlayerRecord(int prefId, Action success, Action failure);
    static void DBRequsetLike(int prefId, Action success, Action failure);
    static void DBRequsetRecommend(int prefId, Action success, Action failure);
    static void DBRequsetComment(int prefId, const std::string& text, Action success,
                                 Action failure);
    static void DBRequsetCommentList(int prefId, int page, Action success, Action failure);
    static void DBRequsetCommentReaction(int64_t commentId, CommentReactionState state,
                                         Action success, Action failure);
    static void DBRequsetCommentRemove(int64_t commentId, Action success, Action failure);
};

}  // namespace game::PlayersDictionary
