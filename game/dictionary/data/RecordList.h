/*
 * Holds a season of one player in one club, with batting and pitching figures side by side. FIELDS
 * names what is read from the reply, Lines gives the figures as texts, and isShow tells which of
 * the two records the reply had.
 */
#pragma once

#include <string>
#include <vector>

#include "game/Game.h"

namespace game {
// A declaration is enough here, since the header only takes it by reference.
class JSONElement;
}

namespace game::PlayersDictionary {

/// Figures of a season. Rates come as texts.
struct BatterRecord {
    // The order here doesn't matter to the table, which follows Lines. A new figure needs an entry
    // in both to be read and shown.
    FIELDS(games, appearance, atBats, avg, runs, obp, slg, ops, risp, hits, doubles, triples,
           homeruns, walks, intentionalWalks, hbp, stolenBases, sacrificeHits, sacrificeFlies,
           strikeOuts, gdp)

    /// In the order of the table's lines.
    std::vector<std::string> Lines() const;

    // Set by RecordList::Deserialize, not by the reading of the fields.
    bool isShow = false;  // he has batted
    int games = 0, appearance = 0, atBats = 0;
    std::string avg;
    int runs = 0;
    std::string obp, slg, ops, risp;
    int hits = 0, doubles = 0, triples = 0, homeruns = 0;
    int walks = 0, intentionalWalks = 0, hbp = 0;
    int stolenBases = 0, sacrificeHits = 0, sacrificeFlies = 0;
    int strikeOuts = 0, gdp = 0;
};

struct PitcherRecord {
    FIELDS(games, innings, era, started, complete, shutouts, winningPercentage, wins, losses, holds,
           saves, strikeOutsThrown, hitsAllowed, walksAllowed, whip, earnedRunsAllowed, runsAllowed,
           oba, wildPitches, kbb)

    std::vector<std::string> Lines() const;

    bool isShow = false;  // he has pitched
    int games = 0;
    // innings is a text like the rates, so it can't be added up without being parsed first.
    std::string innings, era;
    int started = 0, complete = 0, shutouts = 0;
    std::string winningPercentage;
    int wins = 0, losses = 0, holds = 0, saves = 0;
    int strikeOutsThrown = 0, hitsAllowed = 0, walksAllowed = 0;
    std::string whip;
    int earnedRunsAllowed = 0, runsAllowed = 0;
    std::string oba;
    int wildPitches = 0;
    std::string kbb;
};

/// A year of a player in a club.
struct RecordList {
    // Read a season through Deserialize and not by the fields alone, or isShow stays false in both
    // records.
    FIELDS(year, teamId, batter, pitcher)

    void Deserialize(const JSONElement& element);

    int year = 0;
    int teamId = 0;
    BatterRecord batter;
    PitcherRecord pitcher;
};

}  // namespace game::PlayersDictionary
