/*
 * Leads through swapping a starting member with a card from the bench, in two steps. Show lists
 * the cards that fit; a tap on one fetches a preview from the server, and the confirm view
 * compares cost, capacity and abilities before and after. Only Decide makes the change. Preview
 * sets m_leaver and m_comer, which the confirm view and Decide rely on, while m_base stays the
 * card that the page was opened for.
 */
#include "game/dugout/lineup/DugoutChangeOrderUI.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/dugout/lineup/DugoutTeamAbilityUI.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/PlaceRow.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

using namespace Dugout;

COMPONENT(DugoutChangeOrderUI)

namespace {

// From 10 to 12 reads "12 ▲" in MORE, from 12 to 10 "10 ▼" in LESS. Equal values stay white and
// get no arrow.
void Compare(Label& before, Label& after, int64_t now, int64_t then) {
    constexpr Colour MORE{1, 0.45f, 0.4f}, LESS{0.55f, 0.8f, 1};
    before.SetText(std::to_string(now));
    after.SetText(fmt::format("{}{}", then, then > now ? " ▲" : then < now ? " ▼" : ""));
    after.SetColour(then > now ? MORE : then < now ? LESS : Colour::White);
}

}  // namespace

/// Whether the one from the bench can take the other's slot.
bool DugoutChangeOrderUI::Fits(const CharaData& starter, const CharaData& bench) {
    using enum DUGOUT_POSLINEUP;
    // With a mascot on either side, only an equal mainPos counts; the slot isn't looked at.
    if (starter.IsMascot() || bench.IsMascot()) return starter.mainPos == bench.mainPos;
    // The slot is the starter's and the skill is the bench card's, so the two arguments can't be
    // exchanged.
    const DUGOUT_POSLINEUP slot = starter.GetPosLineup();
    switch (slot) {
        case L_DH:
        case L_PH:
        case L_PR:
            return DugoutCharaDataListUI::IsProper(bench, slot);
        case L_DI:
            return DugoutCharaDataListUI::IsAvailableInfieldDeffence(bench);
        case L_DO:
            return DugoutCharaDataListUI::IsAvailableOutfieldDeffence(bench);
        case L_SC1:
        case L_SC2:
            return DugoutCharaDataListUI::IsAvailableSubCatcher(bench);
        default:
            // For the remaining slots any grade will do, as long as there is one.
            return bench.GetProperPosition(slot) != DUGOUT_GRADE::NONE;
    }
}

void DugoutChangeOrderUI::Show(const Chara& charaData) {
    m_base = charaData;
    m_TitleLabel->SetText("オーダー変更");
    Owner().SetActive(true);
    m_SelectListUI->SetActive(true);
    m_ChangeConfirmUI->SetActive(false);
    // Decides which side is listed, and in which order the two cards go to Fits, which wants the
    // starter first.
    const bool isStarter = charaData->IsStartMember();
    ShowCards(Members([&](const CharaData& card) {
        return card.IsStartMember() != isStarter && !card.isCoach && !card.isHeadCoach &&
               !card.isServant && !card.isServantOnly &&
               (isStarter ? Fits(*charaData, card) : Fits(card, *charaData));
    }));
    PlaceRow(charaData, m_BaseChara);
}

void DugoutChangeOrderUI::OnClickCharaDataList(const Row& row) {
    const Chara card = row->GetCharaData();
    // Taps count only while the list is shown. The base card's own row is on the page too, and
    // can't be swapped with itself.
    if (!m_SelectListUI->Active() || !card || card->id == m_base->id) return;
    GuiSoundHelper::PlayOKSound();
    const Row base = DugoutListManager::I()->GetCharaList(m_base);
    // Fits has only looked at the position; this check takes in the whole lineup and may still
    // refuse.
    const ChangeType type = UtilDugout::GetChangeType(m_MainScene->Team().GetLineup(), *base, *row);
    if (type != ChangeType::Enable) return UtilDugout::TellWhyNot(type);
    StartRoutine(Preview(card));
}

// Takes the card by value: the caller's local is gone while the routine waits for the server.
Routine DugoutChangeOrderUI::Preview(Chara card) {
    // Show lists only cards from the other side, so just one of the two is a starter. That one
    // leaves, whichever of them the page was opened for.
    m_leaver = m_base->IsStartMember() ? m_base : card;
    m_comer = m_base->IsStartMember() ? card : m_base;
    const JSONElement reply = co_await UtilDugout::DBRequestChangePositionBefour(m_base, card);
    OrderChangeData change;
    change.Deserialize(reply);
    InitializeChangeConfirmUI(change);
}

void DugoutChangeOrderUI::InitializeChangeConfirmUI(const OrderChangeData& change) {
    m_SelectListUI->SetActive(false);
    m_ChangeConfirmUI->SetActive(true);
    PlaceRow(m_leaver, m_ChangeBasePos);
    PlaceRow(m_comer, m_TargetBasePos);
    const int cost = DugoutData::topData->memberData.m_TotalCost;
    // Cost is worked out here: a total of 100 with a leaver of 8 and a comer of 10 gives 102. The
    // new capacity comes from the server's reply.
    Compare(*m_CostBefore, *m_CostAfter, cost, cost + m_comer->cost - m_leaver->cost);
    Compare(*m_TotalCapaBefore, *m_TotalCapaAfter, DugoutData::topData->totalCapa,
            change.totalCapa);
    m_PlusAbilityList->SetText(DugoutTeamAbilityUI::Names(change.upAbilities));
    m_MinusAbilityList->SetText(DugoutTeamAbilityUI::Names(change.downAbilities));
}

void DugoutChangeOrderUI::OnClickButton(const std::string& name) {
    if (name == "DecideButton") StartRoutine(Decide());
}

/// The rows take their new slots when the server has agreed.
Routine DugoutChangeOrderUI::Decide() {
    GuiSoundHelper::PlayOKSound();
    co_await UtilDugout::DBRequestChangePosition(m_leaver, m_comer);
    // Goes on to the card that left the team, even if the page was opened for the other one.
    ShowDetail(DugoutData::Newest(m_leaver));
}

void DugoutChangeOrderUI::ShowDetail(const Chara& card) const {
    UtilDugout::ShowCharaDataDetailUI(card, false, m_MainScene->m_FromMemberList);
}

void DugoutChangeOrderUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // From the confirm view it goes back to the list, built anew for the same card; from the list,
    // to the card's details.
    if (m_ChangeConfirmUI->Active()) return Show(m_base);
    ShowDetail(m_base);
}

}  // namespace game
