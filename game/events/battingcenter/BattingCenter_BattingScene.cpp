/*
 * Runs one play in the cage, from the ready reply of the server to the result dialogs. GameStart
 * reads the data, prepares targets, skills and widgets, and then starts the pitching of the base
 * scene. For each ball the callbacks choose its kind, put up targets, set the speed and judge the
 * swing, and all that happens to it is gathered in m_BattingResult. When the field reports the end
 * of the ball, CheckFinish sends this result to the server. Its reply decides whether another
 * pitch follows or ShowResult closes the play.
 */
#include "game/events/battingcenter/BattingCenter_BattingScene.h"

#include <algorithm>
#include <array>
#include <ranges>

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "engine/physics/RigidBody.h"
#include "game/app/BrokenOffPlays.h"
#include "game/app/Native.h"
#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/batting/Ball.h"
#include "game/events/battingcenter/BattingCenterCardUI.h"
#include "game/events/battingcenter/BattingCenterTreasureDialogs.h"
#include "game/events/battingcenter/BattingCenter_HelpSkillDialog.h"
#include "game/play/ball/BallTimeout.h"
#include "game/play/players/BatterParam.h"
#include "game/play/stadium/GlobeController.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "toolkit/UiRoot.h"

namespace game {

COMPONENT(BattingCenter_BallOther)
COMPONENT(BattingCenter_BattingScene)

using BattingCenter::BattingCenterSelectData;
using BattingCenter::TargetData;
using SeId = GuiSoundHelper::SeId;

void BattingCenter_BallOther::OnFrame() {
    constexpr Vec3 outOfSight{100'000};
    // The ball is only moved away, not destroyed, since ThrowOtherBalls uses the same few again
    // and again.
    if (Owner().Position().y < -1) Owner().SetPosition(outOfSight);
}

bool BattingCenter_BattingScene::IsURAMachine() {
    return BattingCenterSelectData::MachineIndex == static_cast<int>(EBATTINGMACHINE_TYPE::KYUDO);
}

// The start

void BattingCenter_BattingScene::OnBegin() {
    AtBatScene::OnBegin();
    LoadAtlas(m_AtlasBattingCenter, AssetBundleId::BATTING_CENTER2016, "BattingCenter");
    m_Field->SetOutcomeCallback(Bind(this, &BattingCenter_BattingScene::FinishPitch));
    const auto takeAway = [this](Node& object, Vec3) {
        // The stray balls of the neighbouring cages can touch these colliders, too; only the ball
        // in play may end the pitch.
        if (!m_BattingManager->Ball->IsLastBall(object)) return;
        if (const auto timeout = object.Get<BallTimeout>()) timeout->SetTimeOut(0);
        m_Field->ClosePitch();
    };
    for (const auto& receiver : m_BatterBoxSideCollider) {
        receiver->SetEnterCallback(Bind(this, takeAway));
    }
    m_Footer->SetBattingScene(*this);
    // Stays off while the stadium loads; LoadedCallBack decides anew.
    m_Footer->EnableHelpSkillButton(false);
}

void BattingCenter_BattingScene::onLeaveScene() {
    UnloadAtlas(m_AtlasBattingCenter);
    AtBatScene::onLeaveScene();
}

Routine BattingCenter_BattingScene::GameStart() {
    const JSONElement reply =
        co_await Ask<DBRequestBattingCenterBatting_Ready>(BattingCenterSelectData::MachineIndex,
                                                          BattingCenterSelectData::Difficulity)
            .OrElse(OnRecieveError);
    // Everything below reads m_Data, so the reply has to be taken in first.
    BattingCenter_Data::CreateDataWithJSON(reply);
    m_Data = BattingCenter_Data::GetData();
    m_IsVibrate = reply.getValueBool("isVibrate");
    // A limited mission doubles both kinds of points: a base of 100 for a homerun becomes 200, and
    // a lesser hit then brings 100.
    const int times = m_Data->limitMission ? 2 : 1;
    m_HomerunEventPoint = m_Data->homerunBaseScore * times;
    m_HitTargetEventPoint = m_Data->hitTargetScore * times;
    m_Skills = HelpSkillUse(*m_Data);
    // An interrupted play goes on with its balls and points. SetupTargets leaves out the targets
    // that were broken before.
    if (m_Data->restartData.alreadyStart) {
        m_nBallCount = m_Data->restartData.ballCount;
        m_nEventPoint = m_Data->restartData.eventScore;
    }
    if (m_Data->battingMachine.breakingBall) AddPitchTypes();
    SetupTargets(reply.get("event"));
    // Comes after the restart values, because the header shows balls and points at once.
    SetupWidgets();
    const auto batter = std::make_shared<BatterParam>(
        reply.get("batter"), 1, PitcherParam::PitcherType::RIGHT_HAND, "prof");
    // Last: without a stadium everything is there at once.
    StartGame(batter, static_cast<EBATTINGMACHINE_TYPE>(BattingCenterSelectData::MachineIndex),
              GlobeId::DayClear);
}

void BattingCenter_BattingScene::AddPitchTypes() {
    using enum EPITCHTYPE;
    m_BattingManager->AddPitchType(PALMBALL);
    for (const EPITCHTYPE type : {SLIDER, CURVE, FORK, SINKER, SHOOT}) {
        // The upper bound is excluded, so the result is 0 or 1 and each type joins in about half
        // of the plays.
        if (Random::Range(0, 2) == 0) m_BattingManager->AddPitchType(type);
    }
}

void BattingCenter_BattingScene::SetupTargets(const JSONElement& event) {
    const auto machine = static_cast<EBATTINGMACHINE_TYPE>(BattingCenterSelectData::MachineIndex);
    auto targets = TargetData::Deserialize(event);
    // A reply without targets of its own gets the default set for this machine and difficulty.
    if (!targets) {
        targets = BattingCenter::BattingCenter_DefaultData::DefaultData(
            machine, BattingCenterSelectData::Difficulity);
    }
    m_lstTargetData = std::move(*targets);
    // A target is known by its m_nStart, here as well as in the list of hits that CountTarget
    // writes for the server.
    std::erase_if(m_lstTargetData, [&broken = m_Data->restartData.clearTarget](const auto& target) {
        return std::ranges::find(broken, target.m_nStart) != broken.end();
    });
}

void BattingCenter_BattingScene::SetupWidgets() {
    constexpr size_t rows = 3;
    for (const auto& mission : m_Data->missions | std::views::take(rows)) {
        m_Footer->InitList(mission);
        // Counts and footer rows share the index of m_Data->missions. Missions past the third get
        // no row and aren't counted here.
        m_MissionCounts.push_back(mission.m_nStartCount);
    }
    m_Footer->EnableBattingMachineHp(IsURAMachine());
    ShowSkills();
    m_Header->SetLimitMissionVisible(m_Data->limitMission);
    m_Header->SetSenkyuGanLv(m_Data->GetSkillLevel(EHELPSKILL::DISPLAY_BALL_TYPE));
    m_Header->SetPointUp(m_Data->upPercentage);
    m_Header->SetBallNum(m_nBallCountMax - m_nBallCount);
    m_Header->SetEventPoint(m_nEventPoint);
}

void BattingCenter_BattingScene::LoadedCallBack() {
    m_ThrowBallUI->InitPosition();
    AtBatScene::LoadedCallBack();
    GuiSoundHelper::playSe(SeId::PLAYBALL);
    EnableHelpSkills();
}

// Help skills

void BattingCenter_BattingScene::EnableHelpSkills() {
    // Four things must hold: balls left, a skill at hand, uses left, and a machine other than
    // KYUDO.
    m_Footer->EnableHelpSkillButton(m_nBallCount < m_nBallCountMax && m_Skills.HasAny() &&
                                    m_Skills.UsesLeft() > 0 && !IsURAMachine());
}

void BattingCenter_BattingScene::ShowSkills() {
    m_Footer->SetHelpSkillCount(m_Skills.UsesLeft());
    m_Footer->SetUseSkill(m_Skills.InEffect());
    m_EffectUI->SetActive(m_Skills.GetUseHelpSkill(EHELPSKILL::ANTI_HIDEBALL) ||
                          m_Skills.GetUseHelpSkill(EHELPSKILL::HISPEED_SWING));
}

void BattingCenter_BattingScene::ShowHelpSkillDialog() {
    if (m_Skills.UsesLeft() <= 0) return;
    const auto onClose = [this](int kind) {
        // Pitching goes on however the dialog was closed, even if no skill comes into effect.
        m_BattingManager->SetPause(false);
        if (!m_Skills.UseSkill(static_cast<EHELPSKILL>(kind))) return;
        ShowSkills();
        EnableHelpSkills();
    };
    // Pauses before the dialog opens, so that no ball comes while the player chooses.
    m_BattingManager->SetPause(true);
    Dialog<BattingCenter_HelpSkillDialog>()->Show(m_Skills, Bind(this, onClose));
}

// The pitch

BattingCenter_Target& BattingCenter_BattingScene::Slot(int direction) const {
    // The cast isn't checked at run time, so the field's targets must all be of this type. at()
    // throws for a direction without a slot.
    return static_cast<BattingCenter_Target&>(*m_Field->Targets().at(direction));
}

void BattingCenter_BattingScene::BeginPitchingCallback() {
    using enum ETHROW_BALL_TYPE;
    m_eBallType = m_Data->GetBallType_Random();
    // Flashes would light up the whole cage.
    if (m_eBallType == FLASH) m_eBallType = FAKE;
    if (m_eBallType == FLASH_HISPEED) m_eBallType = FAKE_HISPEED;
    if (m_eBallType == FLASH_LOWSPEED) m_eBallType = FAKE_LOWSPEED;
    if (m_eBallType != NORMAL) {
        const float rate = BattingCenter_HelpSkill::GetHelpSkillRate(
            EHELPSKILL::DISPLAY_BALL_TYPE, m_Data->GetSkillLevel(EHELPSKILL::DISPLAY_BALL_TYPE));
        // The test for a rate above 0 matters when the random value is exactly 0: without it a
        // skill with no chance at all could still succeed.
        m_ThrowBallUI->PlayBallAnimation(m_eBallType, rate > 0 && Random::Value() <= rate);
    }
    m_Field->OpenPitch();
    PlaceTargets();
}

/// No two of a colour stand side by side: who comes later waits for his place and his colour.
void BattingCenter_BattingScene::PlaceTargets() {
    std::vector<int> colours;
    for (int slot = TargetData::L; slot <= TargetData::R; ++slot) {
        // Targets left standing from earlier pitches keep their colours taken.
        if (Slot(slot).IsEnable()) colours.push_back(Slot(slot).Data().m_nColor);
    }
    // The condition does the work as well: it puts up a target and then drops it from the waiting
    // list. Those earlier in the list get the first choice.
    std::erase_if(m_lstTargetData, [&](const TargetData& target) {
        // m_nBallCount holds the balls released so far, so a target with m_nStart 3 comes with the
        // fourth pitch at the earliest.
        if (target.m_nStart > m_nBallCount || Slot(target.m_eDir).IsEnable()) return false;
        if (std::ranges::find(colours, target.m_nColor) != colours.end()) return false;
        // Taken at once, so that another target of this colour further down the list has to wait.
        colours.push_back(target.m_nColor);
        Slot(target.m_eDir).Show(target);
        return true;
    });
}

void BattingCenter_BattingScene::PreBallReleaseCallback() {
    // From here on no skill can be chosen for this ball; CheckFinish opens the button again.
    m_Footer->EnableHelpSkillButton(false);
    if (const auto* eye = m_Skills.GetUseHelpSkill(EHELPSKILL::HISPEED_SWING)) {
        // At level 1 only normal balls are slowed, from level 2 on all kinds.
        const bool isSlow = eye->m_nLevel > 1 || m_eBallType == ETHROW_BALL_TYPE::NORMAL;
        m_BattingManager->SetTimeScale(isSlow ? 0.5f : 1);
    }
    const BattingCenter_Data::Machine& machine = m_Data->battingMachine;
    const Speeds speeds =
        WishSpecialBall(m_eBallType, {machine.baseSpeedMin, machine.baseSpeedMax});
    if (const auto* eye = m_Skills.GetUseHelpSkill(EHELPSKILL::ANTI_HIDEBALL)) {
        // Comes after WishSpecialBall, so the skill has the last word on hidden and fake balls.
        m_BattingManager->SetHideBall(false);
        if (eye->m_nLevel >= BattingCenter_HelpSkill::ANTI_FLASH_LEVEL) {
            m_BattingManager->SetFakeBall(false);
        }
    }
    SetClampedSpeed(speeds);
}

void BattingCenter_BattingScene::BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) {
    AtBatScene::BallReleaseCallback(nBallSpeed, ePitchType);
    // Counted at the release, so a ball that is missed is used up as well.
    ++m_nBallCount;
}

/// A help skill leads the ball, or it flies where there is a target.
void BattingCenter_BattingScene::Steer(EBATTING_RESULT& eResult, EBATTING_RESULT_DIRECTION& eDir,
                                       bool bBatterRight) const {
    using enum EBATTING_RESULT_DIRECTION;
    const auto lead = [&](EHELPSKILL kind, EBATTING_RESULT_DIRECTION direction) {
        if (!m_Skills.GetUseHelpSkill(kind)) return false;
        eResult = EBATTING_RESULT::HOMERUN;
        eDir = direction;
        return true;
    };
    // The chain stops at the first skill in effect. For a right-handed batter FORCE_HIPPARI leads
    // to the left and FORCE_NAGASHI to the right; for a left-handed one it is the reverse.
    if (lead(EHELPSKILL::FORCE_CENTER, CENTER) ||
        lead(EHELPSKILL::FORCE_HIPPARI, bBatterRight ? LEFT : RIGHT) ||
        lead(EHELPSKILL::FORCE_NAGASHI, bBatterRight ? RIGHT : LEFT)) {
        return;
    }
    const std::array<bool, 3> standing{Slot(TargetData::L).IsEnable(),
                                       Slot(TargetData::C).IsEnable(),
                                       Slot(TargetData::R).IsEnable()};
    eDir = BattingManager::AdjustTargetBattingDirection(m_BattingManager->GetResultBallPosZ(),
                                                        bBatterRight, standing);
    if (!m_bDebugHitTarget) return;
    eResult = EBATTING_RESULT::HOMERUN;
    const auto first = std::ranges::find(standing, true);
    if (first != standing.end()) {
        // The directions start one higher than the places in standing: if only the right target is
        // up, place 2 gives direction 3.
        eDir = static_cast<EBATTING_RESULT_DIRECTION>(first - standing.begin() + 1);
    }
}

void BattingCenter_BattingScene::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    const auto width = static_cast<float>(Screen::Width());
    const auto height = static_cast<float>(Screen::Height());
    const DebugGui::Rect place{0.75f * width, 0.5f * height, 0.25f * width, 0.1f * height};
    // The text tells what a press will do, not what is set now.
    const char* label = m_bDebugHitTarget ? "自動であてない" : "自動で当てる";
    if (DebugGui::Button(place, label)) m_bDebugHitTarget = !m_bDebugHitTarget;
}

