/*
 * Declares the yes-or-no checks by which cards are sorted out for lists, training material and
 * swaps. They are static and build on the constants and position checks inherited from
 * MemberParam.
 */
#pragma once

#include "game/cards/data/MemberParam.h"

namespace game {

/// Which cards lists and actions take.
class DugoutFilter : public MemberParam {
public:
    static bool IsCoach(int rarity);
    static bool IsHeadCoach(int rarity);
    static bool HighRarityCoach(int rarity);  // above C, C+ and B; players too
    // Takes a rank, not a rarity number like HighRarityCoach; the RA rank itself isn't high.
    static bool HighRarity(int rarityRank) { return rarityRank > RARITY_RANK_RA; }
    static bool SpecialTrainingRarity(const Member& member);
    static bool Season15RA(const Member& member);

    // Goes by the place in the line-up, while CheckMainPosition and BackupMember go by position.
    static bool CheckMascot(int lineup) {
        return lineup == LINEUP_MASCOT1 || lineup == LINEUP_MASCOT2;
    }
    static bool CheckMainPosition(int position);
    static bool BackupMember(int position);
    static bool CheckProperPosition(const Member& member, RefinePattern pattern);
    static bool CheckProperPosition(const Member& member);  // where it stands
    static bool AvailableFielderOrMascot(const Member& member);

    static bool SpecialMaterialCheck(const Member& member);
    static bool EvolutionMaterialCheck(const Member& mb, const Member& baseMember);
    static bool AvailableChange(const Member& mb1, const Member& mb2);
};

}  // namespace game
