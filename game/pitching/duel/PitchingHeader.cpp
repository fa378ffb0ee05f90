#include "game/pitching/duel/PitchingHeader.h"

namespace game {

COMPONENT(PitchingHeader)

void PitchingHeader::ShowHeader(bool isDrama) {
    m_IsDrama = isDrama;
    m_NormalHeader->SetActive(!isDrama);
    m_DramaHeader->SetActive(isDrama);
}

void PitchingHeader::Setup(const PitchingStage& stage) {
    if (stage.IsDrama() || stage.StageType() == MatchupData::PLAYTYPE::PITCHING) return;
    std::vector<Goal> goals;
    for (const auto& mission : stage.missions) {
        goals.push_back({mission.targetCount, mission.isCleared});
    }
    SetGoals(goals, stage.GetClearConditionMin());
}

void PitchingHeader::SetBallCount(int n) {
    if (m_BallText->Owner().Active()) BattingStageHeaderUI::SetBallCount(n);
}

void PitchingHeader::ShowBallInfo(bool isShow) {
    m_BallText->Owner().SetActive(isShow);
    m_BallInfo->SetActive(isShow && !m_IsDrama);
}

void PitchingHeader::SetClearIcons(bool main, bool sub1, bool sub2) {
    m_MainClear->SetActive(main);
    m_Sub[0].m_Clear->SetActive(sub1);
    m_Sub[1].m_Clear->SetActive(sub2);
}

void PitchingHeader::SetSubMission(const PitchingStage& stage, const PitchingScore& score,
                                   int thrown) {
    if (!stage.IsDrama() || stage.missions.size() != m_Sub.size()) return;
    SetClearIcons(stage.dramaMission.isCleared, stage.missions[0].isCleared,
                  stage.missions[1].isCleared);
    for (size_t i = 0; i < m_Sub.size(); ++i) {
        const auto& mission = stage.missions[i];
        const bool isPositive = mission.IsPositive();
        const int target = mission.targetCount;
        int count = score.CountOf(mission, thrown);
        if (isPositive && mission.IsMetBy(count)) m_IsMet[i] = true;
        const bool isDone = mission.isCleared || m_IsMet[i];
        if (isDone) count = isPositive ? target : 0;
        const Colour colour = isDone || mission.IsMetBy(count) ? Colour{1, 1, 0, 1}
                              : isPositive                     ? Colour::White
                                                               : Colour{1, 0, 0, 1};
        m_Sub[i].m_Text->SetText(mission.title);
        m_Sub[i].m_Status->SetText(
            std::to_string(std::min(count, isPositive ? target : target + 1)));
        m_Sub[i].m_Text->SetColour(colour);
        m_Sub[i].m_Status->SetColour(colour);
    }
}

}  // namespace game
