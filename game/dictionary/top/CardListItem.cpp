/*
 * Creates a card of the carousel and keeps it and the view in front of it in step in the drawing
 * order. The card may be missing, so m_Card is checked before use, while the front view is set
 * regardless.
 */
#include "game/dictionary/top/CardListItem.h"

#include "game/dictionary/data/TopData.h"
#include "game/dugout/data/CharaData.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CardListItem)

namespace {

constexpr int OrdersOfACard = 31;  // its own parts lie that far above its panel

}  // namespace

void CardListItem::Setup(const TopCard& topCard, std::function<void()> callback) {
    constexpr int New = 1;
    m_Blind->Owner().SetActive(true);
    m_New->SetActive(topCard.type == New);
    if (topCard.chara) m_Card = Card_Util::CreateCard(topCard.chara->season, &Owner());
    // The callback must run without a card too: CardScrollUI waits for it before it sets up a card
    // farther from the middle.
    if (!m_Card) return callback();
    m_Card->SetViewType(Card_Util::ViewType::NO_STATUS_AND_ANIMATION);
    m_Card->Show(topCard.chara, std::move(callback), false);
}

void CardListItem::SetDepth(int depth) {
    if (m_Card) m_Card->Depth(depth);
    m_FrontView->depth = depth;
}

void CardListItem::SetPanelSortOrder(int order) {
    if (m_Card) m_Card->SetPanelSortOrder(order);
    m_FrontView->sortingOrder = order + OrdersOfACard;
}

void CardListItem::SetSortOrder(int order) {
    if (m_Card) m_Card->SetSortOrder(order);
}

}  // namespace game::PlayersDictionary
