#pragma once

#include <functional>
#include <string>

#include "game/events/boardgame/SugorokuGameData.h"

namespace game::SugorokuGame {

/// The event's requests, and what its screens call things. A reply is in SugorokuGameData before
/// `success` runs; nothing can be touched until then. `failure` runs when the player has read why.
struct SugorokuGameUtil {
    using Action = std::function<void()>;

    static void DBRequestTopData(Action success, Action failure);
    static void DBRequestRoulette(int step, Action success, Action failure);
    static void DBRequsetSelectItem(int itemNo, Action success, Action failure);
    static void DBRequsetChooseItem(int itemNo, Action success, Action failure);
    static void DBRequsetAnswer(int answer, Action success, Action failure);
    static void DBRequsetRevenge(int sosId, Action success, Action failure);
    static void DBRequsetRecover(RecoverItemName by, int cost, int itemId, int count,
                                 Action success, Action failure);
    static void DBRequsetRanking(RankingType type, Action success, Action failure);
    static void DBRequestDebugQuiz(int quizId, Action success, Action failure);

    static std::string StageName(int stageId);  // empty for an unknown one
    static std::string RecoverBy(RecoverItemName way);
    static bool IsHawaiiMap(int stageId) { return stageId == static_cast<int>(StageId::HAWAII); }
    static bool IsMoonMap(int stageId) { return stageId == static_cast<int>(StageId::MOON); }
    static bool IsNormalMap(int stageId) { return !IsHawaiiMap(stageId) && !IsMoonMap(stageId); }
    /// What stands behind the picture of a square.
    static std::string GetIconBgSpriteName(int stageId);
};

}  // namespace game::SugorokuGame
