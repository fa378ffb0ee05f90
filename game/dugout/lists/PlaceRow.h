#pragma once

#include "game/dugout/lists/DugoutCharaDataListUI.h"

namespace game {

/// The card's row below that node, which it gets from the DugoutListManager.
Ref<DugoutCharaDataListUI> PlaceRow(
    const Dugout::Chara& card, const Ref<Node>& place,
    DugoutCharaDataListUI::VIEW view = DugoutCharaDataListUI::VIEW::MIDDLE);

}  // namespace game
