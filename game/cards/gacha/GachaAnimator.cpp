/*
 * Runs the show of a draw as a chain of callbacks. Init sets the stage, then Play starts the
 * batter's routine, which ends by handing over to the back screen. The clip there calls
 * ShowCardAnimationUI and ShowCardUI, and the end of the card's animation comes back through the
 * callbacks bound in Init. CheckAnimSucceedOrEnd then moves the index in GachaData on, and either
 * starts the next entry or leaves the scene. That index and the speed state in GachaData are
 * shared by nearly all steps, so their order matters.
 */
#include "game/cards/gacha/GachaAnimator.h"

#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/cards/gacha/GachaBackScreen.h"
#include "game/cards/gacha/GachaBackScreenCreator.h"
#include "game/cards/gacha/GachaBall.h"
#include "game/cards/gacha/GachaBatter.h"
#include "game/cards/gacha/GachaBatterAura.h"
#include "game/cards/gacha/GachaCamera.h"
#include "game/cards/gacha/GachaCardAnimationUI.h"
#include "game/cards/gacha/GachaData.h"
#include "game/cards/gacha/GachaFadeAnimation.h"
#include "game/cards/gacha/GachaScene.h"
#include "game/cards/gacha/GachaStadium.h"
#include "game/cards/gacha/GachaUI.h"
#include "game/dugout/data/CharaData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(GachaAnimator)

using Gacha::GachaBatterState;
using Gacha::GachaData;
using Gacha::GachaTimeScaleState;
using CameraType = GachaCamera::CameraType;

namespace {

/// Seconds of the real clock: a card comes before that, also without its pictures.
constexpr double LongestWaitForCard = TextureManager::LongestWait + 1;

}  // namespace

// Must run before Play: it chooses m_BackScreen, which is empty until then, and binds the
// callbacks without which the show would stop after the first card. It also clears m_hasEnded, so
// that EndScene works again.
void GachaAnimator::Init() {
    m_hasEnded = false;
    m_GachaCamera->Switch(CameraType::Start);
    const bool isMate = GachaData::IsMate();
    m_BackScreen = isMate ? m_MateGachaBackScreen : m_BBGachaBackScreen;
    (isMate ? m_BBGachaBackScreen : m_MateGachaBackScreen)->Hide();
    m_BackScreen->Show();
    m_Stadium->Init(nullptr);
    m_BatterAura->HideEffect();
    m_DeformedBall->SetActive(false);
    m_GachaBall->Init();
    m_BackScreen->HideRenderTextureBackScreen();
    m_BackScreen->ShowFrontCover();
    m_BackScreen->HideBG();
    m_BackScreenCreator->Init();
    m_GachaCardAnimation->ShowUpgradeRarityCard = Bind(this, &GachaAnimator::ShowUpgradeRarityCard);
    m_GachaCardAnimation->EndShowCardCallback = Bind(this, &GachaAnimator::EndShowCardCallback);
    m_GachaCardAnimation->EndUpgradeRarityCallback = Bind(this, &GachaAnimator::EndUpgradeRarity);
    m_GachaCardAnimation->Hide();
    m_GachaCardAnimation->SetupThumbnailLayout(static_cast<int>(GachaData::gachaCharas.size()));
    m_GachaCardAnimation->HideCharaThumbnails();
    m_FadeAnimation->Init();
}

// The batter

void GachaAnimator::Play() {
    // Set before the speed, because SetTimeScaleToNormal reads it to choose between 1 and 1.5.
    m_CurrentAnimatorState = GachaAnimatorState::Batting;
    // A skip can carry over from an earlier draw. The batter's routine still runs then, just at
    // the speed of StartSkip.
    if (GachaData::gachaEffectOnce->skipFlag && GachaData::isSkippedPrevMateGacha) {
        StartSkip();
        m_UI->HideFastForwardButton();
    } else {
        SetTimeScaleToNormal();
        m_UI->ShowFastForwardButton();
    }
    // Skipping is offered only after FastForward has been chosen.
    m_UI->HideSkipButton();
    m_FadeAnimation->PlayBlackFadeIn();
    m_GachaCamera->ZoomInOnBatter();
    StartRoutine(PlayBatting(), "Batting");
}

