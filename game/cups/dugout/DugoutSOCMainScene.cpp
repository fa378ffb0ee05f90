#include "game/cups/dugout/DugoutSOCMainScene.h"

#include "game/cups/dugout/DugoutSOCMainButtons.h"
#include "game/cups/dugout/DugoutSOCPanels.h"
#include "game/cups/dugout/DugoutSOCReinforceUI.h"
#include "game/cups/dugout/DugoutSOCRuleUI.h"
#include "game/cups/dugout/SubDugoutRule.h"
#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/detail/DugoutCardUI.h"
#include "game/dugout/detail/DugoutCharaDataDetailUI.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutActiveSubAbilityUI.h"
#include "game/dugout/lineup/DugoutAutoOrderDialog.h"
#include "game/dugout/lineup/DugoutSubMemberList.h"
#include "game/dugout/lists/DugoutCharaDragThumbnail.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using namespace Dugout;
using BackgroundID = DugoutBackgroundChanger::BackgroundID;
using Detail = DugoutCharaDataDetailUI;

COMPONENT(DugoutSOCMainScene)

void DugoutSOCMainScene::Initialize() {
    m_FieldUI->Setup(*this);
    m_BullpenUI->Setup(*this);
    m_BattingOrder->Setup(*this);
    m_ButtonsUI->Setup(*this);
    m_SubmemberList->Setup(*this);
    m_RuleUI->Setup(*this);
    m_ReinforceUI->Setup(*this);
    m_ActiveSubAbilityUI->Setup(*this);
}

void DugoutSOCMainScene::Show() {
    DugoutSubSceneBase::Show();
    m_ButtonsUI->EnableSocTopButton(DugoutData::topData->isOpenedSOC);
    if (m_curScene == Scene::NONE) {
        m_curScene =
            std::exchange(DugoutData::bForceBullpen, false) ? Scene::Bullpen : Scene::Field;
        SetChangeMode(false);
    } else {
        if (!m_bChanging) ResetTeam();
        ChangeScene(m_curScene, Dialog<Detail>()->GetCharaData(), true);
    }
    UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_SOC_TOP_AFTER_SC);
}

void DugoutSOCMainScene::Hide() {
    DugoutSubSceneBase::Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

void DugoutSOCMainScene::HideScene(Scene eType) {
    switch (eType) {
        case Scene::Field:
        case Scene::Bullpen:
            m_FieldUI->Hide();
            m_BullpenUI->Hide();
            m_DragThumbnail->UnSetTexture();
            break;
        case Scene::BattingOrder:
            m_BattingOrder->Hide();
            break;
        case Scene::Rule:
            m_RuleUI->Hide();
            break;
        case Scene::Reinforce:
            m_ReinforceUI->Hide();
            break;
        case Scene::ActiveSubAbility:
            m_ActiveSubAbilityUI->Hide();
            break;
        default:
            break;
    }
}

void DugoutSOCMainScene::ChangeScene(Scene eType, const Chara& cData, bool bHide) {
    const Scene former = std::exchange(m_curScene, eType);
    if (bHide) HideScene(former);
    if (eType == Scene::Field || eType == Scene::Bullpen) return ShowTeam(cData);

    m_ButtonsUI->Hide();
    m_SubmemberList->Hide();
    FooterUI& footer = *GUIOverlayManager::I()->GetFooterUI();
    if (eType == Scene::BattingOrder) {
        footer.Hide();
        return m_BattingOrder->Show();
    }
    footer.Show(FooterUI::BUTTON::DUGOUT, true);
    if (eType == Scene::Rule) m_RuleUI->Show(former);
    if (eType == Scene::Reinforce) m_ReinforceUI->Show(former);
    if (eType == Scene::ActiveSubAbility) m_ActiveSubAbilityUI->Show();
}

void DugoutSOCMainScene::ShowTeam(const Chara& cData) {
    const bool isField = m_curScene == Scene::Field;
    m_FieldOrBullpen = m_curScene;
    if (isField) {
        m_FieldUI->Show();
    } else {
        m_BullpenUI->Show();
    }
    m_ButtonsUI->Show();
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::DUGOUT, true);
    Dugout2016SceneRoot::ChangeBackground(isField ? BackgroundID::FieldSOC
                                                  : BackgroundID::BullpenSOC);
    m_SubmemberList->Show(cData, std::exchange(m_isBenchOld, false));
    if (m_bChanging) {
        UpdateHeader();
    } else {
        m_HeaderUI->UpdateParameter();
    }
}

