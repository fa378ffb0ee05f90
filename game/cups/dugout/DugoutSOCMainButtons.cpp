/*
 * Fills the header with money and strength and runs the buttons of the cup's dugout. Its figures
 * and flags come from the shared DugoutData::topData at each call; no copy is kept here. Taps
 * become calls on the DugoutPanelOwner given in Setup, which has to come before Show and before
 * the first tap. Each tap handler returns at once, without a sound, while that owner is catching.
 */
#include "game/cups/dugout/DugoutSOCMainButtons.h"

#include "game/app/Common.h"
#include "game/app/SceneType.h"
#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::DugoutData;

COMPONENT(DugoutSOCHeaderUI)
COMPONENT(DugoutSOCMainButtons)

void DugoutSOCHeaderUI::UpdateParameter() {
    UpdateTotalMoney(DugoutData::topData->myData.money);
    UpdateTotalCapa(DugoutData::topData->totalCapa);
}

void DugoutSOCHeaderUI::UpdateTotalMoney(int64_t totalCost) {
    m_SlimHeaderMoney->SetText(std::to_string(totalCost));
}

void DugoutSOCHeaderUI::UpdateTotalCapa(int64_t totalCapa) {
    DugoutCapacityUtil::Debug_BonusCapa(totalCapa);
    m_SlimHeaderTotalPoint->SetText(std::to_string(totalCapa));
}

void DugoutSOCMainButtons::Show() {
    constexpr int FIRST_SUB_ABILITY_SEASON = 2400;
    const Dugout::TopData& top = *DugoutData::topData;
    Owner().SetActive(true);
    m_EventButton->SetActive(top.eventExist);
    // Season 2399 still hides this button and 2400 shows it. The test runs only in Show, so a
    // later switch of the change mode reaches the button at the next Show.
    m_ActiveSubAbiButton->SetActive(!m_owner->IsChangeMode() &&
                                    top.nowSeasonYear >= FIRST_SUB_ABILITY_SEASON);
}

void DugoutSOCMainButtons::EnableSocTopButton(bool bEnable) {
    for (const Ref<Node>& button : m_ToSOCTop) button->SetActive(bEnable);
}

// The two parents take opposite values, so exactly one of them is on after each call.
void DugoutSOCMainButtons::SetChangeMode(bool bEnable) {
    m_ChangeParent->SetActive(bEnable);
    m_FooterParent->SetActive(!bEnable);
}

void DugoutSOCMainButtons::OnClickOK(const Ref<Node>&) {
    if (m_owner->IsCatching()) return;
    GuiSoundHelper::PlayOKSound();
    StartRoutine(m_owner->FinishChangeMode());
}

void DugoutSOCMainButtons::OnClickBack(const Ref<Node>&) {
    if (m_owner->IsCatching()) return;
    GuiSoundHelper::PlayNoSound();
    StartRoutine(m_owner->AskToCancelChange());
}

void DugoutSOCMainButtons::OnClickMisc(const Ref<Node>& obj) {
    if (m_owner->IsCatching()) return;
    GuiSoundHelper::PlayOKSound();
    // The name of the tapped node picks the action, so renaming a node in the layout cuts its
    // button off: the sound would still play, but nothing would follow.
    const std::string& name = obj->Name();
    if (name == "SOCTop") {
        OpenPage(Common::Url(UrlListEnum::SOC_TOP));
    } else if (name == "Dugout") {
        OpenScene(SceneType::DUGOUT_2016);
    } else if (name == "BattingOrderButton") {
        m_owner->ChangeScene(DugoutPanelOwner::Scene::BattingOrder);
    } else if (name == "EventButton") {
        OpenPage(DugoutData::topData->eventUrl);
    } else if (name == "ActiveSubAbiButton") {
        StartRoutine(m_owner->DBRequestActiveSubAbility());
    }
}

}  // namespace game