void BattingCenter_BattingScene::BattingResultCallback(EBATTING_RESULT eResult,
                                                       EBATTING_RESULT_DIRECTION eDir,
                                                       bool bBatterRight) {
    using enum EBATTING_RESULT;
    // Ends the slow motion that HISPEED_SWING may have started before the release.
    m_BattingManager->SetTimeScale(1);
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    m_Header->SetBallNum(m_nBallCountMax - m_nBallCount);

    const bool isMissed = eResult == WHIFF || eResult == STRIKE;
    if (!isMissed) {
        // Has to be noted before Steer, which may turn a lesser hit into a homerun.
        const bool wasHomerun = BattingManager::IsHR(eResult);
        Steer(eResult, eDir, bBatterRight);
        // What stands there is called and celebrated.
        if (!wasHomerun && BattingManager::IsHR(eResult)) {
            m_BattingManager->BattingResultDetail = game::BattingResult::HOMERUN;
        }
    }
    // Starts a new result for each ball. HitTarget adds the broken targets to it, and CheckFinish
    // sends it.
    m_BattingResult = {.m_eResult = eResult, .m_eDir = eDir};
    for (const auto& skill : m_Skills.InEffect()) {
        // After a STRIKE a skill of direction is reported as not used, but after a WHIFF it is.
        const bool isInVain = eResult == STRIKE && skill.IsDirSkill();
        m_BattingResult.m_bUseSkill[static_cast<size_t>(skill.m_eType)] = !isInVain;
    }
    // Comes after the loop above, which still needs the skills that were in effect for this ball.
    m_Skills.Consume(eResult == STRIKE);
    ShowSkills();

    // A missed ball flies nowhere, so the pitch ends here instead of waiting for a landing or a
    // target.
    if (isMissed) return m_Field->ClosePitch();
    m_Field->WaitForBall();
    if (BattingManager::IsHR(eResult)) {
        m_Field->LeadBall(eDir);
        AddPoints(m_HomerunEventPoint);
    } else if (eResult <= SINGLE_HIT) {
        AddPoints(m_HomerunEventPoint / 2);
    }
}

