/*
 * Shows the balls that are left, the mission text and the score against its targets. Both forms of
 * Setup turn their input into goals for SetGoals, which places the marks and keeps the targets.
 * SetScore reads these for the bar, the marks and the balloon, so Setup has to come first.
 * BattingBossHeaderUI also shows the score in digits, after a delay.
 */
#include "game/batting/modes/BattingBossHeaderUI.h"

#include <limits>

#include "game/batting/modes/DigitSprites.h"

namespace game {

COMPONENT(BattingBossHeaderUI)
COMPONENT(BattingTargetHeaderUI)
COMPONENT(BattingComboHeaderUI)
COMPONENT(BattingMissionHeaderUI)

void BattingStageHeaderUI::Setup(const BattingData2016::BossData& cData) {
    const auto& play = cData.playData;
    std::vector<Goal> goals;
    for (const auto& mission : play.missions) {
        goals.push_back({mission.targetCount, mission.isCleared});
    }
    SetGoals(goals, play.GetMissionClearTargetMin());
    const auto* next = play.GetClearTargetMinMission();
    m_MissoinText->SetText(next ? next->title : "");
}

void BattingStageHeaderUI::Setup(const std::vector<int>& clearScore,
                                 const std::string& missionText) {
    std::vector<Goal> goals;
    for (const int target : clearScore) goals.push_back({target, false});
    SetGoals(goals, clearScore.empty() ? 1 : clearScore.front());
    m_MissoinText->SetText(missionText);
}

void BattingStageHeaderUI::SetGoals(const std::vector<Goal>& goals, int lowestOpen) {
    // Starting at 1 keeps the divisions by m_TargetMax valid when there are no goals.
    m_TargetMax = 1;
    for (const Goal& goal : goals) m_TargetMax = std::max(m_TargetMax, goal.target);
    m_TargetMin = lowestOpen;
    m_MissionNum.clear();
    // Goals beyond the number of marks get none, but they still count for m_TargetMax.
    for (size_t i = 0; i < std::min(goals.size(), m_Mission.size()); ++i) {
        const Goal& goal = goals[i];
        SpriteView& mark = *m_Mission[i];
        // Taken once, before any mark is changed. On a later call a mark may already show the
        // clear sprite, which must not become the open one.
        if (m_MissionOpenName.empty()) m_MissionOpenName = mark.Sprite();
        mark.SetSprite(goal.isCleared ? m_MissionClearName : m_MissionOpenName);
        Vec3 place = mark.Owner().LocalPosition();
        // With m_ProgressMax 100 and a highest target of 200, the mark for 50 stands at x = 25.
        place.x = static_cast<float>(goal.target) / static_cast<float>(m_TargetMax) *
                  static_cast<float>(m_ProgressMax);
        mark.Owner().SetLocalPosition(place);
        mark.Owner().SetActive(true);
        m_MissionNum.push_back(goal.target);
    }
}

void BattingStageHeaderUI::SetBallCount(int nCount, int most) {
    for (int i = 0; i < static_cast<int>(m_Ball.size()); ++i) {
        m_Ball[i]->Owner().SetActive(i < nCount);
    }
    m_BallText->SetText(fmt::format("残り[ffff00]{}[-]/{}", nCount, most));
}

void BattingStageHeaderUI::SetScore(int nScore) {
    float fill = static_cast<float>(nScore) / static_cast<float>(m_TargetMax);
    if (fill < 1) {
        // Brings the fill to the scale of the marks. With m_ProgressMax 100, a width of 125 and
        // 100 of 200 points, 0.5 becomes 0.4, which is 50 along the bar, where the mark for 100
        // stands. From the highest target on the bar is simply full.
        fill *= static_cast<float>(m_ProgressMax) / static_cast<float>(m_PrograssBar->Width());
    }
    m_PrograssBar->SetFill(std::min(fill, 1.0f));

    // Looks for the lowest target above the score, passing over those below m_TargetMin. With
    // targets 100, 200 and 300, a minimum of 200 and a score of 50, the balloon names 200. If none
    // is found, it names the highest.
    size_t next = m_MissionNum.size();
    int lowest = std::numeric_limits<int>::max();
    for (size_t i = 0; i < m_MissionNum.size(); ++i) {
        const int target = m_MissionNum[i];
        if (nScore >= target) {
            m_Mission[i]->SetSprite(m_MissionClearName);
        } else if (target >= m_TargetMin && target < lowest) {
            lowest = target;
            next = i;
        }
    }
    if (next < m_MissionNum.size()) {
        PointAt(m_Mission[next]->Owner().LocalPosition().x, lowest);
    } else {
        PointAt(static_cast<float>(m_ProgressMax), m_TargetMax);
    }
}

void BattingStageHeaderUI::PointAt(float x, int target) {
    Vec3 place = m_Balloon->LocalPosition();
    const float half = static_cast<float>(m_Balloon->Get<Widget>()->Width()) / 2;
    // Keeps the whole balloon over the bar, which must be at least as wide as the balloon.
    place.x = std::clamp(x, half, static_cast<float>(m_PrograssBar->Width()) - half);
    m_Balloon->SetLocalPosition(place);
    m_BalloonText->SetText(std::to_string(target));
}

// With digits

void BattingBossHeaderUI::SetScore(int nScore) {
    BattingStageHeaderUI::SetScore(nScore);
    StartRoutine(ShowScore(nScore));
}

Routine BattingBossHeaderUI::ShowScore(int nScore) {
    co_await Seconds(m_ScoreAnimDelay);
    const size_t used = DigitSprites::Show(m_Score, nScore, m_ScoreSpriteName);
    DigitSprites::PlaceLeftOfUnits(m_Score, used);
    if (m_ScoreAnimation) m_ScoreAnimation->Play(m_ScoreAnimName);
}

}  // namespace game
