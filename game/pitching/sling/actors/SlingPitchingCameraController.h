#pragma once

#include "engine/graphics/Camera.h"
#include "engine/motion/Sequence.h"
#include "engine/motion/Tween.h"
#include "game/pitching/sling/IngamePart.h"
#include "game/pitching/sling/actors/SlingPitchingBatterController.h"
#include "game/pitching/sling/actors/SlingPitchingCameraCut.h"

namespace game::SlingPitching {

/// Puts the main camera on the cuts below its node, which are named by their types.
class SlingPitchingCameraModel : public Component {
public:
    INNER_ENUM(CameraCutType, PITCHER_MOUND = 0, BALLMOVE, CHANGE_BATTER_R_START,
               CHANGE_BATTER_R_END, CHANGE_BATTER_L_START, CHANGE_BATTER_L_END,
               CHANGE_PITCHER_START, CHANGE_PITCHER_END, BALL_TRACE_GORO, BALL_TRACE_FLY,
               BALL_TRACE_HIT, BALL_TRACE_HR, BALL_TRACE_DOUBLEPLAY, FINISH_WIN_START_R,
               FINISH_WIN_END_R, FINISH_WIN_START_L, FINISH_WIN_END_L, FINISH_LOSE,
               PITCHER_MOUND_IPHONE_X)

    // Without such a cut nothing changes.

    void SetCameraCut(CameraCutType type);
    void TweenCameraPos(CameraCutType type, float seconds);
    void TweenCameraFov(CameraCutType type, float seconds);
    void LookAtPosition(Vec3 position) { Camera::Main()->Owner().LookAt(position); }

private:
    Ref<SlingPitchingCameraCut> GetCameraCutFromType(CameraCutType type) const;
};

/// Chooses what is seen: the aim from behind the mound, a hit ball, who comes, the end.
class SlingPitchingCameraController : public IngamePart<> {
public:
    FIELDS(m_Camera)

protected:
    void OnEnter(IngameState state) override;
    void OnState(IngameState state) override;

private:
    using Cut = SlingPitchingCameraModel::CameraCutType;

    void SetPitcherMoundCamera();
    void Travel(Cut from, Cut to, float seconds);
    Routine BattingTraceCameraCoroutine(Cut cut);

    Need<SlingPitchingCameraModel> m_Camera;
};

/// The batter's last strike from near by, once in a game.
class SlingPitchingTimelineCutSceneController : public IngamePart<> {
public:
    FIELDS(m_director, m_lastball_R, m_lastball_L, m_batter)

protected:
    void OnEnter(IngameState state) override;
    void OnState(IngameState state) override;

private:
    void PlayLastBallCutScene();

    Need<SequencePlayer> m_director;
    Need<Node> m_lastball_R, m_lastball_L;  // for right- and left-handed batters
    Need<SlingPitchingBatterModel> m_batter;
    bool isEndPlay = false;
};

}  // namespace game::SlingPitching
