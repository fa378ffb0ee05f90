/*
 * Creates, hands out and drops the two records that the camp's replies fill. A record exists from
 * its first Deserialize call until ReleaseDataAll, and asking for it outside of that span throws.
 */
#include "game/events/camp/data/QuizBattingData.h"

#include <stdexcept>

namespace game {

namespace {

// The reference doesn't keep the record alive, so it mustn't be used after a release.
template <class T>
T& Held(const std::shared_ptr<T>& record) {
    if (!record) throw std::logic_error("the training camp was left");
    return *record;
}

}  // namespace

void QuizBattingData::ReleaseDataAll() {
    topData.reset();
    rankingData.reset();
}

QuizBatting::TopData& QuizBattingData::Top() {
    return Held(topData);
}

QuizBatting::RankingList& QuizBattingData::Ranking() {
    return Held(rankingData);
}

void QuizBattingData::DeserializeTopData(const JSONElement& reply) {
    // Later replies go into the same object, so references from Top() stay good until the release.
    if (!topData) topData = std::make_shared<QuizBatting::TopData>();
    topData->Deserialize(reply);
}

void QuizBattingData::DeserializeRankingData(const JSONElement& reply) {
    if (!rankingData) rankingData = std::make_shared<QuizBatting::RankingList>();
    rankingData->Deserialize(reply);
}

}  // namespace game
