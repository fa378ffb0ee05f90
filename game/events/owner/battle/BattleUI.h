/*
 * Declares the score screen of a game. The public steps without arguments are listed in METHODS_OF
 * so that the clip can call them by name; each reads the stored result afresh, so they share no
 * state beyond the widgets.
 */
#pragma once

#include "game/playback/RegularTournament_ReplayWinUI.h"
#include "toolkit/DigitRow.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

/// How a game has ended. Its in-clip calls the steps.
class BattleUI : public UtilUIBase {
public:
    void Show();

    // For the in-clip

    void PlayEffect();
    // Turns on one of m_Win, m_Draw and m_Lose, all of which Setup has turned off.
    void ShowResult();
    void GrayscaleBackgroundIfNeed();
    void ChangeBGM();

    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS(m_BattleEffect, m_UserTeamLogo, m_OpponentTeamLogo, m_UserScoreGrid, m_UserScore,
           m_OpponentScoreGrid, m_OpponentScore, m_GetMoney, m_TeamLogo, m_GreyBackground, m_Lose,
           m_Draw, m_Win, m_WinUI)
    METHODS_OF(BattleUI, UtilUIBase, PlayEffect, ShowResult, GrayscaleBackgroundIfNeed, ChangeBGM)

private:
    using Digits = std::vector<Ref<SpriteView>>;

    void Setup();
    // Writes a score into separate digit sprites, then has their row laid out again.
    static void ShowScore(int score, const Digits& digits, DigitRow& grid);
    void OnShown();

    Need<Node> m_BattleEffect;
    Need<PictureView> m_UserTeamLogo, m_OpponentTeamLogo;
    Need<DigitRow> m_UserScoreGrid, m_OpponentScoreGrid;
    // The leftmost digit comes first. A score of one digit uses only the first sprite.
    Digits m_UserScore, m_OpponentScore;  // 2 each
    Need<Label> m_GetMoney;
    Need<SpriteView> m_TeamLogo;
    Need<Node> m_GreyBackground;  // the same picture without its colours
    Need<Node> m_Lose, m_Draw, m_Win;
    // Shown by OnShown after a win only, once the entrance has ended.
    Need<RegularTournament_ReplayWinUI> m_WinUI;
};

}  // namespace game::Management
