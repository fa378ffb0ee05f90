/*
 * Turns the player's swing into a result and a flight. Init and SetParam prepare the figure, the
 * back number and the table of results. Swing works out when the bat arrives and forces the Swing
 * state; OnBattingEvent then has the ball placed for that moment, and BattingEvent looks up its
 * distance from the impact point and goes on to Whiff or Hit. After a hit, FinishBattingEffect
 * swaps the pitched ball for the flying one and picks the next state. OnFinishBall closes the
 * pitch, and may have to leave the report to BattingEvent while the bat is still on its way.
 */
#include "game/batting/BatterController.h"

#include <algorithm>
#include <cmath>

#include "engine/core/SceneFile.h"
#include "game/app/Baseball_System.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/batting/Ball.h"
#include "game/batting/BatterModel.h"
#include "game/batting/BatterStates.h"
#include "game/batting/BattingDirector.h"
#include "game/batting/BattingEffect.h"
#include "game/batting/BattingManager.h"
#include "game/batting/PitcherController.h"
#include "game/play/Advice.h"
#include "game/play/BattingScenes.h"
#include "game/play/GuiTop.h"
#include "game/play/HomerunEffectText.h"
#include "game/play/PlayLater.h"
#include "game/play/players/BackName.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PlayersNumberCreator.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(BatterController)

namespace {

using Direction = BattingController::BattedBallDirection;

constexpr float UsualFrame = 1 / 30.0f;  // seconds

void ShowAdvice(BattingResult result, bool early) {
    if (!BattingScenes::Is({SceneType::Tutorial})) return;
    const auto& gui = GuiTop::I();
    if (gui && gui->Advice) gui->Advice->ShowAdvice(result, early);
}

}  // namespace

void BatterController::OnFrame() {
    if (!m_BatterModel) return;
    // A requested reset is passed on for one frame and then dropped.
    m_BatterModel->ResetState(m_IsReset);
    m_IsReset = false;
}

// Who bats

void BatterController::Init(BattingController& controller) {
    IsEnableSwing = false;
    // Has to be set before CreateBattingEffect, which reads it.
    m_Controller = &controller;
    CreateBattingEffect();
    if (m_NumberCreator) {
        m_NumberCreator->Owner().SetActive(true);
    } else if (const Ref<Node> creator = World::Find("/PlayersNumberCreator")) {
        m_NumberCreator = creator->Get<PlayersNumberCreator>();
    }
    if (m_NumberCreator) m_NumberCreator->Init();
    m_BatterModel = Owner().Find("BatterModel")->Get<game::BatterModel>();
    m_BatterModel->Init(*this);
    // The table is rebuilt from m_StageMap, which must be filled by now. Clearing it first keeps
    // the rows of an earlier stage out.
    m_BattingDataDict.Clear();
    m_BattingDataDict.Add(*m_StageMap);
}

void BatterController::CreateBattingEffect() {
    Ref<Node> effect;
    // The effect goes under the manager's UI root if there is a manager and the prefab loads,
    // otherwise into the centre of GuiTop. If neither works, m_BattingEffect isn't set here, and
    // Hit copes without it.
    const auto* manager = dynamic_cast<BattingManager*>(m_Controller.Get());
    const Ref<Node> original = Template::Load("Prefabs/Batting/Gui/Center/BattingEffectByUISprite");
    if (original && manager) {
        effect = &AddChild(*manager->UIRootObject(), *original);
        effect->SetLocalScale(Vec3(1));
    } else if (const auto& gui = GuiTop::I()) {
        effect = GuiTop::InstantiateUI(gui->Center, "BattingEffect");
    }
    if (!effect) return;
    effect->SetLocalPosition(Vec3(0));
    m_BattingEffect = effect->Get<BattingEffect>();
    if (m_BattingEffect) m_BattingEffect->Init(*m_Controller);
}

void BatterController::SetParam(const std::shared_ptr<game::BatterParam>& param) {
    if (m_BattingEffect) m_BattingEffect->StopAnim();
    BatterParam = param;
    m_BatterModel->InitParam(*param, false);
    m_BatterModel->Owner().SetActive(true);
    if (!m_NumberCreator) return;
    // deactiveBackNumberCreator may have switched the creator off after the last batter, so it is
    // switched on before it gets new data.
    m_NumberCreator->Owner().SetActive(true);
    m_NumberCreator->SetData(param->TeamId(), param->UniformNumber(), BackName(param->NameEng()));
}

void BatterController::CacheBattingEffect() {
    if (m_BattingEffect) m_BattingEffect->Cache();
}

// Also false while there is no batter, so false doesn't prove a left-hander. GenerateTheta tests
// for the left hand itself.
bool BatterController::IsRightHand() const {
    return BatterParam && BatterParam->Type() == BatterParam::BatterType::RIGHT_HAND;
}

