/*
 * Shows a node for the length of its clip and a second more, then hides it and calls back.
 * ShowAnim waits on a timer, Play watches the clip frame by frame, and a second timer ends the
 * show. Reset stops the clip and hides the node at once.
 */
#include "game/play/HomerunEffectText.h"

#include "engine/motion/ClipPlayer.h"
#include "game/app/App.h"

namespace game {

COMPONENT(HomerunEffectText)

void HomerunEffectText::ShowAnim(std::function<void()> callback, float delay) {
    // The timer counts milliseconds: a delay of 0.5 becomes 500.
    App::SetTimeout(Bind(this,
                         [this, callback = std::move(callback)] {
                             Owner().SetActive(true);
                             Get<ClipPlayer>()->Play();
                             StartRoutine(Play(callback));
                         }),
                    delay * 1000);
}

Routine HomerunEffectText::Play(std::function<void()> callback) {
    const Ref<ClipPlayer> clips = Get<ClipPlayer>();
    do {
        co_await EndOfFrame();
    } while (clips->Playing());
    // By the application's clock: a timer outlives this node's activity.
    App::SetTimeout(Bind(this,
                         [this, callback = std::move(callback)] {
                             // Hidden before the callback, so a callback that shows the node again
                             // isn't undone.
                             Owner().SetActive(false);
                             if (callback) callback();
                         }),
                    1000);
}

void HomerunEffectText::Reset() {
    if (const auto clips = Get<ClipPlayer>()) clips->Stop();
    Owner().SetActive(false);
}

}  // namespace game
