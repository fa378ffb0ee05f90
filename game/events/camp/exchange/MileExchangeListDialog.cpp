/*
 * Lists what miles buy and answers with the index of the chosen article. Show hides the list and
 * the digits and plays the opening, after which Setup fills them from exchangeItem and slides the
 * rows in. The list must have been requested before, since nothing here fetches it.
 */
#include "game/events/camp/exchange/MileExchangeListDialog.h"

#include "game/events/camp/MileDigits.h"
#include "game/events/camp/data/QuizBattingData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::ExchangeListItem)
COMPONENT(QuizBatting::MileExchangeListDialog)

ExchangeOffer OfferOf(const MileExchangeItem& item) {
    return {.name = item.name, .price = item.mile, .imgPath = item.imgPath, .imgVer = item.imgVer};
}

void ExchangeListItem::Setup(const MileExchangeItem& item) {
    m_Offer.Show(OfferOf(item));
    // With a maxCount of 5 and a nowCount of 2, the label says 3.
    m_ChangeLimitCountLabel->SetText(std::to_string(item.maxCount - item.nowCount));
    ShowEnabled(Owner(), item.isTradable());
}

CampDialog::Choice MileExchangeListDialog::Show() {
    const Choice article;
    m_IsAnimation = true;
    m_List->Owner().SetActive(false);
    for (const auto& digit : m_UsableMileCount) digit->SetEnabled(false);
    // Drops the pick of an earlier showing, so that closing without one answers NONE.
    m_nSelectNo = NONE;
    SetCloseCallback(article);
    PlayInAnimation([this] { StartRoutine(Setup()); });
    return article;
}

Routine MileExchangeListDialog::Setup() {
    // The reference is used only before the co_await; the record may be released while the rows
    // slide.
    const MileExchangeList& exchange = QuizBattingData::Top().exchangeItem;
    ShowMiles(m_UsableMileCount, exchange.mile);
    m_List->Owner().SetActive(true);
    m_List->Show(exchange.items, &ExchangeListItem::Setup);
    co_await m_Rows->SlideIn();
    m_IsAnimation = false;
}

void MileExchangeListDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    const auto& items = QuizBattingData::Top().exchangeItem.items;
    // Turns away taps while the dialog is leaving, rows past the end (number 3 of three articles)
    // and articles that can't be traded.
    if (IsLeaving() || nNum >= std::ssize(items) || !items[nNum].isTradable()) return;
    GuiSoundHelper::PlayOKSound();
    m_Rows->SlideOut();
    Decide(nNum);
}

void MileExchangeListDialog::OnClickClose(const Ref<Node>& obj) {
    // m_IsAnimation is set from Show until the rows are in, and closing waits for that.
    if (m_IsAnimation) return;
    m_Rows->SlideOut();
    CampDialog::OnClickClose(obj);
}

}  // namespace game::QuizBatting
