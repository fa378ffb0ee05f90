/*
 * Runs the main screen of the cup's dugout, joining field, bullpen, bench, header, buttons and the
 * rule and reinforcement panels to the scene changes of DugoutPanelOwner. Edits live in m_team,
 * while DugoutData::topData keeps what the server last said. The first edit turns the change mode
 * on, and later ones only refresh rules and header. Ending that mode resets the team and enters
 * the current scene again.
 */
#include "game/cups/dugout/DugoutSOCMainScene.h"

#include "game/app/PerVisit.h"
#include "game/cups/dugout/DugoutSOCMainButtons.h"
#include "game/cups/dugout/DugoutSOCReinforceUI.h"
#include "game/cups/dugout/DugoutSOCRuleUI.h"
#include "game/cups/dugout/SubDugoutRule.h"
#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/detail/DugoutCharaDataDetailUI.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutActiveSubAbilityUI.h"
#include "game/dugout/lineup/DugoutBattingOrderListUI.h"
#include "game/dugout/lineup/DugoutSubMemberList.h"
#include "game/dugout/lineup/SlotPanel.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using namespace Dugout;
using BackgroundID = DugoutBackgroundChanger::BackgroundID;

COMPONENT(DugoutSOCMainScene)

namespace {
const PerVisit s_perVisit{DugoutData::bForceBullpen};
}

// Each part gets this scene as its owner here, ahead of any Show, because their handlers call back
// through that pointer.
void DugoutSOCMainScene::Initialize() {
    SetupPanels();
    m_ButtonsUI->Setup(*this);
    m_RuleUI->Setup(*this);
    m_ReinforceUI->Setup(*this);
}

void DugoutSOCMainScene::Show() {
    // Reads the flag and clears it in one step, so a forced visit to the bullpen happens once and
    // the next Show opens the field.
    const bool toBullpen = std::exchange(DugoutData::bForceBullpen, false);
    m_ButtonsUI->EnableSocTopButton(DugoutData::topData->isOpenedSOC);
    ShowAgain(toBullpen ? Scene::Bullpen : Scene::Field,
              Dialog<DugoutCharaDataDetailUI>()->GetCharaData());
    UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_SOC_TOP_AFTER_SC);
}

void DugoutSOCMainScene::ShowTeam(const Chara& cData) {
    m_ButtonsUI->Show();
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::DUGOUT, true);
    Dugout2016SceneRoot::ChangeBackground(m_curScene == Scene::Field ? BackgroundID::FieldSOC
                                                                     : BackgroundID::BullpenSOC);
    // The bench hears once that its cards are old; the exchange lowers the flag, so the next call
    // passes false until ResetTeam raises it again. It starts out true for the first fill.
    m_SubmemberList->Show(cData, std::exchange(m_isBenchOld, false));
    // During a change the server's figure no longer fits the team on the screen, so the strength
    // is worked out here instead.
    if (m_bChangeMode) {
        UpdateHeader();
    } else {
        m_HeaderUI->UpdateParameter();
    }
}

// Both panels are given the former scene, since that is where their back button leads. The base
// comes last here and first in HidePanel, so the two mirror each other.
void DugoutSOCMainScene::ShowPanel(Scene scene, Scene former) {
    m_ButtonsUI->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::DUGOUT, true);
    if (scene == Scene::Rule) m_RuleUI->Show(former);
    if (scene == Scene::Reinforce) m_ReinforceUI->Show(former);
    DugoutPanelOwner::ShowPanel(scene, former);
}

void DugoutSOCMainScene::HidePanel(Scene scene) {
    DugoutPanelOwner::HidePanel(scene);
    if (scene == Scene::Rule) m_RuleUI->Hide();
    if (scene == Scene::Reinforce) m_ReinforceUI->Hide();
}

void DugoutSOCMainScene::UpdateHeader() {
    const TopData& top = *DugoutData::topData;
    const auto strength = [&top](const LineupMap& order, const PositionMap& positions) {
        // Both teams go through the same formula and only their difference is used. If the server
        // says 5000, the fetched team reckons to 4200 and the edited one to 4500, the gain is 300
        // and the header shows 5300. Showing 4500 would lose the 800 that the formula doesn't know
        // of.
        return DugoutCapacityUtil::CalcTotalCapa(order, positions, top.teamBonusList);
    };
    // The server's figure also has what was bought since the team was fetched.
    const int64_t gain = strength(m_team.GetLineup(), m_team.GetPosLineup()) -
                         strength(top.memberData.LineupOrder, top.memberData.PositionOrder);
    m_HeaderUI->UpdateTotalMoney(top.myData.money);
    m_HeaderUI->UpdateTotalCapa(top.totalCapa + gain);
}

// Changing cards

void DugoutSOCMainScene::ResetTeam() {
    // The base goes first, because UpdateTeamRule reads the lineup in m_team and has to find it as
    // the reset leaves it.
    DugoutPanelOwner::ResetTeam();
    m_isBenchOld = true;
    UpdateTeamRule();
}

void DugoutSOCMainScene::UpdateTeamRule() {
    // The parameters are written for all the members before the rows are told, so that no row
    // refreshes from the rule state of the former lineup.
    SubDugoutRule::ApplyTeamRuleParams(DugoutData::topData->memberData.lstMember,
                                       m_team.GetLineup());
    for (const auto& row : DugoutListManager::I()->GetAll()) row->UpdateTeamRule();
}

void DugoutSOCMainScene::SetChangeMode(bool bEnable) {
    DugoutPanelOwner::SetChangeMode(bEnable);
    m_FieldUI->SetChangeMode(bEnable);
    m_BullpenUI->SetChangeMode(bEnable);
    m_ButtonsUI->SetChangeMode(bEnable);
    // Turning the mode on ends here and keeps the edited team. Turning it off goes on to reset the
    // team and to enter the same scene again, so that the screen follows.
    if (bEnable) return;
    ResetTeam();
    ChangeScene(m_curScene);
}

// The failure action goes unused, as no request is made that could fail. The mode is switched on
// only once, so further edits don't run through the panels again.
Routine DugoutSOCMainScene::DBRequestChangeChara(Action) {
    if (!m_bChangeMode) SetChangeMode(true);
    UpdateTeamRule();
    UpdateHeader();
    co_return;
}

Routine DugoutSOCMainScene::FinishChange() {
    // A lost answer raises m_isSaveLost. The flag is lowered and the team reset only when control
    // comes back from the request.
    co_await UtilDugout::DBRequestSOCLineup(m_team.GetLineup(), m_team.GetPosLineup())
        .IfLost([this] { m_isSaveLost = true; });
    m_isSaveLost = false;
    ResetTeam();
}

}  // namespace game
