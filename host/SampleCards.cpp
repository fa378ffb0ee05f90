/*
 * Answers picture paths of player cards with PNGs, by filling brace templates into SVG text and
 * letting rsvg-convert draw it. The constructor reads the drawings and looks.json once; after that
 * the methods only read them. Draw takes a path apart, CardWords or DrawPart gathers the words for
 * it, Fill puts them into the template, and Render turns the result into pixels. Finished PNGs lie
 * in a temporary folder that threads and processes share, named by a hash of their SVG.
 */
#include "host/SampleCards.h"

#include <fmt/format.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <functional>

#include "engine/core/Text.h"
#include "engine/files/Files.h"
#include "engine/text/AngleTags.h"
#include "game/data/UtilJSON.h"

using engine::Files;

namespace host {

namespace {

// RenderCard uses these both as the view box and as the size, so one unit of a drawing is one
// pixel of a whole card.
constexpr int Width = 560, Height = 818;  // of a card

// Reads the leading digits, so "305.jpg" gives 305 and a text without any gives 0. The copy is
// there because atoi needs a terminating null, which a view may lack.
int ToInt(std::string_view text) {
    return std::atoi(std::string(text).c_str());
}

/// One that depends on the player alone; `feature` keeps features apart.
template <class T>
const T& Pick(const std::vector<T>& list, int id, int feature) {
    // The product wraps at 32 bits and its upper 16 bits are kept, so that neighbouring ids land
    // far apart. Id 305 with feature 1 gives 9462, then 54891, which is entry 3 of a list of four.
    // The list must not be empty, as its size is the divisor.
    const auto mixed = static_cast<uint32_t>(id * 31 + feature * 7) * 2654435761u >> 16;
    return list.at(mixed % list.size());
}

/// The PNG of a part of an SVG's plane, that many pixels large. Each is drawn once, for all runs.
std::optional<std::string> Render(const std::string& drawing, const std::string& viewBox, int width,
                                  int height) {
    const std::string svg = fmt::format(
        "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"{}\" height=\"{}\" "
        "viewBox=\"{}\">{}</svg>",
        width, height, viewBox, drawing);
    const auto folder = std::filesystem::temp_directory_path() / "gameview-cards";
    // The hash covers the whole SVG with its size and view box, so a changed drawing or colour
    // asks for a new file and no old one has to be removed.
    const auto drawn = folder / fmt::format("{:016x}.png", std::hash<std::string>()(svg));
    if (auto known = Files::Read(drawn)) return known;

    static std::atomic<int> count = 0;
    // The process id and the counter keep threads and processes from writing over each other's
    // input.
    const auto file = folder / fmt::format("{}-{}.svg", getpid(), ++count);
    Files::Write(file, svg);
    std::string png;
    FILE* output = popen(fmt::format("rsvg-convert '{}'", file.string()).c_str(), "r");
    char part[1 << 14];
    // Without a pipe the length is 0 and the loop ends at once. The output must be read to its end
    // before pclose waits for the program.
    while (const size_t length = output ? fread(part, 1, sizeof part, output) : 0) {
        png.append(part, length);
    }
    // popen succeeds even when the shell finds no rsvg-convert; only the exit status tells. A
    // failure is not stored, so the next call tries again.
    const bool good = output && pclose(output) == 0;
    Files::Delete(file);
    if (!good) return std::nullopt;
    Files::Write(drawn, png);
    return png;
}

std::optional<std::string> RenderCard(const std::string& drawing) {
    return Render(drawing, fmt::format("0 0 {} {}", Width, Height), Width, Height);
}

}  // namespace

SampleCards::SampleCards(const std::filesystem::path& folder) {
    for (const auto& file : Files::List(folder)) {
        // The stem is the name that templates use: back.svg answers to {back}.
        if (file.extension() == ".svg") m_drawings[file.stem()] = Files::Read(file).value_or("");
    }
    const game::JSONElement looks(Files::Read(folder / "looks.json").value_or("{}"));
    m_looks = game::UtilJSON::Deserialize<Looks, Rank, Year, Titles, Colours>(looks);
}

/// By the numbers of the player's master cards. Further cards of a player have ids 10000 higher.
std::string SampleCards::Card::Role() const {
    // Id 10305 counts as 305 and is a batter, 205 is a pitcher, 412 a mascot. The coaches lie
    // within the three hundreds, so they are tested first.
    const int first = id % 10000;
    if (first >= 341 && first <= 346) return "coach";
    return first / 100 == 2 ? "pitcher" : first / 100 == 4 ? "mascot" : "batter";
}

std::string SampleCards::Card::Number() const {
    return fmt::format("{:02}", id % 100);
}

// Copies the text up to each brace, then puts in what the name stands for. Drawings are filled in
// turn, so they must not name each other in a circle; words go in as they are, and braces inside
// them stay. A name that is neither leaves nothing.
std::string SampleCards::Fill(std::string_view drawing, const Words& words) const {
    std::string filled;
    while (true) {
        const size_t open = drawing.find('{');
        filled += drawing.substr(0, open);
        if (open == drawing.npos) return filled;
        const size_t close = drawing.find('}', open);
        const auto name = drawing.substr(open + 1, close - open - 1);
        drawing.remove_prefix(close + 1);
        // Words win over drawings of the same name. CardWords relies on this when it hides a
        // drawing with an empty word.
        if (const auto word = words.find(name); word != words.end())
            filled += word->second;
        else if (const auto other = m_drawings.find(name); other != m_drawings.end())
            filled += Fill(other->second, words);
    }
}

SampleCards::Words SampleCards::RankWords(size_t rank) const {
    // Ranks past the end get the last look, but there must be at least one. Each rank needs three
    // foil colours, or at() throws.
    const Rank& look = m_looks.ranks.at(std::min(rank, m_looks.ranks.size() - 1));
    return {{"rank", look.name},
            {"foil1", look.foil.at(0)},
            {"foil2", look.foil.at(1)},
            {"foil3", look.foil.at(2)},
            {"dark", look.dark},
            {"glow", look.glow},
            {"sparkle", rank < 7 ? "0" : "1"}};
}

const SampleCards::Colours& SampleCards::ClubLook(int club) const {
    const auto count = static_cast<int>(m_looks.clubs.size());
    // Clubs count from 1 and wrap around: with 12 looks, club 13 has the first again. So does 0 or
    // less. The list must not be empty, which ClubColour tests beforehand.
    return m_looks.clubs.at(static_cast<size_t>((std::max(club, 1) - 1) % count));
}

SampleCards::Words SampleCards::ClubWords(int club) const {
    const Colours& look = ClubLook(club);
    return {{"club", look.colour}, {"clubDark", look.dark}};
}

engine::Colour SampleCards::ClubColour(int club) const {
    constexpr engine::Colour navy{0.09f, 0.22f, 0.37f};
    if (m_looks.clubs.empty()) return navy;
    return engine::ReadTagColour(ClubLook(club).colour).value_or(navy);
}

SampleCards::Words SampleCards::CardWords(const Card& card) const {
    // Ranks must be in order of their seasons: the walk stops before the first one that begins
    // after the card's season. A card older than all of them gets the first.
    size_t rank = 0;
    while (rank + 1 < m_looks.ranks.size() && m_looks.ranks[rank + 1].season <= card.season) ++rank;
    Words words = RankWords(rank);
    words.merge(ClubWords(card.club));
    // Season 2501 is year 2025 and, below, season "1" of it.
    const int year = 2000 + card.season / 100;
    for (const Year& look : m_looks.years) {
        // Years must ascend too. The latest that isn't after the card's wins, but the first is
        // taken in any case, so that panel and edge have a value.
        if (look.year > year && words.contains("panel")) break;
        words["panel"] = look.panel;
        words["edge"] = look.edge;
    }
    words["year"] = std::to_string(year);
    words["season"] = std::to_string(card.season % 100);

    const std::string role = card.Role();
    std::vector<std::string> poses, brows, mouths;
    // The map is sorted, so a player's picks stay the same while the files do. A new pose changes
    // the length of its list and can give other players of that role another pose.
    for (const auto& [name, drawing] : m_drawings) {
        if (name.starts_with(role + "_")) poses.push_back(name);
        if (name.starts_with("brow_")) brows.push_back(name);
        if (name.starts_with("mouth_")) mouths.push_back(name);
    }
    const Colours& skin = Pick(m_looks.skins, card.id, 1);
    const Colours& fur = Pick(m_looks.fur, card.id, 2);
    words.insert({{"skin", skin.colour},
                  {"skinShade", skin.dark},
                  {"fur", fur.colour},
                  {"furLight", fur.dark},
                  {"hair", Pick(m_looks.hair, card.id, 3)},
                  {"shirt", "#F7F8FA"},
                  {"shirtShade", "#C9D2DE"},
                  {"trousers", "#E9EDF2"},
                  {"trim", "#FFE08A"},
                  {"glove", "#F4F6FA"},
                  {"number", card.Number()},
                  {"scale", role == "mascot" ? "0.95" : "1.2"}});
    // Fill doesn't look into words, so a part must have its own braces filled before it becomes
    // one. The colours have to be in place by now, and the pose comes last so that it can use
    // {brow} and {mouth}.
    const auto drawn = [&](const std::vector<std::string>& names, int feature) {
        return Fill(m_drawings.find(Pick(names, card.id, feature))->second, words);
    };
    words["brow"] = drawn(brows, 4);
    words["mouth"] = drawn(mouths, 5);
    words["pose"] = drawn(poses, 6);

    for (const Titles& titles : m_looks.titles) {
        // Coaches share the batters' titles. The words become title1, title2 and so on.
        if (titles.role != (role == "coach" ? "batter" : role)) continue;
        for (size_t i = 0; i < titles.words.size(); ++i) {
            words[fmt::format("title{}", i + 1)] = titles.words[i];
        }
        words["titleSize"] = fmt::format("{}", titles.size);
    }
    // The faces of the first two years have these as texts.
    if (year < 2014) words["titles"] = words["season_mark"] = "";
    if (year < 2013) words["rank_mark"] = "";
    return words;
}

std::optional<std::string> SampleCards::Draw(std::string_view path) const {
    const auto parts = engine::Split(path, '/');
    if (m_looks.ranks.empty() || parts.size() < 5 || parts[0] != "img") return {};
    if (parts[1] == "parts") return DrawPart(parts);
    // The path is img/kind/season/club/id, and ToInt passes over the extension.
    const Card card{ToInt(parts[2]), ToInt(parts[3]), ToInt(parts[4])};
    const std::string_view kind = parts[1];
    if (card.season < 1200 || card.id <= 0) return {};
    const Words words = CardWords(card);
    if (kind.starts_with("thumb")) {
        // A square around the head and chest, shrunk from 336 units to 160 pixels.
        return Render(Fill("{back}{player}", words), "112 62 336 336", 160, 160);
    }
    if (kind == "leader") return Render(Fill("{back}{player}", words), "10 20 540 720", 480, 640);
    if (kind == "noframe") return Render(Fill("{player}", words), "10 20 540 720", 480, 640);
    // Must come before the test for "card", which this kind begins with as well.
    if (kind == "cardraw") return RenderCard(Fill("{player}", words));
    if (!kind.starts_with("card")) return {};
    return RenderCard(
        Fill("{back}{player}{frame}<g transform=\"translate(411 22)\">{season_mark}</g>"
             "<g transform=\"translate(12 82)\">{rank_mark}</g>"
             "<g transform=\"translate(390 420)\">{shirt_number}</g>",
             words));
}

/// img/parts/2025/back/17_9.png: a rank and a club; logo/9.png; copyright/….png;
/// number/9/7.png: a club and a number.
std::optional<std::string> SampleCards::DrawPart(const std::vector<std::string_view>& parts) const {
    // Draw has made sure of five parts, so index 3 and 4 exist here.
    const std::string_view kind = parts[3];
    const std::string name(parts.back().substr(0, parts.back().find('.')));
    if (name.empty()) return {};
    if (kind == "back") {
        const auto look = engine::Split(name, '_');
        // A negative number would become a huge size_t and get the last rank; this way it gets the
        // first.
        Words words = RankWords(static_cast<size_t>(std::max(ToInt(look[0]), 0)));
        words.merge(ClubWords(ToInt(look.back())));
        return RenderCard(Fill("{back}", words));
    }
    if (kind == "logo")
        return Render(Fill("{logo}", ClubWords(ToInt(name))), "0 0 160 160", 160, 160);
    if (kind == "copyright") return Render(Fill("{copyright}", {}), "0 0 200 24", 200, 24);
    if (kind != "number" || parts.size() < 6) return {};
    Words words = ClubWords(ToInt(parts[4]));
    words["digit"] = parts[4] == "mascot" ? "★" : name;
    // One digit makes 84 pixels and two make 150. The mascot's star takes the room of one digit,
    // whatever the file's name is.
    const int width = 18 + 66 * static_cast<int>(parts[4] == "mascot" ? 1 : name.size());
    return Render(Fill("{number_mark}", words), fmt::format("0 0 {} 130", width), width, 130);
}

}  // namespace host
