/*
 * Reads a panel game, its stage, pitchers, panels and points from the server's JSON and answers
 * the questions of the rules about them. StruckoutData::Deserialize is the entry and hands each
 * part to the type that owns it. After that the values are only looked up: a pitcher's parameters
 * against the levels of the stage, his attributes against what is printed on a panel, and counts
 * of broken panels against the rates of ScoreSetting. Numbers of kinds pass through KindOf, so one
 * that is unknown turns into NORMAL.
 */
#include "game/events/panelpitching/StruckoutData.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Text.h"
#include "engine/data/Random.h"
#include "game/app/UtilSystem.h"

namespace game::Struckout {

namespace {

/// NORMAL for a number that the enumeration doesn't have: kinds are places in lists.
template <NamedEnum Kind>
Kind KindOf(int number) {
    return EnumTableOf(Kind()).Find(number) ? static_cast<Kind>(number) : Kind::NORMAL;
}

}  // namespace

// Names

ParameterKind EnumExtention::ToParameterKind(PanelKind kind) {
    // Plain, item and bomb panels all go by control.
    if (kind == PanelKind::SPEED) return ParameterKind::SPEED;
    return kind == PanelKind::CHANGE ? ParameterKind::CHANGE : ParameterKind::CONTROL;
}

std::string EnumExtention::ToStringForSpriteName(PanelKind kind) {
    return ToLower(ToText(kind));
}

std::string EnumExtention::ToStringForSpriteName(SpecialPanelKind kind) {
    // An enumerator can't begin with a digit, so these two names can't be derived from the text of
    // the kind.
    if (kind == SpecialPanelKind::NINTH) return "9th";
    return kind == SpecialPanelKind::TENTH ? "10th" : ToLower(ToText(kind));
}

// Values

StruckoutParam StruckoutParam::Read(const JSONElement& elem) {
    return {elem.getValueInt("param1"), elem.getValueInt("param2"), elem.getValueInt("param3")};
}

int StruckoutParam::GetPitcherParam(ParameterKind kind) const {
    if (kind == ParameterKind::SPEED) return param1;
    return kind == ParameterKind::CONTROL ? param2 : param3;
}

StruckoutParam StruckoutParam::operator+(const StruckoutParam& other) const {
    return {param1 + other.param1, param2 + other.param2, param3 + other.param3};
}

// Pitchers

StruckoutPitcher::StruckoutPitcher(const JSONElement& elem)
    : pitcherParam(elem, "prof"),
      baseParam(StruckoutParam::Read(elem.get("base"))),
      socAddedParam(StruckoutParam::Read(elem.get("param"))),
      boostParam(StruckoutParam::Read(elem.get("boost"))),
      finalParam(socAddedParam + boostParam) {
    // Without the entry specialAttack stays empty; with an unknown number it becomes NORMAL.
    // IsSpecialAttack treats both as having none.
    if (UtilJSON::HasValue(elem, "specialAttack")) {
        specialAttack = KindOf<SpecialPanelKind>(elem.getValueInt("specialAttack"));
    }
    const JSONElement chara = elem.getElement("chara");
    if (!chara.isObject()) return;
    IsSpecialBonusTarget = UtilJSON::HasValue(chara, "isStruckoutSpecialBonus");
    // The path of the pictures is made of all three, so if one is missing the paths stay empty.
    if (chara.ContainsKey("id") && chara.ContainsKey("team") && chara.ContainsKey("season")) {
        ReadPictures(chara);
    }
}

void StruckoutPitcher::ReadPictures(const JSONElement& chara) {
    constexpr int firstWithLeaderPictures = 1301;
    UtilJSON::GetLong(charaId, "id", chara);
    const int season = chara.getValueInt("season");
    // Season 1300, team 3, id 42 and pv 7 give "1300/03/42.jpg?p=7", which is then put below
    // img/thumb/ and, for the large picture, below img/card/. From season 1301 on the large one
    // comes from img/leader/.
    std::string path = fmt::format("{}/{:02}/{}.jpg", season, chara.getValueInt("team"),
                                   chara.getValueString("id"));
    if (chara.ContainsKey("pv")) path += "?p=" + chara.getValueString("pv");
    thumbPath = "img/thumb/" + path;
    thumbPath_Large = (season < firstWithLeaderPictures ? "img/card/" : "img/leader/") + path;
}

// One raised value is enough; zero and negative ones don't count.
bool StruckoutPitcher::IsBoost() const {
    return boostParam.param1 >= 1 || boostParam.param2 >= 1 || boostParam.param3 >= 1;
}

bool StruckoutPitcher::IsSpecialAttack() const {
    return specialAttack && *specialAttack != SpecialPanelKind::NORMAL;
}

// The result is 0, 1 or 2. The combined kinds add two conditions: for SAMURAI_CENTRAL a bonus
// target from the Central League counts 2, and one who meets just one of the conditions counts 1.
int StruckoutPitcher::GetAttributeCount(SpecialPanelKind kind) const {
    using enum SpecialPanelKind;
    const auto league = UtilSystem::GetLeagueType(pitcherParam.Team());
    const int central = league == LEAGUE_TYPE::CENTRAL;
    const int pacific = league == LEAGUE_TYPE::PACIFIC;
    switch (kind) {
        case NORMAL:
            return 1;
        case CENTRAL:
            return central;
        case PACIFIC:
            return pacific;
        case SAMURAI_CENTRAL:
        case TIMESLIP_CENTRAL:
            return IsSpecialBonusTarget + central;
        case SAMURAI_PACIFIC:
        case TIMESLIP_PACIFIC:
            return IsSpecialBonusTarget + pacific;
        default:
            // Items and bombs give 0 for everyone; the remaining special kinds depend on the bonus
            // flag alone.
            return PanelData::IsSpecialPanel(kind) && IsSpecialBonusTarget;
    }
}

PitchType StruckoutPitcher::SelectPitchType(PitchingMode mode) const {
    if (mode == PitchingMode::STRAIGHT) return PitchType::STRAIGHT;
    auto types = pitcherParam.PitchTypeList();
    // RANDOM keeps the straight ball among the candidates. A pitcher who has nothing else falls
    // back to it in CHANGE mode, through the check below.
    if (mode == PitchingMode::CHANGE) std::erase(types, PitchType::STRAIGHT);
    if (types.empty()) return PitchType::STRAIGHT;
    // Relies on Random::Range leaving out its upper end, as an index equal to the size would lie
    // outside the list.
    return types[static_cast<size_t>(Random::Range(0, static_cast<int>(types.size())))];
}

// The stage

void StruckoutStage::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize(*this, elem);
    // The levels aren't among the FIELDS and are read by hand; clearing them keeps a second call
    // from adding to the first.
    levels.clear();
    for (const JSONElement one : elem.getElement("levels")) {
        StruckoutLevel& level = levels.emplace_back();
        UtilJSON::GetInt(level.level, "level", one);
        // A level without values keeps zeros, so any value from 0 up reaches it.
        if (const JSONElement param = one.getElement("param")) {
            level.param = StruckoutParam::Read(param);
        }
    }
}

