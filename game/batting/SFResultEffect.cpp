/*
 * Lets one of two pictures fall into view, holds it for a while and then calls back. Play shows
 * the chosen picture without hiding the other, so Reset belongs between two plays with different
 * outcomes.
 */
#include "game/batting/SFResultEffect.h"

#include "engine/motion/Tween.h"
#include "game/app/GameData.h"
#include "game/app/QuestCalls.h"

namespace game {

COMPONENT(SFResultEffect)

void SFResultEffect::OnWake() {
    SprSuccess = Owner().Find("Success");
    SprFailed = Owner().Find("Failed");
    OnFinishCallback = nullptr;
}

void SFResultEffect::DoPauseAction(std::function<void()>) {
    Play(OnFinishCallback);
}

void SFResultEffect::Play(std::function<void()> callback) {
    constexpr float FallHeight = 500;
    const bool success =
        GameData::Mission ? QuestCalls::MissionSucceeded(*GameData::Mission) : Success;
    const Ref<Node> picture = success ? SprSuccess : SprFailed;
    picture->SetActive(true);
    // Runs when the fall has ended, long after Play has returned, so it keeps its own copies of
    // the picture and the callback.
    const auto hold = [picture, callback = std::move(callback)] {
        Tween::Wait(picture, {.seconds = 1, .delay = 1.5f, .onComplete = callback});
    };
    Tween::MoveFrom(picture, {.y = picture->Position().y + FallHeight},
                    {.seconds = 2, .local = true, .onComplete = hold});
}

void SFResultEffect::Reset() {
    SprSuccess->SetActive(false);
    SprFailed->SetActive(false);
    Owner().SetLocalScale(Vec3(1));
}

}  // namespace game
