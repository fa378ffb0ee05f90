#pragma once

#include <string>
#include <vector>

#include "engine/data/Date.h"
#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/DugoutSlots.h"

namespace game {

class JSONElement;

/// The rules of the cup's team. A card that meets a single rule gains strength by itself; an
/// all-containing rule asks something of the whole team, and strengthens all of it. There is one
/// set of them, the last that was read.
class SubDugoutRule {
public:
    using CharaData = Dugout::CharaData;
    using CharaList = Dugout::CharaList;

    static constexpr int PARAM_MAX = 3;
    static constexpr int NO_PROFILE_PARAM = -1;

    INNER_ENUM(COMPARISON, EQUAL = 0, MORE, LESS, BETWEEN)
    INNER_ENUM(CONDITION, IN_RANGE = 0, FILL_ALL)
    INNER_ENUM(RuleType, NONE = 0, TEAM, COST, SINGLE_RULE)

    /// One condition on a value of the card.
    struct RuleKeyValuePair {
        explicit RuleKeyValuePair(const JSONElement& pair);

        bool Fits(int value, int reference) const;
        bool FitsAll(int value) const;
        bool Lists(int value) const;  // among the values

        std::string Key;
        std::vector<int> Values;  // for BETWEEN 2530: 25 to 30
        COMPARISON Comparison = COMPARISON::EQUAL;
        CONDITION Condition = CONDITION::IN_RANGE;
    };

    struct Single {
        explicit Single(const JSONElement& rule);

        bool IsFollowRule(const CharaData& card) const;
        int GetAddParam1() const { return m_AddParams[0]; }
        int GetAddParam2() const { return m_AddParams[1]; }
        int GetAddParam3() const { return m_AddParams[2]; }

        std::vector<RuleKeyValuePair> m_KeyValuePairList;  // all must hold
        std::array<int, PARAM_MAX> m_AddParams{};          // percent
    };

    struct AllContainingIs {
        explicit AllContainingIs(const JSONElement& rule);

        /// Whether the card does its part. That marks it, and decides nothing.
        bool IsFollowRule(const CharaData& card) const;
        bool IsFollowMainRule(const CharaList& mainCharas) const;
        int GetAddTotalCapa() const { return AddTotalCapa; }
        RuleType GetRuleType() const { return m_RuleType; }
        std::vector<int> GetRuleTeams() const;  // clubs that it names
        int TotalCost(const CharaList& mainCharas) const;

        std::vector<RuleKeyValuePair> m_KeyValuePairList;
        int AddTotalCapa = 0;  // percent
        RuleType m_RuleType = RuleType::NONE;

    private:
        bool IsFollowMainRule_Team(const CharaList& mainCharas) const;
        bool IsFollowMainRule_Other(const CharaList& mainCharas) const;
        bool IsFollowMainRule_TotalParam(const CharaList& mainCharas) const;
    };

    /// Reads them, in place of the old ones.
    explicit SubDugoutRule(const JSONElement& jElem);
    static void RemoveAll();

    static const std::vector<std::string>& GetMainRuleTitles() { return m_MainRuleTitles; }
    static const std::vector<std::string>& GetSubRuleTitles() { return m_SubRuleTitles; }
    static std::vector<int> GetContainingIsRuleTeams();
    static RuleType GetTeamRuleType();  // that of the first one
    static int GetTotalCost(const CharaList& cards);

    static int64_t CalcTeamRuleCapa(const CharaList& mainCharas);  // what the whole team gains
    static bool IsTeamRuleEnable(const CharaList& mainCharas);
    static void ApplySoloRuleParams(CharaData& card);
    /// Of several rules a card shows the last one's gain.
    static void ApplyTeamRuleParams(const CharaList& lstAllChara, const Dugout::LineupMap& lineup);
    static bool IsFollowSubRuleChara(const CharaData& card);
    static bool IsFollowMainRuleChara(const CharaData& card);

    /// What a card has under a rule's key; NO_PROFILE_PARAM when it has nothing there.
    static int GetProfileParam(const std::string& key, const CharaData& card);
    static bool HasBirthDay(const CharaData& card);
    static bool HasUniformNo(const CharaData& card);
    static int GetAge(const Date& birthDate, const Date& today);
    static int GetPrefsGroup(int prefs);  // the part of the country; 0: none

private:
    static inline std::vector<Single> m_SingleRules;
    static inline std::vector<AllContainingIs> m_AllContainingIsRules;
    static inline std::vector<std::string> m_MainRuleTitles, m_SubRuleTitles;
};

}  // namespace game
