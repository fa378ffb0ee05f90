/*
 * Sends the dictionary's requests and writes their replies into the shared top data, from which
 * the screens then read. Plain queries return the answer to wait for; changes go through
 * WithMessage, so their routines end only after the server's message has been closed. Lists come
 * in pages, where page 0 replaces what is there and later pages are appended.
 */
#include "game/dictionary/PlayersDictionaryUtil.h"

#include "game/data/UtilCommonString.h"
#include "game/data/UtilJSON.h"
#include "game/dictionary/SortDialog.h"
#include "game/dictionary/data/DictionaryRequests.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game::PlayersDictionary {

namespace {

TopData& Top() {
    return PlayersDictionaryData::Top();
}

/// Ends when the player has read the reply's message.
Routine WithMessage(ServerAnswer answer) {
    const JSONElement reply = co_await answer;
    std::string text;
    UtilJSON::GetString(text, "message", reply);
    // No message, no dialog: the routine ends as soon as the reply is in.
    if (text.empty()) co_return;
    // Each "<br>" is 4 characters long and becomes one line break, so "a<br>b" turns into two
    // lines. The search can start over each time, since a replacement adds no new tag.
    for (size_t at; (at = text.find("<br>")) != text.npos;) text.replace(at, 4, "\n");
    // Serves both as the dialog's callback and as what is awaited. If another notice replaces this
    // one, the dialog calls it with NONE, so the routine goes on in that case too.
    const Answer<int> read;
    Dialog<InfomationDialog>()->Show(text, read);
    co_await read;
}

// The same player may stand in the top data, the list and the detail page, so one reply updates
// all three, whichever screen sent the request.
void UpdatePlayer(const JSONElement& reply) {
    Top().UpdatePlayer(reply);
    Top().charaList.UpdatePlayerList(reply);
    Top().charaDetail.UpdatePlayer(reply);
}

}  // namespace

void PlayersDictionaryUtil::PlayOKSound() {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::PP_YES);
}

void PlayersDictionaryUtil::PlayNGSound() {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::PP_NO);
}

std::string PlayersDictionaryUtil::GetPrefName(int prefId) {
    constexpr int Hokkaido = 1, Tokyo = 13, Kyoto = 26, Osaka = 27, Last = 47;
    // Ids run from 1 to 47; others give an empty name.
    if (prefId < Hokkaido || prefId > Last) return {};
    const std::string name(UtilCommonString::GetPrefName(prefId));
    // The names come without their ending, except this one, which is used as it is. 13 gets "都",
    // 26 and 27 get "府", and the rest "県".
    if (prefId == Hokkaido) return name;
    if (prefId == Tokyo) return name + "都";
    return name + (prefId == Kyoto || prefId == Osaka ? "府" : "県");
}

std::string PlayersDictionaryUtil::GetTeamName(int teamId) {
    constexpr int Last = 12, NationalTeam = 20;
    // Tested first, because 20 lies above the last club and would give an empty name below.
    if (teamId == NationalTeam) return "侍ジャパン";
    return teamId > Last ? std::string() : std::string(UtilCommonString::GetTeamShortName(teamId));
}

ServerAnswer PlayersDictionaryUtil::DBRequestTopData() {
    return Ask<DBRequsetTop>().Into(&PlayersDictionaryData::DeserializeTopData);
}

ServerAnswer PlayersDictionaryUtil::DBRequestCharaList(int prefId, int ageId, int teamId,
                                                       int page) {
    // The sorting is not a parameter: it is whatever the sort dialog has applied at the time of
    // the call.
    const SortData& sort = Dialog<SortDialog>()->Applied();
    return Ask<DBRequsetCharaList>(prefId, ageId, teamId, sort, page)
        .Into([page](const JSONElement& reply) {
            CharaList& list = Top().charaList;
            page == 0 ? list.Deserialize(reply) : list.DeserializeAppendList(reply);
        });
}

ServerAnswer PlayersDictionaryUtil::DBRequsetCardList(int prefId) {
    // The namespace is needed here and below: inside the class the plain name means this method,
    // not the request type.
    return Ask<PlayersDictionary::DBRequsetCardList>(prefId).Into(
        [prefId](const JSONElement& reply) {
            // Replaced only when the reply arrives; until then the former player's details stay.
            // The id is set by hand before the reply is read over it.
            Top().charaDetail = {.player = {.profileId = prefId}};  // nothing of the last player
            Top().charaDetail.Deserialize(reply);
        });
}

ServerAnswer PlayersDictionaryUtil::DBRequsetCardDetail(int64_t charaId) {
    // Stores nothing: whoever waits reads the reply itself.
    return Ask<PlayersDictionary::DBRequsetCardDetail>(charaId);
}

ServerAnswer PlayersDictionaryUtil::DBRequsetPlayerRecord(int prefId) {
    return Ask<PlayersDictionary::DBRequsetPlayerRecord>(prefId).Into(
        [](const JSONElement& reply) { Top().DeserializeRecord(reply); });
}

Routine PlayersDictionaryUtil::DBRequsetLike(int prefId) {
    return WithMessage(AskToChange<PlayersDictionary::DBRequsetLike>(prefId).Into(UpdatePlayer));
}

Routine PlayersDictionaryUtil::DBRequsetRecommend(int prefId) {
    return WithMessage(
        AskToChange<PlayersDictionary::DBRequsetRecommend>(prefId).Into(UpdatePlayer));
}

Routine PlayersDictionaryUtil::DBRequsetComment(int prefId, const std::string& text) {
    return WithMessage(AskToChange<PlayersDictionary::DBRequsetComment>(prefId, text)
                           .Into([](const JSONElement& reply) {
                               // Reads only the "board" part of the reply.
                               Top().board.Deserialize(UtilJSON::GetRecord(reply, "board"));
                           }));
}

ServerAnswer PlayersDictionaryUtil::DBRequsetCommentList(int prefId, int page) {
    return Ask<PlayersDictionary::DBRequsetCommentList>(prefId, page)
        .Into([page](const JSONElement& reply) {
            const JSONElement read = UtilJSON::GetRecord(reply, "board");
            Board& board = Top().board;
            // Later pages leave the comments already loaded in place.
            if (page != 0) return board.DeserializeAppendList(read);
            // Cleared before reading, so that nothing of another player's comments is left if the
            // reply lacks a field.
            board.totalComment = 0;  // the last player's; the rest holds for all of them
            board.commentList.clear();
            board.Deserialize(read);
        });
}

Routine PlayersDictionaryUtil::DBRequsetCommentReaction(int64_t commentId,
                                                        CommentReactionState state) {
    return WithMessage(
        AskToChange<PlayersDictionary::DBRequsetCommentReaction>(commentId, state)
            .Into([](const JSONElement& reply) { Top().board.UpdateComment(reply); }));
}

Routine PlayersDictionaryUtil::DBRequsetCommentRemove(int64_t commentId) {
    // The reply is not used for the records: the comment is taken out by the id that was sent.
    return WithMessage(AskToChange<PlayersDictionary::DBRequsetCommentRemove>(commentId).Into(
        [commentId](const JSONElement&) { Top().board.RemoveComment(commentId); }));
}

}  // namespace game::PlayersDictionary
