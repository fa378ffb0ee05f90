/*
 * Plays the calls after a pitch one at a time, then moves the runners along the bases. PitchResult
 * starts it: GetResultObjectList turns the ball's result and the flags of the score into timed
 * steps, and ShowResults walks through them and raises EndPitchingResult when all is done.
 * PitcherPositioning lowers that flag again for the next pitch.
 */
#include "game/pitching/sling/screens/SlingPitchingPitchResultUI.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/pitching/sling/SlingPitchingUtil.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingPitchResultUI)

void SlingPitchingPitchResultUI::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PitchResult:
            return Show();
        case IngameState::PitcherPositioning:
            Input().ui.EndPitchingResult = false;
            return Hide();
        case IngameState::Loading:
        case IngameState::BallMove_BattingSuccess:
        case IngameState::ChangeBatter_CutScene:
        case IngameState::Finish:
            return Hide();
        default:
            return;
    }
}

void SlingPitchingPitchResultUI::Show() {
    m_Collider->SetActive(true);
    m_PitchResultViewRoot->SetActive(true);
    DeactivateResults();
    StartRoutine(ShowResults());
}

void SlingPitchingPitchResultUI::Hide() {
    // Comes first, since a routine still waiting between two steps would go on to switch objects
    // on and raise EndPitchingResult after the view is gone.
    StopRoutines();
    for (const auto& part : {m_PitchResultViewRoot, m_RunnerViewRoot, m_Collider}) {
        part->SetActive(false);
    }
}

void SlingPitchingPitchResultUI::DeactivateResults() {
    for (const auto* objects : {&m_ResultSprites, &m_SpecificOutObj, &m_SpecificStrikeObj}) {
        for (const auto& object : *objects) {
            if (object) object->SetActive(false);
        }
    }
    m_GreatResult->SetActive(false);
}

Routine SlingPitchingPitchResultUI::ShowResults() {
    for (const auto& step : GetResultObjectList()) {
        // Clears the step before, so one call shows at a time. A step without an object is a pause
        // with an empty view.
        DeactivateResults();
        if (step.Obj) step.Obj->SetActive(true);
        if (step.SoundName) SoundCalls::PlaySE(step.SoundName, 1);
        co_await Seconds(step.Wait);
    }
    const auto* score = Status().DramaScore();
    if (score && !score->RunnerAdvanceStatusList().empty()) {
        TweenRunner(*score);
        // The runners' tweens aren't awaited: the show goes on after this fixed time, however long
        // their paths are.
        co_await Seconds(1.5f);
    }
    co_await NextFrame();
    Input().ui.EndPitchingResult = true;
}

// The calls, in their order

Ref<Node> SlingPitchingPitchResultUI::SpriteOf(EBATTING_RESULT result) const {
    const auto place = static_cast<size_t>(result);
    // A result beyond the list gives null, which ShowResults plays as a silent or empty step
    // instead of failing.
    return place < m_ResultSprites.size() ? m_ResultSprites[place] : nullptr;
}

Ref<Node> SlingPitchingPitchResultUI::ResultObject(const BallResultStatus& result) const {
    if (result.Result == EBATTING_RESULT::OUT) {
        const bool isGround = result.OutType == BallResultStatus::OUT_TYPE::GORO_OUT;
        return m_SpecificOutObj.at(isGround ? 0 : 1);
    }
    if (Data().gameType != SlingPitchingData::GameType::MISSION || !result.IsStrike()) {
        return SpriteOf(result.Result);
    }
    // Only a stage that counts misses tells the two kinds of strikes apart.
    const auto* score = dynamic_cast<const NormalScoreStatus*>(&Status().Score());
    const bool countsMisses =
        score && dynamic_cast<const SubMissionSwingAndMisses*>(score->Mission.get());
    // Without such a mission both kinds share the sprite of STRIKE, so a WHIFF doesn't look up one
    // of its own.
    if (!countsMisses) return SpriteOf(EBATTING_RESULT::STRIKE);
    return m_SpecificStrikeObj.at(result.Result == EBATTING_RESULT::WHIFF ? 0 : 1);
}

std::vector<SlingPitchingPitchResultUI::PitchingCommonResultObject>
SlingPitchingPitchResultUI::GetResultObjectList() const {
    const BallResultStatus& result = Status().BallResult();
    const ScoreStatus& score = Status().Score();
    const bool isHit = SlingPitchingUtil::IsBattingSuccess(result.Result);
    const bool isMission = Data().gameType == SlingPitchingData::GameType::MISSION;
    std::vector<PitchingCommonResultObject> steps;
    // An empty pause opens the list, longer after a hit. In a mission, a pitch that isn't a hit
    // but needs the out call and the praise takes 0.3 + 0.8 + 0.8 + 0.7 = 2.6 seconds.
    steps.push_back({isHit ? 0.8f : 0.3f, nullptr});
    steps.push_back({isHit && isMission ? 0.6f : 0.8f, ResultObject(result)});
    if (score.IsNeedOutCall) steps.push_back({0.8f, SpriteOf(EBATTING_RESULT::OUT), "60"});
    if (score.IsNeed4BallCall) steps.push_back({0.8f, SpriteOf(EBATTING_RESULT::BASEONBALLS)});
    // A row of strikes praises itself.
    const bool isPraised = isMission || Status().DramaScore();
    if (score.IsNeedGreatCall && isPraised) {
        steps.push_back({!isMission ? 0.8f : isHit ? 0.3f : 0.7f, m_GreatResult, "66"});
    }
    return steps;
}

// The runners

void SlingPitchingPitchResultUI::TweenRunner(const DramaScoreStatus& score) {
    SoundCalls::PlaySE("60", 1);
    m_RunnerViewRoot->SetActive(true);
    // Hide() only switches off their root, so runners of an earlier pitch may still be active
    // under it.
    for (const auto& runner : m_RunnerArray) runner->SetActive(false);
    for (const auto& [from, to] : score.RunnerAdvanceStatusList()) {
        const Node& base = *m_BasePositionArray.at(static_cast<size_t>(from));
        Node& runner = *m_RunnerArray.at(static_cast<size_t>(from));
        runner.SetPosition(base.Position());
        runner.SetActive(true);
        std::vector<Vec3> path;
        // Takes in every base between, so a runner from 1 to 3 passes 1, 2 and 3 instead of
        // cutting across. When from equals to, the path has one point and he just stands there.
        for (int i = from; i <= to; ++i) {
            path.push_back(m_BasePositionArray.at(static_cast<size_t>(i))->Position());
        }
        if (path.size() > 1) {
            Tween::MovePath(runner, path, {.speed = 1.8f, .easing = Easing::Linear});
        }
    }
}

}  // namespace game::SlingPitching
