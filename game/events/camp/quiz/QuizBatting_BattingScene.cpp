/*
 * Plays the quiz at bat: a question is put, a ball is pitched, and the target it hits is the
 * player's answer. Control goes round from ShowQuiz through the pitch callbacks to FinishBall and
 * SendResult, whose reply leads to the next ShowQuiz or to the closing banner. The methods share
 * the record in BattingData. Ready() and Question() follow its pointers unchecked, so GameStart
 * and SendResult make sure of a question before they go on.
 */
#include "game/events/camp/quiz/QuizBatting_BattingScene.h"

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "game/app/BrokenOffPlays.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/batting/PitcherController.h"
#include "game/play/stadium/GlobeController.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::QuizBatting_BattingScene)

using SeId = GuiSoundHelper::SeId;

// The start

void QuizBatting_BattingScene::OnBegin() {
    AtBatScene::OnBegin();
    LoadAtlas(m_AtlasQuizBatting, AssetBundleId::QUIZ_BATTING, "QuizBatting");
    // Nothing else leads to FinishBall: without this callback no result would be sent, and the
    // quiz would stop at its first ball.
    m_Field->SetOutcomeCallback(Bind(this, &QuizBatting_BattingScene::FinishBall));
    m_BattingManager->SetHomerunEffect(false);
}

void QuizBatting_BattingScene::onEnterScene() {
    // A reply leaves standing what it doesn't bring, so the old record must go first. Until
    // GameStart has its reply there is none, and Ready() mustn't be called.
    BattingData::battingReady.reset();
    StartRoutine(GameStart());
}

void QuizBatting_BattingScene::onLeaveScene() {
    UnloadAtlas(m_AtlasQuizBatting);
    AtBatScene::onLeaveScene();
}

void QuizBatting_BattingScene::OnRecieveError() {
    ForceChangeTo(SceneType::QUIZ_BATTING_ROOT);
}

Routine QuizBatting_BattingScene::GameStart() {
    const JSONElement reply =
        co_await Ask<DBRequestQuizBattingBatting_Ready>().OrElse(&OnRecieveError);
    BattingData::DeserializeTopData(reply);
    const BattingReady& ready = Ready();
    // The pitcher needs no check of his own: in a fresh record, a batter is built only when there
    // is a pitcher.
    if (!ready.Quiz() || !ready.stage.batter) co_return OnRecieveError();
    // The server names the next ball, this counts those released: with ball 4, three are gone and
    // the header shows seven.
    m_nBallCount = ready.param.ball - 1;
    // Begins at the level of the present question, so that a quiz taken up at level 2 doesn't
    // announce a rise.
    m_PrevDifficult = Question().level;
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    m_Header->Setup(*this, m_nBallCountMax - m_nBallCount);
    m_Header->ShowMile(ready.param.mile);
    StartGame(ready.stage.batter, ready.stage.pitcher, GlobeId::DayClear);
}

void QuizBatting_BattingScene::FadeEndCallback() {
    GuiSoundHelper::playSe(SeId::PLAYBALL);
    m_StartUI->StartAnimation([this] { StartRoutine(ShowQuiz()); });
}

// The question

Routine QuizBatting_BattingScene::ShowQuiz() {
    constexpr float pause = 1;
    co_await Seconds(pause);
    // The mode also remembers that the banner was shown, so it comes once, even if another
    // question follows with nine right answers.
    if (Ready().param.CollectCount() >= PerfectChance && !m_BattingManager->IsComboChallengeMode) {
        m_BattingManager->SetComboChallengeMode(true);
        co_await m_Header->ShowPerfectChanceUI();
        co_await Seconds(pause);
    }
    // Keeps the highest level so far, not the last one: levels 1, 2, 1, 2 bring the banner once.
    if (m_PrevDifficult < Question().level) {
        m_PrevDifficult = Question().level;
        co_await m_Header->ShowDifficultUpUI();
        co_await Seconds(pause);
    }

    m_Field->Stop();  // a ball that missed all targets may still roll, and the camera look at it
    m_MainCamera->Owner().SetLocalRotation(Quat(1, 0, 0, 0));
    m_Header->SetEnablePauseButton(false);
    QuizBatting_BattingUI::Answers answers;
    // Goes by letter, so A comes first whichever target bears it. A letter without a panel leaves
    // its text empty.
    for (size_t i = 0; i < answers.size(); ++i) {
        if (const auto* panel = Question().PanelOf(static_cast<int>(i) + 1)) {
            answers[i] = panel->value;
        }
    }
    co_await m_Header->SetQuizQuestion(Question().question, answers);
    co_await Explain(TutorialIds::BRIXA_CAMP_2);

    // Ask this once for each question and keep the result, because the call itself uses up the
    // first-question flag.
    const bool hasCountdown = WantsCountdown();
    if (hasCountdown) co_await m_Header->ShowCountDownAnimation();
    ShowTarget();
    m_fWaitPitchingTime = hasCountdown ? 1 : 0.5f;
}

