/*
 * Shows the rewards that the last quiz reached, and how many miles the next one still takes. Show
 * sets the text and opens the dialog, while ShowList brings in the rows a little later. Both read
 * the shared record, which must exist.
 */
#include "game/events/camp/exchange/PointIncentiveDialog.h"

#include "game/events/camp/data/QuizBattingData.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::IncentiveItem)
COMPONENT(QuizBatting::PointIncentiveDialog)

void IncentiveItem::Setup(const IncentiveList& band) {
    m_Count->SetText(fmt::format("{}マイル達成報酬", band.mile));
    std::string names;
    // Goes by the row's pictures, not by the incentives: with three pictures and two incentives
    // the third is hidden, and incentives beyond the pictures are neither shown nor named.
    for (size_t i = 0; i < m_ItemTextures.size(); ++i) {
        const bool isShown = i < band.incentives.size();
        m_ItemTextures[i]->Owner().SetActive(isShown);
        if (!isShown) continue;
        ShowRowPicture(m_ItemTextures[i], band.incentives[i].GetThumbnailUrl());
        names += (names.empty() ? "" : ", ") + band.incentives[i].name;
    }
    m_Title->SetText(names);
}

std::string PointIncentiveDialog::NextText(const TopData& top) {
    const IncentiveList& next = top.nextMileIncentive;
    // An empty band would break incentives[0] below, and a band already reached would give 0 or
    // less. With 380 miles collected and a band at 500, the text says 120.
    if (next.IsEmpty() || next.mile <= top.totalMile) return {};
    return fmt::format("あと{}マイルで\n{}{}", next.mile - top.totalMile, next.incentives[0].name,
                       next.incentives.size() > 1 ? "などが獲得できます" : "が獲得できます");
}

CampDialog::Choice PointIncentiveDialog::Show() {
    m_Text->SetText(NextText(QuizBattingData::Top()));
    m_List->Owner().SetActive(false);
    const Choice seen = Open();
    StartRoutine(ShowList());
    return seen;
}

Routine PointIncentiveDialog::ShowList() {
    constexpr float delay = 0.3f;
    co_await Seconds(delay);
    m_List->Owner().SetActive(true);
    // Top() is asked only after the delay, because the event may be left meanwhile; it then throws
    // and the routine ends here.
    m_List->Show(QuizBattingData::Top().mileIncentiveList, &IncentiveItem::Setup);
    co_await m_Rows->SlideIn();
}

void PointIncentiveDialog::OnClickClose(const Ref<Node>& obj) {
    // The slide isn't awaited, so the closing begins while the rows are still leaving.
    m_Rows->SlideOut();
    CampQuestion::OnClickClose(obj);
}

}  // namespace game::QuizBatting
