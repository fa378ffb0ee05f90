#pragma once

#include <cstdint>
#include <string>

#include "game/dictionary/data/Board.h"
#include "game/ui/Ask.h"

namespace game::PlayersDictionary {

/// The requests of the dictionary's screens. When a routine goes on after one, the records are up
/// to date, and the player has read what the server says to a change. What they call `prefId` is a
/// player's id, except in the category request.
class PlayersDictionaryUtil {
public:
    static void PlayOKSound();
    static void PlayNGSound();

    // Empty for an unknown id.
    static std::string GetPrefName(int prefId);
    static std::string GetTeamName(int teamId);

    static ServerAnswer DBRequestTopData();
    static ServerAnswer DBRequestCharaList(int prefId, int ageId, int teamId, int page);
    static ServerAnswer DBRequsetCardList(int prefId);
    static ServerAnswer DBRequsetCardDetail(int64_t charaId);
    static ServerAnswer DBRequsetPlayerRecord(int prefId);
    static Routine DBRequsetLike(int prefId);
    static Routine DBRequsetRecommend(int prefId);
    static Routine DBRequsetComment(int prefId, const std::string& text);
    static ServerAnswer DBRequsetCommentList(int prefId, int page);
    static Routine DBRequsetCommentReaction(int64_t commentId, CommentReactionState state);
    static Routine DBRequsetCommentRemove(int64_t commentId);
};

}  // namespace game::PlayersDictionary
