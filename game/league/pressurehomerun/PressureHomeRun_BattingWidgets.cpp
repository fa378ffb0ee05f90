/*
 * Drives the animated overlays around a home run game and fills two of its dialogs. A caller
 * starts a clip; the clip itself calls back into the component when it ends, and that event either
 * runs a stored callback or completes the answer on which a routine waits. Progress therefore
 * depends on the clips: without their end event, neither the callback nor the waiting routine goes
 * on.
 */
#include "game/league/pressurehomerun/PressureHomeRun_BattingWidgets.h"

#include "game/app/UtilSystem.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"
#include "toolkit/Panel.h"

namespace game {

COMPONENT(PressureHomeRun_BattingStartUI)
COMPONENT(PressureHomeRun_BattingEndUI)
COMPONENT(PressureHomeRun_BattingHeaderUI)
COMPONENT(PressureHomeRun_FlashAnimation)
COMPONENT(PressureHomeRun_BattingUI)
COMPONENT(PressureHomeRun_BattingAchievementGetDialog)
COMPONENT(PressureHomeRun_BattingPostBoardDialog)

// The title

void PressureHomeRun_BattingStartUI::OnWake() {
    UtilUIBase::OnWake();
    // Makes the title transparent from the start. StartAnimation() does not raise the alpha
    // itself.
    Get<Panel>()->SetAlpha(0);
}

void PressureHomeRun_BattingStartUI::StartAnimation(Action callback) {
    // Stored before the clip starts, because AnimationEndEvent() reads it. A further call replaces
    // the earlier callback.
    m_Callback = std::move(callback);
    PlayAnimationByEndName("In", nullptr);
}

void PressureHomeRun_BattingStartUI::AnimationEndEvent() {
    if (m_Callback) m_Callback();
}

void PressureHomeRun_BattingStartUI::PlayStartEffect() {
    if (m_StartEffect) m_StartEffect->Play();
}

void PressureHomeRun_BattingStartUI::PlayStartSE() {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
}

void PressureHomeRun_BattingStartUI::Shake(size_t character, float seconds) {
    // In the units of the world, in which the screen is two high.
    constexpr Vec3 amount(0.03f, 0.03f, 0);
    // A shake of 0.03 in a height of two is 1.5 percent of the screen. at() throws if fewer
    // characters are wired than the index needs.
    Tween::Shake(m_Characters.at(character), amount, {.seconds = seconds});
}

// The verdict

void PressureHomeRun_BattingEndUI::OnWake() {
    UtilUIBase::OnWake();
    const auto& bundles = AssetBundleManager::order();
    const std::pair<Ref<PictureView>, const char*> pictures[] = {
        {m_Success, "batting_txt_success"},
        {m_Failure, "batting_txt_failure"},
        {m_Recovery1, "batting_txt_kyuusai_1"},
        {m_Recovery2, "batting_txt_kyuusai_2"}};
    for (const auto& [view, name] : pictures) {
        // Slots that are not wired are skipped, and a texture already set is kept, so nothing is
        // loaded for them.
        if (!view || view->GetTexture()) continue;
        view->SetTexture(bundles->Load<Texture>(AssetBundleId::PRESSURE_HOME_RUN_BATTING, name));
    }
}

Answer<> PressureHomeRun_BattingEndUI::StartAnimation() {
    Owner().SetActive(true);
    PlayAnimationByEndName("In", nullptr);
    // AnimationEndEvent() completes this answer.
    return m_Passed;
}

void PressureHomeRun_BattingEndUI::AnimationEndEvent() {
    m_Passed();
}

// Over the play

void PressureHomeRun_BattingHeaderUI::Setup(int count) {
    // A count below zero is shown as 0, so -1 gives "0".
    m_RecoverableCount->SetText(std::to_string(std::max(count, 0)));
}

Answer<> PressureHomeRun_FlashAnimation::Play() {
    Owner().SetActive(true);
    Get<ClipPlayer>()->Play();
    return m_Ended;
}

void PressureHomeRun_FlashAnimation::OnAnimationEvent_End() {
    m_Ended();
}

void PressureHomeRun_BattingUI::OnClickMisc(const Ref<Node>& obj) {
    // The search respects case: "btn_pause" passes, "PauseButton" does not.
    if (obj->Name().find("pause") == std::string::npos) return;
    if (m_PauseCallback) m_PauseCallback();
    GuiSoundHelper::PlayOKSound();
}

// After it

void PressureHomeRun_BattingAchievementGetDialog::FitPictures(
    const std::vector<League::PressureHomeRunReward>& rewards) {
    constexpr int itemWidth = 120, titleWidth = 164;
    // Stops at the shorter of the two lists: with three pictures and two rewards, the third
    // picture keeps its width.
    for (size_t i = 0; i < std::min(m_cTexture.size(), rewards.size()); ++i) {
        m_cTexture[i]->SetWidth(rewards[i].isAchievement ? titleWidth : itemWidth);
    }
}

void PressureHomeRun_BattingPostBoardDialog::Show(const League::UserInfo& user,
                                                  const League::BaseUrlInfo& baseUrlInfo,
                                                  const std::string& phrase,
                                                  CloseCallback closeCallback) {
    ShowRowPicture(m_Thumbnail, baseUrlInfo.ReplaceBaseUrl(user.LearderURL()));
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, user.TeamID());
    m_UserName->SetText(user.Name());
    m_Phrase->SetText(phrase);
    // Opened last, when the pictures and texts have been set.
    Open(std::move(closeCallback));
}

}  // namespace game
