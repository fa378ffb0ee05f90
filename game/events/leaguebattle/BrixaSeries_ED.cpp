#include "game/events/leaguebattle/BrixaSeries_ED.h"

namespace game {

COMPONENT(BrixaSeries_ED)

using BrixaSeries::LEAGUE;

void BrixaSeries_ED::Show(const BrixaSeries::SelectData& cData, Action callback) {
    LoadPictures("BrixaSeriesED");
    const BrixaSeries::LeagueData& central = cData.CentralLeagueData();
    const BrixaSeries::LeagueData& pacific = cData.PacificLeagueData();
    // A tie goes to the Pacific side.
    const bool isPacific = pacific.fanCount >= central.fanCount;
    const BrixaSeries::LeagueData& winner = isPacific ? pacific : central;
    const BrixaSeries::LeagueData& loser = isPacific ? central : pacific;

    Pages pages = PageTexts();
    for (const size_t page : {2, 3, 5}) {
        SetLine(pages, page, 0, winner.name);
        SetLine(pages, page, 4, loser.name);
    }
    const auto showFans = [&](int league, size_t line) {
        // The first rank goes to page 5, the second to 3 and the third to 2, so the best comes
        // last.
        constexpr size_t pagesOfRanks[] = {5, 3, 2};
        const auto* rankers = cData.GetRankers(league);
        // With no list or fewer than three fans, the remaining lines keep the text from PageTexts.
        for (size_t i = 0; rankers && i < rankers->size() && i < 3; ++i) {
            const BrixaSeries::Ranker& ranker = (*rankers)[i];
            SetLine(pages, pagesOfRanks[i], line, ranker.name);
            SetLine(pages, pagesOfRanks[i], line + 1, fmt::format("{}ファン", ranker.fanCount));
        }
    };
    showFans(winner.league, 1);
    showFans(winner.league == LEAGUE::CENTRAL ? LEAGUE::PACIPIC : LEAGUE::CENTRAL, 5);
    Start(std::move(pages), std::move(callback));
}

}  // namespace game
