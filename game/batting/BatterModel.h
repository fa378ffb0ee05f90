#pragma once

#include <array>
#include <map>
#include <string>

#include "engine/effects/SwingTrail.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/motion/Animator.h"
#include "game/batting/BatterController.h"
#include "game/play/players/BatterParam.h"

namespace game {

/// The batter's figure, made from his record. His swing times the contact with the ball.
class BatterModel : public Component {
public:
    using BatterState = BatterController::BatterState;
    using BatterType = game::BatterParam::BatterType;

    /// Milliseconds of game time.
    struct MotionTime {
        float StepIn = 0;
        float Swing = 0;  // until the bat meets the ball
    };

    void OnFrame() override;
    void OnLate() override;

    /// Hides the figure until somebody bats.
    void Init(BatterController& controller);
    /// Dresses the present figure for him; another model, or `isForce`, makes a new figure. The
    /// controller's record is that of this batter already.
    void InitParam(const BatterParam& param, bool isForce);
    void InitParam_Map(const BatterParam& param);  // for scenes without an at-bat
    void LoadTexture(int64_t teamId, BatterParam::RaceType race);
    void RemoveMaterial();

    // Bats. A broken one is two pieces that look like a whole one, until it breaks.

    void SetBreakBat();
    void BreakBat();
    void SwingOut();
    void ChangeBat(bool orig);  // false: in the other hand
    void EnableSwingEffect(bool enable);
    Vec3 BallPosition() const;  // where the bat meets the ball

    // Animations

    void SetAnimState(BatterState state);
    void InitAnimationLayer();  // right- or left-handed
    void ResetState(bool isReset);
    float SwingTime() const;  // ms

    virtual BatterType Stance() const;
    bool IsRight() const { return Stance() == BatterType::RIGHT_HAND; }

    void ShowShadow();  // unless the quality is too low for it
    void HideShadow();
    /// The picture of the number on his back exists: whoever draws it may rest.
    bool isBackNumCreated() const { return bool(m_BackNumRenderTex); }

    const Ref<Node>& Model() const { return m_Model; }
    const Ref<engine::Animator>& Animator() const { return m_Animator; }
    const Ref<AnimatorController>& OriginalRuntimeAnimatorController() const {
        return m_OriginalRuntimeAnimatorController;
    }

    // By the scene that is played.
    static bool IsNormalBatting();
    static bool IsFastSwing();
    static bool IsSpecialBatting();

    bool IsSwinging = false;

private:
    /// What the stance decides.
    struct Hand {
        Ref<Node> helmet, bat;
        Ref<Node> breakingBat;  // copied from the hidden one in the same hand
        Ref<Node> ball;         // on the bat
    };

    bool NeedsFigure(const BatterParam& param) const;
    void BuildFigure(const BatterParam& param);
    void FindParts();
    void ReplaceController(const std::string& path);
    void FindNumberTexture();
    void ShowHand(bool right, bool withBat);
    void PlaceShadow();
    void ChangeHandsOnSwingOut();
    Routine WaitForStepIn();
    Hand& OwnHand() { return IsRight() ? m_Right : m_Left; }
    bool PlaysDuel() const;

    Ref<Node> m_Model;
    Ref<Node> m_MainSurface;
    Ref<Node> m_Wristband;
    Hand m_Right, m_Left;  // of right- and left-handed batters
    Ref<Node> m_SwingEffectPrefab;
    Ref<SwingTrail> m_SwingEffect;
    Ref<BatterController> m_Controller;
    std::array<Ref<Node>, 2> m_SkinSurface;  // body and bare hand
    Ref<RenderTexture> m_BackNumRenderTex;
    Ref<engine::Animator> m_Animator;
    Ref<AnimatorController> m_OriginalRuntimeAnimatorController;
    std::map<BatterParam::MotionType, MotionTime> m_MotionTimeDict;
    Ref<Node> m_ShadowOrigin;  // the hips, under which the shadow lies
    Ref<Node> m_ShadowSimple;

    // Of the swing at a third strike, in which the bat goes from hand to hand.
    bool isChangeBatFirst = false;
    bool isChangeBatSecond = false;
};

}  // namespace game
