#include "game/dugout/lineup/DugoutMainScene.h"

#include "game/app/SceneManager.h"
#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/detail/DugoutCardUI.h"
#include "game/dugout/detail/DugoutCharaDataDetailUI.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutActiveSubAbilityUI.h"
#include "game/dugout/lineup/DugoutAutoOrderDialog.h"
#include "game/dugout/lineup/DugoutBattingOrderListUI.h"
#include "game/dugout/lineup/DugoutBullpenUI.h"
#include "game/dugout/lineup/DugoutFieldUI.h"
#include "game/dugout/lineup/DugoutMainButtons.h"
#include "game/dugout/lineup/DugoutSubMemberList.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/dugout/lineup/DugoutTeamAbilityUI.h"
#include "game/dugout/lists/DugoutCharaDragThumbnail.h"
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
    m_FieldUI->Setup(*this);
    m_BullpenUI->Setup(*this);
    m_BattingOrder->Setup(*this);
    m_ButtonsUI->Setup(*this);
    m_SubmemberList->Setup(*this);
    m_TeamAbilityUI->Setup(*this);
    m_ActiveSubAbilityUI->Setup(*this);
}

void DugoutMainScene::Show() {
    const bool isFirst = m_curScene == Scene::NONE;
    DugoutSubSceneBase::Show();
    m_ButtonsUI->EnableSOCButton(DugoutData::topData->openSubdugout);
    if (isFirst) {
        m_curScene = Scene::Field;
        SetChangeMode(false);
    } else {
        if (!m_bChangeMode) m_team.Reset();
        ChangeScene(m_curScene, nullptr, true);
    }
    if (std::exchange(DugoutData::bForceMemberList, false)) {
        return ChangeSubScene(SubScene::MemberList, nullptr);
    }
    UtilTutorial::ShowTutorialQueue(
        {TutorialIds::DUGOUT2016_TOP_AFTER_SC, TutorialIds::DUGOUT_SUB_CATCHER});
}

void DugoutMainScene::Hide() {
    DugoutSubSceneBase::Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

void DugoutMainScene::HideScene(Scene eType) {
    switch (eType) {
        case Scene::Field:
        case Scene::Bullpen:
            m_FieldUI->Hide();
            m_BullpenUI->Hide();
            m_DragThumbnail->UnSetTexture();
            break;
        case Scene::BattingOrder:
            m_BattingOrder->Hide();
            if (!m_bChangeMode) DropPreview();
            break;
        case Scene::TeamAbility:
            m_TeamAbilityUI->Hide();
            break;
        case Scene::ActiveSubAbility:
            m_ActiveSubAbilityUI->Hide();
            break;
        default:
            break;
    }
}

void DugoutMainScene::ChangeScene(Scene eType, const Chara& cData, bool bHide) {
    if (bHide) HideScene(m_curScene);
    m_curScene = eType;
    if (eType != Scene::Field && eType != Scene::Bullpen) {
        Dugout2016SceneRoot::ChangeBackground(BackgroundID::Field);
        m_ButtonsUI->Hide();
        m_SubmemberList->Hide();
        if (eType == Scene::BattingOrder) {
            UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_BATTING_ORDER);
            GUIOverlayManager::I()->GetFooterUI()->Hide();
            m_BattingOrder->Show();
        } else if (eType == Scene::TeamAbility) {
            m_TeamAbilityUI->Show(DugoutData::abilities);
        } else if (eType == Scene::ActiveSubAbility) {
            m_ActiveSubAbilityUI->Show();
        }
        return;
    }
    m_FieldOrBullpen = eType;
    if (eType == Scene::Field) {
        m_FieldUI->Show();
    } else {
        m_BullpenUI->Show();
    }
    m_ButtonsUI->Show();
    if (m_bChangeMode) {  // the header tells what the changed team has
        Dugout2016SceneRoot::ChangeBackground(BackgroundID::MemberChange);
        GUIOverlayManager::I()->GetFooterUI()->Hide();
        m_SubmemberList->Show(cData, false);
    } else {
        Dugout2016SceneRoot::ChangeBackground(eType == Scene::Field ? BackgroundID::Field
                                                                    : BackgroundID::Bullpen);
        m_HeaderUI->Show(HeaderType::SLIM, false);
        ShowFooter();
    }
}

void DugoutMainScene::ShowFooter() {
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::DUGOUT,
                                                Bind(this, &DugoutMainScene::OnClickFooterDugout));
}

/// The dugout opens afresh.
void DugoutMainScene::OnClickFooterDugout() {
    GuiSoundHelper::PlayOKSound();
    OpenScene(SceneType::DUGOUT_2016);
}