// The batter's part from the step in to the flying ball. It waits on answers from the batter, the
// mascot and the camera, and between them on the game's clock, so a higher time scale shortens the
// pauses: a swing delay of 0.6 takes 0.2 real seconds at scale 3.
Routine GachaAnimator::PlayBatting() {
    const Answer<> takesBack;
    // The answer is handed over before the state changes, so that it can't be missed if the state
    // is entered at once.
    m_Batter->SetEnteredTakeBackStateCallback(takesBack);
    m_Batter->ChangeAnimatorState(GachaBatterState::STEPIN);
    co_await takesBack;
    PlaySE("18");
    m_BatterAura->ShowEffect();
    m_Batter->ChangeAnimatorState(GachaBatterState::READY);
    co_await Seconds(m_SwingDelay);
    m_GachaCamera->StopZoom();
    if (GachaData::IsTobboAuraEffect()) {
        const Answer<> hasLeft;
        // Kept until StartTobboEffectImpactCamera gives the answer. It has to be in place before
        // the animation starts, or the routine could wait forever.
        m_onTobboLeft = hasLeft;
        m_UI->PlayTobboInOutAnimation();
        m_BatterAura->PauseEffect();
        co_await hasLeft;
        m_BatterAura->PlayEffect();
        // Here the camera cuts to the impact right away. The other branch first waits for the
        // swing to begin and then for m_ImpactCameraDelay.
        m_Batter->ChangeAnimatorState(GachaBatterState::SWING);
    } else {
        const Answer<> swings;
        m_Batter->SetEnteredSwingStateCallback(swings);
        m_Batter->ChangeAnimatorState(GachaBatterState::SWING);
        co_await swings;
        co_await Seconds(m_ImpactCameraDelay);
    }

    m_GachaCamera->Switch(CameraType::Impact);
    m_DeformedBall->SetActive(true);
    m_GachaCamera->Switch(CameraType::ImpactRotation);
    PlaySE("33");
    const Answer<> seen;
    m_GachaCamera->CloseUp(m_DeformedBall, seen);
    co_await seen;

    m_Batter->ChangeAnimatorState(GachaBatterState::FOLLOWTHROUGH);
    // The deformed ball is only for the close-up. The one that flies takes its place in the same
    // frame, before the camera starts to follow it.
    m_DeformedBall->SetActive(false);
    m_GachaBall->Show();
    m_GachaBall->Impact();
    PlaySE("13");
    m_BatterAura->HideEffect();
    m_GachaCamera->Switch(CameraType::TraceBall);
    m_GachaCamera->TraceBall(m_GachaBall->GetRigidBallTransform());
    co_await Seconds(m_TraceHomeRunBallTime);
    PlayBackScreenAnimationFirst();
}

void GachaAnimator::StartTobboEffectImpactCamera() {
    // Emptied before it is called, so a second call does nothing, and neither does one while
    // nobody waits.
    if (m_onTobboLeft) std::exchange(m_onTobboLeft, nullptr)();
}

// The back screen

void GachaAnimator::PlayBackScreenAnimationFirst() {
    m_CurrentAnimatorState = GachaAnimatorState::BackScreen;
    // The state has just changed, so setting normal speed again raises it from 1 to 1.5. Fast
    // forward and skip keep their own scale.
    if (GachaData::currentTimeScale == GachaTimeScaleState::Normal) SetTimeScaleToNormal();
    m_Batter->Hide();
    m_GachaBall->Hide();
    m_BackScreen->HideFrontCover();
    m_Scene->SetNoFrameImage(0);
    m_BackScreen->ShowRenderTextureBackScreen();
    m_BackScreen->ShowBG();
    m_GachaCamera->Switch(GachaData::IsMate() ? CameraType::MateGachaBackScreenFront
                                              : CameraType::BackScreenFront);
    m_StadiumDirectionalLight->SetActive(true);
    m_FadeAnimation->PlayWhiteFadeIn();
    ShakeBackScreenFrontCamera();
    m_BackScreenCreator->PlayBackScreenAnimation();
}

/// Of every later entry.
void GachaAnimator::PlayBackScreenAnimation() {
    if (GachaData::IsEndGachaCharas()) return;  // the scene was left meanwhile
    const int index = GachaData::GetGachaCharaIndex();
    // specialGachaStart counts from 1: with 10, normal speed returns at index 9. This comes before
    // the questions about skipping below, so that the special entry gets its full announcement
    // even if those before it were skipped.
    if (index + 1 == GachaData::gachaEffectOnce->specialGachaStart) {
        SetupSpecialGacha();
        m_UI->HideFastForwardButton();
        m_UI->HideSkipButton();
    }
    // The index has already moved on, so the one before it is the card just shown.
    m_Scene->ReleaseCardImage(index - 1);
    // Who skips doesn't wait for pictures, so none are asked for here. ShowCurrentCard copes with
    // a card that isn't loaded.
    if (!GachaData::IsSkipping()) {
        // The index is captured by value, since this call is long over when the wait ends.
        Tween::Wait(*this, {.seconds = 0.01f, .onComplete = [this, index] {
                                m_Scene->SetNoFrameImage(index);
                                m_Scene->LoadCardImage(index);
                            }});
    }
    m_GachaCardAnimation->Hide();
    if (const auto announced = GachaData::GetCurrentBackScreenCharaData()) {
        m_Scene->SetTeamLogo(announced->team);
    } else {
        m_Scene->UnsetTeamLogo();
    }
    // Without the clip nobody would call for the card, so its two calls are made here, in the
    // clip's order.
    if (GachaData::IsSkipping()) {
        m_FadeAnimation->HideWhite();
        ShowCardAnimationUI();
        ShowCardUI();
    } else {
        m_BackScreenCreator->PlayBackScreenAnimation();
        m_FadeAnimation->PlayWhiteFadeIn();
    }
}

