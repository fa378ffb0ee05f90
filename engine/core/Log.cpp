/*
 * Prints log lines to stderr and passes them to the listeners. Both paths start in Write: the
 * lowest printed level holds back the printing alone, while s_telling keeps lines logged by a
 * listener from going round again.
 */
#include "engine/core/Log.h"

#include <cstdio>
#include <map>

namespace engine {

namespace {

std::map<int, Log::Listener>& Listeners() {
    static auto& listeners = *new std::map<int, Log::Listener>;  // destructors log too
    return listeners;
}

LogLevel s_lowestPrinted = LogLevel::Warning;
bool s_telling = false;

const char* Mark(LogLevel level) {
    switch (level) {
        case LogLevel::Info:
            return "";
        case LogLevel::Warning:
            return "warning: ";
        default:
            return "error: ";
    }
}

}  // namespace

void Log::Write(LogLevel level, std::string message, std::string place) {
    if (level >= s_lowestPrinted) {
        // Printing comes first because message and place are moved into the event below.
        fmt::print(stderr, "{}{}{}{}\n", Mark(level), place, place.empty() ? "" : ": ", message);
    }
    // A line logged from inside a listener ends here: printed if its level allows, but told to
    // nobody.
    if (s_telling) return;
    s_telling = true;
    const LogEvent event{level, std::move(message), std::move(place)};
    const auto listeners = Listeners();  // a listener may remove itself
    for (const auto& [id, listener] : listeners) {
        try {
            listener(event);
        } catch (const std::exception& error) {
            fmt::print(stderr, "error: a log listener failed: {}\n", error.what());
        }
    }
    s_telling = false;
}

int Log::Listen(Listener listener) {
    // Numbers start at 1 and aren't given out again after Remove.
    static int last = 0;
    Listeners().emplace(++last, std::move(listener));
    return last;
}

void Log::Remove(int listener) {
    Listeners().erase(listener);
}

void Log::SetPrinted(LogLevel lowest) {
    s_lowestPrinted = lowest;
}

}  // namespace engine
