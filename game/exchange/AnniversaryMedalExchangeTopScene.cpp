#include "game/exchange/AnniversaryMedalExchangeTopScene.h"

#include "game/exchange/ItemExchangeRequests.h"
#include "game/ui/Exchange.h"

namespace game {

COMPONENT(AnniversaryMedalExchangeTopScene)

Routine AnniversaryMedalExchangeTopScene::Fetch() {
    const std::function<void()> leave =
        Bind(this, &AnniversaryMedalExchangeTopScene::OnRecieveError);
    const Answer<> schedule, offers;
    Exchange{
        .read = &AnniversaryMedalData::DeserializeIdData, .success = schedule, .failure = leave}
        .Send<DBRequestAnniversaryMedalIdData>();
    co_await schedule;
    Exchange{
        .read = &AnniversaryMedalData::DeserializeListData, .success = offers, .failure = leave}
        .Send<DBRequestAnniversaryMedalItemList>();
    co_await offers;
    GameStart(AnniversaryMedalData::idData.Badges());
    m_TopUI->Show();
}

}  // namespace game
