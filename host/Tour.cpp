/*
 * Visits each screen in a program of its own, several at once, and reports those whose script
 * fails. Run builds a script per screen and has Visits play it; on a tall phone FindTorn plays it
 * again at the common size and compares the two layouts. Scripts, logs and layouts lie in a
 * temporary folder that goes when Run returns, while pictures go to the caller's folder. Sheets
 * are drawn after the last visit, because they need the finished pictures.
 */
#include "host/Tour.h"

#include <fmt/format.h>

#include <atomic>
#include <cstdlib>
#include <filesystem>
#include <mutex>
#include <stdexcept>
#include <vector>

#include "engine/files/Files.h"
#include "host/BootDocuments.h"
#include "host/Layout.h"
#include "host/Options.h"
#include "host/TemporaryFolder.h"
#include "host/Visits.h"

using engine::Files;

namespace host {

namespace {

constexpr const char* Start = "MEDAL_EXCHANGE";  // a light screen, from which the tour sets out
constexpr int Columns = 9, Rows = 3;             // of a sheet
// The size of one cell in pixels, with Line for the name above the picture. A sheet is 9 * 210 =
// 1890 wide and 3 * (373 + 22) = 1185 high.
constexpr int Width = 210, Height = 373, Line = 22;

/// Only the application opens it, or a stage of the quest that was chosen before.
bool StandsAlone(std::string_view screen) {
    return screen == Start || screen == "Tutorial" || screen.starts_with("BATTING_BONUS_");
}

/// The screen that layouts are drawn for.
constexpr int CommonWidth = 720, CommonHeight = 1280;

// First goes from Start to the screen, back and out, then opens the screen by itself. Picture and
// layout are taken in the second part, and an empty name leaves that step out.
std::string ScriptFor(const std::string& screen, const std::string& picture,
                      const std::string& layout) {
    std::string script;
    if (!StandsAlone(screen)) {
        script += fmt::format(
            "open {0}\nuntil openGameViewComplete\nwait 1\n"
            "go {1}\nuntil openGameViewComplete\nwait 1\n"
            "go {0}\nuntil openGameViewComplete\n"
            "call CloseGameView\nuntil closeGameViewComplete\n",
            Start, screen);
    }
    script += fmt::format("open {}\nuntil openGameViewComplete\nwait 2.5\n", screen);
    if (!picture.empty()) script += fmt::format("shot {}\n", picture);
    if (!layout.empty()) script += fmt::format("layout {}\n", layout);
    return script + "call CloseGameView\nuntil closeGameViewComplete\n";
}

/// Plays the screen on the common phone, too, and compares: a line for each widget that the taller
/// screen has torn from its neighbour, or what went wrong.
std::string FindTorn(const std::string& base, const std::string& screen,
                     std::vector<std::string> arguments) {
    // The visit before this one has to have written base.layout; this one writes beside it, to
    // base.common. The script and log of that visit are overwritten, since both share the base.
    const std::string file = base + ".common";
    arguments.insert(arguments.end(),
                     {"--screen", fmt::format("{}x{}", CommonWidth, CommonHeight)});
    const std::string problem = Visits::Play(base, ScriptFor(screen, "", file), arguments);
    if (!problem.empty()) return problem;
    const auto read = [](const std::string& name) {
        return Layout::Read(Files::Read(name).value_or(""));
    };
    // Empty when nothing is torn, which Run takes for success. Further lines are indented below
    // the screen's name.
    return fmt::format("{}", fmt::join(read(file).TornIn(read(base + ".layout")), "\n    "));
}

void DrawSheet(const std::filesystem::path& folder, size_t number,
               const std::vector<std::string>& screens) {
    std::string svg = fmt::format(
        "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"{}\" height=\"{}\">"
        "<rect width=\"100%\" height=\"100%\" fill=\"#22303F\"/>",
        Columns * Width, Rows * (Height + Line));
    for (size_t i = 0; i < screens.size(); ++i) {
        // Cell 10 is in column 1 of row 1, so x is 210 and y is 395.
        const size_t x = i % Columns * Width, y = i / Columns * (Height + Line);
        // Names of up to 26 letters get size 15, longer ones shrink: 39 letters get 390 / 39 = 10.
        // The pictures are named relative to the drawing, which therefore has to be in their
        // folder.
        svg += fmt::format(
            "<text x=\"{}\" y=\"{}\" font-family=\"Nimbus Sans Narrow\" font-size=\"{}\" "
            "fill=\"#FFFFFF\">{}</text><image href=\"{}.png\" x=\"{}\" y=\"{}\" width=\"{}\" "
            "height=\"{}\"/>",
            x + 4, y + 16, std::min<size_t>(15, 390 / screens[i].size()), screens[i], screens[i],
            x + 2, y + Line, Width - 4, Height - 4);
    }
    const auto drawing = folder / fmt::format("sheet{}.svg", number);
    Files::Write(drawing, svg + "</svg>");
    const auto sheet = folder / fmt::format("sheet{}.png", number);
    const auto command =
        fmt::format("rsvg-convert --unlimited '{}' -o '{}'", drawing.string(), sheet.string());
    if (std::system(command.c_str()) == 0) fmt::print("{}\n", sheet.string());
    // The drawing is only a step on the way and goes whether or not the conversion worked.
    Files::Delete(drawing);
}

}  // namespace

int Tour::Run(const std::string& folder, const std::vector<std::string>& arguments) {
    if (!folder.empty() && !Files::StaysInside(folder)) {
        throw std::runtime_error(folder + " doesn't lie below the working folder, as pictures do");
    }
    const auto screens = BootDocuments("samples").Screens();
    const TemporaryFolder work;
    std::atomic<int> failed = 0;
    // The visits end on several threads; the lock keeps each report in one piece.
    std::mutex output;
    const Options options = Options::Read(arguments);
    // Compares the proportions without dividing. For 1080x2400, 2400 * 720 = 1728000 is more than
    // 1080 * 1280 = 1382400, so it is tall; 720x1280 gives equal products and isn't.
    const bool isTall = options.height * CommonWidth > options.width * CommonHeight;
    Visits::PlayAll(screens.size(), [&](size_t i) {
        const std::string picture = folder.empty() ? "" : folder + "/" + screens[i] + ".png";
        const std::string base = work.Path() / screens[i];
        const std::string layout = isTall ? base + ".layout" : "";
        std::string problem = Visits::Play(base, ScriptFor(screens[i], picture, layout), arguments);
        // Compared only after a visit that went well, as otherwise there may be no layout to read.
        if (problem.empty() && isTall) problem = FindTorn(base, screens[i], arguments);
        if (problem.empty()) return;
        ++failed;
        const std::lock_guard guard(output);
        fmt::print("{}: {}\n", screens[i], problem);
        std::fflush(stdout);
    });
    constexpr size_t PerSheet = Columns * Rows;
    // PlayAll has returned, so no visit is still writing. 60 screens make sheets 1 to 3 with 27,
    // 27 and 6 pictures.
    for (size_t first = 0; !folder.empty() && first < screens.size(); first += PerSheet) {
        const auto begin = screens.begin() + static_cast<long>(first);
        const size_t count = std::min(PerSheet, screens.size() - first);
        DrawSheet(folder, first / PerSheet + 1, {begin, begin + static_cast<long>(count)});
    }
    fmt::print("{} of {} screens open, lead back and close\n", screens.size() - failed,
               screens.size());
    return failed > 0 || screens.empty();  // none: it was started outside the project
}

}  // namespace host
