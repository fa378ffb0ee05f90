/*
 * Runs the team screen on top of DugoutPanelOwner, adding the header, the buttons, the ability
 * panel and the preview of unsaved changes. While cards are being changed, DBRequestChangeChara
 * sends the tentative order, and the answer shows in the medal, cost and capacity. The first
 * preview stores the bonuses of the saved team; DropPreview puts them back, while FinishChange
 * saves the order and forgets them. SetChangeMode clears any preview and draws the current scene
 * again, so it serves both to enter and to leave the mode.
 */
#include "game/dugout/lineup/DugoutMainScene.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/detail/DugoutCharaDataDetailUI.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutActiveSubAbilityUI.h"
#include "game/dugout/lineup/DugoutBattingOrderListUI.h"
#include "game/dugout/lineup/DugoutBullpenUI.h"
#include "game/dugout/lineup/DugoutFieldUI.h"
#include "game/dugout/lineup/DugoutMainButtons.h"
#include "game/dugout/lineup/DugoutSubMemberList.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/dugout/lineup/DugoutTeamAbilityUI.h"
#include "game/dugout/lists/DugoutHeaderUI.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using namespace Dugout;
using BackgroundID = DugoutBackgroundChanger::BackgroundID;
using HeaderType = DugoutHeaderUI::HeaderType;

COMPONENT(DugoutMainScene)

namespace {

// Gives other code the lineups of the main screen without a dependency on this class. The pointers
// lead to the team's own maps, not to copies, and are null while there is no main screen, so
// callers have to check.
FILL_CALLS(
    DugoutCalls::GetLineup = []() -> const LineupMap* {
        DugoutPanelOwner* main = Dugout2016SceneRoot::MainScreen();
        return main ? &main->Team().GetLineup() : nullptr;
    },
    DugoutCalls::GetPosLineup = []() -> const PositionMap* {
        DugoutPanelOwner* main = Dugout2016SceneRoot::MainScreen();
        return main ? &main->Team().GetPosLineup() : nullptr;
    })

}  // namespace

void DugoutMainScene::Initialize() {
    SetupPanels();
    m_ButtonsUI->Setup(*this);
    m_TeamAbilityUI->Setup(*this);
}

void DugoutMainScene::Show() {
    ShowAgain(Scene::Field, Dialog<DugoutCharaDataDetailUI>()->GetCharaData());
    // The flag is cleared as it is read, so one stale count leads to one request. The screen
    // doesn't wait for it; CountAbilities updates the number when the answer is there.
    if (std::exchange(DugoutData::topData->isTeamAbCntOld, false)) StartRoutine(CountAbilities());
    m_ButtonsUI->EnableSOCButton(DugoutData::topData->openSubdugout);
    // A request to open the member list counts once. It also skips the tutorials below, which
    // belong to the team view.
    if (std::exchange(DugoutData::bForceMemberList, false)) {
        return ChangeSubScene(SubScene::MemberList);
    }
    UtilTutorial::ShowTutorialQueue(
        {TutorialIds::DUGOUT2016_TOP_AFTER_SC, TutorialIds::DUGOUT_SUB_CATCHER});
}

void DugoutMainScene::ShowTeam(const Chara& cData) {
    m_ButtonsUI->Show();
    // Change mode swaps the footer for the list of substitutes; otherwise the background follows
    // the half in view and the footer returns.
    if (m_bChangeMode) {  // the header tells what the changed team has
        Dugout2016SceneRoot::ChangeBackground(BackgroundID::MemberChange);
        GUIOverlayManager::I()->GetFooterUI()->Hide();
        m_SubmemberList->Show(cData, false);
    } else {
        Dugout2016SceneRoot::ChangeBackground(m_curScene == Scene::Field ? BackgroundID::Field
                                                                         : BackgroundID::Bullpen);
        m_HeaderUI->Show(HeaderType::SLIM, false);
        ShowFooter();
    }
}

void DugoutMainScene::ShowPanel(Scene scene, Scene former) {
    Dugout2016SceneRoot::ChangeBackground(BackgroundID::Field);
    m_ButtonsUI->Hide();
    if (scene == Scene::BattingOrder) {
        UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_BATTING_ORDER);
    } else if (scene == Scene::TeamAbility) {
        m_TeamAbilityUI->Show(DugoutData::abilities);
    }
    DugoutPanelOwner::ShowPanel(scene, former);
}

void DugoutMainScene::HidePanel(Scene scene) {
    DugoutPanelOwner::HidePanel(scene);
    // Outside change mode an unsaved batting order is thrown away on leaving its panel. In change
    // mode it stays, as part of the change that OK will save or back will cancel.
    if (scene == Scene::BattingOrder && !m_bChangeMode) {
        DropPreview();
        ResetTeam();
    }
    if (scene == Scene::TeamAbility) m_TeamAbilityUI->Hide();
}

void DugoutMainScene::ShowFooter() {
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::DUGOUT, Action([] {
                                                    GuiSoundHelper::PlayOKSound();
                                                    OpenScene(SceneType::DUGOUT_2016);
                                                }));
}

