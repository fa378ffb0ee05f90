#pragma once

#include "game/app/SceneBase.h"
#include "game/batting/BattingManager.h"
#include "game/batting/modes/BattingCombo.h"
#include "game/batting/modes/BattingData2016.h"
#include "game/batting/modes/BattingNormalFooterUI.h"
#include "game/batting/modes/BattingNormalHeaderUI.h"
#include "game/batting/modes/BattingNormalIncentive.h"
#include "game/batting/modes/BattingResultUI.h"
#include "game/batting/modes/PitchingInfo_2016.h"
#include "game/ui/CommonInfoUI.h"
#include "toolkit/Atlas.h"

namespace game {

/// Normal batting of the quest: pitch after pitch, as long as the stamina lasts. The server says what
/// each result was worth; the scene shows all that its reply brings, one after the other, and then
/// lets the next pitch come.
class BattingNormal2016Scene : public SceneBase {
public:
    static constexpr int HISPEED_RANGE = 30;   // km/h
    static constexpr int LOWSPEED_RANGE = -50;

    void OnBegin() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    void BackToSelectScene();
    void SetSkip(bool bSkip);
    void SetBrixaBallUse(bool bUse);
    void ShowResistPositionDialog();
    void OnClickContinue();
    void TogglePause();
    void ToggleHomeruEffect() { SetSkip(!m_bSkip); }
    void SkipShowTimingCallback() { m_Footer->SetEnableSkipButton(true); }
    void SkipHideTimingCallback() { m_Footer->SetEnableSkipButton(false); }

    FIELDS(m_BattingManager, m_PitchingInfo, m_Header, m_Footer, m_StartInfo, m_ClearInfo,
           m_ResultUI, m_IncentiveUI, m_Combo, m_Atlas)
    METHODS(BattingNormal2016Scene, OnClickContinue, TogglePause, ToggleHomeruEffect,
            SkipShowTimingCallback, SkipHideTimingCallback)

private:
    using Action = std::function<void()>;

    void GameStart(const std::string& strJson);
    void LoadedCallBack();
    void FadeEndCallback();

    // One pitch, in order
    void BeginPitchingCallback();
    void PreBallReleaseCallback();
    void BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType);
    Routine ShowPitch(int nBallSpeed, EPITCHTYPE ePitchType);
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir);
    void BattingEffectCallback();
    void BattingResultAPICallback(const std::string& json, bool bCheckResponse);

    /// Shows the next thing that the reply brought, and goes on from there. Once nothing is left,
    /// the next pitch comes.
    void CheckResponse(Action callback = {});
    bool ShowNotice(const Action& callback);
    void ShowNormalResult(Action callback);
    void ShowRewards(const char* title, const BattingData2016::Incentives& rewards, Action release);
    void ShowLevelUp();
    void LevelupDialogCallback(int nAddCost, int nAddStamina);
    void ShowStageClear();
    void AskComboChallenge(Action callback);
    bool IsBonusChllenge() const;
    void AllowPitching();

    void ShowStaminaDialog();
    void ShowCureDialog();
    void ShowCureDialogCallback(int nSelect);

    /// Runs the rest of the sequence after releasing what was just shown.
    Action Then(Action release);
    std::function<void(int)> ThenAny(Action release);
    void OnRecieveError(int errorId, const std::string& message);
    void LeaveToWeb(UrlListEnum page);

    Need<BattingManager> m_BattingManager;
    Need<PitchingInfo_2016> m_PitchingInfo;
    Need<BattingNormalHeaderUI> m_Header;
    Need<BattingNormalFooterUI> m_Footer;
    Need<CommonInfoUI> m_StartInfo, m_ClearInfo;
    Need<BattingResultUI> m_ResultUI;
    Need<BattingNormalIncentive> m_IncentiveUI;
    Need<BattingCombo> m_Combo;
    Ref<Atlas> m_Atlas;

    static inline bool m_bSkip = false;  // outlives the scene
    bool m_bUseBrixaBall = false;
    ETHROW_BALL_TYPE m_eBallType = ETHROW_BALL_TYPE::NORMAL;
    bool m_bShowNormalResult = true;     // the last reply's result is still to be shown
    bool m_bEnableCheckResponse = false;  // the reply or the end of the show has come, not both
    bool m_bAwaitsResult = false;         // a result was sent, and its sequence hasn't begun
    EBATTING_RESULT m_curResult{};
    bool m_bComboBonus = false;  // the next pitch is the challenge
    bool m_bComboCheck = false;  // that was asked for this count
    bool m_bStaminaCheck = false;
    BattingData2016::NormalData m_cData;
    BattingData2016::ExpItemInfo m_ItemInfo;
};

}  // namespace game
