#pragma once

#include <functional>
#include <string>

#include "game/cards/Card_Util.h"
#include "game/dugout/data/DugoutSlots.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Panel.h"
#include "toolkit/SpriteView.h"

namespace game {

class Card_BackSide;
class Card_FrontSide_Base;

/// A player card, as all screens show it: a front of its season and a back. Card_Util makes one.
///
///     m_Card = Card_Util::CreateCard(chara->season, m_CardParent);  // may be none
///     m_Card->Show(chara, Bind(this, &Screen::OnShown), true);
///
/// It can be shown again, with any card of the same year, and then plays what happens to that card.
/// One thing plays at a time; of those asked for meanwhile the last one follows.
class CardUI : public UtilUIBase {
public:
    using Chara = Dugout::Chara;  // hand on the record itself, never a copy

    void OnFrame() override;

    /// Copies of a template.
    void SetFront(const Ref<Node>& front);
    void SetBack(const Ref<Node>& back);
    /// Counts from the next time that the card is filled.
    void SetViewType(Card_Util::ViewType eViewType) { m_ViewType = eViewType; }
    /// A sub ability on the back was pressed.
    void SetCallbackOnShowForgetSubAbility(Action callback) {
        m_CallbackOnShowForgetSubAbility = std::move(callback);
    }
    /// The pictures of a Show are there, or hang; the in-animation hasn't begun. On an inactive
    /// card nothing plays: activate it here.
    void SetCallbackOnCompleteLoadFrontImage(Action callback) {
        m_CallbackOnCompleteLoadFrontImage = std::move(callback);
    }

    // Showing

    /// The callback runs when pictures and in-animation are through: with cached pictures and
    /// without animation, within this call. A card whose pictures hang comes in without them.
    void Show(const Chara& charaData, Action cCallBack, bool isAnimation);
    /// The same with the picture that silhouettes don't hide.
    void ShowByNoSilhouette(const Chara& charaData, Action cCallBack, bool isAnimation);
    /// Fills both sides anew, and nothing else.
    void UpdateCardData(const Chara& charaData) { SetCardData(charaData, false); }
    /// Plays the out-animation and drops both sides. Card_Util gives it new ones.
    void Hide(Action callback);
    /// Turns it over.
    void Rotate();
    void ChangeDepth();  // the same at once
    bool IsFront() const;

    // What happens to a card

    void Compo(const Chara& befour, const Chara& after, Action callBack);
    void Evolution(const Chara& befourChara, const Chara& afterChara, Action callback);
    /// Its second half, from the moment when the new card shows.
    void Evolution_Shake(const Chara& befourChara, const Chara& afterChara, Action callback);
    /// With `isForgotCheck` the player is asked whether to forget one.
    void LearnSubAbility(const Chara& befourChara, const Chara& afterChara, bool isForgotCheck,
                         Action callback);
    void ForgetSubAbility(const Chara& chara, Action callback);

    // Sparks and moving cards

    bool IsAnimationPlaying() const;
    void PlayEffectOrAnimation();
    void PauseEffectOrAnimation();
    void SetSpriteMaskEnable(bool bEnable);
    void SetEffectScale(float scale);
    /// Makes sure that the pictures of that card are in the cache.
    void CacheTexture(const Chara& charaData, Action callback, Action onError);

    // What lies above what

    int Depth() const { return Panel->depth; }
    void Depth(int depth) { Panel->depth = depth; }
    float Alpha() const { return Panel->alpha; }
    void Alpha(float alpha) { Panel->alpha = alpha; }
    /// Of what lies on the card: it gets `order` + 10, + 20 …
    void SetSortOrder(int order);
    void SetPanelSortOrder(int order) { Panel->sortingOrder = order; }
    /// Moves the whole card, unless its panel's order is below 0.
    void AddSortingOrder(int num);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(Rarity, Panel)

    /// The template of the face for a season: "Prefab/Card/Card2022" for 2202. A year without one
    /// has that of the last year before it; empty when there is none.
    static std::string FacePath(int season);

private:
    void ShowCard(const Chara& charaData, Action cCallBack, bool isAnimation, bool noSilhouette);
    void SetCardData(const Chara& charaData, bool noSilhouette);
    void InitCallback(Action cCallBack, bool isAnimation);
    void FinishShow(int show, const Action& cCallBack);
    /// True when it may start now; else it is kept for later.
    bool Begin(Action action);
    void Shake(Action onComplete);
    void FinishEvolutionAnim();
    void FinishLearnSubAbilityAnim(const Chara& afterChara, bool isForgotCheck);
    Routine Forget(Chara chara, Action callback);
    void CallAnimationCallback();
    /// Plays a clip, and waits for it also while the card is inactive.
    void PlayClip(const std::string& ending, Action callback);
    template <class Side>
    Ref<Side> Attach(const Ref<Node>& side);

    Need<SpriteView> Rarity;  // shows during an evolution
    Need<toolkit::Panel> Panel;
    Ref<Card_FrontSide_Base> m_CardFront;
    Ref<Card_BackSide> m_CardBack;
    bool bAnimation = false;
    int m_show = 0;  // the newest
    Card_Util::ViewType m_ViewType = Card_Util::ViewType::ALL;
    Action m_NextAction;
    Action m_AnimationCallback;
    Action m_CallbackOnShowForgetSubAbility;
    Action m_CallbackOnCompleteLoadFrontImage;
};

}  // namespace game
