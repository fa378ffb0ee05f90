#pragma once

#include "game/dugout/detail/CardStage.h"
#include "game/ui/UtilUIDialogBase.h"

namespace game::PlayersDictionary {

/// A card in its full size. One that the user doesn't have is covered, and can't be turned over.
class CardDetailUI : public UtilUIDialogBase {
public:
    void OnDestroy() override;

    /// `state` 1: the user has it. `isTrade`: others offer it.
    void Show(const Dugout::Chara& card, int state, bool isTrade);
    void Hide();
    void HideByForce() override;

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Buttons, m_Rotate, m_Blind, m_Trade, m_CardParent)

private:
    Routine OfferWayOut();
    Routine Leave();
    void TakeCardAway();

    Need<Node> m_Buttons;
    Need<Node> m_Rotate;
    Need<Node> m_Blind;  // lies on the card and turns with it
    Need<Node> m_Trade;
    Need<Node> m_CardParent;
    CardStage m_Card;
    std::string m_Cid;
};

}  // namespace game::PlayersDictionary
