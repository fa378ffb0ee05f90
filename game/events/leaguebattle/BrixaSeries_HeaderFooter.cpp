/*
 * Fills the bar with the event's times and the player's standing, counts the remaining time down
 * and passes button clicks on to the top scene. Setup() has to give it that scene before a button
 * is used, as the click handlers call it directly. The countdown is worked out anew from the
 * server's remaining seconds and the time passed since then, so skipped frames don't make it
 * drift.
 */
#include "game/events/leaguebattle/BrixaSeries_HeaderFooter.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/UtilSystem.h"
#include "game/events/leaguebattle/BrixaSeries_TopScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/OpinionBoxConfirmDialog.h"

namespace game {

COMPONENT(BrixaSeries_HeaderFooter)

std::string BrixaSeries_HeaderFooter::EndTimeText(const std::string& endDate) {
    std::string text = Replace(endDate, "月", "/");
    text = Replace(text, "日", " ");
    text = Replace(text, "時", "/");
    return Replace(text, "分", "");
}

// Days appear only from 24 hours on: 3661 gives "01:01:01", 90061 gives "1.01:01:01".
std::string BrixaSeries_HeaderFooter::RestTimeText(int seconds) {
    constexpr int day = 24 * 3600;
    const std::string time =
        fmt::format("{:02}:{:02}:{:02}", seconds % day / 3600, seconds % 3600 / 60, seconds % 60);
    return seconds < day ? time : fmt::format("{}.{}", seconds / day, time);
}

void BrixaSeries_HeaderFooter::Setup(const BrixaSeries::SelectData& cData,
                                     BrixaSeries_TopScene& cTopScene) {
    Setup(cTopScene);
    SetupOpinionBox(cData);
    // SetOnlyButton() may have hidden the bar.
    m_CenterTop->SetActive(true);
    m_EndTimeLabel->SetText(EndTimeText(cData.endDate));
    m_TodayLabel->SetText(cData.displayDate);
    m_nRestSeconds = cData.restSeconds;
    m_nRealtimeAtDeserialize = cData.realtimeAtDeserialize;
    // Needs the two values above; without this call the old time would stand until the next frame.
    ShowRestTime();
    for (size_t i = 0; i < m_GameCount.size(); ++i) {
        // Battles count from 1, marks from 0: battle 2 lights mark 1. A count beyond the marks
        // lights none.
        m_GameCount[i]->SetActive(cData.vsCount == static_cast<int>(i) + 1);
    }
    const BrixaSeries::MyData& my = cData.myData;
    m_TeamName->SetText(my.teamName);
    m_TotalPoint->SetText(fmt::format("{}pt", my.totalFan));
    m_MaxPoint->SetText(fmt::format("{}pt", my.currentFan));
    const bool isCentral = my.league == BrixaSeries::LEAGUE::CENTRAL;
    m_LeagueTitle->SetSprite(isCentral ? "central_top" : "pacific_top");
    m_LeagueLine->SetSprite(isCentral ? "central_under" : "pacific_under");
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, my.teamId);
}

void BrixaSeries_HeaderFooter::SetupOpinionBox(const BrixaSeries::SelectData& cData) {
    m_et = cData.et;
    m_OpinionBox->SetActive(m_et != 0);
    // After the switch above, so that the grid arranges the buttons as they now are.
    m_Buttons->Layout();
}

void BrixaSeries_HeaderFooter::OnFrame() {
    ShowRestTime();
}

int BrixaSeries_HeaderFooter::ElapsedSeconds() const {
    return static_cast<int>(Date::Now() - m_nRealtimeAtDeserialize);
}

void BrixaSeries_HeaderFooter::ShowRestTime() {
    // Leaves the remembered value alone, so a change that happened while hidden is written once
    // the label is back.
    if (!m_RestTimeLabel->Owner().ActiveInTree()) return;
    const int rest = std::max(0, m_nRestSeconds - ElapsedSeconds());
    // Stores the new value and compares the old one in one step; the text is set once a second at
    // most, not in each frame. With 100 seconds given and 30 passed, rest is 70; it stops at 0.
    if (rest == std::exchange(m_nPrevRemainingTime, rest)) return;
    m_RestTimeLabel->SetText(RestTimeText(rest));
}

void BrixaSeries_HeaderFooter::SetOnlyButton(bool isAggregate) {
    SetBackButtonActive(false);
    m_CenterTop->SetActive(false);
    for (const auto& button : {m_Board, m_Rule, m_Ranking}) button->SetActive(true);
    ShowEnabled(*m_Ranking, !isAggregate);
    // The rankings button stays in its place during the tally but can't be pressed.
    m_Ranking->Get<Button>()->SetEnabled(!isAggregate);
}

// Comments

void BrixaSeries_HeaderFooter::ShowComment(const std::string& strText, Action callback) {
    constexpr const char* clip = "Comment";
    const auto player = Get<ClipPlayer>();
    if (!player) return;
    m_CommentLabel->SetText(strText);
    // Without a player or this clip the callback is neither kept nor called, so a chain of
    // comments ends here.
    if (!player->Find(clip)) return;
    m_CommentCallback = std::move(callback);
    player->Play(clip);
}

void BrixaSeries_HeaderFooter::ShowCommentCallback() {
    // Works on a copy, because the callback may call ShowComment() for the next comment and so
    // replace the member while it runs.
    if (const Action callback = m_CommentCallback) callback();
}

// Buttons

void BrixaSeries_HeaderFooter::OnClickSelect(const Ref<Node>&, int nNum) {
    enum { Board = 1, Rule, Rankings, Opinions };
    // Other numbers are dropped before the sound.
    if (nNum < Board || nNum > Opinions) return;
    GuiSoundHelper::PlayOKSound();
    if (nNum == Board) m_cTopScene->ChangeScene(Common::Url(UrlListEnum::BRIXASERIES_BOARD));
    if (nNum == Rule) m_cTopScene->ChangeScene(Common::Url(UrlListEnum::BRIXASERIES_RULE));
    if (nNum == Rankings) m_cTopScene->OnClickRanking();
    if (nNum == Opinions) AskForOpinionBox();
}

void BrixaSeries_HeaderFooter::AskForOpinionBox() {
    const auto onAnswer = [this](int answer) {
        if (answer == UtilUIDialogBase::YES) {
            m_cTopScene->ChangeScene(fmt::format("/help/opinionbox?et={}", m_et));
        } else if (answer != UtilUIDialogBase::NO) {
            // NO needs no action; an answer that is neither is only logged.
            Debug::LogError("selectNo={}", answer);
        }
    };
    Dialog<OpinionBoxConfirmDialog>()->Show(Bind(this, onAnswer));
}

void BrixaSeries_HeaderFooter::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_cTopScene->ChangeState(BrixaSeries_TopScene::STATE::MAP);
}

}  // namespace game
