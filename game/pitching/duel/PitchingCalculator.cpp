/*
 * Decides what comes of a pitch. After Init has set pitch, batter and pitcher, Calculate adds four
 * rates to a chance in percent and draws against it; Result then draws the outcome from a table
 * row chosen by area, count and pitch type. Note collects the rates and some of the draws as text
 * until TakeDebugText fetches it. Rates are in percent, while Random::Value is compared as a share
 * of 1.
 */
#include "game/pitching/duel/PitchingCalculator.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Random.h"
#include "game/data/UtilJSON.h"
#include "game/play/ball/PitchingParam.h"
#include "game/play/ball/PitchingUtil.h"

namespace game {

using enum EBATTING_RESULT;

// clang-format off
// All by type: straight, change-up, slider, curve, fork, sinker, shoot, cut ball.

const std::array<std::array<float, 8>, 8> PitchingCalculator::ballTypeRate = {{  // behind each type
    {-10, 25, 5, 15, 10, 25, 15, 10},
    {25, -40, 20, 10, 20, 0, 20, 15},
    {10, 20, -40, 20, 10, 20, 5, 5},
    {20, 5, 20, -40, 5, 5, 20, 15},
    {15, 15, 10, 0, -40, 15, 15, 15},
    {25, 0, 20, 10, 20, -40, 10, 20},
    {20, 15, 5, 15, 15, 10, -40, 10},
    {5, 10, 5, 20, 10, 15, 0, -40}
}};
// Columns as Result unpacks them: called strike, whiff, foul, then single, double, triple, home
// run. In this table the first three add up to 100 and so do the last four, one group for success
// and one for failure.
const PitchingCalculator::ResultTable PitchingCalculator::resultCenter = {{
    {20, 45, 35, 35, 25, 25, 15},
    {20, 30, 50, 35, 25, 20, 20},
    {30, 35, 35, 35, 30, 20, 15},
    {25, 55, 20, 30, 30, 20, 20},
    {20, 55, 25, 30, 25, 25, 20},
    {15, 45, 40, 40, 20, 20, 20},
    {20, 30, 50, 40, 25, 20, 15},
    {15, 35, 50, 40, 30, 15, 15}
}};
// For the zone's IN area before two strikes: the batter mostly lets a good pitch pass, so called
// strikes weigh most.
const PitchingCalculator::ResultTable PitchingCalculator::resultIn = {{
    {75, 15, 10, 35, 25, 25, 15},
    {75, 10, 15, 35, 25, 20, 20},
    {85, 5, 10, 35, 30, 20, 10},
    {80, 15, 5, 30, 30, 20, 20},
    {75, 20, 5, 30, 25, 25, 20},
    {70, 15, 15, 40, 20, 20, 20},
    {80, 5, 15, 40, 25, 20, 15},
    {70, 10, 20, 40, 30, 15, 15}
}};
// Called strikes and whiffs change places against resultIn: a straight goes from 75 and 15 to 15
// and 75.
const PitchingCalculator::ResultTable PitchingCalculator::resultIn2 = {{
    {15, 75, 10, 35, 25, 25, 15},
    {10, 75, 15, 35, 25, 20, 20},
    {5, 85, 10, 35, 30, 20, 15},
    {15, 80, 5, 30, 30, 20, 20},
    {20, 75, 5, 30, 25, 25, 20},
    {15, 70, 15, 40, 20, 20, 20},
    {5, 80, 15, 40, 25, 20, 15},
    {10, 70, 20, 40, 30, 15, 15}
}};
// Singles, doubles and triples add up to 100 here, which leaves no room for a home run.
const PitchingCalculator::ResultTable PitchingCalculator::resultOut = {{
    {75, 15, 10, 70, 20, 10, 0},
    {75, 10, 15, 70, 15, 15, 0},
    {85, 5, 10, 70, 25, 5, 0},
    {80, 15, 5, 65, 25, 10, 0},
    {75, 20, 5, 65, 20, 15, 0},
    {70, 15, 15, 75, 15, 10, 0},
    {80, 5, 15, 75, 15, 10, 0},
    {70, 10, 20, 75, 20, 5, 0}
}};
// Again the first two columns of the table before, exchanged.
const PitchingCalculator::ResultTable PitchingCalculator::resultOut2 = {{
    {15, 75, 10, 70, 20, 10, 0},
    {10, 75, 15, 70, 15, 15, 0},
    {5, 85, 10, 70, 25, 5, 0},
    {15, 80, 5, 65, 25, 10, 0},
    {20, 75, 5, 65, 20, 15, 0},
    {15, 70, 15, 75, 15, 10, 0},
    {5, 80, 15, 75, 15, 10, 0},
    {10, 70, 20, 75, 20, 5, 0}
}};
// clang-format on

namespace {

// Keeps the index within the tables: a type outside the eight is read as the nearest end.
size_t Row(PitchType type) {
    return static_cast<size_t>(std::clamp(static_cast<int>(type), 0, 7));
}

}  // namespace

void PitchingCalculator::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize(*this, elem);
}

