#include "game/dictionary/PlayersDictionaryUtil.h"

#include "game/data/UtilCommonString.h"
#include "game/data/UtilJSON.h"
#include "game/dictionary/SortDialog.h"
#include "game/dictionary/data/DictionaryRequests.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Exchange.h"
#include "game/ui/Screens.h"

namespace game::PlayersDictionary {

namespace {

using Action = PlayersDictionaryUtil::Action;

TopData& Top() {
    return PlayersDictionaryData::Top();
}

/// The player reads the reply's message first.
Exchange::Then AfterMessage(Action then) {
    return [then = std::move(then)](const JSONElement& reply) {
        std::string text;
        UtilJSON::GetString(text, "message", reply);
        for (size_t at; (at = text.find("<br>")) != text.npos;) text.replace(at, 4, "\n");
        const auto go = [then](int) {
            if (then) then();
        };
        if (text.empty()) return go(0);
        Dialog<InfomationDialog>()->Show(text, go);
    };
}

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
    if (prefId < Hokkaido || prefId > Last) return {};
    const std::string name(UtilCommonString::GetPrefName(prefId));
    if (prefId == Hokkaido) return name;
    if (prefId == Tokyo) return name + "都";
    return name + (prefId == Kyoto || prefId == Osaka ? "府" : "県");
}

std::string PlayersDictionaryUtil::GetTeamName(int teamId) {
    constexpr int Last = 12, NationalTeam = 20;
    if (teamId == NationalTeam) return "侍ジャパン";
    return teamId > Last ? std::string() : std::string(UtilCommonString::GetTeamShortName(teamId));
}

void PlayersDictionaryUtil::DBRequestTopData(Action success, Action failure) {
    Exchange{.read = &PlayersDictionaryData::DeserializeTopData,
             .success = success,
             .failure = failure}
        .Send<DBRequsetTop>();
}

void PlayersDictionaryUtil::DBRequestCharaList(int prefId, int ageId, int teamId, int page,
                                               Action success, Action failure) {
    const auto read = [page](const JSONElement& reply) {
        CharaList& list = Top().charaList;
        page == 0 ? list.Deserialize(reply) : list.DeserializeAppendList(reply);
    };
    Exchange{.read = read, .success = success, .failure = failure}.Send<DBRequsetCharaList>(
        prefId, ageId, teamId, Dialog<SortDialog>()->Applied(), page);
}

void PlayersDictionaryUtil::DBRequsetCardList(int prefId, Action success, Action failure) {
    const auto read = [](const JSONElement& reply) { Top().charaDetail.Deserialize(reply); };
    Exchange{.read = read, .success = success, .failure = failure}
        .Send<PlayersDictionary::DBRequsetCardList>(prefId);
}

void PlayersDictionaryUtil::DBRequsetCardDetail(
    int64_t charaId, std::function<void(const JSONElement& reply)> success, Action failure) {
    Exchange{.success = success, .failure = failure}.Send<PlayersDictionary::DBRequsetCardDetail>(
        charaId);
}

void PlayersDictionaryUtil::DBRequsetPlayerRecord(int prefId, Action success, Action failure) {
    const auto read = [](const JSONElement& reply) { Top().DeserializeRecord(reply); };
    Exchange{.read = read, .success = success, .failure = failure}
        .Send<PlayersDictionary::DBRequsetPlayerRecord>(prefId);
}

void PlayersDictionaryUtil::DBRequsetLike(int prefId, Action success, Action failure) {
    Exchange{.read = UpdatePlayer, .success = AfterMessage(success), .failure = failure}
        .Send<PlayersDictionary::DBRequsetLike>(prefId);
}

void PlayersDictionaryUtil::DBRequsetRecommend(int prefId, Action success, Action failure) {
    Exchange{.read = UpdatePlayer, .success = AfterMessage(success), .failure = failure}
        .Send<PlayersDictionary::DBRequsetRecommend>(prefId);
}

void PlayersDictionaryUtil::DBRequsetComment(int prefId, const std::string& text, Action success,
                                             Action failure) {
    const auto read = [](const JSONElement& reply) {
        Top().board.Deserialize(reply.getElement("board"));
    };
    Exchange{.read = read, .success = AfterMessage(success), .failure = failure}
        .Send<PlayersDictionary::DBRequsetComment>(prefId, text);
}

void PlayersDictionaryUtil::DBRequsetCommentList(int prefId, int page, Action success,
                                                 Action failure) {
    const auto read = [page](const JSONElement& reply) {
        const JSONElement board = reply.getElement("board");
        page == 0 ? Top().board.Deserialize(board) : Top().board.DeserializeAppendList(board);
    };
    Exchange{.read = read, .success = success, .failure = failure}
        .Send<PlayersDictionary::DBRequsetCommentList>(prefId, page);
}

void PlayersDictionaryUtil::DBRequsetCommentReaction(int64_t commentId, CommentReactionState state,
                                                     Action success, Action failure) {
    const auto read = [](const JSONElement& reply) { Top().board.UpdateComment(reply); };
    Exchange{.read = read, .success = AfterMessage(success), .failure = failure}
        .Send<PlayersDictionary::DBRequsetCommentReaction>(commentId, state);
}

void PlayersDictionaryUtil::DBRequsetCommentRemove(int64_t commentId, Action success,
                                                   Action failure) {
    const auto read = [commentId] { Top().board.RemoveComment(commentId); };
    Exchange{.read = read, .success = AfterMessage(success), .failure = failure}
        .Send<PlayersDictionary::DBRequsetCommentRemove>(commentId);
}

}  // namespace game::PlayersDictionary
