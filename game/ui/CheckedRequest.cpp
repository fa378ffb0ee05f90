/*
 * Sorts the server's replies into refusals and real answers. run puts a check before the caller's
 * callbacks: it parses the JSON, hands a good reply to onReply, and shows a refusal in a dialog,
 * after which come the error callback and the optional change of scene.
 */
#include "game/ui/CheckedRequest.h"

#include "game/app/ErrorDialog.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/data/UtilJSON.h"

namespace game {

std::optional<std::string> CheckedRequest::RefusalOf(const JSONElement& reply) {
    // When a reply has both texts, "errorMsg" wins.
    for (const char* key : {"errorMsg", "failedMsg"}) {
        if (UtilJSON::HasValue(reply, key)) return reply.getValueString(key);
    }
    return {};
}

void CheckedRequest::ShowRefusal(const std::string& text, std::function<void()> onRead,
                                 OverlayCalls::InformationCall show) {
    const auto onEnd = [onRead = std::move(onRead)](ErrorDialog::End end) {
        // After any other end onRead is dropped, so neither the error callback nor the change of
        // scene follows.
        if (end == ErrorDialog::End::Closed) onRead();
    };
    ErrorDialog::Show("エラー", text, onEnd, show);
}

void CheckedRequest::run(std::string path, Args args, Reply onReply, ErrorCallback onError,
                         bool cipher) {
    const auto check = [onReply, onError, scene = m_afterRefusal,
                        show = m_show](const std::string& json) {
        const JSONElement reply(json);
        const auto refusal = RefusalOf(reply);
        if (!refusal) {
            if (onReply) onReply(reply);
            return;
        }
        // Whoever waits for the reply goes on waiting until the player has read this.
        const auto onRead = [onError, waits = onReply, scene, text = *refusal] {
            // A refusal reaches the callback as code 0 with the server's text.
            if (onError) onError(0, text);
            if (scene == SceneType::Undefined) return;
            SceneManager::I()->changeSceneToGame(scene, false, ScreenAnimation::Type::BLACK_FADE);
        };
        ShowRefusal(*refusal, onRead, show);
    };
    DBRequest::run(std::move(path), std::move(args), check, onError, cipher);
}

}  // namespace game