void BattingCenter_BattingScene::AddPoints(int points) {
    m_nEventPoint += points;
    m_Header->SetEventPoint(m_nEventPoint);
    const auto isUp = [](const auto& target) { return target->IsEnable(); };
    // With targets in sight their points say enough.
    if (m_lstTargetData.empty() && std::ranges::none_of(m_Field->Targets(), isUp)) {
        m_AddScore->StartAnimation(points, nullptr);
    }
}

void BattingCenter_BattingScene::OnFrame() {
    AtBatScene::OnFrame();
    ThrowOtherBalls();
}

void BattingCenter_BattingScene::ThrowOtherBalls() {
    m_fBallDelay -= Time::Delta();
    if (m_fBallDelay > 0 || m_OtherBall.empty() || m_vBallPos.empty()) return;
    m_fBallDelay = Random::Range(m_fBallMin, m_fBallMax);
    // The balls take turns, so with three of them the order is 0, 1, 2, 0. Only the place, speed
    // and direction are random.
    const Ref<Node>& ball = m_OtherBall[m_nOtherBallNext++ % m_OtherBall.size()];
    ball->SetActive(true);
    ball->SetPosition(m_vBallPos[Random::Range(0, static_cast<int>(m_vBallPos.size()))]);
    const float speed = Random::Range(10.0f, 25.0f);
    const Quat direction =
        FromEuler({Random::Range(-45.0f, 25.0f), Random::Range(-45.0f, 45.0f), 0});
    ball->Get<RigidBody>()->SetVelocity(direction * Vec3(0, 0, speed));
}

