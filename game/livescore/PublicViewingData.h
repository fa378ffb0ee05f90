#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/livescore/PublicViewingCodes.h"

/// The real games of the day, as the server follows them. What a reply lacks stays as it was: see
/// JSONMerge. Times are Unix seconds; players' ids are 0 for nobody; in a game `team1` are the
/// visitors, who bat in the top halves, and `team2` is the home team.
namespace game::PublicViewing {

struct GameInfo {
    FIELDS(startAt, endAt, stadium, type, status, inning, top, balls, strikes, outs, batter, base1,
           base2, base3)

    GameStateType Status() const { return static_cast<GameStateType>(status); }
    GameType Type() const { return static_cast<GameType>(type); }
    bool IsShowDetail() const;  // there is something to follow
    bool IsCancelled() const;
    std::string GetStartTime(bool bDate) const;

    int64_t startAt = 0, endAt = 0;
    std::string stadium;
    int type = 0;
    int status = -1;
    int inning = 0;  // below 1: not begun
    bool top = false;
    int balls = 0, strikes = 0, outs = 0;
    int batter = 0, base1 = 0, base2 = 0, base3 = 0;
};

// The day

struct TopGameMessage {
    FIELDS(type, seq, breaking, speed, result, messages, battingResult, battingPosition)

    std::string GetPitchingString() const;  // "スライダー 132km/h 空振り"
    std::string GetMessage() const { return messages.empty() ? "" : messages.back(); }

    int type = 0;
    int seq = 0;  // number of the pitch
    int breaking = 0;
    int speed = 0;  // km/h; 0: not measured
    int result = 0;
    std::vector<std::string> messages;
    int battingResult = 0;  // 0: the at-bat goes on
    int battingPosition = 0;
};

struct TopPlayerData {
    FIELDS(type, name, era, saves, losses, wins, avg)

    TopPlayerView ViewType() const { return static_cast<TopPlayerView>(type); }
    std::string record() const;

    int type = 0;  // why he is named
    std::string name;
    std::string era;
    int saves = 0, losses = 0, wins = 0;
    std::string avg;
};

struct TopTeamData {
    FIELDS(teamId, runs, sayonara, players)

    std::string GetPlayerName(TopPlayerView view) const;

    int teamId = 0;
    int runs = 0;
    bool sayonara = false;  // won in the last half inning
    std::vector<TopPlayerData> players;
};

struct TopGameData {
    FIELDS(gameId, info, team1, team2, messages)

    const TopTeamData& Visit() const { return team1; }
    const TopTeamData& Home() const { return team2; }
    /// The news, and the last pitches, each in order.
    std::vector<std::string> GetGameMessages() const;
    std::vector<TopGameMessage> GetPitchingMessages() const;

    int64_t gameId = 0;
    GameInfo info;
    TopTeamData team1, team2;
    std::vector<TopGameMessage> messages;
};

struct TopData {
    FIELDS(date, time, interval, update, games, trouble, troubleMessage)

    std::string GetDate() const;

    int64_t date = 0;
    int64_t time = 0;     // the state of these data, for the next request
    int interval = 0;     // seconds until then; 0: none
    bool update = false;  // something has changed since
    std::vector<TopGameData> games;
    bool trouble = false;
    std::string troubleMessage;
};

// One game

struct GameInningData {
    FIELDS(inning, top, history)

    int inning = 0;
    bool top = false;
    std::vector<std::string> history;  // each play
};

struct GameScoreData {
    FIELDS(inning, type, score)

    bool IsDisplay() const { return type != 0; }
    bool IsBatsu() const { return type == 2; }     // wasn't played
    bool IsSayonara() const { return type == 3; }  // the game ended with it

    int inning = 0, type = 0, score = 0;
};

struct GamePlayerData {
    FIELDS(playerId, name, type, battingHand, pitchingHand, starting, playing, positions, lineup,
           active, pitchingIndex, era, innings, balls, hitsAllowed, strikeOuts, walks, runsAllowd,
           avg, atBats, hits, rbi)

    bool IsPitcher() const { return type == 0; }
    bool IsBatter() const { return lineup >= 1 && lineup <= 9; }
    std::string GetPositions() const;

    int playerId = 0;
    std::string name;
    int type = 0;
    int battingHand = 0, pitchingHand = 0;
    bool starting = false;
    bool playing = false;  // hasn't been replaced
    std::vector<int> positions;
    int lineup = 0;
    bool active = false;
    int pitchingIndex = 0;  // the team's first pitcher, its second …
    std::string era, innings;
    int balls = 0, hitsAllowed = 0, strikeOuts = 0, walks = 0, runsAllowd = 0;
    std::string avg;
    int atBats = 0, hits = 0, rbi = 0;
};

struct GameTeamData {
    FIELDS(teamId, scores, runs, hits, errors, sayonara, players)

    int teamId = 0;
    std::vector<GameScoreData> scores;
    int runs = 0, hits = 0, errors = 0;
    bool sayonara = false;
    std::vector<GamePlayerData> players;
};

struct GameDetailData {
    FIELDS(team1, team2)

    const GameTeamData& visit() const { return team1; }
    const GameTeamData& home() const { return team2; }
    std::string GetPlayerName(int playerId) const;
    int GetScore(int inning, bool top) const;

    GameTeamData team1, team2;
};

struct PitchingHistory {
    FIELDS(seq, breaking, speed, result, x, y)

