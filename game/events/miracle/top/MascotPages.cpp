/*
 * Opens the league's board as a web page, or shows a dialog about finding a league when the player
 * has none.
 */
#include "game/events/miracle/top/MascotPages.h"

#include "game/ui/Screens.h"

namespace game::MascotPages {

bool OpenBoard(bool isLeague, const std::string& version) {
    if (isLeague) {
        OpenPage(fmt::format("/guild/board?from=miraclehomerun&t={}&v={}", Date::Now(), version));
    } else {
        Tell("リーグ掲示板",
             "リーグに所属していません\n下の「コミュニティ」をタップして\n"
             "リーグを探しに行きましょう！");
    }
    return isLeague;
}

}  // namespace game::MascotPages
