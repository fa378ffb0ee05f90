/*
 * Declares the dictionary's root scene: its one subscene, the request that is preloaded for it,
 * and the hooks for entering, leaving and starting.
 */
#pragma once

#include <array>

#include "game/ui/SubSceneRoot.h"

namespace game::PlayersDictionary {

/// An encyclopedia of the players whom the cards show.
class SceneRoot : public SubSceneRoot<SceneRoot> {
public:
    // MAIN follows -1 and so is 0, the index of its file in SUBSCENE_FILES; a new subscene needs
    // an entry at the same place in both.
    INNER_ENUM(SUBSCENE, NONE = -1, MAIN)
    static constexpr std::array SUBSCENE_FILES{"PlayersDictionaryMain"};

    class DBRequestPlayersDictionary : public DBRequest {
    public:
        static constexpr const char* REQUEST_URL = "/ajax/mybook/top";

        // Sends no parameters; both callbacks are moved on to the base request.
        void run(ReplyCallback callbackOnResponce, ErrorCallback onReceivepreloadError) {
            DBRequest::run(DBRequestId::PLAYERS_DICTIONARY, REQUEST_URL, {},
                           std::move(callbackOnResponce), std::move(onReceivepreloadError));
        }
    };

    static void PreloadAction() { PreloadBy<DBRequestPlayersDictionary>(); }
    void onEnterScene() override;
    void onLeaveScene() override;

private:
    void GameStart(const JSONElement& reply) override;
};

}  // namespace game::PlayersDictionary
