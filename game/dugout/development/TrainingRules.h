#pragma once

#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/StrengthenCheckData.h"
#include "game/dugout/data/TrainingSelectMode.h"

namespace game {

/// What a way to develop a card takes: which cards, how many, and how much money.
class TrainingRules {
public:
    using CharaData = Dugout::CharaData;
    using Mode = Dugout::TrainingSelectMode;

    /// `cannotSellRASeason`: trainable cards are material up to that season.
    TrainingRules(Mode mode, const CharaData& base, int cannotSellRASeason)
        : m_mode(mode), m_base(base), m_lastRASeason(cannotSellRASeason) {}

    /// Whether that card may be used up. The base card never is.
    bool IsMaterial(const CharaData& card) const;
    int GetSelectLimit() const;
    /// Rare head coaches must come alone then.
    bool CheckSingleUseHeadcoach() const;
    static bool IsHeadCoachSSOrOver(const CharaData& card) {
        return card.isHeadCoach && card.rarityRank > 5;
    }

    int CalcExpense(int count) const;
    static int CalcRAEvolutionCost(int baseRarityRank);

    Dugout::StrengthenType GetStrengthenType() const;
    /// Of the reply's effect: "evolution" or "compo".
    std::string GetTypeKey() const { return m_mode == Mode::EVOLUTION ? "evolution" : "compo"; }

    /// With the list of materials the main ability is one tap away.
    bool HasMainAbility() const;

    static bool IsAwakening(Mode mode) {
        return mode >= Mode::KAKUSEI_PLAYER && mode < Mode::SERVANT_RA;
    }
    static bool IsAwakeningByHeadCoach(Mode mode) {
        return IsAwakening(mode) && mode != Mode::KAKUSEI_PLAYER;
    }
    /// Whether a card has a main ability that magazines can raise.
    static bool CanRaiseMainAbility(const CharaData& card) {
        return !card.RA || (card.season >= 1401 && card.season <= 1404);
    }
    /// What fills one level of the limit break.
    static int GetLimitBreakMaxExp(int rarityRank);

private:
    bool CheckNormalTrainingMaterial(const CharaData& card) const;
    bool CheckSpecialTrainingMaterial(const CharaData& card) const;
    bool CheckEvolutionMaterial(const CharaData& card) const;
    bool CheckCoachMaterial(const CharaData& card) const;
    bool CheckAwakeningMaterial(const CharaData& card) const;
    bool CheckAwakeningHeadCoach(const CharaData& card) const;

    Mode m_mode;
    const CharaData& m_base;
    int m_lastRASeason;
};

}  // namespace game