/// Not before a second try.
bool QuizBatting_BattingScene::WantsCountdown() {
    // The flag is read and cleared in one step, even when answers exist. With no answers, the
    // first call gives true and the next false; later the last answer decides, so a right one
    // brings the countdown and a wrong one doesn't.
    const bool isFirst = std::exchange(m_IsStartUp, false);
    const auto& answers = Ready().param.answer;
    return answers.empty() ? isFirst : answers.back().correct;
}

void QuizBatting_BattingScene::ShowTarget() {
    const auto& panels = Question().panel;
    // Panels and targets go by the same index. The cast is unchecked, so the field's targets must
    // all be of the quiz's own type.
    for (size_t i = 0; i < m_Field->Targets().size(); ++i) {
        const int number = static_cast<int>(i) + 1;
        auto& target = static_cast<QuizBatting_Target&>(*m_Field->Targets()[i]);
        // Keys count from 1 and SetLetter from 0: key 2 becomes 1, which is B.
        if (i < panels.size()) target.SetLetter(panels[i].key - 1);
        if (Ready().param.IsOffered(number)) m_Field->Raise(number);
    }
}

// The pitch

void QuizBatting_BattingScene::BeginPitchingCallback() {
    m_Field->OpenPitch();
}

void QuizBatting_BattingScene::PreBallReleaseCallback() {
    constexpr Speeds usual{100, 120};
    const BattingBallSpeed* speed = Ready().BallSpeed();
    // The record holds a lowest speed and a spread, while the range wants both ends: 90 and 15
    // become 90 to 105. A level without an entry gets the usual range.
    SetClampedSpeed(speed ? Speeds{speed->bs, speed->bs + speed->rs} : usual);
    if (m_BattingManager->IsComboChallengeMode) {
        m_BattingManager->PitcherController->SetPitchType(PitchType::STRAIGHT);
    }
}

void QuizBatting_BattingScene::BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) {
    AtBatScene::BallReleaseCallback(nBallSpeed, ePitchType);
    // Counted at release, before the outcome is known, so that the header and SendResult both have
    // this ball's number: after the third, seven are left and 3 is sent.
    ++m_nBallCount;
}

/// Whatever the bat touches flies to a target, fouls too.
void QuizBatting_BattingScene::BattingResultCallback(EBATTING_RESULT eResult,
                                                     EBATTING_RESULT_DIRECTION, bool bBatterRight) {
    using enum EBATTING_RESULT;
    m_Field->WaitForBall();
    m_BattingManager->SetTimeScale(1);
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    m_Header->SetBallNum(m_nBallCountMax - m_nBallCount);
    // Nothing was hit, so there is no direction to choose and the pitch is closed at once.
    if (eResult == WHIFF || eResult == STRIKE) return m_Field->ClosePitch();
    const auto& targets = m_Field->Targets();
    // Passes on which targets are still enabled, so that the direction can be fitted to them. The
    // at() calls need three targets in the field and throw when there are fewer.
    auto direction = BattingManager::AdjustTargetBattingDirection(
        m_BattingManager->GetResultBallPosZ(), bBatterRight,
        {targets.at(0)->IsEnable(), targets.at(1)->IsEnable(), targets.at(2)->IsEnable()});
    // The cast needs the directions to be numbered as the targets are.
    if (m_DebugTargetHit) direction = static_cast<EBATTING_RESULT_DIRECTION>(Question().correct);
    GuiSoundHelper::playSe(SeId::CHEER_3, 2.4f);
    m_Field->LeadBall(direction);
}

