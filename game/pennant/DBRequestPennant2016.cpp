/*
 * Turns a request type into its path on the server, by a table that is indexed with the type's
 * number.
 */
#include "game/pennant/DBRequestPennant2016.h"

#include <array>

namespace game {

std::string DBRequestPennant2016::GetRequestURL(DBRequestType eRequestType) {
    if (eRequestType == DBRequestType::FORGET_SUBABI) return "/ajax/dugout/forgetsubability";
    static constexpr std::array Actions{
        "top/",         "getbattle/",       "result/",  "historylist/",
        "rankinglist/", "pastrankinglist/", "match/",   "battle/",
        "change/",      "addsubabi/",       "",         "addtrump/",
        "usetrump/",    "chartdetail/",     "recovery/"};
    // The blank entry keeps place 10 for FORGET_SUBABI, answered above, so that ADD_TRUMP, 11,
    // still finds addtrump/.
    const auto type = static_cast<size_t>(eRequestType);
    return std::string(REQUEST_URL) + (type < Actions.size() ? Actions[type] : "");
}

}  // namespace game
