#pragma once

#include "engine/graphics/Camera.h"
#include "game/Game.h"
#include "game/pitching/duel/PitchDirections.h"

namespace game {

class PitchingController;

/// How the player pitches: his finger comes down where the ball shall go, flicks towards a type,
/// and throws when it leaves the screen. Touches are pixels from the bottom left.
class SelectBallType : public Component {
public:
    void OnBegin() override;
    void OnDestroy() override { SetGesture(false); }

    void SetGesture(bool isActive);  // whether fingers are heard
    void OnTouchDown(float x, float y);
    void OnTouch(float x, float y);
    void OnTouchUp(float x, float y);
    void Cancel();  // takes the aim back
    bool IsInputArea(float x, float y) const;
    bool IsTypeChosen() const { return m_CurrentBallType != PitchType::NUM; }

    /// NUM when the drag takes the last type back, or when the pitcher doesn't throw that one.
    PitchType SetBallType(float angle, PitcherParam::PitcherType hand);
    void ShowBallType(PitchType type, bool isAnimation, bool isFirst);

    FIELDS(m_UIBallTypeRight, m_UIBallTypeLeft, UICamera)

    Need<Camera> UICamera;

private:
    void HearDown(Vec2 pixels);
    void HearMove(Vec2 pixels);
    void HearUp(Vec2 pixels);
    bool HasTooManyFingers() const;
    void Release();
    void TakeBack();
    void Throw();
    void ShowEntry(PitchType type, bool isAnimation, bool isFirst);

    Need<Node> m_UIBallTypeRight, m_UIBallTypeLeft;
    Ref<Node> m_UIBallType;      // the one in use
    bool m_IsOnTouchUp = false;  // a touch is in progress
    bool m_IsFrozen = false;     // until it ends: a second finger came
    Vec3 m_CancelInfoOriginalPosition{0};
    PitchType m_CurrentBallType = PitchType::NUM, m_PreviousBallType = PitchType::NUM,
              m_CancelType = PitchType::NUM;
    Vec2 m_PreviousPosition{0};
    bool m_bGesture = false;
};

}  // namespace game
