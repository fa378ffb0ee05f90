/*
 * Runs the animation of a card's picture: it finds the parts in the node tree by their names, puts
 * textures on them, and plays the clip or jumps to its end. Collect fills the lists that the other
 * methods loop over, so it has to run before them. What concerns the whole card goes to the front
 * side, which Front() finds among the nodes above; without one, those calls do nothing.
 * m_IsPlayingAnimation is shared by Play, Pause, OnEnable and the card effect's event, and decides
 * whether the card moves or rests in its end picture.
 */
#include "game/cards/effects/CardAnimation.h"

#include "engine/core/SceneFile.h"
#include "engine/motion/Tween.h"
#include "game/app/Debug.h"
#include "game/cards/effects/CardEffect.h"
#include "game/cards/faces/Card_FrontSide_Base.h"

namespace game {

COMPONENT(CardAnimation)

using ShakeInfo = CardAnimation::ShakeInfo;
DATA_ASSET(ShakeInfo)

namespace {

constexpr Vec2 CardSize{560, 818};

// Gives null, after logging, when no asset has that name; the callers then leave out the shake.
Ref<ShakeInfo> FindShake(const std::string& name) {
    const auto info = Resources::Load<ShakeInfo>(name);
    if (!info) Debug::LogError("jsonAsset is not TextAsset. {}", name);
    return info;
}

void Show(const std::vector<Ref<PictureView>>& parts, const Ref<Texture>& texture) {
    for (const auto& part : parts) part->SetTexture(texture);
}

}  // namespace

void CardAnimation::Collect() {
    m_Animation = Get<ClipPlayer>();
    // Without a ClipPlayer, or with one that doesn't start by itself, the card counts as paused
    // and OnEnable puts it in its end picture.
    m_IsPlayingAnimation = m_Animation && m_Animation->playAutomatically;
    // A lambda can't call itself by name, so it receives itself as self and passes that on at each
    // step down.
    const auto sort = [this](auto& self, Node& part) -> void {
        const auto is = [&part](const char* beginning) {
            return part.Name().starts_with(beginning);
        };
        // A node with a fitting name but without the component is passed over.
        const auto add = [&part]<class T>(std::vector<Ref<T>>& parts) {
            if (const auto found = part.Get<T>()) parts.push_back(found);
        };
        // Only the beginning counts, in capitals: "LOGO_2" is a logo, "Logo" is nothing.
        if (is("CARD_BACK"))
            add(m_Backs);
        else if (is("CHARA"))
            add(m_Characters);
        else if (is("LOGO"))
            add(m_Logos);
        else if (is("LOOP"))
            m_LoopEffects.emplace_back(&part);
        else if (is("UIPANEL_CLIP"))
            add(m_ClipPanels);
        else if (is("CARD_LOCAL_POSITION"))
            m_CardLocalPosition = &part;
        else if (is("COPYRIGHT"))
            add(m_Copyrights);
        // Goes on below a node that has been sorted too, so parts may lie inside one another. Of
        // several CARD_LOCAL_POSITION nodes the last one visited is kept.
        part.ForChildren([&](Node& child) { self(self, child); });
    };
    sort(sort, Owner());
    // Inactive systems are taken in as well, so that those switched on later are also scaled and
    // sorted.
    for (const auto& system : Owner().GetAllBelow<ParticleSystem>(Include::Inactive)) {
        m_Particles.emplace_back(system);
    }
}

/// The ClipPlayer before it has just begun anew.
void CardAnimation::OnEnable() {
    // A card that was playing runs on from the new start; a paused one is put back in its end
    // picture.
    if (!m_IsPlayingAnimation) Pause();
}

void CardAnimation::OnFrame() {
    for (const auto& particle : m_Particles) particle.Scale(ParticleScale);
}

void CardAnimation::OnLate() {
    // Carries the front side along with a node that the clip can move, since the front side itself
    // lies above this one.
    if (m_CardLocalPosition && Front()) {
        Front()->Owner().SetLocalPosition(m_CardLocalPosition->LocalPosition());
    }
}

const Ref<Card_FrontSide_Base>& CardAnimation::Front() {
    // Searched for on first use and then kept; as long as nothing is found, each call searches
    // again.
    if (!m_ParentCardFront) m_ParentCardFront = Owner().GetAbove<Card_FrontSide_Base>();
    return m_ParentCardFront;
}

void CardAnimation::SetTexture(const Ref<Texture>& back, const Ref<Texture>& chara,
                               const Ref<Texture>& logoTexture, const Ref<Texture>& copyright) {
    Show(m_Backs, m_debuglogoTexture ? m_debugBgTexture : back);
    Show(m_Characters, chara);
    Show(m_Logos, m_debuglogoTexture ? m_debuglogoTexture : logoTexture);
    // Has to follow the line above, because the size is taken from the texture just set.
    for (const auto& logo : m_Logos) logo->SizeToTexture();
    Show(m_Copyrights, copyright);
}

void CardAnimation::SetDebugTexture(const Ref<Texture>& bgTexture,
                                    const Ref<Texture>& logoTexture) {
    // Outside debug mode the fields stay untouched. What is set here shows only at the next
    // SetTexture.
    if (!Debug::IsEnable()) return;
    m_debugBgTexture = bgTexture;
    m_debuglogoTexture = logoTexture;
}

void CardAnimation::Play() {
    m_IsPlayingAnimation = true;
    if (m_Animation) m_Animation->Play();
}

void CardAnimation::Pause() {
    m_IsPlayingAnimation = false;
    if (m_Animation) {
        // Puts each clip at its last moment, a clip of 2 seconds at 2, and applies that pose to
        // the nodes.
        for (auto& state : m_Animation->States()) {
            state.time = state.Length();
            m_Animation->Sample(state.Name());
        }
        m_Animation->Stop();
    }
    // Loops have no end picture to jump to, so they are switched off instead.
    for (const auto& loop : m_LoopEffects) loop->SetActive(false);
    EnableUIPanelSoftClip();
    // The events that bring these in are left out.
    OnAnimationEvent_ShowCardForegroundImages();
    OnAnimationEvent_ShowCardStatus();
}

void CardAnimation::AddSortingOrder(int num) {
    // Adds to the present order, so calls add up: 5 and then 3 move the particles by 8, and -8
    // takes that back.
    for (const auto& particle : m_Particles) particle.particleSystem->sortingOrder += num;
}

void CardAnimation::EnableUIPanelSoftClip() {
    for (const auto& panel : m_ClipPanels) {
        // Restores clipping after OnAnimationEvent_ChangeUIPanelClippingNone: by the mask picture
        // where a panel has one, else by the rectangle.
        panel->clip = panel->mask ? PanelClip::Picture : PanelClip::Rectangle;
        panel->size = CardSize;
        panel->softness = ClipSoftness;
    }
}

void CardAnimation::ShakeFront(Vec3 amount, float seconds) {
    if (!Front()) return;
    // The callback holds the front side itself and not this component, so it doesn't need the
    // component to be there when the shake ends. It sets the position to zero, whatever offset the
    // shake left.
    Tween::Shake(Front(), amount, {.seconds = seconds, .onComplete = [front = Front()] {
                                       front->Owner().SetLocalPosition(Vec3(0));
                                   }});
}

void CardAnimation::OnAnimationEvent_ShakeCard() {
    ShakeFront(ShakeAmount, ShakeTime);
}

void CardAnimation::OnAnimationEvent_ShakeCardByTextAsset(std::string info) {
    if (const auto shake = FindShake(info)) ShakeFront(shake->shakeAmount, shake->shakeTime);
}

void CardAnimation::OnAnimationEvent_ShakeByTextAsset(std::string info) {
    const auto shake = FindShake(info);
    if (!shake) return;
    // The path in the asset is looked up from this card's node, so this event can shake a single
    // part instead of the front side.
    const Ref<Node> target = Owner().Find(shake->targetPath);
    if (!target) return Debug::LogError("Object target is not GameObject. {}", shake->targetPath);
    Tween::Shake(target, shake->shakeAmount, {.seconds = shake->shakeTime});
}

void CardAnimation::OnAnimationEvent_ShowCardForegroundImages() {
    if (Front()) Front()->ShowForegroundImages();
}

void CardAnimation::OnAnimationEvent_HideCardForegroundImages() {
    if (Front()) Front()->HideForegroundImages();
}

void CardAnimation::OnAnimationEvent_FadeInForegroundImages() {
    if (!Front()) return;
    // Shown first, since an earlier event may have hidden the images; the fade then works on
    // visible ones.
    Front()->ShowForegroundImages();
    Front()->FadeInForegroundImages();
}

void CardAnimation::OnAnimationEvent_ShowCardStatus() {
    if (Front()) Front()->ShowStatus();
}

void CardAnimation::OnAnimationEvent_HideCardStatus() {
    if (Front()) Front()->HideStatus();
}

void CardAnimation::OnAnimationEvent_FadeInCardStatus() {
    if (!Front()) return;
    Front()->ShowStatus();
    Front()->FadeInStatus();
}

void CardAnimation::OnAnimationEvent_ChangeUIPanelClippingNone() {
    for (const auto& panel : m_ClipPanels) panel->clip = PanelClip::None;
}

void CardAnimation::OnAnimationEvent_PlayCardEffect() {
    // A paused card must not start its effect. Stopping has no such check, so it works in either
    // state.
    if (!m_IsPlayingAnimation || !Front()) return;
    if (const auto effect = Front()->GetCardEffect()) effect->PlayEffect();
}

void CardAnimation::OnAnimationEvent_StopCardEffect() {
    if (!Front()) return;
    if (const auto effect = Front()->GetCardEffect()) effect->PauseEffect();
}

void CardAnimation::OnAnimationEvent_SerialPositionAdjustBG() {
    if (Front()) Front()->SerialPositionAdjust_BG();
}

}  // namespace game