    bool IsBreakingBall() const { return breaking != 1; }
    bool IsStrike() const { return result >= 4 && result <= 11; }
    bool IsBall() const { return result >= 1 && result <= 3; }
    bool IsInplay() const { return result == 12 || result == 13; }
    bool HasPlace() const { return x != 0 && y != 0; }
    int GetRerativeX() const { return x - 11; }  // from the middle of the strike zone, right
    int GetRerativeY() const { return y - 6; }   // and down

    int seq = 0, breaking = 0, speed = 0, result = 0, x = 0, y = 0;
};

struct GameCurrentPlayer {
    FIELDS(teamId, originalTeamId, name, img, hand)

    /// In an all-star game he wears that of his club.
    int GetUniformTeamId() const;

    int teamId = 0, originalTeamId = 0;
    std::string name;
    std::string img;  // on the image server; empty: none
    int hand = 0;
};

struct BatterRecord {
    FIELDS(seq, active, result, position)

    std::string record() const;

    int seq = 0;
    bool active = false;  // the present one
    int result = 0, position = 0;
};

struct GameCurrentBatterData : GameCurrentPlayer {
    FIELDS_OF(GameCurrentPlayer, lineup, avg, hr, rbi, records)

    int lineup = 0;
    std::string avg;
    int hr = 0, rbi = 0;
    std::vector<BatterRecord> records;  // today
};

struct GameCurrentPitcherData : GameCurrentPlayer {
    FIELDS_OF(GameCurrentPlayer, era, wins, losses, saves, balls, hitsAllowed, runsAllowd)

    std::string era;
    int wins = 0, losses = 0, saves = 0;
    int balls = 0, hitsAllowed = 0, runsAllowd = 0;  // today
};

struct GameAtBatResultData {
    FIELDS(result, direction, distance, type, position, outs, rbi)

    bool IsHit() const;
    bool IsFlyOut() const;
    /// -1 at the line to the left, 1 at that to the right.
    static float GetDirectionRate(int dir) { return (static_cast<float>(dir) - 13.5f) / 10.5f; }

    int result = 0;     // 0: none yet
    int direction = 0;  // 3 left … 24 right
    int distance = 0;   // below 1: not measured
    int type = 0;       // of the batted ball
    int position = 0;   // who played it
    int outs = 0, rbi = 0;
};

struct GameAtBatData {
    FIELDS(pitches, batter, pitcher, messages, result)

    std::vector<PitchingHistory> pitches;
    GameCurrentBatterData batter;
    GameCurrentPitcherData pitcher;
    std::vector<std::string> messages;  // shown one after another
    GameAtBatResultData result;
};

struct GameChatData {
    FIELDS(chatId, time, teamId, type, chat, stamp)

    int64_t chatId = 0, time = 0;
    int teamId = 0;  // for which it cheers
    int type = 0;
    std::string chat;
    int stamp = 0;
};

/// What a flag doesn't name has not changed since the times that were sent.
struct DetailGameData {
    FIELDS(interval, updateInfo, updatePlay, updateDetail, updateInning, timeInfo, timePlay,
           timeDetail, timeChat, timeInning, info, detail, play, inning, intervalChat, updateChat,
           chat, enableChat)

    const GameInningData* GetCurInningData() const { return GetInningData(info.inning, info.top); }
    const GameInningData* GetInningData(int number, bool top) const;  // null: none

    int interval = 0;
    bool updateInfo = false, updatePlay = false, updateDetail = false, updateInning = false;
    int64_t timeInfo = 0, timePlay = 0, timeDetail = 0, timeChat = 0, timeInning = 0;
    GameInfo info;
    GameDetailData detail;
    GameAtBatData play;
    std::vector<GameInningData> inning;
    int intervalChat = 0;  // seconds between two posts
    bool updateChat = false;
    std::vector<GameChatData> chat;
    bool enableChat = false;
};

struct ChatCallbackData {
    FIELDS(chatId)

    int64_t chatId = 0;
};

// Notices

struct NoticeDetailData {
    FIELDS(type, gameId, info, team1, team2, messages)

    NoticeGameType GetNoticeType() const { return static_cast<NoticeGameType>(type); }
    const TopTeamData& visit() const { return team1; }
    const TopTeamData& home() const { return team2; }
    bool IsCancelled() const { return info.IsCancelled(); }
    std::string GetDetailText() const;

    int type = 0;
    int64_t gameId = 0;
    GameInfo info;
    TopTeamData team1, team2;
    std::vector<std::string> messages;

private:
    std::string GetEndText() const;
};

struct NoticeData {
    FIELDS(time, interval, update, notice)

    bool HasNoticeData() const { return !notice.empty(); }

    int64_t time = 0;
    int interval = 0;
    bool update = false;
    std::vector<NoticeDetailData> notice;
};

// Standings

struct TeamRankTargetData {
    FIELDS(teamId, wins, losses, ties)

    int teamId = 0, wins = 0, losses = 0, ties = 0;
};

struct TeamRankDetailData {
    FIELDS(rank, teamId, games, wins, losses, ties, pct, gb, magic, champion, targets)

    int rank = 0, teamId = 0, games = 0, wins = 0, losses = 0, ties = 0;
    std::string pct, gb;
    int magic = 0;
    bool champion = false;
    std::vector<TeamRankTargetData> targets;  // against each other team
};

struct TeamRankData {
    FIELDS(time, central, pacific, inter)

    std::string GetDate() const;

    int64_t time = 0;
    std::vector<TeamRankDetailData> central, pacific, inter;
};

}  // namespace game::PublicViewing
