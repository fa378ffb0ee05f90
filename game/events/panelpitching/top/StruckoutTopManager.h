#pragma once

#include "game/app/SceneBase.h"
#include "game/app/SingletonComponent.h"
#include "game/events/panelpitching/StruckoutTopData.h"
#include "game/events/panelpitching/top/StageSelectUI.h"
#include "game/events/panelpitching/top/StruckoutRankingUI.h"
#include "game/events/panelpitching/top/StruckoutTopUI.h"
#include "game/events/panelpitching/top/Top_CommonUI.h"
#include "game/ui/effects/CommonInfoUI.h"
#include "game/ui/tutorials/TutorialIds.h"
#include "toolkit/Atlas.h"

namespace game::Struckout {

/// What the top shows. The last three lead away from it.
ENUM(StruckoutTopState, None = 0, Top, SelectStage, Ranking, Help, Board, SOCDugout)

/// The top of the event: its overview, the choice of a stage, and the rankings. What follows a tap
/// is decided here; taps only count while IsOnTouchEnable.
class StruckoutTopManager : public SingletonComponent<StruckoutTopManager> {
public:
    void OnBegin() override;
    void OnDestroy() override;

    void OnEnterScene();

    void ChangeState(StruckoutTopState newState);
    /// Asks whether to play it, and begins the game.
    void SelectStage(StageRank stageRank, int stageId);
    void ShowAddEnergyDialog();
    void ShowOpinionDialog();
    /// Only if the player hasn't seen it; else nothing happens, and nobody is called back.
    void PlayTutorial(TutorialIds id, std::function<void()> callback = nullptr);

    const StruckoutTopData& TopData() const { return m_TopData; }
    const StruckoutRankingData& RankingData() const { return m_RankingData; }
    StruckoutTopState State() const { return m_State; }
    bool IsOnTouchEnable() const;

    FIELDS(m_TopAtlas, m_CommonUI, m_TopUI, m_StageUI, m_RankingUI, m_NewLevelUI)

private:
    // The opening
    Routine GameStart();
    Routine Open();
    Routine ShowNewLevel();
    void OpenView();
    bool TryToResume(bool isOver = false);
    Routine ResumeGame();

    void ShowTop();
    void ShowStageSelect();
    Routine ShowRanking();
    void HideView();
    void OpenGate() { m_IsOnTouchEnable = true; }
    /// A notice that opens the gate again when it has been read.
    void Notify(const std::string& title, const std::string& text);

    Routine AskForStage(StageRank stageRank, int stageId);
    Routine NotifyLackOfEnergy();
    void PlayGame(int stageId);
    Routine EnagyRecovery();

    void LeaveFor(const std::string& page);

    Ref<Atlas> m_TopAtlas;
    Need<Top_CommonUI> m_CommonUI;
    Need<StruckoutTopUI> m_TopUI;
    Need<StageSelectUI> m_StageUI;
    Need<StruckoutRankingUI> m_RankingUI;
    Need<CommonInfo_InOutAnimation> m_NewLevelUI;  // a difficulty has become available

    StruckoutTopData m_TopData;
    StruckoutRankingData m_RankingData;
    bool m_IsOnTouchEnable = false;
    StruckoutTopState m_State = StruckoutTopState::None;
    Answer<> m_Uncovered;  // the scene can be seen
};

class StruckoutTopScene : public SceneBase {
public:
    void onEnterScene() override { StruckoutTopManager::I()->OnEnterScene(); }
    bool GrowsOld() const override { return StruckoutTopManager::I()->IsOnTouchEnable(); }

    using SceneBase::LoadAtlas;
    using SceneBase::UnloadAtlas;
};

}  // namespace game::Struckout
