/*
 * Fills the dialogs before and after the match against a stage's team, from the top data and the
 * match result, and opens them.
 */
#include "game/events/boardgame/dialogs/BossDialogs.h"

#include "game/events/boardgame/SugorokuGameUtil.h"

namespace game {

COMPONENT(SugorokuGame::BossStartDialog)
COMPONENT(SugorokuGame::BossResultDialog)

}  // namespace game

namespace game::SugorokuGame {

Answer<int> BossStartDialog::Show() {
    const TopData& top = SugorokuGameData::Top();
    ShowSquare(static_cast<int>(PanelId::BOSS));
    m_Text->SetText(SugorokuGameUtil::StageName(top.stage.stageId) + "代表が立ちはだかる！");
    m_IsTired->SetActive(top.userData.bossLoseCount > 0);
    return Open();
}

Answer<int> BossResultDialog::Show(const TopResult& result) {
    // A clearStageId of 1 or more means a win, 0 a defeat. The texts for both outcomes are filled
    // either way.
    ShowOutcome(result.clearStageId >= 1, "clear", "failure");
    m_SuccessResultText->SetText(SugorokuGameUtil::StageName(result.clearStageId) +
                                 "代表との試合で\n見事勝利を収めた!");
    // The defeat text takes its name from the present stage, since clearStageId names a stage only
    // after a win.
    m_FailResultText->SetText(SugorokuGameUtil::StageName(SugorokuGameData::Top().stage.stageId) +
                              "代表との試合に負けた…\n戦力を強化して再戦を挑もう！\n\n"
                              "次の試合、\n相手は疲労で戦力が減少しているぞ！");
    m_SuccessItemText->SetText(
        fmt::format("{}人のファンを獲得！\nボーナススロットを回そう！", result.addPoint));
    return Open(Say(result.voice));
}

}  // namespace game::SugorokuGame
