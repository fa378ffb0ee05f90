#pragma once

#include <string>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/ui/Ask.h"

namespace game::SugorokuGame {

/// The event's requests, and what its screens call things.
struct SugorokuGameUtil {
    // When a routine goes on, SugorokuGameData has read the reply.

    static ServerAnswer DBRequestTopData();
    static ServerAnswer DBRequestRoulette(int step);
    static ServerAnswer DBRequsetSelectItem(int itemNo);
    static ServerAnswer DBRequsetChooseItem(int itemNo);
    static ServerAnswer DBRequsetAnswer(int answer);
    static ServerAnswer DBRequsetRevenge(int sosId);
    static ServerAnswer DBRequsetRecover(const MedalPayment& payment);
    static ServerAnswer DBRequsetRanking(RankingType type);
    static ServerAnswer DBRequestDebugQuiz(int quizId);

    static std::string StageName(int stageId);  // empty for an unknown one
    static std::string RecoverBy(RecoverItemName way);
    static bool IsHawaiiMap(int stageId) { return stageId == static_cast<int>(StageId::HAWAII); }
    static bool IsMoonMap(int stageId) { return stageId == static_cast<int>(StageId::MOON); }
    static bool IsNormalMap(int stageId) { return !IsHawaiiMap(stageId) && !IsMoonMap(stageId); }
    /// What stands behind the picture of a square.
    static std::string GetIconBgSpriteName(int stageId);
};

}  // namespace game::SugorokuGame
