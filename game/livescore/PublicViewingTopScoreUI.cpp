/*
 * Shows one game as a row that changes with the game's state: starting time and players before it,
 * live play during it, score and players after it. SetData picks the parts to show through
 * SetState, fills them with the handler for that state, and only then stores the game in
 * m_cacheData. The live handler depends on that order, since it compares the new data with the
 * cache to decide what to animate and what to simply redraw. Pitches and news run as named
 * routines, so that an update can stop those still under way.
 */
#include "game/livescore/PublicViewingTopScoreUI.h"

#include <algorithm>

#include "game/data/UtilCommonString.h"
#include "game/livescore/PublicViewingPicture.h"
#include "game/livescore/PublicViewingUtil.h"

namespace game {

COMPONENT(PublicViewingTopScoreUI)

using PublicViewing::GameStateType;
using PublicViewing::TopTeamData;
using PublicViewing::Util;

namespace {

constexpr Colour Cyan{0.35f, 0.9f, 1, 1};
constexpr float MessageSeconds = 4.5f, PauseSeconds = 0.3f;

const char* GetWinLoseSaveMark(PublicViewing::TopPlayerView type) {
    using enum PublicViewing::TopPlayerView;
    return type == Winner ? "Kachi" : type == Loser ? "Make" : type == Saver ? "Save" : "";
}

}  // namespace

void PublicViewingTopScoreUI::OnDisable() {
    // The text is cleared together with the flattened panel so that the two agree. SetResultInfo
    // ignores a text equal to the current one, so a leftover text could keep the same news from
    // opening the panel again.
    m_ResultInfo->SetText("");
    m_ResultInfoParent->Owner().SetLocalScale({1, 0, 1});
}

void PublicViewingTopScoreUI::Init() {
    // With null, SetData hides the row and returns before it touches the cache, so the remaining
    // state is reset by hand below.
    SetData(nullptr);
    // Zero differs from the id of the next real team, so ShowLogos draws the logo again even if
    // the same team returns.
    m_Left.m_TeamID = m_Right.m_TeamID = 0;
    m_Runners->Stop();
    m_prevTime = -1;
    m_cacheData = {};
}

void PublicViewingTopScoreUI::SetData(const Game* game) {
    m_isShown = game && game->info.Status() != GameStateType::None;
    Owner().SetActive(m_isShown);
    if (!m_isShown) return;
    // The cache belongs to the game shown before. Comparing against another game would animate
    // changes that never happened, so everything remembered is dropped first.
    if (game->gameId != m_cacheData.gameId) {  // another one took this row
        m_cacheData = {};
        // A negative time turns animation off for the first live update, which also makes
        // UpdatePitches rebuild its list instead of adding to the other game's pitches.
        m_prevTime = -1;
        m_MessageShowCount = 0;
        StopRoutines("GameMessages");
        SetResultInfo("");
        for (TeamUI* team : {&m_Left, &m_Right}) {
            team->m_PlayerName->SetText("");
            team->m_PlayerRecord->SetText("");
        }
    }
    const GameStateType state = game->info.Status();
    SetState(state);
    switch (state) {
        case GameStateType::Schedule:
        case GameStateType::Stamen:
        case GameStateType::Late:
            SetGameSchedule(*game);
            break;
        case GameStateType::Playing:
        case GameStateType::Suspend:
            SetGamePlaying(*game);
            break;
        case GameStateType::Result:
        case GameStateType::Called:
            SetGameResult(*game);
            break;
        case GameStateType::CanceledBefour:
        case GameStateType::CanceledAfter:
            SetGameCanceled(*game);
            break;
        case GameStateType::None:
        case GameStateType::Other:
            break;
    }
    // Stored last, because the handlers above still need the previous data. The message count on
    // the next line follows the same rule: SetGamePlaying reads the old count to tell which news
    // are new.
    m_cacheData = *game;
    m_MessageShowCount = game->GetGameMessages().size();
}

void PublicViewingTopScoreUI::SetState(GameStateType state) {
    // A suspended game counts as one in play and keeps the live parts. It differs in that the
    // state label shows as well, at a position of its own.
    const bool isSuspended = state == GameStateType::Suspend;
    const bool isPlaying = state == GameStateType::Playing || isSuspended;
    const bool hasEnded = state == GameStateType::Result || state == GameStateType::Called;
    const bool isCancelled =
        state == GameStateType::CanceledBefour || state == GameStateType::CanceledAfter;
    const bool isAhead = state == GameStateType::Schedule || state == GameStateType::Stamen ||
                         state == GameStateType::Late;
    m_PlayingParent->SetActive(isPlaying);
    m_Info->Owner().SetActive(isAhead || isCancelled);
    m_GameInfo->Owner().SetActive(isAhead || isCancelled || hasEnded || isSuspended);
    m_GameInfo->Owner().SetLocalPosition(isSuspended ? m_GameInfoSuspendPos : m_GameInfoInitPos);
    m_GameInfo->SetText(Util::GetGameStateTypeString(static_cast<int>(state)));
    m_GameInfo->SetColour(hasEnded ? Colour::Yellow : Cyan);
    m_PlayersDataParent->SetActive(isAhead || hasEnded);
    m_Bar->Owner().SetActive(isPlaying || hasEnded);
    for (TeamUI* team : {&m_Left, &m_Right}) {
        team->m_Score->Owner().SetActive(isPlaying || hasEnded);
        // Off for both teams by default; SetInning turns on the one at bat when the game is in
        // play.
        team->m_OffenceBar->SetActive(false);
        team->m_PlayerName->Owner().SetActive(isPlaying);
        team->m_PlayerRecord->Owner().SetActive(isPlaying);
    }
    // No state meets both conditions. One that meets neither, such as Other, keeps the background
    // it had.
    if (isPlaying) m_BG->SetSprite("During_play");
    if (isAhead || hasEnded || isCancelled) m_BG->SetSprite("End_play");
}

// Before and after the game

void PublicViewingTopScoreUI::SetGameSchedule(const Game& game) {
    m_Info->SetText(game.info.GetStartTime(false));
    ShowLogos(game);
    ShowPlayers(m_PlayersDataHome, game.Home());
    ShowPlayers(m_PlayersDataVisit, game.Visit());
}

void PublicViewingTopScoreUI::SetGameResult(const Game& game) {
    // Reuses the schedule display for logos and player lists. The starting time it also writes
    // stays out of sight, as SetState has switched m_Info off for a finished game.
    SetGameSchedule(game);
    // SetScore paints both scores white, so the winner's yellow has to come after it. A tie leaves
    // both white.
    SetScore(m_Left, game.Home());
    SetScore(m_Right, game.Visit());
    if (game.Home().runs == game.Visit().runs) return;
    (game.Home().runs > game.Visit().runs ? m_Left : m_Right).m_Score->SetColour(Colour::Yellow);
}

void PublicViewingTopScoreUI::SetGameCanceled(const Game& game) {
    m_Info->SetText("中止");
    ShowLogos(game);
}

void PublicViewingTopScoreUI::ShowPlayers(TeamPlayerData& list, const TopTeamData& team) {
    list.m_TeamName->SetText(
        fmt::format("【{}】", UtilCommonString::GetTeamShortName(team.teamId)));
    for (size_t i = 0; i < list.m_Player.size(); ++i) {
        const PlayerData& line = list.m_Player[i];
        // Lines without a player are hidden and skipped, so the list is never read past its end.
        line.m_ParentObj->SetActive(i < team.players.size());
        if (i >= team.players.size()) continue;
        const PublicViewing::TopPlayerData& player = team.players[i];
        line.m_PlayerName->SetText(player.name);
        line.m_Record->SetText(
            fmt::format("{}勝{}敗{}S {}", player.wins, player.losses, player.saves, player.era));
        // A player who is neither winner, loser nor saver gets an empty sprite name, which
        // replaces the mark of whoever had this line before.
        line.m_Mark->SetSprite(GetWinLoseSaveMark(player.ViewType()));
    }
}

// What all have

void PublicViewingTopScoreUI::ShowLogos(const Game& game) {
    const auto show = [](TeamUI& team, int teamId) {
        // The exchange stores the new id and returns the old one, so the logo is requested only
        // when the team changes and not on every update.
        if (std::exchange(team.m_TeamID, teamId) != teamId) {
            PublicViewingPicture::ShowLogo(team.m_Logo, teamId);
        }
    };
    show(m_Left, game.Home().teamId);
    show(m_Right, game.Visit().teamId);
}

void PublicViewingTopScoreUI::SetScore(TeamUI& team, const TopTeamData& data) const {
    // A walk-off win adds an "x" to the score: 5 runs become "5x".
    team.m_Score->SetText(std::to_string(data.runs) + (data.sayonara ? "x" : ""));
    team.m_Score->SetColour(Colour::White);
}

// The game

void PublicViewingTopScoreUI::SetGamePlaying(const Game& game) {
    constexpr double whileItIsFresh = 60;  // seconds
    const PublicViewing::GameInfo &info = game.info, &before = m_cacheData.info;
    const double now = Time::RealNow();
    const bool isKnown = m_cacheData.gameId != 0;
    // Changes are animated only if this game was last drawn in play less than 60 seconds ago.
    // After 45 seconds they play out; after 90, or on the first showing, the row jumps to the
    // present state.
    const bool bAnimation = isKnown && m_prevTime >= 0 && now - m_prevTime < whileItIsFresh;
    // Pitches and runners are animated only within one half inning, because bases and batting side
    // start afresh with the next. The count needs no such limit and uses bAnimation alone.
    const bool isSameHalf = !isKnown || (before.inning == info.inning && before.top == info.top);
    // Set after bAnimation has been worked out; any earlier, the elapsed time would always be
    // zero.
    m_prevTime = now;

    ShowLogos(game);
    SetScore(m_Left, game.Home());
    SetScore(m_Right, game.Visit());
    m_Stadium->SetText(info.stadium);
    SetInning(info.inning, info.top);
    UpdatePitches(game, bAnimation && isSameHalf);
    ShowPlayer(m_Left, game.Home());
    ShowPlayer(m_Right, game.Visit());
    m_Count->SetCount(info.balls, info.strikes, info.outs, bAnimation);

    // News that have been shown come again with the next batter.
    std::vector<std::string> news = game.GetGameMessages();
    const bool isNewBatter = before.batter != info.batter || before.inning != info.inning;
    // With three messages shown and five received, the same batter brings the last two, a new
    // batter or inning all five. The minimum keeps the erase in range should the list have become
    // shorter.
    const size_t shown = isNewBatter ? 0 : std::min(m_MessageShowCount, news.size());
    news.erase(news.begin(), news.begin() + static_cast<std::ptrdiff_t>(shown));
    // News still running from the last update are cut off, so two routines never write to the same
    // label. The new one starts even with an empty list, and then merely clears what was left
    // standing.
    StopRoutines("GameMessages");
    if (Running()) StartRoutine(ShowGameMessages(std::move(news)), "GameMessages");
    UpdateRunners(game, bAnimation && isSameHalf);
}

void PublicViewingTopScoreUI::SetInning(int inning, bool bTop) {
    m_Inning->SetText(Util::GetInningText(inning, bTop));
    // The home team is on the left and bats in the bottom half, the visitors on the right in the
    // top half.
    m_Left.m_OffenceBar->SetActive(!bTop);
    m_Right.m_OffenceBar->SetActive(bTop);
}

void PublicViewingTopScoreUI::ShowPlayer(TeamUI& team, const TopTeamData& data) {
    if (data.players.empty()) return;
    team.m_PlayerName->SetText(data.players.front().name);
    team.m_PlayerRecord->SetText(data.players.front().record());
}

void PublicViewingTopScoreUI::UpdateRunners(const Game& game, bool bAnimation) {
    const PublicViewing::GameInfo& now = game.info;
    // The bases are set to the present state in either case; Follow then gets the cached and the
    // new state to show the way between them.
    m_Runners->SetRunners({now.base1, now.base2, now.base3});
    if (!bAnimation) return m_Runners->Stop();
    // The runs come from the side now at bat. As animation requires the same half inning, both
    // scores belong to one team: visitors going from 2 to 4 in the top half give 2.
    m_Runners->Follow(m_cacheData.info, now,
                      now.top ? game.Visit().runs - m_cacheData.Visit().runs
                              : game.Home().runs - m_cacheData.Home().runs);
}

// Pitches

void PublicViewingTopScoreUI::UpdatePitches(const Game& game, bool bAnimation) {
    const auto pitches = game.GetPitchingMessages();
    const auto before = m_cacheData.GetPitchingMessages();
    const auto isSame = [](const auto& a, const auto& b) {
        return a.GetPitchingString() == b.GetPitchingString();
    };
    // The list is continued only if it has grown and still begins with the pitches already shown.
    // The size test comes first, as std::equal would otherwise read past the end of a shorter
    // list. Two known pitches followed by two more animate just the last two; a list of equal
    // length, a corrected pitch or a new batter's shorter list is rebuilt at once.
    const bool isContinued = bAnimation && pitches.size() > before.size() &&
                             std::equal(before.begin(), before.end(), pitches.begin(), isSame);
    if (!isContinued) {
        ClearPitchinInfo();
        for (const auto& pitch : pitches) AddPitchingInfo(pitch.GetPitchingString());
        return;
    }
    std::vector<std::string> fresh;
    for (const auto& pitch : pitches) {
        // New pitches are told by their sequence number, not by their text, since two pitches may
        // well read the same.
        const bool isKnown =
            std::ranges::any_of(before, [&](const auto& known) { return known.seq == pitch.seq; });
        if (!isKnown) fresh.push_back(pitch.GetPitchingString());
    }
    StartRoutine(SetPitchingInfo(std::move(fresh)), "PitchingInfo");
}

void PublicViewingTopScoreUI::ClearPitchinInfo() {
    // The routine has to stop before the lines are emptied, or it would go on adding old pitches
    // to the new list.
    StopRoutines("PitchingInfo");
    for (const PitchingInfo& line : m_PitchingInfo) line.m_BG->Owner().SetActive(false);
    m_pitchCount = 0;
}

void PublicViewingTopScoreUI::AddPitchingInfo(const std::string& text) {
    ++m_pitchCount;
    // Copies from the bottom up, so that each line is read before it is overwritten; the oldest
    // drops out. At least one line must exist, as size() - 1 would wrap around for none.
    for (size_t i = m_PitchingInfo.size() - 1; i > 0; --i) {
        const PitchingInfo &line = m_PitchingInfo[i], &above = m_PitchingInfo[i - 1];
        line.m_Text->SetText(above.m_Text->Text());
        line.m_Num->SetText(above.m_Num->Text());
        line.m_BG->SetSprite(above.m_BG->Sprite());
        line.m_BG->Owner().SetActive(above.m_BG->Owner().Active());
    }
    const PitchingInfo& newest = m_PitchingInfo.front();
    newest.m_BG->Owner().SetActive(true);
    // The backgrounds alternate by pitch number, odd ones getting "History2". The sprite moves
    // down with its line, so a pitch keeps its colour.
    newest.m_BG->SetSprite(m_pitchCount % 2 == 0 ? "History1" : "History2");
    newest.m_Text->SetText(text);
    newest.m_Num->SetText(std::to_string(m_pitchCount));
}

/// One after another, each with its clip.
Routine PublicViewingTopScoreUI::SetPitchingInfo(std::vector<std::string> texts) {
    for (const std::string& text : texts) {
        AddPitchingInfo(text);
        const Ref<ClipPlayer> player = m_PitchingInfo.front().m_BG->Get<ClipPlayer>();
        if (!player || !player->Play("PublicViewingTopUI_PitchingInfo")) continue;
        Wait end = player->Ended();
        co_await end;
    }
}

// News

Routine PublicViewingTopScoreUI::ShowGameMessages(std::vector<std::string> texts) {
    for (const std::string& text : texts) {
        SetResultInfo(text);
        co_await Seconds(MessageSeconds);
        SetResultInfo("");
        co_await Seconds(PauseSeconds);
    }
    co_await NextFrame();
    SetResultInfo("");
}

void PublicViewingTopScoreUI::SetResultInfo(const std::string& text) {
    // An unchanged text must not start a clip again; clearing an already empty panel therefore
    // does nothing.
    if (text == m_ResultInfo->Text()) return;
    m_ResultInfo->SetText(text);
    m_ResultInfoParent->Play(text.empty() ? "PublicViewingTopUI_ResultInfoOut"
                                          : "PublicViewingTopUI_ResultInfoIn");
}

}  // namespace game
