/*
 * Puts a card's row below a node, reusing the row that DugoutListManager has for the card or else
 * adding one.
 */
#include "game/dugout/lists/PlaceRow.h"

#include "game/dugout/lists/DugoutListManager.h"

namespace game {

Ref<DugoutCharaDataListUI> PlaceRow(const Dugout::Chara& card, const Ref<Node>& place,
                                    DugoutCharaDataListUI::VIEW view) {
    const auto& rows = DugoutListManager::I();
    const auto existing = rows->GetCharaList(card);
    const auto row = existing ? existing : rows->AddCharaList(card);
    for (const Ref<Node>& child : place->Children()) {
        const auto earlier = child->Get<DugoutCharaDataListUI>();
        // Rows of other cards go back to the manager before the new one moves in; the card's own
        // row may already be here and stays.
        if (earlier && earlier != row) rows->BackCharaListUI(earlier);
    }
    row->Show();
    row->ChangeView(rows->GetViewBase(view), place, false);
    return row;
}

}  // namespace game
