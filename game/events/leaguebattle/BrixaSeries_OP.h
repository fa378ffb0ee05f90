/*
 * Declares the story that takes both leagues' data for its names and leaves the paging to its base
 * class.
 */
#pragma once

#include "game/events/leaguebattle/BrixaSeries_Story.h"
#include "game/events/leaguebattle/SelectData.h"

namespace game {

/// Names the two sides.
class BrixaSeries_OP : public BrixaSeries_Story {
public:
    void Show(const BrixaSeries::LeagueData& our, const BrixaSeries::LeagueData& other,
              Action callback);

    FIELDS_OF(BrixaSeries_Story, m_Atlas)
};

}  // namespace game