void PitchingCalculator::Init(const Pitch& pitch, const BatterParam& batter,
                              const PitcherParam& pitcher) {
    m_Pitch = pitch;
    m_Batter = batter;
    m_Pitcher = pitcher;
}

template <class Value>
void PitchingCalculator::Note(const char* what, Value value) {
    constexpr size_t enough = 2000;  // the preview while aiming writes in each frame
    // Cleared before writing, so the newest line is kept.
    if (m_DebugText.size() > enough) m_DebugText.clear();
    m_DebugText += fmt::format("{} : {:.7g}\n", what, static_cast<double>(value));
}

std::string PitchingCalculator::TakeDebugText() {
    return std::exchange(m_DebugText, {});
}

// The chance

float PitchingCalculator::BaseRate() const {
    // With baseRate 50 and baseDenominator 2, a rating 30 above the batter's gives 65. A
    // denominator of 0 leaves the lead out. The clamp holds for this part alone; the sum in
    // Calculate can leave 0 to 100.
    const int rating = PitchingParam::RatingOf(m_Pitcher, m_Pitch.currentBall);
    const float lead = static_cast<float>(rating - m_Batter.Batting());
    return std::clamp(baseRate + (baseDenominator != 0 ? lead / baseDenominator : 0), 0.0f, 100.0f);
}

// The batter's range was not OUT at first but is now. Both counts must be at least 1, because
// CircleRate looks them up less one.
bool PitchingCalculator::Avoids() const {
    return m_Pitch.batterRange == RangeType::OUT &&
           m_Pitch.batterRangeFirstPosition != RangeType::OUT && m_Pitch.AvoidBatterRange >= 1 &&
           m_Pitch.SameBallCount >= 1;
}

float PitchingCalculator::CircleRate() const {
    constexpr float inMiddle = -80, inCircle = -60, fromLargest = -30, highSpeed = 50,
                    avoiding = 75;
    // A high-speed ball starts at 50: in the middle it ends at -30, in the circle at -10, and
    // outside with a sizeRate of 0.5 at 35, if nothing was avoided.
    float rate = m_Pitch.isHighSpeedBall ? highSpeed : 0;
    if (m_Pitch.batterRange == RangeType::CENTER) return rate + inMiddle;
    if (m_Pitch.batterRange == RangeType::IN) return rate + inCircle;
    if (Avoids()) {
        rate += avoiding + PitchingUtil::Entry(avoidBatterRange, m_Pitch.AvoidBatterRange - 1) +
                PitchingUtil::Entry(sameBallCount, m_Pitch.SameBallCount - 1);
    }
    return rate + fromLargest * m_Pitch.sizeRate;
}

float PitchingCalculator::SequenceRate() const {
    if (m_Pitch.previousBall == PitchType::NUM) return 0;
    // The row is this pitch, the column the one before: a straight after a change-up gains 25, a
    // second straight loses 10, and a repeat of another type loses 40.
    return ballTypeRate[Row(m_Pitch.currentBall)][Row(m_Pitch.previousBall)];
}

float PitchingCalculator::MatchupRate() const {
    // By hand, form and batter's side. The order must follow the enums, which count from 1; a
    // value outside them gives 0.
    const Rates* lists[2][3][2] = {{{&rightOverRight, &rightOverLeft},
                                    {&rightSideRight, &rightSideLeft},
                                    {&rightUnderRight, &rightUnderLeft}},
                                   {{&leftOverRight, &leftOverLeft},
                                    {&leftSideRight, &leftSideLeft},
                                    {&leftUnderRight, &leftUnderLeft}}};
    const int hand = static_cast<int>(m_Pitcher.Type()) - 1;
    const int form = static_cast<int>(m_Pitcher.Motion()) - 1;
    const int batter = static_cast<int>(m_Batter.Type()) - 1;
    const bool isKnown =
        hand >= 0 && hand < 2 && form >= 0 && form < 3 && batter >= 0 && batter < 2;
    return isKnown ? PitchingUtil::Entry(*lists[hand][form][batter],
                                         static_cast<int>(m_Pitch.currentBall))
                   : 0;
}

