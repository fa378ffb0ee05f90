/*
 * Shows one page at a time out of those behind the dugout's main screen: the member list, the
 * batting order, and the choice of supports, mascots and spare catchers. Setup only notes the card
 * and the page; Show then puts them on the screen. ShowPage and HidePage work as a pair around
 * `m_curScene`, which tells what has to be cleared away.
 */
#include "game/dugout/lineup/DugoutSubMenuScene.h"

#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutAutoOrderDialog.h"
#include "game/dugout/lineup/DugoutChangeOrderUI.h"
#include "game/dugout/lineup/DugoutMainScene.h"
#include "game/dugout/lineup/DugoutMemberListUI.h"
#include "game/dugout/lineup/DugoutSelectServantListUI.h"
#include "game/dugout/lineup/TeamSlotPages.h"
#include "game/dugout/lists/DugoutHeaderUI.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using BackgroundID = DugoutBackgroundChanger::BackgroundID;
using HeaderType = DugoutHeaderUI::HeaderType;

COMPONENT(DugoutSubMenuScene)

void DugoutSubMenuScene::OnWake() {
    // These three pages get a reference to this scene, which has to be there before one of them is
    // shown.
    m_MemberList->Setup(this);
    m_ChangeOrderUI->Setup(this);
    m_SelectServantListUI->Setup(this);
}

void DugoutSubMenuScene::Setup(const Chara& data, int scene) {
    m_charaData = data;
    // The number comes as a plain int and isn't checked; one without a page of its own ends in the
    // default case of ShowPage.
    m_ToScene = Scene(scene);
}

void DugoutSubMenuScene::Show() {
    DugoutSubSceneBase::Show();
    m_team.Reset();
    // Show may come while a page is still up, and ShowPage doesn't hide the former one.
    HidePage();
    ShowPage(m_ToScene);
}

void DugoutSubMenuScene::Hide() {
    HidePage();
    DugoutSubSceneBase::Hide();
}

void DugoutSubMenuScene::HidePage() {
    // The footer lies in the overlay, outside of this scene, so hiding the page wouldn't take it
    // along. It is put away just for the page that brought it, which is why `m_curScene` is reset
    // last.
    if (m_curScene == Scene::ChangeOrder) GUIOverlayManager::I()->GetFooterUI()->Hide();
    m_MemberList->Hide();
    m_ChangeOrderUI->Hide();
    m_SelectServantListUI->Hide();
    m_SelectMascotUI->Hide();
    m_SelectSubCatcherUI->Hide();
    m_curScene = Scene::NONE;
}

void DugoutSubMenuScene::ShowHeader(bool shown) {
    m_HeaderUI->Show(shown ? HeaderType::SLIM : HeaderType::NONE, false);
}

void DugoutSubMenuScene::ShowPage(Scene scene) {
    // The four support pages differ only in the slot's kind. Each gets the card noted by Setup as
    // the one to be supported.
    const auto servant = [this](Dugout::ServantType type) {
        Dugout2016SceneRoot::ChangeBackground(BackgroundID::RASet);
        m_SelectServantListUI->Show(m_charaData, type);
    };
    // Generic, since the pages take different things: a kind of mascot, a catcher's slot, or the
    // card for the batting order.
    const auto onField = [](auto& page, auto type) {
        Dugout2016SceneRoot::ChangeBackground(BackgroundID::Field);
        page->Show(type);
    };
    // Has to be set for HidePage, which would otherwise leave the footer of the batting order
    // standing.
    m_curScene = scene;
    // The slim header goes with the other pages; the member list does without it.
    ShowHeader(scene != Scene::MemberList);
    switch (scene) {
        case Scene::SelectNormalServantListUI:
            return servant(Dugout::ServantType::PLAYER);
        case Scene::SelectRAServantListUI:
            return servant(Dugout::ServantType::RA);
        case Scene::SelectPrizeServantListUI:
            return servant(Dugout::ServantType::PRIZE);
        case Scene::SelectCoachingServantListUI:
            return servant(Dugout::ServantType::COACHING);
        case Scene::SelectFieldMascotUI:
            return onField(m_SelectMascotUI, DugoutSelectMascotUI::MascotType::Field);
        case Scene::SelectBattingMascotUI:
            return onField(m_SelectMascotUI, DugoutSelectMascotUI::MascotType::Batting);
        case Scene::SelectSubCatcher1UI:
            return onField(m_SelectSubCatcherUI, DugoutSelectSubCatcherUI::SubCatcherType::SC1);
        case Scene::SelectSubCatcher2UI:
            return onField(m_SelectSubCatcherUI, DugoutSelectSubCatcherUI::SubCatcherType::SC2);
        case Scene::ChangeOrder:
            // Its counterpart is in HidePage; a new page with a footer needs a line in both
            // places.
            DugoutMainScene::ShowFooter();
            return onField(m_ChangeOrderUI, m_charaData);
        case Scene::MemberList:
            Dugout2016SceneRoot::ChangeBackground(BackgroundID::MemberList);
            m_MemberList->Show(m_charaData);
            UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_MEMBER_LIST);
            return;
        default:
            break;
    }
}

Routine DugoutSubMenuScene::SelectOrder(Scene backScene) {
    // The page is built anew after the order was arranged, as it would still show the team from
    // before. The card noted by Setup stays, so the page opens with the same one.
    return DugoutAutoOrderDialog::Offer([this, backScene] {
        m_team.Reset();
        HidePage();
        ShowPage(backScene);
    });
}

}  // namespace game
