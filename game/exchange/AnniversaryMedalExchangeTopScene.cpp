/*
 * Asks for the schedule, then for the offers, and stores the first reply before it reads the
 * second, which can't be sorted into pages without the feature ids. The UI shows last, when the
 * data is complete.
 */
#include "game/exchange/AnniversaryMedalExchangeTopScene.h"

#include "game/exchange/ItemExchangeRequests.h"
#include "game/ui/Ask.h"

namespace game {

COMPONENT(AnniversaryMedalExchangeTopScene)

Routine AnniversaryMedalExchangeTopScene::Fetch() {
    const JSONElement schedule = co_await Ask<DBRequestAnniversaryMedalIdData>();
    AnniversaryMedalData::DeserializeIdData(schedule);
    const JSONElement offers = co_await Ask<DBRequestAnniversaryMedalItemList>();
    AnniversaryMedalData::DeserializeListData(offers);
    GameStart(AnniversaryMedalData::idData.Badges());
    m_TopUI->Show();
}

}  // namespace game
