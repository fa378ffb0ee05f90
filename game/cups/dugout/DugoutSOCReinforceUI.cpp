#include "game/cups/dugout/DugoutSOCReinforceUI.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/DugoutRequests.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Exchange.h"

namespace game {

using namespace Dugout;

COMPONENT(DugoutSOCReinforceUI)

void DugoutSOCReinforceUI::Show(Scene ePrevScene) {
    m_PrevMainScene = ePrevScene;
    const CheckedRequest::Reply onReply =
        Bind(this, [this](const JSONElement& reply) { ShowOffers(reply, DIALOG_TITLE); });
    Exchange{.success = onReply, .failure = Bind(this, [this] { Leave(); })}
        .Send<DBRequestSOCReinforceList>();
}

void DugoutSOCReinforceUI::Leave() {
    m_owner->ChangeScene(m_PrevMainScene);
}

std::string DugoutSOCReinforceUI::AskText() const {
    return fmt::format(
        "戦力強化しますか？\n\nマネー {} → [0a70ec]{}[-]\n総戦力 {} → [ff0000]{}[-]\n", Money(),
        MoneyAfter(), Capa(), Capa() + CapaAdded());
}

void DugoutSOCReinforceUI::OnNothingSelected() {
    GuiSoundHelper::PlayNoSound();
}

Routine DugoutSOCReinforceUI::SendPurchase(std::vector<int> ids) {
    const JSONElement reply = co_await Ask<DBRequestSOCReinforce>(ids);
    TopData& top = *DugoutData::topData;
    top.reinforceViewType = IsFull() ? REINFORCE_ICON_TYPE::USE : REINFORCE_ICON_TYPE::NONE;
    top.totalCapa += CapaAdded();
    if (const JSONElement my = reply.getElement("My")) {
        if (my.ContainsKey("money")) top.myData.money = my.getValueLong("money");
    }
    TellBought(reply);
}

}  // namespace game
