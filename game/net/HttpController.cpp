/*
 * Sends a request through HttpManager and lets a reply pass only if it parses as JSON.
 * AppCallbackOnPostReceive hears it first, then the caller.
 */
#include "game/net/HttpController.h"

#include "engine/data/Json.h"

namespace game {

COMPONENT(HttpController)

void HttpController::HttpPost(const std::string& url, bool isSecure, HttpManager::PostData data,
                              std::function<void(const std::string& reply)> callback,
                              HttpManager::WWWFailed error) {
    // The error callback is needed twice, for a fetch that failed and for a reply that isn't JSON,
    // so the lambda holds a copy.
    HttpManager::Request(HttpManager::CreateURL(isSecure, url), std::move(data), nullptr,
                         Bind(this,
                              [this, callback = std::move(callback), error](std::string& reply) {
                                  if (!JsonDocument::Parse(reply)) {
                                      if (error) error("the reply isn't JSON");
                                      return;
                                  }
                                  if (AppCallbackOnPostReceive) AppCallbackOnPostReceive(reply);
                                  if (callback) callback(reply);
                              }),
                         error);
}

}  // namespace game
