#pragma once

#include <functional>

#include "game/cards/CardUI.h"

namespace game::PlayersDictionary {

struct TopCard;

/// A card of the carousel.
class CardListItem : public Component {
public:
    /// The callback runs when the card has been shown. Without a card its place stays empty.
    void Setup(const TopCard& topCard, std::function<void()> callback);

    void SetDepth(int depth);
    void SetPanelSortOrder(int order);
    void SetSortOrder(int order);
    void SetAlpha(float alpha) { m_Blind->SetAlpha(alpha); }

    FIELDS(m_FrontView, m_New, m_Blind)

private:
    Need<Panel> m_FrontView;  // over the card
    Need<Node> m_New;
    Need<SpriteView> m_Blind;  // darkens it
    Ref<CardUI> m_Card;
};

}  // namespace game::PlayersDictionary
