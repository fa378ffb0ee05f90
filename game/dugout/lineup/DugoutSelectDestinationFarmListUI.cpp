/*
 * Lets the player pick a farm room and closes with the choice kept in `m_nSelectNo`. Show clears
 * that number first, so closing without a choice leaves NONE.
 */
#include "game/dugout/lineup/DugoutSelectDestinationFarmListUI.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lists/DugoutFarmListItem.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::DugoutData;

COMPONENT(DugoutSelectDestinationFarmListUI)

void DugoutSelectDestinationFarmListUI::Show(CloseCallback closeCallback) {
    m_nSelectNo = NONE;
    SetCloseCallback(std::move(closeCallback));
    m_List->Show(DugoutData::lstFarm, &DugoutFarmListItem::Setup);
    PlayInAnimation(nullptr);
}

void DugoutSelectDestinationFarmListUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // A full room leaves the dialog open and the number untouched, so the player can tap another
    // one.
    if (DugoutData::lstFarm.at(size_t(nNum)).IsMax()) {
        Tell("ファーム選択", "選択したファームは一杯です。");
        return;
    }
    m_nSelectNo = nNum;
    PlayOutAnimation(nullptr);
}

void DugoutSelectDestinationFarmListUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
