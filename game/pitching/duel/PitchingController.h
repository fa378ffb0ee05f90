#pragma once

#include "engine/effects/LineRenderer.h"
#include "game/app/Application_FreezeChecker.h"
#include "game/app/SingletonComponent.h"
#include "game/batting/BattingManager.h"
#include "game/batting/CircleEffect.h"
#include "game/pitching/duel/HighSpeedGauge.h"
#include "game/pitching/duel/Orbit.h"
#include "game/pitching/duel/PitchingData.h"
#include "game/pitching/duel/PitchingResultUI.h"
#include "game/pitching/duel/PitchingStatus.h"
#include "game/pitching/duel/StrikeZone.h"
#include "game/ui/effects/CommonInfoUI.h"

namespace game {

class DramaStartDirection;
class PitchingScene;
class PitchingTutorial;
class SelectBallType;

/// Runs the pitches of the duel in the scene of an at-bat, seen from the mound: the player aims,
/// the figure throws, the ball takes the planned way, the rules decide, everybody reacts.
class PitchingController : public SingletonComponent<PitchingController> {
public:
    static constexpr int COURSEBALLCOUNT = 15;
    static constexpr float ZoneHeight = 0.8f;  // of its middle above the plate

    void OnBegin() override;
    void OnFrame() override;

    // The game

    void SetStage(std::shared_ptr<PitchingStage> stage) { m_PitchingStage = std::move(stage); }
    void SetRecord(const PitchingDataBase& record);  // with the numbers it brings
    void Setup(PitchingScene& scene);                // the opening
    void StartPitching();                            // the input has aimed and chosen
    void Pitching();                                 // the figure lets go of the ball
    void ChangePitcherType(const std::shared_ptr<PitcherParam>& param);
    void OnClickGauge();
    /// The set-up of the next pitch.
    void RetryAction();
    /// Nothing can be thrown any more, until the next try.
    void Finish();
    void Restart();

    // While he aims

    void MovePanel(bool isHome);  // over the plate, or back under his thumb
    void SetRandomSpeed(float min, float max);
    void ShowOrbit(bool isShow, PitchType ballType);
    void CalculateBallType(PitchType type);
    void SetCourseEffect(bool isShow);
    void SetPitchingTextColor(int phase);  // 1 course, 2 type, 3 pitch
    void SetSelectBallGesture(bool isActive);
    void ShowUIButton(bool isShow);  // footer and list of pitchers
    void ShowPlayerInfo(bool isShow);

    Vec3 GetAreaPosition(int area) const;
    const std::shared_ptr<PitchingStage>& Stage() const { return m_PitchingStage; }
    const Ref<PitchingScene>& Scene() const { return m_Scene; }
    Ref<PitchingStatus> Status() const { return m_PitchingStatus.Get(); }
    const std::shared_ptr<PitcherParam>& Pitcher() const;
    const std::shared_ptr<BatterParam>& Batter() const;
    bool IsTutorial() const { return m_PitchingStatus->IsTutorial; }
    bool IsOut() const { return m_IsOut; }
    bool IsFailuar() const { return false; }
    const Ref<Material>& PitcherBackNumber() const { return m_PitcherBackNumber; }

    bool IsCheckBatterRange = false;  // the chance is shown live

    FIELDS(m_Game, m_Tutorial, m_Play, m_PlayBall, m_PitchingData, m_PitchingResultUI,
           m_PitchingStatus, m_CourseLineMaterial, m_CourseLineMaterialForChance,
           m_CourseBallMaterial, m_CourseEffect, TouchPosition, m_CourseText, m_BallTypeText,
           m_PitchingText, m_PitcherBackNumber, m_CourseBall, m_Ball, m_BallEffect, m_CourseLine,
           m_SelectBallType, BatterRange, CoursePanel, m_GaugePanel, CoursePanelCollision,
           m_StrikeZone, m_LastBallPosition_Normal, m_LastBallPosition_Red, LastBallPosition,
           CircleEffect)

