#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/data/PlayerName.h"

namespace game {
class JSONElement;
}

namespace game::PlayersDictionary {

/// What the user thinks of a comment.
ENUM(CommentReactionState, GOOD = 1, BAD)
ENUM(SelectedCommentReaction, NONE = 0, GOOD, BAD, OWN_COMMENT)

/// The title that an author shows.
struct Achievement {
    FIELDS(category, scoreType, requiredScore)

    int category = 0;  // 0: none
    int scoreType = 0;
    int requiredScore = 0;
};

struct User {
    FIELDS(userId, name, imgPath, teamId, achievement)

    std::string GetThumbnailUrl() const;
    /// `baseUrl` has the places %d1, %d2 and %d3.
    std::string GetPrizeUrl(std::string baseUrl) const;

    int userId = 0;
    PlayerName name;
    std::string imgPath;
    int teamId = 0;
    Achievement achievement;
};

struct Comment {
    FIELDS(id, user, text, good, bad, state, postAt)

    SelectedCommentReaction selectedCommentReaction() const {
        return static_cast<SelectedCommentReaction>(state);
    }

    int64_t id = 0;
    User user;
    std::string text;
    int good = 0, bad = 0;
    int state = 0;
    std::string postAt;
};

/// What users have written about a player, as far as the pages have come.
struct Board {
    FIELDS(totalComment, state, achvPath)

    void Deserialize(const JSONElement& element);
    /// Skips the comments that are held.
    void DeserializeAppendList(const JSONElement& element);
    void UpdateComment(const JSONElement& element);
    void RemoveComment(int64_t id);

    bool IsPostComment() const { return state == 1; }  // now
    const Comment* Find(int64_t id) const;

    int totalComment = 0;
    std::vector<Comment> commentList;
    int state = 0;
    std::string achvPath;
};

}  // namespace game::PlayersDictionary
