#include "game/app/ErrorManager.h"

#include "game/app/Common.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"

namespace game {

void ErrorManager::ShowDialog() {
    ShowDialog(MsgListEnum::ERROR_MSG);
}

void ErrorManager::ShowDialog(MsgListEnum messageId) {
    ShowDialog(Common::Msg(messageId));
}

void ErrorManager::ShowDialog(const std::string& msg) {
    OverlayCalls::ShowInformation(
        "Error!", msg,
        [](int) {
            if (const auto& scenes = SceneManager::I()) scenes->requestCloseOnError();
        },
        true);
}

}  // namespace game
