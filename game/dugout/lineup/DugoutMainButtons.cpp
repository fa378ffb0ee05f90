/*
 * Fills the buttons below the team and turns taps on them into calls on the scene. Show reads the
 * shared DugoutData::topData and asks the scene which half of the team is in view, then redraws
 * the medal and the ability count. Setup must run before that, because m_MainScene is used without
 * a check. SetChangeOKButtonState keeps m_IsChanged, which later decides which medal shows and
 * whether going back asks first. The two count labels work as a pair: one rolls in while the other
 * rolls out, and OnComplete brings both to rest.
 */
#include "game/dugout/lineup/DugoutMainButtons.h"

#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lineup/DugoutMainScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::DugoutData;
using Scene = DugoutMainScene::Scene;

COMPONENT(DugoutMainButtons)

namespace {

constexpr const char* ANNIV_MEDAL_FRAME_NAME = "dugout_coin_";
constexpr const char* ANNIV_MEDAL_ICON_NAME = "anniversaryMedal_";

}  // namespace

void DugoutMainButtons::Show() {
    constexpr int FIRST_SUB_ABILITY_SEASON = 2400;
    const Dugout::TopData& top = *DugoutData::topData;
    Owner().SetActive(true);
    m_EventButton->SetActive(top.eventExist);
    m_EventURL = top.eventExist ? top.eventUrl : "";
    UtilSystem::SetTeamMascotIcom(m_TeamMark, top.myData.team);
    // The bound is inclusive: a nowSeasonYear of 2400 shows these buttons, 2399 hides them.
    for (const auto& button : m_SubAbiBtn) {
        button->SetActive(top.nowSeasonYear >= FIRST_SUB_ABILITY_SEASON);
    }
    const bool isField = m_MainScene->GetFieldOrBullpen() == Scene::Field;
    for (const auto& label : m_BullpenLabel) label->SetText(isField ? "ブルペン" : "フィールド");
    UpdateAnniversaryMedal(false);
    UpdateAbilityCount();
}

void DugoutMainButtons::EnableChangeButton(bool enable) {
    m_ChangeParent->SetActive(enable);
    m_FooterParent->SetActive(!enable);
}

void DugoutMainButtons::SetChangeOKButtonState(bool state) {
    m_IsChanged = state;
    ShowEnabled(m_ChangeOKButton->Owner(), state);
    m_ChangeOKButton->Get<Button>()->SetEnabled(state);
}

void DugoutMainButtons::UpdateAnniversaryMedal(bool isChangeAfter) {
    const Dugout::TopData& top = *DugoutData::topData;
    // The condition groups as (isChangeAfter || m_IsChanged), so while a change waits to be saved
    // even the call with false from Show keeps the medal of the changed team.
    const auto& bonus =
        isChangeAfter || m_IsChanged ? top.changeAfterIncentiveBonus : top.incentiveBonus;
    // The bonus is a pointer that may be empty, so it is tested before its count. A count of 0
    // hides the medal too.
    const bool isActive = bonus && bonus->bonusCount > 0;
    m_AnniversaryMedalObject->SetActive(isActive);
    if (!isActive) return;
    const std::string season = std::to_string(bonus->seasonId);
    m_AnniversaryMedalFrameSprite->SetSprite(ANNIV_MEDAL_FRAME_NAME + season);
    m_AnniversaryMedalIconSprite->SetSprite(ANNIV_MEDAL_ICON_NAME + season);
    m_AnniversaryMedalCountLabel->SetText(std::to_string(bonus->bonusCount));
}

void DugoutMainButtons::UpdateAbilityCount() {
    const int count = DugoutData::topData->teamAbCnt + int(DugoutData::upAbilities.size()) -
                      int(DugoutData::downAbilities.size());
    // The new count is remembered whether or not it gets animated, so the next call compares with
    // what is on screen. With teamAbCnt 12, two abilities gained and one lost, count is 13; if 12
    // was shown, change mode rolls from 12 to 13.
    const int shown = std::exchange(m_shownCount, count);
    if (m_MainScene->IsChangeMode() && shown != count) {
        return UpdateAbilityCountAnimation(shown, count);
    }
    m_NewCount->SetText(std::to_string(count));
    // Ends a roll that may still be running and copies the number to the visible label, since
    // m_NewCount is transparent at rest.
    OnComplete();
}

