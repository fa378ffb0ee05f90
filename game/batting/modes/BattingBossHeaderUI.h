#pragma once

#include <string>
#include <vector>

#include "game/batting/modes/BattingData2016.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The top of the stages with a score to reach: the balls that are left, the mission, and a bar
/// with a mark for each of its targets.
class BattingStageHeaderUI : public UtilUIBase {
public:
    void Setup(const BattingData2016::BossData& cData);
    /// For targets without a stage record, lowest first.
    void Setup(const std::vector<int>& clearScore, const std::string& missionText);
    void SetBallCount(int nCount, int most);  // those that are left, and all of them
    virtual void SetScore(int nScore);

    FIELDS(m_MissoinText, m_Ball, m_BallText, m_PrograssBar, m_Mission, m_MissionClearName,
           m_ProgressMax, m_Balloon, m_BalloonText)

protected:
    std::vector<int> m_MissionNum;  // the targets, by mark
    int m_TargetMax = 1;
    int m_TargetMin = 1;  // the lowest that is open

protected:
    struct Goal {
        int target;
        bool isCleared;
    };
    void SetGoals(const std::vector<Goal>& goals, int lowestOpen);  // also anew, after a retry

    Need<Label> m_MissoinText;
    std::vector<Ref<SpriteView>> m_Ball;  // a lamp for each
    Need<Label> m_BallText;
    std::vector<Ref<SpriteView>> m_Mission;  // the marks

private:
    void PointAt(float x, int target);

    Need<SpriteView> m_PrograssBar;
    std::string m_MissionClearName;  // sprite of one that was reached
    std::string m_MissionOpenName;   // of the others, as the scene has it
    int m_ProgressMax = 100;         // where the highest target is, along the bar
    Need<Node> m_Balloon;            // names the next target
    Need<Label> m_BalloonText;
};

class BattingBossHeaderUI : public BattingStageHeaderUI {
public:
    void SetScore(int nScore) override;

    FIELDS_OF(BattingStageHeaderUI, m_Score, m_ScoreSpriteName, m_ScoreAnimDelay, m_ScoreAnimation,
              m_ScoreAnimName)

private:
    Routine ShowScore(int nScore);

    std::vector<Ref<SpriteView>> m_Score;  // digits, units first
    std::string m_ScoreSpriteName;         // "{0}" stands for the digit
    float m_ScoreAnimDelay = 0;            // seconds
    Ref<ClipPlayer> m_ScoreAnimation;
    std::string m_ScoreAnimName;
};

class BattingTargetHeaderUI : public BattingStageHeaderUI {};
class BattingComboHeaderUI : public BattingStageHeaderUI {};
class BattingMissionHeaderUI : public BattingStageHeaderUI {};

}  // namespace game
