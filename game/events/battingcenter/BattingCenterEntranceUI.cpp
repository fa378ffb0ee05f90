/*
 * Fills the entrance screen from a shared data object and passes the player's choices on to the
 * scene. Setup has to come before Show and before any click, as these use the data or the scene
 * without a check. Show starts the entry animation, FinishShow ends it and starts the routine that
 * brings up the card, and Hide stops that routine and removes the card.
 */
#include "game/events/battingcenter/BattingCenterEntranceUI.h"

#include "engine/input/Input.h"
#include "game/data/NumberText.h"
#include "game/events/battingcenter/BattingCenter_TopScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"
#include "game/ui/rankings/RankMark.h"

namespace game {

COMPONENT(BattingCenterEntranceUI)

void BattingCenterEntranceUI::Setup(std::shared_ptr<BattingCenter::BattingCenterSelectData> data,
                                    BattingCenter_TopScene& scene) {
    m_BattingCenterData = std::move(data);
    m_SceneController = &scene;
    // This and SetupPlayer read the member set above, so the data must be stored before either is
    // called.
    LimitMissionSetup();
    SetupPlayer();

    const auto& event = m_BattingCenterData->eventInfo;
    const bool isPlayable = m_BattingCenterData->IsPlayable();
    for (const auto& button : {m_EntryButton, m_EnergyButton}) {
        button->Get<Button>()->SetEnabled(isPlayable);
        ShowEnabled(button->Owner(), isPlayable);
    }
    m_GetHelpSkillButton->SetSprite(event.inEventSession ? "ra_skill" : "ra");
    ShowEnabled(m_GetHelpSkillButton->Owner(), m_BattingCenterData->RAData.has_value());
    m_EnergySet->Owner().SetActive(event.inEventSession);
    m_HoldingTime->SetActive(!isPlayable);
    // In session but closed shows the opening time, out of session shows the end label, so the two
    // labels are never on together.
    m_HoldingTimeLabel->Owner().SetActive(!event.isOpen && event.inEventSession);
    m_HoldingTimeLabel->SetText(event.storeOpenTime);
    m_EventEndLabel->Owner().SetActive(!event.inEventSession);
}

void BattingCenterEntranceUI::SetupPlayer() {
    const BattingCenter::BattingCenterMyData& my = m_BattingCenterData->myData;
    m_DailyEventPoint->SetText(NumberText::Grouped(my.dailyEventPoint));
    m_DailyRanking->SetText(RankMark::NumberOf(my.dailyRanking));
    m_TotalEventPoint->SetText(NumberText::Grouped(my.totalEventPoint));
    m_StarCount->SetText(NumberText::Grouped(my.starCount));
    m_ClearRate->SetText(my.clearRate);
    const auto& present = m_BattingCenterData->presentInfo;
    if (present.complete) {
        m_NextWinPoint->SetText(
            fmt::format("[ff9900]{}Pt[-]達成！", NumberText::Grouped(present.enoughPoint)));
        m_NextGift->SetText(fmt::format("[ff3366]{}[-] 確定", present.name));
    } else {
        // enoughPoint is a total and not a remainder: with 5000 needed and 3200 collected, the
        // label says 1800.
        const int missing = present.enoughPoint - my.totalEventPoint;
        m_NextWinPoint->SetText(fmt::format("あと[ff9900]{}Pt[-]", NumberText::Grouped(missing)));
        m_NextGift->SetText(fmt::format("[ff3366]{}[-]", present.name));
    }
}

void BattingCenterEntranceUI::LimitMissionSetup() {
    const bool isLimit = m_BattingCenterData->limitMission.isRunning;
    m_Header->Show(*m_BattingCenterData);
    // The icon also needs a playable event, while the entry button's sprite follows the mission
    // alone.
    m_LimitMisshonIcon->SetActive(isLimit && m_BattingCenterData->IsPlayable());
    m_EntryButton->SetSprite(isLimit ? "admission_pt2" : "admission");
}

void BattingCenterEntranceUI::OnFrame() {
    if (m_isAppearing && World::Get<Input>().TouchCount() > 0) {
        SetAnimationTimeByEndName("EntranceUIShow", 1);
        FinishShow();
    }
    // Passed on every frame, so the display follows changes made to the shared data after Setup.
    if (m_BattingCenterData) m_EnergySet->SetEnergy(m_BattingCenterData->myData);
}

// Coming and going

void BattingCenterEntranceUI::Show(Action onComplete) {
    Owner().SetActive(true);
    m_AnimationCompleteAction = std::move(onComplete);
    m_isAppearing = true;
    PlayAnimationByEndName("EntranceUIShow", [this] { FinishShow(); });
    m_SceneController->FadeIn(nullptr);
}

void BattingCenterEntranceUI::FinishShow() {
    // A touch and the animation's end can both lead here. The first clears the flag and the second
    // returns, so the action runs once for each Show. PlayHide and Hide clear the flag too, and a
    // late end of the entry animation then does nothing.
    if (!std::exchange(m_isAppearing, false)) return;
    // Taken out of the member before it runs, so an action that calls Show again can store a new
    // one without losing it.
    if (const Action action = std::exchange(m_AnimationCompleteAction, nullptr)) action();
    StartRoutine(ShowCard(), "Card");
}

void BattingCenterEntranceUI::PlayHide(Action onComplete) {
    m_isAppearing = false;
    PlayAnimationByEndName("EntranceUIHide", std::move(onComplete));
}

void BattingCenterEntranceUI::Hide() {
    m_isAppearing = false;
    HideCard();
    Owner().SetActive(false);
}

Routine BattingCenterEntranceUI::ShowCard() {
    // A card already on show is kept, so a second run does not create another or take the texture
    // twice.
    if (!m_BattingCenterData->RAData || m_Card) co_return;
    const Dugout::Chara card = m_BattingCenterData->RAData->charaData;
    GUIOverlayManager::I()->SetCardTexture();
    m_Card = Card_Util::CreateCard(card->season, m_RA_CardParent);
    if (!m_Card) co_return;
    m_Card->Depth(Get<toolkit::Panel>()->depth + 1);
    m_Card->Show(card, nullptr, false);
    co_await Seconds(1);
    PlayAnimationByEndName("EntranceUIFlash", nullptr);
}

void BattingCenterEntranceUI::HideCard() {
    // The routine may still be in its one second wait, so it is stopped first; otherwise the flash
    // would play with the card gone.
    StopRoutines("Card");
    if (!m_Card) return;
    World::Destroy(&m_Card->Owner());
    m_Card = nullptr;
    GUIOverlayManager::I()->ReleaseCardTexture();
}

// Buttons

void BattingCenterEntranceUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    m_SceneController->ChangeSituation(BattingCenter_TopScene::BATTING_CENTER_SITUATION::SELECT);
}

void BattingCenterEntranceUI::OnClickSelect(const Ref<Node>&, int nNum) {
    const auto type = static_cast<BOTTOM_BUTTON_TYPE>(nNum);
    const bool isRule = type == BOTTOM_BUTTON_TYPE::RULE_BUTTON;
    // The rules open even without RAData; the other buttons then do nothing, not even play the
    // sound.
    if (!isRule && !m_BattingCenterData->RAData) return;
    GuiSoundHelper::PlayOKSound();
    if (type == BOTTOM_BUTTON_TYPE::RANKING_BUTTON) {
        m_SceneController->OnClickRanking();
    } else {
        m_SceneController->ChangeScene(isRule ? UrlListEnum::BATTINGCENTER_RULE
                                              : UrlListEnum::BATTINGCENTER_BOARD);
    }
}

void BattingCenterEntranceUI::OnClickMisc(const Ref<Node>& obj) {
    if (!m_BattingCenterData->RAData) return;
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "RecoveryEnergyButton") m_SceneController->ShowEnergyRecoveryPopup();
    if (obj->Name() == "GetHelpSkillButton") {
        m_SceneController->ChangeSituation(BattingCenter_TopScene::BATTING_CENTER_SITUATION::RA);
    }
}

}  // namespace game
