#include "game/dugout/lineup/DugoutActiveSubAbilityUI.h"

#include <algorithm>
#include <tuple>

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/resources/GuiSoundHelper.h"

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

List CreateSortedSubAbilityData() {
    List sorted = DugoutData::activeSubAbilities;
    for (const ActiveSubAbilityData& lost : DugoutData::downActiveSubAbilities) {
        const auto entry = Find(sorted, lost);
        if (entry != sorted.end()) entry->activeCount -= lost.downCount;
    }
    for (const ActiveSubAbilityData& gained : DugoutData::upActiveSubAbilities) {
        const auto entry = Find(sorted, gained);
        if (entry != sorted.end()) {
            entry->activeCount += gained.upCount;
        } else {
            sorted.push_back(gained);
            sorted.back().activeCount = gained.upCount;
        }
    }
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
    m_SubAbilityActiveCount->SetColour(Has(DugoutData::downActiveSubAbilities, data) ? DOWN
                                       : Has(DugoutData::upActiveSubAbilities, data)
                                           ? UP
                                           : Colour::White);
}

void DugoutActiveSubAbilityUI::Show() {
    Owner().SetActive(true);
    SwitchView(true);
    sortedSubAbilityData = CreateSortedSubAbilityData();
    m_List->Show(sortedSubAbilityData, &DugoutActiveSubAbilityListItem::SetUp);
    constexpr size_t MOST_AT_ONCE = 12;
    m_List->view->SetEnabled(sortedSubAbilityData.size() > MOST_AT_ONCE);
}

void DugoutActiveSubAbilityUI::SwitchView(bool isList) {
    m_ListView->SetActive(isList);
    m_DetailView->SetActive(!isList);
}

void DugoutActiveSubAbilityUI::SetupDetailView(int number) {
    const int last = int(sortedSubAbilityData.size()) - 1;
    if (last < 0) return;
    m_ShowDetailIndex = std::clamp(number, 0, last);
    const ActiveSubAbilityData& data = sortedSubAbilityData[size_t(m_ShowDetailIndex)];
    SwitchView(false);
    m_DetailTargetItem->SetUp(data);
    m_EffectDesc->SetText(data.description);
    m_Rarity->SetText(fmt::format("★{}", data.star));
    m_ActiveTrigger->SetText(data.trigger);
    m_PrevBtn->SetActive(m_ShowDetailIndex > 0);
    m_NextBtn->SetActive(m_ShowDetailIndex < last);
}

void DugoutActiveSubAbilityUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    SetupDetailView(nNum);
}

void DugoutActiveSubAbilityUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (!m_DetailView->Active()) return;
    SetupDetailView(m_ShowDetailIndex + (obj->Name() == "ArrowL"   ? -1
                                         : obj->Name() == "ArrowR" ? 1
                                                                   : 0));
}

void DugoutActiveSubAbilityUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (m_DetailView->Active()) return SwitchView(true);
    m_owner->ChangeScene(m_owner->GetFieldOrBullpen(), nullptr, true);
}

}  // namespace game
