/*
 * Turns the server's reply into a ReplayData, or makes up a match for an event. Deserialize
 * empties the old data, reads the plain fields and then walks the nested lists by side, inning and
 * key with ForEachSide and ForEachNumber, which drop whatever is out of range. Whether a half has
 * an entry in `detail` matters to the code that plays it back: a missing entry ends the match, an
 * empty one is a half without plays.
 */
#include "game/playback/ReplayData.h"

#include <charconv>
#include <climits>
#include <functional>
#include <utility>

#include "engine/data/Random.h"
#include "game/data/UtilJSON.h"

namespace game::Baseball::Pennant {

namespace {

/// Calls `read` with both sides' parts of a list, as far as they are there.
void ForEachSide(const JSONElement& list,
                 const std::function<void(int, const JSONElement&)>& read) {
    // Reads two sides at most, so `side` can index the pairs directly. A missing list or part
    // means no call, and the defaults stay.
    for (int side = 0; side < 2; ++side) {
        if (const JSONElement part = list ? list.get(side) : JSONElement()) read(side, part);
    }
}

/// Calls `read` with the members whose key is a number from `first` to `last`.
void ForEachNumber(const JSONElement& object, int first, int last,
                   const std::function<void(int number, const std::string& key)>& read) {
    for (const std::string& key : object.getKeys()) {
        int number = 0;
        const auto [end, error] = std::from_chars(key.data(), key.data() + key.size(), number);
        // The whole key must be a number: \"12\" passes, \"12a\" stops before its end, and a
        // number too big for an int gives an error.
        const bool isNumber = error == std::errc() && end == key.data() + key.size();
        if (isNumber && number >= first && number <= last) read(number, key);
    }
}

void ReadInnings(BattleData::Sides<BattleData::Innings>& innings, const JSONElement& list) {
    ForEachSide(list, [&](int side, const JSONElement& part) {
        ForEachNumber(part, 1, 9, [&](int inning, const std::string& key) {
            // Inning 1 is stored at index 0. The range 1 to 9 given above keeps the index inside
            // the array.
            UtilJSON::GetInt(innings[side][inning - 1], key, part);
        });
    });
}

Lineup ReadLineup(const JSONElement& element) {
    auto lineup = UtilJSON::Deserialize<Lineup, Profile>(element);
    // The card's own data is nested one level deeper than the rest of the line-up entry, so it
    // takes a second read.
    if (const JSONElement chara = element.getElement("chara")) {
        UtilJSON::Deserialize(lineup.charaData, chara);
    }
    return lineup;
}

Detail ReadDetail(const JSONElement& element) {
    auto play = UtilJSON::Deserialize<Detail>(element);
    // These three have other names in the reply than in the struct, so they are read by hand.
    UtilJSON::GetInt(play.outCount, "out", element);
    UtilJSON::GetInt(play.eventNo, "event", element);
    UtilJSON::GetInt(play.addScore, "add", element);
    return play;
}

Point ReadPoint(const JSONElement& element) {
    auto point = UtilJSON::Deserialize<Point>(element);
    UtilJSON::GetInt(point.eventPt, "event", element);
    // basePt has 64 bits, unlike eventPt, hence the other getter.
    UtilJSON::GetLong(point.basePt, "base", element);
    return point;
}

std::vector<std::string> ReadLines(const JSONElement& list) {
    std::vector<std::string> lines;
    for (int i = 0; list && i < list.getCount(); ++i) lines.push_back(list.getValueString(i));
    return lines;
}

/// The abilities of a side by what they belong to, each group with a heading.
std::vector<std::string> ReadAbilityGroups(const JSONElement& side) {
    constexpr std::pair<const char*, const char*> groups[] = {
        {"team", "チームアビリティ"}, {"player", "選手アビリティ"}, {"special", "スペシャル"}};
    std::vector<std::string> lines;
    for (const auto& [key, title] : groups) {
        const JSONElement group = side.getElement(key);
        // An absent group adds nothing. One that is there without texts gets no heading, but still
        // its spacer line.
        if (!group) continue;
        const std::vector<std::string> texts = ReadLines(group);
        if (!texts.empty()) lines.push_back(fmt::format("[ffff00]{}[-]", title));
        lines.insert(lines.end(), texts.begin(), texts.end());
        lines.push_back(" ");
    }
    return lines;
}

void ReadAbilities(BattleData& battle, const JSONElement& ability) {
    // The reply comes in two shapes: groups under \"player\" and \"opponent\", or a plain pair of
    // line lists. One of the two names is enough to choose the first.
    if (ability.getElement("player") || ability.getElement("opponent")) {
        battle.abi = {ReadAbilityGroups(ability.getElement("player")),
                      ReadAbilityGroups(ability.getElement("opponent"))};
    } else {
        ForEachSide(ability,
                    [&](int side, const JSONElement& part) { battle.abi[side] = ReadLines(part); });
    }
}

void ReadUsers(BattleData& battle, const JSONElement& battleData) {
    if (const JSONElement users = battleData.getElement("user")) {
        UtilJSON::DeserializeArray(battle.user, users);
    }
}

}  // namespace

const Lineup* BattleData::Player(int side, int key) const {
    // The result points into the map, so it is good only until the line-ups are replaced or
    // cleared.
    const auto found = lineup[side].find(key);
    return found == lineup[side].end() ? nullptr : &found->second;
}

int BattleData::PitcherKey(int side, int inning) const {
    return inning >= 1 && inning <= 9 ? pitchers[side][inning - 1] : 0;
}

void ReplayData::Deserialize(ReplayData& data, const JSONElement& jsonElement) {
    // Must come first: the readers below add to maps and lists, and would otherwise mix in the
    // plays and players of the match before.
    data = {};
    UtilJSON::Deserialize(data, jsonElement);
    const JSONElement element = jsonElement.getElement("battleData");
    if (!element) return;

    BattleData& battle = data.battleData;
    UtilJSON::Deserialize(battle, element);
    ReadUsers(battle, element);
    ReadInnings(battle.score, element.getElement("score"));
    ReadInnings(battle.pitchers, element.getElement("pitchers"));
    ForEachSide(element.getElement("lineup"), [&](int side, const JSONElement& players) {
        // No upper limit of 9 here, since pitchers stand under keys of their own beyond the
        // batting order.
        ForEachNumber(players, 0, INT_MAX, [&](int number, const std::string& key) {
            const JSONElement player = players.get(key);
            // Anything but an object is left out, so that Player returns null for it rather than a
            // blank player.
            if (player.isObject()) battle.lineup[side][number] = ReadLineup(player);
        });
    });
    ForEachSide(element.getElement("detail"), [&](int side, const JSONElement& innings) {
        ForEachNumber(innings, 1, 9, [&](int inning, const std::string& key) {
            // Taking the reference creates the entry even when the list has no plays, which marks
            // the half as played.
            std::vector<Detail>& plays = battle.detail[side][inning];
            for (const JSONElement play : innings.get(key)) {
                if (play.isObject()) plays.push_back(ReadDetail(play));
            }
        });
    });
    ForEachSide(element.getElement("point"),
                [&](int side, const JSONElement& point) { battle.point[side] = ReadPoint(point); });
    ReadAbilities(battle, element.getElement("ability"));
}

int ReplayData::GetRandomOutEventAction() {
    constexpr std::array outs{0,  1,  2,  3,  4,  20, 21, 22, 23, 24,
                              25, 26, 27, 28, 40, 41, 42, 43, 44};
    // The numbers have gaps, such as 5 to 19, so a place in the list is drawn and not a number
    // from a range.
    return outs[Random::Range(0, outs.size())];
}

void ReplayData::CreateTobboEvent(ReplayData& data, const JSONElement& jsonElement) {
    data.battleStatusId = 1;
    // With 0 here UserSide() is 1: the user's team bats second.
    data.side = 0;
    BattleData& battle = data.battleData;
    battle.score = {};
    // Index 8 is the ninth inning; the line above has set all others to 0.
    battle.score[0][8] = 1;
    battle.total = {1, 0};
    // One key for all innings, so ShowPitcher finds no change of pitcher during the match.
    for (BattleData::Innings& pitchers : battle.pitchers) pitchers.fill(12);

    if (const JSONElement element = jsonElement.getElement("battleData")) {
        // Runs after the presets, so that values in the reply are written over them and not the
        // other way round.
        UtilJSON::Deserialize(battle, element);
        ReadUsers(battle, element);
    }

    for (auto& innings : battle.detail) {
        innings.clear();
        // The bare subscript creates an empty entry. Without it the playback would take the half
        // as not played and end the match there. The ninth is filled below.
        for (int inning = 1; inning < 9; ++inning) innings[inning];
    }
    const auto out = GetRandomOutEventAction;
    // The number and order of the plays are fixed for both halves; random event numbers vary how
    // they look.
    battle.detail[0][9] = {{1, 0, {}, {}, Random::Range(120, 122), 1, 0, true},
                           {2, 1, {}, {}, out(), 0, 0, false},
                           {3, 2, {}, {}, out(), 0, 0, false},
                           {4, 3, {}, {}, out(), 0, 0, false}};
    battle.detail[1][9] = {{1, 0, {1}, {1}, Random::Range(60, 67), 0, 0, false},
                           {2, 1, {1}, {1}, out(), 0, 0, false},
                           {3, 2, {1}, {1}, out(), 0, 0, false},
                           {4, 0, {1}, {1}, 120, 0, 0, true}};
}

}  // namespace game::Baseball::Pennant
