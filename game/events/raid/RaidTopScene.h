#pragma once

#include <memory>
#include <string>

#include "game/app/SceneBase.h"
#include "game/events/raid/RaidNotices.h"
#include "game/events/raid/RaidOverlays.h"
#include "game/events/raid/RaidTopInBattleUI.h"
#include "game/events/raid/RaidTopRanking.h"
#include "game/events/raid/RaidTopRecord.h"
#include "game/events/raid/RaidTopStatePanels.h"
#include "game/events/raid/RaidTopUI.h"
#include "toolkit/Atlas.h"

namespace game {

/// The top screen of the raid: a header, and below it what the event's state calls for. Its panels
/// show; this class sends all requests and leads to all other screens.
class RaidTopScene : public SceneBase {
public:
    void OnBegin() override;
    void onEnterScene() override;
    void onLeaveScene() override;
    /// Not while he reads rankings or his history.
    bool GrowsOld() const override {
        return m_RaidTopUI->Owner().Active() && !m_RaidEncount->Owner().Active() &&
               !m_RaidGLR_ZONE->Owner().Active();
    }

    // For the panels

    /// One way at a time: who takes one switches the others off, until the top shows again.
    bool GetButtonActionEnable() const { return m_ButtonActionEnable; }
    void SetButtonActionEnable(bool isEnable) { m_ButtonActionEnable = isEnable; }
    /// The player has heard of his last attack: the boss no longer has what it took.
    bool IsLastAttackTold() const { return m_bShowLastAttack; }

    void ReloadScene();
    void ChangeToRaidScene();            // afresh, for a rush that has opened
    void ChangeBattingScene(bool bMax);  // with all energy, or a point of it
    /// Goes on with an attack that is still open; false when there is none. When the time of its
    /// boss `isOver`, one that has failed waits until the player wants to attack.
    bool ResumeAttack(bool isOver = false);
    void ShowRecoverDialog();
    void DBRequestSOS();
    void ChangeHelpScene();
    void ChangeBoardScene();
    void ChangeLeagueBoardScene();

    void OnClickRecord() { ShowRecord(0); }
    void ChangeRecordDetail(int nBossId);
    void BackFromRecordDetail();
    void BackFromRecord();
    void OnClickRanking();
    void BackFromRanking();

    FIELDS(m_AtlasRaidTop, m_RaidBG, m_RaidHRCBGEffect, m_RaidFALBGEffect, m_RaidTRIBGEffect,
           m_RaidTopUI, m_RaidTopRunningUI, m_RaidTopInBattleUI, m_RaidTopClosedUI, m_RaidGLR_ZONE,
           m_RaidEncount)

private:
    using Action = std::function<void()>;

    // The visit

    Routine Boot();
    Routine Encount(int64_t inviteId, bool isRush);
    void CallbackRaidTopRequest(const JSONElement& reply);
    void SetupTopUI();
    void ShowBackground();
    std::string BackgroundName() const;
    Routine ShowOPED(int stageId);
    void StartBGM();
    void ShowStatePanel();
    void HideStatePanels();
    void ShowTop();
    void HideTop();

    // What the reply has to tell, one after the other

    void ShowCheckGameStart();
    Routine TellNews();
    Routine ShowTutorials();
    Routine ShowLastAttack();
    void ShakeChara();

    // Ways on

    void ChangeMatchupScene();
    void DBRequestSOSList() { StartRoutine(AnswerSOS()); }
    Routine AnswerSOS();
    Routine SendSOS();
    Routine Recover();
    Routine ShowEndOfRush();

    void ShowRecord(int clear);
    Routine OpenRecord(int clear);
    Routine ShowResultBoss();
    Routine OpenRecordDetail(int nBossId);
    Routine OpenRanking();

    Ref<Atlas> m_AtlasRaidTop;
    Need<PictureView> m_RaidBG;
    Ref<Node> m_RaidHRCBGEffect, m_RaidFALBGEffect, m_RaidTRIBGEffect;  // behind rare bosses
    Need<RaidTopUI> m_RaidTopUI;
    Need<RaidTopRunningUI> m_RaidTopRunningUI;
    Need<RaidTopInBattleUI> m_RaidTopInBattleUI;
    Need<RaidTopClosedUI> m_RaidTopClosedUI;
    Need<Raid_GLRZONE> m_RaidGLR_ZONE;
    Need<Raid_Encount> m_RaidEncount;

    // From scenes that are added when they are first needed
    Ref<RaidTopRecordTop> m_RecordTop;
    Ref<RaidTopRecordDetail> m_RecordDetail;
    Ref<RaidTopRanking> m_RankingUI;

    std::shared_ptr<Raid::RaidTopData> m_Data = std::make_shared<Raid::RaidTopData>();
    Raid::RecordTopData m_RecordData;
    Raid::RankingData m_RankingData;
    bool m_ButtonActionEnable = true;

    // Told on this visit
    bool m_bShowLastAttack = false, m_bShowPtIncentive = false, m_bShowTotaling = false,
         m_bShowRanking = false, m_bShowGuildRanking = false, m_bShowAchieveDialog = false;
    bool m_bShowGameStartAll = false;
    bool m_bShowTotalingCompleted = false;  // the result of the last boss
};

}  // namespace game
