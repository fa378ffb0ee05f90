/*
 * Holds the data of a special batting stage and its boss, with the rules for its points and the
 * classes that read both from JSON. The stage contains its boss, and its deserializer uses the
 * boss's to fill it. Ratios are whole percentages, and the scores made from them are cut to whole
 * points.
 */
#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "game/app/BattingResult.h"
#include "game/app/PitchCourse.h"
#include "game/data/JSONDeserializer.h"
#include "game/play/players/PitcherParam.h"

namespace game {

/// The boss of special batting.
struct EventSpecialBattingBoss : DataModelBase {
    // Copies of the boss share this one object.
    std::shared_ptr<PitcherParam> Pitcher;
    std::string PitcherCharaId, PitcherSeasonId;
    int TimeLimit = 0;
    int BaseSpeed = 0, RangeSpeed = 0;  // km/h
    // Not filled by the deserializer, so it starts as the middle course alone.
    std::vector<PitchCourse> PitchingCourse{PitchCourse::MIDDLE};
};

/// A stage of special batting, and how it counts.
struct EventSpecialBattingStage : DataModelBase {
    struct ComboRatio {
        int ComboCount = 0;
        int Ratio = 0;  // percent
    };

    int CalcResultScore(BattingResult result) const;
    // Takes the score from CalcResultScore; a combo below 1 adds nothing.
    int CalcBonusScore(int resultScore, int comboCount) const;  // what a combo adds
    int CalcSpecialBonusScore(int resultScore) const;
    int GetRatioFromComboCount(int comboCount) const;  // percent

    EventSpecialBattingBoss EventBoss;
    int Id = 0;
    std::string ResultUrl, ImgURL;
    int UsedEnergyNum = 0;
    int BaseScore = 0;
    // Holds only results that the server listed; CalcResultScore gives 0 for others.
    std::map<BattingResult, int> HitTimingRatio;  // percent
    // Whoever fills this must keep the order, since the lookup stops at the first entry that fits.
    std::vector<ComboRatio> ComboRatioList;       // longest first
    int SpecialBonusRatio = 0;                    // percent
    std::string Seed;
    bool IsFirstTime = false;
    int UIType = 0;
    int ClearScore = 0;
    int MyTeamId = 0;
};

// Both throw for a missing key.

class EventSpecialBattingBossDeserializer
    : public JSONDeserializer<EventSpecialBattingBoss, EventSpecialBattingBossDeserializer> {
protected:
    EventSpecialBattingBoss Deserialize(const JSONElement& jsonElem) override;
};

class EventSpecialBattingStageDeserializer
    : public JSONDeserializer<EventSpecialBattingStage, EventSpecialBattingStageDeserializer> {
protected:
    EventSpecialBattingStage Deserialize(const JSONElement& jsonElem) override;

private:
    static std::map<BattingResult, int> ReadHitTimingRatio(const JSONElement& jsonElem);
    static std::vector<EventSpecialBattingStage::ComboRatio> ReadComboRatio(
        const JSONElement& jsonElem);
};

}  // namespace game