/// A count that rises rolls upwards, one that falls downwards.
void DugoutMainButtons::UpdateAbilityCountAnimation(int current, int after) {
    constexpr float WAY = 20;
    // For 12 to 13, way is 20: the new number starts at -20 and climbs to 0 while the old one
    // climbs from 0 to 20. For 13 to 12 the signs flip and both move down.
    const float way = after > current ? WAY : -WAY;
    // A roll may still be under way after a quick second change. Ending it first puts both labels
    // back at 0, where the old number has to start.
    OnComplete();
    Tween::PunchRotation(m_TeamMark, {0, 0, 30}, {.seconds = 0.3f});
    m_AbilityCount->SetText(std::to_string(current));
    m_NewCount->SetText(std::to_string(after));
    m_NewCount->Owner().SetLocalPosition({0, -way, 0});
    Tween::Move(m_NewCount, {.y = 0}, {.local = true});
    Tween::Move(m_AbilityCount, {.y = way}, {.local = true});
    // Fades one label into the other as they move. The name lets OnComplete stop this tween, and
    // its end calls OnComplete to settle the labels.
    Tween::Value(*this, 0, 1,
                 [this](float share) {
                     m_NewCount->SetAlpha(share);
                     m_AbilityCount->SetAlpha(1 - share);
                 },
                 {.name = "count", .onComplete = [this] { OnComplete(); }});
}

void DugoutMainButtons::OnComplete() {
    Tween::Stop(*this, "count");
    for (const auto& label : {m_AbilityCount, m_NewCount}) {
        Tween::Stop(label);
        label->Owner().SetLocalPosition({0, 0, 0});
    }
    // The number passes to the label that stays visible, which leaves m_NewCount free to roll in
    // the next one.
    m_AbilityCount->SetText(m_NewCount->Text());
    m_AbilityCount->SetAlpha(1);
    m_NewCount->SetAlpha(0);
}

void DugoutMainButtons::OnClickOK(const Ref<Node>&) {
    if (m_MainScene->IsCatching()) return;
    GuiSoundHelper::PlayOKSound();
    // The OK state isn't touched here; it is cleared when the scene leaves change mode and drops
    // its preview.
    StartRoutine(m_MainScene->FinishChangeMode());
}

void DugoutMainButtons::OnClickBack(const Ref<Node>&) {
    if (m_MainScene->IsCatching()) return;
    GuiSoundHelper::PlayNoSound();
    // With no previewed change there is nothing to lose, so change mode is left without a
    // question.
    if (!m_IsChanged) return m_MainScene->CancelChange();
    StartRoutine(m_MainScene->AskToCancelChange());
}

void DugoutMainButtons::OnClickMisc(const Ref<Node>& obj) {
    if (m_MainScene->IsCatching()) return;
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "SpecialOrderButton") {
        OpenScene(SceneType::DUGOUT_SOC_2016);
    } else if (name == "BullpenButton") {
        // The button leads to the half that isn't in view, matching the label set in Show.
        const bool isField = m_MainScene->GetFieldOrBullpen() == Scene::Field;
        m_MainScene->ChangeScene(isField ? Scene::Bullpen : Scene::Field);
    } else if (name == "MemberChangeButton") {
        m_MainScene->SetChangeMode(true);
    } else if (name == "MemberListButton") {
        m_MainScene->ChangeSubScene(DugoutMainScene::SubScene::MemberList);
    } else if (name == "BattingOrderButton") {
        m_MainScene->ChangeScene(Scene::BattingOrder);
    } else if (name == "TeamAbilityButton") {
        StartRoutine(m_MainScene->DBRequestTeamAbility());
    } else if (name == "EventButton") {
        OpenPage(m_EventURL);
    } else if (name == "SubAbiButton") {
        StartRoutine(m_MainScene->DBRequestActiveSubAbility());
    }
}

}  // namespace game