// The pitch

void BatterController::OnReleaseBall() {
    // Drops a report still waiting from the last pitch, so that a miss on this one doesn't set it
    // off.
    m_ResultActionWaits = false;
    if (const auto ready = BattingDirector::I()->GetStateComponent<Batter_Ready>()) {
        ready->OnReleaseBall();
    }
}

void BatterController::OnFinishBall() {
    IsEnableSwing = false;
    isBattingResultNextState = false;
    // The state decides what the end of the pitch means. A swing under way keeps its state and
    // leaves Playing in battingResultNextState, PitchingAndSwing without a swing is a called
    // strike, and other states go on to Playing.
    const BattingState state = GetCurrentStateNo();
    const bool swings = state == BattingState::Swing;
    if (swings) {
        battingResultNextState = BattingState::Playing;
        isBattingResultNextState = true;
    } else if (state == BattingState::PitchingAndSwing) {
        m_Controller->OnCalledStrike();
    } else {
        ChangeState(BattingState::Playing);
    }

    // These two modes report after half a second whether or not the batter swings; the modes below
    // wait for the bat instead.
    if (BattingScenes::Is({SceneType::EventHomerun, SceneType::HOMERUNDERBY_BATTING_2015})) {
        Baseball_System::Util::SetTimeout(
            Owner(), Bind(this, [this] { m_Controller->DoBattingResultAction(); }), 500);
    } else if (m_Controller->WithoutHomerunEffect ||
               BattingScenes::Is(
                   {SceneType::SpecialBatting, SceneType::SpecialBatting_2015,
                    SceneType::MissionBatting, SceneType::EventSpecialBatting,
                    SceneType::EventRaidBatting, SceneType::Batting_2015_ComboRush,
                    SceneType::Batting_2015_NormaBatting, SceneType::Batting_2015_OzyamaBatting,
                    SceneType::EventRaidBatting_2015, SceneType::BRIXAROYALE_BATTING_2015})) {
        // The mode must hear the result first, and the bat hasn't come through yet.
        if (swings) {
            // BattingEvent picks this up. After a miss it makes the report; after a hit it just
            // clears the flag, and the report is left to the path of the hit.
            m_ResultActionWaits = true;
        } else {
            m_Controller->DoBattingResultAction();
        }
    }
}

// The swing

void BatterController::Swing() {
    // One swing for each time it is enabled: further touches are ignored, and so are those after
    // OnFinishBall.
    if (!IsEnableSwing) return;
    IsEnableSwing = false;
    // On the average a touch is heard half a frame late, and the player saw the ball as late.
    m_SwingFrame = Time::Delta();
    // SwingTime is in milliseconds, the rest in seconds. With a swing of 200 ms, a frame of 1/30 s
    // makes the bat due 0.183 s from now, and a slow one of 0.1 s makes it due after 0.117 s.
    m_BatIsDue = Time::Now() - m_SwingFrame + UsualFrame / 2 + m_BatterModel->SwingTime() / 1000;
    BattingDirector::I()->ForceChangeState(BattingState::Swing);
}

/// The frame comes later than the bat, on a slow phone by a metre of the ball's way.
void BatterController::OnBattingEvent() {
    // Nobody can time a swing better than the frames show the ball.
    const float favour = std::max(m_SwingFrame - UsualFrame, 0.0f) / 4;
    // The favour is 0 for frames up to 1/30 s and about 0.017 s for one of 0.1 s. The ball must be
    // placed before BattingEvent, which judges by its position.
    m_Controller->PitcherController->PlaceBall(m_BatIsDue, favour);
    BattingEvent();
}

void BatterController::BattingEvent() {
    const auto& ball = m_Controller->Ball;
    // Positive means that the ball is still short of the impact point, so the swing was early.
    // Exactly 0 counts as late where only early and late are told apart.
    m_ResultBallPosZ = ball->GetPosition().z - m_Controller->PitcherController->ImpactPos.z;
    const float distance = std::abs(m_ResultBallPosZ);
    const auto* row =
        m_BattingDataDict.IsWhiff(distance) ? nullptr : m_BattingDataDict.Find(distance);
    // Reading and clearing in one step keeps the flag from outliving this swing, whichever way it
    // ends.
    const bool isOver = std::exchange(m_ResultActionWaits, false);
    if (!row) {
        Whiff(m_ResultBallPosZ > 0);
        // Comes after Whiff, which posts the result that this action follows up.
        if (isOver) m_Controller->DoBattingResultAction();
        return;
    }
    BattingResult result = row->first;
    // Battles have no triples. The changed result is looked up again below, so angle and force
    // come from the row of the double as well.
    if (result == BattingResult::THREEBASE_HIT && BattingScenes::Is({SceneType::BattleBatting})) {
        result = BattingResult::TWOBASE_HIT;
    }
    Hit(result, m_BattingDataDict[result]);
}

