/*
 * Draws one class of a past cup and moves between the classes. Show refills the view from the
 * data; the wins in the final are counted first, since the count decides which side gets the
 * champion's mark and in which order the first two winners stand. A change of class slides the
 * contents out, has the scene load the new class, which comes back through Show, and slides them
 * in again. Buttons are told apart by the names of their nodes.
 */
#include "game/cups/replay/SOC_HigherRankingHistoryTopUI.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/app/Baseball_System.h"
#include "game/app/SceneType.h"
#include "game/cups/replay/SOC_HigherRankingHistoryScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(SOC_HigherRankingHistoryTopUI)

namespace {

constexpr float OffScreen = 1000;

}  // namespace

std::string SOC_HigherRankingHistoryTopUI::GetRankSpriteName(TournamentClass rank) {
    switch (rank) {
        case TournamentClass::WORLD:
            return "world_class";
        case TournamentClass::MAJOR1:
            return "major_1";
        case TournamentClass::MAJOR2:
            return "major_2";
        case TournamentClass::PROFESSIONAL1:
            return "pro_1";
        case TournamentClass::PROFESSIONAL2:
            return "pro_2";
        case TournamentClass::PROFESSIONAL3:
            return "pro_3";
    }
    return "";
}

void SOC_HigherRankingHistoryTopUI::Show(const Data& data) {
    Owner().SetActive(true);
    m_SchedulePeriod->SetText(data.schedule.period);
    m_ScheduleMatchName->SetText(data.schedule.matchName);
    SetupRank();
    SetupBattleResult(data);
    SetupRule(data);
}

void SOC_HigherRankingHistoryTopUI::SetupRank() {
    m_PrevRankButton->SetActive(m_CurrentClassIndex > 0);
    // The cast keeps the comparison signed. At index 5, the last of six, the next button goes.
    m_NextRankButton->SetActive(m_CurrentClassIndex + 1 < static_cast<int>(Classes.size()));
    m_Rank->SetSprite(GetRankSpriteName(GetCurrentTournamentClass()));
}

void SOC_HigherRankingHistoryTopUI::SetupBattleResult(const Data& data) {
    int homeWins = 0, visitorWins = 0;
    const size_t replays =
        data.lstBattleData.empty() ? 0 : data.lstBattleData.front().battleResults.size();
    for (size_t i = 0; i < m_Battles.size(); ++i) {
        const bool isPlayed = i < data.scores.size();
        m_Battles[i]->SetActive(isPlayed);
        // A replay needs a score, a stored result at the same index and the flag from the server.
        // Rows without a score hide their button too.
        m_ReplayButtons[i]->SetActive(isPlayed && i < replays && data.scores[i].isAvailable);
        if (!isPlayed) continue;
        const auto& score = data.scores[i];
        // A comparison adds 1 or 0, so a draw of 4 to 4 counts for neither side.
        homeWins += score.hm > score.vs;
        visitorWins += score.vs > score.hm;
        const auto show = [](SOC_ScoreDigits& digits, int runs, int others) {
            digits.SetScore(runs, runs > others ? "num_yellow_" : "num_white_");
        };
        show(*m_BattleScoreL[i], score.hm, score.vs);
        show(*m_BattleScoreR[i], score.vs, score.hm);
    }
    m_ChampionL->SetSprite(visitorWins < homeWins ? "text_champion" : "text_runner_up");
    m_ChampionR->SetSprite(homeWins < visitorWins ? "text_champion" : "text_runner_up");
    SetupWinners(data, homeWins < visitorWins);
}

/// Those of the final stand as they have met there: home on the left.
void SOC_HigherRankingHistoryTopUI::SetupWinners(const Data& data, bool isHomeBeaten) {
    auto winners = data.wns;
    // Scores of 3:5, 4:2 and 1:6 give home one win and the visitors two. The champion, first in
    // the data, then moves to the right to match m_ChampionR; the swap works on a copy.
    if (isHomeBeaten && winners.size() > 1) std::swap(winners[0], winners[1]);
    for (size_t i = 0; i < m_Best8TeamNames.size(); ++i) {
        const bool isThere = i < winners.size();
        m_Best8TeamNames[i]->SetText(isThere ? winners[i].pn + " " + winners[i].nm : "");
        const char* icon = i < m_FunNum.size() ? "TeamLogo" : "icon";
        m_Best8TeamIcons[i]->SetSprite(
            isThere ? Baseball_System::Util::GetTeamSpriteName(icon, winners[i].tid) : "");
    }
    for (size_t i = 0; i < m_FunNum.size(); ++i) {
        const bool isThere = i < winners.size();
        m_FunNum[i]->SetText(isThere ? fmt::format("{} 人", winners[i].fn) : "");
        std::string rate = isThere ? fmt::format("{:.3f}", winners[i].rt / 1000.f) : "";
        // The leading zero is dropped: 583 gives "0.583" and then ".583", while 1000 stays
        // "1.000".
        m_WinRate[i]->SetText(rate.starts_with('0') ? rate.substr(1) : rate);
    }
}

void SOC_HigherRankingHistoryTopUI::SetupRule(const Data& data) {
    const auto fill = [&data](const std::vector<Ref<Label>>& labels, int kind) {
        size_t next = 0;
        for (const auto& rule : data.rule) {
            if (rule.nm == kind && next < labels.size()) labels[next++]->SetText(rule.dsc);
        }
        // Labels left over are emptied, or they'd keep the rules of the class shown before.
        for (; next < labels.size(); ++next) labels[next]->SetText("");
    };
    fill(m_MainRules, 1);
    fill(m_SubRules, 0);
}

// From class to class

void SOC_HigherRankingHistoryTopUI::ChangeRank(int step) {
    const int next = m_CurrentClassIndex + step;
    if (next < 0 || next >= static_cast<int>(Classes.size())) return;
    StartRoutine(Slide(step));
}

Routine SOC_HigherRankingHistoryTopUI::Slide(int step) {
    // Held over both moves and the request, so that a touch can't start a second slide meanwhile.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    // Going back, the contents leave at 1000 and return from -1000; going on, the other way round.
    const float away = step < 0 ? OffScreen : -OffScreen;
    const auto out = Tween::Move(m_ContentsParent, {.x = away}, {.local = true});
    co_await out;
    m_CurrentClassIndex += step;
    SetupRank();
    // The view is refilled within this wait, while the contents are off the screen.
    co_await m_Scene->DBRequestWinners(GetCurrentTournamentClass());
    m_ContentsParent->SetLocalPosition({-away, 0, 0});
    const auto in = Tween::Move(m_ContentsParent, {.x = 0}, {.local = true});
    co_await in;
    touches.LetGo();
}

// Buttons

void SOC_HigherRankingHistoryTopUI::OnClickMisc(const Ref<Node>& obj) {
    constexpr std::string_view replay = "ReplayButton";
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "PrevRankButton") ShowPrevRank();
    if (name == "NextRankButton") ShowNextRank();
    if (name == "PastEventsButton") m_Scene->ShowPastSchedule();
    // The last character is the number, so one digit is all it can read: "ReplayButton3" starts
    // match 3.
    if (name.starts_with(replay)) m_Scene->StartReplay(name.back() - '0');
}

void SOC_HigherRankingHistoryTopUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    OpenScene(SceneType::SOC_TOP);
}

}  // namespace game
