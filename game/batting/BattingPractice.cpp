/*
 * Plays an endless batting practice on top of BattingManager. Start waits for the common root,
 * sets the callbacks and then loads. After that the callbacks drive everything: the begin of a
 * pitch clears the labels and wishes for a special ball, the release counts the pitch and may time
 * a swing, and the result is shown and logged.
 */
#include "game/batting/BattingPractice.h"

#include "engine/data/Random.h"
#include "engine/motion/Tween.h"
#include "game/app/GameCommon.h"
#include "game/batting/BatterController.h"
#include "game/batting/PitcherController.h"
#include "game/data/JSONElement.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/StadiumDataModel.h"

namespace game {

COMPONENT(BattingPractice)

namespace {

std::shared_ptr<PitcherParam> MakePitcher(bool isLeft) {
    // Doubled braces are how the format string writes single ones. For phand, 2 is left and 1 is
    // right.
    const std::string json = fmt::format(
        R"({{"team":3,"uniform":"18","prof":{{"phand":{},"ptype":[0,1,2,3,4,5,6,7,8]}}}})",
        isLeft ? 2 : 1);
    return std::make_shared<PitcherParam>(JSONElement(json), "prof");
}

}  // namespace

void BattingPractice::OnBegin() {
    StartRoutine(Start());
}

Routine BattingPractice::Start() {
    co_await Until([] { return bool(World::Find("/CommonRoot")); });
    m_Manager = Get<BattingManager>();
    m_Manager->SetBallSpeed(m_MinSpeed, m_MaxSpeed);
    m_Manager->SetBallReleaseCallback(Bind(this, &BattingPractice::OnRelease));
    m_Manager->SetBattingResultCallback(
        Bind(this, [this](EBATTING_RESULT result, auto, bool) { OnResult(result); }));
    m_Manager->SetBeginPitchingCallback(Bind(this, &BattingPractice::WishSpecialBall));
    // No mode decides what follows a shown result, so the pitcher is simply set going again.
    m_Manager->SetHomerunEffectCallback(
        Bind(m_Manager.Get(), [this] { m_Manager->PitchingRestart(); }));
    auto batter = std::make_shared<BatterParam>(5, 1);
    if (m_LeftBatter) batter->SetType(BatterParam::BatterType::LEFT_HAND);
    m_Manager->Load(batter, MakePitcher(m_LeftPitcher), std::make_shared<StadiumDataModel>(),
                    GlobeId::DayClear, nullptr);
    // These two must follow Load, which sets both flags anew.
    m_Manager->SetHomerunEffect(m_ShowFlight);
    m_Manager->SetHomerunReplay(m_ShowFlight);
}

void BattingPractice::WishSpecialBall() {
    m_Result->SetText("");
    m_Pitch->SetText("");
    if (!m_SpecialBalls) return;
    // The count goes up only at the release, so the first pitch sees 0 and is a plain one. The
    // next six bring one kind each, and the eighth is plain again.
    switch (m_Count % 7) {
        case 1:
            return m_Manager->SetHiSpeedBall(true);
        case 2:
            return m_Manager->SetFakeBall(true);
        case 3:
            return m_Manager->SetMeteorBall(true);
        case 4:
            return m_Manager->SetRisingBall(true);
        case 5:
            return m_Manager->SetHideBall(true);
        case 6:
            return m_Manager->SetFlashBall(true);
        default:
            return;
    }
}

void BattingPractice::OnRelease(int speed, EPITCHTYPE type) {
    constexpr float SwingSeconds = 0.25f;
    ++m_Count;
    m_Pitch->SetText(fmt::format("{} {} km/h", ToText(type), speed));
    if (!m_Autoplay) return;
    // The mean of several draws: mostly near, rarely far off.
    float late = 0;
    // Four such draws add up to a standard deviation of about 1.15; times 0.87 that is 1, so
    // m_Spread is the usual error in seconds. At 0.055 the worst is 4 * 0.87 * 0.055, about 0.19
    // s.
    for (int i = 0; i < 4; ++i) late += Random::Range(-1.0f, 1.0f) * m_Spread * 0.87f;
    // The swing starts early by the time the bat needs: for a flight of 0.6 s after 0.35 s, plus
    // the error.
    Tween::Wait(*this, {.seconds = m_Manager->GetSpeedToTime(speed) - SwingSeconds + late,
                        .onComplete = [this] { m_Manager->BatterController->Swing(); }});
}

void BattingPractice::OnResult(EBATTING_RESULT result) {
    m_Result->SetText(ToText(result));
    Log::Info("{}: {} {}, off by {:.2f} m", m_Count, m_Pitch->Text(), ToText(result),
              m_Manager->GetResultBallPosZ());
}

}  // namespace game