// What comes of it

void BattingCenter_BattingScene::FinishPitch(const Ref<BattingTarget>& target, Vec3 point) {
    // There is no target when the ball hit none. The server is asked all the same, since every
    // ball has to be reported.
    if (target) HitTarget(static_cast<BattingCenter_Target&>(*target), point);
    StartRoutine(CheckFinish());
}

void BattingCenter_BattingScene::HitTarget(BattingCenter_Target& target, Vec3 point) {
    const TargetData& data = target.Data();
    // The counts must be complete before the points are worked out below and before CheckFinish
    // sends the result.
    CountTarget(data);
    if (data.m_bBomb) {
        ++m_BattingResult.m_BreakBombTargetCount;
        target.StartBombAnimation();
        if (m_IsVibrate) Native::StartVibration();
        // The targets that are still up count right away, though ExplodeOthers blows them up one
        // after another later.
        for (int slot = TargetData::L; slot <= TargetData::R; ++slot) {
            if (Slot(slot).IsEnable()) CountTarget(Slot(slot).Data());
        }
        StartRoutine(ExplodeOthers(data.m_eDir == TargetData::R));
    }
    // The count belongs to this ball alone, so a bomb that takes three targets worth 100 brings
    // 300.
    const int points = m_HitTargetEventPoint * m_BattingResult.m_BreakTargetCount;
    m_nEventPoint += points;
    m_Header->SetEventPoint(m_nEventPoint);
    ShowScore(points, point);
    if (data.m_bTreasure) TargetField::PlayEffect(m_TreasureEffect, target.Owner().Position());
    GuiSoundHelper::playSe(SeId::HIT_TARGET);
}