    Need<Node> TouchPosition;         // where his finger came down
    Need<Node> BatterRange;           // the batter's circle
    Need<Node> CoursePanel;           // the nine areas under his thumb
    Need<Node> CoursePanelCollision;  // what he touches
    Need<Node> LastBallPosition;      // where he aims, at the plate
    Need<game::CircleEffect> CircleEffect;

private:
    struct Outcome {
        EBATTING_RESULT result = EBATTING_RESULT::BALL;
        bool swing = false;  // with contact
        bool isStrike = false;
        bool isBreakBat = false;
    };

    void After(float milliseconds, std::function<void()> action);
    Routine Open();
    Routine SetTutorial();
    void PrepareAim();
    void ChangeBatter();

    Routine Throw();
    void MoveBall();
    Outcome Decide();
    void BallAnimation();
    void SwingAt(float remaining);
    void FinishPitching();
    void BatHit();
    void BatSwing();
    EBATTING_RESULT SetPitchingStatus();
    void CheckClear();
    void UpdateGauge();
    void SetHighSpeedBall(bool isOn);
    Routine ClickGaugeButton();
    void SpeedUpCircle(float by);

    void GenerateOrbit();
    void SetActiveBalls(bool isShow);
    void SetBallsColor(int probability);
    void SetLastBallPosition(Vec3 position);
    PitchingCalculator::RangeType IsBatterRange(Vec3 point, bool isColorChange);
    PitchingCalculator::Pitch Describe(PitchType type, bool isThrown);
    Vec3 Target() const;
    Vec3 End() const { return m_CoursePoints.back(); }

    Need<BattingManager> m_Game;
    Need<PitchingTutorial> m_Tutorial;
    Need<CommonInfoUI> m_Play, m_PlayBall;  // of drama stages, and of the others
    PitchingData m_PitchingData;
    Need<PitchingResultUI> m_PitchingResultUI;
    Need<PitchingStatus> m_PitchingStatus;
    Need<Material> m_CourseLineMaterial, m_CourseLineMaterialForChance, m_CourseBallMaterial;
    Need<Node> m_CourseEffect;
    Need<Label> m_CourseText, m_BallTypeText, m_PitchingText;
    Ref<Material> m_PitcherBackNumber;    // none: the figure's own
    std::vector<Ref<Node>> m_CourseBall;  // at the start and the end of the course
    Need<Node> m_Ball, m_BallEffect;
    Need<LineRenderer> m_CourseLine;
    Need<SelectBallType> m_SelectBallType;
    Need<Node> m_GaugePanel, m_StrikeZone;
    Need<Node> m_LastBallPosition_Normal, m_LastBallPosition_Red;

    Ref<PitchingScene> m_Scene;
    std::shared_ptr<PitchingStage> m_PitchingStage = std::make_shared<PitchingStage>();
    std::shared_ptr<PitchingCalculator> m_PitchingCalculator =
        std::make_shared<PitchingCalculator>();
    StrikeZone m_Zone;
    Orbit m_BallOrbit;
    PitchingParam m_CurrentBall;
    std::vector<Vec3> m_CoursePoints;
    Vec3 m_LastBallPositionForPitching{0};  // where he aimed
    std::vector<float> randomSpeed = std::vector<float>(9);
    Ref<Application_FreezeChecker> m_cErrorChecker;

    Outcome m_Outcome;
    EBATTING_RESULT m_Counted{};  // as the count took it
    bool m_IsSwing = false;       // it is still to come
    bool m_IsOut = false;         // the third strike of a drama stage
    bool m_IsOver = false;
    int currentPitchedPosition = 5;  // the batter waits there for the next one
    PitchType previousBallType = PitchType::NUM;
    PitchType previousBallTypeForCalculator = PitchType::NUM;
    int m_AvoidBatterRangeCount = 0, m_SameBallCount = 0;
    float m_CurrentCircleSpeed = 0;
    HighSpeedGauge m_HighSpeedBallGauge;
    bool m_IsHighSpeedBall = false;
    bool m_IsPlayHightSpeedSE = false;  // the gauge is full since the last pitch
    bool m_IsCanClickGaugeButton = true;
};

}  // namespace game
