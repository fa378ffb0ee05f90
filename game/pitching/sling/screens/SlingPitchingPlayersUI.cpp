/*
 * Redraws three parts of the pitching screen from Status() when the game enters a state: the rows
 * of batters, the names of the two who face each other, and the data of a pitch once its result is
 * in. Nothing is remembered between states, and a state that a part doesn't handle leaves its
 * display as it was.
 */
#include "game/pitching/sling/screens/SlingPitchingPlayersUI.h"

#include "game/app/UtilSystem.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingNextBatterUI)
COMPONENT(PlayersNameUI)
COMPONENT(PitchingBallInfoUI)

void SlingPitchingNextBatterUI::OnEnter(IngameState state) {
    if (state == IngameState::PlayBall) m_NextBatterUIRoot->SetActive(true);
    if (state == IngameState::PlayBall || state == IngameState::ChangeBatter_CutScene) {
        RefleshBatter();
    }
}

void SlingPitchingNextBatterUI::RefleshBatter() {
    // The shortest list sets the bound, so no index runs past a list: 3 names, 3 hands and 2 logos
    // fill two rows.
    const size_t rows =
        std::min({m_batterNames.size(), m_batterHands.size(), m_batterLogos.size()});
    for (size_t i = 0; i < rows; ++i) {
        const BatterParam& batter = Status().PlayersIndex().GetBatter(static_cast<int>(i)).param;
        const bool isRight = batter.Type() == BatterParam::BatterType::RIGHT_HAND;
        // Keeps the part before the first space. Without a space, find gives npos and substr
        // returns the whole name.
        m_batterNames[i]->SetText(batter.Name().substr(0, batter.Name().find(' ')));
        m_batterHands[i]->SetSprite(isRight ? "right" : "left");
        UtilSystem::SetTeamMascotIcom(m_batterLogos[i], batter.TeamId());
    }
}

void PlayersNameUI::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
        case IngameState::ThrowUI_SelectPitchType:
        case IngameState::ChangeBatter_CutScene:
        case IngameState::ChangePitcher_CutScene:
            return m_root->SetActive(false);
        case IngameState::PitcherPositioning:
        case IngameState::ThrowUI_Wait:
            return Show();
        default:
            return;
    }
}

void PlayersNameUI::Show() {
    m_pitcher->SetText(Status().PlayersIndex().GetCurrentPitcher().Name());
    m_batter->SetText(Status().PlayersIndex().GetCurrentBatter().param.Name());
    m_root->SetActive(true);
}

void PitchingBallInfoUI::OnEnter(IngameState state) {
    if (state != IngameState::PitchResult) return;
    pitchingInfo->SetInfo(Status().Ball().Speed(), Status().Ball().PitchType(), true);
}

}  // namespace game::SlingPitching
