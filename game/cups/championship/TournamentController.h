#pragma once

#include "game/app/SceneBase.h"
#include "game/cups/championship/TournamentModel.h"
#include "game/net/RequestTo.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

class TournamentChart;
class TournamentController;
class TournamentExpect_UI;
class TournamentResult;
class TournamentTopExpect;
class TournamentTopLoseUI;
class TournamentTopUI;
class TournamentTopWinUI;

using DBRequestTournamentBoot = RequestTo<RequestWith<13>, "/ajax/tournament/status">;

/// Title, deadline, and the ways to all views.
class TournamentCommonUI : public UtilUIBase {
public:
    using TournamentModel = Baseball::Tournament::TournamentModel;

    void InitUI(const TournamentModel& data);
    void InitVoteUI();  // for somebody who may only vote

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_TitleLabel, m_TimeObj, m_TimeLabel, m_HistoryButton, m_Ctrl)

private:
    void Show(const std::string& title);

    Need<Label> m_TitleLabel;
    Need<Node> m_TimeObj;
    Need<Label> m_TimeLabel;
    Need<SpriteView> m_HistoryButton;
    Need<TournamentController> m_Ctrl;
};

/// Chooses what the championship shows the player, and leads him through it.
class TournamentController : public Component {
public:
    using TournamentModel = Baseball::Tournament::TournamentModel;
    INNER_ENUM(EState, None = 0, ViewTop, ViewChart, ViewBattleHistory, ViewExpect, ViewExpectChart)
    INNER_ENUM(ETopViewType, NORMAL = 0, BATTLE, WIN, LOSE, EXPECT)

    void OnWake() override { SetBG(Background::Normal); }

    /// The reply with the championship's state. Throws for one that can't be read.
    void EnterScene(const JSONElement& reply);

    void ChangeUI(EState state);
    void ChangeTopMainUI();  // back to the top, which may be another one by now
    void HideChartUI();

    void LeaveForWeb(const std::string& url);
    /// Nothing happens for a battle that wasn't played. All numbers are from 1.
    void ChangeSceneToReplay(int round, int match, int battle);

    bool IsExpect() const { return m_IsExpect; }
    void SetExpect() { m_IsExpect = true; }
    TournamentModel& Data() { return m_Data; }
    ETopViewType TopViewType() const { return m_eTopViewType; }

    FIELDS(m_CommonUI, m_TopUI, m_WinUI, m_LoseUI, m_BattleHistoryUI, m_ChartUI, m_ExpectTopUI,
           m_TournamentExpect, m_Bg, m_BattleInfo, m_BackButton, m_MenuButtons, m_Main, m_Battle,
           m_LoseTop, m_IsExpect)

private:
    INNER_ENUM(Background, Normal, VS)

    void CheckTopViewType();
    void SetupTopView();
    void ResetUI();
    void SetBG(Background background);

    Need<TournamentCommonUI> m_CommonUI;
    Need<TournamentTopUI> m_TopUI;
    Need<TournamentTopWinUI> m_WinUI;
    Need<TournamentTopLoseUI> m_LoseUI;
    Need<TournamentResult> m_BattleHistoryUI;
    Need<TournamentChart> m_ChartUI;
    Need<TournamentTopExpect> m_ExpectTopUI;
    Need<TournamentExpect_UI> m_TournamentExpect;
    Need<PictureView> m_Bg;
    Need<Node> m_BattleInfo, m_BackButton, m_MenuButtons;
    Need<Node> m_Main, m_Battle, m_LoseTop;  // of the top: both teams, the next match, a defeat

    bool m_IsExpect = false;  // the vote for the winner is what matters here
    ETopViewType m_eTopViewType = ETopViewType::NORMAL;
    Background m_background = Background::Normal;
    TournamentModel m_Data;
};

/// The championship's final bracket.
class TournamentRoot : public SceneBase {
public:
    void onEnterScene() override;
    void onLeaveScene() override;
    bool GrowsOld() const override { return true; }

    FIELDS(m_AtlasManager, controller)

private:
    Routine Load();

    Baseball::AtlasManager m_AtlasManager;
    Need<TournamentController> controller;
};

}  // namespace game