void DugoutSOCMainScene::UpdateHeader() {
    const TopData& top = *DugoutData::topData;
    m_HeaderUI->UpdateTotalMoney(top.myData.money);
    m_HeaderUI->UpdateTotalCapa(DugoutCapacityUtil::CalcTotalCapa(
        m_team.GetLineup(), m_team.GetPosLineup(), top.teamBonusList));
}

void DugoutSOCMainScene::SelectOrder() {
    constexpr bool ONLY_SERVANTS = true;
    DugoutAutoOrderDialog::Offer(Bind(this,
                                      [this] {
                                          ResetTeam();
                                          ChangeScene(m_FieldOrBullpen, nullptr, true);
                                      }),
                                 ONLY_SERVANTS);
}

void DugoutSOCMainScene::DBRequestActiveSubAbility() {
    UtilDugout::DBRequestActiveSubAbility(
        Bind(this, [this] { ChangeScene(Scene::ActiveSubAbility, nullptr, true); }), nullptr);
}

// Changing cards

bool DugoutSOCMainScene::IsCatching() const {
    return m_SubmemberList->IsCatching();
}

void DugoutSOCMainScene::ResetTeam() {
    m_team.Reset();
    m_isBenchOld = true;
    UpdateTeamRule();
}

void DugoutSOCMainScene::UpdateTeamRule() {
    SubDugoutRule::ApplyTeamRuleParams(DugoutData::topData->memberData.lstMember,
                                       m_team.GetLineup());
    for (const auto& row : DugoutListManager::I()->GetAll()) row->UpdateTeamRule();
}

void DugoutSOCMainScene::SetChangeMode(bool bEnable) {
    m_bChanging = bEnable;
    m_FieldUI->SetChangeMode(bEnable);
    m_BullpenUI->SetChangeMode(bEnable);
    m_ButtonsUI->SetChangeMode(bEnable);
    Dialog<Detail>()->SetChangeMode(bEnable);
    Dialog<Detail>()->SetEnableForgotSubAbility(!bEnable);
    Dialog<DugoutCardUI>()->SetEnableForgotSubAbility(!bEnable);
    if (bEnable) return;
    UtilDugout::UpdateCharaListUI();  // all cards stand where they stood
    ResetTeam();
    ChangeScene(m_curScene, nullptr, true);
}

void DugoutSOCMainScene::DBRequestChangeChara(Callback Success, Callback) {
    if (!m_bChanging) SetChangeMode(true);
    UpdateTeamRule();
    UpdateHeader();
    if (Success) Success();
}

void DugoutSOCMainScene::OnCharaChanged() {
    m_FieldUI->RefreshFlash();
    m_BullpenUI->RefreshFlash();
}

void DugoutSOCMainScene::FinishChange(Callback Success, Callback Failure) {
    UtilDugout::DBRequestSOCLineup(m_team.GetLineup(), m_team.GetPosLineup(),
                                   DugoutData::topData->memberData.PositionOrder,
                                   Bind(this,
                                        [this, Success] {
                                            ResetTeam();
                                            if (Success) Success();
                                        }),
                                   Failure);
}

void DugoutSOCMainScene::CancelChange() {
    DugoutData::upAbilities.clear();
    DugoutData::downAbilities.clear();
    SetChangeMode(false);
}

}  // namespace game
