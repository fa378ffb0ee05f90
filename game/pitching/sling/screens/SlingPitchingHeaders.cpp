/*
 * Fills the top of the screen for three kinds of stages from the play data and the running score.
 * Each header reacts only to the states in which it refreshes its text or mark, and otherwise
 * keeps what it shows.
 */
#include "game/pitching/sling/screens/SlingPitchingHeaders.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingMissionHeaderUI)
COMPONENT(SlingPitchingDramaHeaderUI)
COMPONENT(SugorokuPitchingHeaderUI)

void SlingPitchingMissionHeaderUI::OnEnter(IngameState state) {
    const auto* score = dynamic_cast<const NormalScoreStatus*>(&Status().Score());
    if (!score) return;
    // PlayBall runs both steps, the goals first and then the score that is measured against them;
    // a PitchResult only renews the score.
    if (state == IngameState::PlayBall) Init(*score->Mission);
    if (state == IngameState::PlayBall || state == IngameState::PitchResult) {
        SetScore(score->Mission->Current());
    }
}

void SlingPitchingMissionHeaderUI::Init(const SubMissionBase& mission) {
    const auto& missions = Data().playData.missions;
    const int next = mission.GetStageClearMissionIndex();
    const size_t count = std::min<size_t>(missions.size(), SubMissionBase::MissionCount);
    std::vector<Goal> goals;
    for (size_t i = 0; i < count; ++i) {
        goals.push_back({missions[i].targetCount, missions[i].isCleared});
    }
    SetGoals(goals, mission.Requires(next));
    // An empty list has no entry to index, so the title is blank.
    m_MissoinText->SetText(missions.empty() ? "" : missions[static_cast<size_t>(next)].title);
}

void SlingPitchingDramaHeaderUI::OnEnter(IngameState state) {
    if (state != IngameState::PlayBall && state != IngameState::Finish) return;
    const SlingPitchingStageDramaData& drama = Data().playData.drama;
    m_DramaMissionLabel->SetText(drama.title);
    // Either flag is enough, so a success won just now lights the mark at Finish even if the data
    // doesn't hold it yet.
    m_DramaMissionClear->SetActive(drama.isCleared || Status().Score().IsSuccessEnd);
}

const char* SugorokuPitchingHeaderUI::MedalOf(const DramaScoreStatus& score) {
    const int crowns = score.CrownCount();
    // Four crowns or more give gold, exactly three silver, and anything less, even none, bronze.
    return crowns >= 4 ? "gold" : crowns == 3 ? "silver" : "bronze";
}

void SugorokuPitchingHeaderUI::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
        case IngameState::PitcherPositioning:
        case IngameState::ChangeBatter_CutScene:
        case IngameState::Finish:
            break;
        default:
            return;
    }
    const auto& missions = Data().playData.missions;
    m_MissionLabel->SetText(missions.empty() ? "" : missions.front().title);
    if (const auto* score = Status().DramaScore()) m_MissionIcon->SetSprite(MedalOf(*score));
}

}  // namespace game::SlingPitching
