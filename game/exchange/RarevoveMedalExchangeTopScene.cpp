/*
 * Waits for the medal list, calls GameStart, then hands the reply to both scene parts.
 */
#include "game/exchange/RarevoveMedalExchangeTopScene.h"

#include "game/exchange/ItemExchangeRequests.h"
#include "game/ui/Ask.h"

namespace game {

COMPONENT(RarevoveMedalExchangeTopScene)

Routine RarevoveMedalExchangeTopScene::Fetch() {
    RarevoveMedalData data;
    data.Deserialize(co_await Ask<DBRequestRarevoveMedalItemList>());
    GameStart();
    // The count is read before the next line moves data away.
    m_OsatuScatter->Setup(data.medal);
    m_TopUI->Show(std::move(data));
}

}  // namespace game
