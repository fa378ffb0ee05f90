/*
 * Answers yes or no about a card, its rarity number or its place, for lists and for actions such
 * as training and swapping. The checks read the card's parameters and change nothing. Questions
 * about positions rest on the entries of Positions, through Plays, PositionOf and the move checks
 * of MemberParam.
 */
#include "game/cards/data/DugoutFilter.h"

#include <algorithm>

#include "game/cards/data/Member.h"

namespace game {

bool DugoutFilter::IsCoach(int rarity) {
    // A coach rarity that isn't covered here would be taken for a player by GetMemberType.
    return (rarity >= RARITY_CPLUS_COACH && rarity <= RARITY_SS_COACH) ||
           rarity == RARITY_HKR_COACH || rarity == RARITY_KWM_COACH;
}

bool DugoutFilter::IsHeadCoach(int rarity) {
    switch (rarity) {
        case RARITY_HKR_HEADCOACH:
        case RARITY_KWM_HEADCOACH:
        case RARITY_APLUS_HEADCOACH:
        case RARITY_ULT_HEADCOACH:
        case RARITY_DIA_HEADCOACH:
            return true;
        default:
            return rarity >= RARITY_C_HEADCOACH && rarity <= RARITY_SS_HEADCOACH;
    }
}

bool DugoutFilter::HighRarityCoach(int rarity) {
    switch (rarity) {
        case RARITY_C:
        case RARITY_CPLUS:
        case RARITY_B:
        case RARITY_C_HEADCOACH:
        case RARITY_CPLUS_HEADCOACH:
        case RARITY_B_HEADCOACH:
        case RARITY_CPLUS_COACH:
        case RARITY_B_COACH:
            return false;
        // Unlisted numbers count as high, so a new low rarity needs a case above.
        default:
            return true;
    }
}

bool DugoutFilter::SpecialTrainingRarity(const Member& member) {
    return HighRarityCoach(member.Params.Rarity);
}

bool DugoutFilter::Season15RA(const Member& member) {
    return member.Params.RAMember && member.Params.Season > 1500;
}

bool DugoutFilter::CheckMainPosition(int position) {
    return (position >= POSITION_1B && position <= POSITION_RF) || PitcherPos(position);
}

bool DugoutFilter::BackupMember(int position) {
    return position == POSITION_DH || position == POSITION_PH ||
           (position >= POSITION_MASCOT1 && position <= POSITION_DO);
}

bool DugoutFilter::CheckProperPosition(const Member& member, RefinePattern pattern) {
    return std::ranges::any_of(member.Params.Positions, [pattern](const std::string& entry) {
        // An entry that can't be read gives position -1 and with it pattern 15, the same as DH.
        return GetPositionPattern(Member::PositionOf(entry)) == pattern;
    });
}

bool DugoutFilter::CheckProperPosition(const Member& member) {
    // A range of one: the card's own place must be among its Positions.
    return member.Params.Plays(member.Params.Pos, member.Params.Pos);
}

bool DugoutFilter::AvailableFielderOrMascot(const Member& member) {
    return member.Params.Plays(POSITION_1B, POSITION_RF) ||
           member.Params.Plays(POSITION_MASCOT1, POSITION_MASCOT2);
}

bool DugoutFilter::SpecialMaterialCheck(const Member& member) {
    const Member::Parameter& card = member.Params;
    if (card.Type == HEADCOACH) return card.RarityRank >= RARITY_RANK_SS;
    // Coaches never qualify, as neither type fits them.
    return card.Type == PLAYER && card.RarityRank >= RARITY_RANK_A && !Season15RA(member);
}

bool DugoutFilter::EvolutionMaterialCheck(const Member& mb, const Member& baseMember) {
    const Member::Parameter &card = mb.Params, &base = baseMember.Params;
    // Seasons are compared by year: 1401 and 1402 both give 14 and fit together, 1301 gives 13.
    return card.RarityRank == base.RarityRank && card.Lv == card.MaxLv && card.RAMember &&
           card.Season > 1300 && card.Season < 1500 && card.Season / 100 == base.Season / 100;
}

bool DugoutFilter::AvailableChange(const Member& mb1, const Member& mb2) {
    const auto rests = [](const Member& member) {
        // A starter who is resting blocks the swap from either side, also when the other card is
        // outside the line-up.
        return member.Params.Pos == POSITION_P1 && !AvailablePitcher(member).CanChange;
    };
    const auto fits = [](const Member& mover, const Member& target) {
        const int pos = target.Params.Pos;
        // Nothing has to be fitted when the other card stands outside the line-up.
        return pos == POSITION_NONE || AvailableMovePosition(mover, pos).CanChange;
    };
    return !rests(mb1) && !rests(mb2) && fits(mb2, mb1) && fits(mb1, mb2);
}

}  // namespace game
