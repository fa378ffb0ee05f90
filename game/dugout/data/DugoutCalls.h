#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

#include "game/app/Calls.h"
#include "game/dugout/data/DugoutSlots.h"
#include "game/dugout/data/ServantData.h"
#include "game/ui/Ask.h"

namespace game {

class SubDugoutReinforce;
class SubDugoutRule;

namespace Dugout {
struct SubAbility;
}  // namespace Dugout

/// What cards and the dugout's records need of screens that stand above them. While nobody has
/// filled one in, there is no bonus and no dialog, and whoever waits for a dialog goes on at once.
struct DugoutCalls {
    using Chara = Dugout::Chara;
    using CharaList = Dugout::CharaList;
    using Callback = std::function<void()>;           // may be empty
    using SelectCallback = std::function<void(int)>;  // may be empty; -1: closed without a choice

    // The team on the screen, with changes that aren't saved yet. Null while no dugout shows one.

    static inline const Dugout::LineupMap* (*GetLineup)() = []() -> const Dugout::LineupMap* {
        return nullptr;
    };
    static inline const Dugout::PositionMap* (*GetPosLineup)() =
        []() -> const Dugout::PositionMap* { return nullptr; };

    // Sub abilities of a card

    /// The callback gets the place of the chosen one.
    static inline void (*ShowForgetDialog)(const std::vector<Dugout::SubAbility>& subAbs,
                                           SelectCallback onClose) =
        [](const std::vector<Dugout::SubAbility>&, SelectCallback onClose) {
            if (onClose) onClose(-1);
        };
    /// Lets a card of the training camp forget it.
    static inline ServerAnswer (*RequestForgetSubAbilityAtCamp)(int subAbId,
                                                                const std::string& ucId) =
        [](int, const std::string&) { return ServerAnswer(); };

    // The cup's rules and reinforcements. They are kept where they are read.

    static inline std::shared_ptr<SubDugoutRule> (*ReadCupRules)(
        const JSONElement& subDugoutRules) = [](const JSONElement&) {
        return std::shared_ptr<SubDugoutRule>();
    };
    static inline std::shared_ptr<SubDugoutReinforce> (*ReadCupReinforce)(
        const JSONElement& reinforce) = [](const JSONElement&) {
        return std::shared_ptr<SubDugoutReinforce>();
    };
    /// Both.
    static inline void (*ForgetCupRules)() = [] {};
    static inline void (*ApplySoloRuleParams)(Dugout::CharaData& card) = [](Dugout::CharaData&) {};
    static inline void (*ApplyTeamRuleParams)(const CharaList& cards,
                                              const Dugout::LineupMap& order) =
        [](const CharaList&, const Dugout::LineupMap&) {};
    static inline bool (*IsTeamRuleEnable)(const CharaList& cards) = [](const CharaList&) {
        return false;
    };
    static inline bool (*IsFollowMainRuleChara)(const Dugout::CharaData& card) =
        [](const Dugout::CharaData&) { return false; };
    static inline bool (*IsFollowSubRuleChara)(const Dugout::CharaData& card) =
        [](const Dugout::CharaData&) { return false; };
    /// Every reinforcement is used.
    static inline bool (*IsReinforce)() = [] { return false; };
    /// What rules and reinforcements add to a team of these cards: CalcTeamRuleCapa,
    /// GetReinforceParam(TOTAL_CAPA) and GetReinforceCapa together.
    static inline int64_t (*GetCupCapa)(const CharaList& cards) = [](const CharaList&) {
        return int64_t(0);
    };
};

}  // namespace game
