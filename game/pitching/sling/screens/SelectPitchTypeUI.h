#pragma once

#include "game/pitching/duel/PitchDirections.h"
#include "game/pitching/sling/IngamePart.h"
#include "toolkit/Label.h"
#include "toolkit/Picker.h"
#include "toolkit/SpriteView.h"

namespace game::SlingPitching {

/// How the player pitches: his finger comes down on the pad where the ball shall cross the plate,
/// he pulls towards a type of pitch, and throws when he lets go.
class SelectPitchTypeUI : public IngamePart<> {
public:
    /// One of the eight directions, counter-clockwise from the right.
    struct Arrow {
        FIELDS(on, off, label, name)

        Need<Node> on, off;
        Need<Widget> label;
        Need<Label> name;
    };

    void OnBegin() override;

    /// The type towards which he pulls: of two arrows the nearer one. When the pitcher doesn't
    /// throw that, the one beside it on the side of the pull; else NUM.
    static PitchType GetPitchTypeFromDirection(Vec2 dragVector, const PitcherParam& pitcher);

    FIELDS(m_StrikeZoneParent, m_TouchArea, m_StrikeZone_DownLeft, m_StrikeZone_UpRight,
           m_SelectTypeParent, m_PitchTypeArrows, m_TouchPositionBallIcon, m_Band, m_CancelLabelObj,
           m_CancelBg, m_progressLabel_Course, m_progressLabel_PitchType, INNER_CANCEL_SQR_DISTANCE,
           OUTER_CANCEL_SQR_DISTANCE)

protected:
    void OnEnter(IngameState state) override;

private:
    void Show(bool isShown);
    void SetPitcher(const PitcherParam& pitcher);
    void OnPress(Node& area, bool isDown);
    void OnDrag(Node& area, Vec2 delta);
    void OnPress_Down(const Press& press);
    void OnPress_Up();
    void Pull(const Press& press);
    Vec2 InputPositionToPos01(Vec3 point) const;

    void SetPitchTypeArrow(PitchType type);
    void ShowBand(Vec2 pull);
    void SetStep(bool isCourse);  // what he has to do next

    Need<Node> m_StrikeZoneParent, m_TouchArea;
    Need<Node> m_StrikeZone_DownLeft, m_StrikeZone_UpRight;  // corners of the pad's zone
    Need<Node> m_SelectTypeParent;
    std::vector<Arrow> m_PitchTypeArrows;
    Need<Node> m_TouchPositionBallIcon;
    Need<SpriteView> m_Band;  // from there to his finger
    Need<Node> m_CancelLabelObj;
    Need<SpriteView> m_CancelBg;
    Need<Label> m_progressLabel_Course, m_progressLabel_PitchType;
    // Of a pull, squared, in units of the screen: shorter and longer ones take the aim back.
    float INNER_CANCEL_SQR_DISTANCE = 60 * 60, OUTER_CANCEL_SQR_DISTANCE = 260 * 260;

    PitchType m_PitchType = PitchType::NUM;  // under his finger
    int m_touchCount = 0;
    int m_finger = 0;  // the first one
};

}  // namespace game::SlingPitching
