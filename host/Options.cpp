/*
 * Turns the command line into an Options value, or throws a std::runtime_error whose text can be
 * shown to the user. One loop compares each argument with the known options; those with a value
 * also consume the argument behind them, and a word without a dash becomes the boot document.
 * Rules that join several options are checked after the loop, since arguments may come in any
 * order.
 */
#include "host/Options.h"

#include <fmt/format.h>

#include <charconv>
#include <stdexcept>

namespace host {

// Also part of the error for an unknown option, so an option added to Read belongs in here as
// well. Read has no branch for words like check or tour, and would take them for a boot document.
const char* const Options::Help =
    R"(gameview [NAME]            opens a screen like BATTING_2016, a name in samples/boot/, or
                           a file; without one, a launcher lists them
  --script FILE            plays a play script and ends; 0 when every step held
  --headless               no window, and as fast as the machine can
  --screen 720x1600        the size of its screen, in pixels
  --frames 12              plays as on a slow phone: so many frames a second, with a stop of a
                           third of a second now and then
  --log FILE               writes each call between view and host, and each sound that starts or
                           stops, one JSON object a line
  --samples DIR            replies, images, bundles and host settings from there
  --server URL             uses that game server in place of the sample one
  --seed N                 makes chance repeatable (--headless: 1)
  --debug                  log lines, log overlay and debug screens
  --data DIR               saved settings and caches go there (--headless: a new folder)
gameview check             names each mistake in scenes, templates, tables and samples, and pictures
                           and sounds that can't be used. Takes --samples, too
gameview tour [FOLDER]     opens each screen from another one and by its boot document, and closes it;
                           sheets with a picture of each come into the folder. Takes --screen, too
gameview romp [SEED [NAME]]
                           lets a robot swipe, hold and tap about in each screen, or in one
gameview trial NAME        plays that boot document with each member of its replies missing, empty
                           or mistyped, and names the visits without a way out
gameview scaffold CLASS    prints a scene fragment with all that the class needs

It reads content/, and content/packed/, where the build puts the atlases that it
packs from the drawings in content/art/.
)";

namespace {

template <class Number>
Number ReadNumber(const std::string& name, std::string_view text) {
    Number number = 0;
    const auto read = std::from_chars(text.data(), text.data() + text.size(), number);
    // The number must fill the whole text: "12x", an empty text and a value too large for the type
    // all end here, as does a minus sign for an unsigned number.
    if (read.ec != std::errc() || read.ptr != text.data() + text.size()) {
        throw std::runtime_error(fmt::format("{} {}: not a number", name, text));
    }
    return number;
}

}  // namespace

unsigned Options::ReadSeed(const std::string& text) {
    return ReadNumber<unsigned>("--seed", text);
}

// An option given twice keeps its last value, but a second boot document is an error.
Options Options::Read(const std::vector<std::string>& arguments) {
    Options options;
    for (size_t i = 0; i < arguments.size(); ++i) {
        const std::string& name = arguments[i];
        // Moves i onto the value, so that the loop doesn't read it again as an argument of its
        // own. The value may itself begin with a dash.
        const auto value = [&]() -> const std::string& {
            if (i + 1 == arguments.size()) throw std::runtime_error(name + " needs a value");
            return arguments[++i];
        };
        if (name == "--script") {
            options.script = value();
        } else if (name == "--headless") {
            options.headless = true;
        } else if (name == "--debug") {
            options.debug = true;
        } else if (name == "--log") {
            options.log = value();
        } else if (name == "--samples") {
            options.samples = value();
        } else if (name == "--data") {
            options.data = value();
        } else if (name == "--server") {
            options.server = value();
            if (!options.server.starts_with("http")) {
                throw std::runtime_error(fmt::format(
                    "--server {}: must begin with https:// or http://", options.server));
            }
            // The base URL ends with a slash from here on, typed or not.
            if (!options.server.ends_with('/')) options.server += '/';
        } else if (name == "--seed") {
            options.seed = ReadNumber<unsigned>(name, value());
        } else if (name == "--frames") {
            options.frames = ReadNumber<int>(name, value());
            // 0 is the default and means that no rate was asked for, and Program::FrameLength
            // divides by any other value.
            if (options.frames <= 0) throw std::runtime_error("--frames must be above 0");
        } else if (name == "--screen") {
            const std::string_view size = value();
            // "720x1600" is cut at 3, into 720 and 1600. Without an "x" the cut falls on the last
            // character: "720" leaves an empty height, which ReadNumber refuses. This also keeps
            // substr within the text.
            const size_t cross = std::min(size.find('x'), size.size() - 1);
            options.width = ReadNumber<int>(name, size.substr(0, cross));
            options.height = ReadNumber<int>(name, size.substr(cross + 1));
        } else if (name.starts_with('-')) {
            // Must stay behind the known options, as it takes whatever else begins with a dash.
            throw std::runtime_error(fmt::format("no argument {}\n{}", name, Help));
        } else if (!options.document.empty()) {
            throw std::runtime_error(
                fmt::format("one boot document at a time, not {} and {}", options.document, name));
        } else {
            options.document = name;
        }
    }
    // Without a window there is no input but the script's, and the script is also what ends the
    // run.
    if (options.headless && options.script.empty()) {
        throw std::runtime_error("nobody plays without a window: add --script FILE to --headless");
    }
    return options;
}

}  // namespace host
