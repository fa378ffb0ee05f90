/*
 * Hands messages to the engine's log while the debug flag is set and drops them otherwise. The
 * variants with a node add its path to the line.
 */
#include "game/app/Debug.h"

namespace game {

void Debug::Log(std::string_view message, const Node& context) {
    Write(LogLevel::Info, message, context);
}

void Debug::LogWarning(std::string_view message, const Node& context) {
    Write(LogLevel::Warning, message, context);
}

void Debug::LogError(std::string_view message, const Node& context) {
    Write(LogLevel::Error, message, context);
}

void Debug::Break() {
    // Without the flag the clock must keep running, or a call left in the code would freeze the
    // game.
    if (!s_enabled) return;
    Time::SetScale(0);
    Log("Break(): the game's clock stands still");
}

void Debug::Write(LogLevel level, std::string_view message) {
    if (s_enabled) engine::Log::Write(level, std::string(message));
}

void Debug::Write(LogLevel level, std::string_view message, const Node& context) {
    if (s_enabled) engine::Log::Write(level, std::string(message), context.Path());
}

}  // namespace game
