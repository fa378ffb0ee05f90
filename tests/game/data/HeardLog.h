/*
 * Collects log messages, one per line, for tests that check what was or wasn't logged.
 */
#pragma once

#include <string>

#include "game/app/Debug.h"

/// Hears the game's debug log while it lives.
class HeardLog {
public:
    HeardLog() : m_wasEnabled(game::Debug::IsEnable()) {
        game::Debug::SetEnable(true);
        m_listener = engine::Log::Listen(
            [this](const engine::LogEvent& event) { m_lines += event.message + "\n"; });
    }
    ~HeardLog() {
        // The listener captures this, so it has to go before the object does.
        engine::Log::Remove(m_listener);
        game::Debug::SetEnable(m_wasEnabled);
    }
    // Empties the store, so the next call returns later lines only.
    std::string Take() { return std::exchange(m_lines, {}); }

private:
    bool m_wasEnabled;
    int m_listener;
    std::string m_lines;
};
