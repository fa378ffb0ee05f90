/*
 * Lets the player pick reinforcements from the server's offers and buy them together. ShowEmpty
 * opens a blank shop, ShowOffers fills it from the reply, taps change m_selected, and Buy asks,
 * sends and leaves. m_selected holds places in m_offers, not ids, so the two must change together.
 * Belts and labels are worked out afresh from both after each change. Derived shops supply the
 * request, the question and the way out.
 */
#include "game/cups/dugout/ReinforceShop.h"

#include <algorithm>

#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using Type = DugoutReinforceBelt::REINFORCE_TYPE;

COMPONENT(DugoutReinforceBelt)

namespace {

const Colour MINUS_COLOR{0.03f, 0.44f, 0.92f}, PLUS_COLOR{1, 1, 0}, ADD_COLOR{1, 0, 0};

// The order of the tests matters. A locked or finished offer can't be chosen even if it is in use,
// and one in use or picked stays marked when the limit is reached. Only the remaining offers
// depend on isFull, so reaching it greys them out and unpicking one frees them again.
Type TypeOf(const SubDugoutReinforce::SubDugoutReinforceParam& offer, bool isSelected,
            bool isFull) {
    if (offer.isLock || offer.isFinish) return Type::CANT_SELECT;
    if (offer.isUsed || isSelected) return Type::SELECT;
    return isFull ? Type::CANT_SELECT : Type::NOT_SELECT;
}

}  // namespace

void DugoutReinforceBelt::Setup(const Item& item) {
    const auto& offer = item.offer;
    // The price gives way to a word for offers in use or finished, so its title goes too. If both
    // flags are set, the word for being in use wins.
    const bool isGone = offer.isUsed || offer.isFinish;
    m_NameLabel->SetText(offer.description);
    m_MoneyTitleLabel->Owner().SetActive(!isGone);
    m_MoneyLabel->SetText(offer.isUsed     ? "使用中"
                          : offer.isFinish ? "使用済"
                                           : std::to_string(offer.money));
    m_LockIcon->SetActive(offer.isLock);
    m_CheckIcon->SetActive(item.type == Type::SELECT);
    m_Background->SetColour(item.type == Type::SELECT ? Colour{0.85f, 0.45f, 0.1f}
                                                      : Colour{0.12f, 0.25f, 0.4f});
    ShowEnabled(Owner(), item.type != Type::CANT_SELECT);
}

// The panel itself is switched on while list and button stay off, so the shop is already open as
// the offers are awaited.
void ReinforceShop::ShowEmpty() {
    for (const Need<Label>& label :
         {m_HeaderMoney, m_HeaderPotential, m_HeaderNumberLabel, m_ReinforceAmount, m_MoneyAmount,
          m_AfterReinforceAmount, m_AfterMoneyAmount}) {
        label->SetText("");
    }
    m_ReinforceList->Owner().SetActive(false);
    m_ExecureButton->SetActive(false);
    Owner().SetActive(true);
}

Routine ReinforceShop::ShowOffers(ServerAnswer offers, std::string messageTitle) {
    // Given to the request as its way out on failure, so the player isn't left in an empty shop.
    const auto leave = Bind(this, [this] { Leave(); });
    const JSONElement reply = co_await offers.OrElse(leave);
    UtilJSON::GetLong(m_nMyMoney, "money", reply);
    UtilJSON::GetLong(m_nTotalCapa, "totalCapa", reply);
    UtilJSON::GetInt(m_nTotalNumber, "reinforceMax", reply);
    m_HeaderMoney->SetText(NumberText::Grouped(m_nMyMoney));
    m_HeaderPotential->SetText(std::to_string(m_nTotalCapa));
    std::string message;
    UtilJSON::GetString(message, "reinforceMsg", reply);
    // A message takes the place of the offers: it is told, the shop closes, and the list and the
    // button stay hidden.
    if (!message.empty()) {
        co_await Tell(messageTitle, message);
        Leave();
        co_return;
    }
    // Old picks have to go before the offers are replaced, since the same number could then mean
    // another offer or lie past the end.
    m_selected.clear();
    m_offers = UtilJSON::DeserializeMembers<Offer>(reply, "data");
    Owner().SetActive(true);
    m_ReinforceList->Owner().SetActive(true);
    m_ReinforceList->Show(Belts(), &DugoutReinforceBelt::Setup);
    // Nothing is picked yet, so this asks whether the offers already in use fill the limit. If so,
    // there is nothing to buy and the button stays away.
    m_ExecureButton->SetActive(!IsFull());
    UpdateView();
}

