#pragma once

#include <string>

#include "game/net/DBRequest.h"

namespace game {

// Requests of the training. They name a card by its own id, as a text.

/// All cards that can be trained.
class DBRequestMatchup_RA_List_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/ralist";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::RA_LIST_2016, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

/// What each further level costs and brings.
class DBRequestMatchup_RA_Levelup_List_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/getlevelupstatuslist";

    void run(const std::string& nCharaID, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::RA_LEVELUPLIST_2016, REQUEST_URL, {{"userCharaId", nCharaID}},
                       std::move(onReply), std::move(onError));
    }
};

/// How far the card's reinforcements are.
class DBRequestMatchup_RA_Trainning_List_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/gettraininglist";

    void run(const std::string& nCharaID, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::RA_TRAININGLIST_2016, REQUEST_URL, {{"userCharaId", nCharaID}},
                       std::move(onReply), std::move(onError));
    }
};

/// Spends spirits on the card.
class DBRequestMatchup_RA_Training_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/ratraining";
    static constexpr int TYPE_LVUP = 1, TYPE_ABI = 2, TYPE_SP = 3, TYPE_SERVANT = 4, TYPE_GRADE = 6;

    /// `nSlot` is the parameter, 1 to 3, that SP and grade raise; 0 for the others.
    void run(int nType, int nLevel, int nSlot, const std::string& nCharaID, ReplyCallback onReply,
             ErrorCallback onError) {
        DBRequest::run(
            DBRequestId::RA_TRAINING_2016, REQUEST_URL,
            {{"training", nType}, {"level", nLevel}, {"slot", nSlot}, {"userCharaId", nCharaID}},
            std::move(onReply), std::move(onError));
    }
};

}  // namespace game
