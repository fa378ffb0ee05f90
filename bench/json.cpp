// One big server reply, read into records and written back. The file has 600 player cards with
// the members below in its list dugout.cards.
//
//     ninja -C build/play bench_json && build/play/bench_json REPLY_FILE
#include <malloc.h>

#include <fstream>
#include <iterator>

#include "bench/Jobs.h"
#include "game/data/UtilJSON.h"

using namespace game;

namespace {

// FIELDS names the members and their declarations follow, so one that is added or renamed has to
// change in both places. The same holds for Card.
struct Skill {
    FIELDS(id, level, rate, name, text)
    int id, level;
    float rate;
    std::string name, text;
};

struct Card {
    FIELDS(id, serial, playerId, teamId, year, rarity, level, exp, nextExp, maxLevel, grade, cost,
           order, position, subPosition, condition, stamina, maxStamina, contact, power, speed, arm,
           field, catching, bunt, steal, clutch, control, velocity, breaking, recovery, games,
           atBats, hits, homers, runsIn, walks, strikeouts, wins, losses, saves, innings, price,
           gotAt, usedAt, lockedAt, flags, frame, faceId, voiceId, isNew, isLocked, average, onBase,
           slugging, era, whip, bonusRate, growth, luck, name, kana, shortName, team, teamShort,
           hometown, school, style, title, nickname, comment, image, thumbnail, born, skill1,
           skill2, skill3, teamSkill, leaderSkill, secretSkill, pitches, zones, history, training,
           tags, links, ranks, medals, seasons, partners)
    int id, serial, playerId, teamId, year, rarity, level, exp, nextExp, maxLevel, grade, cost,
        order, position, subPosition, condition, stamina, maxStamina, contact, power, speed, arm,
        field, catching, bunt, steal, clutch, control, velocity, breaking, recovery, games, atBats,
        hits, homers, runsIn, walks, strikeouts, wins, losses, saves, innings, price, gotAt, usedAt,
        lockedAt, flags, frame, faceId, voiceId, isNew, isLocked;
    float average, onBase, slugging, era, whip, bonusRate, growth, luck;
    std::string name, kana, shortName, team, teamShort, hometown, school, style, title, nickname,
        comment, image, thumbnail, born;
    Skill skill1, skill2, skill3, teamSkill, leaderSkill, secretSkill;
    std::vector<int> pitches, zones, history, training, tags, links, ranks, medals, seasons,
        partners;
};

// Skill is named next to Card because each card holds six of them as nested records. The cards are
// returned by value and don't refer to the reply's tree here.
std::vector<Card> ReadCards(const JSONElement& reply) {
    return UtilJSON::DeserializeArray<Card, Skill>(reply.get("dugout").get("cards"));
}

// Bytes that malloc has handed out: uordblks counts those within its arenas, hblkhd the big blocks
// that it maps on their own. Without the second, a large buffer would be missing from the
// difference in main.
size_t HeapInUse() {
    const auto heap = mallinfo2();
    return heap.uordblks + heap.hblkhd;
}

}  // namespace

int main(int count, char** arguments) {
    if (count < 2) return std::puts("usage: bench_json REPLY_FILE"), 1;
    std::ifstream file(arguments[1], std::ios::binary);
    // Takes the bytes as they are, without skipping white space. The empty braces are the iterator
    // for the end of the file.
    const std::string text{std::istreambuf_iterator<char>(file), {}};

    std::vector<Card> cards;
    bench::Compare({{"parse: game view",
                     [&] { return bench::Milliseconds([&] { JSONElement reply(text); }); }},
                    {"parse, read by key: game view",
                     [&] {
                         // Emptied before the clock starts, so destroying the last round's cards
                         // doesn't count. The time covers parsing, reading and freeing the tree,
                         // which is a temporary; taking the first job's median from it leaves
                         // roughly the reading.
                         cards.clear();
                         return bench::Milliseconds([&] { cards = ReadCards(JSONElement(text)); });
                     }},
                    {"write: game view",
                     [&] {
                         // Parsed outside the clock. The text is declared out here too, so that
                         // the time covers writing it but not freeing it.
                         const JSONElement reply(text);
                         std::string written;
                         return bench::Milliseconds([&] { written = reply.ToString(); });
                     }}},
                   15);
    // Checks the last card's last skill, so a list cut short or nested records left empty end with
    // exit code 1. The size comes first: only with 600 cards does entry 599 exist.
    if (cards.size() != 600 || cards[599].secretSkill.name.empty()) return 1;

    // The text and the cards are already on the heap in both readings and cancel out. The reply
    // must still be alive at the second one, so that its tree is what remains, given in units of a
    // million bytes.
    const size_t before = HeapInUse();
    const JSONElement reply(text);
    std::printf("peak memory: game view\t%.6g\tMB\n",
                static_cast<double>(HeapInUse() - before) / 1e6);
}
