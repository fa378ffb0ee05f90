/*
 * Shows a list of sub abilities to choose from and puts the dialog behind
 * DugoutCalls::ShowForgetDialog, so callers can open it without including its header.
 */
#include "game/dugout/development/DugoutSubAbilityForgetDialog.h"

#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/development/DugoutSubAbilityListItem.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::SubAbility;

COMPONENT(DugoutSubAbilityForgetDialog)

FILL_CALLS(DugoutCalls::ShowForgetDialog = [](const std::vector<SubAbility>& subAbs,
                                              DugoutCalls::SelectCallback onClose) {
    Dialog<DugoutSubAbilityForgetDialog>()->Show(subAbs, std::move(onClose));
})

void DugoutSubAbilityForgetDialog::Show(const std::vector<SubAbility>& subAbs,
                                        CloseCallback closeCallback) {
    const auto fill = [](Node& row, const SubAbility& subAbility) {
        row.Get<DugoutSubAbilityForgetListItem>()->Show(subAbility);
        // The row is filled even for an id of 0; the false returned then tells Open that no sub
        // ability is there.
        return subAbility.id != 0;
    };
    Open(subAbs, fill, std::move(closeCallback));
}

}  // namespace game
