/*
 * Runs a screen around a list of cards: ShowCards activates it, fills the list and then updates
 * the sort name and the count, and Hide empties it again. OnClickMisc handles the scroll, view and
 * sort buttons by their node names and passes other names to OnClickButton.
 */
#include "game/dugout/lists/CardPage.h"

#include <algorithm>

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "toolkit/Panel.h"

namespace game {

using Dugout::DugoutData;

/// The arrows lie over the ends of the window.
void CardPage::OnWake() {
    CardMarking::OnWake();
    constexpr float inside = 20;
    const Node& list = *m_Scroll->Owner().Parent();
    const Rectangle window = m_Scroll->GetPanel().Window();
    m_UpButton = list.Find("Up");
    m_DownButton = list.Find("Down");
    // Either arrow may be missing from the layout. With a window from -300 to 300 they stand at
    // 280 and -280.
    if (m_UpButton) m_UpButton->SetLocalPosition({0, window.high.y - inside, 0});
    if (m_DownButton) m_DownButton->SetLocalPosition({0, window.low.y + inside, 0});
}

void CardPage::Hide() {
    // A page that is already hidden has nothing to clear, so a repeated call does nothing.
    if (!Owner().Active()) return;
    ClearList();
    ForgetPlace();
    Owner().SetActive(false);
}

void CardPage::ShowCards(const CharaList& cards, const Chara& view) {
    Owner().SetActive(true);
    SetupCharaDataList(cards);
    if (view)
        UpdateList(view);
    else
        RenewList();
    m_SortType->SetText(Dugout::SortData::GetSortName(DugoutData::sortData.sort1()));
    // Comes after the list is filled, because the count is read from it.
    ShowCount();
}

void CardPage::ShowCount() {
    m_ListCount->SetText(fmt::format("[ffe08a]{}[-]", GetListCount()));
    m_NoMemberLabel->SetActive(GetListCount() == 0);
}

void CardPage::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    if (name == "Up" || name == "Down") {
        GuiSoundHelper::PlayNoSound();
        m_Scroll->Push(name == "Up" ? m_fScrollDelta : -m_fScrollDelta);
    } else if (name == "DisplayButton") {
        GuiSoundHelper::PlayOKSound();
        DugoutListManager::I()->IncrimentMiddleCharaView();
    } else if (name == "SortButton") {
        GuiSoundHelper::PlayOKSound();
        // The name and the count change when the sort reports back, not at the tap.
        DoSort(Bind(this, [this](const std::string& sortName) {
            m_SortType->SetText(sortName);
            ShowCount();
        }));
    } else {
        OnClickButton(name);
    }
}

CardPage::CharaList CardPage::Members(const std::function<bool(const Dugout::CharaData&)>& passes) {
    CharaList cards;
    // Needs topData to be loaded. The cards keep the order of lstMember.
    std::ranges::copy_if(DugoutData::topData->memberData.lstMember, std::back_inserter(cards),
                         [&passes](const Chara& card) { return passes(*card); });
    return cards;
}

}  // namespace game
