/*
 * Fills the RequestStory slot of NetCalls, so that code which knows only that slot can ask the
 * server for a stage's story text.
 */
#include "game/matchup/DBRequestMatchup_Story_2016.h"

#include "game/app/NetCalls.h"
#include "game/net/NetworkManager.h"

namespace game {

FILL_CALLS(NetCalls::RequestStory = [](int stageId, NetCalls::ReplyCallback onReply,
                                       NetCalls::ErrorCallback onError) {
    NetworkManager::order().request<DBRequestMatchup_Story_2016>().run(stageId, std::move(onReply),
                                                                       std::move(onError));
})

}  // namespace game
