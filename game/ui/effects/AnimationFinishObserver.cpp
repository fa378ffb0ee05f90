/*
 * Adds an event to the end of one clip on waking, so that the clip itself calls CallOnFinish,
 * which runs the callback last given to Play. Play names no clip, so the player must start the one
 * in m_AnimationClipName.
 */
#include "game/ui/effects/AnimationFinishObserver.h"

namespace game {

COMPONENT(AnimationFinishObserver)

void AnimationFinishObserver::OnWake() {
    if (auto* state = m_Animation->Find(m_AnimationClipName)) {
        Clip::Event end;
        end.time = state->Length();
        end.call = "CallOnFinish";
        state->AddEvent(end);
    } else {
        Log::Error("{}: its player has no clip \"{}\", whose end it should tell", Owner().Path(),
                   m_AnimationClipName);
    }
}

void AnimationFinishObserver::Play(std::function<void()> finishCallback) {
    m_OnFinish = std::move(finishCallback);
    m_Animation->Play();
}

void AnimationFinishObserver::CallOnFinish() {
    if (m_OnFinish) m_OnFinish();
}

}  // namespace game
