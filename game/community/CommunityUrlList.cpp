#include "game/community/CommunityUrlList.h"

#include "game/app/Debug.h"

namespace game {

std::string CommunityUrlList::GetTeamBbsUrl(int teamId) {
    constexpr int CLUBS = 12, FIRST_BOARD = 19;
    if (teamId >= 1 && teamId <= CLUBS) {
        return fmt::format("/community/board?boardId={}", FIRST_BOARD + teamId - 1);
    }
    Debug::LogError("default: teamId = {}", teamId);
    return {};
}

}  // namespace game
