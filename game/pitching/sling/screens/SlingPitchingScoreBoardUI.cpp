/*
 * Draws the state of play in three parts: the board with count, runners and runs, the row of balls
 * that are left, and a balloon over the next ball. They act on the state that is entered and read
 * Status() afresh. Lamps and balls are drawn by switching on the front of a list. The balloon asks
 * the row for its next ball, so the two agree on which one that is.
 */
#include "game/pitching/sling/screens/SlingPitchingScoreBoardUI.h"

#include "engine/motion/Tween.h"
#include "game/app/RunAfter.h"
#include "game/pitching/sling/screens/SlingPitchingHeaders.h"
#include "game/play/stadium/StadiumBoard.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingScoreBoardUI)
COMPONENT(SlingPitchingRemainBallUI)
COMPONENT(SugorokuPitchingSubmissionMarker)

namespace {

// With a count of 2, three nodes become on, on, off. The signed comparison makes a negative count
// switch all of them off, and a count above the size switches all on.
void ShowFirst(const std::vector<Ref<Node>>& nodes, int count) {
    for (size_t i = 0; i < nodes.size(); ++i) nodes[i]->SetActive(static_cast<int>(i) < count);
}

}  // namespace

// Count and score

void SlingPitchingScoreBoardUI::OnEnter(IngameState state) {
    constexpr float delay = 1000;  // ms, for the umpire's call
    const auto* score = Status().DramaScore();
    // Without a score no state has an effect here, not even the hiding at PlayBall.
    if (!score) return;
    switch (state) {
        case IngameState::PlayBall:
            return m_root->SetActive(false);
        case IngameState::PitcherPositioning:
        case IngameState::Finish:
            return ShowAll();
        case IngameState::PitchResult:
            // Just the count waits for the call. The score is fetched again when the delay is
            // over, because the pointer from above may no longer hold by then.
            StartRoutine(RunAfter(
                [this] {
                    if (const auto* present = Status().DramaScore()) SetCountParam(*present);
                },
                delay));
            return;
        case IngameState::ChangeBatter_CutScene:
            return SetScoreParam(*score);
        default:
            return;
    }
}

void SlingPitchingScoreBoardUI::ShowAll() {
    const auto* score = Status().DramaScore();
    // Hides the board when there is no score, where OnEnter would leave it alone.
    m_root->SetActive(score);
    if (!score) return;
    SetScoreParam(*score);
    SetCountParam(*score);
}

void SlingPitchingScoreBoardUI::SetScoreParam(const DramaScoreStatus& score) {
    for (size_t i = 0; i < m_lstRunner.size(); ++i) {
        // Bases count from 1 and the list from 0, so the first node asks for a runner on base 1.
        m_lstRunner[i]->SetActive(score.HasRunner(static_cast<int>(i) + 1));
    }
    m_scoreMy->SetText(std::to_string(score.Score_My));
    m_scoreEnemy->SetText(std::to_string(score.Score_Enemy));
}

void SlingPitchingScoreBoardUI::SetCountParam(const DramaScoreStatus& score) {
    ShowFirst(m_lstBall, score.Count_Ball);
    ShowFirst(m_lstStrike, score.Count_Strike);
    ShowFirst(m_lstOut, score.Count_Out);
    StadiumBoard::Show(score.Count_Ball, score.Count_Strike, score.Count_Out,
                       fmt::format("{} - {}", score.Score_My, score.Score_Enemy));
}

// The balls

bool SlingPitchingRemainBallUI::HasRoom() const {
    return Status().Score().TotalCount <= static_cast<int>(m_RemainBalls.size());
}

float SlingPitchingRemainBallUI::Middle() const {
    // Half the x of the last place in use: if that lies at 120, the middle is 60. A total of 0
    // wraps round to a huge index, fails the bounds check and gives 0.
    const auto last = static_cast<size_t>(Status().Score().TotalCount - 1);
    return last < m_RemainBallBases.size() ? m_RemainBallBases[last]->LocalPosition().x / 2 : 0;
}

Ref<Node> SlingPitchingRemainBallUI::NextBall() const {
    // With 3 balls left this is index 2, the end of the lit row. With none left the index wraps
    // round and the check below returns null.
    const auto last = static_cast<size_t>(Status().Score().CurrentRemainCount - 1);
    return HasRoom() && last < m_RemainBalls.size() ? m_RemainBalls[last] : nullptr;
}

void SlingPitchingRemainBallUI::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
            return Init();
        case IngameState::PitcherPositioning:
            m_RemainBallUIRoot->SetActive(HasRoom());
            return ShowBalls(Status().Score().CurrentRemainCount);
        case IngameState::ThrowUI_Wait:
            return MarkOffCurrentBall();
        case IngameState::ThrowUI_SelectPitchType:
            return MarkOnCurrentBall();
        case IngameState::PitcherThrowMotion:
            return TweenOutCurrentBall();
        default:
            return;
    }
}

void SlingPitchingRemainBallUI::Init() {
    m_RemainBallUIRoot->SetActive(false);
    ShowFirst(m_RemainBallBases, Status().Score().TotalCount);
    // Undoes what a pulse or a throw may have left of the scale.
    for (const auto& ball : m_RemainBalls) ball->SetLocalScale(Vec3(1));
}

void SlingPitchingRemainBallUI::ShowBalls(int count) {
    ShowFirst(m_RemainBalls, count);
}

void SlingPitchingRemainBallUI::MarkOnCurrentBall() {
    if (const auto ball = NextBall()) {
        // Pulses until MarkOffCurrentBall or TweenOutCurrentBall stops it.
        Tween::Scale(ball, Vec3(1.5f),
                     {.seconds = 0.5f, .easing = Easing::Linear, .loop = Loop::PingPong});
    }
}

void SlingPitchingRemainBallUI::MarkOffCurrentBall() {
    const auto ball = NextBall();
    if (!ball) return;
    // The pulse must end first, or it would go on changing the scale that is set next.
    Tween::Stop(ball);
    ball->SetLocalScale(Vec3(1));
}

void SlingPitchingRemainBallUI::TweenOutCurrentBall() {
    const auto ball = NextBall();
    if (!ball) return;
    Tween::Stop(ball);
    // The callback holds this very ball, since NextBall() may name another one once the remaining
    // count has dropped.
    Tween::Scale(ball, Vec3(0), {.seconds = 0.3f, .easing = Easing::BackIn, .onComplete = [ball] {
                                     // Hidden before it gets its size back, so it doesn't flash
                                     // up, and ShowBalls can later switch it on at full size.
                                     ball->SetActive(false);
                                     ball->SetLocalScale(Vec3(1));
                                 }});
}

// The balloon

void SugorokuPitchingSubmissionMarker::OnEnter(IngameState state) {
    if (state == IngameState::PlayBall) m_FukidashiAnchor->SetActive(false);
    if (state != IngameState::PitcherPositioning) return;
    const auto* score = Status().DramaScore();
    const auto ball = m_RemainBall->NextBall();
    m_FukidashiAnchor->SetActive(score && ball);
    if (!score || !ball) return;
    m_FukidashiAnchor->SetPosition(ball->Position());
    m_Icon->SetSprite(SugorokuPitchingHeaderUI::MedalOf(*score));
}

}  // namespace game::SlingPitching
