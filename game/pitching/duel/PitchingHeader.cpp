/*
 * Fills the top of the screen from a stage and its score. Setup hands the missions to the ordinary
 * bar as goals, while SetSubMission writes the two rows of a drama stage; each leaves the other
 * kind alone. ShowHeader stores which kind is on and ShowBallInfo reads it, so ShowHeader has to
 * come first.
 */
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

void PitchingHeader::SetBallCount(int n, int most) {
    // Dropped while the label is hidden, so ShowBallInfo(true) must precede the count.
    if (m_BallText->Owner().Active()) BattingStageHeaderUI::SetBallCount(n, most);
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

void PitchingHeader::SetSubMission(const PitchingStage& stage, PitchingScore& score, int thrown) {
    // The rows and missions are matched by index, so their numbers must agree.
    if (!stage.IsDrama() || stage.missions.size() != m_Sub.size()) return;
    SetClearIcons(stage.dramaMission.isCleared, stage.missions[0].isCleared,
                  stage.missions[1].isCleared);
    const auto areMet = score.MeetSubMissions(stage, thrown);
    for (size_t i = 0; i < m_Sub.size(); ++i) {
        const auto& mission = stage.missions[i];
        const bool isPositive = mission.IsPositive();
        const int target = mission.targetCount;
        int count = score.CountOf(mission, thrown);
        // A met goal shows its full target even if the count says less.
        if (isPositive && areMet[i]) count = target;
        if (!isPositive && mission.isCleared) count = 0;
        const Colour colour = areMet[i]    ? Colour{1, 1, 0, 1}
                              : isPositive ? Colour::White
                                           : Colour{1, 0, 0, 1};
        m_Sub[i].m_Text->SetText(mission.title);
        // For a mission to stay within a limit, the count stops one above it: with a target of 2,
        // a count of 5 shows as 3.
        m_Sub[i].m_Status->SetText(
            std::to_string(std::min(count, isPositive ? target : target + 1)));
        m_Sub[i].m_Text->SetColour(colour);
        m_Sub[i].m_Status->SetColour(colour);
    }
}

}  // namespace game
