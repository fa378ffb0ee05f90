#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/motion/Animator.h"
#include "game/app/PitchCourse.h"
#include "game/batting/BattingState.h"
#include "game/play/ball/PitchPath.h"
#include "game/play/ball/PitchType.h"
#include "game/play/ball/PitchTypeParam.h"

namespace game {

class BattingController;
class PitcherModel;
class PitcherModelBase;
class PlayersNumberCreator;
enum class EBATTINGMACHINE_TYPE : int;
struct PitcherParam;

/// The computer pitcher: chooses a type, a course and a break, and throws.
class PitcherController : public Component {
public:
    using PitchType = game::PitchType;
    using PitchCourse = game::PitchCourse;
    /// The figure's animations.
    INNER_ENUM(PitcherState, IDLE = 1, PITCHING, STEPIN, LOOK, FAIL, SUCCESS, BACK, NUM)

    /// A type that the present pitcher throws.
    struct PitchTypeData {
        PitchType type;
        std::string m_Name;
        float m_MoveX, m_MoveY, m_ChangeRateMin, m_ChangePos;  // see PitchTypeParam
        int m_Rate;                                            // how often, against the other types
    };

    void Init(BattingController* controller = nullptr);

    // Who pitches

    void SetParam(const std::shared_ptr<game::PitcherParam>& param);
    void SetParam(EBATTINGMACHINE_TYPE type, const std::vector<PitchType>& pitchTypeList);
    /// The board game's machine takes the place of the scene's pitcher.
    void SetParam(const std::vector<PitchType>& pitchTypeList,
                  const Ref<PitcherModelBase>& machine);
    /// On the board with panels: without a record a machine pitches the list's types.
    void SetParam(const std::shared_ptr<game::PitcherParam>& param,
                  const std::vector<PitchType>& pitchTypeList);
    void ChangePitcherType(const std::shared_ptr<game::PitcherParam>& param);

    // One pitch

    void StartPitching();  // the motion
    void OnStepInEvent();
    void OnReleaseBall();
    void CancelPitching();
    /// Puts a ball that is on its way where it is at that moment of game time, and a quarter nearer
    /// to the impact point, by `favour` seconds at most.
    void PlaceBall(double moment, float favour);

    void SetAnimState(PitcherState state);
    void SetStartPitchingCallback(std::function<void()> callback);
    void ChangeState(BattingState state);
    BattingState GetCurrentStateNo() const;

    Vec3 GetReleasePosition() const;
    PitchType GetPitchType() const { return m_PitchType; }
    void SetPitchType(PitchType type) { m_PitchType = type; }  // before the release is over
    /// -1 inside to 1 outside, and -1 low to 1 high.
    Vec2 GetPitchCourse() const;
    float Speed() const { return m_Speed; }  // km/h
    const std::vector<PitchTypeData>& PitchTypes() const { return m_PitchTypeDataDict; }

    const std::shared_ptr<game::PitcherParam>& PitcherParam() const { return m_PitcherParam; }
    const Ref<game::PitchTypeParam>& PitchTypeParam() const { return m_PitchTypeParam; }
    Ref<game::PitcherModel> PitcherModel() const;  // none for machines
    Ref<Animator> AttachedAnimator() const;

    Ref<game::BattingController> BattingController;
    Vec3 ImpactPos{0};          // where the ball should meet the bat; 0 before the release
    bool IsPitched = false;     // the ball is on its way
    bool IsPlayMotion = false;  // the pitcher moves, the ball is in his hand
    bool IsSpecialPitching = false;

    // What is special about the next pitch

    bool IsFireBall = false;
    bool m_IsFakeBall = false;
    bool m_IsMeteorBall = false;
    bool m_IsRisingBall = false;

    FIELDS(m_PitchTypeParam, m_NumberCreator, m_FakeBallMin, m_FakeBallMax, m_FakeStart, m_FakeEnd,
           m_FakeBallCount, m_BallVanishPoint, m_Speed)

private:
    void SetPtichTypeList(const std::vector<PitchType>& types);
    void BeginPitcher(const std::shared_ptr<game::PitcherParam>& param,
                      const std::vector<PitchType>& types);
    const PitchTypeData* FindPitchType(PitchType type) const;
    PitchTypeData& AddPitchType(PitchType type);
    void SetPitcherBackNumber();

    void ChoosePitchType();
    float AskSpeed();
    void DoPitching();
    PitchPath::Kind PathKind() const;
    Vec3 ChooseImpact();
    PitchPath MakePath(const PitchTypeData& data);
    void MoveBall();
    void UpdateBall(float seconds);
    void DrawFakeOffsets();
    void MoveUpdateFakeBall(float part);
    void ShowRisingFire(float part);
    void FinishPitch();
    bool IsRightBatter() const;
    bool IgnoresSecondRelease() const;

    Ref<PitcherModelBase> m_PitcherModel;
    std::shared_ptr<game::PitcherParam> m_PitcherParam;  // none for machines
    Need<game::PitchTypeParam> m_PitchTypeParam;
    Ref<PlayersNumberCreator> m_NumberCreator;

    float m_Speed = 0;
    PitchType m_PitchType = PitchType::STRAIGHT;
    int m_TotalRate = 0;
    std::vector<PitchTypeData> m_PitchTypeDataDict;  // in the order of the pitcher's list
    Vec3 m_StartPosition{0};                         // where the ball left the hand
    PitchCourse m_PitchCourse{};                     // 0 until the first pitch
    PitchPath m_Path;
    double m_PitchedAt = 0;  // on the clock of game time

    // Fake balls part from the ball at m_FakeStart of its flight, and stand widest at m_FakeEnd.
    Vec3 m_FakeBallMin{0.25f, 0.15f, 0}, m_FakeBallMax{0.7f, 0.5f, 0.3f};
    float m_FakeStart = 0.3f, m_FakeEnd = 0.8f;
    int m_FakeBallCount = 10;
    std::vector<Vec3> m_FakeOffsets, m_FakePositions;
    float m_BallVanishPoint = -2;  // depth behind which the ball is invisible
};

}  // namespace game
