#pragma once

#include <map>

#include "game/batting/PitcherModelBase.h"

namespace game {

/// A human pitcher, made from his record.
class PitcherModel : public PitcherModelBase {
public:
    using MotionType = PitcherParam::MotionType;

    void OnWake() override;

    /// Dresses the present figure for him. Another model, or `isChange`, makes a new figure.
    void InitParam(const PitcherParam& param, bool isChange);
    /// Shows him outside of an at-bat.
    void InitParamMatchUpStadiumSelect(const PitcherParam& param);

    void SetAnimState(PitcherState state) override;
    void InitAnimationLayer();  // right- or left-handed
    /// Where he looks: 1 is high, and left as he faces the plate.
    void SetLookPosition(float x, float y);
    Vec3 GetBallReleasePoint() override;
    float GetReleaseTime() const { return m_MotionTime.ReleaseTime; }
    void ShowBall(bool shown) { SetBallVisible(shown); }
    void PlayAnimAppear(std::function<void()> onComplete);
    void PlayAnimIdle() {}

    const Ref<AnimatorController>& OriginalRuntimeAnimatorController() const {
        return m_OriginalRuntimeAnimatorController;
    }

    int AreaId = 0;

private:
    enum class Scene { AtBat, Elsewhere };

    bool NeedsFigure(const PitcherParam& param) const;
    void BuildFigure(const PitcherParam& param, Scene scene);
    void FindParts();
    void ChooseController(Scene scene);
    void LoadTexture(int64_t teamId, PitcherParam::RaceType skin);
    void ChangeNumberMaterial();

    Ref<AnimatorController> m_OriginalRuntimeAnimatorController;
    Ref<Node> m_Grab;  // the hand with the glove
    Ref<Node> m_MainSurface;
    Ref<Node> m_Cap;
    bool m_bRightHand = true;
    MotionType m_eMotionType = MotionType::MOTION_TYPE_OVER;
    std::map<MotionType, MotionTime> m_MotionTimeDict;
    std::function<void()> m_onComplete;
};

}  // namespace game
