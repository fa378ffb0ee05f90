/*
 * Presents one card with a front and a back side and plays what happens to it: showing, turning,
 * growth, evolution and sub-abilities. SetFront and SetBack have to come before Show; Hide
 * destroys both sides, so they must be set again afterwards. bAnimation marks a running
 * presentation; Begin puts a request that arrives meanwhile into m_NextAction, and OnFrame starts
 * it once the flag has dropped. m_show numbers the showings, so that late callbacks of an earlier
 * one can be told apart.
 */
#include "game/cards/CardUI.h"

#include <algorithm>

#include "engine/core/SceneFile.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/Native.h"
#include "game/cards/CardUISubAbilityDialog.h"
#include "game/cards/faces/Card_BackSide.h"
#include "game/cards/faces/Card_FrontSide_Base.h"
#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/data/SubAbility.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(CardUI)

namespace {

constexpr float TurnSeconds = 0.25f;

// An empty std::function throws when called, so optional callbacks go through here.
void Call(const CardUI::Action& callback) {
    if (callback) callback();
}

// Skips the slots with id 0: ids 0, 12, 0, 7 give a list of two, where index 1 is 7. Names are
// read at the slot's own index, so both arrays have to run in parallel.
std::vector<Dugout::SubAbility> LearntSubAbilities(const Dugout::CharaData& card) {
    std::vector<Dugout::SubAbility> learnt;
    for (size_t i = 0; i < card.SubabilityIds.size(); ++i) {
        if (card.SubabilityIds[i] == 0) continue;
        learnt.push_back({.id = card.SubabilityIds[i], .name = card.SubabilityNames[i]});
    }
    return learnt;
}

}  // namespace

// Tries the card's year and then earlier ones until a template loads: 2503 starts with Card2025,
// then Card2024, down to Card2001. A season below 100 gives year 0, so nothing is tried and the
// path is empty, as it is when no template loads.
std::string CardUI::FacePath(int season) {
    constexpr int LastOfCentury = 99;  // a damaged season may name any year
    for (int year = std::min(season / 100, LastOfCentury); year > 0; --year) {
        std::string path = fmt::format("Prefab/Card/Card20{:02}", year);
        if (Template::Load(path)) return path;
    }
    return {};
}

template <class Side>
Ref<Side> CardUI::Attach(const Ref<Node>& side) {
    return AddChild(Owner(), *side).Get<Side>();
}

void CardUI::SetFront(const Ref<Node>& front) {
    m_CardFront = Attach<Card_FrontSide_Base>(front);
}

void CardUI::SetBack(const Ref<Node>& back) {
    m_CardBack = Attach<Card_BackSide>(back);
    SetUIButton(m_CardBack->Owner());
}

void CardUI::OnFrame() {
    if (!m_NextAction || bAnimation) return;
    // Out first: it may ask for another one.
    std::exchange(m_NextAction, nullptr)();
}

// Showing

void CardUI::Show(const Chara& charaData, Action cCallBack, bool isAnimation) {
    ShowCard(charaData, std::move(cCallBack), isAnimation, false);
}

void CardUI::ShowByNoSilhouette(const Chara& charaData, Action cCallBack, bool isAnimation) {
    ShowCard(charaData, std::move(cCallBack), isAnimation, true);
}

void CardUI::ShowCard(const Chara& charaData, Action cCallBack, bool isAnimation,
                      bool noSilhouette) {
    // A shown card starts face up, whichever side Rotate left visible.
    m_CardFront->Owner().SetActive(true);
    m_CardBack->Owner().SetActive(false);
    const int layer = Owner().Layer();
    Card_Util::ChangeLayer(m_CardFront->Owner(), layer);
    Card_Util::ChangeLayer(m_CardBack->Owner(), layer);
    const auto& overlay = GUIOverlayManager::I();
    if (const auto dialog = overlay ? overlay->GetDialog<CardUISubAbilityDialog>() : nullptr) {
        dialog->Setup(charaData);
    }
    Rarity->Owner().SetActive(false);
    // Last: with cached pictures the callbacks run within it.
    InitCallback(std::move(cCallBack), isAnimation);
    SetCardData(charaData, noSilhouette);
}

void CardUI::SetCardData(const Chara& charaData, bool noSilhouette) {
    // The back goes first: the front's load callback may run inside its Initialize, and by then
    // both sides should hold the card.
    m_CardBack->Initialize(charaData, m_ViewType, noSilhouette);
    m_CardFront->Initialize(charaData, m_ViewType, noSilhouette);
}

