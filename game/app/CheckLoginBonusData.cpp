/*
 * Turns the JSON answer into the struct and its nested ticket alert through UtilJSON.
 */
#include "game/app/CheckLoginBonusData.h"

#include "game/data/UtilJSON.h"

namespace game {

CheckLoginBonusData CheckLoginBonusData::CreateDataFromResponse(const JSONElement& response) {
    return UtilJSON::Deserialize<CheckLoginBonusData, TicketAlertData>(response);
}

}  // namespace game
