#pragma once

#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/TrainingSelectMode.h"

namespace game {

/// What may be done to develop a card, by its season, rank, level and limit break.
class CardDevelopment {
public:
    /// Special trainings; awakenings follow.
    static constexpr int STRENGTHEN_SP_MAX = Dugout::CharaLimitBreak::SPECIAL_LEVELS;

    /// `maxFreakOutLevel`: the limit break that no card exceeds yet.
    CardDevelopment(const Dugout::CharaData& card, int maxFreakOutLevel)
        : m_card(card), m_most(maxFreakOutLevel) {}

    bool IsCoach() const { return m_card.isCoach || m_card.isHeadCoach; }
    int Level() const { return m_card.limitBreak ? m_card.limitBreak->lv : 0; }

    bool CanStrengthen() const;
    bool CanStrengthenByPlayer() const;
    bool CanStrengthenByHeadCoach() const { return CanStrengthenByPlayer(); }
    bool CanStrengthenByCoach() const { return !m_card.isServantOnly && CanStrengthenByPlayer(); }

    bool CannotSpecialOrAwakeningStrengthen() const;
    bool IsCompleteSpecialStrengthen() const { return Level() >= STRENGTHEN_SP_MAX; }
    bool IsLockSpecialStrengthenButton() const;

    /// Then raising its grade takes the place of the special training.
    bool IsActiveGradeButton() const;
    bool IsLockGradeButton() const { return m_card.RA; }
    bool IsCompleteGradeStrengthen() const { return m_card.grade && m_card.grade->IsMaxLv(); }
    bool CanGradeStrengthen() const;

    bool IsLockAwakeningButton() const;
    bool IsCompleteAwakeningButton() const;
    bool CheckAwakableLevel(int lbLevel) const { return Level() < m_most && Level() == lbLevel; }
    bool IsTargetRarity(int rank) const { return m_card.rarityRank >= rank; }

    // How head coaches of that rank awaken it. At some levels it takes several of them.

    Dugout::TrainingSelectMode AwakeningByGlorious() const;
    Dugout::TrainingSelectMode AwakeningByExtreme() const;
    Dugout::TrainingSelectMode AwakeningByDiamond() const;
    Dugout::TrainingSelectMode AwakeningByUltimate() const;

    bool IsActiveNGTradeUnlockButton() const;
    bool IsActiveEvolutionButton() const;

private:
    bool CanAwaken(int rank, int lbLevel) const {
        return IsTargetRarity(rank) && CheckAwakableLevel(lbLevel);
    }
    bool IsRAOf(int firstSeason, int lastSeason) const {
        return m_card.RA && m_card.season >= firstSeason && m_card.season <= lastSeason;
    }

    const Dugout::CharaData& m_card;
    int m_most;
};

}  // namespace game
