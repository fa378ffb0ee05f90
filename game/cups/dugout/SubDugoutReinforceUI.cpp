/*
 * Runs the reinforcement shop as a panel that hides and shows within another screen. Show asks the
 * server for the offers and passes the answer to ShowOffers, while the overrides supply the
 * question, the purchase and the reaction to a mark. Setup has to come before Show, because it
 * stores the callback that Hide runs.
 */
#include "game/cups/dugout/SubDugoutReinforceUI.h"

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(SubDugoutReinforceUI)

void DBRequestSpecialOrderReinforce::run(const std::vector<int>& ids, Reply onReply,
                                         ErrorCallback onError) {
    // The ids travel as one field: 3 and 7 become "3,7".
    CheckedRequest::run(REQUEST_URL, {{"ids", fmt::format("{}", fmt::join(ids, ","))}},
                        std::move(onReply), std::move(onError));
}

void SubDugoutReinforceUI::Setup(Action callBack) {
    m_OnHideCallback = std::move(callBack);
    // Not by Hide, which would already run the callback.
    Owner().SetActive(false);
}

Routine SubDugoutReinforceUI::Show() {
    return ShowOffers(Ask<DBRequestSpecialOrderReinforceList>(), "");
}

void SubDugoutReinforceUI::Hide() {
    Owner().SetActive(false);
    if (m_OnHideCallback) m_OnHideCallback();
}

std::string SubDugoutReinforceUI::AskText() const {
    return fmt::format("マネー {} → [0a70ec]{}[-]\n\n総戦力 {} → [ff0000]{}[-]", Money(),
                       MoneyAfter(), Capa(), Capa() + CapaAdded());
}

void SubDugoutReinforceUI::OnNothingSelected() {
    GuiSoundHelper::PlayOKSound();
    Tell(DIALOG_TITLE, "補強項目が選択されていません。");
}

void SubDugoutReinforceUI::OnMarked(int number) {
    // With 500 in hand and marks of 300 and 250, MoneyAfter is -50 and the message comes.
    if (MoneyAfter() < 0) StartRoutine(TellTooDear(number));
}

Routine SubDugoutReinforceUI::TellTooDear(int number) {
    co_await Tell(DIALOG_TITLE, "マネーが不足しているため戦力を補強できません。");
    // The mark goes after the awaited message, not before it.
    Unselect(number);
}

void SubDugoutReinforceUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Leave();
}

ServerAnswer SubDugoutReinforceUI::SendPurchase(const std::vector<int>& ids) {
    return AskToChange<DBRequestSpecialOrderReinforce>(ids);
}

}  // namespace game
