/*
 * Lays out a page of item pictures using one of several prepared groups of places.
 * HMDBItemPage::init picks the group by the number of items, and ShowGroup shows it and hides the
 * others. setEnable later relies on that choice.
 */
#include "game/batting/modes/HMDBItemPage.h"

#include "game/app/App.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(HMDBItemPage)
COMPONENT(HMDBPresentItem)

void HMDBItemPage::init(const std::vector<ItemInfo>& itemInfoList, bool notFirstPage) {
    const auto count = static_cast<int>(itemInfoList.size());
    // An empty or oversized list leaves the page as it was.
    if (count < 1 || count > ITEM_MAX) return;
    m_itemInfoList = itemInfoList;
    const bool isFull = notFirstPage || count > ITEM_COUNT_MAX_PER_LINE;
    // On a first page that fits one line, 3 items use "Group2"; later or fuller pages share one
    // layout.
    m_groupId = isFull ? GroupId::GROUP_5 : static_cast<GroupId>(count - 1);
    ShowGroup(true);
    if (!m_group) return;
    // Places are all switched off first, so those beyond the count stay hidden.
    for (const auto& place : m_group->Children()) place->SetActive(false);
    for (int i = 0; i < count; ++i) {
        const Ref<Node> place = m_group->Find(fmt::format("item{}", i));
        if (!place) continue;
        place->SetActive(true);
        App::Texture()->load(place, m_itemInfoList[static_cast<size_t>(i)].imageUrl, {});
    }
}

void HMDBItemPage::setEnable(bool enable) {
    Owner().SetActive(enable);
    ShowGroup(enable);
}

void HMDBItemPage::ShowGroup(bool shown) {
    for (int i = 0; i < static_cast<int>(GroupId::GROUP_MAX); ++i) {
        const Ref<Node> group = Owner().Find(fmt::format("Group{}", i));
        if (!group) continue;
        const bool isOwn = i == static_cast<int>(m_groupId);
        // Remembered even when hiding, so m_group follows m_groupId.
        if (isOwn) m_group = group;
        group->SetActive(isOwn && shown);
    }
}

void HMDBPresentItem::init(const std::string& imageUrl, const std::string& desc) {
    App::Texture()->load(m_picture, imageUrl, {});
    m_desc->text = desc;
}

}  // namespace game
