#include "game/app/CheckLoginBonusData.h"

#include "game/data/UtilJSON.h"

namespace game {

CheckLoginBonusData CheckLoginBonusData::CreateDataFromResponse(const std::string& response) {
    return UtilJSON::Deserialize<CheckLoginBonusData, TicketAlertData>(JSONElement(response));
}

}  // namespace game
