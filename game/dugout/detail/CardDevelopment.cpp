/*
 * Turns the state of one card into yes-or-no answers for the buttons, and into a training mode for
 * awakening by head coaches. The answers are worked out anew at every call from a card held by
 * reference, and nothing here changes that card. Special training, grade and awakening share one
 * limit break level: the first STRENGTHEN_SP_MAX levels are special trainings, and grade and
 * awakening stay shut until these are done.
 */
#include "game/dugout/detail/CardDevelopment.h"

namespace game {

using Rank = MemberParam::RarityRank;
using Dugout::TrainingSelectMode;
using enum TrainingSelectMode;

namespace {

constexpr int LastSeason = 9999;

}  // namespace

bool CardDevelopment::CanStrengthen() const {
    return !IsCoach() && !IsRAOf(1501, 1599);
}

bool CardDevelopment::CanStrengthenByPlayer() const {
    return !IsRAOf(1500, 1899);
}

bool CardDevelopment::CannotSpecialOrAwakeningStrengthen() const {
    return !IsTargetRarity(Rank::RARITY_RANK_A) || IsRAOf(1501, LastSeason) ||
           m_card.season < 1300 || IsCoach();
}

// A card that has had all its special trainings isn't locked, whatever else holds, so the button
// can show as complete instead.
bool CardDevelopment::IsLockSpecialStrengthenButton() const {
    return !IsCompleteSpecialStrengthen() &&
           (!IsTargetRarity(Rank::RARITY_RANK_A) || m_card.lv != m_card.maxLv ||
            m_card.season < 1301 || !m_card.isSpecialTrainingRarity() || IsCoach() ||
            m_card.isSeason15RA());
}

bool CardDevelopment::IsActiveGradeButton() const {
    return IsTargetRarity(Rank::RARITY_RANK_XTR) && IsCompleteSpecialStrengthen();
}

// A card with no grade record counts as not complete, so it can still be raised.
bool CardDevelopment::CanGradeStrengthen() const {
    return !m_card.RA && !IsCompleteGradeStrengthen() && IsActiveGradeButton();
}

bool CardDevelopment::IsLockAwakeningButton() const {
    return !m_card.limitBreak || !IsTargetRarity(Rank::RARITY_RANK_RA) ||
           IsRAOf(1501, LastSeason) || m_card.season < 1300 || !IsCompleteSpecialStrengthen();
}

/// Each year's cards go a little further, and so do rarer ones.
bool CardDevelopment::IsCompleteAwakeningButton() const {
    if (!m_card.limitBreak) return false;
    const int season = m_card.season, level = Level(), rank = m_card.rarityRank;
    if (season <= 1403) return level >= 5;
    if (season <= 1501) return level >= 6;
    if (season <= 1600) return level >= 7;
    // Seasons up to 1600 have returned by now, so the general ceiling bears on later cards alone.
    // With a ceiling of 0, those that have a limit break record count as complete at once.
    if (level >= m_most) return true;
    if (season <= 2000) return level >= 8;
    const bool isSkw = rank >= Rank::RARITY_RANK_SKW;
    // An SKW card of season 2103 is complete at level 9, one of a lower rank at level 8.
    if (season <= 2103) return level > (isSkw ? 8 : 7);
    if (rank >= Rank::RARITY_RANK_HRC && season >= 2403) return level > 11;
    if (rank >= Rank::RARITY_RANK_HRC && season >= 2303) return level > 10;
    if (rank >= Rank::RARITY_RANK_MJS && season >= 2304) return level > 10;
    return level > (rank >= Rank::RARITY_RANK_PRM ? 9 : isSkw ? 8 : 7);
}

TrainingSelectMode CardDevelopment::AwakeningByGlorious() const {
    const bool takesTwo =
        CanAwaken(Rank::RARITY_RANK_MJS, 10) || CanAwaken(Rank::RARITY_RANK_HRC, 11);
    return takesTwo ? KAKUSEI_GLORIOUS_HEADCOACH_2 : KAKUSEI_HEADCOACH;
}

TrainingSelectMode CardDevelopment::AwakeningByExtreme() const {
    // The levels at which AwakeningByGlorious leaves the plain mode are the same here, so the
    // question is passed on and the two stay in step.
    if (AwakeningByGlorious() != KAKUSEI_HEADCOACH) return KAKUSEI_EXTREME_HEADCOACH_4;
    return CanAwaken(Rank::RARITY_RANK_PRM, 9) ? KAKUSEI_EXTREME_HEADCOACH_3 : KAKUSEI_HEADCOACH;
}

TrainingSelectMode CardDevelopment::AwakeningByDiamond() const {
    if (CanAwaken(Rank::RARITY_RANK_MJS, 10)) return KAKUSEI_DIAMOND_HEADCOACH_8;
    if (CanAwaken(Rank::RARITY_RANK_PRM, 9)) return KAKUSEI_DIAMOND_HEADCOACH_5;
    return CanAwaken(Rank::RARITY_RANK_SKW, 8) ? KAKUSEI_DIAMOND_HEADCOACH_2 : KAKUSEI_HEADCOACH;
}

TrainingSelectMode CardDevelopment::AwakeningByUltimate() const {
    // Unlike the other three ranks this one has no plain mode to fall back on.
    return CanAwaken(Rank::RARITY_RANK_SKW, 8) ? KAKUSEI_ULTIMATE_HEADCOACH_10
                                               : KAKUSEI_ULTIMATE_HEADCOACH_5;
}

bool CardDevelopment::IsActiveNGTradeUnlockButton() const {
    return m_card.ngTradePresent && !IsRAOf(1301, LastSeason) && !m_card.IsSilhouette();
}

bool CardDevelopment::IsActiveEvolutionButton() const {
    return IsRAOf(1301, 1499);
}

}  // namespace game
