/*
 * Draws the quiz's overlay and plays its banners, handing out answers that the scene's routines
 * can wait for. The scene calls Setup first, because the pause button reports to the scene kept
 * there. Levels, offered targets and the closing miles are read from the shared record at the
 * moment of display, so the record must be filled before those methods run. Hiding and showing the
 * question form a pair around a pause.
 */
#include "game/events/camp/quiz/QuizBatting_BattingUI.h"

#include "engine/text/Utf8.h"
#include "game/app/App.h"
#include "game/app/FrameSteps.h"
#include "game/app/SoundCalls.h"
#include "game/batting/modes/DigitSprites.h"
#include "game/events/camp/data/CampData.h"
#include "game/events/camp/quiz/QuizBatting_BattingScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::QuizBatting_StartUI)
COMPONENT(QuizBatting::QuizBatting_AddScore)
COMPONENT(QuizBatting::QuizBatting_BattingUI)

void QuizBatting_BattingUI::Setup(QuizBatting_BattingScene& scene, int ballCount) {
    m_cBattingScene = &scene;
    SetBallNum(ballCount);
}

void QuizBatting_BattingUI::SetBallNum(int count) {
    for (size_t i = 0; i < m_arrBall.size(); ++i) {
        // With a count of 7 the first seven icons stay on; zero turns all of them off.
        m_arrBall[i]->SetEnabled(static_cast<int>(i) < count);
    }
}

void QuizBatting_BattingUI::ShowMile(int miles) {
    DigitSprites::Show(m_MileNum, miles, "gold_{0}B");
    m_MileNumGird->LayoutNextUpdate();
}

int QuizBatting_BattingUI::Level() const {
    const BattingQuiz* question = Ready().Quiz();
    // Falls back to the first level, so that frames and countdown still have a picture when the
    // record names no question.
    return question ? question->level : 1;
}

// The question

Routine QuizBatting_BattingUI::SetQuizQuestion(std::string question, Answers answers) {
    // From now on a resumed pause may bring the answers back; before the first question there is
    // nothing to show.
    m_IsShowQuiz = true;
    // Emptied before the frame comes in, or the previous question would be seen during the
    // animation.
    m_QuizQuestion->SetText("");
    m_QuizFrame->SetSprite(fmt::format("quiz_waku{}", Level()));
    for (size_t i = 0; i < m_QuizAnswer.size(); ++i) {
        m_QuizAnswer[i]->SetText(WithLines(answers.at(i)));
    }
    ShowAnswers();
    m_QuizQuestion->Owner().SetActive(true);
    co_await PlayAnimationByEndName("ShowQuiz");
    co_await TypeQuestion(WithLines(question));
}

/// Those whose target isn't there any more are faint.
void QuizBatting_BattingUI::ShowAnswers() {
    const BattingQuiz* question = Ready().Quiz();
    for (size_t i = 0; i < m_QuizAnswer.size(); ++i) {
        // Goes from letter to panel to target: if A has id 3, the first label follows panel3. A
        // letter without a panel is faint too.
        const auto* panel = question ? question->PanelOf(static_cast<int>(i) + 1) : nullptr;
        m_QuizAnswer[i]->SetAlpha(panel && Ready().param.IsOffered(panel->id) ? 1.0f : 0.5f);
        m_QuizAnswer[i]->Owner().SetActive(true);
    }
}

/// A character each thirtieth of a second.
Routine QuizBatting_BattingUI::TypeQuestion(std::string question) {
    // A view into the parameter, which is taken by value and so lives as long as the routine does,
    // through all its waits.
    std::string_view rest = question;
    while (true) {
        // Shows what has been taken off the rest: with 12 bytes in all and 9 left, the first 3
        // appear, which is one kana.
        m_QuizQuestion->SetText(
            std::string_view(question).substr(0, question.size() - rest.size()));
        co_await NextFrame();
        // Tested after drawing, so that the last character is seen for a frame. An empty question
        // ends after a single frame.
        if (rest.empty()) co_return;
        // A slow frame may count as several steps and then takes as many characters, which keeps
        // the pace the same.
        for (int step = FrameSteps(); step > 0 && !rest.empty(); --step) TakeCharacter(rest);
    }
}

