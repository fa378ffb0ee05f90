/*
 * Shows one player's page, either with his status or with salary offers for a contract. The card
 * comes from the stored detail data, which must be loaded before Show. A tapped offer runs through
 * Negotiate: check of the funds, question, request, result, and back to the main screen. The
 * closing paths take the card down along with the page.
 */
#include "game/events/owner/players/CharaDetailUI.h"

#include "game/dugout/data/CharaData.h"
#include "game/events/owner/SceneRoot.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/players/ContractDialogs.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "toolkit/RowList.h"

namespace game::Management {

COMPONENT(Management::CharaDetailUI)

void CharaDetailUI::Show(const CharaData& data, CharaDetailType type) {
    const Dugout::Chara& card = ManagementData::CharaList_().charaDetailData;
    // Kept so that OnFrame can notice when this dialog opens over the page.
    infoDialog = Dialog<InfomationDialog>();
    m_CharaDetailType = type;
    SetCloseCallback(nullptr);
    PlayInAnimation(nullptr);
    m_Header->Show(ManagementData::UserEventData_());
    AssetBundleManager::order()->LoadTexture(m_Background, AssetBundleId::MANAGEMENT,
                                             "dugout_back_playersdetails", {});
    const bool isDetail = type == CharaDetailType::DETAIL;
    m_CharaStatus->SetActive(isDetail);
    m_CharaSalary->SetActive(!isDetail);
    if (isDetail) {
        m_Row->Init(StatusOf(*card, data));
    } else {
        ShowOffers(card->name);
    }
    ShowCard(card);
}

Chara CharaDetailUI::StatusOf(const Dugout::CharaData& card, const CharaData& data) {
    // Works on a copy, so the event's own record isn't changed. Name, team, season, parameters and
    // positions come from the card; the rest, such as the condition, stays the event's.
    const auto status = std::make_shared<CharaData>(data);
    status->name = card.name;
    status->teamId = card.team;
    status->seasonId = card.season;
    status->paramList = {card.Param1(), card.Param2(), card.Param3()};
    status->mainPos = card.mainPos;
    status->Positions = card.Positions;
    status->Lineups = card.Lineups;
    status->lineup = card.lineup;
    status->pos = card.pos;
    return status;
}

/// Its face shows no ability: the event knows none.
void CharaDetailUI::ShowCard(const Dugout::Chara& card) {
    // This changes the stored detail record itself, not a copy, so the ability stays cleared there
    // afterwards.
    card->ab = card->abLv = 0;
    card->abn.clear();
    if (const Ref<CardUI> shown = m_Card.Create(card, m_CardParent, Card_Util::ViewType::ALL)) {
        shown->Show(card, nullptr, true);
    }
}

void CharaDetailUI::ShowOffers(const std::string& name) {
    const CharaListData& wishes = ManagementData::CharaList_();
    m_ContractCharaName->SetText(name);
    m_ContractDescription->SetText(
        fmt::format("年俸の希望は{}ptです\n希望の何%を提示しますか？",
                    ManagementUtil::GetMoneyConvertToString(wishes.requestedSalary)));
    const int64_t fund = ManagementData::UserEventData_().currentFund;
    for (size_t i = 0; i < m_OfferingRate.size(); ++i) {
        // Buttons beyond the list of rates are hidden, and so are offers that would take the whole
        // fund. With a price of 800, a fund of 801 shows the button and one of 800 doesn't.
        const bool isOffered = i < wishes.offeringRateList.size() && PriceOf(i) < fund;
        m_OfferingRate[i]->Owner().SetActive(isOffered);
        if (isOffered) ShowRate(*m_OfferingRate[i], wishes.offeringRateList[i]);
    }
    m_SalaryGrid->Layout();
}

void CharaDetailUI::ShowRate(SpriteView& button, int rate) {
    const std::string sprite = fmt::format("Btn_{}pa", rate);
    // A rate of 80 looks for Btn_80pa in the atlas. If that is missing, the plain button gets the
    // label 80%; otherwise the label is emptied, so no text from an earlier rate stays.
    const bool isDrawn = button.GetAtlas()->Find(sprite);
    button.SetSprite(isDrawn ? sprite : "Btn_pa");
    SetText(button.Owner(), "Label", isDrawn ? "" : fmt::format("{}%", rate));
}

int64_t CharaDetailUI::PriceOf(size_t offer) {
    const CharaListData& wishes = ManagementData::CharaList_();
    // Multiplied before dividing, or a rate under 100 would become 0. The rest is cut off: 1234 at
    // 85% is 104890 / 100, so 1048. An index beyond the list throws.
    return wishes.requestedSalary * wishes.offeringRateList.at(offer) / 100;
}

void CharaDetailUI::OnFrame() {
    if (!infoDialog || !infoDialog->bAcicve()) return;
    // Forgotten at once, so the page is told to hide only one time for each Show.
    infoDialog = nullptr;
    Hide();
}

void CharaDetailUI::DoCloseCallback() {
    // The card is made anew by each Show, so it goes before the base finishes closing; HideByForce
    // does the same.
    m_Card.Destroy();
    ClipDialog::DoCloseCallback();
}

void CharaDetailUI::HideByForce() {
    m_Card.Destroy();
    ClipDialog::HideByForce();
}

void CharaDetailUI::Hide() {
    if (!bAcicve()) return;
    // The page closes only when the card has finished hiding, so its buttons are switched off for
    // that time.
    SetButtonEnable(false);
    m_Card.Hide(Bind(this, [this] { Close(NONE); }));
}

void CharaDetailUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Hide();
}

