/*
 * Decides from the league's held money and level whether the next facility level or stadium can be
 * built; Top() must still hold its records.
 */
#include "game/league/data/FacilityInfo.h"

#include "game/league/data/LeagueData.h"

namespace game::League {

bool FacilityInfo::IsUpgrade() const {
    const TopData& top = LeagueData::Top();
    const GuildInfo& guild = top.guildInfo;
    if (top.stadiumMaster.empty() || guild.id == 0 || guild.mn <= 0) return false;
    // Asks the records for the present rank, as this object may be an older copy.
    const FacilityInfo* now = top.GetFacilityInfo(Type());
    if (!now || now->ISMax()) return false;
    const FacilityMaster* next = top.GetFacilityMaster(now->rk + 1, Type());
    return next && guild.mn >= next->pr && guild.lv >= next->lv;
}

bool StadiumMaster::isBuildNext() const {
    const GuildInfo& guild = LeagueData::Top().guildInfo;
    return guild.id != 0 && guild.mn >= pr && guild.lv >= nl;
}

}  // namespace game::League
