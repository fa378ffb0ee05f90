/*
 * Ties the reinforcement shop to the cup's dugout: it fetches the offers, words the question,
 * sends the purchase and returns to the scene it was opened from. The choosing itself is left to
 * ReinforceShop, which calls the overrides here. A purchase is written into DugoutData::topData,
 * from where header and icon take it.
 */
#include "game/cups/dugout/DugoutSOCReinforceUI.h"

#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/DugoutRequests.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

using namespace Dugout;

COMPONENT(DugoutSOCReinforceUI)

void DugoutSOCReinforceUI::Show(Scene ePrevScene) {
    m_PrevMainScene = ePrevScene;
    // Clears the figures of the last visit and opens the panel, so nothing outdated is seen while
    // the list is on its way.
    ShowEmpty();
    m_owner->StartRoutine(ShowOffers(Ask<DBRequestSOCReinforceList>().WithSign(), DIALOG_TITLE));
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

ServerAnswer DugoutSOCReinforceUI::SendPurchase(const std::vector<int>& ids) {
    // Both values are taken when the request is made, while the selection still stands, and not
    // when the reply arrives.
    const auto read = [isFull = IsFull(), added = CapaAdded()](const JSONElement& reply) {
        const auto top = DugoutData::topData;
        if (!top) return;
        top->reinforceViewType = isFull ? REINFORCE_ICON_TYPE::USE : REINFORCE_ICON_TYPE::NONE;
        // The strength is raised by the amount reckoned here, whereas the money is read from the
        // reply. Without this, UpdateHeader would start from a total that lacks the purchase.
        top->totalCapa += added;
        UtilJSON::GetLong(top->myData.money, "money", reply.getElement("My"));
    };
    return AskToChange<DBRequestSOCReinforce>(ids).Into(read);
}

}  // namespace game
