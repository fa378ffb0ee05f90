/*
 * Lists the cards in DugoutData::lstTradeMember together with the player's trade message. Outside
 * select mode a tap opens a card; in select mode it toggles a mark, and OK hands the marked cards
 * to DugoutTradeScene, which moves them to the bench. The marks live in CardPage, and IsMarking
 * tells the handlers which mode holds.
 */
#include "game/dugout/development/DugoutTradeMemberListUI.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutMessageEditDialog.h"
#include "game/dugout/development/DugoutTradeScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::DugoutData;

COMPONENT(DugoutTradeMemberListUI)

void DugoutTradeMemberListUI::Show() {
    SetSelectMode(false);
    m_TradeMessageLabel->SetText(DugoutData::tradeStatus.comment);
    ShowCards(DugoutData::lstTradeMember);
}

void DugoutTradeMemberListUI::SetSelectMode(bool selecting) {
    if (selecting) {
        // The limit is the number of stored cards, so all of them can be marked at once.
        BeginMarking({.most = int(DugoutData::lstTradeMember.size())});
    } else {
        EndMarking();
    }
    // The count is not redrawn here; the select button and the back handler call ShowCount
    // afterwards, as its text depends on the mode.
    m_SelectModeButton->SetActive(!selecting);
    m_DecideButton->SetActive(selecting);
}

void DugoutTradeMemberListUI::ShowCount() {
    CardPage::ShowCount();
    m_ListCount->SetText(IsMarking()
                             ? fmt::format("選択数 {}/10", Marked().size())
                             : fmt::format("選手数 {}/10", DugoutData::lstTradeMember.size()));
}

void DugoutTradeMemberListUI::OnClickCharaDataList(const Row& row) {
    if (IsMarking()) {
        if (ToggleMark(row)) ShowCount();
        return;
    }
    GuiSoundHelper::PlayOKSound();
    UtilDugout::ShowCardUI(row->GetCharaData(), nullptr);
}

void DugoutTradeMemberListUI::OnClickButton(const std::string& name) {
    if (name == "SelModeButton") {
        GuiSoundHelper::PlayOKSound();
        SetSelectMode(true);
        ShowCount();
    } else if (name == "EditButton") {
        GuiSoundHelper::PlayOKSound();
        StartRoutine(EditMessage());
    } else if (name == "GoMainDugoutButton") {
        GuiSoundHelper::PlayNoSound();
        m_TradeScene->BackToMainDugout();
    }
}

Routine DugoutTradeMemberListUI::EditMessage() {
    const Answer<std::string> edited;
    Dialog<DugoutTradeMessageEditDialog>()->Show(m_TradeMessageLabel->Text(), edited);
    const std::string text = co_await edited;
    co_await UtilDugout::DBRequestTradeMessage(text);
    // The shared status and the label change only after the request, so that Show, which reads the
    // status, finds the same text.
    DugoutData::tradeStatus.comment = text;
    m_TradeMessageLabel->SetText(text);
}

void DugoutTradeMemberListUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    if (Marked().empty()) {
        Tell("選手管理へ移動", "選手が選択されていません");
    } else {
        StartRoutine(m_TradeScene->DBRequestTradeToBench(Marked()));
    }
}

void DugoutTradeMemberListUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // In select mode, back only ends the marking; the next tap leaves the scene.
    if (!IsMarking()) return m_TradeScene->EndTradeScene();
    SetSelectMode(false);
    ShowCount();
}

}  // namespace game
