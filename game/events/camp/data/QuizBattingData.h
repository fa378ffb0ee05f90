#pragma once

#include <memory>

#include "game/dugout/data/SortData.h"
#include "game/events/camp/data/CampRankingData.h"
#include "game/events/camp/data/TopData.h"

namespace game {

/// What the training camp's replies have told, for all of its screens: they read it anew each time
/// that they lay themselves out. There are no records outside of the event's scene.
class QuizBattingData {
public:
    static void ReleaseDataAll();

    /// These throw when the records were released: a clock or a late reply that still asks ends
    /// there.
    static QuizBatting::TopData& Top();
    static QuizBatting::RankingList& Ranking();

    static void DeserializeTopData(const JSONElement& reply);
    static void DeserializeRankingData(const JSONElement& reply);

    static inline std::shared_ptr<QuizBatting::TopData> topData;
    static inline std::shared_ptr<QuizBatting::RankingList> rankingData;

    static inline Dugout::SortData sortData;  // how cards are listed; outlives a release
};

}  // namespace game
