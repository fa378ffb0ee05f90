/*
 * Works out which sub abilities the team would have with its unsaved changes, and shows them as a
 * list with a detail view. A copy of the team's list has the losses taken off and the gains added,
 * and is then sorted. Show keeps the result in sortedSubAbilityData, which feeds both the rows and
 * the details. The lists in DugoutData also decide the colour of each count, so they must be up to
 * date before Show is called.
 */
#include "game/dugout/lineup/DugoutActiveSubAbilityUI.h"

#include <algorithm>
#include <tuple>

#include "game/dugout/data/DugoutData.h"

namespace game {

using Dugout::ActiveSubAbilityData;
using Dugout::DugoutData;

COMPONENT(DugoutActiveSubAbilityListItem)
COMPONENT(DugoutActiveSubAbilityUI)

namespace {

using List = std::vector<ActiveSubAbilityData>;

List::iterator Find(List& list, const ActiveSubAbilityData& data) {
    return std::ranges::find(list, data.id, &ActiveSubAbilityData::id);
}

bool Has(const List& list, const ActiveSubAbilityData& data) {
    return std::ranges::find(list, data.id, &ActiveSubAbilityData::id) != list.end();
}

// Changes a copy, so calling it again doesn't apply the changes twice. A count of 3 with a
// downCount of 1 and an upCount of 2 ends at 4.
List CreateSortedSubAbilityData() {
    List sorted = DugoutData::activeSubAbilities;
    for (const ActiveSubAbilityData& lost : DugoutData::downActiveSubAbilities) {
        const auto entry = Find(sorted, lost);
        // A loss without an entry is skipped. An entry that falls to 0 keeps its row.
        if (entry != sorted.end()) entry->activeCount -= lost.downCount;
    }
    for (const ActiveSubAbilityData& gained : DugoutData::upActiveSubAbilities) {
        const auto entry = Find(sorted, gained);
        if (entry != sorted.end()) {
            entry->activeCount += gained.upCount;
        } else {
            // New to the team: the entry is copied from the gains, so its activeCount is replaced
            // by upCount.
            sorted.push_back(gained);
            sorted.back().activeCount = gained.upCount;
        }
    }
    // Count goes first, then star, then id, all descending: ×3 with ★1 stands before ×2 with ★5.
    std::ranges::stable_sort(sorted, std::greater(), [](const ActiveSubAbilityData& data) {
        return std::tuple(data.activeCount, data.star, data.id);
    });
    return sorted;
}

}  // namespace

void DugoutActiveSubAbilityListItem::SetUp(const ActiveSubAbilityData& data) {
    constexpr Colour UP{0, 1, 1}, DOWN{1, 0.35f, 0.3f};
    m_SubAbilityName->SetText(data.name);
    m_SubAbilityActiveCount->SetText(fmt::format("×{}", data.activeCount));
    // Losses are tested first, so an ability in both lists is shown in DOWN.
    m_SubAbilityActiveCount->SetColour(Has(DugoutData::downActiveSubAbilities, data) ? DOWN
                                       : Has(DugoutData::upActiveSubAbilities, data)
                                           ? UP
                                           : Colour::White);
}

void DugoutActiveSubAbilityUI::Show() {
    Owner().SetActive(true);
    ShowList();
    sortedSubAbilityData = CreateSortedSubAbilityData();
    m_List->Show(sortedSubAbilityData, &DugoutActiveSubAbilityListItem::SetUp);
    constexpr size_t MOST_AT_ONCE = 12;
    m_List->view->SetEnabled(sortedSubAbilityData.size() > MOST_AT_ONCE);
}

void DugoutActiveSubAbilityUI::FillDetail(size_t number) {
    // An index into the sorted list, so it must be below Count().
    const ActiveSubAbilityData& data = sortedSubAbilityData[number];
    m_DetailTargetItem->SetUp(data);
    m_EffectDesc->SetText(data.description);
    m_Rarity->SetText(fmt::format("★{}", data.star));
    m_ActiveTrigger->SetText(data.trigger);
}

}  // namespace game
