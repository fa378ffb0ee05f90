#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/app/MatchupPlayData.h"
#include "game/play/ball/EBATTING_RESULT.h"
#include "game/play/players/BatterParam.h"

namespace game {

class JSONElement;

/// Decides how the computer's batter answers a pitch: a chance in percent that the pitch beats him,
/// and tables by type that say in which way it does, or doesn't. The server may send other numbers.
class PitchingCalculator {
public:
    /// Where a pitch lies in the batter's circle, and in the strike zone. OUT of the zone is its
    /// edge.
    INNER_ENUM(RangeType, CENTER = 0, IN, OUT, NUM)
    INNER_ENUM(ResultArea, CENTER = 0, IN, OUT, BALL, NUM)

    struct Pitch {
        PitchType currentBall = PitchType::STRAIGHT;
        PitchType previousBall = PitchType::NUM;  // none
        RangeType batterRange = RangeType::OUT;
        RangeType batterRangeFirstPosition = RangeType::OUT;  // of the point at which he aimed
        ResultArea resultArea = ResultArea::CENTER;
        float sizeRate = 0;        // of the batter's circle: 0 smallest, 1 largest
        int AvoidBatterRange = 0;  // pitches in a row that broke out of the circle, with this one
        int SameBallCount = 0;     // of those, the last ones of this type
        MatchupData::PLAYTYPE playType = MatchupData::PLAYTYPE::MISSIONPITCHING;
        int strike = 0, ball = 0;  // the count
        bool isHighSpeedBall = false;
    };

    void Deserialize(const JSONElement& elem);

    void Init(const Pitch& pitch, const BatterParam& batter, const PitcherParam& pitcher);
    EBATTING_RESULT Calculate();
    /// Of the last Calculate. From 100 on the pitch is sure, and it may be below 0.
    int Probability() const { return m_Probability; }
    bool IsBreakBat(PitchType type, bool isHightSpeed);
    bool IsSuccess(float rate);  // 0 never, 1 always
    /// How the last pitches were decided, for developers.
    std::string TakeDebugText();

    FIELDS(baseRate, baseDenominator, rightOverRight, rightOverLeft, rightSideRight, rightSideLeft,
           rightUnderRight, rightUnderLeft, leftOverRight, leftOverLeft, leftSideRight,
           leftSideLeft, leftUnderRight, leftUnderLeft, zeroStrike, oneStrike, twoStrike,
           avoidBatterRange, sameBallCount)

    using Rates = std::vector<float>;
    float baseRate = 75;          // percent
    float baseDenominator = 200;  // points of strength for one percent
    // By type, for the pitcher's hand, his form and the batter's hand
    Rates rightOverRight{0, 0, 10, 0, 10, 0, 10, 10}, rightOverLeft{0, 10, 0, 0, 0, 0, 0, 10};
    Rates rightSideRight{0, 0, 10, 0, 0, 10, 10, 10}, rightSideLeft{0, 0, 0, 0, 0, 10, 10, 0};
    Rates rightUnderRight{10, 0, 0, 15, 0, 15, 0, 0}, rightUnderLeft{0, 0, 0, 0, 0, 15, 0, 0};
    Rates leftOverRight{0, 15, 0, 0, 0, 0, 10, 0}, leftOverLeft{0, 0, 20, 0, 0, 0, 10, 0};
    Rates leftSideRight{0, 0, 0, 0, 0, 0, 0, 0}, leftSideLeft{10, 10, 10, 10, 0, 10, 10, 10};
    Rates leftUnderRight{15, 15, 15, 15, 15, 15, 15, 15};
    Rates leftUnderLeft{15, 15, 15, 15, 15, 15, 15, 15};
    // Chance of a called strike in drama stages, by balls
    Rates zeroStrike{0, 30, 50, 90}, oneStrike{0, 0, 10, 60}, twoStrike{0, 0, 0, 0};
    // What is taken from the bonus for breaking out of the circle, by how often in a row
    Rates avoidBatterRange{0, -35, -60, -85}, sameBallCount{0, -10, -15, -35};

private:
    /// Called strike, whiff, foul; single, double, triple, home run. Each part is 100.
    using ResultRow = std::array<float, 7>;
    using ResultTable = std::array<ResultRow, 8>;
    static const std::array<std::array<float, 8>, 8> ballTypeRate;
    static const ResultTable resultCenter, resultIn, resultIn2, resultOut, resultOut2;

    float BaseRate() const;
    float CircleRate() const;
    float SequenceRate() const;
    float MatchupRate() const;
    float CalledStrikeRate() const;
    const ResultTable& Results() const;
    EBATTING_RESULT Result(bool isSuccess, const ResultRow& rate, float probability);
    bool Avoids() const;
    template <class Value>
    void Note(const char* what, Value value);

    Pitch m_Pitch;
    BatterParam m_Batter;
    PitcherParam m_Pitcher;
    int m_Probability = 0;
    std::string m_DebugText;
};

}  // namespace game
