/*
 * Throws one pitch at a time, from the choice of the pitcher to the end of the ball's flight. A
 * SetParam overload stores the record, if there is one, and the list of types with their rates.
 * The model's timed release then calls OnReleaseBall, which draws a type, asks for the speed and
 * builds m_Path to a point on the chosen course. A linear tween feeds the elapsed seconds to
 * UpdateBall until FinishPitch removes the ball and tells the batter. Init comes first, because it
 * finds the model and hooks up its callbacks. In pitching mode the ball is removed at once and
 * PitchingCalls takes over.
 */
#include "game/batting/PitcherController.h"

#include <algorithm>
#include <array>

#include "engine/data/Random.h"
#include "engine/motion/Tween.h"
#include "game/app/GameData.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/batting/Ball.h"
#include "game/batting/BatterController.h"
#include "game/batting/BattingDirector.h"
#include "game/batting/PitcherBattingMachine.h"
#include "game/batting/PitcherModel.h"
#include "game/batting/PitcherStates.h"
#include "game/batting/PitchingCalls.h"
#include "game/play/BattingScenes.h"
#include "game/play/PlayLater.h"
#include "game/play/ball/PitchingUtil.h"
#include "game/play/ball/RisingFire.h"
#include "game/play/players/BackName.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherModelCalls.h"
#include "game/play/players/PitcherParam.h"
#include "game/play/players/PlayersNumberCreator.h"