void CharaDetailUI::OnClickSelect(const Ref<Node>& obj, int nNum) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name().find("Salary") == std::string::npos) return;
    // The number is the button's index, which is also the index of its rate in the list.
    SceneRoot::I()->StartRoutine(Negotiate(size_t(nNum)));  // this page goes under any notice
}

Routine CharaDetailUI::Negotiate(size_t offer) {
    const int64_t price = PriceOf(offer), fund = ManagementData::UserEventData_().currentFund;
    SetButtonEnable(false);  // this page lies above the screen that catches taps beside a dialog
    // The fund is read anew at the tap, not taken from when the buttons were drawn.
    if (fund < price) {
        Tell("交渉", "資金が足りないため交渉できません");
        co_return;
    }
    const bool isRenewal = m_CharaDetailType == CharaDetailType::RENEW_CONTRACT;
    const auto money = &ManagementUtil::GetMoneyConvertToString;
    // With a fund of 5000 and a price of 800, the question names 800 and the 4200 that would be
    // left.
    const std::string question =
        fmt::format("{}ptで交渉します\n成功後の残り資金\n{}pt", money(price), money(fund - price));
    if (co_await Dialog<ContractConfirmDialog>()->Show(question, isRenewal) != YES) {
        // Only a refusal gives the buttons back. After a yes they stay off until the screen
        // changes, so no second request can start from them.
        SetButtonEnable(true);
        co_return;
    }

    // Id and rate are copied before the wait, so they don't depend on what the reply does to the
    // stored list.
    const std::string id = ManagementData::CharaList_().charaDetailData->id;
    const int rate = ManagementData::CharaList_().offeringRateList.at(offer);
    const auto ask =
        isRenewal ? &ManagementUtil::DBRequestRenewContract : &ManagementUtil::DBRequestNewContract;
    const JSONElement reply = co_await ask(id, rate);
    if (reply.getValueBool("isSuccess")) {
        co_await Dialog<ContractSuccessDialog>()->Show();
    } else {
        co_await Dialog<ContractFailDialog>()->Show();
    }
    // Success and failure both end on the main screen, once their dialog is closed.
    SceneRoot::I()->ChangeSubScene(SceneRoot::SUBSCENE::MAIN);
}

}  // namespace game::Management
