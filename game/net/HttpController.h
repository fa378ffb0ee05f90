#pragma once

#include <functional>
#include <string>

#include "game/app/SingletonComponent.h"
#include "game/net/HttpManager.h"

namespace game {

/// Posts to the game server past the host, and gets the text of the reply.
class HttpController : public SingletonComponent<HttpController> {
public:
    /// A path on the game server, or a complete URL. One of the callbacks runs, once.
    void HttpPost(const std::string& url, bool isSecure, HttpManager::PostData data,
                  std::function<void(const std::string& reply)> callback,
                  HttpManager::WWWFailed error);

    /// Hears every reply first.
    std::function<void(const std::string& reply)> AppCallbackOnPostReceive;

protected:
    void Initialize() override { Owner().SetStatic(true); }
};

}  // namespace game
