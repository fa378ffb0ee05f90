/*
 * Plays the runners' clips after a hit or a steal and counts the runs as they come home. Setup
 * fills the bases and the score, then Show or Steal starts a clip through Play. The clip's events
 * call AddScoreAnimationCallback for a run and FinishAnimationCallback at the end, which hides the
 * display and completes m_Arrived, the answer that callers wait for. Init must come first, because
 * PopScore works from the resting place and scale saved there.
 */
#include "game/events/slugger/hud/RunnerUI.h"

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"

namespace game {

COMPONENT(RunnerUI)

namespace {

constexpr const char* DigitName = "[num]";

std::string_view ClipOf(EBATTING_RESULT result) {
    if (result == EBATTING_RESULT::SINGLE_HIT) return "SingleHit";
    if (result == EBATTING_RESULT::TWOBASE_HIT) return "TwoBaseHit";
    return result == EBATTING_RESULT::THREEBASE_HIT ? "ThreeBaseHit" : "Homerun";
}

}  // namespace

void RunnerUI::Init() {
    m_ScorePlace = m_Scorem_Home->Owner().LocalPosition();
    m_ScoreScale = m_Scorem_Home->Owner().LocalScale();
    for (const auto& runner : m_lstRunners) {
        runner->SetLocalPosition(Vec3(0));
        runner->SetActive(false);
    }
    Owner().SetActive(false);
}

void RunnerUI::ShowRunners(const std::vector<bool>& runners) {
    // Entry 0 is the batter, so base i reads runners[i - 1]; at() throws if fewer bases are given
    // than the list has.
    for (size_t i = 1; i < m_lstRunners.size(); ++i) m_lstRunners[i]->SetActive(runners.at(i - 1));
    ResetRunnerScale();
}

void RunnerUI::ResetRunnerScale() {
    for (const auto& runner : m_lstRunners) runner->SetLocalScale(Vec3(1));
}

void RunnerUI::ShowScore(int home) {
    m_nScorePlayer = home;
    m_Scorem_Home->SetScore(home, DigitName, "", "");
}

void RunnerUI::Setup(const std::vector<bool>& runners, int home, int visitor) {
    ShowRunners(runners);
    ShowScore(home);
    m_Scorem_Visitor->SetScore(visitor, DigitName, "", "");
}

Routine RunnerUI::Show(EBATTING_RESULT result) {
    // This relies on the hits standing first in the enum, with SINGLE_HIT as the last of them.
    if (result > EBATTING_RESULT::SINGLE_HIT) co_return;
    m_lstRunners.at(0)->SetActive(true);
    co_await Play(ClipOf(result));
}

Answer<> RunnerUI::Steal(const std::vector<bool>& before) {
    ShowRunners(before);
    SoundCalls::PlaySE("4", 1);
    // The runner on second goes first: with first and second both taken, Steal_2 is chosen.
    return Play(before.at(1) ? "Steal_2" : before.at(0) ? "Steal_1" : "");
}

Answer<> RunnerUI::Play(std::string_view ending) {
    m_Arrived = {};
    Owner().SetActive(true);
    const auto player = Get<ClipPlayer>();
    const auto* clip = player ? player->FindEnding(ending) : nullptr;
    if (clip) {
        player->Play(clip->Name());
    } else {
        // Without a clip no event would ever complete m_Arrived, and the caller would wait
        // forever.
        FinishAnimationCallback();
    }
    return m_Arrived;
}

void RunnerUI::FinishAnimationCallback() {
    Owner().SetActive(false);
    m_lstRunners.at(0)->SetActive(false);
    m_Arrived();
}

void RunnerUI::AddScoreAnimationCallback(int step) {
    // With four entries, step 1 gives index 3, third base, and step 4 gives 0, the batter. Step 0
    // gives 4 and step 5 wraps round to a huge unsigned number, so the range check rejects both.
    const auto index = m_lstRunners.size() - static_cast<size_t>(step);
    if (index >= m_lstRunners.size() || !m_lstRunners[index]->Active()) return;
    ShowScore(m_nScorePlayer + 1);
    // Once switched off, the runner fails the Active() test above, so a repeated event doesn't
    // count the run twice.
    m_lstRunners[index]->SetActive(false);
    PopScore();
    SoundCalls::PlaySE("03_AddScoreSE1_take01", 1);
    SoundCalls::PlaySE("66", 1);
}

void RunnerUI::PopScore() {
    constexpr float height = 50;
    Node& score = m_Scorem_Home->Owner();
    Tween::Stop(score);
    score.SetLocalRotation(Quat(1, 0, 0, 0));  // the last pop may have left it edgeways
    // Running from 1 to 0, this starts the score 50 units up and enlarged, then lets it settle.
    // Each step is computed from the saved place and scale, so an interrupted pop leaves no offset
    // for the next one.
    Tween::Value(score, 1, 0,
                 [this](float value) {
                     Node& node = m_Scorem_Home->Owner();
                     node.SetLocalPosition(m_ScorePlace + Vec3(0, height * value, 0));
                     node.SetLocalScale(m_ScoreScale + Vec3(value));
                 },
                 {.seconds = 1});
    // The turn to the edge and the turn back take half a second each, together as long as the
    // fall.
    const auto turnBack = [this] {
        Tween::Rotate(m_Scorem_Home, {.y = 0},
                      {.seconds = 0.5f, .easing = Easing::Linear, .local = true});
    };
    // At an even pace: it would be seen edgeways for long.
    Tween::Rotate(score, {.y = 90},
                  {.seconds = 0.5f,
                   .easing = Easing::Linear,
                   .local = true,
                   .onComplete = Bind(this, turnBack)});
}

}  // namespace game