void DugoutMainScene::ChangeSubScene(SubScene subScene) {
    using Menu = DugoutSubMenuScene::Scene;
    static const std::map<SubScene, Menu> Menus = {
        {SubScene::SelectFieldMascotUI, Menu::SelectFieldMascotUI},
        {SubScene::SelectBattingMascotUI, Menu::SelectBattingMascotUI},
        {SubScene::SelectSubCatcher1UI, Menu::SelectSubCatcher1UI},
        {SubScene::SelectSubCatcher2UI, Menu::SelectSubCatcher2UI},
        {SubScene::MemberList, Menu::MemberList}};
    // The map has an entry for each value of SubScene. A new value needs one too, because at
    // throws for a missing key.
    Dugout2016SceneRoot::I()->ChangeSubMenuScene(Menus.at(subScene));
}

Routine DugoutMainScene::DBRequestTeamAbility() {
    co_await UtilDugout::DBRequestTeamAbility();
    // The panel opens after the answer, since ShowPanel hands it DugoutData::abilities at that
    // moment.
    ChangeScene(Scene::TeamAbility);
}

Routine DugoutMainScene::CountAbilities() {
    co_await UtilDugout::DBRequestTeamAbility().Freely();
    m_ButtonsUI->UpdateAbilityCount();
}

// Changing cards

void DugoutMainScene::SetChangeMode(bool bEnable) {
    // The base sets m_bChangeMode first, because ShowTeam reads it when ChangeScene draws the
    // screen at the end.
    DugoutPanelOwner::SetChangeMode(bEnable);
    // Both ways through start from the saved team: entering gets a clean base for changes, and
    // leaving discards what wasn't saved. After FinishChange there is no preview left to undo.
    DropPreview();
    ResetTeam();
    m_ButtonsUI->EnableChangeButton(bEnable);
    if (bEnable) {
        UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_CHANGE_MODE);
        m_SubmemberList->Show(nullptr, true);
    } else {
        m_SubmemberList->Hide();
    }
    // Changing to the scene that is already current hides and shows it again, which applies the
    // background, footer and buttons of the new mode.
    ChangeScene(m_curScene);
}

Routine DugoutMainScene::DBRequestChangeChara(Action Failure) {
    // Stores the bonuses before the first preview only. At a second one topData may already hold
    // the numbers of the first, and storing those would make DropPreview restore an unsaved state.
    if (!std::exchange(m_hasPreview, true)) {
        m_storedBonus = DugoutData::topData->incentiveBonus;
        m_storedChangeAfterBonus = DugoutData::topData->changeAfterIncentiveBonus;
    }
    // The order is kept in the routine itself, so it lasts through the wait and doesn't follow
    // later changes to m_team.
    const Order team = m_team.GetOrder();
    co_await UtilDugout::DBRequestLineup(team, false).OrElse(Failure);
    ChangeSuccess();
}

void DugoutMainScene::ChangeSuccess() {
    int cost = 0;
    // Adds up the cards in position, so cards costing 10, 12 and 8 give 30. The sum is made here,
    // while the capacity comes from topData.
    for (const Chara& card : m_team.GetPosLineup().Cards()) cost += card->cost;
    m_FieldUI->BlinkTitle(true);
    m_BullpenUI->BlinkTitle(true);
    m_ButtonsUI->SetChangeOKButtonState(true);
    m_ButtonsUI->UpdateAnniversaryMedal(true);
    m_HeaderUI->UpdateTotalCost(cost);
    m_HeaderUI->UpdateTotalCapa(DugoutData::topData->changeAfterTotalCapa);
}

void DugoutMainScene::OnCharaChanged() {
    DugoutPanelOwner::OnCharaChanged();
    m_ButtonsUI->UpdateAbilityCount();
}

Routine DugoutMainScene::FinishChange() {
    const Order team = m_team.GetOrder();
    // ResetTeam reopens the scene as long as m_isSaveLost is set. It is cleared below before the
    // reset, so that a completed save takes the normal path.
    co_await UtilDugout::DBRequestLineup(team, true).IfLost([this] { m_isSaveLost = true; });
    m_isSaveLost = false;
    // Must be cleared before FinishChangeMode leaves change mode, because DropPreview would
    // otherwise write the bonuses of the former team over the current ones.
    m_hasPreview = false;  // it is the team now
    ResetTeam();
}

void DugoutMainScene::DropPreview() {
    // The bonuses are restored once, and only if a preview had stored them; without this test the
    // empty pointers would replace valid ones. The ability lists below are cleared in either case,
    // so UpdateAbilityCount falls back to teamAbCnt.
    if (std::exchange(m_hasPreview, false)) {
        DugoutData::topData->incentiveBonus = m_storedBonus;
        DugoutData::topData->changeAfterIncentiveBonus = m_storedChangeAfterBonus;
    }
    DugoutData::upAbilities.clear();
    DugoutData::downAbilities.clear();
    DugoutData::upActiveSubAbilities.clear();
    DugoutData::downActiveSubAbilities.clear();
    // Also resets the buttons' own change flag, so their next Show picks the medal of the saved
    // team.
    m_ButtonsUI->SetChangeOKButtonState(false);
}

}  // namespace game
