#include "game/events/boardgame/SugorokuGameUtil.h"

#include <array>

#include "game/events/boardgame/DBRequestSugorokuGame.h"
#include "game/ui/Exchange.h"

namespace game::SugorokuGame {

namespace {

using Action = SugorokuGameUtil::Action;

/// Has the held record read the reply, unless the scene has been left meanwhile.
Exchange::Then Into(void (*read)(TopData& top, const JSONElement& reply)) {
    return [read](const JSONElement& reply) {
        if (SugorokuGameData::topData) read(*SugorokuGameData::topData, reply);
    };
}

template <class Request, class... Args>
void Send(Exchange::Then read, Action success, Action failure, const Args&... args) {
    Exchange{.read = std::move(read),
             .notice = {},
             .success = std::move(success),
             .failure = std::move(failure)}
        .Send<Request>(args...);
}

}  // namespace

// Requests

void SugorokuGameUtil::DBRequestTopData(Action success, Action failure) {
    Send<DBRequsetTop>(&SugorokuGameData::DeserializeTopData, success, failure);
}

void SugorokuGameUtil::DBRequestRoulette(int step, Action success, Action failure) {
    const auto read = Into([](TopData& top, const auto& reply) { top.DeserializeRoulette(reply); });
    Send<DBRequsetRoulette>(read, success, failure, step);
}

void SugorokuGameUtil::DBRequsetSelectItem(int itemNo, Action success, Action failure) {
    const auto read =
        Into([](TopData& top, const auto& reply) { top.presentItem.Deserialize(reply); });
    Send<SugorokuGame::DBRequsetSelectItem>(read, success, failure, itemNo);
}

void SugorokuGameUtil::DBRequsetChooseItem(int itemNo, Action success, Action failure) {
    const auto read = Into([](TopData& top, const auto& reply) {
        top.expOrItem = {};
        top.expOrItem.Deserialize(reply);
        top.userData.point += top.expOrItem.addPoint;  // the one reply without the player
    });
    Send<SugorokuGame::DBRequsetChooseItem>(read, success, failure, itemNo);
}

void SugorokuGameUtil::DBRequsetAnswer(int answer, Action success, Action failure) {
    const auto read = Into([](TopData& top, const auto& reply) { top.DeserializeAnswer(reply); });
    Send<SugorokuGame::DBRequsetAnswer>(read, success, failure, answer);
}

void SugorokuGameUtil::DBRequsetRevenge(int sosId, Action success, Action failure) {
    const auto read = Into([](TopData& top, const auto& reply) { top.DeserializeSOS(reply); });
    Send<SugorokuGame::DBRequsetRevenge>(read, success, failure, sosId);
}

void SugorokuGameUtil::DBRequsetRecover(RecoverItemName by, int cost, int itemId, int count,
                                        Action success, Action failure) {
    Send<SugorokuGame::DBRequsetRecover>(&SugorokuGameData::DeserializeTopData, success, failure,
                                         RecoverBy(by), cost, itemId, count);
}

void SugorokuGameUtil::DBRequsetRanking(RankingType type, Action success, Action failure) {
    Send<SugorokuGame::DBRequsetRanking>(&SugorokuGameData::DeserializeRankingData, success,
                                         failure, static_cast<int>(type));
}

void SugorokuGameUtil::DBRequestDebugQuiz(int quizId, Action success, Action failure) {
    const auto read =
        Into([](TopData& top, const auto& reply) { top.DeserializeDebugQuiz(reply); });
    Send<SugorokuGame::DBRequestDebugQuiz>(read, success, failure, quizId);
}

// Names

std::string SugorokuGameUtil::StageName(int stageId) {
    constexpr std::array japan{"九州", "四国", "中国", "近畿", "中部", "関東", "東北", "北海道"};
    if (IsHawaiiMap(stageId)) return "ハワイ";
    if (IsMoonMap(stageId)) return "月";
    return stageId >= 1 && stageId <= static_cast<int>(japan.size()) ? japan[stageId - 1] : "";
}

std::string SugorokuGameUtil::RecoverBy(RecoverItemName way) {
    constexpr std::array names{"qBall", "action", "actionHalf", "attack", "attackHalf", "item"};
    const auto number = static_cast<size_t>(way);
    return number < names.size() ? names[number] : "";
}

std::string SugorokuGameUtil::GetIconBgSpriteName(int stageId) {
    if (IsHawaiiMap(stageId)) return "bg_beach";
    return IsMoonMap(stageId) ? "bg_moon" : "bg_green";
}

}  // namespace game::SugorokuGame
