#pragma once

#include <string>
#include <vector>

#include "game/cups/championship/TournamentModel.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

class TournamentController;

/// The player's team against its opponent, and the three battles of their match. Rewards are
/// announced over it.
class TournamentTopUI : public UtilUIBase {
public:
    using TournamentModel = Baseball::Tournament::TournamentModel;

    struct BattleInfo {
        FIELDS(teamMark, teamNameLabel, lvLabel, powerLabel, resultLabel)

        /// The power of an opponent is a secret.
        void Setup(const Baseball::Tournament::Team* team, const std::string& power) const;

        Need<PictureView> teamMark;
        Need<Label> teamNameLabel, lvLabel, powerLabel, resultLabel;
    };
    struct ResultInfo {
        FIELDS(resultNumLabel, winLoseLabel, backImage)

        void Setup(const Baseball::Tournament::Battle& battle, const std::string& time) const;

        Need<Label> resultNumLabel, winLoseLabel;
        Need<SpriteView> backImage;
    };

    void InitUI(const TournamentModel& data);
    /// What the player has won, one after the other.
    void ShowIncentives() { StartRoutine(ShowIncentiveDialog()); }
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_DayTimeLabel, m_PlayerInfo, m_EnemyInfo, m_BattleInfoTitle, m_BattleInfoPlayerTeamMark,
           m_BattleInfoEnemyTeamMark, m_Result)

private:
    void SetResultInfo(const TournamentModel& data);
    Routine ShowIncentiveDialog();

    Need<Label> m_DayTimeLabel;
    BattleInfo m_PlayerInfo, m_EnemyInfo;
    Need<Label> m_BattleInfoTitle;
    Need<SpriteView> m_BattleInfoPlayerTeamMark, m_BattleInfoEnemyTeamMark;
    std::vector<ResultInfo> m_Result;  // 3
    TournamentModel m_Data;
};

/// Celebrates the champion. A tap begins it anew.
class TournamentTopWinUI : public UtilUIBase {
public:
    void OnEnable() override;
    void OnDisable() override;
    void Show();

    FIELDS(m_cCtrl, m_Win)

private:
    Need<TournamentController> m_cCtrl;
    Need<PictureView> m_Win;
};

/// The match in which the player went out.
class TournamentTopLoseUI : public UtilUIBase {
public:
    void InitUI(const Baseball::Tournament::TournamentModel& data);

    FIELDS(m_Title, m_EnemyImage, m_EnemyName, m_Score, m_ResultImage)

private:
    Need<Label> m_Title;
    Need<PictureView> m_EnemyImage;  // their captain
    Need<Label> m_EnemyName, m_Score;
    Need<SpriteView> m_ResultImage;
};

/// Invites to vote for the winner.
class TournamentTopExpect : public UtilUIBase {
public:
    void Show();
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Ctrl)

private:
    Need<TournamentController> m_Ctrl;
};

}  // namespace game
