/*
 * Switches the farm between the list of rooms and the cards of one room. Show fetches the rooms
 * and opens their list; picking one by index loads its cards if they aren't cached and opens the
 * card list. DugoutFarmListUI calls back here to choose a destination or to leave, through the
 * scene reference that OnWake hands to both lists.
 */
#include "game/dugout/development/DugoutFarmScene.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutFarmListUI.h"
#include "game/dugout/development/DugoutFarmSelectUI.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::DugoutData;

COMPONENT(DugoutFarmScene)

void DugoutFarmScene::OnWake() {
    m_SelectUI->SetFramScene(this);
    m_CharaList->SetFramScene(this);
}

void DugoutFarmScene::Show() {
    DugoutSubSceneBase::Show();
    using Background = DugoutBackgroundChanger::BackgroundID;
    Dugout2016SceneRoot::ChangeBackground(Background::Farm);
    m_SelectUI->Hide();
    m_CharaList->Hide();
    m_IsSelectMode = false;
    GiveBackRows();  // the list of rooms makes the farm forget its cards
    StartRoutine(OpenFarm());
}

Routine DugoutFarmScene::OpenFarm() {
    co_await UtilDugout::DBRequestFarmList().OrElse(&BackToMemberList);
    ChangeScene(Scene::Select);
}

void DugoutFarmScene::Hide() {
    m_CharaList->Hide();
    GiveBackRows();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    DugoutSubSceneBase::Hide();
}

// Works from the cached members, so it has to run while the cache still holds the cards whose rows
// are to be returned; in Show that means before OpenFarm is started.
void DugoutFarmScene::GiveBackRows() {
    for (const auto& room : DugoutData::dicFarmMember) {
        for (const auto& card : room.second) DugoutListManager::I()->RemoveCharaList(card);
    }
}

void DugoutFarmScene::ChangeScene(Scene scene) {
    m_SelectUI->Hide();
    m_CharaList->Hide();
    if (scene == Scene::Select) {
        m_SelectUI->Show(Bind(m_CharaList.Get(), &DugoutFarmListUI::onSelectFarmCallback));
    } else {
        m_CharaList->Show(DugoutData::lstFarm.at(size_t(m_curFramIndex)));
    }
}

void DugoutFarmScene::ChangeSceneToCharaList(int index) {
    m_curFramIndex = index;
    StartRoutine(OpenRoom());
}

Routine DugoutFarmScene::OpenRoom() {
    const auto& room = DugoutData::lstFarm.at(size_t(m_curFramIndex));
    // A room is requested only while it has no entry, so reopening it uses the cached cards.
    if (!DugoutData::dicFarmMember.contains(room.id)) {
        co_await UtilDugout::DBRequestFarmMember(room).OrElse(&BackToMemberList);
    }
    ChangeScene(Scene::CharaList);
}

// Leaves m_curFramIndex alone, so the card list can come back with the room from which the cards
// are taken.
void DugoutFarmScene::ChooseDestination() {
    m_IsSelectMode = true;
    ChangeScene(Scene::Select);
}

void DugoutFarmScene::BackToMainDugout() {
    Dugout2016SceneRoot::I()->BackToMainDugout(DugoutPanelOwner::Scene::Field);
}

void DugoutFarmScene::BackToMemberList() {
    Dugout2016SceneRoot::I()->ChangeSubMenuScene(DugoutSubMenuScene::Scene::MemberList);
}

}  // namespace game
