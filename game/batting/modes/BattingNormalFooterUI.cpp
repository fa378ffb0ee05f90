/*
 * Fills the bottom bar and turns taps into calls on the scene. Setup has to come before the first
 * tap, because it stores the scene that the click handlers use. The sprite of a switch is its
 * state here: a tap compares it with the off sprite and asks the scene for the opposite, and the
 * scene calls back to change the sprite.
 */
#include "game/batting/modes/BattingNormalFooterUI.h"

#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/batting/modes/BattingNormal2016Scene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(BattingNormalFooterUI)

void BattingNormalFooterUI::Setup(const BattingData2016::NormalData& cData,
                                  BattingNormal2016Scene& cScene) {
    m_Scene = &cScene;
    SetMissions(cData);
    SetBrixaBallCount(cData.user.bc);
}

void BattingNormalFooterUI::SetMissions(const BattingData2016::NormalData& cData) {
    for (int i = 0; i < 2; ++i) SetMission(i, cData.playData.missions[i]);
}

void BattingNormalFooterUI::SetMission(int nIndex, const BattingData2016::NormalMission& mission) {
    // SetMissions passes 0 and 1 whatever the size of m_Mission, so an entry without a row is
    // skipped here.
    if (nIndex < 0 || nIndex >= static_cast<int>(m_Mission.size())) return;
    const MissionUI& shown = m_Mission[nIndex];
    shown.m_Name->SetText(mission.title);
    shown.m_Count->SetText(fmt::format("{}/{}", mission.currentCount, mission.targetCount));
    shown.m_Clear->SetActive(mission.isCleared);
    shown.m_Name->Owner().Parent()->SetActive(mission.targetCount >
                                              0);  // a stage may have just one
}

void BattingNormalFooterUI::SetBrixaBallCount(int nCount) {
    m_nBrixaBallCount = nCount;
    m_BrixaBallCount->SetText(fmt::format("所持:{}", nCount));
}

void BattingNormalFooterUI::SetUseBrixaBall(bool bUse) {
    m_BrixaBall->SetSprite(bUse ? m_BrixaBallOnName : m_BrixaBallOffName);
}

void BattingNormalFooterUI::SetSkip(bool bUse) {
    m_SkipButton->SetSprite(bUse ? m_SkipButtonOn : m_SkipButtonOff);
}

void BattingNormalFooterUI::OnClickBack(const Ref<Node>&) {
    if (GUIOverlayManager::I()->IsActiveBlockTouch()) return;
    // Comes before the call to the scene, so a second tap can't ask to leave again.
    SetButtonEnable(false);
    GuiSoundHelper::PlayNoSound();
    m_Scene->BackToSelectScene();
}

void BattingNormalFooterUI::OnClickMisc(const Ref<Node>& obj) {
    if (SceneManager::I()->IsSceneChanging()) return;
    // Both switches share this handler and are told apart by the node's name: without "Skip" in
    // it, a tap counts as one on the ball.
    if (obj->Name().find("Skip") != std::string::npos) {
        GuiSoundHelper::PlayNoSound();
        // With no ball left the switch stays as it is, and the scene offers a way to get one.
        m_Scene->SetSkip(m_SkipButton->Sprite() == m_SkipButtonOff);
    } else if (m_nBrixaBallCount < 1) {
        SoundCalls::PlaySE("10", 1);
        m_Scene->ShowResistPositionDialog();
    } else {
        const bool use = m_BrixaBall->Sprite() == m_BrixaBallOffName;
        SoundCalls::PlaySE(use ? "9" : "3", 1);
        m_Scene->SetBrixaBallUse(use);
    }
}

}  // namespace game
