#include "game/dugout/development/DugoutFarmSelectUI.h"

#include "game/app/OverlayCalls.h"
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
    const bool hasNames = !m_FarmScene->IsSelectMode();
    m_List->Show(DugoutData::lstFarm, [hasNames](Node& row, const FarmData& room) {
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
    if (isSame || room.IsMax()) {
        return OverlayCalls::ShowInformation(
            "ファーム選択",
            isSame ? "同じファームは選択できません。" : "選択したファームは一杯です。", nullptr,
            true);
    }
    m_BackCallback(room.roomNo, room.numberOfUserChara);
    m_FarmScene->EndSelectMode();
    m_FarmScene->ChangeSceneToCharaList(m_FarmScene->CurrentRoom());
}

void DugoutFarmSelectUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (!m_FarmScene->IsSelectMode()) return m_FarmScene->BackToMemberList();
    m_BackCallback(-1, 0);
    m_FarmScene->EndSelectMode();
    m_FarmScene->ChangeSceneToCharaList(m_FarmScene->CurrentRoom());
}

void DugoutFarmSelectUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "ChangeName") {
        GuiSoundHelper::PlayOKSound();
        ChangeName(m_List->RecordOf(*obj));
    } else if (obj->Name() == "GoMainDugoutButton") {
        GuiSoundHelper::PlayNoSound();
        m_BackCallback(-1, 0);
        m_FarmScene->BackToMainDugout();
    }
}

/// The row shows the name that the server has.
void DugoutFarmSelectUI::ChangeName(size_t place) {
    const auto rename = [this, place](const std::string& name) {
        const FarmData& room = DugoutData::lstFarm.at(place);
        if (name.empty() || name == room.name) return;
        const auto renamed = Bind(this, [this, place, name] {
            DugoutData::lstFarm.at(place).name = name;
            ShowRooms();
        });
        UtilDugout::DBRequestDugout2016ChangeFarmName(room, name, renamed, nullptr);
    };
    Dialog<DugoutFarmMessageEditDialog>()->Show(DugoutData::lstFarm.at(place).name,
                                                Bind(this, rename));
}

}  // namespace game
