#pragma once

#include "game/batting/modes/BattingCombo.h"
#include "game/batting/modes/BattingNormalFooterUI.h"
#include "game/batting/modes/BattingNormalHeaderUI.h"
#include "game/batting/modes/BattingResultUI.h"
#include "game/batting/modes/QuestBattingScene.h"
#include "game/data/UrlListEnum.h"
#include "game/ui/effects/UsedBrixaBall.h"

namespace game {

/// Normal batting of the quest: pitch after pitch, as long as the stamina lasts. The server says
/// what each result was worth; the scene shows all that its reply brings, one after the other, and
/// then lets the next pitch come.
class BattingNormal2016Scene : public QuestBattingScene {
public:
    void onEnterScene() override;
    void onLeaveScene() override;

    void BackToSelectScene() override;
    void SetSkip(bool bSkip);
    void SetBrixaBallUse(bool bUse);
    void ShowResistPositionDialog();
    void OnClickContinue() override;
    void ToggleHomeruEffect() { SetSkip(!m_bSkip); }
    void SkipShowTimingCallback() { m_Footer->SetEnableSkipButton(true); }
    void SkipHideTimingCallback() { m_Footer->SetEnableSkipButton(false); }

    FIELDS_OF(QuestBattingScene, m_Header, m_Footer, m_StartInfo, m_ClearInfo, m_ResultUI, m_Combo,
              m_UsedBrixaBall)
    METHODS(BattingNormal2016Scene, OnClickContinue, ToggleHomeruEffect, SkipShowTimingCallback,
            SkipHideTimingCallback)

protected:
    BattingData2016::BaseData& Record() override { return m_cData; }
    void FadeEndCallback() override;
    void PreBallReleaseCallback() override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;
    void BattingEffectCallback() override { m_IsResultShown = true; }
    void ShowUser() override { m_Header->Setup(m_cData); }

private:
    Routine GameStart();
    void ReadReply(const JSONElement& reply);
    Routine PlayBall();
    /// The whole of what follows a swing, until the next pitch may come.
    Routine DBRequestResult(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir);
    void ShowReply(const JSONElement& reply);
    void OnRefused();

    // What the reply brought, one after the other

    Routine CheckResponse();
    Routine ShowComboNotices();
    Routine ShowStageClear();
    Routine ShowInterLeagueBattle();
    Routine AskComboChallenge();
    static Wait NothingIsAsked();

    /// Asks whether and with what to restore the stamina; without it the visit ends.
    Routine Heal();
    Routine HealAfterShow();
    bool HasStamina() const;  // for one more play

    Need<BattingNormalHeaderUI> m_Header;
    Need<BattingNormalFooterUI> m_Footer;
    Need<CommonInfoUI> m_StartInfo, m_ClearInfo;
    Need<BattingResultUI> m_ResultUI;
    Need<BattingCombo> m_Combo;
    Need<UsedBrixaBall> m_UsedBrixaBall;

    static inline bool m_bSkip = false;  // outlives the scene
    bool m_bUseBrixaBall = false;
    bool m_IsResultShown = false;  // the show of the last swing is over
    bool m_bComboBonus = false;    // the next pitch is the challenge
    BattingData2016::NormalData m_cData;
    BattingData2016::ExpItemInfo m_ItemInfo;
};

}  // namespace game