void BattingCenter_BattingScene::CountTarget(const TargetData& target) {
    BattingResult& result = m_BattingResult;
    // The comma goes before each number but the first: targets with m_nStart 4 and 7 give "4,7".
    if (result.m_BreakTargetCount++ > 0) result.m_targetIndex += ',';
    result.m_targetIndex += std::to_string(target.m_nStart);
    if (target.m_bTreasure) ++result.m_BreakTreasureTargetCount;
    for (size_t row = 0; row < m_MissionCounts.size(); ++row) {
        // A mission may count only some targets; whether this one has a star decides.
        if (!m_Data->missions[row].Counts(target.m_bStar)) continue;
        m_Footer->SetCount(static_cast<int>(row), ++m_MissionCounts[row]);
    }
}

Routine BattingCenter_BattingScene::ExplodeOthers(bool isFromRight) {
    const auto shake = [this] { Tween::Shake(m_MainCamera, {0.3f, 0.3f, 0}, {.seconds = 0.2f}); };
    shake();
    for (int i = TargetData::L; i <= TargetData::R; ++i) {
        // Waits for empty slots as well, so the course takes 0.9 seconds however many targets
        // stand.
        co_await Seconds(0.3f);
        // Begins at the side that was hit; after a hit in the centre it runs from the left. Taking
        // i from R mirrors the order only because L is 0.
        BattingCenter_Target& target = Slot(isFromRight ? TargetData::R - i : i);
        if (!target.IsEnable()) continue;
        target.StartBombAnimation();
        Node& camera = m_MainCamera->Owner();
        camera.SetRotation(LookRotation(target.Owner().Position() - camera.Position()));
        shake();
    }
}

