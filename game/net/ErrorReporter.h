#pragma once

#include <set>
#include <string>

#include "engine/core/Log.h"

namespace game {

/// Posts the errors of a debug build to the game server, each place in the code once.
class ErrorReporter {
public:
    struct ReportInfo {
        std::string message;
        std::string stackTrace;
        std::string type;  // Error, Assert or Exception
        std::string sceneName;
        std::string buildId;
    };

    /// Begins to hear the log. Answers the build's id.
    static std::string Start();
    static void Stop();

    static const std::string& BuildIdStr() { return buildIdStr; }

private:
    static void LoadBuildId();
    static void HandleLog(const engine::LogEvent& event);
    static bool isAllowReport(const engine::LogEvent& event, const std::string& stackTrace);
    static void SendReport(const engine::LogEvent& event, const std::string& stackTrace);

    static inline std::set<std::string> setStackTrace;  // that were reported
    static inline std::string buildIdStr;
    static inline int s_listener = 0;
};

}  // namespace game
