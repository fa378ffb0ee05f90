#pragma once

#include "game/cups/championship/TournamentModel.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

class TournamentController;

/// A decided match of the player, with its three battles.
class TournamentMatchRow : public Component {
public:
    struct Record {
        int round, match;  // from 1
        std::string title;
        Baseball::Tournament::Match result;
        int myTeamId;
    };
    struct BattleData {
        FIELDS(m_cBG, m_BattleNumLabel, m_WinLoseLabel, m_ReplayButton)

        void Setup(const Baseball::Tournament::Battle* battle) const;

        Need<SpriteView> m_cBG;
        Need<Label> m_BattleNumLabel, m_WinLoseLabel;
        Need<Node> m_ReplayButton;
    };

    void Setup(const Record& record);

    FIELDS(m_cTitle, m_cPlayerTeamLogo, m_cEnemyTeamLogo, m_listBattleData)

private:
    Need<Label> m_cTitle;
    Need<SpriteView> m_cPlayerTeamLogo, m_cEnemyTeamLogo;
    std::vector<BattleData> m_listBattleData;  // 3
};

/// The player's decided matches, the last one first.
class TournamentResult : public UtilUIBase {
public:
    void SetData(const Baseball::Tournament::TournamentModel& data);
    void PlayResultAnimation();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;  // a replay, from 1

    FIELDS(m_Ctrl, m_ScrolleView, m_InAnimDelay)

private:
    Need<TournamentController> m_Ctrl;
    Need<RowList> m_ScrolleView;
    float m_InAnimDelay = 0.3f;  // seconds from one row to the next
    std::vector<TournamentMatchRow::Record> m_listMatchResult;
};

}  // namespace game