void BatterController::Whiff(bool early) {
    ChangeState(BattingState::Batter_FollowThrough);
    m_Controller->BattingResultDetail = BattingResult::WHIFF;
    ShowAdvice(BattingResult::WHIFF, early);
    // An early swing pulls the ball to the batter's own side: left for a right-hander, right for a
    // left-hander. A late one goes the other way.
    m_Controller->PostBattingResult(BattingResult::WHIFF,
                                    early == IsRightHand() ? Direction::Left : Direction::Right);
    EndComboChallenge();
}

void BatterController::Hit(BattingResult result, const BattingData& data) {
    // Set before anything else, because isHomerun, BattingSkipMode and the later Impact read it
    // from the controller.
    m_Controller->BattingResultDetail = result;
    ShowAdvice(result, m_ResultBallPosZ > 0);
    const float theta = GenerateTheta(data.m_MinPos, data.m_MaxPos, m_ResultBallPosZ,
                                      data.m_MinTheta, data.m_MaxTheta, data.m_RandomTheta);
    // Kept in a member because FinishBattingEffect uses it later; until then StopBall holds the
    // ball at the point of contact.
    m_Force = GenerateForce(data, theta) * BattingData::ForceFactor;
    m_Controller->Ball->StopBall();
    m_Controller->PostBattingResult(result, ConvertThetaToDirection(theta));
    EndComboChallenge();
    // With an effect, FinishBattingEffect isn't called from here and has to follow the animation.
    // Without one it runs at once, and the 500 ms only delay the next state.
    if (m_BattingEffect) {
        m_BattingEffect->StartAnim();
    } else {
        FinishBattingEffect(500);
    }
}

void BatterController::EndComboChallenge() {
    if (m_Controller->IsComboChallengeMode) m_Controller->SetComboChallengeMode(false);
}

void BatterController::FinishBattingEffect(float delay) {
    // Hides the pitched ball before Impact sends off the flying one, so the two aren't seen
    // together. The position survives the hiding, and Impact starts from it.
    m_Controller->Ball->RemoveBall();
    m_Controller->PitcherController->IsPitched = false;
    SoundCalls::RestartSE("33");
    ChangeState(BattingState::Batter_FollowThrough);
    m_Controller->Ball->Impact(m_Force, m_Controller->BattingResultDetail);

    BattingState next = BattingState::Flying;
    // Outside the skip modes the flight is played in Flying. In them, the listed scenes return to
    // Playing and others, MissionBatting among them, go to SkipFlying, unless WithoutHomerunEffect
    // is set.
    if (m_Controller->IsAnySkipMode()) {
        BattingSkipMode();
        const bool playsOn =
            m_Controller->WithoutHomerunEffect ||
            BattingScenes::Is(
                {SceneType::SpecialBatting, SceneType::SpecialBatting_2015, SceneType::EventHomerun,
                 SceneType::EventSpecialBatting, SceneType::EventRaidBatting,
                 SceneType::Batting_2015_ComboRush, SceneType::Batting_2015_NormaBatting,
                 SceneType::Batting_2015_OzyamaBatting, SceneType::EventRaidBatting_2015,
                 SceneType::HOMERUNDERBY_BATTING_2015, SceneType::BRIXAROYALE_BATTING_2015});
        next = playsOn ? BattingState::Playing : BattingState::SkipFlying;
    }
    App::SetTimeout(Bind(this, [this, next] { m_Controller->ChangeState(next); }), delay);
}

