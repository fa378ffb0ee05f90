/*
 * Listens to the log between Start and Stop and turns errors into requests to the server.
 * HandleLog gets an event, finds its place, asks isAllowReport and passes it to SendReport. The
 * places that were reported and the build's id are static state: Start loads the id, and Stop
 * clears both.
 */
#include "game/net/ErrorReporter.h"

#include "engine/core/Text.h"
#include "engine/files/Files.h"
#include "game/app/NetCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/StackTrace.h"
#include "game/net/DBRequestErrorReporter.h"
#include "game/net/NetworkManager.h"

namespace game {

FILL_CALLS(NetCalls::StartErrorReports = &ErrorReporter::Start,
           NetCalls::StopErrorReports = &ErrorReporter::Stop)

std::string ErrorReporter::Start() {
    LoadBuildId();
    // A second Start replaces the listener instead of adding one, so an error isn't handled twice.
    Log::Remove(s_listener);
    s_listener = Log::Listen(HandleLog);
    return buildIdStr;
}

void ErrorReporter::Stop() {
    Log::Remove(std::exchange(s_listener, 0));
    setStackTrace.clear();
    buildIdStr.clear();
}

void ErrorReporter::LoadBuildId() {
    // A file that can't be read gives "NotFound", one that is blank "NotSet".
    const auto text = Files::Read(Resources::Folder() / "resources/buildId.txt");
    buildIdStr = Trim(text.value_or("NotFound"));
    if (buildIdStr.empty()) buildIdStr = "NotSet";
}

/// Lines that are written meanwhile don't come here.
void ErrorReporter::HandleLog(const LogEvent& event) {
    // An exception was caught far from where it was thrown; its place says more.
    const std::string stackTrace = event.place.empty() ? StackTrace(1) : event.place;
    if (isAllowReport(event, stackTrace)) SendReport(event, stackTrace);
}

bool ErrorReporter::isAllowReport(const LogEvent& event, const std::string& stackTrace) {
    // A place is a whole hook, in which several things can go wrong.
    const std::string& what = event.place.empty() ? stackTrace : event.place + event.message;
    // The insertion has to come last: a line that is turned down for its level, or because there
    // is no World, must not mark its place as reported, or a later error there would be lost.
    return event.level >= LogLevel::Error && World::Exists() && setStackTrace.insert(what).second;
}

void ErrorReporter::SendReport(const LogEvent& event, const std::string& stackTrace) {
    const char* const type = event.level == LogLevel::Error       ? "Error"
                             : event.level == LogLevel::Assertion ? "Assert"
                                                                  : "Exception";
    const auto& scenes = SceneManager::I();
    NetworkManager::order().request<DBRequestErrorReporter>().run(
        {.message = event.message,
         .stackTrace = stackTrace,
         .type = type,
         .sceneName = ToText(scenes ? scenes->CurSceneType() : SceneType::Undefined),
         .buildId = buildIdStr},
        nullptr, nullptr);
}

}  // namespace game
