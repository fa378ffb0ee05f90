/*
 * Finds out which damaged replies leave a visit without an end. One visit with sound replies
 * writes a log; FaultsFor turns the server's replies in it into fault steps, and Run plays the
 * document once for each step, several at once. All visits keep their files in the trial's
 * temporary folder, told apart by number.
 */
#include "host/Trial.h"

#include <fmt/format.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <mutex>
#include <set>
#include <stdexcept>

#include "engine/core/Text.h"
#include "engine/data/Json.h"
#include "engine/files/Files.h"
#include "host/SpoiltReply.h"
#include "host/Visits.h"

using namespace engine;

namespace host {

namespace {

constexpr int VisitSeconds = 240;  // of the game

// Gives an empty text for a line that is no object, a key that isn't there and a value that is no
// text, so callers need no checks of their own.
std::string TextOf(const JsonValue& line, std::string_view key) {
    const JsonValue* value = line.kind == JsonValue::Kind::Object ? line.Find(key) : nullptr;
    return value && value->kind == JsonValue::Kind::Text ? std::string(value->Text()) : "";
}

}  // namespace

int Trial::Run(const std::string& document) {
    const Trial trial(document);
    const auto faults = trial.FindFaults();
    std::atomic<int> lost = 0;
    std::mutex output;
    size_t played = 0;
    const auto play = [&](size_t i) {
        // Played before the lock is taken; under it the visits would run one after another. The
        // lock covers the printing and the plain counter played.
        const std::string problem = trial.Play(faults[i], std::to_string(i));
        const std::lock_guard guard(output);
        if (!problem.empty()) {
            ++lost;
            fmt::print("{}\n    {}\n", faults[i], problem);
            std::fflush(stdout);
        }
        // A terminal counts in one line, a file gets ten.
        const size_t count = faults.size(), tenth = std::max<size_t>(1, count / 10);
        ++played;
        if (isatty(STDERR_FILENO)) {
            fmt::print(stderr, "{}/{}\r", played, count);
        } else if (played % tenth == 0) {
            fmt::print(stderr, "{} of {} visits played\n", played, count);
        }
    };
    Visits::PlayAll(faults.size(), play);
    fmt::print("{} of {} visits had no end\n", lost.load(), faults.size());
    return lost > 0;
}

std::vector<std::string> Trial::FindFaults() const {
    const std::string log = m_folder.Path() / "log.jsonl";
    // If the undamaged visit fails, failures with faults would say nothing about the faults, so
    // the trial stops. This visit is over before number 0 is used again.
    if (const std::string problem = Play("fault none", "0", {"--log", log}); !problem.empty()) {
        throw std::runtime_error("even with sound replies: " + problem);
    }
    return FaultsFor(Files::Read(log).value_or(""));
}

std::vector<std::string> Trial::FaultsFor(const std::string& text) {
    std::vector<std::string> faults;
    std::set<std::string> known;
    for (const std::string_view line : Split(text, '\n')) {
        const auto exchange = JsonDocument::Parse(line);
        // Lines that aren't JSON or don't come from the server are skipped.
        if (!exchange || TextOf(exchange->Root(), "from") != "server") continue;
        const std::string url = TextOf(exchange->Root(), "url");
        const size_t path = url.find("/ajax/");
        if (path == url.npos) continue;
        const std::string reply = TextOf(exchange->Root(), "reply");
        const auto add = [&](const std::string& way, std::initializer_list<const char*> ways) {
            const std::string member = url.substr(path) + "#" + way;
            // A member seen in an earlier reply of the same address isn't tried again; members
            // that are new in a later reply still are.
            if (!known.insert(member).second) return;
            for (const char* how : ways) {
                faults.push_back(fmt::format("fault {} \"{}\"", how, member));
            }
        };
        // The whole reply gets two steps and each member three: a reply with the members "a" and
        // "a/0" gives 2 + 2 * 3 = 8.
        add("", {"negative", "largest"});
        for (const std::string& way : SpoiltReply::MembersOf(reply)) {
            add(way, {"missing", "emptied", "mistyped"});
        }
    }
    return faults;
}

// The number names the visit's files, so visits that run at the same time need different ones.
std::string Trial::Play(const std::string& fault, const std::string& number,
                        const std::vector<std::string>& arguments) const {
    return Visits::Play(m_folder.Path() / number,
                        fmt::format("{}\nopen {}\nrobot {}\n", fault, m_document, VisitSeconds),
                        arguments);
}

}  // namespace host