void CardUI::InitCallback(Action cCallBack, bool isAnimation) {
    bAnimation = true;
    Action comeIn =
        Bind(this, [this, cCallBack = std::move(cCallBack), isAnimation, show = ++m_show] {
            // Stops if Hide has taken the front away or a newer showing has begun: with 1 captured
            // and m_show at 2, the old callback does nothing.
            if (!m_CardFront || show != m_show) return;
            // Out first: a card that is filled again while it comes in tells nobody.
            m_CardFront->CompleteLoadImageCallback(nullptr);
            Call(m_CallbackOnCompleteLoadFrontImage);
            if (!isAnimation) return FinishShow(show, cCallBack);
            PlayClip("in", [this, cCallBack, show] { FinishShow(show, cCallBack); });
        });
    if (const auto& textures = App::Texture()) comeIn = textures->Impatient(std::move(comeIn));
    m_CardFront->CompleteLoadImageCallback(std::move(comeIn));
}

void CardUI::FinishShow(int show, const Action& cCallBack) {
    // bAnimation is still set here, so a Compo or Evolution started by the callback is queued for
    // OnFrame. If the callback shows the card again, m_show has moved on and the flag belongs to
    // that newer run.
    Call(cCallBack);
    if (show == m_show) bAnimation = false;  // else it was shown again
}

// The callback comes from a wait as long as the clip, not from the clip itself. Without a player
// or a fitting clip it runs at once, before PlayClip returns.
void CardUI::PlayClip(const std::string& ending, Action callback) {
    const Ref<ClipPlayer> player = Get<ClipPlayer>();
    const auto* state = player ? player->FindEnding(ending) : nullptr;
    if (!state) return Call(callback);
    const float length = state->Length();
    player->Play(state->Name());
    Tween::Wait(*this, {.seconds = length, .onComplete = std::move(callback)});
}

void CardUI::Hide(Action callback) {
    // A waiting action would work on sides that are about to be destroyed.
    m_NextAction = nullptr;
    PlayClip("out", [this, callback = std::move(callback)] {
        // Both members are emptied before the callback runs, so it may attach new sides, and null
        // checks such as the one in IsFront see that the old ones are gone.
        const Ref<Card_FrontSide_Base> front = std::exchange(m_CardFront, nullptr);
        const Ref<Card_BackSide> back = std::exchange(m_CardBack, nullptr);
        if (front) World::Destroy(&front->Owner());
        if (back) World::Destroy(&back->Owner());
        Call(callback);
    });
}

// Turns to 90 degrees, swaps the sides there and turns back to 0 instead of on to 180, so both
// sides come to rest at the same angle. The two halves take 0.25 s each, 0.5 s together.
void CardUI::Rotate() {
    // Fastest on its edge, where it can't be seen.
    const auto back = [this] {
        ChangeDepth();
        Tween::Rotate(*this, {.y = 0},
                      {.seconds = TurnSeconds, .easing = Easing::QuadOut, .local = true});
    };
    Tween::Rotate(
        *this, {.y = 90},
        {.seconds = TurnSeconds, .easing = Easing::QuadIn, .local = true, .onComplete = back});
}

void CardUI::ChangeDepth() {
    if (!m_CardFront || !m_CardBack) return;
    // Read first, because IsFront looks at the active state that the next lines change.
    const bool wasFront = IsFront();
    m_CardBack->Owner().SetActive(wasFront);
    m_CardFront->Owner().SetActive(!wasFront);
}

bool CardUI::IsFront() const {
    return m_CardFront && m_CardFront->Owner().Active();
}

// What happens to a card

bool CardUI::Begin(Action action) {
    if (bAnimation) {
        m_NextAction = std::move(action);
        return false;
    }
    bAnimation = true;
    return true;
}

void CardUI::Compo(const Chara& befour, const Chara& after, Action callBack) {
    // The lambda copies the cards and the callback, as the references may be gone when OnFrame
    // runs it. The repeated call passes through Begin again.
    if (!Begin([=, this] { Compo(befour, after, callBack); })) return;
    m_CardFront->Compo(befour, after, Bind(this, [this, callBack] {
                           // The flag drops after the callback, so a presentation started in there
                           // waits in m_NextAction for OnFrame.
                           Call(callBack);
                           bAnimation = false;
                       }));
}

void CardUI::Evolution(const Chara& befourChara, const Chara& afterChara, Action callback) {
    if (!Begin([=, this] { Evolution(befourChara, afterChara, callback); })) return;
    Rarity->SetSprite(Card_Util::RarityName(afterChara->rarityRank));
    Rarity->Owner().SetActive(true);
    // The sides keep the old card during the clip; Evolution_Shake fills them with the new one.
    PlayClip("Evo", [=, this] { Evolution_Shake(befourChara, afterChara, callback); });
}

void CardUI::Evolution_Shake(const Chara&, const Chara& afterChara, Action callback) {
    // Kept in a member because it has to outlast two steps, the shake and the player's answer to
    // the dialog.
    m_AnimationCallback = std::move(callback);
    SetCardData(afterChara, false);
    Rarity->Owner().SetActive(false);
    Shake([this] { FinishEvolutionAnim(); });
}

void CardUI::Shake(Action onComplete) {
    Tween::Shake(*this, {0.2f, 0.2f, 0}, {.seconds = 0.5f, .onComplete = std::move(onComplete)});
    Native::StartVibration();
}