// Counts the levels before the first that asks for more than the value, plus 1. If they ask for
// 50, 70 and 90, a value of 75 gives 3, and so does exactly 70; 90 gives 4. The levels must come
// in rising order, and it is their place in the list that counts, not their number. Without levels
// the result is 1.
int StruckoutStage::CalculateParamterStage(int value, ParameterKind kind) const {
    const auto reached = std::ranges::find_if(levels, [&](const StruckoutLevel& level) {
        return level.param.GetPitcherParam(kind) > value;
    });
    return 1 + static_cast<int>(reached - levels.begin());
}

int StruckoutStage::GetRandomScalingSpeed() const {
    // Keeps the range from being reversed when the maximum is below the minimum, as with a minimum
    // of 5 and a maximum of 0.
    return Random::Range(minScalingSpeed, std::max(minScalingSpeed, maxScalingSpeed));
}

// Panels

bool PanelData::IsBombPanel(SpecialPanelKind kind) {
    // Depends on the bombs standing together in the enumeration: a new one has to go between these
    // two. GT comes after them and is no bomb.
    return kind >= SpecialPanelKind::BOMB_SINGLE_UP &&
           kind <= SpecialPanelKind::BOMB_MULTI_HORIZONTAL;
}

bool PanelData::IsSpecialPanel(SpecialPanelKind kind) {
    return kind != SpecialPanelKind::NORMAL && kind != SpecialPanelKind::ITEM && !IsBombPanel(kind);
}

// Points

void ScoreSetting::Deserialize(const JSONElement& elem) {
    BasePanelPoint = elem.getValueInt("base");
    StrengthBonus = elem.getValueInt("bonus");
    DoubleBonusRate = elem.getValueInt("rate2");
    TripleBonusRate = elem.getValueInt("rate3");
    QuadraBonusRate = elem.getValueInt("rate4");
    m_special = ReadRates(elem.get("special"));
    m_specialAttack = ReadRates(elem.get("specialAttack"));
    UtilJSON::GetBool(IsSpecialAttackValid, "isSpecialAttackValid", elem);
    for (const JSONElement one : elem.get("order")) {
        // The server counts the order from 1, the game from 0: the rate for order 3 is kept under
        // 2.
        m_order[one.getValueInt("order") - 1] = one.getValueInt("rate");
    }
}

ScoreSetting::Rates ScoreSetting::ReadRates(const JSONElement& list) {
    Rates rates;
    for (const JSONElement one : list) {
        rates[KindOf<SpecialPanelKind>(one.getValueInt("special"))] = one.getValueFloat("rate");
    }
    // Has to come after the loop. Unknown kinds have been stored as NORMAL by then, and their rate
    // would otherwise give points to plain panels.
    rates[SpecialPanelKind::NORMAL] = 0;
    return rates;
}

