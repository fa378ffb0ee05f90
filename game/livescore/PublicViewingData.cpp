/*
 * Answers questions about the records of the live scores: finds a player, a score or a half inning
 * in them, and turns codes and figures into the texts that are shown. The searches go through the
 * lists from the front and take the first match; where nothing fits they give an empty text, 0 or
 * null instead of failing. Nothing here changes a record, so the results follow whatever the last
 * reply has left in it.
 */
#include "game/livescore/PublicViewingData.h"

#include <algorithm>

#include "game/app/UtilSystem.h"
#include "game/data/UtilCommonString.h"
#include "game/livescore/PublicViewingUtil.h"

namespace game::PublicViewing {

namespace {

std::string Bracketed(int teamId) {
    return fmt::format("【{}】", UtilCommonString::GetTeamShortName(teamId));
}

}  // namespace

bool GameInfo::IsShowDetail() const {
    using enum GameStateType;
    // A status outside this list, such as either kind of cancellation, leaves nothing to open.
    const GameStateType shown[] = {Stamen, Playing, Result, Called, Late, Suspend};
    return std::ranges::find(shown, Status()) != std::end(shown);
}

bool GameInfo::IsCancelled() const {
    return Status() == GameStateType::CanceledBefour || Status() == GameStateType::CanceledAfter;
}

std::string GameInfo::GetStartTime(bool bDate) const {
    return UtilSystem::GetDateTimeString(startAt, bDate, true);
}

// The day

std::string TopGameMessage::GetPitchingString() const {
    // An unmeasured speed reads "-km/h". On the pitch that ends the at-bat the outcome of the
    // at-bat takes the place of the pitch's own result.
    return fmt::format("{} {}km/h {}", Util::GetPitchBrakinString(breaking),
                       speed == 0 ? "-" : std::to_string(speed),
                       battingResult != 0 ? Util::GetAtBatText(battingResult, battingPosition)
                                          : std::string(Util::GetPitchingResult(result)));
}

// Only the views Pitcher and Batter have a figure here; somebody named for another reason, such as
// the winner or the saver, gets an empty text.
std::string TopPlayerData::record() const {
    if (name.empty()) return "";
    if (ViewType() == TopPlayerView::Pitcher) return "防 " + era;
    return ViewType() == TopPlayerView::Batter ? "打 " + avg : "";
}

// When several players have the same role, only the first is named.
std::string TopTeamData::GetPlayerName(TopPlayerView view) const {
    const auto found = std::ranges::find(players, view, &TopPlayerData::ViewType);
    return found == players.end() ? "" : found->name;
}

std::vector<std::string> TopGameData::GetGameMessages() const {
    std::vector<std::string> texts;
    for (const TopGameMessage& message : messages) {
        if (message.type != static_cast<int>(TopMessageType::Game)) continue;
        // A message without text still adds an empty entry, so the list has one entry for each
        // news item. The first text is taken here, whereas GetMessage takes the last.
        texts.push_back(message.messages.empty() ? "" : message.messages.front());
    }
    return texts;
}

std::vector<TopGameMessage> TopGameData::GetPitchingMessages() const {
    std::vector<TopGameMessage> pitches;
    // These are copies in their old order, which stay valid when a later reply overwrites the
    // messages.
    std::ranges::copy_if(messages, std::back_inserter(pitches), [](const TopGameMessage& message) {
        return message.type == static_cast<int>(TopMessageType::Pitching);
    });
    return pitches;
}

std::string TopData::GetDate() const {
    return Util::GetDateText(date);
}

// One game

std::string GamePlayerData::GetPositions() const {
    std::string names;
    // The names are joined without a separator, in the order in which the positions are listed.
    for (const int position : positions) names += Util::GetPositionName(position, true);
    return names;
}

std::string GameDetailData::GetPlayerName(int playerId) const {
    // Both teams are searched, so the caller needn't know the side. An id that neither list
    // contains gives an empty name.
    for (const GameTeamData* team : {&team1, &team2}) {
        const auto found = std::ranges::find(team->players, playerId, &GamePlayerData::playerId);
        if (found != team->players.end()) return found->name;
    }
    return "";
}

int GameDetailData::GetScore(int inning, bool top) const {
    const auto& scores = (top ? team1 : team2).scores;
    const auto found = std::ranges::find(scores, inning, &GameScoreData::inning);
    // An inning that isn't listed gives 0, just like one without runs, so the caller can't tell
    // them apart by this.
    return found == scores.end() ? 0 : found->score;
}

int GameCurrentPlayer::GetUniformTeamId() const {
    // Only 1 to 12 count as a club of origin: 5 gives 5, while the initial 0 falls back to teamId.
    return originalTeamId >= 1 && originalTeamId <= 12 ? originalTeamId : teamId;
}

std::string BatterRecord::record() const {
    return Util::GetAtBatText(result, position);
}

bool GameAtBatResultData::IsHit() const {
    return Util::IsHit(result);
}

bool GameAtBatResultData::IsFlyOut() const {
    return Util::IsFlyOut(result);
}

// Both the number and the half must match. The pointer leads into the inning list, so it mustn't
// be kept beyond the next reply for this game.
const GameInningData* DetailGameData::GetInningData(int number, bool top) const {
    const auto found = std::ranges::find_if(inning, [&](const GameInningData& half) {
        return half.inning == number && half.top == top;
    });
    return found == inning.end() ? nullptr : &*found;
}

// Notices

std::string NoticeDetailData::GetDetailText() const {
    // There is no default branch: a type code that the enum doesn't know also ends in the empty
    // text below.
    switch (GetNoticeType()) {
        case NoticeGameType::EndGame:
            return GetEndText();
        case NoticeGameType::AddScore:
            return messages.empty() ? "" : messages.back();
        case NoticeGameType::StartingMember:
            // The home team and its starter are named first, the visitors after them.
            return fmt::format("スターティングメンバー発表 {}{} {}{}", Bracketed(team2.teamId),
                               team2.GetPlayerName(TopPlayerView::NorticeStarter),
                               Bracketed(team1.teamId),
                               team1.GetPlayerName(TopPlayerView::NorticeStarter));
        case NoticeGameType::NONE:
            break;
    }
    return "";
}

std::string NoticeDetailData::GetEndText() const {
    // A cancelled game has no winner to name, so the name of its state is the whole text.
    if (IsCancelled()) return std::string(Util::GetGameStateTypeString(info.status));
    // On a tie this picks team2 as the winner, which does no harm because the check for equal runs
    // returns before the names are used.
    const TopTeamData& winner = team1.runs > team2.runs ? team1 : team2;
    const TopTeamData& loser = team1.runs > team2.runs ? team2 : team1;
    const std::string won = winner.GetPlayerName(TopPlayerView::Winner);
    const std::string lost = loser.GetPlayerName(TopPlayerView::Loser);
    const std::string saved = winner.GetPlayerName(TopPlayerView::Saver);
    // Without both pitchers the short text has to do. A missing saver merely drops the "S:" part:
    // at 4 to 2 for team1 without one, team1 is named with its winning pitcher, then team2 with
    // its losing one.
    if (team1.runs == team2.runs || won.empty() || lost.empty()) return "試合終了";
    return fmt::format("試合終了 {} 勝:{}{} {} 敗:{}", Bracketed(winner.teamId), won,
                       saved.empty() ? "" : " S:" + saved, Bracketed(loser.teamId), lost);
}

std::string TeamRankData::GetDate() const {
    return Util::GetDateText(time);
}

}  // namespace game::PublicViewing
