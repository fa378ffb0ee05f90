#pragma once

#include <memory>
#include <string>

#include "game/Game.h"

namespace game {

class JSONElement;

/// What the check for a login bonus answers.
struct CheckLoginBonusData {
    struct TicketAlertData {
        FIELDS(expiredAt, thumb, url)
        std::string expiredAt, thumb, url;
    };
    FIELDS(bonusInfo, infoTitle, ticketAlert)

    static CheckLoginBonusData CreateDataFromResponse(const JSONElement& response);

    std::string bonusInfo;  // empty: there is none
    std::string infoTitle;
    std::shared_ptr<TicketAlertData> ticketAlert;  // tickets that end soon; or none
};

}  // namespace game
