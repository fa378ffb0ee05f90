/*
 * Runs a carousel whose cards shrink and darken away from the middle. Show makes an item for each
 * card, and SetupCard fills them in order, once at the start and then from each frame. OnFrame
 * finds the middle card and works out the order, darkness and size of all from it. Distances are
 * measured against m_lastX, which OnCenter takes; until then the cards have full size.
 */
#include "game/dictionary/top/CardScrollUI.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/data/TopData.h"
#include "game/dictionary/top/CardListItem.h"
#include "toolkit/AddChild.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CardScrollUI)

namespace {

const std::vector<TopCard>& Cards() {
    return PlayersDictionaryData::Top().topCardList;
}

}  // namespace

void CardScrollUI::Init() {
    // Show centres on the front item, so it needs at least one card.
    if (!Cards().empty()) Show();
}

void CardScrollUI::Show() {
    Owner().SetActive(true);
    m_CenterOnChild->onCentre.Add(this, &CardScrollUI::OnCenter);
    for (size_t i = 0; i < Cards().size(); ++i) {
        Node& item = AddChild(m_CenterOnChild->Owner(), m_CardListBase->Owner());
        item.SetName(fmt::format("{}_{:02}", m_CardListBase->Owner().Name(), i));
        item.SetLocalPosition({static_cast<float>(nWidthRange) * static_cast<float>(i), 0, 0});
        item.SetActive(true);
        m_CardList.push_back(item.Get<CardListItem>());
    }
    if (m_CardList.size() <= 2) fMinScale = 0.5f;
    m_CenterOnChild->CentreOn(m_CardList.front()->Owner());
    SetupCard();
}

void CardScrollUI::SetupCard() {
    // The one in the middle and the one behind it don't wait for a slow connection.
    const bool isSeen = nCreateIndex <= m_CurrentItemIdx + 1;
    // With card 0 in the middle, cards 0 and 1 begin without waiting; card 2 begins only after a
    // callback has cleared bCreate.
    if (nCreateIndex >= m_CardList.size() || (bCreate && !isSeen)) return;
    // Set before Setup, because an item without a card runs the callback at once; set afterwards,
    // the flag would stay on.
    bCreate = true;
    const size_t next = nCreateIndex++;
    m_CardList[next]->Setup(Cards()[next], Bind(this, [this] { bCreate = false; }));
}

void CardScrollUI::OnCenter() {
    // Once set, the value stays, as the cards move with the scrolling. A single card in the middle
    // leaves it at 0.
    if (m_lastX == 0) m_lastX = m_CardList.back()->Owner().Position().x;
}

void CardScrollUI::FindCentre() {
    // Cards farther than 1 from the origin don't count, so between two cards the former index
    // stays.
    float nearest = 1;
    for (size_t i = 0; i < m_CardList.size(); ++i) {
        const float distance = glm::length(m_CardList[i]->Owner().Position());
        if (distance > nearest) continue;
        nearest = distance;
        m_CurrentItemIdx = i;
    }
}

void CardScrollUI::OnFrame() {
    // What lies over all has an order of 100; a card with its cover takes 32.
    constexpr int CentreOrder = 64, OrderStep = 32;
    SetupCard();
    FindCentre();
    for (size_t i = 0; i < m_CardList.size(); ++i) {
        const float x = m_CardList[i]->Owner().Position().x;
        // 0 in the middle, 0.5 at half of m_lastX and 1 at m_lastX itself. Zeros are caught first,
        // as either value can be the divisor.
        const float ratio =
            x == 0 || m_lastX == 0 ? 0 : std::abs(x < m_lastX ? x / m_lastX : m_lastX / x);
        const int steps = std::abs(static_cast<int>(i) - static_cast<int>(m_CurrentItemIdx));
        if (i < nCreateIndex) {
            // The middle card gets 64, its neighbours 32 and the others 0; among those the depth,
            // one less for each step, still differs by distance.
            const int order = std::max(CentreOrder - OrderStep * steps, 0);
            m_CardList[i]->SetDepth(100 - steps);
            m_CardList[i]->SetSortOrder(order);
            m_CardList[i]->SetPanelSortOrder(order);
            m_CardList[i]->SetAlpha(steps == 0 ? 0 : 1 - 1 / (fAlphaScaleFactor * ratio + 1));
        }
        // Falls steeply at first: at a ratio of 0.5 the scale has gone about 92% of the way to
        // fMinScale, at 1 over 99%.
        const float scale = fMaxScale - (1 - std::exp(-5 * ratio)) * (fMaxScale - fMinScale);
        m_CardList[i]->Owner().SetLocalScale({scale, scale, 1});
    }
    m_Close->SetActive(m_CurrentItemIdx + 1 == m_CardList.size());
}

void CardScrollUI::Hide() {
    for (const auto& item : m_CardList) World::Destroy(&item->Owner());
    // Emptied along with the items, since OnFrame goes through this list.
    m_CardList.clear();
    Owner().SetActive(false);
}

void CardScrollUI::OnClickClose(const Ref<Node>&) {
    PlayersDictionaryUtil::PlayNGSound();
    Hide();
}

}  // namespace game::PlayersDictionary
