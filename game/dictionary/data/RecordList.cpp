/*
 * Reads a season from the reply and turns its figures into texts for the table. Both Lines methods
 * go through one helper that formats numbers and ready texts alike, so the order of the arguments
 * is the order of the lines.
 */
#include "game/dictionary/data/RecordList.h"

#include "game/data/UtilJSON.h"

namespace game::PlayersDictionary {

namespace {

template <class... Figures>
std::vector<std::string> Texts(const Figures&... figures) {
    return {fmt::format("{}", figures)...};
}

}  // namespace

std::vector<std::string> BatterRecord::Lines() const {
    // risp is held but has no line, so these are 20 texts, as many as a pitcher has.
    return Texts(games, appearance, atBats, avg, runs, obp, slg, ops, hits, doubles, triples,
                 homeruns, walks, intentionalWalks, hbp, stolenBases, sacrificeHits, sacrificeFlies,
                 strikeOuts, gdp);
}

std::vector<std::string> PitcherRecord::Lines() const {
    return Texts(games, innings, era, started, complete, shutouts, winningPercentage, wins, losses,
                 holds, saves, strikeOutsThrown, hitsAllowed, walksAllowed, whip, kbb,
                 earnedRunsAllowed, runsAllowed, oba, wildPitches);
}

void RecordList::Deserialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize<RecordList, BatterRecord, PitcherRecord>(*this, element);
    // isShow isn't among the FIELDS; the record's presence in the reply decides it. A season with
    // "pitcher" alone leaves batter.isShow false.
    batter.isShow = static_cast<bool>(UtilJSON::GetRecord(element, "batter"));
    pitcher.isShow = static_cast<bool>(UtilJSON::GetRecord(element, "pitcher"));
}

}  // namespace game::PlayersDictionary
