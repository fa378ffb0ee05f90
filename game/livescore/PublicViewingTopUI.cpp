/*
 * Lists the games of the day and keeps them current by asking the server again at the interval it
 * gives. SetData is the common end of the first request and the later ones: it sets the countdown
 * again, and redraws the rows only if the data are newer than m_UpdateTime. OnFrame runs the
 * countdown and starts UpdateTopData, whose answer leads back to SetData. Disabling the panel
 * stops the countdown and makes the rows forget their games.
 */
#include "game/livescore/PublicViewingTopUI.h"

#include <algorithm>

#include "game/app/UtilSystem.h"
#include "game/livescore/PublicViewingDataManager.h"
#include "game/livescore/PublicViewingSettingDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(PublicViewingTopUI)

using PublicViewing::DataManager;
using PublicViewing::TopData;
using PublicViewing::TopGameData;

ServerAnswer PublicViewingTopUI::Fetch(int64_t) {
    return DataManager::DBRequestTop(0);
}

void PublicViewingTopUI::ShowFetched(int64_t) {
    // Must come before SetData, which skips data carrying the time already shown.
    m_UpdateTime = DirtyTime;
    Open();
    SetData(*DataManager::GetTopData());
}

void PublicViewingTopUI::OnDisable() {
    LiveScorePanel::OnDisable();
    // Zero stops the countdown in OnFrame, so no further request starts from there until SetData
    // sets an interval again.
    m_DBRequestTime = 0;
    m_UpdateTime = DirtyTime;
    for (const auto& row : m_ScoreUI) row->Init();
}

// The games

void PublicViewingTopUI::SetData(const TopData& data) {
    // Set before the early return, since polling has to go on even when an answer brings nothing
    // new.
    m_DBRequestTime = static_cast<float>(data.interval);
    if (data.time == m_UpdateTime || !data.update) return;
    m_UpdateTime = data.time;
    m_Day->SetText(data.GetDate());
    const auto games = GetAlignedGames(data);
    for (size_t i = 0; i < m_ScoreUI.size(); ++i) {
        // Rows without a game get null and hide themselves, both the gaps between the leagues and
        // those past the end.
        m_ScoreUI[i]->SetData(i < games.size() ? games[i] : nullptr);
    }
    m_NoGame->Owner().SetActive(data.games.empty());
    m_Day->Owner().SetActive(!data.trouble);
    m_Marquee->Owner().SetActive(data.trouble);
    if (data.trouble) m_Marquee->Initialize({data.GetDate(), data.troubleMessage});
}

std::vector<const TopGameData*> PublicViewingTopUI::GetAlignedGames(const TopData& data) {
    constexpr size_t rowsOfALeague = 3;
    const auto leagueOf = [](const TopGameData& game) {
        const LEAGUE_TYPE home = UtilSystem::GetLeagueType(game.Home().teamId);
        // A game between two leagues belongs to neither and counts as NONE.
        return home == UtilSystem::GetLeagueType(game.Visit().teamId) ? home : LEAGUE_TYPE::NONE;
    };
    std::vector<const TopGameData*> upper, lower, all;
    for (const TopGameData& game : data.games) {
        all.push_back(&game);
        (leagueOf(game) == leagueOf(data.games.front()) ? upper : lower).push_back(&game);
    }
    const bool isMixed = std::ranges::any_of(
        data.games, [&](const TopGameData& game) { return leagueOf(game) == LEAGUE_TYPE::NONE; });
    // A single inter-league game makes the grouping meaningless, so all games keep the order of
    // the data.
    if (isMixed || all.empty()) return all;
    // Pads the first league to three rows with nulls, so that the other starts in the fourth. Two
    // games and then three give rows 0 and 1, a gap at 2, and rows 3 to 5. The pointers lead into
    // data.games and are valid only as long as it is.
    upper.resize(std::max(upper.size(), rowsOfALeague));
    upper.insert(upper.end(), lower.begin(), lower.end());
    return upper;
}

void PublicViewingTopUI::OnFrame() {
    // At zero or below the countdown is at rest. After firing it stays there until an answer or a
    // failure sets it again, so requests from here don't pile up.
    if (m_DBRequestTime <= 0) return;
    m_DBRequestTime -= Time::Delta();
    if (m_DBRequestTime <= 0) StartRoutine(UpdateTopData());
}

Routine PublicViewingTopUI::UpdateTopData() {
    constexpr float untilAnotherTry = 10;
    const auto tryAgain = [this] { m_DBRequestTime = untilAnotherTry; };
    // A failed request sets the countdown to ten seconds, as no interval arrives with it and
    // polling would otherwise end.
    co_await DataManager::DBRequestTop(m_UpdateTime).WithSign().OrElse(tryAgain);
    SetData(*DataManager::GetTopData());
}

// Buttons

void PublicViewingTopUI::OnClickMisc(const Ref<Node>& obj) {
    const auto& overlay = GUIOverlayManager::I();
    if (obj->Name() == "help") {
        OpenPage("/publicviewing/help");
    } else if (obj->Name() == "fade") {
        // The background closes the panel only on a double tap. It returns here because
        // OnClickClose has its own sound and hides the panel itself.
        if (IsDoubleTap()) OnClickClose(obj);
        return;
    } else if (obj->Name() == "TeamRanking") {
        overlay->ShowPublicViewingTeamRanking();
    } else if (obj->Name() == "NoticeSetting") {
        ShowNoticeSetting();
    } else {
        const auto row = std::ranges::find_if(
            m_ScoreUI, [&](const auto& each) { return &each->Owner() == obj->Parent().Get(); });
        if (row == m_ScoreUI.end() || !(*row)->IsShowDetail()) return;
        overlay->ShowPublicViewingGame((*row)->GetGameID());
    }
    GuiSoundHelper::PlayOKSound();
    Hide();
}

void PublicViewingTopUI::ShowNoticeSetting() {
    // This panel hides right after the dialog is shown, so the dialog is given a callback that
    // brings it back.
    const auto reopen = [](int) { GUIOverlayManager::I()->ShowPublicViewingTop(); };
    GUIOverlayManager::I()->GetDialog<PublicViewingSettingDialog>()->Show(reopen);
}

void PublicViewingTopUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Hide();
}

}  // namespace game
