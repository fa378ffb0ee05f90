/*
 * Plays the clips of one small player and moves him between bases. Swing, throw and run are
 * routines that go on over several frames after the call has returned. A new throw or run replaces
 * the one before it, while a swing or pitch that is under way is left to finish. Where the bases
 * are comes from CharacterManager, which has to exist by then.
 */
#include "game/playback/battle/MiniPlayerAnimationController.h"

#include "engine/core/Time.h"
#include "game/playback/battle/CharacterManager.h"
#include "game/playback/battle/UniformController.h"

namespace game::Playback {

COMPONENT(MiniPlayerAnimationController)

namespace {

// In seconds. The batter and the pitcher are told to start together, so the delay lets the pitch
// get ahead of the swing.
constexpr float SwingDelay = 0.5f, ThrowDelay = 0.3f;

// A base without a token counts as the origin of the scene.
Vec3 PlaceOf(CommonDef::Base base) {
    const Ref<Node> token = CharacterManager::I()->GetBaseTransform(base);
    return token ? token->Position() : Vec3(0);
}

}  // namespace

void MiniPlayerAnimationController::OnBegin() {
    InitEquipment();
    // SetInitialAnim stops the player, so it would cut off a clip that is already going.
    if (!Player().Playing()) SetInitialAnim();  // a runner begins with his first run
}

// Depends on myRole, which has to be set before. The pitcher and the fielders wear the glove; a
// figure without these parts is left as it is.
void MiniPlayerAnimationController::InitEquipment() {
    if (const auto bat = Owner().Find("game_chr/bat")) bat->SetActive(myRole == Role::Batter);
    if (const auto glove = Owner().Find("game_chr/glove")) {
        glove->SetActive(myRole != Role::Batter && myRole != Role::Runner);
    }
}

void MiniPlayerAnimationController::SetupUniform(int teamId) {
    MyTeamId = teamId;
    if (const auto body = Owner().Find("game_chr")) {
        body->Get<UniformController>()->SetUniform(teamId);
    }
}

ClipPlayer& MiniPlayerAnimationController::Player() const {
    return *Get<ClipPlayer>();
}

// The clip's value is its index among the states, so their order has to match AnimClips. at()
// throws if there are too few.
std::string MiniPlayerAnimationController::NameOf(AnimClips clip) const {
    return Player().States().at(static_cast<size_t>(clip)).Name();
}

void MiniPlayerAnimationController::Play(AnimClips clip) {
    auto& state = Player().States().at(static_cast<size_t>(clip));
    // Run divides its time by the same factor, which keeps steps and movement in tune.
    state.speed = ANIM_SPEED;
    Player().Play(state.Name());
}

bool MiniPlayerAnimationController::Plays(AnimClips clip) const {
    return Player().Playing(NameOf(clip));
}

void MiniPlayerAnimationController::SetInitialAnim() {
    const AnimClips pose = myRole == Role::Pitcher  ? AnimClips::Pitching
                           : myRole == Role::Batter ? AnimClips::Batting
                                                    : AnimClips::Waiting;
    Player().Stop();
    Player().Find(NameOf(pose))->time = 0;
    // Applies the first frame without playing it, so the figure holds the pose in which its clip
    // begins.
    Player().Sample(NameOf(pose));
}

void MiniPlayerAnimationController::SwingBat() {
    // Two checks are needed: the routine covers the delay, when the clip hasn't started yet, and
    // the clip covers the rest of the swing.
    if (!m_swing.Running() && !Plays(AnimClips::Batting)) m_swing = StartRoutine(Swing());
}

Routine MiniPlayerAnimationController::Swing() {
    co_await Seconds(SwingDelay);
    Play(AnimClips::Batting);
}

void MiniPlayerAnimationController::Pitch() {
    if (!Plays(AnimClips::Pitching)) Play(AnimClips::Pitching);
}

void MiniPlayerAnimationController::CatchAndThrow() {
    // Otherwise an earlier throw still in its delay would break into the new catch.
    StopRoutines("throw");
    StartRoutine(Throw(), "throw");
}

Routine MiniPlayerAnimationController::Throw() {
    Play(AnimClips::Catching_Under);
    co_await Seconds(ThrowDelay);
    Play(AnimClips::Throwing);
    Player().Queue(NameOf(AnimClips::Waiting));
}

void MiniPlayerAnimationController::BaseRun(std::vector<CommonDef::Base> bases) {
    StopRoutines("run");
    // The routine owns its list, because it outlives this call. An empty list only stops the
    // current run, as Run needs a last base.
    if (!bases.empty()) StartRoutine(Run(std::move(bases)), "run");
}

Routine MiniPlayerAnimationController::Run(std::vector<CommonDef::Base> bases) {
    Play(AnimClips::Running);
    for (const CommonDef::Base base : bases) {
        // Starts from where he is now, so a run that replaces another goes on from the middle of
        // the way.
        const Vec3 from = Owner().Position(), to = PlaceOf(base);
        Face(to);
        constexpr float leg = RunningTime / ANIM_SPEED;
        // Each leg takes the same time, however long the way. If it took 1 s with frames of 0.4 s,
        // he would be at 0.4 and 0.8 of the way, and the third step would end the loop and put him
        // exactly on the base.
        for (float time = Time::Delta(); time < leg; time += Time::Delta()) {
            Owner().SetPosition(glm::mix(from, to, time / leg));
            co_await NextFrame();
        }
        Owner().SetPosition(to);
    }
    if (bases.back() == CommonDef::Base::HomeBase) {
        // CharacterManager has counted him as free since the run began; only now does he vanish.
        Owner().SetActive(false);
        co_return;
    }
    Play(AnimClips::Waiting);
    if (const auto mound =
            CharacterManager::I()->GetInitialTransform(CommonDef::Position::Pitcher)) {
        Face(mound->Position());
    }
}

void MiniPlayerAnimationController::Face(Vec3 point) {
    // Takes his own height so that he turns without tilting. A point almost where he stands gives
    // no direction to look in.
    point.y = Owner().Position().y;
    if (glm::distance(point, Owner().Position()) > 0.01f) Owner().LookAt(point);
}

void MiniPlayerAnimationController::PlaceAt(CommonDef::Base base) {
    // A run still going would move him away again in the next frame.
    StopRoutines("run");
    Owner().SetPosition(PlaceOf(base));
}

}  // namespace game::Playback
