#pragma once

#include "game/batting/modes/BattingCombo.h"
#include "game/batting/modes/QuestBattingScene.h"
#include "game/pitching/duel/DBRequestPitching.h"
#include "game/pitching/duel/PitcherChangeDialog.h"
#include "game/pitching/duel/PitchingController.h"
#include "game/pitching/duel/PitchingHeader.h"

namespace game {

/// A quest stage in which the player pitches. The controller runs the pitches; here is what lies
/// around them: the stage from the server, the balls, the result, the rewards, the retry.
class PitchingScene : public QuestBattingScene {
public:
    using Result = DBRequestPitching_Result::Result;

    void onEnterScene() override;

    void OnClickBack();  // asks whether to give up

    // For the controller

    void DBRequestResult(const Result& result);
    void OnStall();  // nothing comes any more: back to the map
    void ShowProgress();
    void ShowFooter(bool isShow) { m_Footer->SetActive(isShow); }
    void ShowPitcherList() { m_PitcherChangeDialog->ShowList(); }
    void EnablePitcherList(bool isEnable) { m_PitcherChangeDialog->Enable(isEnable); }
    int GetBallNum() const { return m_BallCount; }
    int UserTeam() const { return m_PitchingData.user.team; }
    const std::vector<std::shared_ptr<BatterParam>>& Batters() const { return m_Batters; }
    const std::vector<std::shared_ptr<PitcherParam>>& Pitchers() const { return m_Pitchers; }

    FIELDS_OF(QuestBattingScene, m_RetryNormal, m_RetryHard, m_RetryExtreme, m_Controller, m_Header,
              m_Footer, m_PitcherChangeDialog, m_Combo, m_FirstClear, m_Success, m_Failure,
              m_StageClear)

protected:
    BattingData2016::BaseData& Record() override { return m_PitchingData; }
    void LoadedCallBack() override;
    void FadeEndCallback() override;
    void BeginPitchingCallback() override {}
    void PreBallReleaseCallback() override {}
    void BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) override;
    /// Comes at the end of each pitch, whatever it says: the controller knows better.
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;

private:
    Routine DBRequestReady(int itemId);  // 0 for the first try
    void GameStart();
    void ReadRecord(const JSONElement& reply);
    void SetMission();
    void ShowBallsLeft() { m_Header->SetBallCount(m_BallCountMax - m_BallCount, m_BallCountMax); }

    Routine AskRetire();
    /// The end of a try, and what follows until he leaves or tries again.
    Routine SendResult(Result result);
    Routine ShowSuccess(bool isFirst);
    Routine ShowFailure();
    void Restart();
    float RetryChange() const;  // of the batters' strength, in percent

    // By the number of the retry, for each difficulty
    std::vector<float> m_RetryNormal{-10, -30, -50}, m_RetryHard{-10, -25, -40},
        m_RetryExtreme{-10, -20, -30};
    Need<PitchingController> m_Controller;
    Need<PitchingHeader> m_Header;
    Need<Node> m_Footer;
    Need<PitcherChangeDialog> m_PitcherChangeDialog;
    Need<BattingCombo> m_Combo;
    Need<CommonInfoUI> m_FirstClear, m_Success, m_Failure, m_StageClear;

    std::vector<std::shared_ptr<PitcherParam>> m_Pitchers;
    std::vector<std::shared_ptr<BatterParam>> m_Batters;
    int m_BallCount = 0;  // thrown in this try
    int m_BallCountMax = 10;
    PitchingNormalData m_PitchingData;
    Ref<Application_FreezeChecker> m_cErrorChecker;
    bool m_IsSent = false;  // the result of this try
};

/// The way out.
class PitchingFooter : public UtilUIBase {
public:
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_Scene)

private:
    Need<PitchingScene> m_Scene;
};

}  // namespace game