void BattingCenter_BattingScene::ShowScore(int points, Vec3 point) {
    const Vec3 pixel = m_MainCamera->WorldToScreen(point);
    const Vec2 middle(Screen::Width() / 2, Screen::Height() / 2);
    const float scale = UiRoot::Of(m_GetScore->Owner())->PixelsPerUnit();
    // The offset is measured from the middle of the screen in units of the interface: pixel 1000
    // on a width of 1200, at 2 pixels per unit, gives 200.
    m_GetScore->SetOffset(Vec3((Vec2(pixel) - middle) / scale, 0));
    m_GetScore->SetScore(points);
    m_GetScore->PlayInAnimation(nullptr);
}

Routine BattingCenter_BattingScene::CheckFinish() {
    // No new ball may start while the server is asked, since it would overwrite m_BattingResult
    // and the reply may end the play.
    m_BattingManager->SetStopPitching(true);
    const JSONElement reply =
        co_await Ask<DBRequestBattingCenterBatting_Result>(BattingCenterSelectData::MachineIndex,
                                                           BattingCenterSelectData::Difficulity,
                                                           m_BattingResult, m_Data->hSeed)
            .DuringPlay()
            .OrElse(OnRecieveError);
    World::Get<BrokenOffPlays>().Accept(SceneType::BATTINGCENTER_BATTING_2016);
    BattingCenter_Data::AddResponceDataWithJson(reply);
    Dialog<BattingCenterCardUI>()->parseRAData(reply);
    // The server decides when the play is over, not the count of balls here.
    if (m_Data->showResult) {
        m_Field->Stop();
        StartRoutine(ShowResult());
        co_return;
    }
    AllowPitchingLater();
    // Set after AllowPitchingLater, so that the waiting time for a bomb stands.
    if (m_BattingResult.m_BreakBombTargetCount > 0) m_fWaitPitchingTime = m_WaitPitchingTimeBomb;
    EnableHelpSkills();
}

Routine BattingCenter_BattingScene::ShowResult() {
    bool gotStar = false;
    for (size_t row = 0; row < m_MissionCounts.size(); ++row) {
        const BattingCenter_Data::Mission& mission = m_Data->missions[row];
        // The counts began at m_nStartCount: with a start of 3 and a goal of 5, two more targets
        // earn the star. A mission cleared earlier earns none again.
        if (!mission.cleared && m_MissionCounts[row] >= mission.clearCount) gotStar = true;
    }
    const Answer<> finished;
    m_Finish->Show(gotStar, finished);
    // Each step waits for its answer, so the dialogs come one after another and never overlap.
    co_await finished;

    const BattingCenter_Data::Result& result = m_Data->result;
    const int homerun = m_Data->homerunBaseScore;
    const Answer<> read;
    // The rows show base points without the doubling, while m_nEventPoint already contains it; the
    // flag for the limited mission goes along. At a base of 100, three hits make 150.
    Dialog<BattingCenter_ResultDialog>()->Show(
        {result.targetCount, result.targetCount * m_Data->hitTargetScore},
        {result.homerunCount, result.homerunCount * homerun},
        {result.hitCount, result.hitCount * homerun / 2}, m_nEventPoint, m_Data->limitMission,
        read);
    co_await read;

    for (const BattingCenter_Data::Incentive& won : m_Data->incentive) {
        const std::vector pictures{won.imgUrl};
        co_await ShowGain(fmt::format("{}Pt報酬", won.pt), won.description + "を獲得しました!",
                          pictures);
    }
    // Without treasures the dialog is skipped rather than shown empty.
    if (!m_Data->treasureInce.empty()) {
        const Answer<> taken;
        Dialog<BattingCenterTreasureIncentiveDialog>()->Show(m_Data->treasureInce, taken);
        co_await taken;
    }
    const Answer<> seen;
    Dialog<BattingCenterCardUI>()->Compo(seen);
    co_await seen;
    // The flag is static and so outlives this scene. It has to be set before the change, for the
    // top scene to find it.
    BattingCenterSelectData::IsJumpEntrance = true;
    ChangeTo(SceneType::BATTINGCENTER_TOP_2016);
}

}  // namespace game