namespace game {

COMPONENT(PitcherController)

namespace {

// The sign of grid.x matches the world's x for both hands: course 1 has grid.x -1 and meets the
// bat at x -0.27 for a right-hander and at -0.42 for a left-hander.
struct Course {
    Vec2 grid;         // -1 inside to 1 outside, -1 low to 1 high
    Vec3 right, left;  // where the bat meets the ball, by the batter's hand
};

// By PitchCourse; there is no course 0.
const std::array<Course, 10> Courses = {{
    {},
    {{-1, 1}, {-0.27f, 1.19f, 0.45f}, {-0.42f, 1.15f, 0.44f}},
    {{0, 1}, {0.05f, 1.2f, 0.53f}, {-0.05f, 1.2f, 0.52f}},
    {{1, 1}, {0.42f, 1.15f, 0.45f}, {0.27f, 1.19f, 0.44f}},
    {{-1, 0}, {-0.26f, 0.91f, 0.41f}, {-0.39f, 0.89f, 0.45f}},
    {{0, 0}, {0.02f, 0.9f, 0.42f}, {-0.02f, 0.9f, 0.41f}},
    {{1, 0}, {0.39f, 0.89f, 0.46f}, {0.26f, 0.91f, 0.4f}},
    {{-1, -1}, {-0.44f, 0.55f, 0.28f}, {-0.33f, 0.57f, 0.29f}},
    {{0, -1}, {-0.09f, 0.53f, 0.31f}, {0.09f, 0.53f, 0.3f}},
    {{1, -1}, {0.32f, 0.57f, 0.3f}, {0.44f, 0.56f, 0.27f}},
}};

// Indexed by the type's number, so the order must follow PitchType. A new type without a name here
// would leave a null pointer, from which m_Name can't be built.
const std::array<const char*, static_cast<size_t>(PitchType::NUM)> PitchNames = {
    "ストレート", "チェンジアップ", "スライダー",   "カーブ",      "フォーク",
    "シンカー",   "シュート",       "カットボール", "パームボール"};

void Show(const Ref<ParticleSystem>& effect, bool shown) {
    if (effect) effect->Owner().SetActive(shown);
}

}  // namespace

// Without an argument the shared controller is used. The step-in and release callbacks hooked up
// here are what turns the model's animation timers into a pitch.
void PitcherController::Init(game::BattingController* controller) {
    BattingController = controller ? controller : game::BattingController::I();
    m_PitcherModel = Owner().Find("PitcherModel")->Get<PitcherModelBase>();
    m_PitcherModel->SetStepInEventCallback(Bind(this, &PitcherController::OnStepInEvent));
    m_PitcherModel->SetReleaseCallback(Bind(this, &PitcherController::OnReleaseBall));
    IsPitched = false;
    if (m_NumberCreator) {
        m_NumberCreator->Owner().SetActive(true);
    } else if (const Ref<Node> creator = World::Find("/PitcherNumberCreator")) {
        m_NumberCreator = creator->Get<PlayersNumberCreator>();
    }
    if (m_NumberCreator) m_NumberCreator->Init();
}

// Who pitches

void PitcherController::BeginPitcher(const std::shared_ptr<game::PitcherParam>& param,
                                     const std::vector<PitchType>& types) {
    // Ends a pitch that is still under way, so the former pitcher's ball doesn't fly on under the
    // new record.
    CancelPitching();
    m_PitcherParam = param;
    SetPtichTypeList(types);
}

// Needs a human model and a record, as both are dereferenced. BeginPitcher stores the record
// before SetPitcherBackNumber reads it.
void PitcherController::SetParam(const std::shared_ptr<game::PitcherParam>& param) {
    BeginPitcher(param, param->PitchTypeList());
    PitcherModel()->InitParam(*param, false);
    m_PitcherModel->Owner().SetActive(true);
    SetPitcherBackNumber();
}

// The cast is to a reference, so a model of another class throws std::bad_cast instead of being
// passed over. The null record means no throwing sounds and no mirrored break.
void PitcherController::SetParam(EBATTINGMACHINE_TYPE type,
                                 const std::vector<PitchType>& pitchTypeList) {
    BeginPitcher(nullptr, pitchTypeList);
    dynamic_cast<PitcherBattingMachine&>(*m_PitcherModel).InitParam(type);
    m_PitcherModel->Owner().SetActive(true);
}

// Unlike the other overloads, this one doesn't activate the model's node itself.
void PitcherController::SetParam(const std::vector<PitchType>& pitchTypeList,
                                 const Ref<PitcherModelBase>& machine) {
    m_PitcherModel = machine;
    BeginPitcher(nullptr, pitchTypeList);
    PitcherModelCalls::InitSugorokuMachine(*machine);
}

// With a record its own types count and pitchTypeList is ignored. The back number is skipped
// without one, since SetPitcherBackNumber reads the record unchecked.
void PitcherController::SetParam(const std::shared_ptr<game::PitcherParam>& param,
                                 const std::vector<PitchType>& pitchTypeList) {
    BeginPitcher(param, param ? param->PitchTypeList() : pitchTypeList);
    PitcherModelCalls::InitYakyuban(*m_PitcherModel, param);
    if (param) SetPitcherBackNumber();
    m_PitcherModel->Owner().SetActive(true);
}

// Passes true, so the figure is rebuilt even if the model stays the same. The list of types and a
// ball in flight are left as they are.
void PitcherController::ChangePitcherType(const std::shared_ptr<game::PitcherParam>& param) {
    PitcherModel()->InitParam(*param, true);
    m_PitcherModel->Owner().SetActive(true);
    m_PitcherParam = param;
    SetPitcherBackNumber();
}

void PitcherController::SetPitcherBackNumber() {
    if (!m_NumberCreator) return;
    m_NumberCreator->Owner().SetActive(true);
    m_NumberCreator->SetData(m_PitcherParam->Team(), m_PitcherParam->UniformNumber(),
                             BackName(m_PitcherParam->NameEng()));
}

// Drops numbers out of range, repeated types and types without a row in the table. An empty result
// falls back to the straight ball, so there is something to draw from. The rates are summed last,
// when the list is complete.
void PitcherController::SetPtichTypeList(const std::vector<PitchType>& types) {
    m_TotalRate = 0;
    m_PitchTypeDataDict.clear();
    for (const PitchType type : types) {
        const bool known = type >= PitchType::STRAIGHT && type < PitchType::NUM;
        if (known && !FindPitchType(type) && m_PitchTypeParam->GetParam(type)) AddPitchType(type);
    }
    if (m_PitchTypeDataDict.empty()) AddPitchType(PitchType::STRAIGHT);
    for (const auto& data : m_PitchTypeDataDict) m_TotalRate += data.m_Rate;
}

// Straight balls weigh 200 and other types 100, so next to two others a straight ball comes up in
// about half the draws. The returned reference points into the vector and is valid until the next
// insertion.
PitcherController::PitchTypeData& PitcherController::AddPitchType(PitchType type) {
    const bool isStraight = type == PitchType::STRAIGHT;
    const auto* row = m_PitchTypeParam->GetParam(type);
    if (!row) throw std::runtime_error("the pitch types have no row " + ToText(type));
    return m_PitchTypeDataDict.emplace_back(
        PitchTypeData{type, PitchNames[static_cast<size_t>(type)], row->m_MoveX, row->m_MoveY,
                      row->m_ChangeRateMin, row->m_ChangePos, isStraight ? 200 : 100});
}

const PitcherController::PitchTypeData* PitcherController::FindPitchType(PitchType type) const {
    const auto found = std::ranges::find(m_PitchTypeDataDict, type, &PitchTypeData::type);
    return found == m_PitchTypeDataDict.end() ? nullptr : &*found;
}

// One pitch

void PitcherController::StartPitching() {
    // Clears what the last pitch left behind. The real type is drawn at the release, so until then
    // GetPitchType gives the straight ball unless SetPitchType is called.
    m_PitchType = PitchType::STRAIGHT;
    IsPlayMotion = true;
    ImpactPos = Vec3(0);
    // Machines have no record and so play neither sound. The first one comes earlier for an
    // overhand motion, after 500 instead of 1000.
    if (m_PitcherParam) {
        const bool isOver = m_PitcherParam->Motion() == PitcherParam::MotionType::MOTION_TYPE_OVER;
        PlayLater(*this, "Pitcher1", isOver ? 500 : 1000);
        PlayLater(*this, "Pitcher2", 1800);
    }
    BattingController->BatterController->OnStartPitching();
}

void PitcherController::OnStepInEvent() {
    SetAnimState(PitcherState::IDLE);
}

// Called by the model when its release time is over. The order matters: the start position must be
// stored before DoPitching builds the path from it, and OnPreStartPitcherPitching runs after the
// draw, so a type set there with SetPitchType replaces the drawn one.
void PitcherController::OnReleaseBall() {
    // In the scenes of IgnoresSecondRelease a release is dropped while IsPitched holds, which
    // lasts until CancelPitching. Elsewhere a second release starts a new pitch.
    if (!BattingController || (IsPitched && IgnoresSecondRelease())) return;
    IsPitched = true;
    IsPlayMotion = false;
    auto state = BattingDirector::I()->GetStateComponent<Pitcher_Pitching>();
    if (!state) state = Get<Pitcher_Pitching>();
    if (state) state->OnReleaseBall();
    m_StartPosition = GetReleasePosition();
    BattingController->Ball->SetPosition(m_StartPosition);
    BattingController->BatterController->OnReleaseBall();
    ChoosePitchType();
    BattingController->OnPreStartPitcherPitching();
    DoPitching();
}

bool PitcherController::IgnoresSecondRelease() const {
    return BattingScenes::Is({SceneType::SpecialBatting, SceneType::SpecialBatting_2015,
                              SceneType::EventSpecialBatting, SceneType::EventRaidBatting,
                              SceneType::EventRaidBatting_2015});
}

// Weighted draw: each rate is taken off until the number falls below 0. With a straight ball (200)
// and a curve (100), a draw of 150 gives -50 at once and picks the straight ball; 250 leaves 50,
// then -50, and picks the curve.
void PitcherController::ChoosePitchType() {
    int draw = Random::Range(0, m_TotalRate);
    for (const auto& data : m_PitchTypeDataDict) {
        m_PitchType = data.type;
        draw -= data.m_Rate;
        if (draw < 0) break;
    }
    // A special pitch isn't thrown as a change-up if the pitcher also has a straight ball.
    if (IsSpecialPitching && m_PitchType == PitchType::CHANGEUP &&
        FindPitchType(PitchType::STRAIGHT)) {
        m_PitchType = PitchType::STRAIGHT;
    }
}

// A special pitch has its own speed, ahead of the change-up's and the usual one. In
// EventRaidBatting_2015 an ordinary pitch keeps the m_Speed it already has. The lower limit also
// covers a speed of 0, from which no sensible flight time would follow.
float PitcherController::AskSpeed() {
    if (IsSpecialPitching) {
        m_Speed = static_cast<float>(BattingController->GetSpecialBallSpeed());
    } else if (!BattingScenes::Is({SceneType::EventRaidBatting_2015})) {
        m_Speed = static_cast<float>(m_PitchType == PitchType::CHANGEUP
                                         ? BattingController->GetChangeUpBallSpeed()
                                         : BattingController->GetBallSpeed());
    }
    return m_Speed = std::max(m_Speed, static_cast<float>(PitchingUtil::SlowestBall));
}

void PitcherController::DoPitching() {
    // A mode may have set a type that this pitcher doesn't have.
    const auto* known = FindPitchType(m_PitchType);
    // Copies the entry, so that it doesn't depend on the vector's storage. A type added here stays
    // in the list, but m_TotalRate isn't summed again.
    const PitchTypeData data = known ? *known : AddPitchType(m_PitchType);
    AskSpeed();
    m_Path = MakePath(data);
    // Comes after the speed and the path, so a drawn change-up still gives a meteor or rising ball
    // its speed, while the ball and later callers are told it is a straight one.
    if (m_Path.kind != PitchPath::Kind::NORMAL) m_PitchType = PitchType::STRAIGHT;
    Ball& ball = *BattingController->Ball;
    ball.StartPitching(IsSpecialPitching || IsFireBall ? BallEffect::EffectType::FIRE
                                                       : BallEffect::EffectType::NONE,
                       m_PitchType);
    BattingController->OnStartPitcherPitching();
    // The pitch has been announced by now, but no tween is started and IsPitched stays true.
    if (BattingController->m_PlayMode == PLAY_MODE::pitching) {
        ball.StopBall();
        ball.RemoveBall();
        PitchingCalls::Pitching();
    } else {
        MoveBall();
    }
}

// A meteor wins if both flags are set.
PitchPath::Kind PitcherController::PathKind() const {
    if (m_IsMeteorBall) return PitchPath::Kind::METEOR;
    return m_IsRisingBall ? PitchPath::Kind::RISING : PitchPath::Kind::NORMAL;
}

Vec3 PitcherController::ChooseImpact() {
    m_PitchCourse = GameData::GetPitchCource();
    const Course& course = Courses.at(static_cast<size_t>(m_PitchCourse));
    return IsRightBatter() ? course.right : course.left;
}

// One random factor scales both parts of the break, so its strength varies but its direction
// doesn't. The table describes a right hand; a left-hander's break is mirrored in x, and a machine
// counts as right-handed.
PitchPath PitcherController::MakePath(const PitchTypeData& data) {
    ImpactPos = ChooseImpact();
    Vec2 amount = Vec2(data.m_MoveX, data.m_MoveY) * Random::Range(data.m_ChangeRateMin, 1.0f);
    if (m_PitcherParam && m_PitcherParam->Type() == PitcherParam::PitcherType::LEFT_HAND) {
        amount.x = -amount.x;
    }
    return {PathKind(), m_StartPosition,  ImpactPos,
            amount,     data.m_ChangePos, PitchingUtil::Speed2Time(m_Speed)};
}

// The value runs from 0 to Seconds() in that same time and linearly, so UpdateBall receives the
// seconds since the release. The rise effect is hidden for a rising ball too, until ShowRisingFire
// turns it on in the second stage.
void PitcherController::MoveBall() {
    m_PitchedAt = Time::Now();
    Ball& ball = *BattingController->Ball;
    const bool isMeteor = m_Path.kind == PitchPath::Kind::METEOR;
    Show(ball.SparkleBallEffect(), isMeteor);
    Show(ball.RiseBallEffect(), isMeteor);
    ball.EnableShadowSizeUpdate(isMeteor);
    if (m_IsFakeBall && m_Path.kind == PitchPath::Kind::NORMAL) DrawFakeOffsets();
    Tween::Value(ball, 0, m_Path.Seconds(), Bind(this, &PitcherController::UpdateBall),
                 {.seconds = m_Path.Seconds(),
                  .easing = Easing::Linear,
                  .onComplete = Bind(this, &PitcherController::FinishPitch)});
}

void PitcherController::UpdateBall(float seconds) {
    Ball& ball = *BattingController->Ball;
    const Vec3 place = m_Path.At(seconds);
    ball.SetPosition(place);
    // The ball flies towards smaller z, from about 17 at a pitcher's hand to about 0.4 at the bat,
    // so a small z means it has gone past the batter.
    if (place.z < m_BallVanishPoint) ball.VanishBall();
    if (m_Path.kind == PitchPath::Kind::NORMAL) MoveUpdateFakeBall(seconds / m_Path.FlightTime());
    if (m_Path.kind == PitchPath::Kind::RISING) ShowRisingFire(m_Path.SecondStage(seconds));
}

// Example: with a flight of 0.4 s and a favour of 0.02, 0.36 s after the release leave 0.04 s, and
// a quarter of that shows the ball at 0.37 s. At 0.2 s the quarter would be 0.05, so it is cut to
// 0.02. Past the impact point the shift is negative and draws the ball back. `favour` mustn't be
// negative, or the clamp's bounds would cross.
void PitcherController::PlaceBall(double moment, float favour) {
    if (!BattingController->Ball->IsPitchingBallActive()) return;
    // Subtracts in double before narrowing, as a float would lose fine steps on a clock that has
    // run for long.
    const auto seconds = static_cast<float>(moment - m_PitchedAt);
    const float toImpact = m_Path.FlightTime() - seconds;
    UpdateBall(seconds + std::clamp(toImpact / 4, -favour, favour));
}

// A negative part means that the second stage hasn't begun. Past its end the fire stays at 1.
void PitcherController::ShowRisingFire(float part) {
    const auto& effect = BattingController->Ball->RiseBallEffect();
    if (part < 0 || !effect) return;
    effect->Owner().SetActive(true);
    const auto fire = effect->Owner().GetBelow<RisingFire>();
    if (fire) fire->t = std::min(part, 1.0f);
}

// Sizes both vectors alike, which MoveUpdateFakeBall needs to write its results without growing
// the target. A negative count gives no fakes.
void PitcherController::DrawFakeOffsets() {
    m_FakeOffsets.resize(static_cast<size_t>(std::max(m_FakeBallCount, 0)));
    m_FakePositions.resize(m_FakeOffsets.size());
    for (Vec3& offset : m_FakeOffsets) {
        for (int axis = 0; axis < 3; ++axis) {
            // The range gives a distance and a second draw its side. With the default 0.25 to 0.7
            // a fake ends up at least 0.25 to the left or right, never right on the ball in x.
            offset[axis] = Random::Range(m_FakeBallMin[axis], m_FakeBallMax[axis]);
            if (Random::Range(0, 2) == 1) offset[axis] = -offset[axis];
        }
    }
}

// The spread grows from 0 at m_FakeStart to 1 at m_FakeEnd: with 0.3 and 0.8, a part of 0.55 puts
// the fakes at half their offsets. m_FakeEnd must be greater than m_FakeStart, as their difference
// is the divisor. What is passed on are offsets, without the ball's own place.
void PitcherController::MoveUpdateFakeBall(float part) {
    if (!m_IsFakeBall || part < m_FakeStart) return;
    const float spread = std::min((part - m_FakeStart) / (m_FakeEnd - m_FakeStart), 1.0f);
    std::ranges::transform(m_FakeOffsets, m_FakePositions.begin(),
                           [spread](Vec3 offset) { return offset * spread; });
    Ball& ball = *BattingController->Ball;
    ball.ActiveFakeBall(m_FakeBallCount, IsFireBall);
    ball.SetFakePosition(m_FakePositions);
}

// Runs when the tween completes. IsPitched is cleared before the batter hears of it, so a new
// pitch may be started from OnFinishBall.
void PitcherController::FinishPitch() {
    BattingController->Ball->EnableShadowSizeUpdate(false);
    CancelPitching();
    SoundCalls::PlaySE("37", 1);
    BattingController->BatterController->OnFinishBall();
}

// Can be called before Init, when there is no controller yet. The model's animation and
// IsPlayMotion aren't touched.
void PitcherController::CancelPitching() {
    if (BattingController && BattingController->Ball) {
        BattingController->Ball->StopBall();
        BattingController->Ball->RemoveBall();
    }
    IsPitched = false;
}

// The figure and the rest

void PitcherController::SetAnimState(PitcherState state) {
    m_PitcherModel->SetAnimState(state);
}

// PitcherModel::InitParam sets this callback too if a batting controller exists, so one set here
// must come after SetParam to last.
void PitcherController::SetStartPitchingCallback(std::function<void()> callback) {
    if (m_PitcherModel) m_PitcherModel->SetStartPitchingCallback(std::move(callback));
}

void PitcherController::ChangeState(BattingState state) {
    BattingDirector::I()->RequestNext(state);
}

BattingState PitcherController::GetCurrentStateNo() const {
    return BattingDirector::I()->GetCurrentStateNo();
}

Vec3 PitcherController::GetReleasePosition() const {
    return m_PitcherModel->GetBallReleasePoint();
}

// Before the first pitch this reads the empty entry at index 0.
Vec2 PitcherController::GetPitchCourse() const {
    return Courses.at(static_cast<size_t>(m_PitchCourse)).grid;
}

Ref<PitcherModel> PitcherController::PitcherModel() const {
    return dynamic_cast<game::PitcherModel*>(m_PitcherModel.Get());
}

Ref<Animator> PitcherController::AttachedAnimator() const {
    return m_PitcherModel->Animator();
}

// Without a batter the left-hander's points are used.
bool PitcherController::IsRightBatter() const {
    const auto& batter = BattingController->BatterController;
    return batter && batter->IsRightHand();
}

}  // namespace game
