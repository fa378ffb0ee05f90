#pragma once

#include "game/ui/SubSceneRoot.h"

namespace game {

/// The player's titles.
class PrizeSceneRoot : public SubSceneRoot<PrizeSceneRoot> {
public:
    INNER_ENUM(SUBSCENE, NONE = -1, MAIN = 0, MAX)
    static constexpr std::array SUBSCENE_FILES{"PrizeMain"};

    class DBRequestPrize : public DBRequest {
    public:
        static constexpr const char* REQUEST_URL = "/ajax/achievement/top";

        DBRequestPrize() : DBRequest(DBRequestId::EVENT_INFO) {}
        void run(ReplyCallback onReply, ErrorCallback onError) {
            DBRequest::run(REQUEST_URL, {}, std::move(onReply), std::move(onError));
        }
    };
    static void PreloadAction() { PreloadBy<DBRequestPrize>(); }

private:
    void GameStart(const JSONElement& reply) override;
};

}  // namespace game
