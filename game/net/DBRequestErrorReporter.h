/*
 * Carries one error report to the server: run takes the report whole and notes its fields down.
 */
#pragma once

#include "game/net/DBRequest.h"
#include "game/net/ErrorReporter.h"

namespace game {

class DBRequestErrorReporter : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/errortrace/catchgameerror";

    void run(const ErrorReporter::ReportInfo& report, ReplyCallback onReply, ErrorCallback onError);
};

}  // namespace game