// A kind without a rate is worth 0. With a base of 100 a rate of 1.5 gives 150; fractions of a
// point are dropped.
int ScoreSetting::Score(const Rates& rates, SpecialPanelKind kind) const {
    const auto found = rates.find(kind);
    const float rate = found == rates.end() ? 0 : found->second;
    const float score = rate * static_cast<float>(BasePanelPoint);
    return static_cast<int>(std::floor(score));
}

// The rate applies to each panel, not to the throw: with a base of 100 and a DoubleBonusRate of 2,
// two panels bring 2 * 2 * 100 = 400. Four or more share one rate, and no panels bring 0.
int ScoreSetting::GetPanelBreakingScore(int count) const {
    const int rate = count <= 1   ? 1
                     : count == 2 ? DoubleBonusRate
                     : count == 3 ? TripleBonusRate
                                  : QuadraBonusRate;
    return count * rate * BasePanelPoint;
}

int ScoreSetting::CalcOverPanelBonusScore(int count) const {
    // Starts at five panels with 5 * 6 - 20 = 10 times the base and grows faster than the count:
    // six bring 22 times, seven 36 times.
    return count < 5 ? 0 : BasePanelPoint * (count * (count + 1) - 20);
}

int ScoreSetting::GetPitcherIndexBonusScore(int orderIndex) const {
    const auto found = m_order.find(orderIndex);
    return found == m_order.end() ? 0 : BasePanelPoint * found->second;
}

// A game

void StruckoutData::Deserialize(const JSONElement& elem) {
    UtilJSON::GetString(TodayTitle, "todayTitle", elem);
    if (const JSONElement stadium = UtilJSON::GetRecord(elem, "stadium"))
        stage.Deserialize(stadium);
    // Earlier throws are added to Restore in the order of the list, and nothing is cleared first,
    // so this expects a fresh object.
    if (const JSONElement state = elem.getElement("state")) {
        for (const JSONElement one : state.getElement("result")) {
            PitchingResult& result = Restore.emplace_back();
            // Turns the server's count from 1 into an index from 0; a throw that names no pitcher
            // is given to the first.
            result.OrderIndex = one.ContainsKey("pitcher") ? one.getValueInt("pitcher") - 1 : 0;
            UtilJSON::GetIntArray(result.DestroyedPanelIds, "panel", one);
        }
    }
    ScoreSetting.Deserialize(elem.get("setting"));
    for (const JSONElement one : elem.get("pitchers")) Pitchers.emplace_back(one);
    // Pitcher() takes the size less 1 as the last index, which would wrap around for an empty
    // list.
    if (Pitchers.empty()) throw std::runtime_error("the game has no pitchers");
    if (const JSONElement one = UtilJSON::GetRecord(elem, "stage")) Stage.Deserialize(one);
    for (const JSONElement one : elem.get("panels")) {
        const int id = one.getValueInt("id");
        // Only panels listed here are enabled. A repeated id replaces the earlier panel, and as
        // MaxPanelId is the number of entries, it equals the highest id only if the ids run from 1
        // without gaps.
        m_IdToPanelData[id] = {id, KindOf<PanelKind>(one.getValueInt("type")),
                               KindOf<SpecialPanelKind>(one.getValueInt("special")), true};
    }
    ItemPanelIncentives =
        UtilJSON::DeserializeMembers<PanelIncentiveData>(elem, "itemPanelIncentive");
}

PanelData StruckoutData::GetPanelData(std::optional<int> id) const {
    const auto found = id ? m_IdToPanelData.find(*id) : m_IdToPanelData.end();
    return found == m_IdToPanelData.end() ? PanelData() : found->second;
}

const StruckoutPitcher& StruckoutData::Pitcher(int orderIndex) const {
    // With nine pitchers, index 12 gives the one at 8. A negative index becomes a huge number in
    // the cast and ends at the last one, too.
    return Pitchers[std::min(static_cast<size_t>(orderIndex), Pitchers.size() - 1)];
}

int StruckoutData::CalcPitcherParameterStage(int orderIndex, ParameterKind kind) const {
    // Uses finalParam, so a boost from the event can lift a pitcher to a higher step.
    return Stage.CalculateParamterStage(Pitcher(orderIndex).finalParam.GetPitcherParam(kind), kind);
}

// The result

void StruckoutResultData::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize(*this, elem);
    // The two lists aren't among the FIELDS and are filled separately.
    lstGetIncentives = UtilJSON::DeserializeMembers<StruckoutIncentive>(elem, "incentives");
    lstNextIncentives = UtilJSON::DeserializeMembers<StruckoutIncentive>(elem, "nextIncentives");
}

std::string StruckoutResultData::GetIncentiveName(size_t index) const {
    // Breaks the line after the word; a text without it stays as it is. An index beyond the list
    // throws.
    return Replace(lstGetIncentives.at(index).text, "達成", "達成\n");
}

std::string StruckoutResultData::UrlOf(const StruckoutIncentive& incentive) {
    return incentive.imgUrl;
}

}  // namespace game::Struckout
