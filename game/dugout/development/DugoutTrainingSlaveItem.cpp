/*
 * Writes the ability and cost labels of a place, then puts the card's row there, unselected and
 * selectable; for null it only empties both labels.
 */
#include "game/dugout/development/DugoutTrainingSlaveItem.h"

#include "game/dugout/lists/PlaceRow.h"

namespace game {

COMPONENT(DugoutTrainingSlaveItem)

void DugoutTrainingSlaveItem::Setup(const Chara& card) {
    m_Ablility->SetText(!card ? "" : card->ab != 0 ? "アビ：あり" : "アビ：なし");
    m_Cost->SetText(card ? fmt::format("コスト：{}", card->cost) : "");
    if (!card) return;
    const auto row = PlaceRow(card, m_SelectMember, DugoutCharaDataListUI::VIEW::SML);
    row->SetSelectStatus(false);
    row->SetUnselectable(false);
}

}  // namespace game
