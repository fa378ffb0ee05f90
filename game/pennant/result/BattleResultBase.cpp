/*
 * Shows one page of a match result at a time and moves between pages as tabs are pressed. Show
 * opens the score page; a press on a tab goes through CheckClickMisc to ChangeViewType, which
 * closes the old page, switches the new one on and fills it from the stored result. m_NowType
 * holds the open page and steers all of this. SetResultUI and SetParam have to come before Show,
 * since the score page reports its totals to the UI while it is being filled.
 */
#include "game/pennant/result/BattleResultBase.h"

#include "game/app/GameData.h"
#include "game/data/NumberText.h"
#include "game/pennant/result/Pennant_ResultUI.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BattleResultBase)

using enum Baseball::Pennant::eResultVIEWTYPE;
using Baseball::Pennant::ResultSide;

namespace {

constexpr std::string_view TabName = "top_selection_submenu_bg_";
constexpr int AbilityTab = 3, ReplayTab = 4;

}  // namespace

void BattleResultBase::Show() {
    const bool is2017 = GameData::PennantYear == 2017;
    for (const auto type : {SCORE, BATTER_RESULT, PITCHER_RESILT, ABIRITY_RESULT}) {
        PageOf(type)->SetActive(false);
    }
    ChangeViewType(SCORE);
    m_TabManager.SetEnable(ReplayTab, !is2017);
    m_TabManager.SetEnable(AbilityTab, is2017);
}

void BattleResultBase::Hide() {
    // Close has no step for the reward rows of the score page, so they are removed here.
    m_ScoreResult.ResetIncentive();
    Close(m_NowType);
    // ChangeViewType returns early for the page that is already open, so without this the next
    // Show would leave the score page switched off.
    m_NowType = NONE;
}

bool BattleResultBase::IsTab(const Node& button) {
    return button.Name().find(TabName) != std::string::npos;
}

void BattleResultBase::CheckClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (!IsTab(*obj)) return;
    // What follows the prefix is taken as the page number: top_selection_submenu_bg_2 gives 2. A
    // rest that is no number, or one outside SCORE to REPLAY, changes nothing.
    const size_t end = obj->Name().find(TabName) + TabName.size();
    const auto page = NumberText::ReadInteger<int>(obj->Name().substr(end));
    if (page && *page >= static_cast<int>(SCORE) && *page <= static_cast<int>(REPLAY)) {
        ChangeViewType(static_cast<eResultVIEWTYPE>(*page));
    }
}

// Types other than the three named here get the score page, NONE and REPLAY too, so callers have
// to sort those out first.
const Need<Node>& BattleResultBase::PageOf(eResultVIEWTYPE eType) const {
    return eType == BATTER_RESULT    ? m_BattingStatus_View
           : eType == PITCHER_RESILT ? m_PitchingStatus_View
           : eType == ABIRITY_RESULT ? m_AbilityStatus_View
                                     : m_ScoreView;
}

void BattleResultBase::ChangeViewType(eResultVIEWTYPE eType) {
    if (eType == m_NowType) return;
    // Returns before the tab, the page or m_NowType is touched, so the present page stays as it is
    // while the player is asked.
    if (eType == REPLAY) return m_PennantUI->AskForReplay();
    // A tab's index is one less than its page number: page 2 selects tab 1.
    m_TabManager.SelectTab(static_cast<int>(eType) - 1);
    Close(m_NowType);
    m_NowType = eType;
    // Shown first: rows find their places on a page that is switched on.
    PageOf(eType)->SetActive(true);
    m_cScrollTriangle->SetActive(true);
    m_cScrollFade->SetActive(true);
    if (eType == SCORE) CreateScoreView();
    if (eType == BATTER_RESULT) CreateBatterResult();
    if (eType == PITCHER_RESILT) CreatePitcherResult();
    if (eType == ABIRITY_RESULT) {
        m_AbilityResult.SetParam(m_cResultParam.m_cBattleResult);
        // A refresh still waiting from an earlier visit is dropped, so that one runs for this
        // visit.
        StopRoutines("refresh");
        StartRoutine(RefreshAbilities(), "refresh");
    }
}

void BattleResultBase::Close(eResultVIEWTYPE eType) {
    if (eType == NONE) return;
    if (eType == BATTER_RESULT) m_BatterResult.Reset();
    if (eType == PITCHER_RESILT) m_PitcherResult.Reset();
    if (eType == ABIRITY_RESULT) m_AbilityResult.Reset();
    PageOf(eType)->SetActive(false);
}

// Pages

void BattleResultBase::CreateScoreView() {
    m_ScoreResult.Initialize();
    const auto& result = m_cResultParam.m_cBattleResult;
    const auto score = result.m_ScoreResult.value_or(Baseball::Pennant::ScoreResult());
    const ResultSide player{result.m_Player, score.playerScore, score.playerTeamHomerun};
    const ResultSide opponent{result.m_Opponent, score.opponentScore, score.opponentTeamHomerun};
    const bool isHome = result.m_Player.isHome;
    const ResultSide &home = isHome ? player : opponent, &visitor = isHome ? opponent : player;
    m_ScoreResult.SetScoreBoardParam(home, visitor);
    m_ScoreResult.SetPitcherParam(score);
    m_ScoreResult.SetHomerunParam(home, visitor);
    m_ScoreResult.SetRacePoint(m_cResultParam.racePoint_diff);
    const auto& learn = m_cResultParam.m_Learn;
    m_ScoreResult.AddSubAbi(learn ? fmt::format("{}がサブアビリティ [ffff00]{}[-]を修得しました",
                                                learn->m_Player.name, learn->m_SubAbility.full)
                                  : "");
    CreateIncentives();
    m_PennantUI->SetScore(score.m_nPlayerTotalScore(), score.m_nOpponentTotalScore());
    m_ScoreResult.m_ScrollView->ResetPosition();
}

void BattleResultBase::CreateIncentives() {
    // One count runs through all three lists, so the rows follow each other without gaps: two
    // rewards, one bonus and a medal step of two take slots 0 to 4.
    int slot = 0;
    for (const auto* rewards :
         {&m_cResultParam.m_lstIncentive, &m_cResultParam.m_lstBonusIncentive}) {
        for (const auto& reward : *rewards) {
            m_ScoreResult.AddIncentive(reward.text, reward.GetImageURL(), slot++);
        }
    }
    for (const auto& group : m_cResultParam.m_lstMedalIncentive) {
        for (const auto& reward : group.incentives) {
            m_ScoreResult.AddIncentive(reward.text, reward.GetImageURL(), slot++);
        }
    }
}

void BattleResultBase::CreateBatterResult() {
    const auto& result = m_cResultParam.m_cBattleResult;
    m_BatterResult.SetParam(result.m_Player.teamId, result.m_Opponent.teamId, result.m_Player.name,
                            result.m_Opponent.name);
    m_BatterResult.Show(result.m_PlayerBatterResult, result.m_OpponentBatterResult);
}

void BattleResultBase::CreatePitcherResult() {
    const auto& result = m_cResultParam.m_cBattleResult;
    m_PitcherResult.SetParam(result.m_Player.teamId, result.m_Opponent.teamId, result.m_Player.name,
                             result.m_Opponent.name);
    m_PitcherResult.Show(result.m_PlayerPitcherResult, result.m_OpponentPitcherResult);
}

Routine BattleResultBase::RefreshAbilities() {
    // Refresh stacks the texts by their heights, so it waits until the frame after they were set.
    co_await NextFrame();
    m_AbilityResult.Refresh();
}

}  // namespace game
