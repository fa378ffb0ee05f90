/*
 * Plays one match of the cup back on top of the current scene. Open adds the replay scene on first
 * use and then waits on an answer that doubles as the finish callback. Load fetches the plays,
 * fills the board while the screen is still covered, and lets the team view start the timer. The
 * back buttons of both views and a failed request end in the same EndCallback.
 */
#include "game/cups/replay/RegularTournament_ReplayRoot.h"

#include <algorithm>

#include "game/app/SoundCalls.h"
#include "game/cups/soc/RegularTournament_UI.h"
#include "game/ui/Ask.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(RegularTournament_ReplayRoot)

namespace {

const SOCTop_Data::BattleResult* FindResult(const SOCTop_Data::Battle& battle, int id) {
    const auto found = std::ranges::find(battle.battleResults, id, &SOCTop_Data::BattleResult::id);
    return found == battle.battleResults.end() ? nullptr : &*found;
}

}  // namespace

void RegularTournament_ReplayRoot::OnWake() {
    WholeReplay::OnWake();
    m_ReplayUI->SetBackButtonCallback([this] { EndCallback(); });
    m_SetUI->SetBackButtonCallback([this] { EndCallback(); });
}

Routine RegularTournament_ReplayRoot::Open(Match match) {
    // Checked before the screen is covered, so an unknown id leaves nothing to uncover. Load
    // relies on it too when it dereferences FindResult for the same match.
    if (!FindResult(match.battle, match.battleId)) co_return;
    co_await CoverScreen();
    if (!s_ReplayRoot) {
        s_ReplayRoot =
            co_await World::AddScene<RegularTournament_ReplayRoot>("RegularTournament_Replay");
    }
    const Answer<> ended;
    s_ReplayRoot->StartLoadAndShow(match, ended);
    co_await ended;
}

void RegularTournament_ReplayRoot::StartLoadAndShow(const Match& match,
                                                    Action finishReplayCallback) {
    Begin(std::move(finishReplayCallback));
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    Owner().SetActive(true);
    // The scene outlives a replay, so the board would show the previous match until Load has set
    // it up again.
    m_ReplayUI->Owner().SetActive(false);
    StartRoutine(Load(match));
}

Routine RegularTournament_ReplayRoot::Load(Match match) {
    const int home = match.battle.Home().userId;
    const auto end = [this] { EndCallback(); };
    const JSONElement reply =
        co_await Ask<DBRequest_SOC_Replay>(match.battleId, home, match.referrer).OrElse(end);
    ReplayData::Deserialize(m_cData, reply);
    m_ReplayUI->Owner().SetActive(true);
    m_ReplayUI->Setup(match.battle, m_cData);
    Init();
    SoundCalls::PlayBGMById(Music(), 1);
    UncoverScreen();
    m_SetUI->Show(
        m_cData, match.battle, *FindResult(match.battle, match.battleId), [this] { StartTimer(); },
        match.showWin, GaugeTotalMax());
    SetHeader(match);
}

void RegularTournament_ReplayRoot::SetHeader(const Match& match) {
    const auto cup = World::FindType<RegularTournament_UI>();
    // If the cup's own view is loaded its header is copied; the title and date of the match count
    // elsewhere.
    m_HeaderTitle->SetText(cup ? cup->HeaderTitle()->Text() : match.title);
    m_HeaderDate->SetText(cup ? cup->HeaderDate()->Text() : match.date);
}

void RegularTournament_ReplayRoot::Hide() {
    SoundCalls::PlayBGMById("soc_top", 1);
    // First: whoever hears of the end may hide it again.
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::NONE, nullptr);
    WholeReplay::Hide();
}

}  // namespace game
