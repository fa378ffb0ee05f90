/*
 * Fills the rows of extra goals from the score. The base class decides when: it hides them at
 * PlayBall, and on four later states it shows them and calls Reflesh, in which a derived class
 * decides how its rows look. Titles and targets come from the mission data, progress from the
 * score, and both are paired by the same index.
 */
#include "game/pitching/sling/screens/SlingPitchingSubMissionUI.h"

#include "engine/motion/Tween.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingSubMissionUI)
COMPONENT(SugorokuSubMissionUI)

void SubMissionUIElement::Show(const SlingPitchingMissionData& data, int count) const {
    mission->SetText(data.title);
    progress->SetText(fmt::format("{}/{}", count, data.targetCount));
}

void SubMissionUIElement::SetColour(Colour colour) const {
    mission->SetColour(colour);
    progress->SetColour(colour);
}

void SubMissionUIBase::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
            return m_root->SetActive(false);
        case IngameState::PitcherPositioning:
        case IngameState::PitchResult:
        case IngameState::ChangeBatter_CutScene:
        case IngameState::Finish: {
            const auto* score = Status().DramaScore();
            // Reflesh takes a reference, so it is called just when a score exists.
            m_root->SetActive(score != nullptr);
            if (score) Reflesh(*score);
            return;
        }
        default:
            return;
    }
}

// A match

void SlingPitchingSubMissionUI::Reflesh(const DramaScoreStatus& score) {
    // Reflesh also runs in the middle of a game; this keeps the crown animation for a successful
    // finish.
    const bool isWon = Status().CurrentState() == IngameState::Finish && score.IsSuccessEnd;
    const auto& missions = Data().playData.missions;
    for (size_t i = 0; i < m_SubMissionUI.size(); ++i) {
        const SubMissionUIElement& row = m_SubMissionUI[i];
        const bool isUsed = i < score.SubMissions().size();
        row.root->SetActive(isUsed);
        if (!isUsed) continue;
        const DramaSubMissionBase& sub = *score.SubMissions()[i];
        const bool isMet = sub.IsGettableCrown(score);
        row.Show(missions[i], sub.progress);
        row.SetColour(isMet ? Colour::Yellow : Colour::White);
        // Shows a crown that was already earned. One that is won now starts hidden and is switched
        // on by the animation, so this must come first.
        row.clearIcon->Owner().SetActive(sub.IsAlreadyClear());
        if (isWon && isMet && !sub.IsAlreadyClear()) PlayGetCrownAnimation(row);
    }
}

void SlingPitchingSubMissionUI::PlayGetCrownAnimation(const SubMissionUIElement& row) {
    const Ref<Widget> crown = row.clearIcon;
    crown->Owner().SetActive(true);
    Tween::RotateFrom(crown, {.x = 720}, {.seconds = 0.5f, .local = true});
    Tween::ScaleFrom(crown, Vec3(2), {.seconds = 0.5f});
    Tween::Value(crown, 0, 1, [crown](float alpha) { crown->SetAlpha(alpha); }, {.seconds = 0.5f});
}

// The board game

/// The three extra goals, then the stage's own with the balls that were thrown.
void SugorokuSubMissionUI::Reflesh(const DramaScoreStatus& score) {
    constexpr Colour faint{0.14f, 0.14f, 0.14f, 1};
    const auto& missions = Data().playData.missions;
    const size_t own = m_SubMissionUI.size() - 1;
    // Crowns move the lit row upwards. With four rows, own is 3: no crown lights row 3, one crown
    // row 2, and three or more row 0, as the min keeps the subtraction from going below zero.
    const size_t active = own - std::min<size_t>(own, static_cast<size_t>(score.CrownCount(1)));
    for (size_t i = 0; i < m_SubMissionUI.size(); ++i) {
        const SubMissionUIElement& row = m_SubMissionUI[i];
        // Goal 0 is the stage's own and goes into the last row: of four rows, 0 to 2 take goals 1
        // to 3.
        const size_t mission = i == own ? 0 : i + 1;
        const bool isUsed = mission < score.SubMissions().size();
        row.root->SetActive(isUsed);
        if (!isUsed) continue;
        // Balls thrown: 10 in total with 4 left shows 6.
        row.Show(missions[mission], i == own ? score.TotalCount - score.CurrentRemainCount
                                             : score.SubMissions()[mission]->progress);
        row.SetColour(i == active ? Colour::White : Colour::Grey);
        row.clearIcon->SetColour(i == active ? Colour::White : faint);
    }
}

}  // namespace game::SlingPitching