void GachaAnimator::ShakeBackScreenFrontCamera() {
    m_GachaCamera->ShakeBackScreenFrontCamera();
}

// WHITE and BLUE promise too little for a shake, the other screens get one. Without a current
// entry there is none either.
bool GachaAnimator::IsBackScreenBallShakeAura() const {
    const auto* const entry = GachaData::GetCurrentGachaCharaData();
    return entry && entry->gachaEffect.Screen() != Gacha::ScreenType::WHITE &&
           entry->gachaEffect.Screen() != Gacha::ScreenType::BLUE;
}

// The cards

void GachaAnimator::ShowCardAnimationUI() {
    // Nothing comes after the last entry that could be hurried.
    if (GachaData::IsLastChara()) {
        m_UI->HideFastForwardButton();
        m_UI->HideSkipButton();
    }
    m_GachaCardAnimation->Show();
}

void GachaAnimator::ShowCardUI() {
    const int index = GachaData::GetGachaCharaIndex();
    // A thumbnail appears when the next card comes: at index 3 it is that of entry 2. The first
    // card has none before it.
    if (index > 0) m_GachaCardAnimation->ShowCharaThumbnailImage(index - 1);
    StartRoutine(ShowCurrentCard(index), "ShowCard");
}

// Waits for the card's pictures, but goes on when the player skips or the time is up. The
// animation is started in any case, even without a card, because its end is what leads the show
// on.
Routine GachaAnimator::ShowCurrentCard(int index) {
    // The real clock keeps the wait the same at any speed. On the game's clock at scale 3, nine
    // seconds would be over in three.
    const double latest = Time::RealNow() + LongestWaitForCard;
    while (Time::RealNow() < latest && !m_Scene->IsFinishCardLoad(index) &&
           !GachaData::IsSkipping()) {
        co_await NextFrame();
    }
    // Asked for after the wait, so that no pointer into the draw's data is held across frames.
    const auto* const entry = GachaData::GetCurrentGachaCharaData();
    if (!entry) co_return;
    if (entry->IsItem()) {
        if (const auto item = m_Scene->GetItemCardUI(index)) item->SetActive(true);
        m_GachaCardAnimation->PlayCardAnimation(nullptr);
        co_return;
    }
    // An entry with a dummy shows that one first and turns into the real card later. Who has
    // skipped this effect sees the real card at once. EndShowCardCallback must decide by the same
    // condition.
    const bool isDummy = entry->HasDummyChara() && !GachaData::IsSkippedRarityUpEffect();
    const Ref<CardUI> card =
        isDummy ? m_Scene->GetDummyCharaCardUI(index) : m_Scene->GetCharaCardUI(index);
    // A card whose pictures aren't there is not switched on, rather than shown half finished.
    if (card && m_Scene->IsFinishCardLoad(index)) card->Owner().SetActive(true);
    m_GachaCardAnimation->PlayCardAnimation(card);
}

// A dummy goes on to the upgrade, whose animation calls ShowUpgradeRarityCard and
// EndUpgradeRarity. All other entries are done, and go to CheckAnimSucceedOrEnd with the node to
// be hidden.
void GachaAnimator::EndShowCardCallback() {
    const auto* const entry = GachaData::GetCurrentGachaCharaData();
    if (!entry) return;
    if (entry->HasDummyChara() && !GachaData::IsSkippedRarityUpEffect()) {
        return m_GachaCardAnimation->PlayUpgradeRarityCardAnimation();
    }
    if (entry->IsItem()) {
        CheckAnimSucceedOrEnd(m_Scene->GetItemCardUI(GachaData::GetGachaCharaIndex()));
    } else {
        EndUpgradeRarity();
    }
}

