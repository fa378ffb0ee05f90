#pragma once

#include "game/events/leaguebattle/BrixaSeries_Story.h"
#include "game/events/leaguebattle/SelectData.h"

namespace game {

/// Names the winner, and the best fans of both leagues.
class BrixaSeries_ED : public BrixaSeries_Story {
public:
    void Show(const BrixaSeries::SelectData& cData, Action callback);

    FIELDS_OF(BrixaSeries_Story, m_Atlas)
};

}  // namespace game
