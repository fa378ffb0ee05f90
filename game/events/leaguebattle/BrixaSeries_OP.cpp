/*
 * Tells the story with both sides' names, joined by "、", in the second line of the fifth page that
 * has text.
 */
#include "game/events/leaguebattle/BrixaSeries_OP.h"

namespace game {

COMPONENT(BrixaSeries_OP)

void BrixaSeries_OP::Show(const BrixaSeries::LeagueData& our, const BrixaSeries::LeagueData& other,
                          Action callback) {
    LoadPictures("BrixaSeriesOP");
    Pages pages = PageTexts();
    SetLine(pages, 4, 1, our.name + "、" + other.name);
    Start(std::move(pages), std::move(callback));
}

}  // namespace game
