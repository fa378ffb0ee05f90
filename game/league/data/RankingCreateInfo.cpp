/*
 * Works out from a ranking's fields whether it is open or running and how many seconds remain
 * until it starts or ends.
 */
#include "game/league/data/RankingCreateInfo.h"

#include "game/league/data/LeagueText.h"

namespace game::League {

bool RankingCreateInfo::IsRankingOpen() const {
    return id != 0 && RankingJoinState() != League::RankingJoinState::FINISH && fx == 0;
}

bool RankingCreateInfo::IsRankingStart() const {
    return IsRankingOpen() && SecondsToStart() <= 0;
}

void RankingCreateInfo::JoinRanking() {
    st = static_cast<int>(League::RankingJoinState::JOINED);
    ++en;
}

std::string RankingCreateInfo::ColouredName() const {
    return std::string(Look().colour) + rnm + "[-]";
}

int64_t RankingCreateInfo::SecondsToEnd() const {
    return -LeagueText::SecondsSince(te).value_or(1);
}

// A start that can't be read gives -1, so IsRankingStart() takes an open ranking of that kind as
// begun.
int64_t RankingCreateInfo::SecondsToStart() const {
    return -LeagueText::SecondsSince(tb).value_or(1);
}

}  // namespace game::League
