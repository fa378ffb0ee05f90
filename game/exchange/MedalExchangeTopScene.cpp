#include "game/exchange/MedalExchangeTopScene.h"

#include "game/exchange/MedalExchangeRequests.h"
#include "game/ui/Exchange.h"

namespace game {

COMPONENT(MedalExchangeTopScene)

void MedalExchangeTopScene::DBRequest() {
    const CheckedRequest::Reply onReply = Bind(this, [this](const JSONElement& reply) {
        MedalExchange::SOCMedalItem_Data data;
        data.Deserialize(reply);
        GameStart();
        m_TopUI->Show(std::move(data));
    });
    Exchange{.success = onReply, .failure = Bind(this, &MedalExchangeTopScene::OnRecieveError)}
        .Send<MedalExchange::DBRequestRegularTournamentMedalItemList>();
}

}  // namespace game
