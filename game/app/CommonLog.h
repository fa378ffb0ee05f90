#pragma once

#include <string>
#include <string_view>

#include "game/Game.h"

namespace game {

class CommonLogGUI;

ENUM(LogCategory, NONE = 0, System, Exception, Json, BattingCenter, All, MAX)

/// Keeps the lines of a debug build for the overlay on the screen, CommonLogGUI.
class CommonLog {
public:
    INNER_ENUM(LogType, BuildId = 0, Error, Warning, Infomation, All, MAX)

    struct LogData {
        LogType eType;
        LogCategory eCategory;
        std::string strMsg;
        std::string strStackTrace;
    };

    static void Infomation(const std::string& msg, LogCategory eCate);
    static void Warning(const std::string& msg, LogCategory eCate);
    static void Error(const std::string& msg, LogCategory eCate);
    /// With `bOutput` the line also goes to the log.
    static void AddLog(const std::string& msg, const std::string& stack, LogCategory eCate,
                       LogType eType, bool bOutput);

    /// Hears the log.
    static void HandleLog(const LogEvent& event);
    static void ShowBuildId(const std::string& strBuildId);

    /// Keeps a text for developers, in the cache folder. In debug builds only.
    static void WriteFile(const std::string& text, bool overWrite, const std::string& fileName);

    static inline Ref<CommonLogGUI> commonLogGui;
};

}  // namespace game
