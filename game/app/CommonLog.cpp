/*
 * Collects lines for the overlay from two sides: the game's calls of Infomation, Warning and
 * Error, which also go out to the log, and the log's own events, which come in through HandleLog.
 * Both meet in AddLog, which hands them to CommonLogGUI if there is one. A shared flag keeps a
 * line that was sent to the log from coming back as a second entry. WriteFile stands apart and
 * writes straight to the cache folder.
 */
#include "game/app/CommonLog.h"

#include "engine/data/Date.h"
#include "engine/files/Files.h"
#include "game/app/CommonLogGUI.h"
#include "game/app/Debug.h"
#include "game/app/StackTrace.h"

namespace game {

namespace {

bool bAdding = false;  // a line that comes back from the log isn't added twice

// Other types, such as BuildId, aren't echoed and go to the overlay alone.
void Echo(CommonLog::LogType type, const std::string& msg) {
    if (type == CommonLog::LogType::Infomation) Debug::Log(msg);
    if (type == CommonLog::LogType::Warning) Debug::LogWarning(msg);
    if (type == CommonLog::LogType::Error) Debug::LogError(msg);
}

}  // namespace

void CommonLog::Infomation(const std::string& msg, LogCategory eCate) {
    AddLog(msg, StackTrace(1), eCate, LogType::Infomation, true);
}

void CommonLog::Warning(const std::string& msg, LogCategory eCate) {
    AddLog(msg, StackTrace(1), eCate, LogType::Warning, true);
}

void CommonLog::Error(const std::string& msg, LogCategory eCate) {
    AddLog(msg, StackTrace(1), eCate, LogType::Error, true);
}

void CommonLog::AddLog(const std::string& msg, const std::string& stack, LogCategory eCate,
                       LogType eType, bool bOutput) {
    // This also drops whatever else is logged while a line is being added.
    if (bAdding) return;
    struct Adding {
        Adding() { bAdding = true; }
        ~Adding() { bAdding = false; }  // also after an error
    } const adding;
    if (bOutput) Echo(eType, msg);
    if (commonLogGui) commonLogGui->AddLogData({eType, eCate, msg, stack});
}

void CommonLog::HandleLog(const LogEvent& event) {
    const std::string stack = event.place.empty() ? StackTrace(1) : event.place;
    switch (event.level) {
        case LogLevel::Info:
            // No output here: the line is already in the log and would be written there twice.
            AddLog(event.message, stack, LogCategory::System, LogType::Infomation, false);
            break;
        case LogLevel::Warning:
            AddLog(event.message, stack, LogCategory::System, LogType::Warning, false);
            break;
        case LogLevel::Error:
            AddLog(event.message, stack, LogCategory::System, LogType::Error, false);
            break;
        case LogLevel::Assertion:
        // Both look like errors in the overlay, but keep a category of their own.
        case LogLevel::Exception:
            AddLog(event.message, stack, LogCategory::Exception, LogType::Error, false);
            break;
    }
}

void CommonLog::ShowBuildId(const std::string& strBuildId) {
    AddLog("ビルド番号　：\n＃" + strBuildId, "", LogCategory::System, LogType::BuildId, true);
}

void CommonLog::WriteFile(const std::string& text, bool overWrite, const std::string& fileName) {
    if (!Debug::IsEnable()) return;
    const auto file = Files::CacheFolder() / (fileName + ".txt");
    if (overWrite) {
        Files::Write(file, text + "\n");
        return;
    }
    // Each appended text gets its local time between two such lines, so that entries in one file
    // can be told apart. An overwritten file has no heading.
    const std::string line = "/" + std::string(75, '-');
    Files::Append(file,
                  fmt::format("\n{}\n{}\n{}\n{}\n", line,
                              Date::Local(Date::Now()).Format("yyyy/MM/dd HH:mm:ss"), line, text));
}

}  // namespace game
