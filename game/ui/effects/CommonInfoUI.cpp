/*
 * Plays the clip whose name has the wanted ending and tells its end by a timer of the clip's
 * length, not by an event. If there is no player or no such clip, the callback runs at once, so a
 * waiting caller goes on.
 */
#include "game/ui/effects/CommonInfoUI.h"

namespace game {

COMPONENT(CommonInfoUI)
COMPONENT(CommonInfo_InOutAnimation)

void CommonInfo_InOutAnimation::ShowHide(bool isFast, std::function<void()> callback) {
    const auto player = Get<ClipPlayer>();
    const auto* state = player ? player->FindEnding(isFast ? "InOut_Fast" : "InOut") : nullptr;
    if (!state) {
        if (callback) callback();
        return;
    }
    const float length = state->Length();
    player->Play(state->Name());
    StartRoutine(AnimationEndEvent(length, std::move(callback)));
}

Routine CommonInfo_InOutAnimation::AnimationEndEvent(float delay, std::function<void()> callback) {
    if (!callback) co_return;
    co_await Seconds(delay);
    callback();
}

}  // namespace game
