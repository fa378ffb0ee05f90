/*
 * Waits for the list of items, then calls GameStart, and hands the data to the view last.
 */
#include "game/exchange/MedalExchangeTopScene.h"

#include "game/exchange/MedalExchangeRequests.h"
#include "game/ui/Ask.h"

namespace game {

COMPONENT(MedalExchangeTopScene)

Routine MedalExchangeTopScene::Fetch() {
    MedalExchange::SOCMedalItem_Data data;
    data.Deserialize(co_await Ask<MedalExchange::DBRequestRegularTournamentMedalItemList>());
    GameStart();
    m_TopUI->Show(std::move(data));
}

}  // namespace game
