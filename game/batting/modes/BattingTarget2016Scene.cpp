/*
 * Runs a stage in which each pitch raises its own targets and a ball on one of them scores.
 * BeginPitchingCallback opens the field and raises them, and BattingResultCallback then tells the
 * field what to do with the ball. The field's outcome callback leads to FinishPitch, which scores
 * and checks for the end.
 */
#include "game/batting/modes/BattingTarget2016Scene.h"

#include "game/app/MatchupPlayData.h"
#include "game/app/SoundCalls.h"

namespace game {

COMPONENT(BattingTarget2016Scene)

void BattingTarget2016Scene::OnBegin() {
    BattingBoss2016SceneBase::OnBegin();
    const bool isEvent = MatchupPlayData::WorldType == MatchupData::WORLDTYPE::EVENTWORLD;
    for (const auto& target : m_Field->Targets()) target->SetEventWorld(isEvent);
    m_Field->SetOutcomeCallback(
        Bind(this, [this](const Ref<BattingTarget>& target, Vec3) { FinishPitch(target); }));
}

void BattingTarget2016Scene::BeginPitchingCallback() {
    BattingBoss2016SceneBase::BeginPitchingCallback();
    m_Field->OpenPitch();
    const auto& lists = m_cData.bossStage.missionData.targetData;
    const auto pitch = static_cast<size_t>(m_nBallCount);
    // With lists for three pitches, counts 0 to 2 raise targets; from 3 on none come up.
    if (pitch >= lists.size()) return;
    for (const int number : lists[pitch].dir) m_Field->Raise(number);
}

void BattingTarget2016Scene::BattingResultCallback(EBATTING_RESULT eResult,
                                                   EBATTING_RESULT_DIRECTION eDir, bool) {
    CountPitch();
    m_Field->WaitForBall();
    // Only a home run is led to a target; a foul, whiff or strike closes the pitch at once.
    if (BattingManager::IsHR(eResult)) {
        m_Field->LeadBall(eDir);
    } else if (eResult == EBATTING_RESULT::FOUL || eResult == EBATTING_RESULT::WHIFF ||
               eResult == EBATTING_RESULT::STRIKE) {
        m_Field->ClosePitch();
    }
}

void BattingTarget2016Scene::FinishPitch(const Ref<BattingTarget>& target) {
    if (target && !m_Finish) {
        AddScore(1);
        SoundCalls::PlaySE("HitTarget", 1);
    }
    CheckFinish();
}

void BattingTarget2016Scene::EndFunction() {
    m_Field->Stop();
    BattingBoss2016SceneBase::EndFunction();
}

}  // namespace game
