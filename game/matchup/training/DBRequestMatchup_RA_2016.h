#pragma once

#include <string>

#include "game/net/RequestTo.h"

namespace game {

// Requests of the training. They name a card by its own id, as a text.

/// All cards that can be trained.
using DBRequestMatchup_RA_List_2016 =
    RequestTo<RequestWith<DBRequestId::RA_LIST_2016>, "/ajax/quest2016/ralist">;

/// What each further level costs and brings.
using DBRequestMatchup_RA_Levelup_List_2016 =
    RequestTo<RequestWith<DBRequestId::RA_LEVELUPLIST_2016>, "/ajax/quest2016/getlevelupstatuslist",
              Arg<std::string, "userCharaId">>;

/// How far the card's reinforcements are.
using DBRequestMatchup_RA_Trainning_List_2016 =
    RequestTo<RequestWith<DBRequestId::RA_TRAININGLIST_2016>, "/ajax/quest2016/gettraininglist",
              Arg<std::string, "userCharaId">>;

/// Spends spirits on the card. The slot is the parameter, 1 to 3, that SP and grade raise; 0 for
/// the others.
class DBRequestMatchup_RA_Training_2016
    : public RequestTo<RequestWith<DBRequestId::RA_TRAINING_2016>, "/ajax/quest2016/ratraining",
                       Arg<int, "training">, Arg<int, "level">, Arg<int, "slot">,
                       Arg<std::string, "userCharaId">> {
public:
    static constexpr int TYPE_LVUP = 1, TYPE_ABI = 2, TYPE_SP = 3, TYPE_SERVANT = 4, TYPE_GRADE = 6;
};

}  // namespace game
