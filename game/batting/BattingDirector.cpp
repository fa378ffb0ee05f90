/*
 * Builds the steps of an at-bat and decides on each frame whether the flow may move on. Initialize
 * finds the actors, puts one state component per role on their nodes and registers them under step
 * numbers; batter and pitcher share some numbers, which makes their states one step. OnFrame then
 * drives the flow, and holds back only the step that starts a pitch while something still stands
 * in its way.
 */
#include "game/batting/BattingDirector.h"

#include "game/app/OverlayCalls.h"
#include "game/batting/BatterController.h"
#include "game/batting/BatterStates.h"
#include "game/batting/BattingController.h"
#include "game/batting/BattingStates.h"
#include "game/batting/PitcherController.h"
#include "game/batting/PitcherStates.h"

namespace game {

COMPONENT(BattingDirector)

void BattingDirector::Initialize() {
    mInstance = this;
    DirectorBase::Initialize();
    m_BatterObject = World::Find("BatterController");
    m_PitcherObject = World::Find("PitcherController");
    if (!m_QuestBattingObject) m_QuestBattingObject = World::FindType<BattingController>();

    // An actor that isn't in the scene doesn't stop the setup. Without a batter, each of its
    // states logs an error in AddState, and StepIn is left with the pitcher's state alone.
    const auto batter = m_BatterObject ? m_BatterObject->Get<BatterController>() : nullptr;
    AddState<Batter_StepIn>(BattingState::StepIn, m_BatterObject, batter);
    AddState<Batter_Idle>(BattingState::Idle, m_BatterObject, batter);
    AddState<Batter_Ready>(BattingState::PitchingAndSwing, m_BatterObject, batter);
    AddState<Batter_Swing>(BattingState::Swing, m_BatterObject, batter);
    AddState<Batter_FollowThrough>(BattingState::Batter_FollowThrough, m_BatterObject, batter);

    const auto pitcher = m_PitcherObject ? m_PitcherObject->Get<PitcherController>() : nullptr;
    AddState<Pitcher_StepIn>(BattingState::StepIn, m_PitcherObject, pitcher);
    AddState<Pitcher_Idle>(BattingState::Idle, m_PitcherObject, pitcher);
    AddState<Pitcher_SelectCourseAndBall>(BattingState::SelectCourseAndBall, m_PitcherObject,
                                          pitcher);
    AddState<Pitcher_Pitching>(BattingState::PitchingAndSwing, m_PitcherObject, pitcher);

    const Ref<Node> game = m_QuestBattingObject ? &m_QuestBattingObject->Owner() : nullptr;
    AddState<Batting_Ready>(BattingState::Ready, game, m_QuestBattingObject);
    AddState<Batting_Playing>(BattingState::Playing, game, m_QuestBattingObject);
    AddState<Batting_Pause>(BattingState::Pause, game, m_QuestBattingObject);
    AddState<Batting_Flying>(BattingState::Flying, game, m_QuestBattingObject);
    AddState<Batting_SkipFlying>(BattingState::SkipFlying, game, m_QuestBattingObject);
    AddState<Batting_Finish>(BattingState::Finish, game, m_QuestBattingObject);
    // Taken last, so that the text covers all the states registered above.
    _Log = m_FlowManager.ToString();
}

template <class T>
Ref<T> BattingDirector::AddAndGetComponentForState(const Ref<Node>& object) {
    if (!object) return nullptr;
    T& state = object->Add<T>();
    // All states are added at the start, long before their steps, so they mustn't run from here
    // on.
    state.SetEnabled(false);
    return &state;
}

template <class T, class Actor>
void BattingDirector::AddState(BattingState state, const Ref<Node>& object,
                               const Ref<Actor>& owner) {
    const Ref<T> component = AddAndGetComponentForState<T>(object);
    if (!component) {
        return Log::Error("{}: the scene has no node for the state {}", Owner().Path(),
                          ToText(state));
    }
    // The owner is set before the flow gets to know the state, so no step can start a state that
    // lacks it.
    component->mOwner = owner;
    m_FlowManager.AddState(state, FlowState(*component));
}

void BattingDirector::OnFrame() {
    // Returning before Update leaves the flow where it is; the next frame asks again.
    if (!IsAllowTransition) return;
    // A pitch that isn't allowed yet is held back, not dropped.
    const bool isPitchNext = m_FlowManager.NextStateNo() == BattingState::PitchingAndSwing;
    const bool canPitch = IsAllowPitching && !IsBallComing() && !OverlayCalls::IsInformationShown();
    // Other steps pass even when a pitch may not start, so an information overlay delays the pitch
    // but not, say, the change to Idle.
    if (isPitchNext && !canPitch) return;
    m_FlowManager.Update();
}

// Counts only when the player bats. Without a controller or a pitcher the answer is no, so a
// missing actor can't block the flow for good.
bool BattingDirector::IsBallComing() const {
    const auto& game = m_QuestBattingObject;
    return game && game->m_PlayMode == PLAY_MODE::batting && game->PitcherController &&
           game->PitcherController->IsPitched;
}

// None of the conditions in OnFrame is asked here, so a forced pitch doesn't wait for
// IsAllowPitching or for a ball on its way.
void BattingDirector::ForceChangeState(BattingState state) {
    _Log = "Current =>" + ToText(state);
    DirectorBase::ForceChangeState(state);
}

}  // namespace game
