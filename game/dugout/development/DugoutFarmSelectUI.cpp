/*
 * Lists the farm rooms for two uses, told apart by the scene's select mode: opening or renaming a
 * room, and picking the room to which cards shall go. Show keeps the callback that takes the
 * answer; in select mode a fitting room or the back button calls it, then the mode ends and the
 * scene returns to its current room. The scene must be set before Show, which asks it for the mode
 * at once.
 */
#include "game/dugout/development/DugoutFarmSelectUI.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutFarmScene.h"
#include "game/dugout/development/DugoutMessageEditDialog.h"
#include "game/dugout/lists/DugoutFarmListItem.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::DugoutData;
using Dugout::FarmData;

COMPONENT(DugoutFarmSelectUI)

void DugoutFarmSelectUI::Show(BackCallback backCallback) {
    Owner().SetActive(true);
    m_BackCallback = std::move(backCallback);
    m_TitleLabel->SetText(m_FarmScene->IsSelectMode() ? "移動先のファーム" : "ファーム");
    ShowRooms();
}

void DugoutFarmSelectUI::ShowRooms() {
    // Rooms can't be renamed while a destination is being chosen.
    const bool hasNames = !m_FarmScene->IsSelectMode();
    m_List->Update(DugoutData::lstFarm, [hasNames](Node& row, const FarmData& room) {
        const auto item = row.Get<DugoutFarmListItem>();
        item->Setup(room);
        item->SetNameSelectButtonActive(hasNames);
    });
}

void DugoutFarmSelectUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    if (m_FarmScene->IsSelectMode()) return ChooseDestination(nNum);
    m_FarmScene->ChangeSceneToCharaList(nNum);
}

void DugoutFarmSelectUI::ChooseDestination(int place) {
    const FarmData& room = DugoutData::lstFarm.at(size_t(place));
    const bool isSame = place == m_FarmScene->CurrentRoom();
    // A refusal leaves the mode and the callback as they are, so the player can pick again. If
    // both reasons hold, the message about the same room is shown.
    if (isSame || room.IsMax()) {
        Tell("ファーム選択",
             isSame ? "同じファームは選択できません。" : "選択したファームは一杯です。");
        return;
    }
    // The room is a reference into lstFarm, not a copy. Afterwards the view goes back to the room
    // that was open, not to the destination.
    m_BackCallback(room);
    m_FarmScene->EndSelectMode();
    m_FarmScene->ChangeSceneToCharaList(m_FarmScene->CurrentRoom());
}

void DugoutFarmSelectUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (!m_FarmScene->IsSelectMode()) return DugoutFarmScene::BackToMemberList();
    m_BackCallback({});
    m_FarmScene->EndSelectMode();
    m_FarmScene->ChangeSceneToCharaList(m_FarmScene->CurrentRoom());
}

void DugoutFarmSelectUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "ChangeName") {
        GuiSoundHelper::PlayOKSound();
        StartRoutine(ChangeName(m_List->RecordOf(*obj)));
    } else if (obj->Name() == "GoMainDugoutButton") {
        GuiSoundHelper::PlayNoSound();
        // Called outside select mode too, so Show needs a callback that can be called in both
        // modes: an empty std::function throws.
        m_BackCallback({});
        m_FarmScene->BackToMainDugout();
    }
}

/// The row shows the name that the server has.
Routine DugoutFarmSelectUI::ChangeName(size_t place) {
    // A copy, so it stays usable across both awaits even if lstFarm is filled anew meanwhile.
    const FarmData room = DugoutData::lstFarm.at(place);
    const Answer<std::string> edited;
    Dialog<DugoutFarmMessageEditDialog>()->Show(room.name, edited);
    const std::string name = co_await edited;
    if (name.empty() || name == room.name) co_return;
    co_await UtilDugout::DBRequestDugout2016ChangeFarmName(room, name);
    DugoutData::lstFarm.at(place).name = name;
    ShowRooms();
}

}  // namespace game
