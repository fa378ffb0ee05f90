/*
 * Reads a special batting stage from JSON and works out its points. The stage deserializer has the
 * boss read by its own deserializer, then fills two tables of percentages, one by batting result
 * and one by combo length. The Calc methods use these tables: the result score comes first, and
 * the combo and special bonuses are shares of it. They change nothing in the stage, so the caller
 * adds up the parts.
 */
#include "game/batting/modes/EventSpecialBatting.h"

#include <algorithm>
#include <charconv>
#include <optional>

#include "game/app/Debug.h"

namespace game {

namespace {

// The whole text has to be a number: "12" and "-3" pass, while "12x", "+3" and " 3" give nothing.
std::optional<int> ToInt(const std::string& text) {
    int number = 0;
    const char* const end = text.data() + text.size();
    const auto read = std::from_chars(text.data(), end, number);
    // An empty text needs its own test, because reading stops at its end at once and would look
    // complete.
    if (text.empty() || read.ptr != end) return {};
    return number;
}

}  // namespace

// Points

int EventSpecialBattingStage::CalcResultScore(BattingResult result) const {
    const auto ratio = HitTimingRatio.find(result);
    if (ratio != HitTimingRatio.end()) return ratio->second * BaseScore / 100;
    Debug::LogError("cannot calc score. result = {}", ToText(result));
    return 0;
}

// Takes the first entry that the combo reaches, which is the longest because the list is sorted
// downwards. With 10 at 150 and 5 at 120, a combo of 7 gets 120, and one of 3 gets the plain 100.
int EventSpecialBattingStage::GetRatioFromComboCount(int comboCount) const {
    for (const ComboRatio& combo : ComboRatioList) {
        if (combo.ComboCount <= comboCount) return combo.Ratio;
    }
    return 100;
}

// Gives only the part above 100 percent: 200 points at 120 percent add 200 * 20 / 100 = 40.
int EventSpecialBattingStage::CalcBonusScore(int resultScore, int comboCount) const {
    if (comboCount < 1) return 0;
    return resultScore * (GetRatioFromComboCount(comboCount) - 100) / 100;
}

int EventSpecialBattingStage::CalcSpecialBonusScore(int resultScore) const {
    if (resultScore <= 0 || SpecialBonusRatio <= 0) return 0;
    return resultScore * SpecialBonusRatio / 100;
}

// Reading

EventSpecialBattingBoss EventSpecialBattingBossDeserializer::Deserialize(
    const JSONElement& jsonElem) {
    const JSONElement pitcher = GetJsonFromJson(jsonElem, "pitcher", true);
    EventSpecialBattingBoss boss;
    boss.Pitcher = std::make_shared<PitcherParam>(pitcher, "prof");
    boss.PitcherCharaId = GetStringFromJson(pitcher, "id", true);
    boss.PitcherSeasonId = GetStringFromJson(pitcher, "season", true);
    boss.TimeLimit = GetIntFromJson(jsonElem, "timeLimit", true);
    boss.BaseSpeed = GetIntFromJson(jsonElem, "bS", true);
    boss.RangeSpeed = GetIntFromJson(jsonElem, "rS", true);
    return boss;
}

EventSpecialBattingStage EventSpecialBattingStageDeserializer::Deserialize(
    const JSONElement& jsonElem) {
    const JSONElement boss = GetJsonFromJson(jsonElem, "questBoss", true);
    EventSpecialBattingStage stage;
    stage.EventBoss = EventSpecialBattingBossDeserializer::GetInstance().GetModelFromJson(boss);
    stage.Id = GetIntFromJson(jsonElem, "eventId", true);
    stage.ResultUrl = GetStringFromJson(jsonElem, "resultUrl", true);
    stage.ImgURL = GetStringFromJson(jsonElem, "imgUrl", true);
    stage.UsedEnergyNum = GetIntFromJson(jsonElem, "energy", true);
    stage.BaseScore = GetIntFromJson(jsonElem, "baseScore", true);
    stage.HitTimingRatio = ReadHitTimingRatio(jsonElem);
    stage.ComboRatioList = ReadComboRatio(jsonElem);
    // This key and "start" are read as optional, unlike the others here; a ratio of 0 or less
    // means no special bonus.
    stage.SpecialBonusRatio = GetIntFromJson(jsonElem, "specialBonusRatio", false);
    stage.Seed = GetStringFromJson(jsonElem, "hSeed", true);
    stage.IsFirstTime = GetIntFromJson(jsonElem, "start", false) == 1;
    stage.UIType = GetIntFromJson(jsonElem, "uiType", true);
    // The score to reach is in the boss's element, not in the stage's own.
    stage.ClearScore = GetIntFromJson(boss, "clearScore", true);
    stage.MyTeamId = GetIntFromJson(jsonElem, "teamId", true);
    return stage;
}

std::map<BattingResult, int> EventSpecialBattingStageDeserializer::ReadHitTimingRatio(
    const JSONElement& jsonElem) {
    const char* const name = "hitTimingRatio";
    const JSONElement table = GetJsonFromJson(jsonElem, name, true);
    std::map<BattingResult, int> ratios;
    for (const std::string& key : table.getKeys()) {
        const auto number = ToInt(key);
        if (!number) {
            Debug::Log("{}: \"{}\" is no number", name, key);
        } else if (!EnumTableOf(BattingResult{}).Find(*number)) {
            Debug::LogWarning("Is not defined BattingResult value = {}", *number);
        } else {
            ratios[static_cast<BattingResult>(*number)] = table.getValueInt(key);
        }
    }
    // A table with no usable entry is treated like a missing key, so a stage that was read has at
    // least one ratio.
    if (ratios.empty()) throw JSONKeyNotFoundException(name);
    return ratios;
}

std::vector<EventSpecialBattingStage::ComboRatio>
EventSpecialBattingStageDeserializer::ReadComboRatio(const JSONElement& jsonElem) {
    const char* const name = "comboRatio";
    const JSONElement table = GetJsonFromJson(jsonElem, name, true);
    std::vector<EventSpecialBattingStage::ComboRatio> ratios;
    for (const std::string& key : table.getKeys()) {
        if (const auto count = ToInt(key)) {
            ratios.push_back({*count, table.getValueInt(key)});
        } else {
            Debug::LogError("{}: \"{}\" is no number", name, key);
        }
    }
    if (ratios.empty()) throw JSONKeyNotFoundException(name);
    // GetRatioFromComboCount relies on this order: with 5 in front of 10, a combo of 12 would stop
    // at the ratio for 5.
    std::ranges::sort(ratios, std::greater(), &EventSpecialBattingStage::ComboRatio::ComboCount);
    return ratios;
}

}  // namespace game