void CardUI::FinishEvolutionAnim() {
    Dialog<InfomationDialog>()->Show("カード進化", "進化が完了しました",
                                     Bind(this, [this](int) { CallAnimationCallback(); }), true);
    bAnimation = false;
}

void CardUI::LearnSubAbility(const Chara& befourChara, const Chara& afterChara, bool isForgotCheck,
                             Action callback) {
    if (!Begin([=, this] { LearnSubAbility(befourChara, afterChara, isForgotCheck, callback); })) {
        return;
    }
    // The back plays its part first, then the whole card shakes. The flag drops before the last
    // step, so what the final callback starts can run directly instead of being queued.
    m_CardBack->LearnSubAbility(befourChara, afterChara, Bind(this, [=, this] {
                                    m_AnimationCallback = callback;
                                    Shake([=, this] {
                                        bAnimation = false;
                                        FinishLearnSubAbilityAnim(afterChara, isForgotCheck);
                                    });
                                }));
}

void CardUI::FinishLearnSubAbilityAnim(const Chara& afterChara, bool isForgotCheck) {
    // Without the check, or after a NO, the sequence ends in the callback. Any other answer opens
    // the forget list, which takes the callback over.
    if (!isForgotCheck) return CallAnimationCallback();
    const auto onAnswer = [=, this](int answer) {
        if (answer == UtilUIDialogBase::NO) return CallAnimationCallback();
        ForgetSubAbility(afterChara, m_AnimationCallback);
    };
    Dialog<YesNoDialog2016>()->Show("サブアビリティ習得",
                                    "新たなサブアビリティを習得しました\n忘れますか",
                                    Bind(this, onAnswer), true);
}

void CardUI::CallAnimationCallback() {
    const Action callback = m_AnimationCallback;  // it may start the next presentation
    Call(callback);
}

void CardUI::ForgetSubAbility(const Chara& chara, Action callback) {
    StartRoutine(Forget(chara, std::move(callback)));
}

/// The list comes again until the player has forgotten one, or closes it.
Routine CardUI::Forget(Chara chara, Action callback) {
    const auto learnt = LearntSubAbilities(*chara);
    const auto again = [=, this] { ForgetSubAbility(chara, callback); };
    while (true) {
        const Answer<int> choice;
        DugoutCalls::ShowForgetDialog(learnt, choice);
        const int chosen = co_await choice;
        // A number outside the list counts as closing it: nothing is forgotten, but the callback
        // still runs.
        if (chosen < 0 || chosen >= std::ssize(learnt)) break;
        const auto& subAb = learnt[static_cast<size_t>(chosen)];
        // A no leads back to the list, which is unchanged, so its numbers still fit.
        if (!co_await AskYesNo("忘れる", "本当に" + subAb.name + "を忘れますか？")) continue;
        co_await DugoutCalls::RequestForgetSubAbilityAtCamp(subAb.id, chara->id)
            .OrElse(again)
            .IfLost(&ReopenScene);
        co_await Tell("忘れる", subAb.name + "を忘れました");
        break;
    }
    Call(callback);
}

// Sparks and moving cards

bool CardUI::IsAnimationPlaying() const {
    return m_CardFront && m_CardFront->GetIsAnimationPlaying();
}

void CardUI::PlayEffectOrAnimation() {
    if (m_CardFront) m_CardFront->PlayEffectOrAnimation();
}

void CardUI::PauseEffectOrAnimation() {
    if (m_CardFront) m_CardFront->PauseEffectOrAnimation();
}

void CardUI::SetSpriteMaskEnable(bool bEnable) {
    if (m_CardFront) m_CardFront->SetSpriteMaskEnable(bEnable);
}

void CardUI::SetEffectScale(float scale) {
    if (m_CardFront) m_CardFront->SetEffectScale(scale);
}

// Needs a front side, so it belongs between SetFront and the end of Hide.
void CardUI::CacheTexture(const Chara& charaData, Action callback, Action onError) {
    m_CardFront->CacheTexture(charaData, std::move(callback), std::move(onError));
}

// What lies above what

void CardUI::SetSortOrder(int order) {
    if (m_CardFront) m_CardFront->SetPanelSortOrder(order);
}

void CardUI::AddSortingOrder(int num) {
    // With a negative order on the card's panel, the badge and the front are left alone as well.
    if (Panel->sortingOrder < 0) return;
    Panel->sortingOrder += num;
    // The badge of an evolution has a panel of its own, over all of the card.
    const Ref<toolkit::Panel> badge = Rarity->OuterPanel();
    // The comparison keeps a badge that lies on the card's own panel from raising it twice: order
    // 5 with num 10 becomes 15, not 25.
    if (badge && badge != Panel) badge->sortingOrder += num;
    if (m_CardFront) m_CardFront->AddSortingOrder(num);
}

void CardUI::OnClickMisc(const Ref<Node>&) {
    Call(m_CallbackOnShowForgetSubAbility);
}

}  // namespace game
