/*
 * Answers, for one mode and one base card, which cards may be used up, how many of them and at
 * what price. IsMaterial refuses the base and sends any other card to the check of the mode; the
 * awakening modes share a check that splits into copies of the player and head coaches, the latter
 * looked up in a table. Limits and prices come from small tables too, with a fallback for what
 * isn't listed. Nothing here changes a card. The base is held by reference, so it must outlive
 * this object, and its current level and rank count at each call.
 */
#include "game/dugout/development/TrainingRules.h"

#include <map>

#include "game/dugout/data/UtilDugout.h"

namespace game {

using enum Dugout::TrainingSelectMode;

namespace {

/// It plays nowhere, supports nobody and isn't supported.
bool IsFree(const Dugout::CharaData& card) {
    return !card.dugout && !card.subdugout && !card.IsStartMember() && !card.isServant &&
           !card.dugoutservant && !card.subdugoutservant && !card.HasServant();
}

}  // namespace

bool TrainingRules::IsMaterial(const CharaData& card) const {
    // Compares the id of the single card, not charaId, so another copy of the same character still
    // reaches the checks below.
    if (card.id == m_base.id) return false;
    switch (m_mode) {
        case NORMAL:
            return CheckNormalTrainingMaterial(card);
        case HEADCOACH:
            return card.isHeadCoach;
        case EVOLUTION:
            return CheckEvolutionMaterial(card);
        case COACH:
            return CheckCoachMaterial(card);
        case SPECIAL:
            return CheckSpecialTrainingMaterial(card);
        // Takes the awakening modes and whatever has no case of its own. A mode outside the
        // awakening range gets false from that check.
        default:
            return CheckAwakeningMaterial(card);
    }
}

bool TrainingRules::CheckNormalTrainingMaterial(const CharaData& card) const {
    // The season matters only for cards with RA, and the last season itself still passes. Others
    // pass whatever their season.
    return !card.isCoach && !card.isHeadCoach && IsFree(card) &&
           (!card.RA || card.season <= m_lastRASeason);
}

bool TrainingRules::CheckEvolutionMaterial(const CharaData& card) const {
    // Integer division drops the last two digits of the season: 1301 and 1304 both give 13 and
    // match, while 1401 gives 14 and doesn't. The base must therefore be of the same hundred as
    // the material.
    return card.isPlayer() && card.rarityRank == m_base.rarityRank && card.lv == card.maxLv &&
           card.RA && card.season >= 1301 && card.season <= 1499 &&
           card.season / 100 == m_base.season / 100;
}

bool TrainingRules::CheckCoachMaterial(const CharaData& card) const {
    // A mascot takes any coach; other bases need one with the same main ability.
    return card.isCoach && (m_base.IsMascot() || card.ShortMainAbi() == m_base.ShortMainAbi());
}

bool TrainingRules::CheckSpecialTrainingMaterial(const CharaData& card) const {
    constexpr int LEAST_RANK = 4, LEAST_HEAD_COACH = 6, FIRST_RA_KEPT = 1501;
    if (!IsFree(card) || card.rarityRank < LEAST_RANK) return false;
    // Head coaches are decided here alone: ranks 4 and 5 passed the line above but fail now, 6 and
    // up pass. The last line then sees only players and coaches.
    if (card.isHeadCoach) return card.rarityRank >= LEAST_HEAD_COACH;
    return !card.isCoach && !(card.RA && card.season >= FIRST_RA_KEPT);
}

bool TrainingRules::CheckAwakeningMaterial(const CharaData& card) const {
    if (m_mode != KAKUSEI_PLAYER)
        return IsAwakeningByHeadCoach(m_mode) && CheckAwakeningHeadCoach(card);
    constexpr int LEAST_LEVEL = 3;
    // The copy has the same charaId as the base but another id, since IsMaterial has refused the
    // base already. limitBreak may be null, so it is tested before its level is read.
    return !card.HasServant() && !card.dugout && !card.subdugout && !card.isServant &&
           !card.dugoutservant && !card.subdugoutservant && card.charaId == m_base.charaId &&
           card.limitBreak && card.limitBreak->lv >= LEAST_LEVEL;
}

/// The further a card is, the fewer ranks of head coaches help, and each needs a way of its own.
bool TrainingRules::CheckAwakeningHeadCoach(const CharaData& card) const {
    // One accepted combination: the base's limit break level, the earliest season of the base, the
    // mode, and the rank of the head coach, exact unless orHigher is set.
    struct Step {
        int level, firstSeason;
        Mode mode;  // NONE: any
        int rank;
        bool orHigher;
    };
    // Rows of the same level are alternatives, and one match is enough. A base at level 7 of
    // season 1601 takes rank 10 in KAKUSEI_HEADCOACH but rank 9 in KAKUSEI_ULTIMATE_HEADCOACH_5;
    // at season 1504 it takes none. Levels without a row, such as 2 or 12, accept no head coach.
    static const std::vector<Step> STEPS = {
        {3, 0, NONE, 7, true},
        {4, 0, NONE, 7, true},
        {5, 1404, NONE, 8, true},
        {6, 1502, NONE, 9, true},
        {7, 1601, KAKUSEI_ULTIMATE_HEADCOACH_5, 9, false},
        {7, 1601, KAKUSEI_HEADCOACH, 10, false},
        {8, 2001, KAKUSEI_DIAMOND_HEADCOACH_2, 10, false},
        {8, 2001, KAKUSEI_ULTIMATE_HEADCOACH_10, 9, false},
        {8, 2001, KAKUSEI_HEADCOACH, 11, false},
        {9, 2104, KAKUSEI_EXTREME_HEADCOACH_3, 11, false},
        {9, 2104, KAKUSEI_DIAMOND_HEADCOACH_5, 10, false},
        {9, 2104, KAKUSEI_HEADCOACH, 12, true},
        {10, 2303, KAKUSEI_DIAMOND_HEADCOACH_8, 10, false},
        {10, 2303, KAKUSEI_EXTREME_HEADCOACH_4, 11, false},
        {10, 2303, KAKUSEI_GLORIOUS_HEADCOACH_2, 12, true},
        {11, 2403, KAKUSEI_EXTREME_HEADCOACH_4, 11, false},
        {11, 2403, KAKUSEI_GLORIOUS_HEADCOACH_2, 12, true},
    };
    // The rows read the base's limit break without a test of their own, so a base without one must
    // leave here.
    if (!card.isHeadCoach || card.HasServant() || !m_base.limitBreak) return false;
    return std::ranges::any_of(STEPS, [&](const Step& step) {
        return step.level == m_base.limitBreak->lv && m_base.season >= step.firstSeason &&
               (step.mode == NONE || step.mode == m_mode) &&
               (card.rarityRank == step.rank || (step.orHigher && card.rarityRank > step.rank));
    });
}

int TrainingRules::GetSelectLimit() const {
    static const std::map<Mode, int> LIMITS = {{KAKUSEI_PLAYER, 1},
                                               {KAKUSEI_HEADCOACH, 1},
                                               {KAKUSEI_ULTIMATE_HEADCOACH_5, 5},
                                               {KAKUSEI_ULTIMATE_HEADCOACH_10, 10},
                                               {KAKUSEI_DIAMOND_HEADCOACH_2, 2},
                                               {KAKUSEI_DIAMOND_HEADCOACH_5, 5},
                                               {KAKUSEI_DIAMOND_HEADCOACH_8, 8},
                                               {KAKUSEI_EXTREME_HEADCOACH_3, 3},
                                               {KAKUSEI_EXTREME_HEADCOACH_4, 4},
                                               {KAKUSEI_EXTREME_HEADCOACH_8, 8},
                                               {KAKUSEI_GLORIOUS_HEADCOACH_2, 2},
                                               {KAKUSEI_GLORIOUS_HEADCOACH_4, 4}};
    constexpr int MOST = 10, RANK_THAT_TAKES_TWO = 5;
    // Evolution depends on the base and not just on the mode, so it is answered before the table:
    // two cards for rank 5, one for any other rank.
    if (m_mode == EVOLUTION) return m_base.rarityRank == RANK_THAT_TAKES_TWO ? 2 : 1;
    const auto limit = LIMITS.find(m_mode);
    // Modes that aren't in the table, such as NORMAL or COACH, allow ten.
    return limit == LIMITS.end() ? MOST : limit->second;
}

bool TrainingRules::CheckSingleUseHeadcoach() const {
    // False just for the head coach awakenings that take several cards at once, such as
    // KAKUSEI_DIAMOND_HEADCOACH_2 with its two.
    return !IsAwakeningByHeadCoach(m_mode) || m_mode == KAKUSEI_HEADCOACH;
}

int TrainingRules::CalcExpense(int count) const {
    // Comes first because the price of an evolution doesn't depend on the count: without this, it
    // would be charged before a card is chosen.
    if (count == 0) return 0;
    return m_mode == EVOLUTION ? CalcRAEvolutionCost(m_base.rarityRank)
                               : UtilDugout::CalcCompoCost(m_base.lv, count);
}

int TrainingRules::CalcRAEvolutionCost(int baseRarityRank) {
    static const std::map<int, int> COSTS = {
        {3, 5000}, {4, 10000}, {5, 30000}, {6, 100000}, {7, 500000}};
    const auto cost = COSTS.find(baseRarityRank);
    // Ranks outside 3 to 7 give 0 rather than an error.
    return cost == COSTS.end() ? 0 : cost->second;
}

Dugout::StrengthenType TrainingRules::GetStrengthenType() const {
    using Dugout::StrengthenType;
    if (m_mode == EVOLUTION) return StrengthenType::EVOLUTION;
    if (m_mode == SPECIAL) return StrengthenType::SP;
    return IsAwakening(m_mode) ? StrengthenType::WAKEUP : StrengthenType::NORMAL;
}

bool TrainingRules::HasMainAbility() const {
    return (m_mode == NORMAL || m_mode == HEADCOACH || m_mode == COACH || m_mode == SUBABI) &&
           CanRaiseMainAbility(m_base);
}

int TrainingRules::GetLimitBreakMaxExp(int rarityRank) {
    constexpr int FIRST = 4, LAST = 19, FIRST_EXP = 100, SECOND_EXP = 300;
    if (rarityRank < FIRST || rarityRank > LAST) return 0;
    // Doubles with each rank after the second: rank 5 gives 300, rank 6 gives 600, rank 7 gives
    // 1200. The bound of 19 keeps the shift at 14 or less, so the result, at most 4915200, fits an
    // int.
    return rarityRank == FIRST ? FIRST_EXP : SECOND_EXP << (rarityRank - FIRST - 1);
}

}  // namespace game