int ReinforceShop::CountUsed() const {
    const auto isInUse = [](const Offer& offer) {
        // With both arguments false, SELECT is left only for offers in use that are neither locked
        // nor finished. OnClickSelect refuses offers in use, so adding the picks counts none
        // twice.
        return TypeOf(offer, false, false) == Type::SELECT;
    };
    return int(std::ranges::count_if(m_offers, isInUse)) + int(m_selected.size());
}

std::vector<DugoutReinforceBelt::Item> ReinforceShop::Belts() const {
    std::vector<DugoutReinforceBelt::Item> belts;
    for (const Offer& offer : m_offers) {
        // The size before the push is the place of the current offer, the same number that
        // m_selected holds.
        belts.push_back({offer, TypeOf(offer, m_selected.contains(int(belts.size())), IsFull())});
    }
    return belts;
}

void ReinforceShop::UpdateView() {
    m_ReinforceList->Update(Belts(), &DugoutReinforceBelt::Setup);
    const bool isAny = !m_selected.empty();
    // Without a pick the figures are white and the gain has no plus sign. If Money() is 1000 and
    // MoneyAfter() 700, the cost reads 300 and the rest 700. One offer in use and two picks under
    // a limit of 5 give 3/5.
    const auto show = [isAny](const Need<Label>& label, std::string text, Colour colour) {
        label->SetText(std::move(text));
        label->SetColour(isAny ? colour : Colour::White);
    };
    show(m_ReinforceAmount, fmt::format("{}{}", isAny ? "+" : "", CapaAdded()), ADD_COLOR);
    show(m_MoneyAmount, std::to_string(Money() - MoneyAfter()), ADD_COLOR);
    show(m_AfterReinforceAmount, std::to_string(Capa() + CapaAdded()), PLUS_COLOR);
    show(m_AfterMoneyAmount, std::to_string(MoneyAfter()), MINUS_COLOR);
    m_HeaderNumberLabel->SetText(fmt::format("{}/{}", CountUsed(), m_nTotalNumber));
}

void ReinforceShop::OnClickSelect(const Ref<Node>&, int nNum) {
    if (nNum < 0 || size_t(nNum) >= m_offers.size()) return;
    const Offer& offer = m_offers[size_t(nNum)];
    if (offer.isLock || offer.isFinish || offer.isUsed) return;
    // Tested before the limit, so that a pick can still be taken back when the shop is full.
    if (m_selected.contains(nNum)) {
        PlayToggle(false);
        return Unselect(nNum);
    }
    if (IsFull()) return PlayToggle(false);
    PlayToggle(true);
    m_selected.insert(nNum);
    UpdateView();
    // Told last, when the pick is stored and the view already shows it.
    OnMarked(nNum);
}

void ReinforceShop::PlayToggle(bool isOn) const {
    isOn ? GuiSoundHelper::PlayOKSound() : GuiSoundHelper::PlayNoSound();
}

void ReinforceShop::Unselect(int number) {
    m_selected.erase(number);
    UpdateView();
}

void ReinforceShop::OnClickOK(const Ref<Node>&) {
    if (m_selected.empty()) return OnNothingSelected();
    GuiSoundHelper::PlayOKSound();
    StartRoutine(Buy());
}

Routine ReinforceShop::Buy() {
    // A no ends the routine with the picks untouched, so the player can go on choosing.
    if (!co_await AskYesNo(DIALOG_TITLE, AskText())) co_return;
    std::vector<int> ids;
    // The server knows offers by id, so each place in the list is translated here, while m_offers
    // still matches the picks.
    for (const int number : m_selected) ids.push_back(m_offers[size_t(number)].id);
    co_await SendPurchase(ids).Tell(DIALOG_TITLE);
    Leave();
}

void ReinforceShop::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Leave();
}

}  // namespace game
