/*
 * Lets the player pick positions and hands the caller the players who fit. Show keeps the list and
 * the callback and sets the marks from the shared filter in ManagementData. Taps change only the
 * marks; Confirm writes the filter and calls back, and runs only when the dialog closes with
 * SEL_OK. A cancel thus leaves the filter as it was.
 */
#include "game/events/owner/players/CharaListSortDialog.h"

#include <algorithm>

#include "game/dugout/lists/DugoutSortUtil.h"
#include "game/dugout/lists/FilterMarks.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::Management {

COMPONENT(Management::CharaListSortDialog)

CharaList ManagementSortUtil::GetSortData(const CharaList& src, const Dugout::SortData& sortData) {
    CharaList fits;
    // A player with several fitting positions is copied once. An empty filter fits nobody.
    std::ranges::copy_if(src, std::back_inserter(fits), [&sortData](const Chara& card) {
        return std::ranges::any_of(
            sortData.Selected().positionFilter,
            [&card](DUGOUT_POSITION position) { return card->Positions.Has(position); });
    });
    return fits;
}

void CharaListSortDialog::Show(CharaList lst,
                               std::function<void(const CharaList& filtered)> selected) {
    m_lstInput = std::move(lst);
    m_selectedCallback = std::move(selected);
    SetCloseCallback([this](int nSelect) {
        if (nSelect == SEL_OK) Confirm();
    });
    FilterMarks::Show(m_PosMarkBtn, m_PosAllOnBtn, ManagementData::SortData.positionFilter());
    PlayInAnimation(nullptr);
}

void CharaListSortDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() != "SortButton") {
        return FilterMarks::Toggle(m_PosMarkBtn, m_PosAllOnBtn, obj);
    }
    // Set before closing, because the close callback decides by the choice whether to confirm.
    m_nSelectNo = SEL_OK;
    PlayOutAnimation(nullptr);
}

void CharaListSortDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = SEL_CANCEL;
    PlayOutAnimation(nullptr);
}

void CharaListSortDialog::Confirm() {
    auto& filter = ManagementData::SortData.positionFilter();
    // The marks make up the whole new filter; without this, positions just switched off would
    // remain in it.
    filter.clear();
    for (const auto& mark : m_PosMarkBtn) {
        if (!FilterMarks::IsOn(mark)) continue;
        const DUGOUT_POSITION position{FilterMarks::NumberOf(mark->Owner())};
        DugoutSortUtil::AddPositionFilter(filter, position, true, false);
    }
    // Filters the list given to Show, not an earlier result, so a wider choice brings players
    // back.
    m_selectedCallback(ManagementSortUtil::GetSortData(m_lstInput, ManagementData::SortData));
}

}  // namespace game::Management
