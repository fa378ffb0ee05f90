#include "game/events/boardgame/dialogs/BossDialogs.h"

#include "game/events/boardgame/SugorokuGameUtil.h"

namespace game {

COMPONENT(SugorokuGame::BossStartDialog)
COMPONENT(SugorokuGame::BossResultDialog)

}  // namespace game

namespace game::SugorokuGame {

void BossStartDialog::Show(CloseCallback callback) {
    const TopData& top = SugorokuGameData::Top();
    ShowSquare(static_cast<int>(PanelId::BOSS));
    m_Text->SetText(SugorokuGameUtil::StageName(top.stage.stageId) + "代表が立ちはだかる！");
    m_IsTired->SetActive(top.userData.bossLoseCount > 0);
    Open(std::move(callback));
}

void BossResultDialog::Show(const TopResult& result, CloseCallback callback) {
    ShowOutcome(result.clearStageId >= 1, "clear", "failure");
    m_SuccessResultText->SetText(SugorokuGameUtil::StageName(result.clearStageId) +
                                 "代表との試合で\n見事勝利を収めた!");
    m_FailResultText->SetText(SugorokuGameUtil::StageName(SugorokuGameData::Top().stage.stageId) +
                              "代表との試合に負けた…\n戦力を強化して再戦を挑もう！\n\n"
                              "次の試合、\n相手は疲労で戦力が減少しているぞ！");
    m_SuccessItemText->SetText(
        fmt::format("{}人のファンを獲得！\nボーナススロットを回そう！", result.addPoint));
    Open(std::move(callback), Say(result.voice));
}

}  // namespace game::SugorokuGame
