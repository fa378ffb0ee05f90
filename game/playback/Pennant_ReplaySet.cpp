/*
 * Fills the left panel with the user's team and the right one with the opponent's, then hands data
 * and callback on to Open. The sides of the data follow the batting order, so they are translated
 * to left and right first.
 */
#include "game/playback/Pennant_ReplaySet.h"

#include "game/app/UtilSystem.h"

namespace game {

COMPONENT(Pennant_ReplaySet)

namespace {

// Indexed by the team's number; entry 0 stands in for any number outside 1 to 12.
constexpr std::array SPRITENAME_INFO_TABLE{
    "",          "01_FIGHTERS", "02_EAGLES",   "03_LIONS",   "04_MARINES",
    "05_GIANTS", "06_SWALLOWS", "07_BAYSTARS", "08_DRAGONS", "09_BUFFALOES",
    "10_TIGERS", "11_CARP",     "12_HAWKS"};

}  // namespace

const char* Pennant_ReplaySet::NameSprite(int team) {
    const bool isClub = team > 0 && team < static_cast<int>(SPRITENAME_INFO_TABLE.size());
    return SPRITENAME_INFO_TABLE[isClub ? team : 0];
}

void Pennant_ReplaySet::Show(const ReplayData& data, Action callback,
                             const std::array<int, 2>& nGaugeTotalMax) {
    for (const bool left : {true, false}) {
        const int side = left ? data.UserSide() : data.OpponentSide();
        const auto& user = data.battleData.user[side];
        const auto& point = data.battleData.point[side];
        Team& team = left ? m_LeftTeam : m_RightTeam;
        const bool home = side == 1;  // who bats second
        UtilSystem::SetTeamMascotIcom(team.TeamLogo, user.team);
        team.TeamNameSprite->SetSprite(NameSprite(user.team));
        // The opponent's base value is passed as 0; his additions are summed like the user's.
        team.Show(user.name, left ? point.basePt + point.cost : 0,
                  point.playerAdd + point.subAdd + point.guild + point.team, home);
    }
    Open(data, nGaugeTotalMax, std::move(callback));
}

}  // namespace game
