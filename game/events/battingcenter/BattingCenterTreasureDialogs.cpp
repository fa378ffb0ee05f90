/*
 * Lists treasures as rows in a scroll view, with a headline above the first row of a titled group.
 * Both dialogs sort their items into groups and leave the rest to ShowGroups, which places the
 * rows, sets the callback and plays the opening animation.
 */
#include "game/events/battingcenter/BattingCenterTreasureDialogs.h"

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"
#include "toolkit/RowList.h"

namespace game {

COMPONENT(BattingCenterTreasureLineupDialog)
COMPONENT(BattingCenterTreasureIncentiveDialog)

void BattingCenterTreasureDialog::ShowGroups(const std::vector<Group>& groups,
                                             CloseCallback callback) {
    constexpr float rowHeight = 108, titleHeight = 52;
    // Rows are kept from one display to the next. After ten rows and then three, seven stay
    // hidden.
    for (const auto& row : m_Rows) row->SetActive(false);
    size_t count = 0;
    float below = 0;
    for (const auto& [title, items] : groups) {
        bool isFirst = true;
        for (const TreasureItem& item : items) {
            // An item without an incentive takes no row and doesn't use up the headline of its
            // group.
            if (!item.incentive) continue;
            Node& row = TakeCopy(m_Rows, count++, *m_Row, *m_ItemGrid);
            row.SetActive(true);
            const bool hasTitle = std::exchange(isFirst, false) && title;
            row.Find("Title")->SetActive(hasTitle);
            if (hasTitle) {
                SetText(row, "Title", title);
                below += titleHeight;
            }
            // Places are added up by hand because a headline needs extra room. With two rows in
            // the first group and one in the second, the rows lie at -52, -160 and -320.
            row.SetLocalPosition({0, -below, 0});
            below += rowHeight;
            ShowRowPicture(row.Find("Treasure")->Get<PictureView>(), item.incentive->imgPath);
            SetText(row, "Name", item.incentive->text);
            row.Find("Got")->SetActive(item.receipt);
        }
    }
    m_ScrollView->ResetPosition();
    SetCloseCallback(std::move(callback));
    PlayInAnimation(nullptr);
}

void BattingCenterTreasureDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

void BattingCenterTreasureLineupDialog::Show(const std::vector<TreasureItem>& list,
                                             CloseCallback callback) {
    Group limited{"期間限定", {}}, unlimited{"いつでも", {}};
    for (const TreasureItem& item : list)
        (item.limited ? limited : unlimited).items.push_back(item);
    ShowGroups({limited, unlimited}, std::move(callback));
}

}  // namespace game
