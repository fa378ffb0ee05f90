/*
 * Builds the refusals for a move in the line-up, with the text for the player if there is one. A
 * refusal by reason takes a fixed text; one with a name and a place fills the pattern.
 */
#include "game/cards/data/MemberChangeCondition.h"

#include "game/app/Debug.h"

namespace game {

namespace {

constexpr const char* CannotMove = "{0}は、{1}には移動できません";

}  // namespace

MemberChangeCondition MemberChangeCondition::Cannot(CannotBecause reason) {
    return {.CanChange = false, .Reason = reason, .ReasonMessage = GetMessage(reason)};
}

MemberChangeCondition MemberChangeCondition::Cannot(std::string_view who, std::string_view toPos) {
    // CanChange and Reason keep their defaults, false and DEFAULT.
    return {.ReasonMessage = fmt::format(fmt::runtime(CannotMove), who, toPos)};
}

std::string MemberChangeCondition::GetMessage(CannotBecause reason) {
    switch (reason) {
        case CannotBecause::DEFAULT:
            return CannotMove;
        case CannotBecause::PITCHER_IS_IN_RECOVER:
            return "調整中の投手のためポジション変更できません";
        // Has a case of its own so that the missing text isn't logged.
        case CannotBecause::NO_DIALOG:
            return {};
    }
    Debug::Log("[DUG:r][MEM_CHANGE] Message is not defined for this reason. {}", ToText(reason));
    return {};
}

}  // namespace game
