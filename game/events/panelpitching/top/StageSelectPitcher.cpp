/*
 * Fills the card of one pitcher: picture, league frame, icons, parameter values and, for each
 * parameter, a mark that grades it against the levels of a stage. Setup fills both marks and
 * numbers and ends with the marks in view; ChangeState then swaps the two without computing
 * anything again. For another stage, SetUpStatus alone renews the marks.
 */
#include "game/events/panelpitching/top/StageSelectPitcher.h"

#include "game/app/UtilSystem.h"
#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/ui/Screens.h"

namespace game::Struckout {

COMPONENT(StageSelectPitcher)

void StageSelectPitcher::Setup(const StruckoutPitcher& pitcherData, const StruckoutStage* stageData,
                               bool isPlayable) {
    StruckoutUtil::ShowPicture(m_Thumbnail, pitcherData.thumbPath);
    m_Thumbnail->SetGreyed(!isPlayable);
    ShowEnabled(*m_SpecialsAttackIcon, isPlayable);
    ShowEnabled(*m_BoostIcon, isPlayable);
    const LEAGUE_TYPE league = UtilSystem::GetLeagueType(pitcherData.pitcherParam.Team());
    // For league NONE the frame is hidden, so the sprite chosen below doesn't show.
    m_FrameTeamColor->Owner().SetActive(league != LEAGUE_TYPE::NONE);
    m_FrameTeamColor->SetSprite(league == LEAGUE_TYPE::CENTRAL ? "top_base_pitcher_se"
                                                               : "top_base_pitcher_pa");
    for (size_t i = 0; i < m_Param.size(); ++i) {
        // The position in the list is the ParameterKind, so the labels must be in the enum's
        // order.
        const int value = pitcherData.finalParam.GetPitcherParam(static_cast<ParameterKind>(i));
        m_Param[i]->SetText(std::to_string(value));
    }
    m_SpecialsAttackIcon->SetActive(pitcherData.IsSpecialAttack());
    m_BoostIcon->SetActive(pitcherData.IsBoost());
    m_BoostFrame->SetActive(isPlayable && pitcherData.IsBoost());
    SetUpStatus(pitcherData, stageData);
    ChangeState(false);
}

void StageSelectPitcher::SetUpStatus(const StruckoutPitcher& pitcherData,
                                     const StruckoutStage* stageData) {
    for (size_t i = 0; i < m_Appropriate.size(); ++i) {
        const auto kind = static_cast<ParameterKind>(i);
        const int grade = GradeOf(pitcherData.finalParam.GetPitcherParam(kind), stageData, kind);
        m_Appropriate[i]->SetSprite(grade == 0 ? "" : fmt::format("top_icon_parameta_{}", grade));
    }
}

int StageSelectPitcher::GradeOf(int value, const StruckoutStage* stage, ParameterKind kind) {
    // Two levels are needed: levels[0] holds the bound for grade 2 and levels[1] the one for grade
    // 1.
    if (!stage || stage->levels.size() < 2) return 0;
    const auto reaches = [&](size_t level) {
        return value >= stage->levels[level].param.GetPitcherParam(kind);
    };
    // Grade 1 is tried first. With bounds 50 and 70, a value of 70 gives 1, 60 gives 2 and 49
    // gives 3.
    return reaches(1) ? 1 : reaches(0) ? 2 : 3;
}

void StageSelectPitcher::ChangeState(bool isDetailView) {
    m_AppropriateView->SetActive(!isDetailView);
    m_ParamView->SetActive(isDetailView);
}

void StageSelectPitcher::hide() {
    m_AppropriateView->SetActive(false);
    m_ParamView->SetActive(false);
}

}  // namespace game::Struckout
