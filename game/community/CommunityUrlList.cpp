/*
 * Builds the paths of the community's boards from their numbers.
 */
#include "game/community/CommunityUrlList.h"

#include "game/app/Debug.h"

namespace game {

std::string CommunityUrlList::BoardUrl(Board board) {
    return fmt::format("/community/board?boardId={}", static_cast<int>(board));
}

std::string CommunityUrlList::GetTeamBbsUrl(int teamId) {
    // Club ids run in step with the boards: 1 gives 19 and 12 gives 30, while 13 would already be
    // LeagueMemberBbs.
    const int board = static_cast<int>(Board::FightersBbs) + teamId - 1;
    if (teamId < 1 || board > static_cast<int>(Board::HawksBbs)) {
        Debug::LogError("default: teamId = {}", teamId);
        return {};
    }
    return BoardUrl(static_cast<Board>(board));
}

}  // namespace game
