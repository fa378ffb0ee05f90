#pragma once

#include <memory>

#include "game/batting/modes/BattingBossHeaderUI.h"
#include "game/batting/modes/BattingBossScoreUI.h"
#include "game/batting/modes/BattingCombo.h"
#include "game/events/boardgame/batting/Sugoroku_BattingSceneBase.h"

namespace game {

class Sugoroku_BattingScene;

/// How a game is scored, and when it ends.
class Sugoroku_BattingSceneGameTypeBase {
public:
    explicit Sugoroku_BattingSceneGameTypeBase(Sugoroku_BattingScene& scene)
        : m_cBattingScene(scene) {}
    virtual ~Sugoroku_BattingSceneGameTypeBase() = default;

    virtual void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir) = 0;
    virtual bool IsFinish() const;  // ten balls, or the last mission

protected:
    Sugoroku_BattingScene& m_cBattingScene;
};

/// Points for hits, more of them for home runs in a row.
class Sugoroku_BattingSceneScore : public Sugoroku_BattingSceneGameTypeBase {
public:
    struct Points {
        int all = 0;
        int bonus = 0;  // of these, for the row
    };

    using Sugoroku_BattingSceneGameTypeBase::Sugoroku_BattingSceneGameTypeBase;
    static Points PointsOf(EBATTING_RESULT eResult, int baseScore, int combo);
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir) override;
};

/// A target for each ball.
class Sugoroku_BattingSceneTarget : public Sugoroku_BattingSceneGameTypeBase {
public:
    using Sugoroku_BattingSceneGameTypeBase::Sugoroku_BattingSceneGameTypeBase;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir) override;
};

/// Home runs until a ball is none.
class Sugoroku_BattingSceneHR : public Sugoroku_BattingSceneGameTypeBase {
public:
    using Sugoroku_BattingSceneGameTypeBase::Sugoroku_BattingSceneGameTypeBase;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir) override;
    bool IsFinish() const override;

private:
    bool m_bBattingFaile = false;
};

/// The same for tickets: mostly one decides.
class Sugoroku_BattingSceneFortuneTicket : public Sugoroku_BattingSceneHR {
public:
    using Sugoroku_BattingSceneHR::Sugoroku_BattingSceneHR;
};

/// Batting on a square of the board. The server says which of four games it is.
class Sugoroku_BattingScene : public Sugoroku_BattingSceneBase {
public:
    static constexpr int m_nBallCountMax = 10;

    Sugoroku_BattingScene() { m_Music = "sp_batting2015"; }
    void onEnterScene() override;

    // For the types of games

    const Sugoroku::BattingData& Data() const { return m_BattingData; }
    int TotalScore() const { return m_cResult.m_nTotalScore; }
    int BallCount() const { return m_nBallCount; }
    int ComboCount() const { return m_nComboCount; }
    TargetField& Field() const { return *m_Field; }
    void AddScore(int nScore);
    void ShowPoints(int nBase, int nBonus) { m_ScoerUI->ShowHide(nBase, nBonus, nullptr); }
    void CheckFinish();

    FIELDS_OF(Sugoroku_BattingSceneBase, m_Headers, m_FortuneUI, m_ScoerUI, m_Combo, m_SugorokuUI,
              m_StartUI, m_OneBallGameStart)

protected:
    bool GameStart() override;
    void FadeEndCallback() override;
    void BeginPitchingCallback() override;
    void PreBallReleaseCallback() override;
    void BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;
    void FinishPitch(const Ref<BattingTarget>& target, Vec3 point) override;
    int Clear() const override { return m_BattingData.ClearedMissions(TotalScore()); }

private:
    void SetupHeader();
    void ShowCombo(EBATTING_RESULT eResult);

    std::vector<Ref<BattingStageHeaderUI>> m_Headers;  // for points, targets, home runs
    Need<Sugoroku_FotuneHeaderUI> m_FortuneUI;
    Need<BattingBossScoreUI> m_ScoerUI;
    Need<BattingCombo> m_Combo;
    Need<Sugoroku_BattingUI> m_SugorokuUI;
    Need<Sugoroku_StartUI> m_StartUI;
    Need<Sugoroku_BattingBonnoUI> m_OneBallGameStart;
    std::unique_ptr<Sugoroku_BattingSceneGameTypeBase> m_BattingTypeScene;
    Ref<BattingStageHeaderUI> m_header;  // of this game
    int m_nBallCount = 0;
    int m_nComboCount = 0;
};

}  // namespace game
