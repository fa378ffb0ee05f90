/*
 * Turns a menu id into the path of its web page by position in a table, and falls back to the news
 * page, with a log entry, for an id outside it.
 */
#include "game/ui/bars/MenuUrlList.h"

#include <array>

#include "game/app/Debug.h"

namespace game {

std::string MenuUrlList::getMenuUrl(int menuID) {
    // The position is the id, and callers pass plain numbers: 14 gives "/news/presentlist". A new
    // path belongs at the end, or later ids shift.
    static constexpr std::array Urls = {"/news?openMenu=1&menuAction=MyStatus",
                                        "/menu/item",
                                        "/community/board",
                                        "/advanced",
                                        "/shop/locate",
                                        "/help",
                                        "/news?openMenu=1&menuAction=Setting",
                                        "/news?openMenu=1&menuAction=Special",
                                        "/information/subscriptionjoin",
                                        "/friend/list",
                                        "/friend/search",
                                        "/information/invitecampaign",
                                        "/friend/message",
                                        "/news",
                                        "/news/presentlist",
                                        "/menu/setting"};
    // A negative id becomes a huge number in this cast, so the one comparison below catches both
    // ends.
    const auto index = static_cast<size_t>(menuID);
    if (index < Urls.size()) return Urls[index];
    Debug::LogError("default: menuID = {}", menuID);
    return "/news";
}

}  // namespace game
