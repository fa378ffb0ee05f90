#include "host/Trial.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <cstring>
#include <mutex>
#include <set>
#include <stdexcept>
#include <thread>

#include "engine/core/Text.h"
#include "engine/data/Json.h"
#include "engine/files/Files.h"
#include "host/SpoiltReply.h"

using namespace engine;

namespace host {

namespace {

constexpr int VisitSeconds = 240;  // of the game
constexpr rlim_t MostCpuSeconds = 60;

/// Runs this program with other arguments; its error lines go to the file. Answers like waitpid.
int RunProgram(const std::vector<std::string>& arguments, const std::string& errorFile) {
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
        const int errors = open(errorFile.c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0600);
        dup2(errors, STDOUT_FILENO);
        dup2(errors, STDERR_FILENO);
        execv("/proc/self/exe", values.data());
        _exit(127);
    }
    int status = 0;
    while (waitpid(child, &status, 0) < 0 && errno == EINTR) continue;
    return status;
}

std::string LastLine(const std::string& text) {
    const auto lines = Split(Trim(text), '\n');
    return lines.empty() ? "" : std::string(lines.back());
}

std::string TextOf(const JsonValue& line, std::string_view key) {
    const JsonValue* value = line.kind == JsonValue::Kind::Object ? line.Find(key) : nullptr;
    return value && value->kind == JsonValue::Kind::Text ? std::string(value->Text()) : "";
}

}  // namespace

int Trial::Run(const std::string& document) {
    const Trial trial(document);
    const auto faults = trial.FindFaults();
    std::atomic<size_t> next = 0;
    std::atomic<int> lost = 0;
    std::mutex output;
    const auto play = [&](int player) {
        for (size_t i; (i = next++) < faults.size();) {
            const std::string problem = trial.Play(faults[i], std::to_string(player));
            const std::lock_guard guard(output);
            if (!problem.empty()) {
                ++lost;
                fmt::print("{}\n    {}\n", faults[i], problem);
                std::fflush(stdout);
            }
            if (isatty(STDERR_FILENO)) fmt::print(stderr, "{}/{}\r", i + 1, faults.size());
        }
    };
    {
        std::vector<std::jthread> players;
        const int count = std::max(1, static_cast<int>(std::thread::hardware_concurrency()));
        for (int i = 0; i < count; ++i) players.emplace_back(play, i);
    }
    fmt::print("{} of {} visits had no end\n", lost.load(), faults.size());
    return lost > 0;
}

Trial::Trial(std::string document) : m_document(std::move(document)) {
    std::string name = std::filesystem::temp_directory_path() / "gameview-trial-XXXXXX";
    if (!mkdtemp(name.data())) throw std::runtime_error("there can be no folder " + name);
    m_folder = name;
}

Trial::~Trial() {
    Files::Delete(m_folder);
}

std::vector<std::string> Trial::FindFaults() const {
    const std::string log = m_folder / "log.jsonl";
    if (const std::string problem = Play("fault none", "0", log); !problem.empty()) {
        throw std::runtime_error("even with sound replies: " + problem);
    }
    std::vector<std::string> faults;
    std::set<std::string> known;
    const std::string text = Files::Read(log).value_or("");
    for (const std::string_view line : Split(text, '\n')) {
        const auto exchange = JsonDocument::Parse(line);
        if (!exchange || TextOf(exchange->Root(), "from") != "server") continue;
        const std::string url = TextOf(exchange->Root(), "url");
        const size_t path = url.find("/ajax/");
        if (path == url.npos) continue;
        for (const std::string& way : SpoiltReply::MembersOf(TextOf(exchange->Root(), "reply"))) {
            const std::string member = url.substr(path) + "#" + way;
            if (!known.insert(member).second) continue;
            for (const char* how : {"missing", "emptied", "mistyped"}) {
                faults.push_back(fmt::format("fault {} \"{}\"", how, member));
            }
        }
    }
    return faults;
}

std::string Trial::Play(const std::string& fault, const std::string& player,
                        const std::string& log) const {
    const std::string script = m_folder / (player + ".txt"), errors = m_folder / (player + ".log");
    Files::Write(script, fmt::format("{}\nopen {}\nrobot {}\n", fault, m_document, VisitSeconds));
    std::vector<std::string> arguments{"gameview", "--headless", "--script", script};
    if (!log.empty()) arguments.insert(arguments.end(), {"--log", log});
    const int status = RunProgram(arguments, errors);
    if (WIFSIGNALED(status)) {
        const int signal = WTERMSIG(status);
        if (signal == SIGXCPU || signal == SIGKILL) return "the program hangs";
        return fmt::format("the program ends: {}", strsignal(signal));
    }
    if (WEXITSTATUS(status) == 0) return {};
    std::string line = LastLine(Files::Read(errors).value_or(""));
    const size_t start = line.find("the visit goes on");
    return start == line.npos ? line : line.substr(start);
}

}  // namespace host