// What comes of it

void QuizBatting_BattingScene::FinishBall(const Ref<BattingTarget>& target, Vec3 point) {
    const int panel = m_Field->NumberOf(target);
    // A ball that hit no target isn't judged on the screen, but its result is sent all the same,
    // since the reply decides how the quiz goes on.
    if (target) ShowAnswer(panel == Question().correct, point);
    m_Header->SetEnablePauseButton(true);
    StartRoutine(SendResult(panel));
}

void QuizBatting_BattingScene::ShowAnswer(bool isRight, Vec3 point) {
    TargetField::PlayEffect(isRight ? m_CorrectEffect : m_UncorrectEffect, point);
    if (isRight) {
        // Added ahead of the reply, so that the player needn't wait for it: 100 miles and a
        // question worth 50 make 150. A sum in the reply then replaces this one instead of adding
        // to it.
        Ready().param.mile += Question().mile;
        m_AddScoreUI->StartAnimation(Question().mile,
                                     [this] { m_Header->ShowMile(Ready().param.mile); });
        m_Header->ShowCorrectUI();
        GuiSoundHelper::playSe(SeId::CHEER_2);
        GuiSoundHelper::playSe(SeId::CHEER_3);
    } else {
        m_Header->ShowUncorrectUI();
        SoundCalls::PlaySE("39", 1);
    }
    GuiSoundHelper::playSe(SeId::HIT_TARGET);
}

Routine QuizBatting_BattingScene::SendResult(int panel) {
    // The ball's number was already raised at its release, so it counts from 1 as the server's
    // does.
    const JSONElement reply = co_await Ask<DBRequestQuizBattingBatting_Result>(m_nBallCount, panel)
                                  .DuringPlay()
                                  .OrElse(&OnRecieveError);
    World::Get<BrokenOffPlays>().Accept(SceneType::QUIZ_BATTING);
    BattingData::DeserializeTopData(reply);
    // The key may be missing, which means that the quiz goes on.
    if (reply.ContainsKey("finish") && reply.getValueBool("finish")) {
        m_Header->SetEnablePauseButton(false);
        m_Field->Stop();
        co_await ShowResultDialog();
    } else if (Ready().Quiz()) {
        // Pitching is halted before the question comes up, as its banners and typing take several
        // seconds.
        m_BattingManager->SetStopPitching(true);
        // Ends once the targets are up. The next ball's result gets a routine of its own from
        // FinishBall, so these waits don't pile up.
        co_await ShowQuiz();
    } else {
        OnRecieveError();
    }
}

Routine QuizBatting_BattingScene::ShowResultDialog() {
    co_await Seconds(1.5f);
    // Miles decide, not the number of right answers: a single one that brought miles is enough for
    // the clear banner.
    if (Ready().param.mile != 0) {
        co_await m_Header->ShowClearUI();
    } else {
        co_await m_Header->ShowFailureUI();
    }
    co_await Seconds(1);
    ChangeTo(SceneType::QUIZ_BATTING_ROOT);
}

// Pause

void QuizBatting_BattingScene::TogglePause() {
    // Read before the base class toggles it: true means that play is about to resume, so the
    // question's answers come back; otherwise they are hidden for the pause.
    const bool isPaused = m_BattingManager->GetPause();
    AtBatScene::TogglePause(true);
    if (isPaused) {
        m_Header->ShowQuizQuestion();
    } else {
        m_Header->HideQuizQuestion(true);
    }
}

// For developers

void QuizBatting_BattingScene::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    constexpr float side = 120, top = 50, edge = 150;
    if (DebugGui::Button({0, top, side, side}, m_DebugTargetHit ? "Off" : "正解当てちゃう")) {
        m_DebugTargetHit = !m_DebugTargetHit;
    }
    const float right = static_cast<float>(Screen::Width()) - edge;
    if (DebugGui::Button({right, top, side, side}, "リセット")) StartRoutine(Reset());
}

Routine QuizBatting_BattingScene::Reset() {
    co_await Ask<DBRequestQuizBattingBatting_DebugReset>();
    ChangeTo(SceneType::QUIZ_BATTING_ROOT);
}

}  // namespace game::QuizBatting