void GachaAnimator::ShowUpgradeRarityCard() {
    const int index = GachaData::GetGachaCharaIndex();
    const auto card = m_Scene->GetCharaCardUI(index), dummy = m_Scene->GetDummyCharaCardUI(index);
    if (card && m_Scene->IsFinishCardLoad(index)) card->Owner().SetActive(true);
    if (dummy) dummy->Owner().SetActive(false);
}

// Reached after an upgrade, and also directly by cards that need none. Without a card there is
// simply nothing to hide.
void GachaAnimator::EndUpgradeRarity() {
    const auto card = m_Scene->GetCharaCardUI(GachaData::GetGachaCharaIndex());
    CheckAnimSucceedOrEnd(card ? Ref<Node>(&card->Owner()) : nullptr);
}

// The effect must be hidden before the index moves, since it is looked up by the current entry.
// After the last entry the function returns before hiding the card, so that one stays in view
// while the scene changes.
void GachaAnimator::CheckAnimSucceedOrEnd(const Ref<Node>& card) {
    m_BackScreenCreator->HideBackScreenExpectationEffect();
    GachaData::AddGachaCharaIndex();
    if (GachaData::IsEndGachaCharas()) return EndScene();
    if (card) card->SetActive(false);
    if (GachaData::IsSkipping()) return PlayBackScreenAnimation();
    // The next entry starts under full white, so the change of pictures isn't seen. Who skips goes
    // there directly, without a fade.
    m_FadeAnimation->PlayWhiteFadeOut(Bind(this, &GachaAnimator::PlayBackScreenAnimation));
}

void GachaAnimator::EndScene() {
    // Both the clip's event and the last card can lead here, but the scene changes only once.
    if (!std::exchange(m_hasEnded, true)) m_Scene->ChangeScene();
}

// How fast it goes

void GachaAnimator::FastForward() {
    GuiSoundHelper::PlayOKSound();
    m_UI->HideFastForwardButton();
    m_UI->ShowSkipButton();
    GachaData::currentTimeScale = GachaTimeScaleState::FastForward;
    SetTimeScale(3);
}

void GachaAnimator::Skip() {
    GuiSoundHelper::PlayOKSound();
    StartSkip();
}

// Shared by the button and by Play, which is why the sound of the button is played in Skip.
void GachaAnimator::StartSkip() {
    m_UI->HideSkipButton();
    m_UI->ShowSkipCoverBG();
    GachaData::skippedGachaCharaIndex = GachaData::GetGachaCharaIndex();
    m_BackScreen->SwitchToDarkScreen();
    GachaData::currentTimeScale = GachaTimeScaleState::Skip;
    // At 60 a swing delay of 0.6 lasts a hundredth of a real second, at 15 four hundredths.
    SetTimeScale(GachaData::IsMate() ? 15 : 60);
}

void GachaAnimator::SetTimeScaleToNormal() {
    GachaData::currentTimeScale = GachaTimeScaleState::Normal;
    SetTimeScale(m_CurrentAnimatorState == GachaAnimatorState::Batting ? 1 : 1.5f);
    m_UI->HideSkipCoverBG();
}

/// Now comes what nobody shall miss.
void GachaAnimator::SetupSpecialGacha() {
    // Takes back the dark screen of StartSkip. The cover it laid over the picture goes in
    // SetTimeScaleToNormal.
    m_BackScreen->SwitchToNormalScreen();
    SetTimeScaleToNormal();
}

// All changes of speed in this class pass through here, since OnDestroy compares the clock with
// the scale remembered.
void GachaAnimator::SetTimeScale(float scale) {
    m_timeScale = scale;
    Time::SetScale(scale);
}

/// The next scene starts at the usual speed, unless somebody has set another one meanwhile.
void GachaAnimator::OnDestroy() {
    if (Time::Scale() == m_timeScale) Time::SetScale(1);
}

void GachaAnimator::PlaySE(const std::string& key) const {
    const auto& sound = App::Sound();
    if (sound && !GachaData::IsSkipping()) sound->PlaySE(key);
}

// For work on the show

void GachaAnimator::StoreResetData() {
    // A later call replaces what was stored. Until the first one, Reset has nothing to put back.
    m_ResetObjectData.clear();
    for (const auto& obj : m_ResetObjects) {
        m_ResetObjectData.push_back({obj, obj->Position(), obj->Active()});
    }
}

void GachaAnimator::Reset() {
    for (const ResetObjectData& data : m_ResetObjectData) {
        // The node may have gone since it was stored.
        if (!data.obj) continue;
        data.obj->SetPosition(data.pos);
        data.obj->SetActive(data.active);
    }
}

}  // namespace game
