/*
 * Turns the timing of a swing into contact, and measures the pitch for the assist gauge.
 * UpdateRange has to run before the at-bat, because it builds m_Table, the scaled windows that
 * BattingEvent compares with the ball's distance from the point of impact. BattingEvent picks the
 * rows that apply, puts them into m_BattingDataDict and hands over to the base class.
 * FinishBattingEffect then sends the ball off, and m_bSkip carries the news of a foul from the one
 * to the other.
 */
#include "game/events/slugger/batting/BatterController_YakyuBan.h"

#include <algorithm>
#include <cmath>

#include "game/app/App.h"
#include "game/app/ApplicationManager.h"
#include "game/app/SoundCalls.h"
#include "game/batting/Ball.h"
#include "game/batting/PitcherController.h"
#include "game/play/players/PlayersNumberCreator.h"

namespace game {

COMPONENT(BatterController_YakyuBan)

using YakyuBan::BattingType;

// Before the at-bat

void BatterController_YakyuBan::UpdateRange(BattingType eType, float fRange) {
    m_bSPHomerun = eType == BattingType::SPHOMERUN;
    // The special home run ignores the strength handed in and takes the full range.
    m_fRange = m_bSPHomerun ? RangeMax : std::max(std::min(fRange, RangeMax), RangeMin);
    const auto& table = m_bSPHomerun                ? m_StageMap_YakyuBan_SPHomerun
                        : eType == BattingType::POP ? m_StageMap_YakyuBan_Pop
                                                    : m_StageMap_YakyuBan_Range;
    m_Table.Clear();
    ChangePositionRange(*table, eType);
}

/// Each window begins where the one before ends.
void BatterController_YakyuBan::ChangePositionRange(const BattingStageMap& table,
                                                    BattingType eType) {
    constexpr float leastPower = 0.8f;
    std::optional<float> reached;
    for (const auto& row : table.Param()) {
        const bool keepsPower = eType == BattingType::POP || row.m_Result == BattingResult::FOUL;
        // A weak batter loses more of his window than of his power: at a range of 0.5 the window
        // is halved, but the power drops to 0.8 of the row's.
        const float power = keepsPower ? 1 : std::max(m_fRange, leastPower);
        // Just the first row's own m_MinPos counts. At a range of 0.5, rows ending at 1 and 1.4
        // give windows that end at 0.5 and 0.7, the second starting at 0.5.
        const float from = reached.value_or(row.m_MinPos * m_fRange);
        reached = row.m_MaxPos * m_fRange;
        m_Table.Add(row.m_Result,
                    {from, *reached, row.m_MinTheta, row.m_MaxTheta, row.m_RandomTheta,
                     row.m_MinPhi, row.m_MaxPhi, row.m_MinPower * power, row.m_MaxPower * power});
    }
}

void BatterController_YakyuBan::SetBallisticFixMode(bool on, float fixPhi, float fixPower) {
    m_BallisticFixMode = on;
    m_FixPhi = fixPhi;
    m_FixPower = fixPower;
}

float BatterController_YakyuBan::MaxThetaOnHit() const {
    return m_Table[BattingResult::SINGLE_HIT].m_MaxTheta;
}

// Contact

void BatterController_YakyuBan::BattingEvent() {
    m_bSkip = false;
    const float offset = GetBattingZPos(), distance = std::abs(offset);
    const BattingData& foul = m_Table[BattingResult::FOUL];
    // A ball that has passed lies behind the plate: nothing hits it.
    const bool isThere = m_Controller->Ball->IsPitchingBallActive();
    if (!isThere || distance >= foul.m_MaxPos) return Whiff();
    if (distance >= foul.m_MinPos) {
        m_bSkip = true;
        return Hit(BattingResult::FOUL, foul);
    }
    if (m_bSPHomerun) {
        m_BattingDataDict = m_Table;
        return BatterController::BattingEvent();
    }
    if (const auto band = BandOf(offset)) {
        Hit(BattingResult::SINGLE_HIT, *band);
    } else {
        Whiff();
    }
}

void BatterController_YakyuBan::Hit(BattingResult result, const BattingData& row) {
    m_BattingDataDict.Clear();
    m_BattingDataDict.Add(result, row);
    if (result != BattingResult::FOUL) {
        m_BattingDataDict.Add(BattingResult::FOUL, m_Table[BattingResult::FOUL]);
    }
    BatterController::BattingEvent();
}

void BatterController_YakyuBan::Whiff() {
    m_BattingDataDict.Clear();
    // A distance is at least 0, so none lies in a window from -2 to -1.
    m_BattingDataDict.Add(BattingResult::FOUL, {.m_MinPos = -2, .m_MaxPos = -1});
    BatterController::BattingEvent();
}

// Cuts the hits' window into bands, and the further the swing is from the perfect moment, the
// larger the theta. With 7 bands, a m_MaxPos of 1 and a m_MaxTheta of 50, a distance of 0.2 lies
// in the band from 0.14 to 0.28 and gets a theta between 7 and 14.
std::optional<BattingData> BatterController_YakyuBan::BandOf(float offset) const {
    constexpr float lowWhenEarly = 0.8f, highWhenLate = 1.2f;
    const float distance = std::abs(offset);
    const BattingData& hit = m_Table[BattingResult::SINGLE_HIT];
    const auto share = [this](int band) {  // in whole percents
        // The integer division drops the fraction: the first of 7 bands ends at 14 percent, the
        // last at exactly 100, so the bands leave no gap.
        return std::min(static_cast<float>(band * 100 / m_nBattingRange) / 100, 1.0f);
    };
    for (int band = 0; band < m_nBattingRange; ++band) {
        const float from = share(band), to = share(band + 1);
        if (distance < from * hit.m_MaxPos || distance >= to * hit.m_MaxPos) continue;
        BattingData row = hit;
        row.m_MinPos = from * hit.m_MaxPos;
        row.m_MaxPos = to * hit.m_MaxPos;
        row.m_MinTheta = from * hit.m_MaxTheta;
        row.m_MaxTheta = to * hit.m_MaxTheta;
        // A positive offset means that the ball still has some way to go. With a m_MinPhi of 20
        // and a range of 0.5, an early swing gets 17 and a late one 25.
        row.m_MinPhi = hit.m_MinPhi * (offset > 0 ? lowWhenEarly : highWhenLate) + 2 * m_fRange;
        if (m_BallisticFixMode) {
            row.m_MinPhi = row.m_MaxPhi = m_FixPhi;
            row.m_MinPower = row.m_MaxPower = m_FixPower;
        }
        return row;
    }
    return std::nullopt;
}

void BatterController_YakyuBan::FinishBattingEffect(float delay) {
    m_Controller->Ball->RemoveBall();
    m_Controller->PitcherController->IsPitched = false;
    SoundCalls::RestartSE("33");
    ChangeState(BattingState::Batter_FollowThrough);
    m_Controller->Ball->Impact(m_Force, m_Controller->BattingResultDetail);
    // The exchange clears the mark for the next swing. A foul goes on at once, without waiting for
    // the delay.
    if (std::exchange(m_bSkip, false)) return ChangeState(BattingState::SkipFlying);
    App::SetTimeout(Bind(this, [this] { ChangeState(BattingState::Flying); }), delay);
}

// The pitch

void BatterController_YakyuBan::OnFrame() {
    BatterController::OnFrame();
    if (YakyuBanData::AssistMode()) MeasurePitch();
}

void BatterController_YakyuBan::MeasurePitch() {
    if (!m_Controller || deltaZ != 0 || !m_Controller->Ball->IsPitchingBallActive()) return;
    const float now = m_Controller->Ball->GetPosition().z;
    const double time = Time::Now() - Time::Delta();  // the last frame has brought it there
    // As long as the ball rests in the hand its z stays the same and the sighting is renewed, so
    // the measurement starts from the last frame before it moved.
    if (!m_Release || m_Release->z == now) m_Release = {now, time};
    const auto steps = static_cast<float>((time - m_Release->time) * ApplicationManager::FrameRate);
    // The average over at least SampleCount steps: 5 units in 10 steps give 0.5. Once it is set,
    // measuring stops until ResetDeltaZ.
    if (std::lround(steps) >= SampleCount) deltaZ = std::abs(now - m_Release->z) / steps;
}

void BatterController_YakyuBan::ResetDeltaZ() {
    deltaZ = 0;
    m_Release.reset();
}

float BatterController_YakyuBan::GetBattingZPos() const {
    return m_Controller->Ball->GetPosition().z - m_Controller->PitcherController->ImpactPos.z;
}

float BatterController_YakyuBan::GetBattingZPosDelta() const {
    if (deltaZ == 0) return UnknownDelta;
    // On a slow phone the player sees it later.
    const float late = Time::Delta() * ApplicationManager::FrameRate - 1;
    // With a deltaZ of 0.5 and a frame that lasts two steps, late is 1 and 9.5 * 0.5 = 4.75 is
    // taken off the way that is left.
    return GetBattingZPos() - (LookAhead + late) * deltaZ;
}

bool BatterController_YakyuBan::GetPitcherPlayingMotion() const {
    return m_Controller && m_Controller->PitcherController->IsPlayMotion;
}

}  // namespace game
