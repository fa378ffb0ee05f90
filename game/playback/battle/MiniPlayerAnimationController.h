#pragma once

#include <string>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/app/CommonDef.h"
#include "game/playback/battle/MiniPlayerAnimationControllerBase.h"

namespace game::Playback {

/// A small player of the field: pitches, swings, throws, runs from base to base. Its clips stand in
/// the order of AnimClips; the child "game_chr" has his uniform, bat and glove.
class MiniPlayerAnimationController : public MiniPlayerAnimationControllerBase {
public:
    INNER_ENUM(AnimClips, Batting = 0, Catching, Pitching, Running, Throwing, Waiting, Walking,
               Catching_Under)
    static constexpr float ANIM_SPEED = 1.5f;
    static constexpr float RunningTime = 0.2f;  // seconds from base to base, at normal speed

    void OnBegin() override;

    void SetupUniform(int teamId) override;
    void InitEquipment();
    void SetInitialAnim();

    /// Half a second later. One that waits or goes on isn't begun anew; nor is a pitch.
    void SwingBat();
    void Pitch();
    void CatchAndThrow() override;
    /// Ends a run that goes on. Who comes home disappears.
    void BaseRun(std::vector<CommonDef::Base> bases);
    /// Ends his run, too.
    void PlaceAt(CommonDef::Base base);

private:
    ClipPlayer& Player() const;
    void Play(AnimClips clip);
    bool Plays(AnimClips clip) const;
    std::string NameOf(AnimClips clip) const;
    Routine Swing();
    Routine Throw();
    Routine Run(std::vector<CommonDef::Base> bases);
    void Face(Vec3 point);

    RoutineHandle m_swing;
};

}  // namespace game::Playback
