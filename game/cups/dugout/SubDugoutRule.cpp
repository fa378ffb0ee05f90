/*
 * Reads the cup's rules from JSON, tests cards and line-ups against them, and works out the
 * strength they add. Constructing a SubDugoutRule fills static lists that the static methods then
 * read, so a new reading replaces the rules for all callers. In a test, a condition's key picks a
 * getter from a table, the getter gives a number or None, and that number is held against the
 * condition's values. Single rules add percentages to one card's three values; all-containing
 * rules judge the line-up first and then strengthen it as a whole. The gains are handed to the
 * cards by SetSoloRule and SetTeamRule.
 */
#include "game/cups/dugout/SubDugoutRule.h"

#include <algorithm>
#include <charconv>
#include <map>
#include <optional>
#include <tuple>

#include "game/data/JSONElement.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutCalls.h"

namespace game {

using namespace Dugout;

namespace {

// The object that ReadCupRules returns has no data of its own. The rules stay in the static lists
// after it is gone, until RemoveAll or the next reading.
FILL_CALLS(
    DugoutCalls::ReadCupRules =
        [](const JSONElement& rules) { return std::make_shared<SubDugoutRule>(rules); },
    DugoutCalls::ApplySoloRuleParams = &SubDugoutRule::ApplySoloRuleParams,
    DugoutCalls::ApplyTeamRuleParams = &SubDugoutRule::ApplyTeamRuleParams,
    DugoutCalls::IsTeamRuleEnable = &SubDugoutRule::IsTeamRuleEnable,
    DugoutCalls::IsFollowMainRuleChara = &SubDugoutRule::IsFollowMainRuleChara,
    DugoutCalls::IsFollowSubRuleChara = &SubDugoutRule::IsFollowSubRuleChara)

constexpr int None = SubDugoutRule::NO_PROFILE_PARAM;

template <class Record>
std::vector<Record> ReadEach(const JSONElement& object, std::string_view key) {
    std::vector<Record> records;
    const JSONElement list = object.getElement(key);
    // A missing list means no records, and empty elements within a list are passed over, so a
    // Record constructor gets an element that exists.
    if (!list) return records;
    for (const JSONElement record : list) {
        if (record) records.emplace_back(record);
    }
    return records;
}

int Percent(int value, int percent) {
    // Widened before the multiplication, so that a large value can't overflow int. The division
    // drops the fraction: 5 percent of 1234 is 61.
    return int(int64_t(value) * percent / 100);
}

/// Nothing also when only the day is known: the year is 0 then.
std::optional<Date> Born(const CharaData& card) {
    if (!SubDugoutRule::HasBirthDay(card) || !card.prof) return std::nullopt;
    const auto date = Date::Parse(card.prof->bd);
    return date && date->year > 0 ? date : std::nullopt;
}

int BirthDay(const CharaData& card, int Date::*part) {
    const auto born = Born(card);
    // The pointer to member chooses year, month or day, so the three keys share one check for an
    // unknown birthday.
    return born ? (*born).*part : None;
}

int Age(const CharaData& card) {
    const auto born = Born(card);
    return born ? SubDugoutRule::GetAge(*born, Date::Local(Date::Now())) : None;
}

int Uniform(const CharaData& card) {
    if (!SubDugoutRule::HasUniformNo(card)) return None;
    const std::string& text = card.uniform;
    int number = 0;
    const char* end = text.data() + text.size();
    const auto read = std::from_chars(text.data(), end, number);
    // The whole text must be a number: "07" gives 7, while "12a" stops before the end and gives
    // None. An empty text counts as 0, not as None. A number too large for int gives None through
    // read.ec.
    return text.empty() || (read.ec == std::errc() && read.ptr == end) ? number : None;
}

int LastDigit(int value) {
    // 25 gives 5, and an unknown value stays None.
    return value == None ? None : value % 10;
}

using Getter = int (*)(const CharaData& card);

// The field is a template argument, so each use is a plain function without captures that fits
// into the Getter table.
template <int CharaProfile::*MEMBER>
int Profile(const CharaData& card) {
    return card.prof ? (*card.prof).*MEMBER : None;
}

template <int CharaRecord::*MEMBER>
int Record(const CharaData& card) {
    return card.rec ? (*card.rec).*MEMBER : None;
}

// The table gives r1, r2 and r3 a second time as "homerun", "bunt" and "steal". Under those names
// they count for batters alone, and other cards have None.
template <int CharaRecord::*MEMBER>
int BatterRecord(const CharaData& card) {
    return card.IsBatter() ? Record<MEMBER>(card) : None;
}

// Rules name a card's values by these keys. A key that is missing here makes GetProfileParam
// return None, and a card tested on it then fails the condition. A getter must return None, not 0,
// for what a card doesn't have, since 0 is compared like any other number.
const std::map<std::string, Getter, std::less<>> Profiles = {
    {"by", [](const CharaData& card) { return BirthDay(card, &Date::year); }},
    {"bm", [](const CharaData& card) { return BirthDay(card, &Date::month); }},
    {"bd", [](const CharaData& card) { return BirthDay(card, &Date::day); }},
    {"bdu", [](const CharaData& card) { return LastDigit(BirthDay(card, &Date::day)); }},
    {"age", Age},
    {"h", Profile<&CharaProfile::h>},
    {"w", Profile<&CharaProfile::w>},
    {"bp", Profile<&CharaProfile::bp>},
    {"bpg",
     [](const CharaData& card) {
         return card.prof ? SubDugoutRule::GetPrefsGroup(card.prof->bp) : None;
     }},
    {"bhand", Profile<&CharaProfile::bhand>},
    {"phand", Profile<&CharaProfile::phand>},
    {"pcnt",
     [](const CharaData& card) {
         return card.IsPitcher() && card.prof ? int(card.prof->ptype.size()) : None;
     }},
    {"games", Record<&CharaRecord::games>},
    {"r1", Record<&CharaRecord::r1>},
    {"r2", Record<&CharaRecord::r2>},
    {"r3", Record<&CharaRecord::r3>},
    {"avg", [](const CharaData& card) { return card.rec ? int(card.rec->avg) : None; }},
    {"homerun", BatterRecord<&CharaRecord::r1>},
    {"bunt", BatterRecord<&CharaRecord::r2>},
    {"steal", BatterRecord<&CharaRecord::r3>},
    {"rarity", [](const CharaData& card) { return card.rarity; }},
    {"rarityRank", [](const CharaData& card) { return card.rarityRank; }},
    {"season", [](const CharaData& card) { return card.season; }},
    {"team", [](const CharaData& card) { return card.team; }},
    {"ob", [](const CharaData& card) { return int(card.ob); }},
    {"ability", [](const CharaData& card) { return card.AbilityCategoryId(); }},
    {"prize", [](const CharaData& card) { return int(card.prize); }},
    {"cost", [](const CharaData& card) { return card.cost; }},
    {"timeSlip", [](const CharaData& card) { return int(card.timeslip); }},
    {"uniformNo", Uniform},
    {"uniformNoUnder", [](const CharaData& card) { return LastDigit(Uniform(card)); }},
    {"position",
     [](const CharaData& card) { return card.IsBatter() ? int(card.Positions.size()) : None; }},
};

/// "btage" is "age".
std::string WithoutMark(std::string key) {
    // One spelling is removed, wherever it stands and however often. If the key holds "bt", a "BT"
    // in it stays.
    const std::string_view mark = key.find("bt") != std::string::npos ? "bt" : "BT";
    for (size_t at; (at = key.find(mark)) != std::string::npos;) key.erase(at, mark.size());
    return key;
}

}  // namespace

// Conditions

SubDugoutRule::RuleKeyValuePair::RuleKeyValuePair(const JSONElement& pair) {
    UtilJSON::GetString(Key, "key", pair);
    // "values" may be a list or a single number. A lone 5 becomes a list of one, so the tests deal
    // with lists alone.
    if (pair.getElement("values")) {
        UtilJSON::GetIntArray(Values, "values", pair);
    } else if (pair.ContainsKey("values")) {
        Values = {pair.getValueInt("values")};
    }
    // Both start at 0, which is EQUAL and IN_RANGE. The numbers are cast unchecked; Fits treats a
    // comparison that it doesn't know as EQUAL.
    int comparison = 0, condition = 0;
    UtilJSON::GetInt(comparison, "comparison", pair);
    UtilJSON::GetInt(condition, "condition", pair);
    Comparison = COMPARISON(comparison);
    Condition = CONDITION(condition);
}

bool SubDugoutRule::RuleKeyValuePair::Fits(int value, int reference) const {
    switch (Comparison) {
        case COMPARISON::MORE:
            return value >= reference;
        case COMPARISON::LESS:
            return value <= reference;
        case COMPARISON::BETWEEN:
            // One number holds both bounds, and both belong to the range: 2530 gives 2530 / 100 =
            // 25 and 2530 % 100 = 30, so 30 fits and 31 doesn't. The upper bound can't go beyond
            // 99.
            return value >= reference / 100 && value <= reference % 100;
        default:
            return value == reference;
    }
}

bool SubDugoutRule::RuleKeyValuePair::FitsAll(int value) const {
    // An empty list fits any value. With MORE and the values 20 and 30 a card needs at least 30,
    // since both must fit.
    return std::ranges::all_of(Values, [&](int reference) { return Fits(value, reference); });
}

bool SubDugoutRule::RuleKeyValuePair::Lists(int value) const {
    return std::ranges::find(Values, value) != Values.end();
}

int SubDugoutRule::GetProfileParam(const std::string& key, const CharaData& card) {
    const auto profile = Profiles.find(key);
    return profile == Profiles.end() ? None : profile->second(card);
}

bool SubDugoutRule::HasBirthDay(const CharaData& card) {
    return !card.IsMascot() && !card.isRarevove && !card.isCoach;
}

// Not the same cards as in HasBirthDay: a coach may have a number but no birthday, and a
// silhouette the other way round.
bool SubDugoutRule::HasUniformNo(const CharaData& card) {
    return !card.IsMascot() && !card.isRarevove && !card.IsSilhouette();
}

int SubDugoutRule::GetAge(const Date& birthDate, const Date& today) {
    // The tuples compare the month first, then the day. Born on 15 June 1990, a player is 30 - 1 =
    // 29 on 14 June 2020, and 30 a day later.
    const bool isBefore =
        std::tie(today.month, today.day) < std::tie(birthDate.month, birthDate.day);
    return today.year - birthDate.year - int(isBefore);
}

int SubDugoutRule::GetPrefsGroup(int prefs) {
    // The last number of each part, in rising order as lower_bound needs it. It finds the first
    // entry that is not below prefs: 14 stops at place 1 and gives 2, while 15 goes on to 23 at
    // place 2 and gives 3.
    constexpr std::array LAST = {7, 14, 23, 30, 35, 39, 47};
    // Without this check 48 would run past the end and give an eighth part.
    if (prefs < 1 || prefs > LAST.back()) return 0;
    return int(std::ranges::lower_bound(LAST, prefs) - LAST.begin()) + 1;
}

// Single rules

SubDugoutRule::Single::Single(const JSONElement& rule)
    : m_KeyValuePairList(ReadEach<RuleKeyValuePair>(rule, "kvp")) {
    const JSONElement bonuses = rule.getElement("bonuses");
    // A rule without bonuses can still be met; it then adds 0 percent.
    if (!bonuses) return;
    for (int i = 0; i < PARAM_MAX; ++i) {
        // The keys count from 1: "addP1" goes to place 0.
        UtilJSON::GetInt(m_AddParams[size_t(i)], fmt::format("addP{}", i + 1), bonuses);
    }
}

bool SubDugoutRule::Single::IsFollowRule(const CharaData& card) const {
    if (card.IsMascot()) return false;
    // All conditions must hold, but one fitting value is enough for each, unlike FitsAll. With
    // BETWEEN and the values 2024 and 3539, an age of 36 passes by the second. A rule without
    // conditions suits any card but a mascot, and a condition without values suits none.
    return std::ranges::all_of(m_KeyValuePairList, [&card](const RuleKeyValuePair& pair) {
        const int value = GetProfileParam(WithoutMark(pair.Key), card);
        // None is ruled out before the comparison, because -1 would pass a LESS condition.
        return value != None && std::ranges::any_of(pair.Values, [&](int reference) {
                   return pair.Fits(value, reference);
               });
    });
}

// All-containing rules

SubDugoutRule::AllContainingIs::AllContainingIs(const JSONElement& rule)
    : m_KeyValuePairList(ReadEach<RuleKeyValuePair>(rule, "kvp")) {
    if (const JSONElement bonuses = rule.getElement("bonuses")) {
        UtilJSON::GetInt(AddTotalCapa, "addTotalCapa", bonuses);
    }
    if (m_KeyValuePairList.empty()) return;
    // The last condition's key decides how the whole rule is judged. A rule without conditions
    // keeps NONE.
    const std::string& key = m_KeyValuePairList.back().Key;
    m_RuleType = key == "team"   ? RuleType::TEAM
                 : key == "cost" ? RuleType::COST
                                 : RuleType::SINGLE_RULE;
}

bool SubDugoutRule::AllContainingIs::IsFollowRule(const CharaData& card) const {
    if (card.IsMascot()) return false;
    bool follows = true;
    for (const RuleKeyValuePair& pair : m_KeyValuePairList) {
        const int value = GetProfileParam(pair.Key, card);
        if (value == None) return false;
        // A cost limit concerns the team's sum, which one card can't settle. Having a value under
        // the first key is enough.
        if (m_RuleType == RuleType::COST) return true;
        if (m_RuleType == RuleType::TEAM) {
            // Such a card is not marked, yet IsFollowMainRule_Team passes over it, so it doesn't
            // break the rule for the team either.
            if (card.isIgnoreMainRule) return false;
            if (pair.Condition == CONDITION::IN_RANGE) follows = follows && pair.FitsAll(value);
            if (pair.Condition == CONDITION::FILL_ALL) follows = follows && pair.Lists(value);
        } else {
            follows = follows && pair.FitsAll(value);
        }
    }
    return follows;
}

bool SubDugoutRule::AllContainingIs::IsFollowMainRule(const CharaList& mainCharas) const {
    switch (m_RuleType) {
        case RuleType::TEAM:
            return IsFollowMainRule_Team(mainCharas);
        case RuleType::COST:
            return IsFollowMainRule_TotalParam(mainCharas);
        case RuleType::SINGLE_RULE:
            return IsFollowMainRule_Other(mainCharas);
        default:
            // NONE is a rule without conditions, which any team meets.
            return true;
    }
}

/// Every listed value must stand in the team, if the pair says so.
bool SubDugoutRule::AllContainingIs::IsFollowMainRule_Team(const CharaList& mainCharas) const {
    // This can only turn from true to false, so the loops may run on after a failure without
    // changing the answer.
    bool follows = true;
    for (const RuleKeyValuePair& pair : m_KeyValuePairList) {
        const bool isRange = pair.Condition == CONDITION::IN_RANGE;
        // The values that no card has supplied yet. A range asks for no particular value, so
        // nothing is missing from the start.
        std::vector<int> missing = isRange ? std::vector<int>() : pair.Values;
        for (const Chara& card : mainCharas) {
            if (!card || card->IsMascot() || card->isIgnoreMainRule) continue;
            const int value = GetProfileParam(pair.Key, *card);
            if (value == None) follows = false;
            if (isRange) {
                follows = follows && pair.FitsAll(value);
            } else if (pair.Condition == CONDITION::FILL_ALL) {
                follows = follows && pair.Lists(value);
                const auto found = std::ranges::find(missing, value);
                // Takes out one entry per card. For the values 3 and 5, cards with 3, 3 and 5
                // leave nothing missing and the rule holds; cards with 3 and 3 leave the 5, and it
                // fails. A value listed twice needs two cards.
                if (found != missing.end()) missing.erase(found);
            }
        }
        follows = follows && missing.empty();
    }
    return follows;
}

bool SubDugoutRule::AllContainingIs::IsFollowMainRule_Other(const CharaList& mainCharas) const {
    for (const RuleKeyValuePair& pair : m_KeyValuePairList) {
        for (const Chara& card : mainCharas) {
            if (!card || card->IsMascot()) continue;
            const int value = GetProfileParam(pair.Key, *card);
            // One card that is unknown or doesn't fit fails the whole team. Empty places and
            // mascots are passed over, so a line-up of nothing else passes.
            if (value == None || !pair.FitsAll(value)) return false;
        }
    }
    return true;
}

bool SubDugoutRule::AllContainingIs::IsFollowMainRule_TotalParam(
    const CharaList& mainCharas) const {
    for (const RuleKeyValuePair& pair : m_KeyValuePairList) {
        // Starts anew for each condition, so two conditions don't share a sum.
        int64_t sum = 0;
        for (const Chara& card : mainCharas) {
            if (!card || card->IsMascot()) continue;
            const int value = GetProfileParam(pair.Key, *card);
            // With one unknown value the sum would come out too low, so the rule fails instead.
            if (value == None) return false;
            sum += value;
        }
        // Values are upper limits here, whatever Comparison says, and the smallest decides: a sum
        // of 110 fails against 100 and 120, while exactly 100 passes.
        if (std::ranges::any_of(pair.Values, [sum](int most) { return sum > most; })) return false;
    }
    return true;
}

std::vector<int> SubDugoutRule::AllContainingIs::GetRuleTeams() const {
    std::vector<int> teams;
    for (const RuleKeyValuePair& pair : m_KeyValuePairList) {
        if (pair.Key != "team") continue;
        for (const int team : pair.Values) {
            // Keeps the order in which the rule names them and drops repeats.
            if (std::ranges::find(teams, team) == teams.end()) teams.push_back(team);
        }
    }
    return teams;
}

int SubDugoutRule::AllContainingIs::TotalCost(const CharaList& mainCharas) const {
    int sum = 0;
    for (const RuleKeyValuePair& pair : m_KeyValuePairList) {
        for (const Chara& card : mainCharas) {
            if (!card || card->IsMascot()) continue;
            const int value = GetProfileParam(pair.Key, *card);
            // An unknown value is left out here, while IsFollowMainRule_TotalParam fails because
            // of it. The total can therefore be shown for a team that doesn't meet the rule.
            if (value != None) sum += value;
        }
    }
    return sum;
}

// All of them

SubDugoutRule::SubDugoutRule(const JSONElement& jElem) {
    m_SingleRules = ReadEach<Single>(jElem, "single");
    m_AllContainingIsRules = ReadEach<AllContainingIs>(jElem, "allContainingIs");
    // Cleared before the early return below, or the titles of the former rules would stay when the
    // new ones bring no texts.
    m_MainRuleTitles.clear();
    m_SubRuleTitles.clear();
    const JSONElement texts = jElem.getElement("ruleText");
    if (!texts) return;
    if (texts.ContainsKey("mainRule")) {
        m_MainRuleTitles.push_back(texts.getValueString("mainRule"));
    }
    UtilJSON::GetStringArray(m_SubRuleTitles, "subRule", texts);
}

void SubDugoutRule::RemoveAll() {
    m_SingleRules.clear();
    m_AllContainingIsRules.clear();
    m_MainRuleTitles.clear();
    m_SubRuleTitles.clear();
}

std::vector<int> SubDugoutRule::GetContainingIsRuleTeams() {
    std::vector<int> all;
    for (const AllContainingIs& rule : m_AllContainingIsRules) {
        for (const int team : rule.GetRuleTeams()) {
            // GetRuleTeams has no repeats within one rule; this drops a club that two rules name.
            if (std::ranges::find(all, team) == all.end()) all.push_back(team);
        }
    }
    return all;
}

SubDugoutRule::RuleType SubDugoutRule::GetTeamRuleType() {
    return m_AllContainingIsRules.empty() ? RuleType::NONE
                                          : m_AllContainingIsRules.front().GetRuleType();
}

int SubDugoutRule::GetTotalCost(const CharaList& cards) {
    int sum = 0;
    for (const AllContainingIs& rule : m_AllContainingIsRules) sum += rule.TotalCost(cards);
    return sum;
}

int64_t SubDugoutRule::CalcTeamRuleCapa(const CharaList& mainCharas) {
    int64_t sum = 0;
    for (const AllContainingIs& rule : m_AllContainingIsRules) {
        // All rules that hold add up here, whereas ApplyTeamRuleParams takes the last one alone.
        if (!rule.IsFollowMainRule(mainCharas)) continue;
        for (const Chara& card : mainCharas) {
            if (!card) continue;
            for (const int value : {card->p1, card->p2, card->p3}) {
                // Rounded down value by value, like the gains shown on the cards. At 5 percent,
                // 990, 830 and 650 give 49 + 41 + 32 = 122, while 5 percent of their sum, 2470,
                // would give 123.
                sum += Percent(value, rule.AddTotalCapa);
            }
        }
    }
    return sum;
}

bool SubDugoutRule::IsTeamRuleEnable(const CharaList& mainCharas) {
    return std::ranges::any_of(m_AllContainingIsRules, [&](const AllContainingIs& rule) {
        return rule.IsFollowMainRule(mainCharas);
    });
}

void SubDugoutRule::ApplySoloRuleParams(CharaData& card) {
    std::array<int, PARAM_MAX> add{};
    for (const Single& rule : m_SingleRules) {
        if (!rule.IsFollowRule(card)) continue;
        // Percentages refer to the card's own value and don't build on each other: 1000 under
        // rules of 5 and 10 percent gains 150, not 155.
        add[0] += Percent(card.p1, rule.GetAddParam1());
        add[1] += Percent(card.p2, rule.GetAddParam2());
        add[2] += Percent(card.p3, rule.GetAddParam3());
    }
    // Runs even if no rule holds, and then passes three zeros.
    card.SetSoloRule(add[0], add[1], add[2]);
}

void SubDugoutRule::ApplyTeamRuleParams(const CharaList& lstAllChara, const LineupMap& lineup) {
    // Without team rules the cards are left as they are, and not even set to 0.
    if (m_AllContainingIsRules.empty()) return;
    const CharaList mainCharas = lineup.Cards();
    const AllContainingIs& rule = m_AllContainingIsRules.back();
    // A rule that the line-up doesn't meet counts as 0 percent, so the loops below need no second
    // case.
    const int percent = rule.IsFollowMainRule(mainCharas) ? rule.AddTotalCapa : 0;
    // Zeros go to all cards before the line-up gets its gain. The other way round, they would wipe
    // out the gain of the cards that stand in both lists.
    for (const Chara& card : lstAllChara) card->SetTeamRule(0, 0, 0);
    for (const Chara& card : mainCharas) {
        card->SetTeamRule(Percent(card->p1, percent), Percent(card->p2, percent),
                          Percent(card->p3, percent));
    }
}

bool SubDugoutRule::IsFollowSubRuleChara(const CharaData& card) {
    return std::ranges::any_of(m_SingleRules,
                               [&card](const Single& rule) { return rule.IsFollowRule(card); });
}

bool SubDugoutRule::IsFollowMainRuleChara(const CharaData& card) {
    // One matching rule is enough, and the rest of the line-up is not looked at: a card can be
    // marked while the team as a whole fails the rule.
    return std::ranges::any_of(m_AllContainingIsRules, [&card](const AllContainingIs& rule) {
        return rule.IsFollowRule(card);
    });
}

}  // namespace game
