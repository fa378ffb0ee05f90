#pragma once

#include "game/app/SceneBase.h"
#include "game/net/NetworkManager.h"
#include "game/resources/AtlasManager.h"

namespace game {

/// Base of a scene whose first request travels while it loads. A refusal is read by the player, and
/// leads to the news.
class PreloadedScene : public SceneBase {
public:
    void onEnterScene() override;

    FIELDS(m_Atlases)

protected:
    /// For PreloadAction. The arguments are those of the request's run, without the callbacks.
    template <class Request, class... Args>
    static void PreloadBy(const Args&... args) {
        Preload([&](const ReplyCallback& onReply, const ErrorCallback& onError) {
            NetworkManager::order().request<Request>().run(args..., onReply, onError);
        });
    }

    /// The first reply is here, and it is no refusal.
    virtual void GameStart(const JSONElement& reply) = 0;

    Baseball::AtlasManager m_Atlases;

private:
    void OnFirstReply(const std::string& json);
};

}  // namespace game
