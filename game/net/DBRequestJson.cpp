/*
 * Sends through HttpController and hands the outcome back to NetworkManager under the JSON id.
 */
#include "game/net/DBRequestJson.h"

#include "game/app/App.h"
#include "game/net/HttpController.h"
#include "game/net/NetworkManager.h"

namespace game {

void DBRequestJson::send() {
    // The callbacks capture nothing, so they don't need this object when the answer comes.
    App::Http<HttpController>()->HttpPost(
        m_url, m_isSecure, {},
        [](const std::string& reply) {
            NetworkManager::order().onReceiveResponce(DBRequestId::JSON, reply);
        },
        [](const std::string& message) {
            NetworkManager::order().onReceiveError(DBRequestId::JSON, 0, message);
        });
}

}  // namespace game
