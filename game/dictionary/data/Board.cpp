/*
 * Gathers the comments on a player page by page. Deserialize starts the list anew,
 * DeserializeAppendList adds a further page, and UpdateComment and RemoveComment work on one
 * comment by its id. An id is added at most once, which the searches for the first match rely on.
 */
#include "game/dictionary/data/Board.h"

#include <algorithm>

#include "game/data/UtilJSON.h"
#include "game/dictionary/data/Player.h"

namespace game::PlayersDictionary {

std::string User::GetThumbnailUrl() const {
    return imgPath;
}

std::string User::GetPrizeUrl(std::string baseUrl) const {
    if (achievement.category == 0) return {};
    const auto put = [&baseUrl](std::string_view place, int number) {
        // Repeats until the place is gone, which ends because a number never contains it. With 2,
        // 1 and 50, "%d1_%d2_%d3" becomes "2_1_50".
        for (size_t at; (at = baseUrl.find(place)) != baseUrl.npos;) {
            baseUrl.replace(at, place.size(), std::to_string(number));
        }
    };
    put("%d1", achievement.category);
    put("%d2", achievement.scoreType);
    put("%d3", achievement.requiredScore);
    return baseUrl;
}

void Board::Deserialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    // commentList is not among the FIELDS, so it is emptied and filled separately.
    commentList.clear();
    DeserializeAppendList(element);
}

void Board::DeserializeAppendList(const JSONElement& element) {
    const JSONElement list = element.getElement("commentList");
    if (!list) return;
    for (auto& each : UtilJSON::DeserializeHierarchyArray<Comment, User, Achievement>(list)) {
        if (!Find(each.id)) commentList.push_back(std::move(each));
    }
}

void Board::UpdateComment(const JSONElement& element) {
    const JSONElement changed = element.getElement("comment");
    if (!changed) return;
    const auto comment = UtilJSON::DeserializeHierarchy<Comment, User, Achievement>(changed);
    const auto held = std::ranges::find(commentList, comment.id, &Comment::id);
    // Replaced where it stands, so the order stays; an id that isn't held is ignored.
    if (held != commentList.end()) *held = comment;
}

void Board::RemoveComment(int64_t id) {
    const auto held = std::ranges::find(commentList, id, &Comment::id);
    if (held != commentList.end()) commentList.erase(held);
}

// The pointer is good only until the list next changes.
const Comment* Board::Find(int64_t id) const {
    const auto held = std::ranges::find(commentList, id, &Comment::id);
    return held == commentList.end() ? nullptr : &*held;
}

}  // namespace game::PlayersDictionary
