#pragma once

#include <fmt/format.h>

#include <functional>
#include <string>
#include <string_view>

namespace engine {

enum class LogLevel { Info, Warning, Error, Assertion, Exception };

struct LogEvent {
    LogLevel level;
    std::string message;
    std::string place;  // node path and hook of an exception; empty when unknown
};

/// What went wrong, where, and what to check. Formats like fmt: Log::Error("{}: no row {}", ...).
class Log {
public:
    using Listener = std::function<void(const LogEvent&)>;

    template <class... Args>
    static void Info(fmt::format_string<Args...> text, Args&&... args) {
        Write(LogLevel::Info, fmt::vformat(text, fmt::make_format_args(args...)));
    }
    template <class... Args>
    static void Warning(fmt::format_string<Args...> text, Args&&... args) {
        Write(LogLevel::Warning, fmt::vformat(text, fmt::make_format_args(args...)));
    }
    template <class... Args>
    static void Error(fmt::format_string<Args...> text, Args&&... args) {
        Write(LogLevel::Error, fmt::vformat(text, fmt::make_format_args(args...)));
    }

    static void Write(LogLevel level, std::string message, std::string place = {});

    /// The number names the listener for Remove. Listeners may log; such lines don't come back.
    static int Listen(Listener listener);
    static void Remove(int listener);

    /// Lines below this level aren't printed; listeners hear them all the same.
    static void SetPrinted(LogLevel lowest);
};

}  // namespace engine
