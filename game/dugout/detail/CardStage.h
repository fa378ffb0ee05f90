#pragma once

#include "game/cards/CardUI.h"

namespace game {

/// The big card of a dialog, from its opening to its end.
class CardStage {
public:
    using Chara = Dugout::Chara;
    using Action = std::function<void()>;

    /// None when there is no face for the card's year. The card comes with its pictures.
    const Ref<CardUI>& Create(const Chara& card, const Ref<Node>& parent, Card_Util::ViewType type);
    /// A tap on its sub abilities lets the player forget one.
    void LetForget(const Chara& card);
    const Ref<CardUI>& Card() const { return m_Card; }

    /// Plays its out-animation; the callback runs at once without a card.
    void Hide(Action callback);
    /// Gives back what the card has loaded.
    void Destroy();

private:
    Ref<CardUI> m_Card;
    bool m_isLarge = false;  // sparks and animations take much memory
};

}  // namespace game
