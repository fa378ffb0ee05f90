/*
 * Checks how logged faults become reports to the server. The fixture starts the reporting, a test
 * writes to the log, and Sent() plays the server's part so that waiting reports can leave one
 * after the other. Reports are then compared as text, a line each.
 */
#include "game/net/ErrorReporter.h"

#include "game/Game.h"
#include "game/app/NetCalls.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

class ErrorReporterTest : public HostTest {
protected:
    ErrorReporterTest() { NetCalls::StartErrorReports(); }
    // Stops the reporting so that faults logged by later tests are not sent.
    ~ErrorReporterTest() override { NetCalls::StopErrorReports(); }

    /// What the host gets in the next frames.
    std::string Sent() {
        std::string sent;
        for (int i = 0; i < 3; ++i) {
            NetCalls::proceedRequest();
            NetCalls::onReceiveResponce(R"({"_type":91})");
        }
        return TakeCalls();
    }
};

}  // namespace

TEST_F(ErrorReporterTest, EachFaultOfAPlaceIsReportedOnce) {
    // Both texts come from the same place and differ in the number alone, so just the one ending
    // in 0 is sent. Its quotes and both characters of the line break arrive replaced.
    for (int i = 0; i < 2; ++i) Log::Error("no \"row\"\r\n{}", i);
    const std::string report = Sent();
    EXPECT_TRUE(report.starts_with(
        R"(sendJsonDataToServer({"url":"/ajax/errortrace/catchgameerror","_type":"91",)"
        R"("result":{"_type":91,"buildid":"development","msg":"no ”row”%br%%br%0","scene":)"
        R"("Undefined","stacktrace":")"))
        << report;
    EXPECT_TRUE(report.ends_with("\"type\":\"Error\"}})\n")) << report;
    EXPECT_EQ(std::ranges::count(report, '\n'), 1);

    Log::Warning("not so bad");
    // Three reports are due: "absent" once for either place, and the other message at the first
    // place. The repetition and the warning send nothing.
    for (const char* place :
         {"/Top/Screen (OnFrame)", "/Top/Screen (OnFrame)", "/Top/Other (OnFrame)"}) {
        Log::Write(LogLevel::Exception, "absent", place);
    }
    Log::Write(LogLevel::Exception, "division by zero", "/Top/Screen (OnFrame)");
    const std::string exceptions = Sent();
    EXPECT_EQ(std::ranges::count(exceptions, '\n'), 3) << exceptions;
    TakeErrors();
}

TEST_F(ErrorReporterTest, BuildWithoutAnIdSaysSo) {
    const auto content = Resources::Folder();
    Resources::SetFolder(Folder());
    EXPECT_EQ(NetCalls::StartErrorReports(), "NotFound");
    // A file that holds nothing but a line break counts as unset, which differs from a file that
    // is absent.
    WriteFile("resources/buildId.txt", "\n");
    EXPECT_EQ(NetCalls::StartErrorReports(), "NotSet");
    Resources::SetFolder(content);
}
