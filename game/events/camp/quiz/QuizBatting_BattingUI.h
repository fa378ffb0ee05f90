#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/batting/modes/ScoreBanner.h"
#include "game/events/camp/quiz/QuizBattingReady.h"
#include "toolkit/DigitRow.h"
#include "toolkit/Label.h"

namespace game::QuizBatting {

class QuizBatting_BattingScene;

class QuizBatting_StartUI : public MomentBanner {};
/// The miles of a right answer, in golden digits.
class QuizBatting_AddScore : public ScoreBanner {};

/// What lies over the quiz: the question with its answers, balls and miles, and the banners of its
/// moments.
class QuizBatting_BattingUI : public UtilUIBase {
public:
    using Answers = std::array<std::string, 3>;

    void Setup(QuizBatting_BattingScene& scene, int ballCount);
    void SetBallNum(int count);  // that are left
    void ShowMile(int miles);

    /// Until the question has been typed.
    Routine SetQuizQuestion(std::string question, Answers answers);
    void HideQuizQuestion(bool hidesAnswers);
    void ShowQuizQuestion();  // only the answers come back
    void SetEnablePauseButton(bool enable) { m_PauseButton->SetActive(enable); }

    void PlayCountdownSE();
    void ShowCorrectUI();
    void ShowUncorrectUI();

    // A routine may wait for their end.

    Answer<> ShowCountDownAnimation();
    Answer<> ShowPerfectChanceUI();
    Answer<> ShowDifficultUpUI();
    Answer<> ShowClearUI();
    Answer<> ShowFailureUI();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_arrBall, m_QuizQuestion, m_QuizAnswer, m_QuizFrame, m_CorrectUI, m_UncorrectUI,
           m_PerfectChanceUI, m_DifficultUpSprite, m_DifficultUpUI, m_ClearMileNum, m_ClearUI,
           m_IsPerfect, m_FailureUI, m_MileNumGird, m_MileNum, m_CountdownSprites, m_PauseButton)
    METHODS_OF(QuizBatting_BattingUI, UtilUIBase, PlayCountdownSE)

private:
    using Sprites = std::vector<Ref<SpriteView>>;

    static const BattingReady& Ready() { return *BattingData::battingReady; }
    int Level() const;
    void ShowAnswers();
    Routine TypeQuestion(std::string question);
    /// Shows the banner while that clip runs.
    Answer<> ShowBanner(const Ref<Node>& banner, const char* sound, const char* clip);

    Sprites m_arrBall;
    Need<Label> m_QuizQuestion;
    std::vector<Ref<Label>> m_QuizAnswer;  // by letter
    Need<SpriteView> m_QuizFrame;
    Need<Node> m_CorrectUI, m_UncorrectUI, m_PerfectChanceUI;
    Need<SpriteView> m_DifficultUpSprite;
    Need<Node> m_DifficultUpUI;
    Sprites m_ClearMileNum;  // units first
    Need<Node> m_ClearUI, m_IsPerfect, m_FailureUI;
    Need<DigitRow> m_MileNumGird;
    Sprites m_MileNum;           // units first
    Sprites m_CountdownSprites;  // in their order
    Need<Node> m_PauseButton;
    bool m_IsShowQuiz = false;  // a question was put up
    Ref<QuizBatting_BattingScene> m_cBattingScene;
};

}  // namespace game::QuizBatting