void DugoutMainScene::ChangeSubScene(SubScene subScene, const Chara& cData) {
    using Menu = DugoutSubMenuScene::Scene;
    const auto open = [cData](Menu menu) {
        Dugout2016SceneRoot::I()->ChangeSubMenuScene(int(menu), cData, nullptr, false, false);
    };
    switch (subScene) {
        case SubScene::SelectFieldMascotUI:
            return open(Menu::SelectFieldMascotUI);
        case SubScene::SelectBattingMascotUI:
            return open(Menu::SelectBattingMascotUI);
        case SubScene::SelectSubCatcher1UI:
            return open(Menu::SelectSubCatcher1UI);
        case SubScene::SelectSubCatcher2UI:
            return open(Menu::SelectSubCatcher2UI);
        case SubScene::MemberList:
            return open(Menu::MemberList);
    }
}

// What the server arranges

void DugoutMainScene::SelectOrder(Scene backScene) {
    DugoutAutoOrderDialog::Offer(Bind(this, [this, backScene] {
        m_team.Reset();
        ChangeScene(backScene, nullptr, true);
    }));
}

void DugoutMainScene::DBRequestTeamAbility() {
    UtilDugout::DBRequestTeamAbility(
        Bind(this, [this] { ChangeScene(Scene::TeamAbility, nullptr, true); }), nullptr);
}

void DugoutMainScene::DBRequestActiveSubAbility() {
    UtilDugout::DBRequestActiveSubAbility(
        Bind(this, [this] { ChangeScene(Scene::ActiveSubAbility, nullptr, true); }), nullptr);
}

// Changing cards

bool DugoutMainScene::IsCatching() const {
    return m_SubmemberList->IsCatching();
}

void DugoutMainScene::SetChangeMode(bool bEnable) {
    m_bChangeMode = bEnable;
    DropPreview();
    m_team.Reset();
    Dialog<DugoutCharaDataDetailUI>()->SetChangeMode(bEnable);
    Dialog<DugoutCharaDataDetailUI>()->SetEnableForgotSubAbility(!bEnable);
    Dialog<DugoutCardUI>()->SetEnableForgotSubAbility(!bEnable);
    m_ButtonsUI->EnableChangeButton(bEnable);
    if (bEnable) {
        UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_CHANGE_MODE);
        m_SubmemberList->Show(nullptr, true);
    } else {
        m_SubmemberList->Hide();
        UtilDugout::UpdateCharaListUI();  // all cards stand where they stood
    }
    ChangeScene(m_curScene, nullptr, true);
}

void DugoutMainScene::DBRequestChangeChara(Callback Success, Callback Failure) {
    if (!std::exchange(m_hasPreview, true)) {
        m_storedBonus = DugoutData::topData->incentiveBonus;
        m_storedChangeAfterBonus = DugoutData::topData->changeAfterIncentiveBonus;
    }
    UtilDugout::DBRequestLineup({m_team.GetLineup(), m_team.GetPosLineup(), m_team.Leader()},
                                DugoutData::topData->memberData.GetOrder(), false,
                                Bind(this,
                                     [this, Success] {
                                         ChangeSuccess();
                                         if (Success) Success();
                                     }),
                                Failure);
}

void DugoutMainScene::ChangeSuccess() {
    int cost = 0;
    for (const Chara& card : m_team.GetPosLineup().Cards()) cost += card->cost;
    m_FieldUI->BlinkTitle(true);
    m_BullpenUI->BlinkTitle(true);
    m_ButtonsUI->SetChangeOKButtonState(true);
    m_ButtonsUI->UpdateAnniversaryMedal(true);
    m_HeaderUI->UpdateTotalCost(cost);
    m_HeaderUI->UpdateTotalCapa(DugoutData::topData->changeAfterTotalCapa);
}

void DugoutMainScene::OnCharaChanged() {
    m_ButtonsUI->UpdateAbilityCount();
    m_FieldUI->RefreshRarityEffect();
    m_BullpenUI->RefreshRarityEffect();
}

void DugoutMainScene::FinishChange(Callback Success, Callback Failure) {
    UtilDugout::DBRequestLineup({m_team.GetLineup(), m_team.GetPosLineup(), m_team.Leader()},
                                DugoutData::topData->memberData.GetOrder(), true,
                                Bind(this,
                                     [this, Success] {
                                         m_hasPreview = false;  // it is the team now
                                         m_team.Reset();
                                         if (Success) Success();
                                     }),
                                Failure);
}

void DugoutMainScene::DropPreview() {
    if (std::exchange(m_hasPreview, false)) {
        DugoutData::topData->incentiveBonus = m_storedBonus;
        DugoutData::topData->changeAfterIncentiveBonus = m_storedChangeAfterBonus;
    }
    DugoutData::upAbilities.clear();
    DugoutData::downAbilities.clear();
    DugoutData::upActiveSubAbilities.clear();
    DugoutData::downActiveSubAbilities.clear();
    m_ButtonsUI->SetChangeOKButtonState(false);
}

}  // namespace game