void QuizBatting_BattingUI::HideQuizQuestion(bool hidesAnswers) {
    for (const auto& answer : m_QuizAnswer) answer->Owner().SetActive(!hidesAnswers);
    m_QuizQuestion->Owner().SetActive(!hidesAnswers);
    PlayAnimationByEndName("HideQuiz", nullptr);
    SetAnimationTimeByEndName("HideQuiz", 1);  // at its end: time stands still in a pause
}

void QuizBatting_BattingUI::ShowQuizQuestion() {
    if (!m_IsShowQuiz) return;
    ShowAnswers();
    PlayAnimationByEndName("ShowQuiz", nullptr);
}

// Its moments

Answer<> QuizBatting_BattingUI::ShowCountDownAnimation() {
    const bool isFirstLevel = Level() == 1;
    for (size_t i = 0; i < m_CountdownSprites.size(); ++i) {
        // The first picture is COUNTDOWN1 on the first level and COUNTDOWN1_b on higher ones.
        m_CountdownSprites[i]->SetSprite(
            fmt::format("COUNTDOWN{}{}", i + 1, isFirstLevel ? "" : "_b"));
    }
    return PlayAnimationByEndName(isFirstLevel ? "CountDownLevel1" : "CountDownLevel2");
}

void QuizBatting_BattingUI::PlayCountdownSE() {
    SoundCalls::RestartSE("quiz_countdown");
}

Answer<> QuizBatting_BattingUI::ShowBanner(const Ref<Node>& banner, const char* sound,
                                           const char* clip) {
    const Answer<> ended;
    banner->SetActive(true);
    SoundCalls::PlaySE(sound, 1);
    // The banner is captured by value, as this method has long returned when the clip ends. It is
    // hidden before the end is reported, so a waiting routine goes on without it.
    PlayAnimationByEndName(clip, [banner, ended] {
        banner->SetActive(false);
        ended();
    });
    return ended;
}

void QuizBatting_BattingUI::ShowCorrectUI() {
    // The answer is dropped on purpose of play: the result is sent while the banner still runs.
    ShowBanner(m_CorrectUI, "quiz_correct", "QuizCorrect");
}

void QuizBatting_BattingUI::ShowUncorrectUI() {
    ShowBanner(m_UncorrectUI, "quiz_uncorrect", "QuizUncorrect");
}

Answer<> QuizBatting_BattingUI::ShowPerfectChanceUI() {
    // The scene's own music is stopped first, so that it doesn't run on under the banner.
    App::Sound()->StopBGM("QuizBatting", 0.3f);
    return ShowBanner(m_PerfectChanceUI, "gacha_07", "PerfectChanceUI");
}

Answer<> QuizBatting_BattingUI::ShowDifficultUpUI() {
    // The record already holds the new question, so a rise to level 2 shows the first text and one
    // to level 3 or more the second.
    m_DifficultUpSprite->SetSprite(Level() < 3 ? "txt_nanido1" : "txt_nanido2");
    return ShowBanner(m_DifficultUpUI, "quiz_difficult_up", "DifficultUp");
}

Answer<> QuizBatting_BattingUI::ShowClearUI() {
    // Must equal the scene's number of balls, or the mark for a perfect quiz would come too early
    // or not at all.
    constexpr int perfect = 10;
    m_IsPerfect->SetActive(Ready().param.CollectCount() == perfect);
    DigitSprites::Show(m_ClearMileNum, Ready().param.mile, "gold_{0}B");
    m_ClearUI->SetActive(true);
    SoundCalls::PlaySE("51", 1);
    return PlayAnimationByEndName("Clear");
}

Answer<> QuizBatting_BattingUI::ShowFailureUI() {
    m_FailureUI->SetActive(true);
    SoundCalls::PlaySE("58", 1);
    return PlayAnimationByEndName("Failure");
}

void QuizBatting_BattingUI::OnClickMisc(const Ref<Node>& obj) {
    // Goes by the node's name: a click on anything without "pause" in it is ignored.
    if (obj->Name().find("pause") == std::string::npos) return;
    m_cBattingScene->TogglePause();
    GuiSoundHelper::PlayOKSound();
}

}  // namespace game::QuizBatting
