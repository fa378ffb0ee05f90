/*
 * Sends the board game's requests and routes each reply into the records that SugorokuGameData
 * holds, so callers await the ServerAnswer and then read the data there. Replies about a running
 * visit go through ByTop, which drops them when no topData is held, while the top data and the
 * ranking have readers of their own. The rest turns stage ids and ways of recovery into names,
 * without touching shared state.
 */
#include "game/events/boardgame/SugorokuGameUtil.h"

#include <array>
#include <functional>
#include <tuple>
#include <utility>

#include "game/app/BrokenOffPlays.h"
#include "game/events/boardgame/DBRequestSugorokuGame.h"

namespace game::SugorokuGame {

namespace {

/// Has the held record read the reply, unless the scene has been left meanwhile.
template <class Read>
auto ByTop(Read read) {
    // std::invoke takes member functions of TopData and lambdas with a TopData& alike, so the
    // requests below can pass either.
    return [read](const JSONElement& reply) {
        // Runs before the check, so it happens even when the reply itself is dropped.
        World::Get<BrokenOffPlays>().Accept(SceneType::SUGOROKU);
        if (SugorokuGameData::topData) std::invoke(read, *SugorokuGameData::topData, reply);
    };
}

}  // namespace

// Requests

ServerAnswer SugorokuGameUtil::DBRequestTopData() {
    return Ask<DBRequsetTop>().Into(&SugorokuGameData::DeserializeTopData);
}

ServerAnswer SugorokuGameUtil::DBRequestRoulette(int step) {
    return AskToChange<DBRequsetRoulette>(step).Into(ByTop(&TopData::DeserializeRoulette));
}

ServerAnswer SugorokuGameUtil::DBRequsetSelectItem(int itemNo) {
    const auto read = [](TopData& top, const JSONElement& reply) {
        top.presentItem.Deserialize(reply);
    };
    return AskToChange<SugorokuGame::DBRequsetSelectItem>(itemNo).Into(ByTop(read));
}

ServerAnswer SugorokuGameUtil::DBRequsetChooseItem(int itemNo) {
    SugorokuGameData::Top().expOrItem = {};  // what he got the last time isn't his again
    const auto read = [](TopData& top, const JSONElement& reply) {
        top.expOrItem.Deserialize(reply);
        top.userData.point += top.expOrItem.addPoint;  // the one reply without the player
    };
    return AskToChange<SugorokuGame::DBRequsetChooseItem>(itemNo).Into(ByTop(read));
}

ServerAnswer SugorokuGameUtil::DBRequsetAnswer(int answer) {
    // Until the new reply is read, answerData is empty instead of holding the previous answer.
    SugorokuGameData::Top().answerData = {};
    return AskToChange<SugorokuGame::DBRequsetAnswer>(answer).Into(
        ByTop(&TopData::DeserializeAnswer));
}

ServerAnswer SugorokuGameUtil::DBRequsetRevenge(int sosId) {
    return AskToChange<SugorokuGame::DBRequsetRevenge>(sosId).Into(ByTop(&TopData::DeserializeSOS));
}

ServerAnswer SugorokuGameUtil::DBRequsetRecover(const MedalPayment& payment) {
    const auto read = [](TopData& top, const JSONElement& reply) {
        // It may repeat the news that the visit began with.
        const auto told = std::pair(top.result, top.panelEvent);
        // This rereads the whole record, so result and panelEvent have to be saved before it and
        // put back after it.
        top.Deserialize(reply);
        std::tie(top.result, top.panelEvent) = told;
    };
    return AskToChange<SugorokuGame::DBRequsetRecover>(RecoverBy(payment.by), payment.cost,
                                                       payment.itemId, payment.count)
        .Into(ByTop(read));
}

ServerAnswer SugorokuGameUtil::DBRequsetRanking(RankingType type) {
    return Ask<SugorokuGame::DBRequsetRanking>(static_cast<int>(type))
        .Into(&SugorokuGameData::DeserializeRankingData);
}

ServerAnswer SugorokuGameUtil::DBRequestDebugQuiz(int quizId) {
    return Ask<SugorokuGame::DBRequestDebugQuiz>(quizId).Into(
        ByTop(&TopData::DeserializeDebugQuiz));
}

// Names

std::string SugorokuGameUtil::StageName(int stageId) {
    constexpr std::array japan{"九州", "四国", "中国", "近畿", "中部", "関東", "東北", "北海道"};
    if (IsHawaiiMap(stageId)) return "ハワイ";
    if (IsMoonMap(stageId)) return "月";
    // Ids count from 1: 1 gives 九州 and 8 gives 北海道, while an id outside 1 to 8 gives an empty
    // string, unless it is Hawaii or the moon, which are tested first.
    return stageId >= 1 && stageId <= static_cast<int>(japan.size()) ? japan[stageId - 1] : "";
}

std::string SugorokuGameUtil::RecoverBy(RecoverItemName way) {
    constexpr std::array names{"qBall", "action", "actionHalf", "attack", "attackHalf", "item"};
    // A negative value turns into a huge size_t, so the one comparison below rejects both ends and
    // yields an empty string.
    const auto number = static_cast<size_t>(way);
    return number < names.size() ? names[number] : "";
}

std::string SugorokuGameUtil::GetIconBgSpriteName(int stageId) {
    if (IsHawaiiMap(stageId)) return "bg_beach";
    return IsMoonMap(stageId) ? "bg_moon" : "bg_green";
}

}  // namespace game::SugorokuGame