float PitchingCalculator::CalledStrikeRate() const {
    const Rates* lists[] = {&zeroStrike, &oneStrike, &twoStrike};
    const int strikes = m_Pitch.strike;
    // The strikes choose the list and the balls the entry; outside 0 to 2 strikes the rate is 0.
    return strikes >= 0 && strikes < 3 ? PitchingUtil::Entry(*lists[strikes], m_Pitch.ball) : 0;
}

// The result

const PitchingCalculator::ResultTable& PitchingCalculator::Results() const {
    // Two strikes, or combo pitching at whatever count, take the tables where whiffs outweigh
    // called strikes. The centre has one table for both cases.
    const bool isLate =
        m_Pitch.strike == 2 || m_Pitch.playType == MatchupData::PLAYTYPE::COMBOPITCHING;
    if (m_Pitch.resultArea == ResultArea::CENTER) return resultCenter;
    if (m_Pitch.resultArea == ResultArea::IN) return isLate ? resultIn2 : resultIn;
    return isLate ? resultOut2 : resultOut;
}

EBATTING_RESULT PitchingCalculator::Calculate() {
    const float base = BaseRate(), circle = CircleRate(), sequence = SequenceRate(),
                matchup = MatchupRate();
    // For example 55 - 15 + 25 + 0 = 65, which succeeds on a draw up to 0.65.
    const float probability = base + circle + sequence + matchup;
    Note("ベース確率", base);
    Note("ゲージ補正値", circle);
    Note("対戦補正値", matchup);
    Note("球種補正値", sequence);
    Note("最終確率", probability);
    // The rounded value is only stored; the draws below use the exact one.
    m_Probability = static_cast<int>(std::lrint(probability));

    const ResultArea area = m_Pitch.resultArea;
    const bool isInZone = area == ResultArea::CENTER || area == ResultArea::IN;
    if (m_Pitch.playType == MatchupData::PLAYTYPE::DRAMAPITCHING) {
        const float draw = Random::Value();
        Note("ボールカウント", draw * 100);
        // In a drama stage the batter may let a pitch in the zone pass, before its chance is even
        // tried. Outside the zone the draw is noted but decides nothing.
        if (isInZone && draw <= CalledStrikeRate() / 100) return STRIKE;
    }
    const float draw = Random::Value();
    Note("成功判定", draw * 100);
    const bool isSure = probability >= 100;
    // Must come before the test for BALL: a sure pitch makes him swing and miss even there. Below
    // 100 a ball stays a ball, whatever was drawn.
    if (isSure && !isInZone) return WHIFF;
    if (area == ResultArea::BALL) return BALL;
    return Result(isSure || draw <= probability / 100, Results()[Row(m_Pitch.currentBall)],
                  probability);
}

EBATTING_RESULT PitchingCalculator::Result(bool isSuccess, const ResultRow& rate,
                                           float probability) {
    // One draw from 0 to 100 is held against running sums, so the order of the tests matters.
    const auto& [called, whiff, foul, single, twoBase, threeBase, homerun] = rate;
    const float draw = Random::Value() * 100;
    if (!isSuccess) {
        // For a straight in the centre (35, 25, 25), a draw of 30 is a single, 50 a double, 80 a
        // triple and 90 a home run.
        if (draw <= single) return SINGLE_HIT;
        if (draw <= single + twoBase) return TWOBASE_HIT;
        return draw <= single + twoBase + threeBase ? THREEBASE_HIT : HOMERUN;
    }
    // A sure pitch is not fouled off, so called strikes and whiffs share the whole range: with 20
    // and 45, draws up to about 30 are called.
    if (probability >= 100) return draw <= 100 * called / (called + whiff) ? STRIKE : WHIFF;
    // Otherwise, with 20, 45 and 35, draws up to 35 are fouls, up to 55 called strikes, and the
    // rest whiffs.
    if (draw <= foul) return FOUL;
    return draw <= foul + called ? STRIKE : WHIFF;
}

bool PitchingCalculator::IsBreakBat(PitchType type, bool isHightSpeed) {
    const bool isFast =
        type == PitchType::STRAIGHT || type == PitchType::SHOOT || type == PitchType::CUTBALL;
    if (isHightSpeed) return IsSuccess(isFast ? 0.95f : 0.5f);
    // A slower type without high speed breaks no bat, and no draw is made or noted for it.
    return isFast && IsSuccess(0.02f);
}

// The rate is a share from 0 to 1 here, not a percentage; just the noted draw is scaled to 100.
bool PitchingCalculator::IsSuccess(float rate) {
    const float draw = Random::Value();
    Note("バット折れ", draw * 100);
    return draw <= rate;
}

}  // namespace game
