#include "game/exchange/RarevoveMedalExchangeTopScene.h"

#include "game/exchange/ItemExchangeRequests.h"
#include "game/ui/Exchange.h"

namespace game {

COMPONENT(RarevoveMedalExchangeTopScene)

void RarevoveMedalExchangeTopScene::DBRequest() {
    const CheckedRequest::Reply onReply = Bind(this, [this](const JSONElement& reply) {
        RarevoveMedalData data;
        data.Deserialize(reply);
        GameStart();
        m_OsatuScatter->Setup(data.medal);
        m_TopUI->Show(std::move(data));
    });
    Exchange{.success = onReply,
             .failure = Bind(this, &RarevoveMedalExchangeTopScene::OnRecieveError)}
        .Send<DBRequestRarevoveMedalItemList>();
}

}  // namespace game
