/*
 * Lists the yearly records of the current player and keeps the rows in line as they open. Setup
 * fills a row for each record of the shared top data, all of them closed and 60 apart. A press
 * toggles one row and shifts those after it, so several can be open together and their shifts add
 * up.
 */
#include "game/dictionary/detail/RecordListUI.h"

#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/data/TopData.h"
#include "game/dictionary/detail/RecordListItem.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::RecordListUI)

void RecordListUI::Show() {
    Owner().SetActive(true);
    Setup();
}

void RecordListUI::Setup() {
    constexpr float RowHeight = 60;
    const auto& records = PlayersDictionaryData::Top().record;
    for (const auto& row : m_ItemList) row->SetActive(false);
    m_NoContentsMessage->SetActive(records.empty());
    const float first = m_FirstPosition->LocalPosition().y;
    for (size_t i = 0; i < records.size(); ++i) {
        Node& row = TakeCopy(m_ItemList, i, m_RecordListItemBase->Owner(), *m_Contents);
        row.SetName(fmt::format("Select_RecordList0{}", i));
        row.SetLocalPosition({0, first - RowHeight * static_cast<float>(i), 0});
        row.SetActive(true);
        row.Get<RecordListItem>()->Setup(records[i]);
    }
    m_ScrollView->ResetPosition();
    UtilTutorial::ShowTutorial(TutorialIds::PLAYERS_DICTIONARY_RECORD);
}

void RecordListUI::OnClickSelect(const Ref<Node>& obj, int nNum) {
    if (obj->Name().find("Select_RecordList") == std::string::npos) return;
    PlayersDictionaryUtil::PlayOKSound();
    const auto pressed = m_ItemList.at(static_cast<size_t>(nNum))->Get<RecordListItem>();
    // Toggled first, so IsActive below tells the new state. OpenHeight depends only on the tabs,
    // not on that state, so closing moves the rows back by just what opening moved them: 490 with
    // tabs, 450 without.
    pressed->OnClickHeader();
    const float height = pressed->OpenHeight();
    // Spare rows of a longer list move too; Setup gives each row a new place when it is used
    // again.
    for (auto i = static_cast<size_t>(nNum) + 1; i < m_ItemList.size(); ++i) {
        Vec3 place = m_ItemList[i]->LocalPosition();
        place.y += pressed->IsActive() ? -height : height;
        m_ItemList[i]->SetLocalPosition(place);
    }
    m_ScrollView->Refresh();
}

}  // namespace game::PlayersDictionary
