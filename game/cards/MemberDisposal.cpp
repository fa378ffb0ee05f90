/*
 * Decides whether a card may be farmed, sold or traded, and words the refusal. A check returns a
 * default condition, which allows, or one with the reason and the text that GetReasonMessage gives
 * for it. Reasons without a text of their own are logged and give an empty string.
 */
#include "game/cards/MemberDisposal.h"

#include "game/app/Debug.h"
#include "game/dugout/data/DugoutData.h"

namespace game {

namespace {

template <class Reason>
std::string Undefined(const char* kind, Reason reason) {
    Debug::LogWarning("[DUG:r][MEM_{}] Message is not defined for this reason. {}", kind,
                      ToText(reason));
    return {};
}

/// The last season whose trained cards may be sold.
int LastSeasonToSell() {
    const auto& top = Dugout::DugoutData::topData;
    // Without top data a constant stands in.
    return top ? top->cannotSellRASeason : Dugout::TopData::FIRST_RA_SEASON_KEPT;
}

}  // namespace

MemberFarmCondition MemberFarmCondition::CheckCanFarm(const Member&) {
    return {};
}

std::string MemberFarmCondition::GetReasonMessage(CannotBecause reason) {
    return Undefined("Farm", reason);
}

MemberSellCondition MemberSellCondition::CheckCanSell(const Member& member) {
    const auto cannot = [](CannotBecause reason) {
        return MemberSellCondition{false, reason, GetReasonMessage(reason)};
    };
    const auto& card = member.Params;
    // Rank comes before training: a trained DIA card of season 1501 gets this reason, whatever the
    // season limit is.
    if (card.RarityRank >= MemberParam::RARITY_RANK_DIA && card.Season >= 1501) {
        return cannot(CannotBecause::HIGH_RARITY);
    }
    // The limit itself may still be sold: with 1501 as the limit, a trained card of lower rank
    // from 1501 goes and one from 1502 stays.
    if (card.RAMember && card.Season > LastSeasonToSell()) {
        return cannot(CannotBecause::NOW_SEASON_RA);
    }
    return {};
}

std::string MemberSellCondition::GetReasonMessage(CannotBecause reason) {
    switch (reason) {
        case CannotBecause::NOW_SEASON_RA:
            return "本年度のRA(進化)選手を手放すことはできません";
        case CannotBecause::HIGH_RARITY:
            return "最高レアリティの選手を手放すことはできません";
        case CannotBecause::HIGH_RARITY_EXT:
            return "DIAMONDレア以上の選手を手放すことはできません";
        default:
            return Undefined("SELL", reason);
    }
}

MemberTradeCondition MemberTradeCondition::CheckCanTrade(const Member& member) {
    // A trained card of 1202 may be traded, one of 1301 may not.
    if (!member.Params.RAMember || member.Params.Season < 1301) return {};
    const auto reason = CannotBecause::RA_From2013On;
    return {false, reason, GetReasonMessage(reason)};
}

std::string MemberTradeCondition::GetReasonMessage(CannotBecause reason) {
    if (reason != CannotBecause::RA_From2013On) return Undefined("Trade", reason);
    return "2013年度版以降のRAと、その進化選手はトレード要員に設定できません";
}

}  // namespace game
