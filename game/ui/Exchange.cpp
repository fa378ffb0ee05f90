/*
 * Ends an exchange by calling success: at once without a notice, else after the player has closed
 * the reply's text.
 */
#include "game/ui/Exchange.h"

#include "game/data/UtilJSON.h"

namespace game {

void Exchange::Finish(const JSONElement& reply) const {
    if (notice.empty()) return success(reply);
    std::string text;
    UtilJSON::GetString(text, "msg", reply);
    UtilJSON::GetString(text, "message", reply);
    OverlayCalls::ShowInformation(
        notice, text, [then = success, reply](int) { then(reply); }, true);
}

}  // namespace game
