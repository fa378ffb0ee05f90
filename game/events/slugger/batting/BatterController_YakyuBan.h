#pragma once

#include <optional>

#include "game/batting/BatterController.h"
#include "game/events/slugger/YakyuBanData.h"

namespace game {

/// The batter of the panel field. His timing decides where the ball flies; what it is worth, the
/// panel decides that it touches. He also measures the pitch for the assist gauge.
class BatterController_YakyuBan : public BatterController {
public:
    static constexpr int SampleCount = 10;     // thirtieths of a second in which it is measured
    static constexpr float LookAhead = 8.5f;   // thirtieths of a second
    static constexpr float UnknownDelta = 10;  // until the pitch is measured

    void OnFrame() override;

    /// Before each at-bat: how he swings, and his strength against the pitcher's.
    void UpdateRange(YakyuBan::BattingType eType, float fRange);
    void BattingEvent() override;
    void FinishBattingEffect(float delay) override;

    /// Hits leave the bat with that height and power, whatever the timing.
    void SetBallisticFixMode(bool on, float fixPhi, float fixPower);
    void DisableBallisticFixMode() { m_BallisticFixMode = false; }

    int BattingRangeCount() const { return m_nBattingRange; }
    float MaxThetaOnHit() const;

    // For the assist gauge: how far the ball still has to go, now and when a swing would reach it

    void ResetDeltaZ();
    float GetBattingZPos() const;
    float GetBattingZPosDelta() const;
    bool GetPitcherPlayingMotion() const;

    FIELDS_OF(BatterController, m_StageMap_YakyuBan_Range, m_StageMap_YakyuBan_Pop,
              m_StageMap_YakyuBan_SPHomerun, m_nBattingRange, RangeMax, RangeMin)

private:
    void ChangePositionRange(const BattingStageMap& table, YakyuBan::BattingType eType);
    /// The band of the hits' window in which the swing lies, as a row; none when it lies in none.
    std::optional<BattingData> BandOf(float offset) const;
    /// Contact with that row only.
    void Hit(BattingResult result, const BattingData& row);
    void Whiff();
    void MeasurePitch();

    Need<BattingStageMap> m_StageMap_YakyuBan_Range, m_StageMap_YakyuBan_Pop,
        m_StageMap_YakyuBan_SPHomerun;
    int m_nBattingRange = 7;  // bands
    float RangeMax = 1, RangeMin = 1;
    BattingDataTable m_Table;  // of this at-bat
    bool m_bSPHomerun = false;
    float m_fRange = 1;
    bool m_bSkip = false;  // a foul: its flight isn't shown
    bool m_BallisticFixMode = false;
    float m_FixPower = 0, m_FixPhi = 0;

    struct Sight {
        float z;
        double time;
    };
    float deltaZ = 0;  // that the ball comes nearer in a thirtieth of a second, 0: not known yet
    std::optional<Sight> m_Release;  // where and when it was last seen in the pitcher's hand
};

}  // namespace game
