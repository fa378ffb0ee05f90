#pragma once

#include <fmt/format.h>

#include <string_view>

#include "engine/debug/DebugLines.h"
#include "game/Game.h"

namespace game {

/// Diagnostic lines of the game. Only debug builds write them; Log reports what must be seen in
/// every build. Formats like fmt: Debug::LogError("json data failed: {}", key).
class Debug {
public:
    /// The debug-build flag. It also opens the log overlay, the error reports and the debug
    /// screens; Property::release is another matter.
    static bool IsEnable() { return s_enabled; }
    /// Before the first scene loads.
    static void SetEnable(bool enable) {
        s_enabled = enable;
        DebugLines::SetShown(enable);
    }

    static void Log(std::string_view message) { Write(LogLevel::Info, message); }
    static void LogWarning(std::string_view message) { Write(LogLevel::Warning, message); }
    static void LogError(std::string_view message) { Write(LogLevel::Error, message); }

    /// The line names the node.
    static void Log(std::string_view message, const Node& context);
    static void LogWarning(std::string_view message, const Node& context);
    static void LogError(std::string_view message, const Node& context);

    template <class First, class... Rest>
    static void Log(fmt::format_string<First, Rest...> text, First&& first, Rest&&... rest) {
        if (s_enabled)
            Write(LogLevel::Info, fmt::vformat(text, fmt::make_format_args(first, rest...)));
    }
    template <class First, class... Rest>
    static void LogWarning(fmt::format_string<First, Rest...> text, First&& first, Rest&&... rest) {
        if (s_enabled)
            Write(LogLevel::Warning, fmt::vformat(text, fmt::make_format_args(first, rest...)));
    }
    template <class First, class... Rest>
    static void LogError(fmt::format_string<First, Rest...> text, First&& first, Rest&&... rest) {
        if (s_enabled)
            Write(LogLevel::Error, fmt::vformat(text, fmt::make_format_args(first, rest...)));
    }

    /// Stops the clock of the game where the code is, in debug builds.
    static void Break();
    /// For so many seconds, 0: one frame. Nothing hides it without `depthTest`.
    static void DrawLine(Vec3 start, Vec3 end, Colour color = Colour::White, float duration = 0,
                         bool depthTest = true) {
        DebugLines::Draw(start, end, color, duration, depthTest);
    }

private:
    static void Write(LogLevel level, std::string_view message);
    static void Write(LogLevel level, std::string_view message, const Node& context);

    static inline bool s_enabled = false;
};

}  // namespace game
