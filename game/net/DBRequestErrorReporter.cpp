/*
 * Turns the report of one logged error into a request's arguments. The message and the stack trace
 * are flattened to a single line first; the other fields go as they are.
 */
#include "game/net/DBRequestErrorReporter.h"

#include "engine/core/Text.h"
#include "game/data/UtilCommonString.h"

namespace game {

namespace {

/// The server keeps one line without ASCII symbols.
std::string Plain(const std::string& text) {
    // Each half of "\r\n" is replaced by itself, so "a\r\nb" is "a%br%%br%b" when
    // ReplaceSymbolString gets it.
    return UtilCommonString::ReplaceSymbolString(
        engine::Replace(engine::Replace(text, "\r", "%br%"), "\n", "%br%"));
}

}  // namespace

void DBRequestErrorReporter::run(const ErrorReporter::ReportInfo& report, ReplyCallback onReply,
                                 ErrorCallback onError) {
    DBRequest::run(DBRequestId::ERROR_REPORTER, REQUEST_URL,
                   {{"msg", Plain(report.message)},
                    {"stacktrace", Plain(report.stackTrace)},
                    {"buildid", report.buildId},
                    {"scene", report.sceneName},
                    {"type", report.type}},
                   std::move(onReply), std::move(onError));
}

}  // namespace game
