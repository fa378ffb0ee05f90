#pragma once

#include "game/batting/modes/BattingBossFooterUI.h"
#include "game/batting/modes/BattingBossHeaderUI.h"
#include "game/batting/modes/BattingBossScoreUI.h"
#include "game/batting/modes/QuestBattingScene.h"
#include "game/ui/tutorials/TutorialIds.h"

namespace game {

/// A quest stage with a score to reach in so many balls. Each kind of stage says what scores; all
/// else is here: the pitches, the result, what it brings, and the retry that costs an item.
class BattingBoss2016SceneBase : public QuestBattingScene {
public:
    void onEnterScene() override;

    void OnClickBack();  // asks whether to give up

    FIELDS_OF(QuestBattingScene, m_FooterUI, m_HeaderUI, m_StartUI, m_EndSuccessUI, m_EndSuccessUI2,
              m_EndFailureUI)
    METHODS(BattingBoss2016SceneBase, OnClickBack, OnClickContinue)

protected:
    explicit BattingBoss2016SceneBase(TutorialIds tutorial) : m_TutorialId(tutorial) {}

    BattingData2016::BaseData& Record() override { return m_cData; }
    virtual void GameStart(const JSONElement& reply);
    void LoadedCallBack() override;
    void FadeEndCallback() override;
    void PreBallReleaseCallback() override;
    void BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) override;

    /// For each result first: shows the balls that are left, and brings the camera back.
    void CountPitch();
    /// Of home runs in a row.
    void CountStreak(EBATTING_RESULT eResult);
    void AddScore(int score);
    /// Once for each pitch, when nothing more can come of it: the next one, or the end.
    void CheckFinish();
    virtual bool IsOver() const;
    /// Without missions there is no score to reach.
    bool HasGoal() const { return !m_cData.playData.missions.empty(); }
    virtual void EndFunction();
    virtual void Restart();  // after a paid retry

    int m_nBallCountMax = 10;  // of this attempt
    int m_nBallCount = 0;      // released
    int m_nTotalScore = 0;     // goes on in a retry
    bool m_Finish = false;     // the result has been sent
    BattingData2016::BossData m_cData;
    Need<BattingStageHeaderUI> m_HeaderUI;

private:
    Routine DBRequestReady(int itemId);
    /// What follows the last pitch, until he leaves or tries again.
    Routine SendResult();
    Routine ShowResult();
    Routine AskRetire();
    bool IsSuccess() const { return m_nTotalScore >= m_MissionClearMin; }

    Need<BattingStageFooterUI> m_FooterUI;
    Need<CommonInfoUI> m_StartUI, m_EndSuccessUI, m_EndSuccessUI2, m_EndFailureUI;

    bool m_isClearedAtBegin = false;
    TutorialIds m_TutorialId;
    int m_MissionClearMin = 0;  // the score of a success, fixed at the start
};

/// Every hit scores, and more after home runs in a row.
class BattingBoss2016Scene : public BattingBoss2016SceneBase {
public:
    BattingBoss2016Scene() : BattingBoss2016SceneBase(TutorialIds::BATTING_BOSS_BIG) {}

    FIELDS_OF(BattingBoss2016SceneBase, m_ScoerUI)

protected:
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;

private:
    Need<BattingBossScoreUI> m_ScoerUI;
};

}  // namespace game
