#include "game/cups/dugout/SubDugoutReinforceUI.h"

#include "game/app/OverlayCalls.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Exchange.h"

namespace game {

COMPONENT(SubDugoutReinforceUI)

void DBRequestSpecialOrderReinforce::run(const std::vector<int>& ids, Reply onReply,
                                         ErrorCallback onError) {
    CheckedRequest::run(REQUEST_URL, {{"ids", fmt::format("{}", fmt::join(ids, ","))}},
                        std::move(onReply), std::move(onError));
}

void SubDugoutReinforceUI::Setup(Action callBack) {
    m_OnHideCallback = std::move(callBack);
    Owner().SetActive(false);
}

void SubDugoutReinforceUI::Show() {
    const CheckedRequest::Reply onReply =
        Bind(this, [this](const JSONElement& reply) { ShowOffers(reply, ""); });
    Exchange{.success = onReply, .failure = Bind(this, [this] { Hide(); })}
        .Send<DBRequestSpecialOrderReinforceList>();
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
    OverlayCalls::ShowInformation(DIALOG_TITLE, "補強項目が選択されていません。", nullptr, true);
}

void SubDugoutReinforceUI::OnToggled(int number) {
    if (MoneyAfter() >= 0) return;
    OverlayCalls::ShowInformation(DIALOG_TITLE,
                                  "マネーが不足しているため戦力を補強できません。",
                                  Bind(this, [this, number](int) { Unselect(number); }), true);
}

void SubDugoutReinforceUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Leave();
}

Routine SubDugoutReinforceUI::SendPurchase(std::vector<int> ids) {
    const JSONElement reply = co_await Ask<DBRequestSpecialOrderReinforce>(ids);
    TellBought(reply);
}

}  // namespace game
