/*
 * Heads the result of a match with teams, day and score, passes presses on and tells the rewards.
 * SetParam keeps a copy of the data, fills the head and starts BattleResultBase, which calls back
 * to SetScore with the totals and to AskForReplay when its replay tab is chosen. Leaving goes
 * through PennantResultView::Hide, which hides this UI in turn. After a match just played,
 * TellRewards runs beside all this and opens its dialogs one after another.
 */
#include "game/pennant/result/Pennant_ResultUI.h"

#include "game/app/GameData.h"
#include "game/pennant/result/PennantResultView.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/EventWorldGetKeyDialog.h"
#include "game/ui/dialogs/TextDialog.h"
#include "game/ui/dialogs/UI_MascotDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(Pennant_ResultUI)

namespace {

/// What a step of medals has brought.
template <class Group>
std::string TextOf(const Group& group) {
    // The colour tag opened here is closed by the [-] after the last reward, so the whole list is
    // yellow.
    std::string text = fmt::format("[ffff00]{}枚達成！\n", group.medal);
    for (const auto& reward : group.incentives) text += reward.text + "\n";
    return text + "[-]を獲得しました。";
}

}  // namespace

void Pennant_ResultUI::SetParam(PennantResultView& cRoot, const PennantResult& cParam,
                                Action selectReplay, bool bAction) {
    m_SceneRoot = &cRoot;
    m_SelectReplay = std::move(selectReplay);
    m_Data = cParam;
    Owner().SetActive(true);  // the pages lay themselves out
    const auto& result = m_Data.m_cBattleResult;
    m_Player.SetParam(result.m_Player);
    m_Opponent.SetParam(result.m_Opponent);
    m_MatchDay_Label->SetText(m_Data.m_strMonthDay());

    // Has to come before Show, which opens the score page and sends its totals to SetScore.
    m_BattleResult->SetResultUI(*this);
    m_BattleResult->SetParam(m_Data);
    m_BattleResult->Show();

    const auto& score = result.m_ScoreResult;
    // A missing score counts as 0 to 0, for which PlayBGM keeps the music chosen before.
    cRoot.PlayBGM(score ? score->m_nPlayerTotalScore() : 0,
                  score ? score->m_nOpponentTotalScore() : 0);
    // One of the two is visible, and OnClickMisc treats both alike.
    m_BackButton->SetActive(!bAction);
    m_TopButton->SetActive(bAction);
    m_ReplayButton_2017->SetActive(GameData::PennantYear == 2017);
    if (bAction) StartRoutine(TellRewards());
}

void Pennant_ResultUI::SetScore(int nLeft, int nRight) {
    // A side wins by having more: 5 to 3 gives win_ and lose_, a tie gives lose_ to both.
    m_PlayerScore->SetScore(nLeft, nLeft > nRight ? "win_" : "lose_");
    m_OpponentScore->SetScore(nRight, nRight > nLeft ? "win_" : "lose_");
}

void Pennant_ResultUI::SelectReplay(int) {
    if (const Action callback = m_SelectReplay) callback();
}

void Pennant_ResultUI::OnClickMisc(const Ref<Node>& obj) {
    // Left before the sound, since CheckClickMisc plays it itself and it would be heard twice.
    if (BattleResultBase::IsTab(*obj)) return m_BattleResult->CheckClickMisc(obj);
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "back_button" || obj->Name() == "top_button") {
        m_SceneRoot->Hide();
    } else if (obj->Name() == "replay_button") {
        AskForReplay();
    }
}

Routine Pennant_ResultUI::ConfirmReplay() {
    if (!co_await AskYesNo("リプレイの確認", "こちらのリプレイを再生してよろしいですか？"))
        co_return;
    const auto& score = m_Data.m_cBattleResult.m_ScoreResult;
    SelectReplay(score ? score->id : 0);
}

Routine Pennant_ResultUI::TellRewards() {
    for (const auto& reward : m_Data.m_lstBonusIncentive) {
        const std::string text = "ペナントの報酬として\n" + reward.text + "を受け取りました。";
        const std::vector pictures{reward.GetImageURL()};
        co_await ShowGain("ボーナス報酬を獲得", text, pictures);
    }
    for (const auto& group : m_Data.m_lstMedalIncentive) {
        std::vector<std::string> pictures;
        for (const auto& reward : group.incentives) pictures.push_back(reward.GetImageURL());
        co_await ShowGain("トッボメダル達成報酬", TextOf(group), pictures);
    }
    for (const auto& group : m_Data.m_MiracleslotIncentive) {
        const std::vector pictures{group.GetImageURL()};
        co_await ShowGain("トッボメダル達成報酬", TextOf(group), pictures);
    }
    // Used for the mascot and then the key; each is awaited before the next dialog opens.
    const Answer<int> closed;
    if (m_Data.m_Mascot) {
        const std::string picture = m_Data.m_Mascot->imgUrl;
        Dialog<UI_MascotDialog>()->Show("", m_Data.m_Mascot->appear, picture, nullptr, closed);
        co_await closed;
    }
    if (m_Data.IsGetEventWorldKey()) {
        Dialog<EventWorldGetKeyDialog>()->Show(*m_Data.getKey, closed);
        co_await closed;
    }
    UtilTutorial::ShowTutorial(TutorialIds::PENNANT_RESULT);
}

}  // namespace game
