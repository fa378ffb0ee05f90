#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/DugoutTeamBonusData.h"

namespace game {

/// The strength of a whole team, as the server reckons it: a preview of changes not sent yet.
class DugoutCapacityUtil {
public:
    using CharaList = Dugout::CharaList;
    using BonusDatas = std::vector<Dugout::DugoutTeamBonusData>;

    static constexpr int CAPTAINCY_RATE_SAME = 2;  // percent; the captain is of the player's club
    static constexpr int CAPTAINCY_RATE_OTHER = 1;

    /// By the rules of the team that the dugout shows.
    static int64_t CalcTotalCapa(const Dugout::LineupMap& curLineupOrder,
                                 const Dugout::PositionMap& curPositionOrder,
                                 const BonusDatas& bonusDatas);
    static int CalcAllTeamBonus(const CharaList& cards, const BonusDatas& bonusDatas);

    // Bonuses of a team's cards, in percent

    static int GetMaxMemorialBonus(const CharaList& cards);
    static int GetTotalSamuraiBonus(const CharaList& cards);
    static int GetTotalTimeSlipBonus(const CharaList& cards);
    static int GetCrownBonus(const CharaList& cards);
    static int GetCaptaincyFieldRate(const CharaList& cards);
    static int GetCaptaincyPitcherRate(const CharaList& cards);

    /// In debug builds, while a dugout shows its team: what that strength is made of.
    static void Debug_BonusCapa(int64_t totalChapa);
    static inline std::string stgTotalChapa, stgSamuraiBonus, stgMemorialBonus;
};

}  // namespace game
