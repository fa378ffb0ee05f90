#pragma once

#include "game/dugout/lists/DugoutCharaDataListUI.h"

namespace game {

/// A place for a card that will be used up.
class DugoutTrainingSlaveItem : public Component {
public:
    using Chara = Dugout::Chara;

    void Setup(const Chara& card);  // null: still free

    FIELDS(m_SelectMember, m_Ablility, m_Cost)

private:
    Need<Node> m_SelectMember;  // holds the card's row
    Need<Label> m_Ablility, m_Cost;
};

}  // namespace game
