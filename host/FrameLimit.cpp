#include "host/FrameLimit.h"

#include <signal.h>
#include <sys/time.h>
#include <unistd.h>

#include <string_view>

namespace host {

namespace {

void Allow(int seconds) {
    const itimerval limit{{0, 0}, {seconds, 0}};
    setitimer(ITIMER_PROF, &limit, nullptr);
}

/// In the middle of anything: only calls that are safe there.
void EndProgram(int) {
    constexpr std::string_view message = "a frame doesn't end\n";
    [[maybe_unused]] const auto written = write(STDERR_FILENO, message.data(), message.size());
    _exit(1);
}

}  // namespace

FrameLimit::FrameLimit(int seconds) : m_seconds(seconds) {
    signal(SIGPROF, EndProgram);
}

FrameLimit::~FrameLimit() {
    Allow(0);  // for ever
    signal(SIGPROF, SIG_DFL);
}

void FrameLimit::Begin() {
    Allow(m_seconds);
}

}  // namespace host