void BatterController::BattingSkipMode() {
    // Reports the result and ends the tracing of the ball. Depending on the branch it runs after a
    // delay, at once, or when the home run text is done.
    const std::function<void()> finish = Bind(this, [this] {
        m_Controller->DoBattingResultAction();
        m_Controller->TraceBallMode = false;
    });
    // Not the same list as in FinishBattingEffect: ComboRush, NormaBatting and OzyamaBatting play
    // on there but aren't named here, so their plain hits take the branches below. A new scene has
    // to be weighed for each list separately.
    if (!isHomerun()) {
        const bool endsSoon =
            m_Controller->WithoutHomerunEffect ||
            BattingScenes::Is({SceneType::SpecialBatting, SceneType::SpecialBatting_2015,
                               SceneType::EventHomerun, SceneType::EventSpecialBatting,
                               SceneType::EventRaidBatting, SceneType::EventRaidBatting_2015,
                               SceneType::HOMERUNDERBY_BATTING_2015,
                               SceneType::BRIXAROYALE_BATTING_2015});
        if (endsSoon) {
            App::SetTimeout(finish, 500);
        } else if (m_Controller->BattingResultDetail == BattingResult::FOUL) {
            PlayLater(*this, "SportsWhistle", 800);
        } else {
            m_Controller->TraceBallMode = true;
            PlayLater(*this, "36", 200);
        }
        return;
    }

    m_Controller->TraceBallMode = true;
    const bool isSilent =
        m_Controller->WithoutHomerunEffect ||
        BattingScenes::Is(
            {SceneType::SpecialBatting, SceneType::SpecialBatting_2015, SceneType::MissionBatting,
             SceneType::EventHomerun, SceneType::EventSpecialBatting, SceneType::EventRaidBatting,
             SceneType::Batting_2015_ComboRush, SceneType::Batting_2015_NormaBatting,
             SceneType::Batting_2015_OzyamaBatting, SceneType::EventRaidBatting_2015,
             SceneType::HOMERUNDERBY_BATTING_2015, SceneType::BRIXAROYALE_BATTING_2015});
    if (!isSilent) PlayLater(*this, "49", 200);
    const auto& gui = GuiTop::I();
    if (!gui) return;
    // Without the text there is no animation to wait for, so the report is made immediately.
    if (!gui->HomerunText) return finish();
    m_Controller->PlayingHomerunAnim = true;
    // The flag stays up until the text is done. The callback reports first, then picks up the
    // ball, and lowers the flag last.
    gui->HomerunText->ShowAnim(Bind(this,
                                    [this, finish] {
                                        finish();
                                        m_Controller->Ball->PickUpBall();
                                        m_Controller->PlayingHomerunAnim = false;
                                    }),
                               0);
}

// How it becomes a flight

float BatterController::GenerateTheta(float minPos, float maxPos, float pos, float minTheta,
                                      float maxTheta, float randomTheta) const {
    // Without a batter this is false, so the angle is worked out as for a right-hander.
    const bool isLeft = BatterParam && BatterParam->Type() == BatterParam::BatterType::LEFT_HAND;
    return GenerateBattingTheta(minPos, maxPos, pos, minTheta, maxTheta, randomTheta, isLeft);
}

Vec3 BatterController::GenerateForce(const BattingData& data, float theta) const {
    return GenerateBattingForce(data, theta);
}

Vec3 BatterController::CalculateForce(float thetaDegree, float phiDegree, float power) const {
    return CalculateBattingForce(thetaDegree, phiDegree, power);
}

Direction BatterController::ConvertThetaToDirection(float battedBallTheta) {
    // Both ends are excluded: 10 degrees is Center, while -14.66 is already Left and 14.67 already
    // Right.
    constexpr float LeftEnd = -14.66f, RightEnd = 14.67f;
    if (LeftEnd < battedBallTheta && battedBallTheta < RightEnd) return Direction::Center;
    return battedBallTheta < 0 ? Direction::Left : Direction::Right;
}

// States and figure

void BatterController::ChangeAction(ActionType type) {
    const auto ready = BattingDirector::I()->GetStateComponent<Batter_Ready>();
    // Without a Batter_Ready state the action is dropped, as are types other than Swing and
    // Lookout.
    if (!ready) return;
    if (type == ActionType::Swing) ready->OnSwing();
    if (type == ActionType::Lookout) ready->OnCalledStrike();
}

void BatterController::OnStepInEvent() {
    ChangeState(BattingState::Playing);
}

void BatterController::ChangeState(BattingState state) {
    // This is a request to the director. Swing uses ForceChangeState instead.
    BattingDirector::I()->RequestNext(state);
}

BattingState BatterController::GetCurrentStateNo() const {
    return BattingDirector::I()->GetCurrentStateNo();
}

void BatterController::SetAnimState(BatterState state) {
    m_BatterModel->SetAnimState(state);
}

void BatterController::SetIsTraceBall(bool isTrace) {
    if (m_BattingEffect) m_BattingEffect->SetIsTraceBall(isTrace);
}

void BatterController::deactiveBackNumberCreator() {
    // The creator is switched off only once the model has its back number. Init and SetParam
    // switch it on again.
    if (m_NumberCreator && m_BatterModel->isBackNumCreated()) {
        m_NumberCreator->Owner().SetActive(false);
    }
}

bool BatterController::isHomerun() const {
    // Reads the last stored result, so it says nothing about a new pitch until Hit or Whiff has
    // run.
    return BattingController::IsHomerun(m_Controller->BattingResultDetail);
}

Ref<Animator> BatterController::AttachedAnimator() const {
    // Null until Init has found the model.
    return m_BatterModel ? m_BatterModel->Animator() : nullptr;
}

}  // namespace game
