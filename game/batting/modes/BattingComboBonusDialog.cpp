/*
 * Shows a slot reel that spins and stops at the picture of the combo bonus, then presents the
 * reward. Show stores the reward, the callback and the stopping place, and starts the Turn
 * routine, which times the spin and the sounds. Both ways out of Turn lead to Finish, which hides
 * the dialog and calls back.
 */
#include "game/batting/modes/BattingComboBonusDialog.h"

#include "game/app/SoundCalls.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"

namespace game {

COMPONENT(BattingComboBonusDialog)

namespace {

constexpr float ReelRows = 6;

// A view that already has a texture is left alone, so showing the dialog again loads nothing.
void LoadOnce(PictureView& view, const char* name) {
    if (view.GetTexture()) return;
    view.SetTexture(AssetBundleManager::order()->Load<Texture>(
        AssetBundleManager::AssetBundleId::BATTING2016, name));
}

}  // namespace

void BattingComboBonusDialog::OnDestroy() {
    if (m_Texture) m_Texture->SetTexture(nullptr);
    if (m_BG) m_BG->SetTexture(nullptr);
    UtilUIDialogBase::OnDestroy();
}

void BattingComboBonusDialog::Show(BattingData2016::ComboBonusType eType,
                                   const BattingData2016::Incentives& incentives,
                                   std::function<void(int)> closeCallback, bool bAutoScreenFade) {
    LoadOnce(*m_Texture, "slotreel2018");
    LoadOnce(*m_BG, "comboBONUS");
    m_Incentive = incentives;
    m_cCloseCallback = std::move(closeCallback);
    m_bAutoScreenFade = bAutoScreenFade;
    // The reel has six rows and the offset runs backwards: type 2 gives 2 / -6, about -0.33. Turn
    // adds ten whole turns, so the tween ends near 9.67.
    m_UVHeight = static_cast<float>(eType) / -ReelRows;
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    Owner().SetLocalPosition(Vec3(0));
    PlayAnimationByEndName("In", nullptr);
    if (bAutoScreenFade) SetBackScreen(true);
    StartRoutine(Turn());
}

Routine BattingComboBonusDialog::Turn() {
    constexpr float turns = 10;
    co_await Seconds(m_StartDelay);
    SoundCalls::PlaySE("29", 1);
    Tween::Options options;
    options.seconds = m_RouretteTime;
    options.easing = Easing::ExpoInOut;
    options.onStart = [] { SoundCalls::PlaySE("samba", 1); };
    Tween::Value(
        *this, 0, m_UVHeight + turns,
        [this](float y) {
            m_Texture->SetUv({0, y, 1, 1 / ReelRows});
        },
        std::move(options));
    // The tween isn't awaited itself; this wait has the same length, so both times must stay
    // equal.
    co_await Seconds(m_RouretteTime);
    SoundCalls::StopSE("samba", 0);
    SoundCalls::PlaySE("32", 1);
    co_await Seconds(1);
    // Without a reward the end of the animation calls Finish. Otherwise closing the reward dialog
    // does, so each path finishes once.
    if (m_Incentive.empty()) {
        PlayAnimationByEndName("Out", Bind(this, &BattingComboBonusDialog::Finish));
        co_return;
    }
    PlayAnimationByEndName("Out", nullptr);
    const CommonData::IncentiveData& reward = m_Incentive.front();
    GUIOverlayManager::I()->GetDialog<ItemGetDialogUI>()->Show(
        "コンボボーナス報酬！", reward.GetText(CommonData::IncentiveData::TEXTTYPE::GET),
        reward.GetImgUrl(), Bind(this, [this](int) { Finish(); }), true);
}

void BattingComboBonusDialog::Finish() {
    SetActiveBlockTouch(false);
    // Taken out of the member and called last, so that a callback which shows this dialog again
    // doesn't have its new callback or active state wiped.
    const auto callback = std::exchange(m_cCloseCallback, nullptr);
    Owner().SetActive(false);
    if (callback) callback(0);
}

}  // namespace game
