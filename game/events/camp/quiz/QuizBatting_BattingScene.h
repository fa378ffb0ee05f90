#pragma once

#include "game/batting/modes/AtBatScene.h"
#include "game/batting/modes/TargetField.h"
#include "game/events/camp/quiz/QuizBatting_BattingUI.h"
#include "game/events/camp/quiz/QuizBatting_Target.h"

namespace game::QuizBatting {

/// Ten questions with three answers each, and a target for every answer. The server hears of each
/// ball, and says how it goes on.
class QuizBatting_BattingScene : public AtBatScene {
public:
    static constexpr int m_nBallCountMax = 10;
    static constexpr int PerfectChance = 9;  // right answers from which on all must be right

    QuizBatting_BattingScene() { m_Music = "QuizBatting"; }

    void OnBegin() override;
    void onEnterScene() override;
    void onLeaveScene() override;
    void OnDebugGui() override;

    void TogglePause();
    void OnClickContinue() override { TogglePause(); }

    FIELDS_OF(AtBatScene, m_Field, m_MainCamera, m_CorrectEffect, m_UncorrectEffect, m_Header,
              m_AddScoreUI, m_StartUI, m_AtlasQuizBatting)

protected:
    void FadeEndCallback() override;
    void BeginPitchingCallback() override;
    void PreBallReleaseCallback() override;
    void BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;

private:
    static BattingReady& Ready() { return *BattingData::battingReady; }
    static const BattingQuiz& Question() { return *Ready().Quiz(); }

    Routine GameStart();
    Routine ShowQuiz();
    bool WantsCountdown();
    void ShowTarget();
    void FinishBall(const Ref<BattingTarget>& target, Vec3 point);
    void ShowAnswer(bool isRight, Vec3 point);
    Routine SendResult(int panel);
    Routine ShowResultDialog();
    Routine Reset();
    static void OnRecieveError();  // back to the camp

    Need<TargetField> m_Field;
    Need<Camera> m_MainCamera;
    Ref<Node> m_CorrectEffect, m_UncorrectEffect;
    Need<QuizBatting_BattingUI> m_Header;
    Need<QuizBatting_AddScore> m_AddScoreUI;
    Need<QuizBatting_StartUI> m_StartUI;
    Ref<Atlas> m_AtlasQuizBatting;

    int m_nBallCount = 0;     // released
    int m_PrevDifficult = 1;  // of the last question
    bool m_IsStartUp = true;  // no question was put yet
    bool m_DebugTargetHit = false;
};

}  // namespace game::QuizBatting
