/*
 * Fills the two panels that stand below the header when the player has no boss, and turns taps on
 * them into a page or a callback. Setup only fills them; the scene shows and hides them
 * separately. The running panel shares one button switch with the whole scene, so a tap that is
 * accepted blocks the others until the scene releases it.
 */
#include "game/events/raid/RaidTopStatePanels.h"

#include "game/app/Debug.h"
#include "game/events/raid/RaidTopScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/OpinionBoxConfirmDialog.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(RaidTopClosedUI)
COMPONENT(RaidTopRunningUI)

// Closed

void RaidTopClosedUI::Setup(const Raid::RaidTopData& data) {
    m_Et = data.et;
    m_BalloonMessage->SetText(data.reporterMessage);
    // An m_Et of 0 means there is no opinion box to lead to.
    m_OpinionBox->SetActive(m_Et != 0);
}

void RaidTopClosedUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "OpinionButton") return;
    GuiSoundHelper::PlayOKSound();
    // YES opens the page with the number kept by Setup, NO just closes, and any other answer is
    // only logged.
    const auto onAnswer = [this](int selectNo) {
        if (selectNo == UtilUIDialogBase::YES) {
            OpenPage(fmt::format("/help/opinionbox?et={}", m_Et));
        } else if (selectNo != UtilUIDialogBase::NO) {
            Debug::Log("selectNo={}", selectNo);
        }
    };
    Dialog<OpinionBoxConfirmDialog>()->Show(Bind(this, onAnswer));
}

// Running

void RaidTopRunningUI::Setup(const Raid::RaidTopData& data, Action sosButtonCallback,
                             Action matchupButtonCallback, RaidTopScene& scene) {
    m_Scene = &scene;
    m_SosButtonCallback = std::move(sosButtonCallback);
    m_MatchupButtonCallback = std::move(matchupButtonCallback);
    m_SOSListButtonBadge->Owner().SetActive(data.inviteCount > 0);

    // Rush data may be there while the rush is closed, which counts as no rush. A grand zone needs
    // both the open rush and the flag.
    const bool isRush = data.starRush && data.starRush->IsOpen();
    const bool isGrandZone = isRush && data.isGloriousZone;
    m_StarRush->Owner().SetActive(isRush);
    m_Chara->Owner().SetActive(!isRush);
    m_CharaStarRush->Owner().SetActive(isRush);
    m_Hukidashi->SetActive(isGrandZone);
    m_SpecialRewardSprite->Owner().SetActive(!isRush && data.achieves);
    if (isRush) {
        m_StarRush->SetSprite(isGrandZone ? "Gzone_s" : "EXrush_s");
        // Must follow SetSprite, as it takes its size from the current sprite.
        m_StarRush->SizeToSprite();
        m_StarRush->Owner().SetLocalPosition(
            Vec3(isGrandZone ? GrandZonePositon : StarRushPosition, 0));
        m_FindButtonSprite->SetSprite(isGrandZone ? "button_GZone2" : "button_EXAce2");
    } else {
        m_FindButtonSprite->SetSprite("search");
        if (data.achieves) ShowSpecialReward(*data.achieves);
    }
}

void RaidTopRunningUI::ShowSpecialReward(const Raid::achievesData& achieves) {
    m_TitleCount->SetText(achieves.title);
    m_MainReward->SetText(achieves.rewards);
    m_WinCountAll->SetText(achieves.achieve);
    m_WinCountUser->SetText(achieves.userWinCnt);
    m_UserBorder->SetText(achieves.userGoalTxt);
    ShowRowPicture(m_MainRewardTexture, achieves.GetRewardUrl());
}

void RaidTopRunningUI::OnClickMisc(const Ref<Node>& obj) {
    if (!m_Scene || !m_Scene->GetButtonActionEnable()) return;
    const bool isSos = obj->Name() == "FriendSosButton";
    // Leaves before the switch is touched; otherwise an unknown button would block all others.
    if (!isSos && obj->Name() != "MatchupButton") return;
    // Switched off before the callback, which may itself lead to its being switched on again.
    m_Scene->SetButtonActionEnable(false);
    GuiSoundHelper::PlayOKSound();
    // A copy, so a Setup during the call can't replace the function that is running.
    const Action callback = isSos ? m_SosButtonCallback : m_MatchupButtonCallback;
    if (callback) callback();
}

}  // namespace game
