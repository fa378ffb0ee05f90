/*
 * Plays the clear animation with the banner that fits the clear type, and only then slides in the
 * points to share out. Show fills the dialog through Setup and picks the banner; PlayInAnimation
 * hides the points and starts ShowClear, a routine that waits for the clip.
 */
#include "game/batting/modes/Levelup2017_matchup.h"

#include "game/resources/AssetBundleManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "toolkit/PictureView.h"

namespace game {

COMPONENT(Levelup2017_matchup)

void Levelup2017_matchup::Show(const Growth& growth, LevelUpCloseCallback closeCallback,
                               MatchupData::CLEARTYPE clearType) {
    using enum MatchupData::CLEARTYPE;
    Setup(growth, std::move(closeCallback));
    // All three are set each time, so that a banner from an earlier call goes away.
    ShowBanner(m_AllWorldClear, "allWORLDdominate", clearType == ALL_WORLD);
    ShowBanner(m_WorldClear, "WORLDCLEAR", clearType == WORLD);
    ShowBanner(m_AreaClear, "AREACLEAR", clearType == AREA);
    PlayInAnimation(nullptr);
}

void Levelup2017_matchup::ShowBanner(const Ref<Node>& banner, const char* texture, bool shown) {
    banner->SetActive(shown);
    // The banner may just have been switched off, so the search has to include inactive nodes.
    banner->GetBelow<PictureView>(Include::Inactive)
        ->SetTexture(
            AssetBundleManager::order()->Load<Texture>(AssetBundleId::MATCHUP2016, texture));
}

void Levelup2017_matchup::PlayInAnimation(Action callback) {
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    m_Content->SetActive(false);
    Owner().SetLocalPosition(Vec3(0));
    StartRoutine(ShowClear(std::move(callback)));
}

// Takes the callback by value, since it must outlive the call that starts the routine. Without a
// clip the points slide in at once.
Routine Levelup2017_matchup::ShowClear(Action callback) {
    constexpr float slideSeconds = 0.5f;
    if (!m_ClearAnimation->States().empty()) {
        const ClipPlayer::State& clear = m_ClearAnimation->States().front();
        m_ClearAnimation->Play(clear.Name());
        co_await Seconds(clear.Length());
    }
    UpdateLabels();
    m_Content->SetLocalPosition({RightEdge, 0, 0});
    m_Content->SetActive(true);
    TweenOptions options;
    options.seconds = slideSeconds;
    options.easing = Easing::BackInOut;
    options.local = true;
    options.realTime = true;
    // The opening is reported only when the slide has ended, not when it starts.
    options.onComplete = Bind(this, [this, callback = std::move(callback)] {
        DoOpenCallback();
        if (callback) callback();
    });
    Tween::Move(m_Content, Vec3(0), std::move(options));
    if (bAutoScreenFade()) SetBackScreen(true);
}

}  // namespace game
