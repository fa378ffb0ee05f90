#include <gtest/gtest.h>

#include <csignal>
#include <cstdio>
#include <string>

#include "engine/core/Log.h"

#ifdef __has_feature  // Clang's way to tell; GCC's is the macro below
#if __has_feature(address_sanitizer)
#define __SANITIZE_ADDRESS__ 1
#endif
#endif

#ifdef __SANITIZE_ADDRESS__
#include <sanitizer/common_interface_defs.h>

/// The graphics driver keeps some memory when it first writes its shaders to the disk.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libgallium";
}

/// An overflow inside a library's header says little without who called it.
extern "C" const char* __ubsan_default_options() {
    return "print_stacktrace=1";
}
#endif

using namespace engine;

namespace {

/// Of the running test. Never destroyed: the program's end may still report something.
std::string& TestLog() {
    static auto& log = *new std::string;
    return log;
}

void PrintLog() {
    std::fputs(TestLog().c_str(), stderr);
}

/// Prints what a test logged when it fails, or ends the program. What a passing one expected isn't
/// news.
class FailureLog : public testing::EmptyTestEventListener {
public:
    FailureLog() {
        Log::SetPrinted(static_cast<LogLevel>(static_cast<int>(LogLevel::Exception) + 1));
        Log::Listen([](const LogEvent& event) {
            if (event.level < LogLevel::Warning) return;
            TestLog() += (event.place.empty() ? "" : event.place + ": ") + event.message + "\n";
        });
        std::signal(SIGABRT, [](int) { PrintLog(); });
#ifdef __SANITIZE_ADDRESS__
        __sanitizer_set_death_callback(PrintLog);
#endif
    }

    void OnTestStart(const testing::TestInfo&) override { TestLog().clear(); }
    void OnTestEnd(const testing::TestInfo& test) override {
        if (test.result()->Failed()) PrintLog();
    }
};

}  // namespace

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    testing::UnitTest::GetInstance()->listeners().Append(new FailureLog);
    return RUN_ALL_TESTS();
}
