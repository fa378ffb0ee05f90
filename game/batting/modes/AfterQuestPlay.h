#pragma once

#include "game/batting/modes/BattingData2016.h"
#include "game/batting/modes/Levelup2016.h"
#include "game/ui/Screens.h"

namespace game {

/// What may follow a play of the quest: what the reply has brought, the question whether he tries
/// again, and the way back. A routine waits until the player has read or answered it.
struct AfterQuestPlay {
    /// After an error; also while the scene still prepares itself.
    static void ForceBackToSelectScene();

    static Answer<> ShowIncentives(const char* title, const BattingData2016::Incentives& rewards);
    /// How he shares out the points of a new level.
    static Answer<Levelup2016::Points> ShowLevelUp(const BattingData2016::LevelupData& levelup,
                                                   const CommonData::User& user);
    /// The item that he spends on another try, or 0 when he goes.
    static Answer<int> ShowRetryDialog(const CommonData::Item& items, const CommonData::Item& cost);
};

}  // namespace game
