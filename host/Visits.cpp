/*
 * Runs play scripts in child processes of this same program and turns the way each ends into a
 * message. Play writes the script, starts the child through RunProgram and reads its log if it
 * failed. PlayAll spreads numbered jobs over threads and returns when all are done.
 */
#include "host/Visits.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cstring>
#include <stdexcept>
#include <thread>
#include <vector>

#include "engine/core/Text.h"
#include "engine/files/Files.h"

using namespace engine;

namespace host {

namespace {

// Time on the processor, not on the clock: a child that only waits doesn't use it up.
constexpr rlim_t MostCpuSeconds = 60;

/// Runs this program with other arguments; its error lines go to the file. Answers like waitpid.
int RunProgram(const std::vector<std::string>& arguments, const std::string& errorFile) {
    // Built before the fork, because allocating in the child could wait forever for a lock that
    // another thread held. The pointers lead into arguments, and execv needs the null at the end.
    std::vector<char*> values;
    for (const std::string& argument : arguments) {
        values.push_back(const_cast<char*>(argument.c_str()));
    }
    values.push_back(nullptr);
    const pid_t child = fork();
    if (child < 0) throw std::runtime_error(std::strerror(errno));
    if (child == 0) {  // only calls that are safe beside other threads
        const rlimit limit{MostCpuSeconds, MostCpuSeconds};
        setrlimit(RLIMIT_CPU, &limit);
        setpriority(PRIO_PROCESS, 0, 19);  // thousands of visits: whoever works beside comes first
        // Output and errors share the file, which is emptied first, so lines of an earlier visit
        // with the same base don't remain.
        const int errors = open(errorFile.c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0600);
        dup2(errors, STDOUT_FILENO);
        dup2(errors, STDERR_FILENO);
        execv("/proc/self/exe", values.data());
        // Reached only when execv fails. _exit leaves out the parent's exit handlers, which were
        // copied with it.
        _exit(127);
    }
    // A signal can interrupt the wait, which is then simply repeated.
    int status = 0;
    while (waitpid(child, &status, 0) < 0 && errno == EINTR) continue;
    return status;
}

std::string LastLine(const std::string& text) {
    // Trimmed first, or a line break at the end would make the last line empty.
    const auto lines = Split(Trim(text), '\n');
    return lines.empty() ? "" : std::string(lines.back());
}

}  // namespace

std::string Visits::Play(const std::string& base, const std::string& script,
                         const std::vector<std::string>& further) {
    const std::string file = base + ".txt", errors = base + ".log";
    Files::Write(file, script);
    std::vector<std::string> arguments{"gameview", "--headless", "--script", file};
    arguments.insert(arguments.end(), further.begin(), further.end());
    const int status = RunProgram(arguments, errors);
    // Asked first, as an exit code has a meaning only when the program ended by itself.
    if (WIFSIGNALED(status)) {
        const int signal = WTERMSIG(status);
        // Both can come from the limit on processor time, whose soft and hard values are the same.
        if (signal == SIGXCPU || signal == SIGKILL) return "the program hangs";
        return fmt::format("the program ends: {}", strsignal(signal));
    }
    if (WEXITSTATUS(status) == 0) return {};
    // Without the place in a script that nobody wrote
    const std::string line = LastLine(Files::Read(errors).value_or(""));
    // With the base "/tmp/x/3", the line "/tmp/x/3.txt:2: no node" becomes "no node".
    const size_t start = line.find(": ");
    return line.starts_with(base) && start != line.npos ? line.substr(start + 2) : line;
}

void Visits::PlayAll(size_t count, const std::function<void(size_t)>& play) {
    // Declared before the threads, so that they are joined before it goes.
    std::atomic<size_t> next = 0;
    std::vector<std::jthread> players;
    // hardware_concurrency may answer 0, and one thread is needed at least.
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i) {
        players.emplace_back([&] {
            // Each number is handed out once, whichever thread asks. play runs on several threads
            // at a time and must guard what it shares.
            for (size_t number; (number = next++) < count;) play(number);
        });
    }
}

}  // namespace host
